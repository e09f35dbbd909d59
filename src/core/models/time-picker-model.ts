import { PickerModel } from './picker-model';
import { ServerRecord } from './record';
import { SelectOption } from './select-option';

/** A time of day. Its `Hours` run from 0 to 11; 0 is shown as 12. */
export class TimePickerModel extends PickerModel {
  /** 0 before noon, 1 after. */
  Period = 0;
  Hours24 = 0;
  /** Such as "10:30PM". */
  TimeFormat = '';
  PeriodList: SelectOption[] = [];

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    if (record) this.Period = Number(record['Period']);
  }
}
