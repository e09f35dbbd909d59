import type { VelnoraStatus } from '../../src/core/api/api-response.ts';
import type { BadgeAlias } from '../content/badges.ts';
import { badges } from '../content/badges.ts';
import { levels } from '../content/levels.ts';
import { today } from '../days.ts';
import type { Call } from '../routing.ts';
import type { Account, Person, Store } from '../store.ts';

/** Adds points to the person's total, and to those of the day. */
export function givePoints({ account, store }: Person, points: number): void {
  account.points += points;
  store.saveAccount(account);
  store.put(account.uid, 'points', today(), (store.get(account.uid, 'points', today()) ?? 0) + points);
}

/** Awards a badge with its points, once; the reply tells the app. */
export function giveBadge(call: Call, alias: BadgeAlias): void {
  if (call.store.get(call.account.uid, 'badge', alias)) return;
  call.store.put(call.account.uid, 'badge', alias, { earned: new Date().toISOString() });
  const badge = badges.find((entry) => entry.Alias === alias)!;
  givePoints(call, badge.Points);
  call.badges.push(badge);
}

/** Gives a sample person a badge that was earned long ago. */
export function seedBadge(store: Store, uid: number, alias: BadgeAlias): void {
  store.put(uid, 'badge', alias, { earned: new Date().toISOString() });
}

/** Where a person stands with their points. */
export function statusOf({ points }: Account): VelnoraStatus {
  const reached = levels.filter((level) => points >= level.Points);
  const { Title } = reached[reached.length - 1];
  const next = levels[reached.length];
  return { Points: points, Level: reached.length, NextStatus: next ? { Points: next.Points } : null, Title };
}
