import { PickerModel } from './picker-model';
import { ServerRecord } from './record';

/** A duration. */
export class DurationPickerModel extends PickerModel {
  /** The whole duration in minutes, whatever it measures. */
  MinutesAsleep = 0;
  /** "LIMITED" offers 0 to 10 hours, anything else 0 to 24. */
  HoursSource = '';
  /** "FULL" offers every minute, anything else every fifth. */
  MinutesSource = '';

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    if (record) this.MinutesAsleep = Number(record['MinutesAsleep']);
  }

  /** Splits `MinutesAsleep` into hours and minutes. */
  calculate(): void {
    this.Hours = Math.floor(this.MinutesAsleep / 60);
    this.Minutes = this.MinutesAsleep % 60;
  }
}
