import { twoDigits } from './time-text';

/** The hour at which the night is over, and with it the day of whoever was up late. */
export const DAY_BEGIN = 5;

/** The parts of the day, each with the hour from which it lasts. */
const PARTS_OF_DAY = [
  [21, 'night'],
  [18, 'evening'],
  [12, 'afternoon'],
  [DAY_BEGIN, 'morning'],
  [0, 'night'],
] as const;

/** "morning", "afternoon", "evening" or "night", as people are greeted and as the sky looks. */
export function partOfDay(now: Date): string {
  return PARTS_OF_DAY.find(([from]) => now.getHours() >= from)![1];
}

/** A day as "2024-03-15", without one today's. */
export function writeDay(day = new Date()): string {
  return [day.getFullYear(), twoDigits(day.getMonth() + 1), twoDigits(day.getDate())].join('-');
}

/** The day that people live in, as "2024-03-15": whoever is up late is still in the one before. */
export function currentDay(): string {
  return writeDay(new Date(Date.now() - DAY_BEGIN * 60 * 60 * 1000));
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
