import { ActionStatuses, OfferTypes } from '../src/core/constants/enums.ts';
import { installationOf } from './accounts.ts';
import type { Action, Occasion } from './content/actions.ts';
import { actions } from './content/actions.ts';
import type { History } from './content/histories.ts';
import { planState } from './directors.ts';
import { hasPattern } from './nights.ts';
import { allPrograms, programOf } from './programs/catalogue.ts';
import { addressOf, startOf } from './programs/program.ts';
import { isItemFinished, isVisitedToday, skip } from './programs/progress.ts';
import { resetTask } from './programs/sleep-reset.ts';
import { todaysLesson } from './programs/today.ts';
import { refuse } from './refusal.ts';
import { isTestDue, latestBand } from './results.ts';
import type { Call } from './routing.ts';
import type { Person, Store } from './store.ts';

const kind = 'action';

/** Home stays short; the page with all actions has the rest. */
const OTHERS = 3;

type ActionRecord = Omit<Action, 'suits' | 'quiz' | 'when'> & { ActionStatus: ActionStatuses };

/** The actions that fit the person, with what became of each, and a lesson for every day. */
export function actionRecords(call: Call): ActionRecord[] {
  return [...suggestions(call), lessonAction(call)];
}

/** What home offers: what has its time now, what the person has begun, and the first few of the other suggestions. */
export function homeActions(call: Call): ActionRecord[] {
  const others = new Set(actions.filter(({ when }) => !when).map(({ AID }) => AID));
  let room = OTHERS;
  return actionRecords(call).filter((action) => {
    const isOther = others.has(action.AID) && action.ActionStatus === ActionStatuses.OPEN;
    return isOpen(action) && (!isOther || room-- > 0);
  });
}

function lessonAction(call: Call): ActionRecord {
  const lesson = todaysLesson(call, allPrograms);
  const { item } = lesson;
  const address = addressOf(lesson);
  const isRead = isItemFinished(call, address) && isVisitedToday(call, address);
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
  return { ...action, ActionStatus: statusOf(call, action, isRead) };
}

/** What is suggested to the person now, and what of it was done. */
function suggestions(call: Call): ActionRecord[] {
  const { store, account } = call;
  const reset = resetTask(call, programOf({ Alias: 'sleep-reset' }));
  const occasions = occasionsOf(call, reset);
  return actions.flatMap(({ suits, quiz: _, when, ...action }) => {
    const occasion = when ? occasions[when] : {};
    if (!occasion) return [];
    const ActionURL = when === reset.task ? reset.route : action.ActionURL;
    const ActionStatus = statusOf(call, action, occasion.isDone);
    const isFitting = !suits || latestBand(store, account.uid, suits) > 1;
    if (!isFitting && ActionStatus === ActionStatuses.OPEN) return [];
    return [{ ExternalURL: 0, MediaType: 2, MediaPlacement: '50% 50%', ...action, ActionURL, ActionStatus }];
  });
}

/** What has come of all that actions wait for, and where it says so itself, whether it is done. */
function occasionsOf(call: Call, { task, isDone }: ReturnType<typeof resetTask>): Record<Occasion, { isDone?: boolean } | false> {
  const { account } = call;
  const plan = planState(call);
  // Home has a card of its own for people whom the coach asks again.
  const isTestOffered = installationOf(account).OfferType !== OfferTypes.ONCLAIM;
  return {
    join: { isDone: task !== 'join' },
    today: task === 'today' && { isDone },
    missed: task === 'missed' && {},
    'look back': task === 'look back' && {},
    'to decide': plan !== 'none' && { isDone: plan === 'decided' },
    decided: plan === 'decided' && {},
    pattern: hasPattern(call) && {},
    'test due': isTestOffered && isTestDue(call) && {},
    tested: !account.record.FirstTimeUser && {},
  };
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

export function isOpen({ ActionStatus }: ActionRecord): boolean {
  return ActionStatus === ActionStatuses.OPEN || ActionStatus === ActionStatuses.INCOMPLETE;
}

/** Finished ones can be looked at again; dismissed ones are gone. */
export function isOnOffer({ ActionStatus }: ActionRecord): boolean {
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
export function setAction(call: Call): void {
  const { body, store, account } = call;
  const id = body.number('AID');
  const status = body.number('Status') as ActionStatuses;
  const allowed: number[] = [ActionStatuses.INCOMPLETE, ActionStatuses.CLOSED, ActionStatuses.DISMISSED];
  const lesson = todaysLesson(call, allPrograms);
  const isLesson = lesson.item.PSIID === id;
  if (!(isLesson || actions.some(({ AID }) => AID === id)) || !allowed.includes(status)) refuse('This action is no longer on offer.');
  if (status === ActionStatuses.INCOMPLETE && store.get(account.uid, kind, id) === ActionStatuses.CLOSED) return;
  store.put(account.uid, kind, id, status);
  if (isLesson && status === ActionStatuses.DISMISSED) skip(call, lesson);
}

/** Gives a sample person what they have done so far. */
export function seedActions(store: Store, uid: number, { finished, begun = [], dismissed = [] }: History): void {
  for (const id of finished) store.put(uid, kind, id, ActionStatuses.CLOSED);
  for (const id of begun) store.put(uid, kind, id, ActionStatuses.INCOMPLETE);
  for (const id of dismissed) store.put(uid, kind, id, ActionStatuses.DISMISSED);
}
