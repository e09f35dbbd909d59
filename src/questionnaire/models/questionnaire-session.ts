import { AppConstants } from '../../core/constants/app-constants';
import { SleepCalculation } from '../../core/models/sleep-calculation';
import { QuestionnaireSection } from './questionnaire-section';

/** One run through the questionnaire. A figure or a section that this run doesn't have is missing. */
export class QuestionnaireSession implements Partial<SleepCalculation> {
  /** Unit in which heights are shown, one of `MeasurementMetric` of `AppConstants`. */
  MeasurementMetric: number = AppConstants.MeasurementMetric.CM;
  /** Unit in which weights are shown, one of `WeightMetric` of `AppConstants`. */
  WeightMetric: number = AppConstants.WeightMetric.KG;
  /** The person's sleep tracker; 0 for none. */
  FTProvider = 0;
  /** Id of the person's installation. */
  CID?: number;
  /** The answers have been sent; only a failure lets them be sent again. */
  bResultsRequested = false;
  readonly TimeStart = new Date();
  TimeEnd?: Date;
  /** Seconds, with fractions. */
  TimeToComplete?: number;

  You!: QuestionnaireSection;
  CompanyInformation?: QuestionnaireSection;
  Account?: QuestionnaireSection;
  BeforeBed!: QuestionnaireSection;
  InBed!: QuestionnaireSection;
  AfterBed!: QuestionnaireSection;
  SAD?: QuestionnaireSection;
  Habits!: QuestionnaireSection;
  Environment?: QuestionnaireSection;
  SleepReset?: QuestionnaireSection;

  Age?: number;
  BMI?: number;
  /** 1 when the person works shifts. */
  ShiftWorker?: number;

  BedTime = '';
  GetUpTime = '';
  TimeInBed?: number;
  TimeInBedHours?: number;
  TimeInBedMinutes?: number;
  TimeAsleep?: number;
  TimeAsleepHours?: number;
  TimeAsleepMinutes?: number;
  TimeAwake?: number;
  TimeAwakeHours?: number;
  TimeAwakeMinutes?: number;
  SleepEfficiency?: number;
  SleepEfficiencyValue?: number;
  SleepEfficiencyResult?: number;
  SleepGetUpSameDay?: number;
}
