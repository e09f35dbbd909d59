import { readTime, writeTime } from '../../src/core/time-text.ts';
import { windDownActivities } from '../content/wind-down.ts';
import type { RoutineEntry } from '../documents.ts';
import type { Person } from '../store.ts';
import { usualBedTime } from './nights.ts';
import type { Configs } from './programs/configs.ts';

/** What somebody does before bed, in the order in which they chose it. */
export function routineOf({ account, store }: Person): RoutineEntry[] {
  return store.get(account.uid, 'routine', 'current') ?? [];
}

/** Takes an activity into the evening, or changes its minutes there. */
export function planActivity(person: Person, RPAID: number, TimeValue: number): void {
  const routine = routineOf(person);
  const entry = routine.find((planned) => planned.RPAID === RPAID);
  if (entry) entry.TimeValue = TimeValue;
  else routine.push({ RPAID, TimeValue, Weight: routine.length + 1 });
  keep(person, routine);
}

export function dropActivity(person: Person, RPAID: number): void {
  keep(person, routineOf(person).filter((entry) => entry.RPAID !== RPAID));
}

/** The planner, with the person's evening in it. It ends when they mean to go to bed, and lasts an hour at least. */
export function plannerOf(person: Person): Configs['ROUTINE_PLANNER'] {
  const { account, store } = person;
  const schedule = store.get(account.uid, 'sleep-schedule', 'current');
  const BedTimeFormat = schedule?.BedTime || account.profile['BedTime'] || usualBedTime(person) || '10:30PM';
  const SelectedActivities = routineOf(person);
  const WindDownTotal = Math.max(60, SelectedActivities.reduce((total, { TimeValue }) => total + TimeValue, 0));
  return {
    BedTimeFormat,
    GetUpTimeFormat: schedule?.GetUpTime || account.profile['GetUpTime'] || '6:45AM',
    WindDownTimeFormat: writeTime(readTime(BedTimeFormat) - WindDownTotal),
    WindDownTotal,
    WindDown: SelectedActivities.length ? 1 : 0,
    // The phone keeps the reminder itself.
    Notifications: 0,
    Activities: windDownActivities,
    SelectedActivities,
  };
}

function keep({ account, store }: Person, routine: RoutineEntry[]): void {
  store.put(account.uid, 'routine', 'current', routine);
}
