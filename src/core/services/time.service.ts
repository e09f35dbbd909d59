import { Injectable } from '@angular/core';
import { AppConstants } from '../constants/app-constants';
import { partOfDay, writeDay } from '../dates';
import { DurationPickerModel } from '../models/duration-picker-model';
import { SelectOption } from '../models/select-option';
import { TimePickerModel } from '../models/time-picker-model';
import { ordinal, withUnit } from '../ordinal';
import { readTime, toMinutes, twoDigits, writeTime } from '../time-text';

const { AM, PM } = AppConstants.TimePeriod;
const DAY_MILLISECONDS = 24 * 60 * 60 * 1000;
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** What pickers offer for times, dates and ages, and how times turn from one form into another. */
@Injectable({ providedIn: 'root' })
export class TimeService {
  readonly HourOptions = options(0, 24);
  readonly MinutesOptions = options(0, 55, 5, twoDigits);
  readonly PeriodOptions = [new SelectOption('AM', AM), new SelectOption('PM', PM)];
  readonly HourLimitedOptions = options(0, 10);
  readonly HourDetailedOptions = options(0, 12, 1, (hour) => withUnit(hour, 'hr'));
  readonly MinutesDetailedOptions = options(0, 59, 1, (minute) => withUnit(minute, 'min'));
  readonly HourSleepLimitedOptions = options(0, 12);
  readonly MinutesFullOptions = options(0, 59, 1, twoDigits);
  /** The hours of a clock. The one that is called 12 has the value 0. */
  readonly HourTimeOptions = [...options(1, 11), new SelectOption('12', 0)];
  readonly MonthOptions = MONTHS.map((month, index) => new SelectOption(month, index + 1));
  readonly AgeOptions = options(14, 100);
  /** The years in which somebody of those ages was born, latest first. */
  readonly YearOptions = options(new Date().getFullYear() - 99, new Date().getFullYear() - 14).reverse();
  /** The days of the month that `createDateOptions` was asked for last. */
  DateOptions: SelectOption[] = [];

  getTimeInMinutes(time: { hour: number; minute: number }): number {
    return time.minute + 60 * time.hour;
  }

  /** Whole years since a birth date; 0 without a year. */
  calculateAge(year?: number, month?: number, day?: number): number {
    if (!year) return 0;
    // Now must not be before the birthday, which has the time of a moment ago.
    const birth = this.birthDate(year, month, day).getTime();
    const age = new Date(Date.now() - birth);
    return Math.abs(age.getUTCFullYear() - 1970);
  }

  /** Whole months since a birth date, which may be moved later by some weeks; 0 without a year. */
  calculateAgeMonths(year?: number, month?: number, day?: number, weeks?: number): number {
    if (!year) return 0;
    const birth = this.birthDate(year, month, day);
    if (weeks) birth.setDate(birth.getDate() + 7 * weeks);
    return this.monthDiff(birth, new Date());
  }

  /** How many times thirty days lie between two dates, a day begun counting as one. */
  monthDiff(from: Date, to: Date): number {
    return Math.floor(Math.ceil(Math.abs(to.getTime() - from.getTime()) / DAY_MILLISECONDS) / 30);
  }

  /** Today at a time such as "9:00". */
  getTimeFromTimecode(timecode: string): Date {
    const time = new Date();
    time.setHours(0, readTime(timecode));
    return time;
  }

  /** Sums up the chosen hours and minutes, and finds the labels around them. */
  calculateTimeDuration(model: DurationPickerModel): void {
    toNumbers(model, 'Hours', 'Minutes');
    model.MinutesAsleep = 60 * model.Hours + model.Minutes;
    const hours = model.HoursSource === 'LIMITED' ? this.HourLimitedOptions : this.HourOptions;
    const minutes = model.MinutesSource === 'FULL' ? this.MinutesFullOptions : this.MinutesOptions;
    this.setLabels(model, hours, model.Hours, minutes);
  }

  /** Fills a picker from its time text. */
  calculateTimePickerFormat(model: TimePickerModel): void {
    const minutes = readTime(model.TimeFormat);
    model.Hours = Math.floor(minutes / 60) % 12;
    model.Minutes = minutes % 60;
    model.Period = minutes < 12 * 60 ? AM : PM;
    this.calculateTimePicker(model);
  }

