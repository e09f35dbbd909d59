import { ActionStatuses, OfferTypes } from '../../src/core/constants/enums.ts';
import type { Action, Occasion } from '../content/actions.ts';
import { actions } from '../content/actions.ts';
import type { History } from '../content/histories.ts';
import { dayFromNow, today } from '../days.ts';
import type { Outcome } from '../documents.ts';
import { refuse } from '../refusal.ts';
import type { Call } from '../routing.ts';
import type { Person, Store } from '../store.ts';
import { installationOf } from './accounts.ts';
import { highRiskTracks, planDecidedOn } from './directors.ts';
import { hasPattern } from './nights.ts';
import { allPrograms, programOf } from './programs/catalogue.ts';
import { addressOf, startOf } from './programs/program.ts';
import { finishedOn, isVisited, skip } from './programs/progress.ts';
import { resetDays, resetTask } from './programs/sleep-reset.ts';
import { todaysLesson } from './programs/today.ts';
import { isTestDue, latestBand } from './results.ts';

const kind = 'action-outcome';

/** A look back at the week, which is offered every week. */
const lookBack = 'velnora/sleep/check-in';

/** How many cards home shows at most, so that it stays short; the page with all actions has the rest. */
const ROOM = 7;

const untouched: Outcome = { ActionStatus: ActionStatuses.OPEN, On: '' };

type ActionRecord = Omit<Action, 'suits' | 'shifts' | 'quiz' | 'when'> & Outcome;

/** The actions that fit the person, with what became of each, and a lesson for every day. */
export function actionRecords(call: Call): ActionRecord[] {
  return [...suggestions(call), lessonAction(call)];
}

/** What home offers: what has its time now, suggestions as far as there is room, and what was finished a moment ago. */
export function homeActions(call: Call): { Actions: ActionRecord[]; ActionsComplete: ActionRecord[] } {
  noteVisit(call);
  const occasions = new Map(actions.map(({ AID, when }) => [AID, when]));
  const isSuggestion = ({ AID }: ActionRecord) => Number(occasions.has(AID) && !occasions.get(AID));
  // As soon as one concern is a high risk, home has a card for each, and needs none for all decisions together.
  const isRepeated = ({ AID }: ActionRecord) => occasions.get(AID) === 'to decide' && highRiskTracks(call).length > 0;
  const records = actionRecords(call).filter((action) => !isRepeated(action));
  const open = records.filter(isOpen).sort((one, other) => isSuggestion(one) - isSuggestion(other));
  return {
    Actions: open.slice(0, ROOM),
    ActionsComplete: records.filter(({ ActionStatus, On }) => ActionStatus === ActionStatuses.CLOSED && isFresh(call, On)),
  };
}

/** Keeps the day on which the person saw home last, and the one before. */
function noteVisit({ store, account: { uid } }: Person): void {
  const latest = store.get(uid, 'home-visit', 'latest');
  if (latest === today()) return;
  if (latest) store.put(uid, 'home-visit', 'before', latest);
  store.put(uid, 'home-visit', 'latest', today());
}

/** Whether it was finished since yesterday or the last visit: the app has to hear of it once, to drop its reminder. */
function isFresh({ store, account }: Person, day: string): boolean {
  return day >= dayFromNow(-1) || day >= (store.get(account.uid, 'home-visit', 'before') ?? today());
}

function lessonAction(call: Call): ActionRecord {
  const lesson = todaysLesson(call, allPrograms);
  const { item } = lesson;
  const address = addressOf(lesson);
  const isRead = finishedOn(call, address) !== '' && isVisited(call, address);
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
  if (isRead) return { ...action, ActionStatus: ActionStatuses.CLOSED, On: today() };
  const outcome = keptOutcome(call, item.PSIID);
  // Lessons come round again, also one that was dismissed the last time.
  const isOver = outcome.ActionStatus === ActionStatuses.DISMISSED && outcome.On < today();
  return { ...action, ...(isOver ? untouched : outcome) };
}

/** What is suggested to the person now, and what of it was done. */
function suggestions(call: Call): ActionRecord[] {
  const reset = resetTask(call, programOf({ Alias: 'sleep-reset' }));
  const occasions = occasionsOf(call, reset);
  return actions.flatMap(({ suits, shifts, quiz: _, when, ...action }) => {
    const occasion = when ? occasions[when] : {};
    if (!occasion || (occasion.doneOn && !isFresh(call, occasion.doneOn))) return [];
    const ActionURL = when === reset.task ? reset.route : action.ActionURL;
    const outcome = outcomeOf(call, action, occasion.doneOn);
    const isTheirs = shifts === undefined || shifts === (call.account.profile['ShiftWorker'] === 1);
    const isFitting = isTheirs && (!suits || latestBand(call, suits) > 1);
    if (!isFitting && outcome.ActionStatus === ActionStatuses.OPEN) return [];
    return [{ ExternalURL: 0, MediaType: 2, MediaPlacement: '50% 50%', ...action, ActionURL, ...outcome }];
  });
}

