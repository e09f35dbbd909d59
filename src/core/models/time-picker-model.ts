import { ServerRecord } from './record';
import { SelectOption } from './select-option';

/** A time of day as three wheels pick it. `TimeService` keeps its fields in step. */
export class TimePickerModel {
  /** 0 to 11; 0 is shown as 12. */
  Hours = 0;
  Minutes = 0;
  /** 0 before noon, 1 after. */
  Period = 0;
  Hours24 = 0;
  HourLabel = '';
  HourNextLabel = '';
  HourPrevLabel = '';
  MinuteLabel = '';
  MinuteNextLabel = '';
  MinutePrevLabel = '';
  /** Such as "10:30PM". */
  TimeFormat = '';
  MinutesList: SelectOption[] = [];
  HoursList: SelectOption[] = [];
  PeriodList: SelectOption[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Hours = Number(record['Hours']);
    this.Minutes = Number(record['Minutes']);
    this.Period = Number(record['Period']);
  }
}
