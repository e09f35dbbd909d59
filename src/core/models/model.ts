import { ServerRecord, toColour, toFlag, toModels, toNumber, toText } from './record';

/** How each field of a model is read from the field of the same name in a server's record; no value gives its default. */
type Fields = Record<string, (value: unknown) => unknown>;

type Filled<Table extends Fields> = { -readonly [Name in keyof Table]: ReturnType<Table[Name]> };

export interface Model {
  populate(record: ServerRecord | null | undefined): void;
}

/** A model as a table of its fields: `class Cover extends model({ Title: text, Type: number, MediaBGColor: colour }) {}` */
export function model<Table extends Fields>(table: Table): new () => Filled<Table> & Model {
  return class {
    constructor() {
      this.populate({});
    }
    populate(record: ServerRecord | null | undefined): void {
      if (!record) return;
      for (const name of Object.keys(table)) (this as ServerRecord)[name] = table[name](record[name]);
    }
  } as new () => Filled<Table> & Model;
}

export const text = (value: unknown): string => toText(value);
export const number = (value: unknown): number => toNumber(value, 0);
export const flag = (value: unknown): boolean => toFlag(value);
export const colour = (value: unknown): string => toColour(value);
export const listOf =
  <T extends Model>(Each: new () => T) =>
  (records: unknown): T[] =>
    toModels(records, Each);
