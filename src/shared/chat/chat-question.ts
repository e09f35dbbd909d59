import { ChatStepAliases, ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { OptionListModel } from '../../core/models/chat/option-list-model';
import { createScale } from '../../core/models/chat/scale-model';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { TimeService } from '../../core/services/time.service';
import { isAbsent } from './chat-answer';
import { ChatChoices, ChatStep, ofPage } from './chat-script';

/** The oldest and the youngest person whose date of birth is asked, in years. */
const BIRTH_AGES = [98, 14];

/** The question of a step, with what its input offers and the answer that stands there at first. */
export function createQuestion(key: ChatStepKey, step: ChatStep<any>, page: unknown, times: TimeService): ChatField {
  const field = new ChatField();
  field.PQFID = ChatStepIds[key];
  field.Alias = ChatStepAliases[key];
  field.Type = step.input;
  field.Placeholder = step.placeholder ?? 'Choose an answer';
  field.FieldValue = ofPage(step.value, page);
  field.OptionalField = step.optional ? 1 : 0;
  field.Private = step.private ?? false;
  switch (step.input) {
    case ChatInputTypes.TIME_PICKER:
      field.FieldData = getSleepTimePicker(times, field.FieldValue);
      if (!isAbsent(field.FieldValue)) field.FieldValue = field.FieldData.TimeFormat;
      break;
    case ChatInputTypes.TIME_DURATION:
      field.FieldData = getSleepTimeDuration(times, field.FieldValue);
      break;
    case ChatInputTypes.DOB:
      field.FieldData = createDatePicker(times);
      break;
    case ChatInputTypes.SLIDER:
      field.FieldData = createScale(step.scale);
      break;
    default:
      if (step.options) field.FieldData = createOptions(ofPage(step.options, page));
  }
  return field;
}

/** Set to a time such as "9:00AM" or "21:00". */
function getSleepTimePicker(times: TimeService, time = '12:00AM'): TimePickerModel {
  const picker = new TimePickerModel();
  picker.HoursList = times.HourTimeOptions;
  picker.MinutesList = times.MinutesFullOptions;
  picker.PeriodList = times.PeriodOptions;
  picker.TimeFormat = time;
  times.calculateTimePickerFormat(picker);
  return picker;
}

/** Set to some minutes. */
function getSleepTimeDuration(times: TimeService, minutes = 0): DurationPickerModel {
  const picker = new DurationPickerModel();
  picker.HoursList = times.HourDetailedOptions;
  picker.MinutesList = times.MinutesDetailedOptions;
  picker.MinutesAsleep = minutes;
  picker.calculate();
  return picker;
}

/** For a date of birth, the oldest years first. */
function createDatePicker(times: TimeService): DatePickerModel {
  const picker = new DatePickerModel();
  const year = new Date().getFullYear();
  for (let age = BIRTH_AGES[0]; age >= BIRTH_AGES[1]; age--) {
    picker.Years.push(new ChatFieldOption().init(String(year - age), year - age));
  }
  picker.Months = times.MonthOptions.map(({ Label, Value }) => new ChatFieldOption().init(Label, Value));
  return picker;
}

function createOptions(choices: ChatChoices): OptionListModel {
  const model = new OptionListModel();
  model.Options = choices.map((choice) =>
    choice instanceof ChatFieldOption ? choice : new ChatFieldOption().init(choice[0], choice[1]),
  );
  return model;
}
