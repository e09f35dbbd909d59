import { Baby } from './baby';
import { ServerRecord, toModels, toNumber } from './record';

/** What a person has told about themselves, and their usual sleep. A field without an answer has no value. */
export class UserData {
  /** Date of birth; months count from 1. */
  Year?: number;
  Month?: number;
  Date?: number;
  Age?: number;
  /** Kilograms. */
  Weight?: number;
  /** Centimetres. */
  Height?: number;
  /** One of `Gender` of `AppConstants`. */
  Gender?: number;
  /** Unit in which the height is shown, one of `MeasurementMetric` of `AppConstants`. */
  MeasurementMetric?: number;
  /** Unit in which the weight is shown, one of `WeightMetric` of `AppConstants`. */
  WeightMetric?: number;
  ShiftWorker?: number;
  ShiftChanges?: number;
  Email?: string;
  Phone?: string;

  /** The person's department. */
  Company?: string;
  Division?: string;
  Office?: string;
  Role?: string;
  WorkPattern?: string;
  SubLocation?: string;

  /** 1 when the person gets up on the day on which they went to bed. */
  SleepGetUpSameDay?: number;
  /** Time asleep as a percentage of the time in bed. */
  SleepEfficiency?: number;
  /** This and the following are usual minutes. */
  TimeAsleep?: number;
  TimeInBed?: number;
  TimeAwake?: number;
  MinutesAfterWakeup?: number;
  MinutesToFallAsleep?: number;
  MinutesAwake?: number;
  /** Usual times as a time picker shows them, such as "10:30PM". */
  BedTime?: string;
  GetUpTime?: string;

  QuestionnaireTaken?: boolean;
  /** The sleep figures come from a connected wearable. */
  WearableValid?: boolean;
  Babies: Baby[] = [];
  /** The child that the screens show, one of `Babies`. */
  CurrentBaby: Baby | null = null;

  /** Fills a new instance; without a record everything stays as it is. */
  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Year = toNumber(record['Year']);
    this.Month = toNumber(record['Month']);
    this.Date = toNumber(record['Date']);
    this.Age = toNumber(record['Age']);
    this.Weight = toNumber(record['Weight']);
    this.Height = toNumber(record['Height']);
    this.Gender = toNumber(record['Gender']);
    this.MeasurementMetric = toNumber(record['MeasurementMetric'], 0);
    this.WeightMetric = toNumber(record['WeightMetric'], 0);
    this.ShiftWorker = toNumber(record['ShiftWorker']);
    this.ShiftChanges = toNumber(record['ShiftChanges']);
    this.Email = record['Email'] ?? undefined;
    this.Phone = record['Phone'] ?? undefined;
    this.Company = record['Company'] ?? undefined;
    this.Division = record['Division'] ?? undefined;
    this.Office = record['Office'] ?? undefined;
    this.Role = record['Role'] ?? undefined;
    this.WorkPattern = record['WorkPattern'] ?? undefined;
    this.SubLocation = record['SubLocation'] ?? undefined;
    this.SleepGetUpSameDay = toNumber(record['SleepGetUpSameDay']);
    this.SleepEfficiency = toNumber(record['SleepEfficiency']);
    this.TimeAsleep = toNumber(record['TimeAsleep']);
    this.TimeInBed = toNumber(record['TimeInBed']);
    this.TimeAwake = toNumber(record['TimeAwake']);
    this.MinutesAfterWakeup = toNumber(record['MinutesAfterWakeUp']); // the server writes a capital "U"
    this.MinutesToFallAsleep = toNumber(record['MinutesToFallAsleep']);
    this.MinutesAwake = toNumber(record['MinutesAwake']);
    this.BedTime = record['BedTime'] ?? undefined;
    this.GetUpTime = record['GetUpTime'] ?? undefined;
    this.QuestionnaireTaken = record['QuestionnaireTaken'] ?? false;
    this.WearableValid = record['WearableValid'] ?? false;
    this.Babies = toModels(record['Babies'], Baby);
    this.CurrentBaby = this.Babies[0] ?? null;
  }
}
