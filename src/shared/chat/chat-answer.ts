import { ChatInputTypes, ChatMediaTypes } from '../../core/constants/enums';
import { ChatDisplay, ChatProgressData } from '../../core/models/chat/chat-display';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { OptionListModel } from '../../core/models/chat/option-list-model';
import { withUnit } from '../../core/ordinal';
import type { TimeService } from '../../core/services/time.service';
import { twoDigits } from '../../core/time-text';

/** Milliseconds to read one word, at 200 words a minute, and one character, at 600. */
const WORD_TIME = 300;
const CHARACTER_TIME = 100;
const PASSWORD_LENGTH = 8;

/** An accepted answer: what the conversation shows of it, and what analytics are told. */
interface ChatAnswer {
  echo: unknown;
  tracked: unknown;
  /** Shown in place of the text. */
  display?: ChatDisplay;
}

/** How long a text takes to read, in milliseconds; what is no text takes no time. */
export function calculateReadTime(text: unknown, countsWords = true): number {
  if (typeof text !== 'string') return 0;
  return countsWords ? text.split(' ').length * WORD_TIME : text.length * CHARACTER_TIME;
}

/** No answer yet; 0 and the empty text are answers. */
export function isAbsent(value: unknown): value is null | undefined {
  return value === undefined || value === null;
}

/** Whether two values stand for the same option; the text "3" and the number 3 do. */
export function isSameValue(one: unknown, other: unknown): boolean {
  return isAbsent(one) || isAbsent(other) ? false : String(one) === String(other);
}

/** Whether an option is among the chosen ones, whose values are added up. */
export function isChosen(option: number, chosen: unknown): boolean {
  return (Number(chosen ?? 0) & option) === option;
}

export function findOption(options: ChatFieldOption[] | undefined, value: unknown): ChatFieldOption | undefined {
  return options?.find((option) => isSameValue(option.Value, value));
}

/** Puts the parts that were chosen together as the answer: of a date of birth, an age, a time or a duration. */
export function joinParts(field: ChatField, times: TimeService): void {
  const data = field.FieldData;
  switch (field.Type) {
    case ChatInputTypes.DOB:
      if (!data.Year || !data.Month) return;
      times.createDateOptions(data.Year, data.Month);
      data.Days = times.getDateOptions().map(({ Label, Value }) => new ChatFieldOption().init(Label, Value));
      data.Date ??= data.Days[0]?.Value;
      if (data.Date) field.FieldValue = `${twoDigits(data.Date)}-${twoDigits(data.Month)}-${data.Year}`;
      break;
    case ChatInputTypes.AGE:
      if (isAbsent(data.Years) && isAbsent(data.Months)) return;
      data.Years = Number(data.Years ?? 0);
      data.Months = Number(data.Months ?? 0);
      field.FieldValue = 12 * data.Years + data.Months;
      break;
    case ChatInputTypes.TIME_PICKER:
      times.calculateTimePicker(data);
      field.FieldValue = data.TimeFormat;
      break;
    case ChatInputTypes.TIME_DURATION:
      field.FieldValue = data.MinutesAsleep = 60 * data.Hours + data.Minutes;
  }
}

/** Whether an answer may be sent. */
export function isAnswerValid(field: ChatField, validateEmail: (text: string) => boolean): boolean {
  const value = field.FieldValue;
  if (field.Type === ChatInputTypes.TEXTAREA && Number(field.OptionalField) === 1) return true;
  if (isAbsent(value)) return false;
  switch (field.Type) {
    case ChatInputTypes.DOB:
      return isPastDate(field.FieldData);
    case ChatInputTypes.EMAIL:
      return validateEmail(String(value).trim());
    case ChatInputTypes.PASSWORD:
      return String(value).trim().length >= PASSWORD_LENGTH;
    default:
      return true;
  }
}

/** How a valid answer shows in the conversation and in analytics. */
export function describeAnswer(
  field: ChatField,
  formatDuration: (hours: number, minutes: number) => string,
): ChatAnswer {
  const value = field.FieldValue;
  const data = field.FieldData;
  const same = (echo: unknown): ChatAnswer => ({ echo, tracked: echo });
  switch (field.Type) {
    case ChatInputTypes.BUTTONS:
    case ChatInputTypes.OPTIONS:
    case ChatInputTypes.VISUAL_OPTIONS: {
      const option = findOption(data?.Options, value);
      return option ? { echo: option.Title, tracked: option.MachineTitle || option.Title } : same(value);
    }
    case ChatInputTypes.MULTI_BUTTONS: {
      const options = (data as OptionListModel).Options.filter((option) => isChosen(option.Value, value));
      const echo = options.map((option) => option.Title).join(',') || 'None';
      return { echo, tracked: options.filter((option) => option.MachineTitle).at(-1)?.MachineTitle ?? echo };
    }
    case ChatInputTypes.SLIDER: {
      const progress = new ChatProgressData();
      progress.Value = Number(value);
      progress.Total = data.HighScale;
      progress.Percent = Math.floor((progress.Value / progress.Total) * 100);
      return {
        ...same(`${value} out of ${data.HighScale}`),
        display: new ChatDisplay(ChatMediaTypes.PROGRESS, progress),
      };
    }
    case ChatInputTypes.TIME_DURATION:
      return same(formatDuration(data.Hours, data.Minutes));
    case ChatInputTypes.AGE:
      return same(`${withUnit(Math.floor(value / 12), 'year')} ${withUnit(value % 12, 'month')}`);
    case ChatInputTypes.PASSWORD:
      return same('*'.repeat(String(value).trim().length));
    case ChatInputTypes.TEXTAREA:
      return same(isAbsent(value) ? 'Skip' : value);
    default:
      return same(value);
  }
}

function isPastDate({ Year, Month, Date: day }: DatePickerModel): boolean {
  if (!Year || !Month || !day) return false;
  const date = new Date(Year, Month - 1, day);
  return date.getMonth() === Month - 1 && date.getDate() === day && date.getTime() <= Date.now();
}
