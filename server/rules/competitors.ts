import { colleagues } from '../content/colleagues.ts';
import { daysBetween, today } from '../days.ts';
import type { Account, Member, Store } from '../store.ts';
import { installationOf } from './accounts.ts';

/** Somebody on a leaderboard. A colleague without an account here has no id and no team. */
export type Competitor = Pick<Member, 'points' | 'department'> & Partial<Member>;

/** Everybody at the person's work, the person included. */
export function competitorsOf(store: Store, account: Account): Competitor[] {
  const days = daysBetween(store.firstDay, today());
  return [
    ...store.members(account.region, account.cid),
    ...(colleagues[installationOf(account).Alias] ?? []).map(({ department, first, daily }) => ({
      points: first + daily * days,
      department,
    })),
  ];
}

/** The place of somebody with these points; those with as many share it. */
export function rankAmong(points: number, others: { points: number }[]): number {
  return others.filter((other) => other.points > points).length + 1;
}
