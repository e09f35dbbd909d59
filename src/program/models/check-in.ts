import { AppConstants } from '../../core/constants/app-constants';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { from, model, nonZero, number, one, text } from '../../core/models/model';
import { ProgramGoal } from '../../core/models/program-goal';
import { ServerRecord } from '../../core/models/record';
import { SleepCalculation } from '../../core/models/sleep-calculation';
import { TimePickerModel } from '../../core/models/time-picker-model';

/** What somebody who hasn't said otherwise is taken to have slept, in minutes. */
const USUAL_SLEEP = 480;

/** One night of sleep and the day after it, as the check-in's pages ask for them. */
export class CheckinContentConfig extends model({
  /** The night has been recorded. */
  UserSet: nonZero,
  /** 0: the times are entered by hand; else they come from a tracker. */
  SleepDataSource: number,
  /** The tracker knows the whole night. */
  WearableValid: nonZero,
  MinutesAsleep: number,
  MinutesAwake: number,
  /** Texts such as "10:30PM". */
  BedTime: text,
  WakeTime: text,
  /** Ratings from 0 to 10. */
  SleepQuality: number,
  Mood: number,
  Energy: number,
  Focus: number,
  /** One of `CheckinDayType`. */
  DayType: number,
  Goal: number,
  /** Whether the goal was met, one of `Options`. */
  GoalOutcome: number,
  GoalSeletion: from('GoalSelection', one(ProgramGoal)),
}) {
  readonly DateOfCheckin = new Date();
  readonly MinutesAsleepDuration = new DurationPickerModel();
  readonly TimeAwakeDuration = new DurationPickerModel();
  readonly BedTimePicker = new TimePickerModel();
  readonly WakeTimePicker = new TimePickerModel();
  /** The figures that follow from the pickers. */
  Sleep = new SleepCalculation();
  /** The tracker is asked, or the night is being sent. */
  Loading = false;
  readonly TimeStart = new Date();
  TimeEnd: Date | null = null;
  /** In seconds. */
  TimeToComplete: number | null = null;

  override populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    super.populate(record);
    if (!this.UserSet) this.propose();
    this.MinutesAsleepDuration.MinutesAsleep = this.MinutesAsleep;
    this.MinutesAsleepDuration.calculate();
  }

  private propose(): void {
    if (!this.SleepDataSource) this.MinutesAsleep = USUAL_SLEEP;
    if ([0, 6].includes(this.DateOfCheckin.getDay())) this.DayType = AppConstants.CheckinDayType.Off;
    this.GoalOutcome = AppConstants.Options.Yes;
  }
}
