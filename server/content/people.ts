/*
 * Lists sample accounts in different states, from a person who has answered nothing to one with a
 * month behind them. Each entry joins sign-in details to an organisation, a stored record and a
 * set of answers. Records and answers are mostly built from the shared constants below, with an
 * entry's own values spread over them. The e-mail address also links an account to its past in
 * histories.ts, where an address without an entry gets the usual history.
 */
import type { PersonRecord, RegionId } from '../store.ts';

/** Somebody who has an account in a fresh data folder, so that every way into the app can be tried. */
export interface SamplePerson {
  name: string;
  /**
   * Not unique by itself: one address appears twice, with two organisations, which is what leads
   * to the choice between them after signing in. Address and organisation together tell the
   * entries apart. The lookup in histories.ts compares the exact string, so the spelling and case
   * must match its key.
   */
  email: string;
  /**
   * Plain text. The two entries with the same address also have the same password, so that one
   * sign-in fits both.
   */
  password: string;
  /**
   * Must be the `Region` of the organisation named below; nothing in the types checks that.
   */
  region: RegionId;
  /** The alias of the organisation. */
  organisation: string;
  /** What the app shows after signing in. */
  opens: string;
  /**
   * Partial, so an entry gives just the fields that matter for its state and leaves the others
   * undefined.
   */
  record: Partial<PersonRecord>;
  /**
   * Keys and values are not checked by the compiler. `Company` holds a department, not the
   * organisation's name: 'Sales' is one of the `Departments` of 'harbour', as 'Melbourne' is one
   * of its `Offices`. Whoever has not answered anything has an empty object.
   */
  profile: Record<string, unknown>;
  /**
   * Left out for some people, so a reader has to allow for undefined. Measured against levels.ts,
   * 640 is Silver, being at least 250 and below 750.
   */
  points?: number;
}

/**
 * The smallest record, used as it stands for the person who starts onboarding at the first
 * question.
 */
const verified = { Status: 1 };
/**
 * Builds on the record above. Entries spread it first and then add their own values, because the
 * later key wins; the account waiting for verification sets `Status` back to 0 that way. For
 * several people `ProgramDay` is one more than the age in days of their first assessment in
 * histories.ts: 31 goes with 30, 4 with 3, and the 9 here with the usual 8.
 */
const onboarded = { ...verified, FirstTimeUser: 0, Questionnaire: 1, NextSteps: 1, Onboarded: 1, ProgramDay: 9 };

/** Answers of somebody who took the assessment. */
const sleeper = {
  Year: 1986,
  Month: 5,
  Date: 14,
  Age: 39,
  Weight: 68,
  Height: 171,
  Gender: 0,
  MeasurementMetric: 0,
  WeightMetric: 0,
  ShiftWorker: 0,
  BedTime: '10:45PM',
  GetUpTime: '6:45AM',
  SleepGetUpSameDay: 0,
  SleepEfficiency: 82,
  TimeInBed: 480,
  TimeAsleep: 395,
  TimeAwake: 85,
  MinutesToFallAsleep: 35,
  MinutesAwake: 35,
  MinutesAfterWakeUp: 15,
  QuestionnaireTaken: true,
  WearableValid: false,
  Babies: [],
};

/**
 * Entries without changes of their own hold the very same `onboarded` and `sleeper` objects, and a
 * spread copies one level only, so even changed profiles share the `Babies` array. Copy before
 * modifying, or one account's change shows in others. The sleep figures in `sleeper` depend on
 * each other: 10:45PM to 6:45AM is 480 minutes, 35 + 35 + 15 makes 85 awake, 395 remain, and 395 /
 * 480 is about 82 percent.
 */
