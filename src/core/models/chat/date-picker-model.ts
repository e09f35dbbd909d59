import { ServerRecord, toNumber } from '../record';
import { ChatFieldOption } from './chat-field-option';

/** A date chosen as year, month and day; each is missing until it is chosen. */
export class DatePickerModel {
  Year?: number;
  /** 1 to 12. */
  Month?: number;
  Date?: number;
  MonthLabel = '';
  DateLabel = '';
  Years: ChatFieldOption[] = [];
  Months: ChatFieldOption[] = [];
  /** The days of the chosen month. */
  Days: ChatFieldOption[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Year = toNumber(record['Year']);
    this.Month = toNumber(record['Month']);
    this.Date = toNumber(record['Date']);
  }
}
