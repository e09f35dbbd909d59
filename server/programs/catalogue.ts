import { readdirSync } from 'node:fs';
import { refuse } from '../refusal.ts';
import type { Program } from './program.ts';

const folder = new URL('../content/programs/', import.meta.url);
const files = await Promise.all(readdirSync(folder).map((file) => import(new URL(file, folder).href)));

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
