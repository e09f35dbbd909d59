import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { refuse } from '../../refusal.ts';
import type { Program } from './program.ts';

const folder = join(import.meta.dirname, '../../content/programs');
const require = createRequire(import.meta.url);
// A program can't use this file, nor what does: `require` says so, where `await import` would wait for ever.
const files = readdirSync(folder).map((file) => require(join(folder, file)));

/** Every program of the folder, in the order of their ids. The programs themselves get them handed to their `config`. */
export const allPrograms = files.map((file): Program => file.default).sort((one, other) => one.PID - other.PID);

/** What people choose from in the Toolbox. */
export const toolbox = allPrograms.filter(({ category }) => category);

/** The courses among them, which lead from one lesson to the next. */
export const courses = toolbox.filter(({ separate }) => !separate);

/** The categories of the library. */
export const libraries = allPrograms.filter(({ library }) => library);

export function programOf(which: { PID: number } | { Alias: string }): Program {
  const found = allPrograms.find((each) => ('PID' in which ? each.PID === which.PID : each.Alias === which.Alias));
  return found ?? refuse('There is no such program.');
}
