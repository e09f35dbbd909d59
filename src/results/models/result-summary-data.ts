import { AppConstants } from '../../core/constants/app-constants';
import { ServerRecord, toNumber, toText } from '../../core/models/record';
import { ResultCategory } from './result-category';
import { SuggestedPath } from './suggested-path';

const { ResultCategories: Slug, ResultType: Scale } = AppConstants;

/** The overall sleep score: 0 to 100, and its band on the three-level risk scale. */
export interface OverallResult {
  Score: number;
  Result: number;
}

/** Everything that the person's latest assessment found. */
export class ResultSummaryData {
  readonly Clinical = new ResultCategory(Slug.Clinical, Scale.Risk, '');
  readonly RLS = new ResultCategory(Slug.RLS, Scale.Risk, 'Restless legs syndrome');
  readonly Insomnia = new ResultCategory(Slug.Insomnia, Scale.Insomnia, 'Insomnia');
  readonly SleepApnoea = new ResultCategory(Slug.SleepApnoea, Scale.Risk, 'Sleep apnoea');
  readonly SleepEfficiency = new ResultCategory(Slug.SleepEfficency, Scale.Risk, 'Sleep efficiency');
  readonly ShiftWork = new ResultCategory(Slug.ShiftWork, Scale.Risk, 'Shift work symptoms');
  readonly PHQ4 = new ResultCategory(Slug.PHQ4, Scale.Distress, 'Mental health');
  readonly SAD = new ResultCategory(Slug.SAD, Scale.Distress, 'Stress');
  readonly Anxiety = new ResultCategory(Slug.Anxiety, Scale.MentalHealth, 'Anxiety');
  readonly Depression = new ResultCategory(Slug.Depression, Scale.MentalHealth, 'Depression');
  readonly Preseentism = new ResultCategory(Slug.Preseentism, Scale.Risk, 'Work impact');
  readonly Habits = new ResultCategory(Slug.Habits, Scale.Risk, 'Habits');
  readonly Environment = new ResultCategory(Slug.Environment, Scale.Risk, 'Bedroom');
  readonly Children = new ResultCategory(Slug.Children, Scale.Children, 'Parents with children');
  readonly Sleep = new ResultCategory(Slug.Sleep, Scale.Sleep, 'Sleep');

  Overall?: OverallResult;
  Fullname = '';
  Name = '';
  /** For a lite assessment also the token that fetches these results without signing in. */
  ID: any;
  LearningRecommendations: any;
  Office: any;
  Role: any;
  Company: any;

  /** Average figures of the assessment, in minutes; the old ones are of the previous assessment. */
  TimeAsleep?: number;
  TimeInBed?: number;
  TimeAwake?: number;
  TimeAsleepOld?: number;
  TimeInBedOld?: number;
  TimeAwakeOld?: number;
  SleepEfficiencyValue?: number;
  BedTime: any;
  GetUpTime: any;

  TimeAsleepHours = 0;
  TimeAsleepMinutes = 0;
  TimeAwakeHours = 0;
  TimeAwakeMinutes = 0;
  TimeInBedHours = 0;
  TimeInBedMinutes = 0;

  LearningModule = new SuggestedPath();
  StatusSleepApnoea?: number;
  StatusInsomnia?: number;
  StatusShiftWorker?: number;
  /** Above 0 once a sleep kit has been requested. */
  SleepKit?: number;
  /** The version of the questionnaire; 100 marks a lite assessment. */
  VersionNo?: number;

  populate(result: ServerRecord): void {
    this.Overall = result['Overall'];
    for (const name of FILLED_CATEGORIES) this[name].populate(result[name]);
    this.Fullname = toText(result['Fullname']);
    this.Name = toText(result['Name']);
    this.ID = result['ID'];
    this.LearningRecommendations = result['LearningRecommendations'];
    this.Office = result['Office'];
    this.Role = result['Role'];
    this.Company = result['Company'];
    this.populateSleepData(result);
  }

  /** Fills the sleep figures, the recommended course and the statuses of the partner pathways. */
  populateSleepData(result: ServerRecord): void {
    this.TimeAsleep = toNumber(result['TimeAsleep']);
    this.TimeInBed = toNumber(result['TimeInBed']);
    this.TimeAwake = toNumber(result['TimeAwake']);
    this.TimeAsleepOld = toNumber(result['TimeAsleepOld']);
    if (this.TimeAsleepOld !== undefined) {
      this.TimeInBedOld = toNumber(result['TimeInBedOld']);
      this.TimeAwakeOld = toNumber(result['TimeAwakeOld']);
    }
    this.SleepEfficiencyValue = toNumber(result['SleepEfficiency']?.['Score']);
    this.BedTime = result['BedTime'];
    this.GetUpTime = result['GetUpTime'];
    [this.TimeAsleepHours, this.TimeAsleepMinutes] = hoursAndMinutes(this.TimeAsleep);
    [this.TimeAwakeHours, this.TimeAwakeMinutes] = hoursAndMinutes(this.TimeAwake);
    [this.TimeInBedHours, this.TimeInBedMinutes] = hoursAndMinutes(this.TimeInBed);
    this.LearningModule = new SuggestedPath();
    this.LearningModule.populate(result['LearningModule']);
    this.StatusSleepApnoea = toNumber(result['StatusSleepApnoea']);
    this.StatusInsomnia = toNumber(result['StatusInsomnia']);
    this.StatusShiftWorker = toNumber(result['StatusShiftWorker']);
    this.SleepKit = toNumber(result['SleepKit']);
    this.VersionNo = toNumber(result['VersionNo']);
  }
}

/** The categories that the server fills, each from the key of the same name; `Clinical` keeps its heading only. */
const FILLED_CATEGORIES = [
  'SleepEfficiency',
  'SAD',
  'PHQ4',
  'Anxiety',
  'Depression',
  'Habits',
  'Environment',
  'RLS',
  'Insomnia',
  'SleepApnoea',
  'ShiftWork',
  'Preseentism',
  'Children',
  'Sleep',
] as const;

function hoursAndMinutes(minutes = 0): [number, number] {
  return [Math.floor(minutes / 60), minutes % 60];
}
