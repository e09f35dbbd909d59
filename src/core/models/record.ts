/**
 * How models read the records of the server. "No value" is `undefined`: it compares false with every number,
 * which 0 would not.
 */
export type ServerRecord = Record<string, any>;

/**
 * A number or a text that holds one. Without a second argument the answer is no value when it is missing or holds none;
 * with one, that stands for a missing value, and what holds no number is `NaN`, which equals no code either.
 */
export function toNumber(value: unknown): number | undefined;
export function toNumber(value: unknown, missing: number): number;
export function toNumber(value: unknown, missing?: number): number | undefined {
  if (value === undefined || value === null) return missing;
  const number = Number(value);
  return Number.isNaN(number) && missing === undefined ? undefined : number;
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

/** Red, green and blue of a six-digit hexadecimal colour, with or without "#"; null for any other text. */
function hexToRgb(colour: unknown): [number, number, number] | null {
  const parts = /^#?([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i.exec(toText(colour));
  return parts ? [parseInt(parts[1], 16), parseInt(parts[2], 16), parseInt(parts[3], 16)] : null;
}

/** A six-digit hexadecimal colour made translucent, or "" when it is none. */
export function toTint(value: unknown, opacity: number): string {
  const rgb = hexToRgb(value);
  return rgb ? `rgba(${rgb.join(',')},${opacity})` : '';
}

/** A new list of the same entries; an empty one for a missing list. */
export function toList<T = any>(list: unknown): T[] {
  return Array.isArray(list) ? [...list] : [];
}

/** One filled model for each record of a list; none for a missing list. */
export function toModels<T extends { populate(record: ServerRecord): void }>(
  records: unknown,
  Model: new () => T,
): T[] {
  return (Array.isArray(records) ? records : []).map((record) => {
    const model = new Model();
    model.populate(record);
    return model;
  });
}
