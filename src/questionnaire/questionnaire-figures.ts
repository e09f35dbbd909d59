import { inject, Injectable } from '@angular/core';
import { AppConstants } from '../core/constants/app-constants';
import { DatePickerModel } from '../core/models/chat/date-picker-model';
import { ClincalService } from '../core/services/clincal.service';
import { ContextService } from '../core/services/context.service';
import { SleepService } from '../core/services/sleep.service';
import { TimeService } from '../core/services/time.service';
import { findQuestion } from './models/questionnaire-section';
import { QuestionnaireSession } from './models/questionnaire-session';

const { AfterBed, CompanyInformation, Gender, HeightAverage, InBed, Options, WeightAverage, You } = AppConstants;

/** The number of men in the profile, which the coach's conversation writes too. The buttons here have their own. */
const MAN_IN_PROFILE = 1;

/** Works out what follows from the answers of a run, and writes it down there. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireFigures {
  private readonly ClincalService = inject(ClincalService);
  private readonly ContextService = inject(ContextService);
  private readonly SleepService = inject(SleepService);
  private readonly TimeService = inject(TimeService);

  calculateTimeAsleep(session: QuestionnaireSession): void {
    const { InBed: night, AfterBed: morning } = session;
    const bed = findQuestion(night, InBed.BedTime)!.FieldData;
    const getUp = findQuestion(morning, AfterBed.GetUp)!.FieldData;
    const awake = [
      findQuestion(night, InBed.FallAsleep),
      findQuestion(night, InBed.WakeUpDuration),
      findQuestion(morning, AfterBed.GetUpDuration),
    ].reduce((minutes, question) => minutes + question!.FieldValue, 0);
    Object.assign(session, this.SleepService.generateSleep(bed, getUp, awake));
  }

  calculateBMI(session: QuestionnaireSession): void {
    const [height, weight] = [You.Height, You.Weight].map((alias) => findQuestion(session.You, alias)!.FieldValue);
    if (height && weight) session.BMI = this.ClincalService.calculateBMI(height, weight);
  }

  calculateAge(session: QuestionnaireSession): void {
    const { Year, Month, Date }: DatePickerModel = findQuestion(session.You, You.DOB)!.FieldData;
    session.Age = this.TimeService.calculateAge(Year, Month, Date);
  }

  calculateMetricsDefaults(session: QuestionnaireSession): void {
    const [height, weight] = [You.Height, You.Weight].map((alias) => findQuestion(session.You, alias)!);
    const usual = this.isMan(session) ? 'Male' : 'Female';
    height.FieldValue ||= this.ClincalService.parseHeight(HeightAverage[usual], session.MeasurementMetric);
    weight.FieldValue ||= this.ClincalService.parseWeight(WeightAverage[usual], session.WeightMetric);
  }

  calculateShiftWorker(session: QuestionnaireSession): void {
    const { Account, CompanyInformation: work } = session;
    const asked = findQuestion(work ?? Account, CompanyInformation.ShiftWorker);
    const works = asked ? asked.FieldValue === Options.Yes : this.hasShiftPattern(session);
    session.ShiftWorker = works ? Options.Yes : Options.No;
    const changes = findQuestion(work, CompanyInformation.ShiftChanges);
    if (changes && !works) changes.FieldValue = Options.No;
  }

  getNeckMeasurementLabel(session: QuestionnaireSession): string {
    const ceiling = this.isMan(session) ? 43 : 41;
    return `${ceiling} cm/${(ceiling * 0.393701).toFixed(1)} inches`;
  }

  /** Somebody whose gender is known is not asked, and their answer is the profile's own. */
  private isMan({ You: section }: QuestionnaireSession): boolean {
    const { FieldValue, Visible } = findQuestion(section, You.Gender)!;
    return FieldValue === (Visible ? Gender.Male : MAN_IN_PROFILE);
  }

  /** Somebody who was not asked for their pattern, now or before, may still have told that they work shifts. */
  private hasShiftPattern({ CompanyInformation: work }: QuestionnaireSession): boolean {
    const { installation, user } = this.ContextService;
    const pattern = findQuestion(work, CompanyInformation.WorkPattern)!.FieldValue;
    if (pattern === null) return user?.UserData?.ShiftWorker === Options.Yes;
    return installation!.WorkPatterns.some(({ Title, ShiftWork }) => Title === pattern && Number(ShiftWork) === 1);
  }
}
