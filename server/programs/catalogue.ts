import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { refuse } from '../routing.ts';
import type { Content, Item, Program, Section } from './program.ts';

const folder = join(import.meta.dirname, '../content/programs');
const load = createRequire(import.meta.url);
let loaded: Program[] | undefined;

/**
 * Every program of the folder, in the order of their ids. They are read when somebody first asks, since they may use
 * anything of the server that itself uses programs.
 */
export function programs(): Program[] {
  loaded ??= readdirSync(folder)
    .map((file) => load(join(folder, file)).default as Program)
    .sort((one, other) => one.PID - other.PID);
  return loaded;
}

/** The courses that people choose from. */
export function courses(): Program[] {
  return programs().filter(({ category }) => category);
}

export interface Waypoint {
  section: Section;
  item: Item;
}

/** A content with all that it lies in. */
export interface Place extends Waypoint {
  program: Program;
  content: Content;
}

export function programOf(which: { PID: number } | { Alias: string }): Program {
  const found = programs().find((each) => ('PID' in which ? each.PID === which.PID : each.Alias === which.Alias));
  return found ?? refuse('There is no such program.');
}

/** The items that make up the way through a program. */
export function waypoints(program: Program): Waypoint[] {
  return program.sections.flatMap((section) =>
    section.items.filter(({ aside }) => !aside).map((item) => ({ section, item })),
  );
}

/** The address of a content's page in the app. */
export function routeOf({ program, section, item, content }: Place): string {
  return ['program', program.Alias, section.Alias, item.Alias, content.Alias, content.ContentAlias].join('/');
}
