import { ServerRecord, toColour, toFlag, toList, toModels, toNumber, toText, toTint } from './record';

/** How a field is read from the value of its name in a server's record, or from the record; no value gives its default. */
type Reader = (value: unknown, record: ServerRecord) => unknown;
type Fields = Record<string, Reader>;

type Filled<Table extends Fields> = { -readonly [Name in keyof Table]: ReturnType<Table[Name]> };

/** What a new model reads. */
const NOTHING: ServerRecord = Object.freeze({});

export interface Model {
  populate(record: ServerRecord | null | undefined): void;
}

/**
 * A model as a table of its fields:
 *
 *   class Team extends model({ PTID: number, Title: text, Members: listOf(Member), ...background }) {
 *     Joined = false; // not the server's
 *   }
 */
export function model<Table extends Fields>(table: Table): new () => Filled<Table> & Model {
  const fill = (target: ServerRecord, record: ServerRecord) => {
    for (const name of Object.keys(table)) target[name] = table[name](record[name], record);
  };
  return class {
    constructor() {
      fill(this, NOTHING);
    }
    populate(record: ServerRecord | null | undefined): void {
      if (record) fill(this, record);
    }
  } as new () => Filled<Table> & Model;
}

export const text = (value: unknown): string => toText(value);
export const number = (value: unknown): number => toNumber(value, 0);
/** A number, or no value. */
export const optional = (value: unknown): number | undefined => toNumber(value);
/** As the server sends it, or the given value when it is missing. */
export const given =
  <T>(missing: T) =>
  (value: unknown): T =>
    (value ?? missing) as T;
/** True for 1. */
export const flag = (value: unknown): boolean => toFlag(value);
/** True for every number but 0. */
export const nonZero = (value: unknown): boolean => Boolean(toNumber(value));
export const colour = (value: unknown): string => toColour(value);
/** A colour made translucent. */
export const tint =
  (opacity: number) =>
  (value: unknown): string =>
    toTint(toColour(value), opacity);
/** A list of plain values. */
export const list = <T = any>(values: unknown): T[] => toList<T>(values);
export const listOf =
  <T extends Model>(Each: new () => T) =>
  (records: unknown): T[] =>
    toModels(records, Each);
/** A model in the model, or null. */
export const one =
  <T extends Model>(Part: new () => T) =>
  (record: unknown): T | null =>
    record ? toModels([record], Part)[0] : null;

/** Reads a field that has no value until a record fills its model. */
export const filled =
  <T>(read: (value: unknown, record: ServerRecord) => T) =>
  (value: unknown, record: ServerRecord): T =>
    record === NOTHING ? (undefined as T) : read(value, record);

/** Reads a field that has another name in the record: `PTDID: from('PDTID', number)`. */
export const from =
  <T>(name: string, read: (value: unknown, record: ServerRecord) => T) =>
  (_value: unknown, record: ServerRecord): T =>
    read(record[name], record);

/** The fields of a background colour and of the tint that goes with it. */
export const background = { MediaBGColor: colour, MediaBGSecondaryColor: from('MediaBGColor', tint(0.3)) };
