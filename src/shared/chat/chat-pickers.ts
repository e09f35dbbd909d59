import { Directive, inject } from '@angular/core';
import { AgePickerModel } from '../../core/models/chat/age-picker-model';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { PreflightForm } from '../../core/models/preflight-form';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { splitName } from '../../core/names';
import { DeviceService } from '../../core/services/device.service';
import { TimeService } from '../../core/services/time.service';
import { twoDigits } from '../../core/time-text';
import { isAbsent } from './chat-answer';
import { ChatConversation } from './chat-conversation';

/** The oldest and the youngest person whose date of birth is asked, in years. */
const BIRTH_AGES = [98, 14];

/** A conversation whose dates, ages, times, durations and names are put together from what the person entered. */
@Directive()
export abstract class ChatPickers extends ChatConversation {
  readonly TimeService = inject(TimeService);
  readonly DeviceService = inject(DeviceService);

  /** A time picker with its lists, set to a time such as "9:00AM". */
  getSleepTimePicker(time = '12:00AM'): TimePickerModel {
    const picker = new TimePickerModel();
    picker.HoursList = this.TimeService.HourTimeOptions;
    picker.MinutesList = this.TimeService.MinutesFullOptions;
    picker.PeriodList = this.TimeService.PeriodOptions;
    picker.TimeFormat = time;
    this.TimeService.calculateTimePickerFormat(picker);
    return picker;
  }

  /** A duration picker with its lists, set to some minutes. */
  getSleepTimeDuration(minutes = 0): DurationPickerModel {
    const picker = new DurationPickerModel();
    picker.HoursList = this.TimeService.HourDetailedOptions;
    picker.MinutesList = this.TimeService.MinutesDetailedOptions;
    picker.MinutesAsleep = minutes;
    picker.calculate();
    return picker;
  }

  /** A date picker for a date of birth, the oldest years first. */
  createDatePicker(): DatePickerModel {
    const picker = new DatePickerModel();
    const year = new Date().getFullYear();
    for (let age = BIRTH_AGES[0]; age >= BIRTH_AGES[1]; age--) {
      picker.Years.push(new ChatFieldOption().init(String(year - age), year - age));
    }
    picker.Months = this.TimeService.MonthOptions.map(({ Label, Value }) => new ChatFieldOption().init(Label, Value));
    return picker;
  }

  onDOBChange(): void {
    const field = this.LatestMessage?.Response;
    const picker: DatePickerModel | undefined = field?.FieldData;
    if (!field || !picker?.Year || !picker.Month) return;
    this.TimeService.createDateOptions(picker.Year, picker.Month);
    picker.Days = this.TimeService.getDateOptions().map(({ Label, Value }) => new ChatFieldOption().init(Label, Value));
    picker.Date ??= picker.Days[0]?.Value;
    if (picker.Date) field.FieldValue = `${twoDigits(picker.Date)}-${twoDigits(picker.Month)}-${picker.Year}`;
  }

  onAgeChange(): void {
    const field = this.LatestMessage?.Response;
    const picker: AgePickerModel | undefined = field?.FieldData;
    if (!field || !picker || (isAbsent(picker.Years) && isAbsent(picker.Months))) return;
    picker.Years = Number(picker.Years ?? 0);
    picker.Months = Number(picker.Months ?? 0);
    field.FieldValue = 12 * picker.Years + picker.Months;
  }

  onSleepTimeChange(): void {
    const field = this.LatestMessage?.Response;
    if (!field) return;
    this.TimeService.calculateTimePicker(field.FieldData);
    field.FieldValue = field.FieldData.TimeFormat;
  }

  onSleepDurationChange(): void {
    const field = this.LatestMessage?.Response;
    if (!field) return;
    field.FieldData.MinutesAsleep = 60 * field.FieldData.Hours + field.FieldData.Minutes;
    field.FieldValue = field.FieldData.MinutesAsleep;
  }

  /** Puts a typed name into the parts that a person has. */
  formatName(name: string, user: Pick<PreflightForm, 'FirstName' | 'LastName' | 'FullName'>): void {
    Object.assign(user, splitName(name));
    user.FullName = `${user.FirstName} ${user.LastName}`;
  }
}
