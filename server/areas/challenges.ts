/*
 * Answers the calls on workplace challenges: the tab with its goal and leaderboards, the list of
 * challenges, and joining or leaving one. Listing, joining and the leaderboard all start from the
 * same filtered list, so a challenge that is over drops out of the three at once. Joining writes
 * one value into the account's record, and leaving clears it. The leaderboard does not look at
 * that value: it shows the first open challenge that has begun, whether or not the person joined
 * it.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import type { Challenge } from '../content/challenges.ts';
import { today } from '../days.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, rest } from '../routing.ts';
import { installationOf } from '../rules/accounts.ts';
import { challengesOf, firstDayOf, isOver } from '../rules/challenges.ts';
import type { Competitor } from '../rules/competitors.ts';
import { competitorsOf, rankAmong } from '../rules/competitors.ts';
import { chosenGoals, currentGoal, goalOutcomes } from '../rules/goals.ts';

/** The challenges of a person's workplace, and the tab that shows them beside the person's own goal. */
export const challenges: Area = {
  routes: [
    mobile(LegacyApiPaths.GET_USER_CHALLENGES_SCREEN, (call) => ({
      Goal: currentGoal(call),
      Goals: goalOutcomes(call, 30),
      // The app takes the first that fits a day.
      GoalMappings: chosenGoals(call)
        .reverse()
        .map(({ goal: { Title, Alias }, since }) => ({ DateCreated: since, Title, Alias })),
      WorkplaceChallenge: workplaceChallenge(call),
    })),
    rest('GET', RestApiPaths.GET_CHALLENGES, (call) =>
      openChallenges(call).map((challenge) => ({
        Id: challenge.Id,
        Title: challenge.Title,
        startDate: firstDayOf(call.store, challenge),
      })),
    ),
    rest('POST', RestApiPaths.JOIN_CHALLENGE, (call) => {
      // Looked up among the open ones, so the id of a finished challenge is refused just like an
      // unknown one.
      const joined = openChallenges(call).find(({ Id }) => Id === call.body.number('id'));
      if (!joined) refuse('This challenge is not open to you.');
      // The record holds one challenge, so joining a second replaces the first.
      call.account.record.Challenge = { Id: joined.Id, Title: joined.Title, StartDate: firstDayOf(call.store, joined) };
      call.store.saveAccount(call.account);
    }),
    rest('DELETE', RestApiPaths.DELETE_CHALLENGE, (call) => {
      // Leaving without having joined does no harm: null replaces null.
      call.account.record.Challenge = null;
      call.store.saveAccount(call.account);
    }),
  ],
};

/** How the workplace does in the challenge that runs there, or null. */
function workplaceChallenge(call: Call): Record<string, unknown> | null {
  const { account, store } = call;
  // A first day of today counts as running. One that starts tomorrow can be joined already but has
  // no leaderboard yet.
  const running = openChallenges(call).find((challenge) => firstDayOf(store, challenge) <= today());
  if (!running) return null;
  const everybody = competitorsOf(store, account, firstDayOf(store, running));
  // Relies on the competitors including the person who asks; otherwise there would be nothing to
  // take the points from.
  const { points } = everybody.find(({ uid }) => uid === account.uid)!;
  // Where there are no departments, people have the name of the organisation there.
  const { Company } = account.profile;
  // An empty department leads to null for its leaderboard below.
  const department = Company === installationOf(account).Title ? '' : Company;
  // The person's points stay the same in both groups; the pool and the rank change.
  const board = (Title: string, among: Competitor[]) => ({
    Title,
    Pool: among.length,
    Rank: rankAmong(points, among),
  });
  // Inside the sum, "points" is each competitor's own and hides the person's from above.
  return {
    Title: running.Title,
    TotalPoints: everybody.reduce((total, { points }) => total + points, 0),
    GoalPoints: running.GoalPoints,
    LeaderboardOverall: board('organisation', everybody),
    LeaderboardDepartment: department ? board(department, everybody.filter((each) => each.department === department)) : null,
  };
}

/** Those that run or are still to come. */
function openChallenges(call: Call): Challenge[] {
  // Keeps the order of the list, which decides the challenge shown when several run at once.
  return challengesOf(call).filter((challenge) => !isOver(call.store, challenge));
}
