import { ChatInputTypes } from '../constants/enums';
import { DatePickerModel } from './chat/date-picker-model';
import { OptionListModel } from './chat/option-list-model';
import { ScaleModel } from './chat/scale-model';
import { DurationPickerModel } from './duration-picker-model';
import { colour, Model, model, number, text } from './model';
import { ServerRecord, toNumber } from './record';
import { TimePickerModel } from './time-picker-model';

const FIELD_DATA: Record<string, new () => Model> = {
  [ChatInputTypes.OPTIONS]: OptionListModel,
  [ChatInputTypes.VISUAL_OPTIONS]: OptionListModel,
  [ChatInputTypes.TIME_DURATION]: DurationPickerModel,
  [ChatInputTypes.TIME_PICKER]: TimePickerModel,
  [ChatInputTypes.SLIDER]: ScaleModel,
  [ChatInputTypes.DOB]: DatePickerModel,
};

const NUMBERS: string[] = [ChatInputTypes.SLIDER, ChatInputTypes.TIME_DURATION, ChatInputTypes.NUMBER];

/** What the input of a question needs to know, by its `Type`: options, a scale or a picker; null for the others. */
export function fieldData(data: unknown, record: ServerRecord): any {
  const Data = FIELD_DATA[record['Type']];
  if (!Data) return null;
  const filled = new Data();
  // Options may stand in the question itself.
  const isOptions = Data === OptionListModel && record['Options'];
  filled.populate((isOptions ? record : data) as ServerRecord);
  return filled;
}

/** The answer given so far, else the one proposed; null without either. 0 and an empty text are answers. */
export function fieldValue(value: unknown, { Type, DefaultValue }: ServerRecord): any {
  return value ?? (NUMBERS.includes(Type) ? toNumber(DefaultValue) : DefaultValue) ?? null;
}

/** One question, or the cover, of a questionnaire's section or of a program's quiz. */
export class QuestionField extends model({
  PQFID: number,
  /** Which known value answers the question, one of `QuizDataProviders`. */
  UserDataProvider: number,
  Title: text,
  MinorTitle: text,
  QuestionPrompt: text,
  /** The name under which a program's answer is sent. */
  Key: text,
  /** A value of `ChatInputTypes`. */
  Type: text,
  Caption: text,
  Placeholder: text,
  /** Names the question in addresses, and a questionnaire's answer when it is sent. */
  Alias: text,
  Image: text,
  ImageType: number,
  FieldData: fieldData,
  FieldValue: fieldValue,
  /** The question's place among the visible ones of its section, from 0. */
  QuestionNumber: number,
  /** 1 offers every fifth minute only. */
  FieldConfig: number,
  FieldClass: text,
  DefaultValue: (value: unknown): any => value ?? null,
  /** 1 when the question may be left unanswered. */
  OptionalField: number,
  /** 1 when there is a right answer, which is shown with its explanation. */
  QuizContent: number,
  QuizAnswer: number,
  QuizExplaination: text,
  QuizExplainationTime: number,
  QuizExplainationClass: text,
  MediaPlacement: text,
  MediaBGColor: colour,
  InfoURL: text,
  Validator: text,
  /** The answer as it was loaded. */
  InitialValue: (_value: unknown, record: ServerRecord): any => fieldValue(record['FieldValue'], record),
}) {
  /** A hidden question isn't asked, but its answer is sent. */
  Visible = true;
  Enabled = true;
  QuizAnswered = false;
  QuizCorrect = false;
}
