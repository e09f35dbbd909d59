import { AppConstants } from '../core/constants/app-constants';
import { ChatInputTypes } from '../core/constants/enums';
import { DatePickerModel } from '../core/models/chat/date-picker-model';
import { QuestionField } from '../core/models/question-field';
import type { QuestionnaireService } from './questionnaire.service';

const { Account, AfterBed, CompanyInformation, InBed, Options, Questions, You } = AppConstants;

/** Says why an answer won't do, or "". An answer that will do may lead to figures. */
type Check = (question: QuestionField, run: QuestionnaireService) => string;

const SELECT = 'Please select an answer';
const ANSWER = 'Please answer the question';
const CHECK_DATA = 'Please go back and check your data to make sure it is correct.';

/** The checks that differ from the usual one of their type. */
const CHECKS: Record<string, Record<string, Check>> = {
  [Questions.You]: {
    [You.Age]: ({ FieldValue }, { Model }) => {
      if (FieldValue === null || isNaN(FieldValue)) return 'Please enter your age';
      if (FieldValue <= 0) return "Your age can't be 0";
      Model.Age = FieldValue;
      return '';
    },
    [You.DOB]: checkBirthday,
    [You.Gender]: (question, run) => {
      if (isMissing(question.FieldValue)) return 'Please select your gender';
      run.calculateMetricsDefaults();
      return '';
    },
    [You.Height]: measure('Please enter your height'),
    [You.Weight]: measure('Please enter your weight'),
  },
  [Questions.CompanyInformation]: {
    [CompanyInformation.Division]: () => '',
    [CompanyInformation.Department]: text('Please enter your department.'),
    [CompanyInformation.Office]: text('Please enter your location.'),
    [CompanyInformation.SubLocation]: text('Please enter your base location.'),
    [CompanyInformation.Role]: text('Please enter your role.'),
    [CompanyInformation.WorkPattern]: work(text('Please select your work schedule')),
    [CompanyInformation.ShiftWorker]: work(number(SELECT)),
    [CompanyInformation.ShiftChanges]: (question, run) =>
      run.Model.ShiftWorker === Options.Yes ? number(SELECT)(question, run) : '',
  },
  [Questions.Account]: {
    [Account.Industry]: text(ANSWER),
    [Account.ShiftWorker]: number(ANSWER),
    [Account.Name]: text('You are missing your name'),
    [Account.Email]: (question, run) =>
      text('You seem to be missing your email?')(question, run) ||
      (run.ContextService.validateEmail(question.FieldValue) ? '' : 'You must enter a proper email!'),
  },
  [Questions.InBed]: {
    [InBed.FallAsleep]: number('Please enter how long it takes you to fall asleep'),
    [InBed.WakeUpDuration]: number('Please enter how long you awake for'),
  },
  [Questions.AfterBed]: {
    [AfterBed.GetUpDuration]: number('Please enter how long you it takes you to get out of bed after waking'),
    [AfterBed.GetUp]: checkNight,
  },
};

/** The usual check of each type; the others may be left unanswered. */
const USUAL: Record<string, Check> = {
  [ChatInputTypes.OPTIONS]: number(SELECT),
  [ChatInputTypes.TIME_PICKER]: text(SELECT),
};

/** Why the answer of a question won't do; "" when it will, or when the question is not asked. */
export function check(section: string, question: QuestionField, run: QuestionnaireService): string {
  if (!question.Visible) return '';
  const own = CHECKS[section]?.[question.Alias] ?? USUAL[question.Type];
  return own?.(question, run) ?? '';
}

/** 0 is an answer. */
function isMissing(value: unknown): boolean {
  return value === null || value === undefined || !(Number(value) >= 0);
}

function number(message: string): Check {
  return ({ FieldValue }) => (isMissing(FieldValue) ? message : '');
}

function text(message: string): Check {
  return ({ FieldValue }) => (FieldValue?.trim() ? '' : message);
}

/** A height or a weight, which can't be 0. */
function measure(message: string): Check {
  return ({ FieldValue }, run) => {
    if (!(FieldValue > 0)) return message;
    run.calculateBMI();
    return '';
  };
}

/** An answer that tells whether the person works shifts. */
function work(answered: Check): Check {
  return (question, run) => {
    const message = answered(question, run);
    if (!message) run.calculateShiftWorker();
    return message;
  };
}

function checkBirthday(question: QuestionField, run: QuestionnaireService): string {
  const date: DatePickerModel = question.FieldData;
  const { Year, Month, Date } = date;
  if (!Year) return 'Please enter your birth year';
  if (!Month) return 'Please enter your birth month';
  const days = run.TimeService.createDateOptions(Year, Month);
  if (!Date || Date > days.length) {
    date.Date = 0;
    return 'Please enter your birth date';
  }
  run.calculateAge();
  question.FieldValue = run.formatDOB(Year, Month, Date);
  return run.Model.Age ? '' : "Your age can't be 0";
}

/** The time of getting up completes the night, which has to be possible. */
function checkNight(question: QuestionField, run: QuestionnaireService): string {
  if (!question.FieldValue?.trim()) return SELECT;
  run.calculateTimeAsleep();
  const { TimeAsleep, TimeInBed } = run.Model;
  if (TimeAsleep! > TimeInBed!) {
    return `Hmmm something is wrong here, based on your data you are asleep longer than you are in bed. ${CHECK_DATA}`;
  }
  if (TimeAsleep! > 0) return '';
  return `Hmmm something is wrong here, based on your data you are never asleep. ${CHECK_DATA}`;
}
