import type { Tries } from './accounts.ts';
import type { Outcome } from './actions.ts';
import type { Invitation } from './areas/registration.ts';
import type { Code } from './areas/sign-in.ts';
import type { Connection } from './areas/wearables.ts';
import type { Recorded } from './directors.ts';
import type { ChosenGoal, GoalOutcome } from './goals.ts';
import type { DiaryNight } from './nights.ts';
import type { ServerNotification } from './notifications.ts';
import type { CheckIn, DailyCheckIn } from './programs/check-ins.ts';
import type { Ending } from './programs/progress.ts';
import type { ResetReminder } from './programs/sleep-reset.ts';
import type { Submission } from './quizzes.ts';
import type { Assessment } from './results.ts';
import type { RoutineEntry, SleepSchedule } from './routine.ts';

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
  'invitation': Invitation & { relationship: string; sent: number }; // the address
  'notification': ServerNotification; // its id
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
