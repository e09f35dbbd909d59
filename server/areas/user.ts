import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { dayFromNow } from '../days.ts';
import type { Area, Call, Visit } from '../routing.ts';
import { mobile, open } from '../routing.ts';
import { beginProgram } from '../rules/accounts.ts';
import { planNotification } from '../rules/notifications.ts';
import type { PersonRecord } from '../store.ts';

/** What the server remembers of a person's way through the app. */
export const user: Area = {
  routes: [
    mobile(LegacyApiPaths.BEGIN_ONBOARD, (call) => remember(call, { NextSteps: 1 })),
    mobile(LegacyApiPaths.ONBOARD, endOnboarding),
    mobile(LegacyApiPaths.COMPLETE, (call) => remember(call, { CompleteUser: 1 })),
    mobile(LegacyApiPaths.MIGRATE_USER, migrate),
    mobile(LegacyApiPaths.UPDATE_PROFILE_SETTINGS, updateProfile),
    // Each badge is told of once, with the reply that brings it.
    mobile(LegacyApiPaths.BADGE_VIEWED, () => undefined),
    open.mobile(LegacyApiPaths.UPDATE_USER_NOTIFICATIONS, reportNotifications),
  ],
};

/** The person has found their way in: today is their first day. */
export function endOnboarding(call: Call): void {
  // Choosing another goal later leads here again.
  if (call.account.record.Onboarded) return;
  remember(call, { NextSteps: 1, Onboarded: 1 });
  beginProgram(call.store, call.account.uid);
  planNotification(call.store, call.account.uid, 1, {
    message: 'One week with Velnora. How have your nights been?',
    button: 'Check in',
    route: 'daily-checkin',
    at: `${dayFromNow(7)} 09:00`,
  });
}

export function remember({ account, store }: Call, changes: Partial<PersonRecord>): void {
  Object.assign(account.record, changes);
  store.saveAccount(account);
}

/** Takes somebody from an older edition to this one, where the way in begins anew. */
function migrate(call: Call): void {
  if (call.account.record.UserVersion >= 5) return;
  remember(call, { UserVersion: 5, FirstTimeUser: 1, Questionnaire: 0, NextSteps: 0, Onboarded: 0 });
}

function updateProfile(call: Call): void {
  const { account, body } = call;
  for (const field of ['Company', 'Office', 'Role', 'Division']) {
    account.profile[field] = body.text(field, account.profile[field] ?? '', 255);
  }
  remember(call, {
    FirstName: body.text('FirstName', account.record.FirstName, 255),
    LastName: body.text('LastName', account.record.LastName, 255),
  });
}

/**
 * Keeps what became of the notifications on the device, so that they are not sent again. Those that come with every sign-in
 * are reported before the app has its session, and nobody needs to know.
 */
function reportNotifications({ account, body, store }: Visit): void {
  if (!account) return;
  for (const report of body.records('Notifications')) {
    const id = report.text('Label');
    const planned = store.get(account.uid, 'notification', id);
    if (planned) store.put(account.uid, 'notification', id, { ...planned, status: report.number('Value') });
  }
}
