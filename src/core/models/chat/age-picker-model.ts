import { SelectOption } from '../select-option';

/** An age chosen as years and months; each is missing until it is chosen. */
export class AgePickerModel {
  Years?: number;
  Months?: number;
  YearsOptions: SelectOption[] = [];
  MonthsOptions: SelectOption[] = [];

  /** Offers the whole numbers from 0 up to, but not including, each of the two. */
  populateOptions(years: number, months: number): void {
    this.YearsOptions = upTo(years);
    this.MonthsOptions = upTo(months);
  }
}

function upTo(count: number): SelectOption[] {
  return Array.from({ length: count }, (_, number) => new SelectOption(String(number), number));
}
