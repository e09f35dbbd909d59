/*
 * Finds the challenges of a person's organisation and works out, from the store's first day, when
 * each begins and whether it has ended.
 */
import type { Challenge } from '../content/challenges.ts';
import { challenges } from '../content/challenges.ts';
import { dayAfter, today, weekdayOf } from '../days.ts';
import type { Person, Store } from '../store.ts';
import { installationByAlias } from './installations.ts';

/** The challenges that a person's organisation runs or has run. */
export function challengesOf({ account }: Person): Challenge[] {
  return challenges.filter(({ organisation }) => installationByAlias(account.region, organisation)?.CID === account.cid);
}

export function firstDayOf({ firstDay }: Store, { runs }: Challenge): string {
  if (runs === 'every month') return `${today().slice(0, 8)}01`;
  // Goes to the Monday after the first day; from a Monday itself, (8 - 1) % 7 is 0, so || 7 adds a
  // whole week.
  const monday = dayAfter(firstDay, (8 - weekdayOf(firstDay)) % 7 || 7);
  return dayAfter(monday, 7 * runs[0]);
}

export function isOver(store: Store, challenge: Challenge): boolean {
  const { runs } = challenge;
  return runs !== 'every month' && dayAfter(firstDayOf(store, challenge), 7 * runs[1]) <= today();
}
