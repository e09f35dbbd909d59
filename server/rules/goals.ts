import type { Goal } from '../content/goals.ts';
import { goals } from '../content/goals.ts';
import { dayFromNow, dayOf } from '../days.ts';
import type { ChosenGoal, GoalOutcome } from '../documents.ts';
import type { Person, Store } from '../store.ts';

const chosen = 'chosen-goal';
const log = 'daily-log';

export function findGoal(id: number): Goal | undefined {
  return goals.find(({ PGID }) => PGID === id);
}

/** Keeps the choice beside the earlier ones. */
export function chooseGoal(store: Store, uid: number, choice: ChosenGoal, at = new Date()): void {
  store.put(uid, chosen, at.toISOString(), choice);
}

/** Every goal that the person chose, with the day of the choice, the latest last. */
export function chosenGoals({ store, account }: Person): { goal: Goal; choice: ChosenGoal; since: string }[] {
  return [...store.all(account.uid, chosen)].flatMap(([instant, choice]) => {
    const goal = findGoal(choice.id);
    return goal ? [{ goal, choice, since: dayOf(new Date(instant)) }] : [];
  });
}

/** The goal that the person works on, as the app reads it, or null. */
export function currentGoal(person: Person) {
  const latest = chosenGoals(person).at(-1);
  if (!latest) return null;
  const { notification, notificationTime } = latest.choice;
  return { Id: latest.goal.PGID, ...latest.goal, Notification: notification, NotificationTime: notificationTime };
}

export function logGoal(store: Store, uid: number, day: string, { PGID, Title, Alias }: Goal, isReached: boolean): void {
  const outcome: GoalOutcome = {
    date_key: day,
    goal_response: isReached ? 1 : 0,
    goal_id: PGID,
    title: Title,
    alias: Alias,
  };
  store.put(uid, log, day, outcome);
}

/** How the goals of the last days went, the oldest first. */
export function goalOutcomes({ store, account }: Person, days: number): GoalOutcome[] {
  return [...store.all(account.uid, log, dayFromNow(-days)).values()];
}
