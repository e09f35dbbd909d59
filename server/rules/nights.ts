import { readTime, toTimecode, writeTime } from '../../src/core/time-text.ts';
import { dayFromNow, today } from '../days.ts';
import type { DiaryNight } from '../documents.ts';
import type { Person, Store } from '../store.ts';
import { sum } from './scales.ts';

/** Where a night is known from; what comes later counts more. */
const sources = ['tracked-night', 'told-night', 'sleep-diary'] as const;

/** The nights between two days, by the day on which they ended. */
export function nightsBetween({ store, account }: Person, from: string, to: string): Record<string, DiaryNight> {
  return Object.fromEntries(sources.flatMap((source) => [...store.all(account.uid, source, from, to)]));
}

/**
 * Keeps last night for the diary: what a tracker saw, or what the person told elsewhere. Times are in any form; the
 * minutes awake are those before falling asleep, and those after it. Naps and thoughts that were told already stay.
 */
export function keepNight(
  store: Store,
  uid: number,
  source: (typeof sources)[number],
  bed: string,
  up: string,
  awake: [before: number, during: number],
): void {
  store.put(uid, source, today(), {
    PQUSID: 0,
    SdReflection: '',
    SdNaps: [],
    ...store.get(uid, source, today()),
    SdDate: today(),
    SdBedTime: toTimecode(bed),
    SdTimeToSleep: awake[0],
    SdTimeDisturbances: awake[1],
    SdWakeTime: toTimecode(up),
  });
}

/** When the person goes to bed, by the nights of the last two weeks: the time to which all others are nearest; or "". */
export function usualBedTime(person: Person): string {
  const nights = nightsBetween(person, dayFromNow(-13), today());
  const times = Object.values(nights).map(({ SdBedTime }) => readTime(SdBedTime));
  // Half past eleven and half past twelve are an hour apart.
  const apart = (one: number, other: number) => Math.min(Math.abs(one - other), 24 * 60 - Math.abs(one - other));
  const distance = (time: number) => sum(times.map((other) => apart(time, other)));
  const [usual] = times.toSorted((one, other) => distance(one) - distance(other));
  return usual === undefined ? '' : writeTime(usual);
}

/** Whether somebody has told enough nights to see a pattern in them. */
export function hasPattern({ store, account }: Person): boolean {
  return store.count(account.uid, 'sleep-diary') >= 7;
}
