import { giveBadge, givePoints } from '../rewards.ts';
import type { Call } from '../routing.ts';
import type { Account, Store } from '../store.ts';
import type { Place } from './catalogue.ts';
import { waypoints } from './catalogue.ts';
import type { Item, Program, Section } from './program.ts';

/** Whose progress it is. */
export interface Person {
  store: Store;
  account: Account;
}

/** How an item ended: all of it, or skipped. */
type Ending = 'finished' | 'skipped';

const endings = 'program-item';
const places = 'program-place';

/** These end their item, even when something stands after them. */
const closingTypes = ['COMPLETE', 'GP_LETTER'];

export function endingOf({ store, account }: Person, program: Program, section: Section, item: Item): Ending | null {
  return store.get<Ending>(account.uid, endings, keyOf(program, section, item));
}

export function isComplete(person: Person, program: Program): boolean {
  return waypoints(program).every(({ section, item }) => endingOf(person, program, section, item));
}

/** Remembers that a person has reached a content, and what that finishes and earns. */
export function reach(call: Call, place: Place, isSkipped: boolean): void {
  const { program, section, item, content } = place;
  const { store, account } = call;
  if (!item.aside) store.put(account.uid, places, program.Alias, [section.Alias, item.Alias, content.Alias]);
  if (!closingTypes.includes(content.Type) && content !== item.contents.at(-1)) return;
  if (endingOf(call, program, section, item) === 'finished') return;

  store.put(account.uid, endings, keyOf(program, section, item), isSkipped ? 'skipped' : 'finished');
  if (isSkipped) return;
  givePoints(call, item.points);
  if (item.badge) giveBadge(call, item.badge);
  if (program.badge && isComplete(call, program)) giveBadge(call, program.badge);
}

/** Where a person goes on: where they stopped, or after what they finished last; at the beginning when all is done. */
export function currentPlace(person: Person, program: Program): Place {
  const way = waypoints(program);
  const isOpen = (point: (typeof way)[number]) => !endingOf(person, program, point.section, point.item);
  const [section, item, content] = person.store.get<string[]>(person.account.uid, places, program.Alias) ?? [];
  const at = way.findIndex((point) => point.section.Alias === section && point.item.Alias === item);
  if (at >= 0 && isOpen(way[at])) {
    const { contents } = way[at].item;
    return { program, ...way[at], content: contents.find(({ Alias }) => Alias === content) ?? contents[0] };
  }
  const next = way.slice(at + 1).find(isOpen) ?? way.find(isOpen) ?? way[0];
  return { program, ...next, content: next.item.contents[0] };
}

function keyOf(program: Program, section: Section, item: Item): string {
  return `${program.Alias}/${section.Alias}/${item.Alias}`;
}
