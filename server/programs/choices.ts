import { goals } from '../content/goals.ts';
import { teams } from '../content/teams.ts';
import { currentGoal } from '../goals.ts';
import type { Person, Store } from '../store.ts';
import type { Configs } from './configs.ts';

/** The goals on offer, with the one that the person works on. */
export function goalChoice(person: Person): Configs['GOALS'] {
  return {
    Selection: currentGoal(person)?.Id ?? 0,
    Goals: goals.map((goal) => ({ PromoteWearable: 0, ...goal, Id: goal.PGID, AutoCompute: 0 })),
  };
}

/** The teams on offer, with the person's own. */
export function teamChoice({ account, store }: Person): Configs['TEAM'] {
  return { Selection: joinedTeam(store, account.uid)?.PTID ?? 0, Teams: teams };
}

/** The team that a person has joined. */
export function joinedTeam(store: Store, uid: number) {
  const joined = store.get(uid, 'team', 'current');
  return teams.find(({ PTID }) => PTID === joined);
}
