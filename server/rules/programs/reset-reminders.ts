import { DAY_BEGIN } from '../../../src/core/constants/day-begin.ts';
import { LocalNotificationIds, NotificationChannels as Channels } from '../../../src/core/constants/notification-ids.ts';
import { readTime, toTimecode } from '../../../src/core/time-text.ts';
import { dayAfter, today } from '../../days.ts';
import type { Call } from '../../routing.ts';
import type { Person } from '../../store.ts';
import { dueNotifications, planNotification } from '../notifications.ts';
import { resetDays, resetReminder } from './sleep-reset.ts';

/** Has the phone remind the person on every day of the reset that is still to come, or on none. */
export function sendResetReminders(call: Call): void {
  planResetReminders(call);
  call.notifications.push(...dueNotifications(call.store, call.account));
}

/** The phone hears of them when it next asks who is there. */
export function planResetReminders(person: Person): void {
  const { account, store } = person;
  const { time, channel } = resetReminder(person);
  const isWanted = channel === Channels.PUSH || channel === Channels.BOTH;
  // The small hours belong to the day before.
  const daysLater = readTime(time) < DAY_BEGIN * 60 ? 1 : 0;
  resetDays(person).forEach((day, index) => {
    const id = LocalNotificationIds.SLEEP_RESET_CONTENT + index;
    if (!isWanted || day <= today()) return store.remove(account.uid, 'notification', id);
    planNotification(store, account.uid, id, {
      // A tap leads to the day's check-in, and from there home, where the day's part is.
      message: `Day ${index + 1} of your 28 day reset: how did you sleep?`,
      button: 'Check in',
      route: 'daily-checkin',
      at: `${dayAfter(day, daysLater)} ${toTimecode(time)}`,
    });
  });
}
