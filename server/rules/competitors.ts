import { colleagues } from '../content/colleagues.ts';
import { teams } from '../content/teams.ts';
import { daysBetween, today } from '../days.ts';
import type { Account, Member, Store } from '../store.ts';
import { installationOf } from './accounts.ts';

/** Somebody on a leaderboard. A colleague without an account here has no id. */
export type Competitor = Omit<Member, 'uid'> & Partial<Member>;

/**
 * Everybody at the person's work, the person included. With a day, only the points since then count. Colleagues without an
 * account here are spread over all teams.
 */
export function competitorsOf(store: Store, account: Account, since?: string): Competitor[] {
  const days = daysBetween(since ?? store.firstDay, today());
  return [
    ...store.members(account.region, account.cid, since),
    ...(colleagues[installationOf(account).Alias] ?? []).map(({ department, first, daily }, index) => ({
      points: (since ? 0 : first) + daily * days,
      department,
      team: teams[index % teams.length].PTID,
    })),
  ];
}

/** The place of somebody with these points; those with as many share it. */
export function rankAmong(points: number, others: { points: number }[]): number {
  return others.filter((other) => other.points > points).length + 1;
}
