import { installationOf } from './accounts.ts';
import { colleagues } from './content/colleagues.ts';
import { daysBetween, today } from './days.ts';
import type { Account, Store } from './store.ts';

/** Somebody on a leaderboard. */
export interface Competitor {
  points: number;
  department: string;
  /** None for a colleague without an account here. */
  uid?: number;
}

/** Everybody at the person's work, the person included. */
export function competitorsOf(store: Store, account: Account): Competitor[] {
  const days = daysBetween(store.firstDay, today());
  return [
    ...store.members(account.region, account.cid).map(({ uid, points, profile }) => ({
      uid,
      points,
      department: profile['Company'] ?? '',
    })),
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