  /** Fills a picker from its hours, minutes and period. */
  calculateTimePicker(model: TimePickerModel): void {
    toNumbers(model, 'Hours', 'Minutes', 'Period');
    const minutes = toMinutes(model.Hours, model.Minutes, model.Period === PM);
    model.TimeFormat = writeTime(minutes);
    model.Hours24 = Math.floor(minutes / 60);
    this.setLabels(model, this.HourTimeOptions, model.Hours % 12, this.MinutesFullOptions);
  }

  /** The calendar's date as YYYY-MM-DD. What counts as today is said by `today`. */
  formatDateToString(date: Date): string {
    return writeDay(date);
  }

  /** Offers the days of a month, and returns them. */
  createDateOptions(year: number, month: number): SelectOption[] {
    const length = new Date(year, month, 0).getDate();
    this.DateOptions = options(1, length, 1, ordinal);
    return this.DateOptions;
  }

  getDateOptions(): SelectOption[] {
    return this.DateOptions;
  }

  /** "Jan" to "Dec", "" for any other number. */
  getMonthLabel(month: number | string): string {
    return this.MonthOptions.find((option) => option.Value === Number(month))?.Label ?? '';
  }

  /** A time such as "10:30PM" as a date that can be compared with others made here. Its day means nothing. */
  getDateFromTimeFormat(text: string): Date {
    const date = new Date(Date.UTC(2018, 0, 1));
    date.setHours(0, readTime(text), 0, 0);
    return date;
  }

  /** The time of day of a date, such as "10:30PM". */
  getTimeFormatFromDate(date: Date): string {
    return writeTime(60 * date.getHours() + date.getMinutes());
  }

  formatTime(hour: number, minute: number, period: number): string {
    return `${hour}:${twoDigits(minute)}${this.getTimePeriodLabel(period)}`;
  }

  getTimePeriodLabel(period: number): string {
    return period === PM ? 'PM' : 'AM';
  }

  getTimePeriodValue(label: string): number {
    return label.toUpperCase() === 'PM' ? PM : AM;
  }

  getGreeting(): string {
    return `Good ${partOfDay(new Date())}`;
  }

  /** Such as "7 hrs 30 mins". */
  formatDuration(hours: number, minutes: number): string {
    const parts = [hours > 0 && withUnit(hours, 'hr'), minutes > 0 && withUnit(minutes, 'min')];
    return parts.filter((part) => part !== false).join(' ') || '0 mins';
  }

  /** Today's month and day stand in for those that are not known. */
  private birthDate(year: number, month?: number, day?: number): Date {
    const date = new Date();
    date.setFullYear(year, month ? month - 1 : date.getMonth(), day || date.getDate());
    return date;
  }

  /** The labels at, after and before the choice. Those of a value that is not offered stay as they are. */
  private setLabels(
    model: TimePickerModel | DurationPickerModel,
    hours: SelectOption[],
    hour: number,
    minutes: SelectOption[],
  ): void {
    const hourLabels = labelsAround(hours, hour);
    if (hourLabels) [model.HourPrevLabel, model.HourLabel, model.HourNextLabel] = hourLabels;
    const minuteLabels = labelsAround(minutes, model.Minutes);
    if (minuteLabels) [model.MinutePrevLabel, model.MinuteLabel, model.MinuteNextLabel] = minuteLabels;
  }
}

/** A drop-down gives text; what reckons with the fields later needs numbers. */
function toNumbers<Name extends string>(model: Record<Name, number>, ...names: Name[]): void {
  for (const name of names) model[name] = Number(model[name]);
}

function options(from: number, to: number, step = 1, label: (value: number) => string = String): SelectOption[] {
  const length = Math.floor((to - from) / step) + 1;
  return Array.from({ length }, (_, index) => from + index * step).map((value) => new SelectOption(label(value), value));
}

/** The labels before, at and after a value in a list that goes round. */
function labelsAround(list: SelectOption[], value: number): string[] | undefined {
  const index = list.findIndex((option) => option.Value === value);
  if (index < 0) return undefined;
  return [-1, 0, 1].map((step) => list[(index + step + list.length) % list.length].Label);
}
