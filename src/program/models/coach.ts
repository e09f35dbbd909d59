import { colour, listOf, model, number, text } from '../../core/models/model';
import { fieldData, fieldValue } from '../../core/models/question-field';
import { ServerRecord } from '../../core/models/record';

/** One advice of a coaching session and the question that follows it. */
export class CoachStep extends model({
  PCAID: number,
  PCID: number,
  Title: text,
  /** Names the step's address, its picture and its sound. */
  Alias: text,
  /** How the question is answered, a value of `ChatInputTypes`. */
  Type: text,
  FieldData: fieldData,
  FieldValue: fieldValue,
  DefaultValue: (value: unknown): any => value ?? null,
  FieldClass: text,
  Placeholder: text,
  /** 1 when the question may be left unanswered. */
  OptionalField: number,
  /** After how many seconds the question follows the advice. */
  DisplayTime: number,
  /** The step's place in the session, from 1. */
  QuestionNumber: number,
  MediaClass: text,
  MediaPlacement: text,
  MediaBGColor: colour,
  MediaTextColor: colour,
  MediaPlaceholderBGColor: colour,
  MediaSpotColor: colour,
}) {
  /** The question is shown. */
  FieldDisplay = false;
  isPlaying = false;
  CanPlay = false;
  /** How much of the sound has played, in percent. */
  PlaybackValue = 0;
}

/** A coaching session on one concern. */
export class CoachContentConfig extends model({
  PCID: number,
  Title: text,
  Description: text,
  Alias: text,
  /** One of `CoachDisplayModes`. */
  DisplayMode: number,
  /** The concern in words. */
  Context: text,
  Structure: listOf(CoachStep),
}) {
  /** The alias of the step on the screen. */
  CurrentStep = '';
  /** The person wants all the questions, not the first five only. */
  FullCoach = false;
  readonly TimeStart = new Date();
  TimeEnd: Date | null = null;
  /** In seconds. */
  TimeToComplete: number | null = null;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.Structure.forEach((step, index) => (step.QuestionNumber = index + 1));
  }
}
