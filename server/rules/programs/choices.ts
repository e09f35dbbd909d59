import { goals } from '../../content/goals.ts';
import { teams } from '../../content/teams.ts';
import type { Person, Store } from '../../store.ts';
import { currentGoal } from '../goals.ts';
import type { Configs } from './configs.ts';

/** The goals that need regular nights. The coach doesn't offer them to people who work shifts either. */
const regular = ['sleep-hours', 'regular-wake-up'];

/** The goals on offer, with the one that the person works on. */
export function goalChoice(person: Person): Configs['GOALS'] {
  const Selection = currentGoal(person)?.Id ?? 0;
  const isShiftWorker = person.account.profile['ShiftWorker'] === 1;
  const offered = goals.filter(({ Alias, PGID }) => !isShiftWorker || !regular.includes(Alias) || PGID === Selection);
  return {
    Selection,
    Goals: offered.map((goal) => ({ PromoteWearable: 0, ...goal, Id: goal.PGID, AutoCompute: 0 })),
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