/** What has come of all that actions wait for, and where it says so itself, on which day it was done, or "". */
function occasionsOf(call: Call, { task, doneOn }: ReturnType<typeof resetTask>): Record<Occasion, { doneOn?: string } | false> {
  const { account } = call;
  const decidedOn = planDecidedOn(call);
  // Home has a card of its own for people whom the coach asks again, and the look back asks the same questions.
  const isTestOffered = installationOf(account).OfferType !== OfferTypes.ONCLAIM && task !== 'look back';
  return {
    join: { doneOn: resetDays(call)[0] ?? '' },
    today: task === 'today' && { doneOn },
    missed: task === 'missed' && {},
    'look back': task === 'look back' && {},
    'to decide': decidedOn !== undefined && { doneOn: decidedOn },
    decided: !!decidedOn && {},
    pattern: hasPattern(call) && { doneOn: isVisited(call, lookBack, dayFromNow(-6)) ? finishedOn(call, lookBack) : '' },
    'test due': isTestOffered && isTestDue(call) && {},
    tested: !account.record.FirstTimeUser && {},
  };
}

/**
 * What became of an action. One that leads into a program is finished with the item there, whichever way led to it,
 * unless something else says whether it is.
 */
function outcomeOf(call: Call, { AID, ActionURL }: Pick<Action, 'AID' | 'ActionURL'>, doneOn?: string): Outcome {
  const outcome = keptOutcome(call, AID);
  const [, item] = /^program\/(.+)\/start$/.exec(ActionURL) ?? [];
  const On = doneOn ?? (item === undefined ? '' : finishedOn(call, item));
  return On && outcome.ActionStatus !== ActionStatuses.DISMISSED ? { ActionStatus: ActionStatuses.CLOSED, On } : outcome;
}

function keptOutcome({ store, account }: Person, id: number): Outcome {
  return store.get(account.uid, kind, id) ?? untouched;
}

function keep(store: Store, uid: number, id: number, ActionStatus: ActionStatuses): void {
  store.put(uid, kind, id, { ActionStatus, On: today() });
}

export function isOpen({ ActionStatus }: ActionRecord): boolean {
  return ActionStatus === ActionStatuses.OPEN || ActionStatus === ActionStatuses.INCOMPLETE;
}

/**
 * Finished ones can be looked at again; dismissed ones are gone. The way to the tools is for home, since they lead to the
 * others.
 */
export function isOnOffer({ AID, ActionStatus }: ActionRecord): boolean {
  return AID !== 0 && ActionStatus !== ActionStatuses.DISMISSED;
}

/** Somebody has taken a quiz or used a tool, and with it finished the actions that lead to it. */
export function finishActions(person: Person, alias: string): void {
  for (const { AID, quiz } of actions) {
    const isWanted = quiz === alias && keptOutcome(person, AID).ActionStatus !== ActionStatuses.DISMISSED;
    if (isWanted) keep(person.store, person.account.uid, AID, ActionStatuses.CLOSED);
  }
}

/** Keeps what became of an action. Looking at a finished one again doesn't open it. */
export function setAction(call: Call): void {
  const { body, store, account } = call;
  const id = body.number('AID');
  const status = body.number('Status') as ActionStatuses;
  const allowed: number[] = [ActionStatuses.INCOMPLETE, ActionStatuses.CLOSED, ActionStatuses.DISMISSED];
  const lesson = todaysLesson(call, allPrograms);
  const isLesson = lesson.item.PSIID === id;
  if (!(isLesson || actions.some(({ AID }) => AID === id)) || !allowed.includes(status)) refuse('This action is no longer on offer.');
  if (status === ActionStatuses.INCOMPLETE && keptOutcome(call, id).ActionStatus === ActionStatuses.CLOSED) return;
  keep(store, account.uid, id, status);
  if (isLesson && status === ActionStatuses.DISMISSED) skip(call, lesson);
}

/** Gives a sample person what they have done so far. */
export function seedActions(store: Store, uid: number, { finished, begun = [], dismissed = [] }: History): void {
  for (const id of finished) keep(store, uid, id, ActionStatuses.CLOSED);
  for (const id of begun) keep(store, uid, id, ActionStatuses.INCOMPLETE);
  for (const id of dismissed) keep(store, uid, id, ActionStatuses.DISMISSED);
}
