/*
 * Puts together the home screen, the tools, the personal plan and the scores from rules that live
 * elsewhere. Each answer is worked out when it is asked for, and changes go through setAction or
 * the seeding. The latest assessment gives both the scores and the date of the last questionnaire.
 * Without one there is no score, and the routes fall back to zeros.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { HomeItemStates } from '../../src/core/constants/enums.ts';
import { historyOf } from '../content/histories.ts';
import type { Tool } from '../content/tools.ts';
import { tools } from '../content/tools.ts';
import { dayOf } from '../days.ts';
import type { Area, Call, World } from '../routing.ts';
import { mobile } from '../routing.ts';
import { actionRecords, homeActions, isOnOffer, isOpen, seedActions, setAction } from '../rules/actions.ts';
import { highRiskTracks, openDirectorRecords } from '../rules/directors.ts';
import { currentGoal } from '../rules/goals.ts';
import { hasPattern } from '../rules/nights.ts';
import { sampleAccounts } from '../rules/people.ts';
import { courses } from '../rules/programs/catalogue.ts';
import { overview } from '../rules/programs/records.ts';
import { assessmentsOf, isTestDue, overallBand } from '../rules/results.ts';
import { routineOf } from '../rules/routine.ts';

/** What to do today, how the night was, and the plan for what comes next. */
export const home: Area = {
  routes: [
    mobile(LegacyApiPaths.GET_USER_HOME_SCREEN, homeScreen),
    mobile(LegacyApiPaths.GET_USER_ACTIONS, (call) => actionRecords(call).filter(isOnOffer)),
    mobile(LegacyApiPaths.SET_USER_ACTION, setAction),
    mobile(LegacyApiPaths.GET_PERSONALISED_PROGRAM, (call) => ({
      Directors: openDirectorRecords(call),
      // What leads to the plan would lead nowhere from there.
      Actions: actionRecords(call).filter((action) => isOpen(action) && action.ActionURL !== 'director/personalised-program'),
    })),
    mobile(LegacyApiPaths.GET_USER_HOME_TOOLS_SCREEN, (call) => ({
      Title: 'Tools',
      Alias: 'tools',
      Items: tools.map((tool) => toolRecord(call, tool)),
    })),
    mobile(LegacyApiPaths.GET_USER_YOU_SCREEN, (call) => scoreOf(call) ?? { SleepScore: 0, SleepScoreResult: 0 }),
  ],
  seed({ store }: World) {
    for (const { uid, email, record } of sampleAccounts(store)) {
      if (record.Onboarded) seedActions(store, uid, historyOf(email));
    }
  },
};

/**
 * The order of the fields matters: the zeros come first so that the spread score replaces them,
 * and spreading null leaves them standing. Somebody without an assessment thus gets SleepScore 0
 * but ResultsSummary null, which tells a missing score from a low one. Goal stays null when none
 * is chosen; otherwise a prompt such as "Go to bed" becomes "go to bed".
 */
function homeScreen(call: Call): Record<string, unknown> {
  const [latest] = assessmentsOf(call);
  const score = scoreOf(call);
  const goal = currentGoal(call);
  return {
    SleepScore: 0,
    SleepScoreResult: 0,
    ...score,
    ResultsSummary: score ?? null,
    LastQuestionnaire: latest ? dayOf(new Date(latest.taken)) : null,
    // The screen puts the person's name before it.
    Goal: goal && { Prompt: goal.Prompt[0].toLowerCase() + goal.Prompt.slice(1), Notification: goal.Notification },
    Challenge: call.account.record.Challenge,
    ...homeActions(call),
    Courses: courses.map((course) => overview(call, course)),
    HighRisk: highRiskTracks(call),
  };
}

function scoreOf(call: Call): { SleepScore: number; SleepScoreResult: number } | null {
  const [latest] = assessmentsOf(call);
  return latest ? { SleepScore: latest.overall, SleepScoreResult: overallBand(latest.overall) } : null;
}

/**
 * Takes external and needs out of the tool, so neither is sent to the app as such. The checks in
 * has are functions, so only the one that the tool needs is run, and a tool without needs is open.
 * The tool's own fields are spread after the defaults and win over them, for example with a
 * MediaPlacement of its own.
 */
function toolRecord(call: Call, { external, needs, URL, ...tool }: Tool): Record<string, unknown> {
  const has = {
    goal: () => currentGoal(call) !== null,
    evening: () => routineOf(call).length > 0,
    diary: () => hasPattern(call),
    test: () => isTestDue(call),
  };
  return {
    Status: !needs || has[needs.what]() ? HomeItemStates.OPEN : HomeItemStates.LOCKED,
    Explaination: needs?.Explaination ?? '',
    MediaPlacement: '50% 50%',
    ...tool,
    URL: external ? call.host + URL : URL,
    ExternalLink: external ? 1 : 0,
  };
}
