/*
 * Checks on which day `dayOf` puts instants just before and after the change of day, in zones
 * whose clocks shift and in one known only by its offset.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dayOf, inTimeZone } from './days.ts';

const cases: [zone: string, instant: string, day: string][] = [
  // Clocks go forward, and back.
  ['Australia/Sydney', '2026-10-04T03:59+11:00', '2026-10-03'],
  ['Australia/Sydney', '2026-10-04T04:00+11:00', '2026-10-04'],
  ['Australia/Sydney', '2026-04-05T03:59+10:00', '2026-04-04'],
  ['Australia/Sydney', '2026-04-05T04:00+10:00', '2026-04-05'],
  ['Australia/Lord_Howe', '2026-10-04T04:00+11:00', '2026-10-04'],
  // This day begins at one.
  ['America/Santiago', '2026-09-06T01:00-03:00', '2026-09-05'],
  ['America/Santiago', '2026-09-06T04:00-03:00', '2026-09-06'],
  // The browser says only how far ahead it is.
  ['-03:30', '2027-01-01T03:59-03:30', '2026-12-31'],
  ['-03:30', '2027-01-01T04:00-03:30', '2027-01-01'],
];

test('a day lasts until the clock shows four, also when it was put forward or back in the night', () => {
  for (const [zone, instant, day] of cases) {
    // `dayOf` finds the zone only while `inTimeZone` runs its callback, so the assertion belongs
    // inside. At 03:59 in Sydney the day before still counts.
    inTimeZone(zone, () => assert.equal(dayOf(new Date(instant)), day, `${instant} in ${zone}`));
  }
});
