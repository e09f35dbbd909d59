import { AsyncLocalStorage } from 'node:async_hooks';
import { DAY_BEGIN } from '../src/core/constants/day-begin.ts';

const HOUR = 60 * 60_000;
const DAY = 24 * HOUR;

/** Writes what calendar and clock show as "YYYY-MM-DD HH:MM", as Swedes do. */
const form = { dateStyle: 'short', timeStyle: 'short' } as const;

/** The clock of the server's own time zone, and the person's during a call. */
const here = new Intl.DateTimeFormat('sv', form);
const clocks = new AsyncLocalStorage<Intl.DateTimeFormat>();

/** Does some work by the days of a time zone, such as "Australia/Sydney"; without a known one, by the server's. */
export function inTimeZone(timeZone: string | undefined, work: () => void): void {
  clocks.run(clockOf(timeZone), work);
}

function clockOf(timeZone: string | undefined): Intl.DateTimeFormat {
  try {
    return timeZone ? new Intl.DateTimeFormat('sv', { ...form, timeZone }) : here;
  } catch {
    return here;
  }
}

/** The day of an instant where the person is, "YYYY-MM-DD". It lasts until the clock shows `DAY_BEGIN`, as in the app. */
export function dayOf(instant: Date): string {
  const [day, time] = (clocks.getStore() ?? here).format(instant).split(' ');
  return parseInt(time) < DAY_BEGIN ? dayAfter(day, -1) : day;
}

/** The day that a calendar shows at an instant where the person is: a new one from midnight on. */
export function calendarDay(instant = new Date()): string {
  return (clocks.getStore() ?? here).format(instant).slice(0, 10);
}

export function today(): string {
  return dayOf(new Date());
}

/** The day so many days ahead, or with a negative number ago. */
export function dayFromNow(days: number): string {
  return dayAfter(today(), days);
}

export function dayAfter(day: string, days: number): string {
  return new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);
}

/** How many days lie between two days. */
export function daysBetween(from: string, to: string): number {
  return (Date.parse(to) - Date.parse(from)) / DAY;
}

/** 0 for a Sunday. */
export function weekdayOf(day: string): number {
  return new Date(day).getUTCDay();
}

/** A day in words, such as "14 March 2026". */
export function writeDay(day: string, format: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'long', year: 'numeric' }): string {
  return new Date(day).toLocaleDateString('en-AU', { ...format, timeZone: 'UTC' });
}

/**
 * Whether a day is still to come for the person, whose clock may be a little fast. Where their time zone isn't known, they may
 * live further east than the server.
 */
export function isStillToCome(day: string): boolean {
  const isZoneKnown = (clocks.getStore() ?? here) !== here;
  return isZoneKnown ? day > dayOf(new Date(Date.now() + HOUR)) : Date.parse(day) - 14 * HOUR > Date.now();
}
