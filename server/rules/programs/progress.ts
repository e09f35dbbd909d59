import { today } from '../../days.ts';
import type { Ending } from '../../documents.ts';
import type { Call } from '../../routing.ts';
import type { Person, Store } from '../../store.ts';
import { completeTracksTo } from '../directors.ts';
import { giveBadge, givePoints, seedBadge } from '../rewards.ts';
import type { Place, Program, Waypoint } from './program.ts';
import { addressOf, waypoints } from './program.ts';

const kind = 'program-item';
/** When a person was last at an item. */
const visits = 'program-visit';
const places = 'program-place';

/** For those who finish a course. */
export const courseBadge = 'deep-diver';

/** These end their item, even when something stands after them. */
const closingTypes = ['COMPLETE', 'GP_LETTER'];

/** What a person has behind them in a program, by "section/item". */
export function endingsOf({ store, account }: Person, { Alias }: Pick<Program, 'Alias'>): Map<string, Ending> {
  const ended = store.all(account.uid, kind, `${Alias}/`, `${Alias}/\uffff`);
  return new Map([...ended].map(([key, ending]) => [key.slice(Alias.length + 1), ending]));
}

export function keyOf({ section, item }: Waypoint): string {
  return `${section.Alias}/${item.Alias}`;
}

/** Remembers that a person has reached a content, and gives what that earns. */
export function reach(call: Call, place: Place, isSkipped: boolean): void {
  const { program, item, content } = place;
  const { store, account } = call;
  store.put(account.uid, visits, addressOf(place), today());
  if (!item.aside) store.put(account.uid, places, program.Alias, `${keyOf(place)}/${content.Alias}`);
  if (!closingTypes.includes(content.Type) && content !== item.contents.at(-1)) return;
  const ended = endingsOf(call, program);
  if (ended.get(keyOf(place))?.how === 'finished') return;

  const ending: Ending = { how: isSkipped ? 'skipped' : 'finished', on: today() };
  store.put(account.uid, kind, addressOf(place), ending);
  if (isSkipped) return;
  givePoints(call, item.points);
  ended.set(keyOf(place), ending);
  const finished = waypoints(program).filter((point) => ended.get(keyOf(point))?.how === 'finished').length;
  const badge = program.badges?.[finished];
  if (badge) giveBadge(call, badge);
  const isCourse = program.category !== undefined;
  if (!isCourse || !waypoints(program).every((point) => ended.has(keyOf(point)))) return;
  giveBadge(call, courseBadge);
  completeTracksTo(call, `courses/detail/${program.Alias}`);
}

/** Leaves an item out, as somebody does who doesn't want it. What was finished before stays so. */
export function skip(person: Person, place: Place): void {
  const address = addressOf(place);
  if (!finishedOn(person, address)) person.store.put(person.account.uid, kind, address, { how: 'skipped', on: today() });
}

/** The day on which a person finished an item, by its address, or "". */
export function finishedOn({ store, account }: Person, item: string): string {
  const ending = store.get(account.uid, kind, item);
  return ending?.how === 'finished' ? ending.on : '';
}

/** Whether a person was at an item today, or since an earlier day, by its address. */
export function isVisited({ store, account }: Person, item: string, since = today()): boolean {
  return (store.get(account.uid, visits, item) ?? '') >= since;
}

/** How far a person is with an item. */
export function stateOf(person: Person, item: Omit<Place, 'content'>): 'new' | 'begun' | 'finished' {
  if (finishedOn(person, addressOf(item))) return 'finished';
  const reached = person.store.get(person.account.uid, places, item.program.Alias) ?? '';
  return reached.startsWith(`${keyOf(item)}/`) ? 'begun' : 'new';
}

/** Where a person goes on: where they stopped, or after what they finished last; at the beginning when all is done. */
export function currentPlace(person: Person, program: Program): Place {
  const way = waypoints(program);
  const ended = endingsOf(person, program);
  const isOpen = (point: Waypoint) => !ended.has(keyOf(point));
  const reached = person.store.get(person.account.uid, places, program.Alias) ?? '';
  const at = way.findIndex((point) => reached.startsWith(`${keyOf(point)}/`));
  if (at >= 0 && isOpen(way[at])) {
    const { contents } = way[at].item;
    const content = contents.find(({ Alias }) => reached === `${keyOf(way[at])}/${Alias}`) ?? contents[0];
    return { program, ...way[at], content };
  }
  const next = way.slice(at + 1).find(isOpen) ?? way.find(isOpen) ?? way[0];
  return { program, ...next, content: next.item.contents[0] };
}

/** Gives a sample person the first items of a program; true when those are all. */
export function seedProgress(store: Store, uid: number, program: Program, count: number): boolean {
  const way = waypoints(program);
  for (const point of way.slice(0, count)) seedEnding(store, uid, addressOf({ program, ...point }), today());
  for (const [finished, badge] of Object.entries(program.badges ?? {})) if (count >= Number(finished)) seedBadge(store, uid, badge);
  return count >= way.length;
}

/** Lets a sample person have ended an item on a day, by its address. */
export function seedEnding(store: Store, uid: number, item: string, on: string): void {
  store.put(uid, kind, item, { how: 'finished', on });
}
