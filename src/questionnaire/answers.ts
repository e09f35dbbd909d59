import { ChatInputTypes } from '../core/constants/enums';
import { ServerRecord } from '../core/models/record';
import { capitalizeFirstLetter } from '../core/names';
import { QuestionnaireSection } from './models/questionnaire-section';
import { QuestionnaireSession } from './models/questionnaire-session';

/** Puts the answers together as the server scores them. A section that the run doesn't have is empty. */
export function createBody(session: QuestionnaireSession, closure: boolean, version: number) {
  const { Age, BMI, MeasurementMetric, WeightMetric, ShiftWorker, TimeToComplete } = session;
  const { TimeAsleep, TimeInBed, TimeAwake, SleepEfficiency, SleepGetUpSameDay, FTProvider } = session;
  return {
    SendEmail: 0,
    CID: session.CID,
    Closure: closure ? 1 : 0,
    User: answersOf(session.You),
    Account: answersOf(session.Account),
    CompanyInformation: answersOf(session.CompanyInformation),
    BeforeBed: answersOf(session.BeforeBed),
    InBed: answersOf(session.InBed),
    AfterBed: answersOf(session.AfterBed),
    SAD: answersOf(session.SAD),
    WorkLife: {},
    Habits: answersOf(session.Habits),
    Environment: answersOf(session.Environment),
    SleepReset: answersOf(session.SleepReset),
    UserOverview: { Age, BMI, MeasurementMetric, WeightMetric, ShiftWorker, TimeToComplete },
    Sleep: { TimeAsleep, TimeInBed, TimeAwake, SleepEfficiency, SleepGetUpSameDay, FTProvider },
    VersionNo: version,
  };
}

/** Hidden questions are sent with what is known: `{ BedTime: '10:30PM', FallAsleep: 15, Rls: null }`. */
function answersOf(section: QuestionnaireSection | undefined): ServerRecord {
  const answers: ServerRecord = {};
  for (const { Alias, Type, FieldValue, FieldData } of section?.Structure ?? []) {
    if (Type === ChatInputTypes.COVER) continue;
    answers[Alias.split('-').map(capitalizeFirstLetter).join('')] = FieldValue;
    if (Type === ChatInputTypes.DOB) {
      const { Year, Month, Date } = FieldData;
      Object.assign(answers, { Year, Month, Date });
    }
  }
  return answers;
}
