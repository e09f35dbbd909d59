import { Baby } from './baby';
import { filled, from, given, listOf, model, number, optional } from './model';
import { ServerRecord } from './record';

const optionalText = given<string | undefined>(undefined);

/** What a person has told about themselves, and their usual sleep. A field without an answer has no value. */
export class UserData extends model({
  /** Date of birth; months count from 1. */
  Year: optional,
  Month: optional,
  Date: optional,
  Age: optional,
  /** Kilograms. */
  Weight: optional,
  /** Centimetres. */
  Height: optional,
  /** One of `Gender` of `AppConstants`. */
  Gender: optional,
  /** Unit in which the height is shown, one of `MeasurementMetric` of `AppConstants`. */
  MeasurementMetric: filled(number),
  /** Unit in which the weight is shown, one of `WeightMetric` of `AppConstants`. */
  WeightMetric: filled(number),
  ShiftWorker: optional,
  ShiftChanges: optional,
  Email: optionalText,
  Phone: optionalText,

  /** The person's department. */
  Company: optionalText,
  Division: optionalText,
  Office: optionalText,
  Role: optionalText,
  WorkPattern: optionalText,
  SubLocation: optionalText,

  /** 1 when the person gets up on the day on which they went to bed. */
  SleepGetUpSameDay: optional,
  /** Time asleep as a percentage of the time in bed. */
  SleepEfficiency: optional,
  /** This and the following are usual minutes. */
  TimeAsleep: optional,
  TimeInBed: optional,
  TimeAwake: optional,
  MinutesAfterWakeup: from('MinutesAfterWakeUp', optional),
  MinutesToFallAsleep: optional,
  MinutesAwake: optional,
  /** Usual times as a time picker shows them, such as "10:30PM". */
  BedTime: optionalText,
  GetUpTime: optionalText,

  QuestionnaireTaken: filled(given(false)),
  /** The sleep figures come from a connected wearable. */
  WearableValid: filled(given(false)),
  Babies: listOf(Baby),
}) {
  /** The child that the screens show, one of `Babies`. */
  CurrentBaby: Baby | null = null;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.CurrentBaby = this.Babies[0] ?? null;
  }
}
