/**
 * Times of day as texts. Every form is read into minutes since midnight and written from them:
 * "10:30PM" in pickers and answers, "22:30" or "9:00" in reminders and records.
 * They are sent and kept like this, whatever clock the phone shows.
 */

const DAY = 24 * 60;

/** The minutes since midnight of a time in any form; not a number when the text is no time. */
export function readTime(text: string): number {
  const [, hour, minute, period] = /^\s*(\d{1,2}):(\d{1,2})\s*([ap]m)?\s*$/i.exec(text) ?? [];
  if (!period) return Number(hour) * 60 + Number(minute);
  return toMinutes(Number(hour), Number(minute), /pm/i.test(period));
}

/** "10:30PM". Minutes beyond midnight, either way, are those of the day there. */
export function writeTime(minutes: number): string {
  const { hour, minute } = split(minutes);
  return `${hour % 12 || 12}:${twoDigits(minute)}${hour < 12 ? 'AM' : 'PM'}`;
}

/** "10:30PM" and "07:05AM", as the sleep diary shows times. */
export function writeLongTime(minutes: number): string {
  return writeTime(minutes).padStart(7, '0');
}

/** "22:30" and "09:00". */
export function writeTimecode(minutes: number): string {
  const { hour, minute } = split(minutes);
  return `${twoDigits(hour)}:${twoDigits(minute)}`;
}

/** A time in any form as "22:30"; "" for a text that is no time. */
export function toTimecode(text: string): string {
  const minutes = readTime(text);
  return Number.isNaN(minutes) ? '' : writeTimecode(minutes);
}

/** A nap of the sleep diary, from and to "HH:mm". */
export interface Nap {
  startTime: string;
  endTime: string;
}

/** The minutes of a nap, which may be told as such. */
export function napLength(nap: Nap | number): number {
  return typeof nap === 'number' ? nap : readTime(nap.endTime) - readTime(nap.startTime);
}

/** The minutes since midnight of a time on a 12-hour clock, on which the hour before 1 is called 12 or 0. */
export function toMinutes(hour: number, minute: number, afternoon: boolean): number {
  return (hour % 12) * 60 + minute + (afternoon ? DAY / 2 : 0);
}

export function twoDigits(number: number): string {
  return String(number).padStart(2, '0');
}

function split(minutes: number): { hour: number; minute: number } {
  const ofDay = ((minutes % DAY) + DAY) % DAY;
  return { hour: Math.floor(ofDay / 60), minute: ofDay % 60 };
}
