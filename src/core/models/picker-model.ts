import { ServerRecord } from './record';
import { SelectOption } from './select-option';

/** Hours and minutes as wheels pick them, with the texts above and below. `TimeService` keeps the fields in step. */
export abstract class PickerModel {
  Hours = 0;
  Minutes = 0;
  HourLabel = '';
  HourNextLabel = '';
  HourPrevLabel = '';
  MinuteLabel = '';
  MinuteNextLabel = '';
  MinutePrevLabel = '';
  MinutesList: SelectOption[] = [];
  HoursList: SelectOption[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Hours = Number(record['Hours']);
    this.Minutes = Number(record['Minutes']);
  }
}
