/*
 * Lets people set their reminders and mail address, download what is kept about them, and delete
 * their account. The settings are stored under the uid and read back from there. The export takes
 * two steps: a signed-in call issues a slip, and a page without a session trades the address with
 * that slip for the file.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { NotificationChannels } from '../../src/core/constants/notification-ids.ts';
import { readTime, writeTime } from '../../src/core/time-text.ts';
import { calendarDay } from '../days.ts';
import type { ResetReminder } from '../documents.ts';
import { malformed } from '../fields.ts';
import { page } from '../pages.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, rest } from '../routing.ts';
import { installationOf } from '../rules/accounts.ts';
import { sendResetReminders } from '../rules/programs/reset-reminders.ts';
import { resetDays, resetReminder } from '../rules/programs/sleep-reset.ts';
import type { Account, Store } from '../store.ts';
import { remember } from './user.ts';

/** What people decide about their account, to the last: taking their data with them, and deleting it all. */
export const settings: Area = {
  routes: [
    rest('GET', RestApiPaths.GET_SETTINGS, reminders),
    mobile(LegacyApiPaths.UPDATE_SLEEP_RESET_SETTINGS, (call) => {
      const time = readTime(call.body.text('Time', undefined, 10));
      // Every comparison with NaN is false, so the negated form refuses NaN too; "time >= 24 * 60"
      // would let it through.
      if (!(time < 24 * 60)) throw malformed('Time must be a time such as 7:30PM.');
      // The time is written anew from its minutes, so what is stored has one form whatever was
      // typed.
      const reminder: ResetReminder = { time: writeTime(time), channel: call.body.whole('Type', 1, 4) };
      call.store.put(call.account.uid, 'reset-reminder', 'current', reminder);
      // This gets nothing but the call, so the new reminder has to be in the store before it runs.
      sendResetReminders(call);
    }),
    mobile(LegacyApiPaths.UPDATE_ACCOUNT_SETTINGS, (call) => {
      // Flags are kept as 0 or 1, not as booleans. The address saved here is for mail; the sign-in
      // goes by the email of the account.
      remember(call, {
        EmailAddress: call.body.email('EmailAddress'),
        OptOutEmail: Number(call.body.flag('OptOutEmail')),
        StatusBarDisplayed: Number(call.body.flag('StatusBarDisplayed')),
      });
    }),
    rest('GET', RestApiPaths.REQUEST_DATA_EXPORT_VN, ({ account, host, store }) => {
      const slip = store.issueSlip('data-export', { uid: account.uid }, 60);
      // The region in small letters has to match one of the addresses in pages below: AU leads to
      // /au/data-export/.
      return { url: `${host}/${account.region.toLowerCase()}/data-export/${slip}` };
    }),
    rest('DELETE', LegacyApiPaths.DELETE_VN_ACCOUNT, ({ account, store, world }) => {
      store.removeAccount(account);
      // The account is gone from the store by now, so strike is handed the object that is still in
      // hand.
      world.strike(account);
    }),
  ],

  pages(app, { store }) {
    for (const url of ['/au/data-export/:slip', '/us/data-export/:slip']) {
      app.get<{ Params: { slip: string } }>(url, async ({ params }, reply) => {
        // The slip is read and not used up, so the file can be fetched again within the hour.
        // Since it holds only the uid, the file shows the data as they are at the download, and
        // after a deletion no account is found.
        const asked = store.readSlip<{ uid: number }>('data-export', params.slip);
        const account = asked && store.account(asked.uid);
        reply.header('cache-control', 'private, no-store').header('referrer-policy', 'no-referrer');
        if (!account) {
          const ended = page('This download has expired', '<p>It is there for an hour. Ask for it again in the app, under Settings.</p>');
          return reply.type('text/html').send(ended);
        }
        return reply
          .type('application/json; charset=utf-8')
          .header('content-disposition', `attachment; filename="velnora-data-${calendarDay()}.json"`)
          .send(JSON.stringify(exportOf(store, account), null, 2));
      });
    }
  },
};

/**
 * Puts the three kinds of reminder into one shape. Enrolment in the reset isn't stored as a
 * setting; it follows from whether the reset has any days.
 */
function reminders(call: Call): Record<string, unknown> {
  const { time, channel } = resetReminder(call);
  const schedule = call.store.get(call.account.uid, 'sleep-schedule', 'current');
  // A missing schedule or an unset time gives null, which differs from the reset: that one is
  // always present, with Enroled 0 when it is off.
  const daily = (at?: string) =>
    at ? { NotificationType: NotificationChannels.PUSH, NotificationTime: writeTime(readTime(at)), Enroled: 1 } : null;
  return {
    SleepReset: { NotificationType: channel, NotificationTime: time, Enroled: resetDays(call).length ? 1 : 0 },
    Checkin: daily(schedule?.CheckInTime),
    WindDown: daily(schedule?.WindDownTime),
  };
}

/** Everything that is kept about a person, for them to read or to take elsewhere. */
function exportOf(store: Store, account: Account): Record<string, unknown> {
  // Fields are picked by name, so something new on the account stays out of the export until it is
  // added here. The record is spread last, and its value would win if it had a key of the same
  // name.
  const { uid, region, email, points, record, profile } = account;
  const { documents, sessions } = store.everythingOf(uid);
  return {
    about: 'This is everything that Velnora keeps about you. Of your password there is only a digest, which cannot be read.',
    made: new Date().toISOString(),
    account: { id: uid, username: email, organisation: installationOf(account).Title, region, points, ...record },
    profile,
    signedInSince: sessions,
    kept: documents,
  };
}
