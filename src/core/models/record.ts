/**
 * How models read the records of the server. "No value" is `undefined`: it compares false with every number,
 * which 0 would not.
 */
export type ServerRecord = Record<string, any>;

/** A number or a text that holds one; no value when it is missing or holds none. */
export function toNumber(value: unknown): number | undefined {
  if (value === undefined || value === null) return undefined;
  const number = Number(value);
  return Number.isNaN(number) ? undefined : number;
}

/** True for 1, "1" and true. */
export function toFlag(value: unknown): boolean {
  return value === true || value === 1 || value === '1';
}

/** The text, or the given one when it is missing. */
export function toText(value: unknown, missing = ''): string {
  return value === undefined || value === null ? missing : String(value);
}

/** "#" and the hexadecimal colour, or "" when there is none. */
export function toColour(value: unknown): string {
  return value ? `#${value}` : '';
}

/** A six-digit hexadecimal colour made translucent, or "" when it is none. */
export function toTint(value: unknown, opacity: number): string {
  const parts = /^#?([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i.exec(toText(value));
  return parts ? `rgba(${parts.slice(1).map((part) => parseInt(part, 16)).join(',')},${opacity})` : '';
}

/** One filled model for each record of a list; none for a missing list. */
export function toModels<T extends { populate(record: ServerRecord): void }>(records: unknown, Model: new () => T): T[] {
  return (Array.isArray(records) ? records : []).map((record) => {
    const model = new Model();
    model.populate(record);
    return model;
  });
}
