import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { ActionStatuses, HomeItemStates, OfferTypes } from '../../src/core/constants/enums.ts';
import { installationOf } from '../accounts.ts';
import type { Action } from '../content/actions.ts';
import { actions } from '../content/actions.ts';
import { historyOf } from '../content/histories.ts';
import { installationDefaults } from '../content/installations.ts';
import type { Tool } from '../content/tools.ts';
import { tools } from '../content/tools.ts';
import { dayOf, daysBetween, today } from '../days.ts';
import { highRiskTracks, openDirectorRecords, planState } from '../directors.ts';
import { currentGoal } from '../goals.ts';
import { sampleAccounts } from '../people.ts';
import { allPrograms, courses, programOf } from '../programs/catalogue.ts';
import { startOf } from '../programs/program.ts';
import { endingsOf, isItemFinished, keyOf, skip } from '../programs/progress.ts';
import { overview } from '../programs/records.ts';
import { resetTask } from '../programs/sleep-reset.ts';
import { lessonOf } from '../programs/today.ts';
import { refuse } from '../refusal.ts';
import { assessmentsOf, latestBand, overallBand } from '../results.ts';
import { routineOf } from '../routine.ts';
import type { Area, Call, World } from '../routing.ts';
import { mobile } from '../routing.ts';
import type { Person } from '../store.ts';

const kind = 'action';

