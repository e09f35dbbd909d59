import { DAY_BEGIN } from './constants/day-begin';
import { twoDigits } from './time-text';

/** The parts of the day, each with the hour from which it lasts. */
const PARTS_OF_DAY = [
  [21, 'night'],
  [18, 'evening'],
  [12, 'afternoon'],
  [5, 'morning'],
  [0, 'night'],
] as const;

/** "morning", "afternoon", "evening" or "night", as people are greeted and as the sky looks. */
export function partOfDay(now: Date): string {
  return PARTS_OF_DAY.find(([from]) => now.getHours() >= from)![1];
}

/**
 * Today, as "2024-03-15": the day that the person lives in, which lasts until `DAY_BEGIN` the next morning. Whatever is
 * told, logged or asked for once a day goes by it. The calendar's date is only for showing the date.
 */
export function today(): string {
  const now = new Date();
  now.setHours(now.getHours() - DAY_BEGIN);
  return writeDay(now);
}

/** The date of an instant, as "2024-03-15". */
export function writeDay(instant: Date): string {
  return [instant.getFullYear(), twoDigits(instant.getMonth() + 1), twoDigits(instant.getDate())].join('-');
}

/** The local day that a text like "2024-03-15" or "2024-03-15T00:00:00" names, at its first moment. */
export function localDay(text: string): Date {
  const [year, month, day] = text.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** The instant that a text of the server names; a day without a time is that day here. */
export function toInstant(text: unknown): Date {
  return /^\d{4}-\d\d-\d\d$/.test(String(text)) ? localDay(String(text)) : new Date(String(text));
}

/** "15-08-1979" as "1979-08-15". */
export function toISODate(date: string): string {
  return date.split('-').reverse().join('-');
}
