/*
 * Lets a person choose a goal and log day by day whether it was reached. Both log routes go
 * through one function, which checks goal and day, stores the answer and may give points. The
 * route for today also keeps the bed and wake times as a night. Seeding calls the rules directly,
 * so its past days skip those checks and the points.
 */
import { RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { toTimecode } from '../../src/core/time-text.ts';
import { historyOf } from '../content/histories.ts';
import { dayFromNow, isStillToCome, today } from '../days.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call, World } from '../routing.ts';
import { rest } from '../routing.ts';
import { chooseGoal, currentGoal, findGoal, logGoal } from '../rules/goals.ts';
import { keepNight } from '../rules/nights.ts';
import { sampleAccounts } from '../rules/people.ts';
import { giveBadge, givePoints, seedBadge } from '../rules/rewards.ts';

/** The habit that a person practises, and how it goes. */
export const goals: Area = {
  routes: [
    rest('GET', RestApiPaths.GET_CURRENT_GOAL, currentGoal),
    rest('POST', RestApiPaths.SELECT_GOAL, (call) => {
      const { account, body, store } = call;
      const id = body.number('goalId');
      if (!findGoal(id)) refuse('This goal is no longer on offer. Please choose another one.');
      const notification = body.flag('notification') ? 1 : 0;
      chooseGoal(store, account.uid, { id, notification, notificationTime: body.text('notificationTime', '', 10) });
      giveBadge(call, 'goal-setter');
    }),
    rest('POST', RestApiPaths.CREATE_DAILY_LOG, (call) => {
      const { account, body, store } = call;
      log(call, today(), currentGoal(call)?.Id);
      const [bed, up] = [body.text('bedTime', '', 10), body.text('wakeTime', '', 10)];
      // A night already stored under today is left as it is, and both times must convert before
      // one is kept.
      const isKnown = store.get(account.uid, 'told-night', today()) !== null;
      if (!isKnown && toTimecode(bed) && toTimecode(up)) keepNight(store, account.uid, 'told-night', bed, up, [0, 0]);
      return true;
    }),
    rest('POST', RestApiPaths.UPDATE_DAILY_LOG, (call) => log(call, call.body.day('date'), call.body.number('goalId'))),
  ],
  seed,
};

const points = 10;

function log(call: Call, day: string, goalId: number | undefined): void {
  const { account, body, store } = call;
  const goal = findGoal(goalId ?? 0);
  if (!goal) return refuse('Please choose a goal first.');
  if (isStillToCome(day)) refuse('This day is still to come. Is the date on your phone right?');
  // Asked before logGoal runs, to tell whether the day had an entry already. A goal first logged
  // today as missed and then corrected to reached therefore earns no points.
  const isFirst = !store.get(account.uid, 'daily-log', day);
  const isReached = body.flag('goalResponse');
  logGoal(store, account.uid, day, goal, isReached);
  if (isFirst && isReached && day === today()) givePoints(call, points);
}

function seed({ store }: World): void {
  for (const { uid, email, record } of sampleAccounts(store)) {
    const { goal } = historyOf(email);
    if (!goal || !record.Onboarded) continue;
    seedBadge(store, uid, 'goal-setter');
    const since = new Date();
    since.setDate(since.getDate() - goal.days);
    chooseGoal(store, uid, { id: goal.id, notification: 1, notificationTime: '8:30AM' }, since);
    // With 10 goal days, the choice dates from 10 days ago and the loop runs from yesterday back
    // to 9 days ago: day 9 is left out, and days 4 and 8 are logged as missed.
    for (let daysAgo = 1; daysAgo < goal.days; daysAgo++) {
      // Most days go well, and some are forgotten.
      if (daysAgo % 9) logGoal(store, uid, dayFromNow(-daysAgo), findGoal(goal.id)!, daysAgo % 4 !== 0);
    }
  }
}