export const people: SamplePerson[] = [
  {
    name: 'Ana Sousa',
    email: 'ana@harbour.example',
    password: 'good-morning',
    region: 'AU',
    organisation: 'harbour',
    opens: 'home, on her first day',
    record: { ...onboarded, ProgramDay: 1 },
    profile: { ...sleeper, Company: 'Sales', Office: 'Melbourne', Role: 'Team member' },
    points: 50,
  },
  {
    name: 'Ivo Brandt',
    email: 'ivo@steadfast.example',
    password: 'a-month-of-nights',
    region: 'AU',
    organisation: 'steadfast',
    opens: 'home, after a month with Velnora',
    record: { ...onboarded, ProgramDay: 31 },
    profile: { ...sleeper, Gender: 1, Weight: 88, Height: 179, TimeAsleep: 405, SleepEfficiency: 84 },
    points: 640,
  },
  {
    name: 'Mei Tanaka',
    email: 'mei@lantern.example',
    password: 'starts-on-monday',
    region: 'AU',
    organisation: 'lantern',
    opens: 'home, a few days before a challenge at work',
    record: { ...onboarded, ProgramDay: 4 },
    profile: sleeper,
    points: 120,
  },
  {
    name: 'Lena Moss',
    email: 'lena@lantern.example',
    password: 'nearly-a-month',
    region: 'AU',
    organisation: 'lantern',
    opens: 'the questions after the first month, then home',
    record: { ...onboarded, ProgramDay: 28 },
    profile: sleeper,
    points: 410,
  },
  {
    name: 'Rosa Hale',
    email: 'rosa@harbour.example',
    password: 'quiet-harbour',
    region: 'AU',
    organisation: 'harbour',
    opens: 'home, in the middle of the 28 day reset',
    record: onboarded,
    profile: { ...sleeper, Company: 'Design', Office: 'Hobart', Role: 'Team member' },
    points: 180,
  },
  {
    name: 'Noor Aziz',
    email: 'noor@kestrel.example',
    password: 'first-night',
    region: 'AU',
    organisation: 'kestrel',
    opens: 'onboarding, from the first question',
    record: verified,
    profile: {},
  },
  {
    name: 'Theo Park',
    email: 'theo@harbour.example',
    password: 'half-way-there',
    region: 'AU',
    organisation: 'harbour',
    opens: 'onboarding, after the assessment',
    record: { ...verified, FirstTimeUser: 0, Questionnaire: 1, NextSteps: 1 },
    profile: { ...sleeper, Gender: 1, Weight: 84, Height: 182 },
    points: 50,
  },
  {
    name: 'Ines Duarte',
    email: 'ines@harbour.example',
    password: 'check-your-mail',
    region: 'AU',
    organisation: 'harbour',
    opens: 'onboarding, waiting for a verified e-mail address',
    record: { ...onboarded, Status: 0, Onboarded: 0, NextSteps: 0 },
    profile: sleeper,
  },
  {
    name: 'Wes Okafor',
    email: 'wes@daybreak.example',
    password: 'before-sunrise',
    region: 'AU',
    organisation: 'daybreak',
    opens: 'the waiting screen',
    record: onboarded,
    profile: sleeper,
  },
  {
    name: 'Dana Lind',
    email: 'dana@copperfield.example',
    password: 'two-locks-please',
    region: 'AU',
    organisation: 'copperfield',
    opens: 'home, after a code that the log prints',
    record: onboarded,
    profile: sleeper,
    points: 320,
  },
  {
    name: 'Sam Castle',
    email: 'sam@mail.example',
    password: 'two-jobs-one-bed',
    region: 'AU',
    organisation: 'kestrel',
    opens: 'home, after a choice between two organisations',
    record: onboarded,
    profile: sleeper,
  },
  {
    name: 'Sam Castle',
    email: 'sam@mail.example',
    password: 'two-jobs-one-bed',
    region: 'AU',
    organisation: 'steadfast',
    opens: 'home, after a choice between two organisations',
    record: onboarded,
    profile: sleeper,
  },
  {
    name: 'Pia Lund',
    email: 'pia@saltmarsh.example',
    password: 'before-the-tide',
    region: 'AU',
    organisation: 'saltmarsh',
    opens: 'home, with the short form of the sleep test',
    record: onboarded,
    profile: sleeper,
    points: 70,
  },
  {
    name: 'Joan Whitaker',
    email: 'joan@juniper.example',
    password: 'pacific-time',
    region: 'US',
    organisation: 'juniper',
    opens: 'home, on the servers of the United States',
    record: onboarded,
    profile: { ...sleeper, MeasurementMetric: 1, WeightMetric: 1 },
    points: 90,
  },
  {
    name: 'Milo Reyes',
    email: 'milo@halcyra.example',
    password: 'halcyra-sleeps',
    region: 'US',
    organisation: 'halcyra',
    opens: 'home, with "Use my Halcyra account"',
    record: onboarded,
    profile: sleeper,
  },
];
