import { CheckinMetrics } from '../../core/constants/enums';
import { list, model, number, text } from '../../core/models/model';
import { ServerRecord, toNumber } from '../../core/models/record';

/** One night's figure. */
interface CheckinPoint {
  Value: number | string;
}

/** How many check-ins fill the report. */
const FULL_REPORT = 7;

/** One chart of the report. */
class CheckinMetric {
  constructor(
    readonly Key: CheckinMetrics,
    readonly Title: string,
    /** Names the chart's icon and its look. */
    readonly Alias: string,
    /** The value at the top of the chart. */
    readonly Ceiling: number,
    readonly Aim: number,
    readonly AimLabel: string,
    readonly Average: number,
    readonly Today: number,
    readonly Data: CheckinPoint[],
  ) {}
}

/** The last check-ins in figures. */
export class CheckinReportContentConfig extends model({
  Checkins: number,
  /** A point a night, the latest one last; `Sleep` is in minutes, the ratings run from 0 to 10. */
  Sleep: list<CheckinPoint>,
  SleepQuality: list<CheckinPoint>,
  Mood: list<CheckinPoint>,
  Energy: list<CheckinPoint>,
  Focus: list<CheckinPoint>,
  DayType: list<CheckinPoint>,
  GoalOutcome: list<CheckinPoint>,
  DateStart: text,
  DateEnd: text,
  SleepAverage: number,
  SleepQualityAverage: number,
  MoodAverage: number,
  EnergyAverage: number,
  FocusAverage: number,
  CheckinNotification: number,
  DailyProgramLength: number,
}) {
  /** How full the report is, in percent. */
  CheckinProgress = 0;
  TimeAsleepHours = 0;
  TimeAsleepMinutes = 0;
  readonly SleepAim = 420;
  SleepCeiling = 600;
  readonly SleepQualityCeiling = 10;
  readonly MoodCeiling = 10;
  readonly EnergyCeiling = 10;
  readonly FocusCeiling = 10;
  SleepToday = 0;
  SleepQualityToday = 0;
  MoodToday = 0;
  EnergyToday = 0;
  FocusToday = 0;
  Report: CheckinMetric[] = [];

  override populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    super.populate(record);
    this.CheckinProgress = Math.min(100, Math.round((this.Checkins / FULL_REPORT) * 100));
    this.TimeAsleepHours = Math.floor(this.SleepAverage / 60);
    this.TimeAsleepMinutes = this.SleepAverage % 60;
    this.SleepCeiling = Math.max(600, ...this.Sleep.map(({ Value }) => Number(Value) || 0));
    this.SleepToday = latest(this.Sleep);
    this.SleepQualityToday = latest(this.SleepQuality);
    this.MoodToday = latest(this.Mood);
    this.EnergyToday = latest(this.Energy);
    this.FocusToday = latest(this.Focus);
    this.Report = this.charts();
  }

  private charts(): CheckinMetric[] {
    const rating = (key: CheckinMetrics, title: string, name: 'SleepQuality' | 'Mood' | 'Energy' | 'Focus') => {
      const alias = `checkin-${title.toLowerCase().replace(' ', '-')}`;
      const average = this[`${name}Average`];
      return new CheckinMetric(key, title, alias, this[`${name}Ceiling`], 5, '5', average, this[`${name}Today`], this[name]);
    };
    const { SLEEP, SLEEP_QUALITY, MOOD, ENERGY, FOCUS } = CheckinMetrics;
    const { SleepCeiling, SleepAim, SleepAverage, Sleep } = this;
    return [
      new CheckinMetric(SLEEP, 'Time asleep', 'checkin-sleep', SleepCeiling, SleepAim, '7 hrs', SleepAverage, 0, Sleep),
      rating(SLEEP_QUALITY, 'Sleep Quality', 'SleepQuality'),
      rating(MOOD, 'Mood', 'Mood'),
      rating(ENERGY, 'Energy', 'Energy'),
      rating(FOCUS, 'Focus', 'Focus'),
    ];
  }
}

/** The latest figure; 0 before the first one. */
function latest(points: CheckinPoint[]): number {
  return toNumber(points.at(-1)?.Value, 0);
}