/** What to do today, how the night was, and the plan for what comes next. */
export const home: Area = {
  routes: [
    mobile(LegacyApiPaths.GET_USER_HOME_SCREEN, homeScreen),
    mobile(LegacyApiPaths.GET_USER_ACTIONS, (call) => actionRecords(call).filter(isOnOffer)),
    mobile(LegacyApiPaths.SET_USER_ACTION, setAction),
    mobile(LegacyApiPaths.GET_PERSONALISED_PROGRAM, (call) => ({
      Directors: openDirectorRecords(call),
      Actions: actionRecords(call).filter(isOpen),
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
      if (!record.Onboarded) continue;
      const { finished, begun = [], dismissed = [] } = historyOf(email);
      for (const id of finished) store.put(uid, kind, id, ActionStatuses.CLOSED);
      for (const id of begun) store.put(uid, kind, id, ActionStatuses.INCOMPLETE);
      for (const id of dismissed) store.put(uid, kind, id, ActionStatuses.DISMISSED);
    }
  },
};

function homeScreen(call: Call): Record<string, unknown> {
  const { store, account } = call;
  const [latest] = assessmentsOf(store, account.uid);
  const score = scoreOf(call);
  const goal = currentGoal(store, account.uid);
  const records = actionRecords(call);
  return {
    SleepScore: 0,
    SleepScoreResult: 0,
    ...score,
    ResultsSummary: score ?? null,
    LastQuestionnaire: latest ? dayOf(new Date(latest.taken)) : null,
    // The screen puts the person's name before it.
    Goal: goal && { Prompt: goal.Prompt[0].toLowerCase() + goal.Prompt.slice(1), Notification: goal.Notification },
    Challenge: account.record.Challenge,
    Actions: records.filter(isOpen),
    ActionsComplete: records.filter(({ ActionStatus }) => ActionStatus === ActionStatuses.CLOSED),
    Courses: courses.map((course) => overview(call, course)),
    HighRisk: highRiskTracks(call),
  };
}

function scoreOf({ store, account }: Call): { SleepScore: number; SleepScoreResult: number } | null {
  const [latest] = assessmentsOf(store, account.uid);
  return latest ? { SleepScore: latest.overall, SleepScoreResult: overallBand(latest.overall) } : null;
}

/** Whether it is time for the person's next sleep test, or for their first. */
function isTestDue({ store, account }: Person): boolean {
  const [latest] = assessmentsOf(store, account.uid);
  const { ReassessmentTimeframe } = { ...installationDefaults, ...installationOf(account) };
  return !latest || daysBetween(dayOf(new Date(latest.taken)), today()) >= ReassessmentTimeframe;
}

function hasPattern({ store, account }: Person): boolean {
  return store.all(account.uid, 'sleep-diary').size >= 7;
}

function toolRecord(call: Call, { external, needs, URL, ...tool }: Tool): Record<string, unknown> {
  const { host, store, account } = call;
  const has = {
    goal: () => currentGoal(store, account.uid) !== null,
    evening: () => routineOf(call).length > 0,
    diary: () => hasPattern(call),
    test: () => isTestDue(call),
  };
  return {
    Status: !needs || has[needs.what]() ? HomeItemStates.OPEN : HomeItemStates.LOCKED,
    Explaination: needs?.Explaination ?? '',
    MediaPlacement: '50% 50%',
    ...tool,
    URL: external ? host + URL : URL,
    ExternalLink: external ? 1 : 0,
  };
}

type ActionRecord = Omit<Action, 'suits' | 'quiz' | 'reset' | 'plan' | 'pattern' | 'test'> & { ActionStatus: ActionStatuses };

/** The actions that fit the person, with what became of each, and a new lesson every day. */
function actionRecords(call: Call): ActionRecord[] {
  return [...suggestions(call), ...todaysLesson(call)];
}

/** Today's lesson, until the library has no new one. */
function todaysLesson(call: Call): ActionRecord[] {
  const lesson = lessonOf(call, allPrograms);
  const { item, program } = lesson;
  const ending = endingsOf(call, program).get(keyOf(lesson));
  if (ending && ending.on !== today()) return [];
  const action = {
    AID: item.PSIID,
    Type: 1,
    Title: item.MajorTitle,
    Description: item.Description,
    ActionURL: startOf(lesson),
    ExternalURL: 0,
    Closure: 0,
    ButtonLabel: 'Read',
    MediaName: item.Alias,
    MediaType: 2,
    MediaPlacement: '50% 50%',
    MediaBGColor: item.MediaBGColor,
    Weight: 0,
  };
  return [{ ...action, ActionStatus: statusOf(call, action) }];
}

function suggestions(call: Call): ActionRecord[] {
  const { store, account } = call;
  const { task, route, isDone } = resetTask(call, programOf({ Alias: 'sleep-reset' }));
  const decisions = planState(call);
  // Home has a card of its own for people whom the coach asks again.
  const isTestOffered = installationOf(account).OfferType !== OfferTypes.ONCLAIM && isTestDue(call);
  return actions
    .filter(({ reset, plan, test }) => (!reset || reset === task) && (!plan || decisions !== 'none') && (!test || isTestOffered))
    .map(({ suits, quiz: _, reset, plan, pattern, test: __, ...action }) => ({
      isFitting: (!suits || latestBand(store, account.uid, suits) > 1) && (!pattern || hasPattern(call)),
      ExternalURL: 0,
      MediaType: 2,
      MediaPlacement: '50% 50%',
      ...action,
      ActionURL: reset ? route : action.ActionURL,
      ActionStatus: statusOf(call, action, plan === 'decide' ? decisions === 'decided' : reset && isDone),
    }))
    .filter(({ isFitting, ActionStatus }) => isFitting || ActionStatus !== ActionStatuses.OPEN)
    .map(({ isFitting: _, ...record }) => record);
}

/**
 * What became of an action. One that leads into a program is finished with the item there, whichever way led to it,
 * unless something else says whether it is.
 */
function statusOf(call: Call, { AID, ActionURL }: Pick<Action, 'AID' | 'ActionURL'>, isDone?: boolean): ActionStatuses {
  const status = call.store.get<ActionStatuses>(call.account.uid, kind, AID) ?? ActionStatuses.OPEN;
  const [, item] = /^program\/(.+)\/start$/.exec(ActionURL) ?? [];
  const isFinished = isDone ?? (item !== undefined && isItemFinished(call, item));
  return isFinished && status !== ActionStatuses.DISMISSED ? ActionStatuses.CLOSED : status;
}

function isOpen({ ActionStatus }: ActionRecord): boolean {
  return ActionStatus === ActionStatuses.OPEN || ActionStatus === ActionStatuses.INCOMPLETE;
}

/** Finished ones can be looked at again; dismissed ones are gone. */
function isOnOffer({ ActionStatus }: ActionRecord): boolean {
  return ActionStatus !== ActionStatuses.DISMISSED;
}

/** Somebody has taken a quiz, and with it finished the actions that lead to it. */
export function finishActions({ store, account }: Person, alias: string): void {
  for (const { AID, quiz } of actions) {
    const isWanted = quiz === alias && store.get(account.uid, kind, AID) !== ActionStatuses.DISMISSED;
    if (isWanted) store.put(account.uid, kind, AID, ActionStatuses.CLOSED);
  }
}

/** Keeps what became of an action. Looking at a finished one again doesn't open it. */
function setAction(call: Call): void {
  const { body, store, account } = call;
  const id = body.number('AID');
  const status = body.number('Status') as ActionStatuses;
  const allowed: number[] = [ActionStatuses.INCOMPLETE, ActionStatuses.CLOSED, ActionStatuses.DISMISSED];
  const lesson = lessonOf(call, allPrograms);
  const isLesson = lesson.item.PSIID === id;
  if (!(isLesson || actions.some(({ AID }) => AID === id)) || !allowed.includes(status)) refuse('This action is no longer on offer.');
  if (status === ActionStatuses.INCOMPLETE && store.get(account.uid, kind, id) === ActionStatuses.CLOSED) return;
  store.put(account.uid, kind, id, status);
  if (isLesson && status === ActionStatuses.DISMISSED) skip(call, lesson);
}
