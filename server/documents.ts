import type { ActionStatuses } from '../src/core/constants/enums.ts';
import type { Nap } from '../src/core/time-text.ts';
import type { MeasureName } from './content/results.ts';

/** What the store keeps of a person, by its kind. Behind it stands what the key is. */
export interface Documents {
  'action-outcome': Outcome; // the action's id
  'answers': Record<string, unknown>; // the instant
  'assessment': Assessment; // the instant
  'badge': { earned: string }; // the badge's alias
  'chosen-goal': ChosenGoal; // the instant
  'daily-checkin': DailyCheckIn; // the day
  'daily-log': GoalOutcome; // the day
  'director-track': Recorded; // the track's id
  'home-visit': string; // "latest" or "before"
  'invitation': Invitation & { relationship: string; sent: number; at?: number }; // the address
  'notification': ServerNotification; // its id
  'points': number; // the day on which they were earned
  'program': string; // "first-day"
  'program-checkin': CheckIn; // the day
  'program-item': Ending; // the item's address
  'program-place': string; // the program's alias
  'program-visit': string; // the item's address
  'quiz': Submission; // its number
  'referral': string; // the day
  'reset-reminder': ResetReminder; // "current"
  'routine': RoutineEntry[]; // "current"
  'sign-in-code': Code; // "current"
  'sign-in-tries': Tries; // "current"
  'sign-up': { option: number; parentOfEmployee: boolean; device?: string; at?: number }; // "origin"
  'sleep-diary': DiaryNight; // the day
  'sleep-schedule': SleepSchedule; // "current"
  'team': number; // "current"
  'thought': number; // "mode"
  'told-night': DiaryNight; // the day
  'tracked-night': DiaryNight; // the day
  'wearable': Connection; // the provider's slug
}

export type Kind = keyof Documents;

/** What became of an action, and on which day. */
export interface Outcome {
  ActionStatus: ActionStatuses;
  On: string;
}

/** What somebody's answers came to. Words and bands are added when the results are read. */
export interface Assessment {
  /** When it was taken, as `Date.toISOString` gives it. */
  taken: string;
  /** The version of the questionnaire. */
  version: number;
  /** The sleep score, from 0 to 100. */
  overall: number;
  scores: Scores;
  /** A usual night, in minutes. */
  asleep: number;
  inBed: number;
  awake: number;
  bedTime: string;
  getUpTime: string;
}

export type Scores = Partial<Record<MeasureName, number>>;

/** A goal that somebody chose. */
export interface ChosenGoal {
  id: number;
  notification: number;
  /** When the reminder comes, such as "9:00AM", or "". */
  notificationTime: string;
}

/** How somebody rated a night, from 0 to 10, and felt on the day after, from 0 (energetic) to 3 (exhausted). */
export interface DailyCheckIn extends Record<string, unknown> {
  PQUSID: number;
  RateSleepLast24: number;
  HowDoYouFeelToday: number;
}

/** How a goal went on a day, named as the app reads it. */
export interface GoalOutcome {
  date_key: string;
  goal_response: number;
  goal_id: number;
  title: string;
  alias: string;
}

/** What a person recorded for a track, on which day, and how bad the concern was then. */
export interface Recorded {
  status: number;
  confirmed: boolean;
  active: boolean;
  on: string;
  severity?: number;
}

/** Somebody whom a friend or an employer invited. */
export interface Invitation {
  cid: number;
  firstName: string;
  lastName: string;
  email: string;
}

/** A reminder that the server has a device show at a time of its own. */
export interface ServerNotification {
  message: string;
  button: string;
  /** The route that a tap opens. */
  route: string;
  /** Local time, "YYYY-MM-DD HH:MM". */
  at: string;
  /** 0 until the device has said what became of it. */
  status: number;
}

/** A night and the day after it, as somebody told them in a program. */
export interface CheckIn {
  /** Such as "10:30PM". */
  BedTime: string;
  WakeTime: string;
  MinutesAsleep: number;
  MinutesAwake: number;
  /** 1 when a tracker told the night. */
  SleepDataSource: number;
  /** Ratings from 0 to 10. */
  SleepQuality: number;
  Mood: number;
  Energy: number;
  Focus: number;
  /** The id of the day's goal, or 0, and 1 when it was met. */
  Goal: number;
  GoalOutcome: number;
}

/** How an item ended, and on which day. */
export interface Ending {
  how: 'finished' | 'skipped';
  on: string;
}

/** What somebody answered in a quiz, named as the app reads it. */
export interface Submission {
  PQUSID: number;
  Alias: string;
  Taken: string;
  Responses: Record<string, { FieldValue: unknown }>;
}

/** When and how somebody wants to hear of the day's part of the 28 day reset. */
export interface ResetReminder {
  /** Such as "9:00AM". */
  time: string;
  /** One of `NotificationChannels`. */
  channel: number;
}

/** One activity of somebody's evening. */
export interface RoutineEntry {
  RPAID: number;
  /** In minutes. */
  TimeValue: number;
  Weight: number;
}

/** The code that a sign-in waits for. */
export interface Code {
  code: string;
  ends: number;
  tries: number;
  /** The device that the password was typed on. Nobody else can try the code, or use up its tries. */
  device: string;
}

/** Wrong passwords and codes in a row. */
export interface Tries {
  count: number;
  last: number;
}

/** A night of the sleep diary, named as the app reads it. */
export interface DiaryNight extends Record<string, unknown> {
  /** 0 until the person has told the diary how the night was. */
  PQUSID: number;
  /** Such as "22:30". */
  SdBedTime: string;
  SdWakeTime: string;
  /** In minutes. */
  SdTimeToSleep: number;
  SdTimeDisturbances: number;
  SdNaps?: (Nap | number)[];
}

/** When somebody means to sleep. */
export interface SleepSchedule {
  /** Such as "6:45AM". */
  GetUpTime: string;
  BedTime: string;
  /** Such as "21:30". */
  WindDownTime: string;
  /** When to be reminded of the check-in, such as "9:00AM", or "". */
  CheckInTime: string;
  DoNotDisturb: boolean;
  /** In minutes. */
  SleepTotal: number;
}

/** A sleep tracker that somebody has connected. */
export interface Connection {
  since: string;
  lastSynced: string | null;
}
