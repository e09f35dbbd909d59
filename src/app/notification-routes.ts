import { DeepLinks } from '../core/constants/enums';
import { LocalNotificationIds as Ids } from '../core/constants/notification-ids';
import type { StoredActionReminder } from '../director/actions/action-reminders.service';

const ROUTES: [first: number, last: number, route: string][] = [
  [Ids.LOG_GOAL, Ids.LOG_GOAL, 'daily-checkin'],
  [Ids.SLEEP_CHECKIN, Ids.SLEEP_CHECKIN, 'daily-checkin'],
  [Ids.SLEEP_RESET_CONTENT, 199, 'daily-checkin'],
  [Ids.SLEEP_RESET, Ids.SLEEP_RESET, 'daily-checkin'],
  [Ids.ROUTINE_PLANNER, Ids.ROUTINE_PLANNER, 'program/velnora/user-notification/2/1'],
  [Ids.SLEEP_WINDDOWN, Ids.SLEEP_WINDDOWN, 'program/velnora/user-notification/2/1'],
  [Ids.PROGRAM_INCOMPLETE, Ids.PROGRAM_INCOMPLETE, DeepLinks.CHECKIN_DAILY],
  [Ids.WORRY_SAFE, Ids.WORRY_SAFE, 'program/mental-master/mental-master/worry-safe-open/start'],
  [Ids.INCOMPLETE_REPORT, Ids.INCOMPLETE_GOAL, 'onboard/resume'],
  [Ids.INCOMPLETE_ASSESSMENT, Ids.INCOMPLETE_ASSESSMENT, 'onboard/assessment-resume'],
  [Ids.ASSESSMENT_REMINDER, Ids.ASSESSMENT_REMINDER, 'onboard/assessment-resume'],
  [Ids.REASSESSMENT, Ids.REASSESSMENT, 'onboard/reassessment'],
];

/**
 * Where a tapped notification leads, after the home screen. The reminder of a daily action leads to the action,
 * or stays on the home screen when the list no longer has it.
 */
export function notificationRoute(id: number, storedActions: string): string | null {
  if (id >= Ids.ACTION_PROMPT && id <= Ids.ACTION_PROMPT_MAX) return actionRoute(id, storedActions);
  return ROUTES.find(([first, last]) => id >= first && id <= last)?.[2] ?? 'platform';
}

/** Where the "yes" or "no" of a notification leads: to the check-in that it speaks of. */
export function answerRoute(id: number): string {
  return id === Ids.REASSESSMENT ? 'onboard/reassessment' : 'daily-checkin';
}

function actionRoute(id: number, storedActions: string): string | null {
  try {
    const actions: StoredActionReminder[] = JSON.parse(storedActions);
    const action = actions.find(({ nid }) => Number(nid) === id);
    if (!action) return null;
    console.log('matching action:' + action.title);
    return action.url;
  } catch {
    return null;
  }
}
