import { ServerRecord } from './record';
import { SelectOption } from './select-option';

/** A duration as two wheels pick it. `TimeService` keeps its fields in step. */
export class DurationPickerModel {
  /** The whole duration in minutes, whatever it measures. */
  MinutesAsleep = 0;
  Hours = 0;
  Minutes = 0;
  HourLabel = '';
  HourNextLabel = '';
  HourPrevLabel = '';
  MinuteLabel = '';
  MinuteNextLabel = '';
  MinutePrevLabel = '';
  /** "LIMITED" offers 0 to 10 hours, anything else 0 to 24. */
  HoursSource = '';
  /** "FULL" offers every minute, anything else every fifth. */
  MinutesSource = '';
  MinutesList: SelectOption[] = [];
  HoursList: SelectOption[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.MinutesAsleep = Number(record['MinutesAsleep']);
    this.Hours = Number(record['Hours']);
    this.Minutes = Number(record['Minutes']);
  }

  /** Splits `MinutesAsleep` into hours and minutes. */
  calculate(): void {
    this.Hours = Math.floor(this.MinutesAsleep / 60);
    this.Minutes = this.MinutesAsleep % 60;
  }
}
