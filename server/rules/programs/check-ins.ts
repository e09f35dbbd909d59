import { napLength, readTime, writeTime } from '../../../src/core/time-text.ts';
import type { Goal } from '../../content/goals.ts';
import { dayFromNow, today, weekdayOf } from '../../days.ts';
import type { CheckIn, DailyCheckIn, DiaryNight } from '../../documents.ts';
import type { Person } from '../../store.ts';
import { currentGoal, findGoal, logGoal } from '../goals.ts';
import { nightsBetween } from '../nights.ts';
import { sum } from '../scales.ts';
import type { Configs } from './configs.ts';
import type { WrittenContent } from './program.ts';

type Figure = 'SleepQuality' | 'Mood' | 'Energy' | 'Focus';

const kind = 'program-checkin';

/** Goals that the night itself answers, by their alias. */
const answeredByNight: Record<string, { isMet(night: CheckIn): boolean; why: string } | undefined> = {
  'sleep-hours': {
    isMet: ({ MinutesAsleep }) => MinutesAsleep >= 7 * 60 && MinutesAsleep <= 9 * 60,
    why: 'We take this from your night. Seven to nine hours asleep count.',
  },
};

/** Last night in a few questions, and the week that it is part of. */
export const nightCheckIn: WrittenContent = { Type: 'CHECKIN', ContentAlias: 'checkin/sleep-detail', config: checkIn };
export const checkInWeek: WrittenContent = {
  Type: 'CHECKIN_REPORT',
  ContentAlias: 'checkin/report',
  config: checkInReport,
  AlwaysRefresh: true,
};

/** How much of the time in bed was sleep. */
export const bedAndSleep: WrittenContent = {
  Type: 'COMPARISION_REPORT',
  ContentAlias: 'comparision-report/bed-and-sleep',
  config: compareBedAndSleep,
  AlwaysRefresh: true,
};

/** Last night when it was told today already, here or in the day's check-in. */
export function todaysCheckIn(person: Person): CheckIn | undefined {
  return weekOf(person).get(today());
}

/** Keeps a night, and gives whether the goal was met. */
export function keepCheckIn({ account, store }: Person, told: CheckIn, day = today()): number {
  const rule = answeredByNight[findGoal(told.Goal)?.Alias ?? ''];
  const GoalOutcome = rule ? Number(rule.isMet(told)) : told.GoalOutcome;
  store.put(account.uid, kind, day, { ...told, GoalOutcome });
  return GoalOutcome;
}

/** Judges the goal again when the diary has corrected a night that a program was told of. */
export function correctCheckIn(person: Person, day: string, night: DiaryNight): void {
  const { account: { uid }, store } = person;
  const told = store.get(uid, kind, day);
  if (!told) return;
  const GoalOutcome = keepCheckIn(person, { ...told, ...sleepOf(night) }, day);
  // What the person said of the goal themselves stays where the night says the same as before.
  if (GoalOutcome !== told.GoalOutcome) logGoal(store, uid, day, findGoal(told.Goal)!, GoalOutcome === 1);
}

/** Last night as it is known so far. Nothing is asked that was told today. */
export function checkIn(person: Person): Configs['CHECKIN'] {
  const { account, store } = person;
  const DayType = [0, 6].includes(weekdayOf(today())) ? 1 : 0;
  const told = todaysCheckIn(person);
  if (told) {
    const WearableValid = told.SleepDataSource ? 1 : 0;
    return { UserSet: 1, WearableValid, DayType, ...told, GoalSelection: goalRecord(findGoal(told.Goal)) };
  }
  const [own, elsewhere, tracked] = (['sleep-diary', 'told-night', 'tracked-night'] as const).map((source) =>
    store.get(account.uid, source, today()),
  );
  const night = own ?? elsewhere ?? tracked;
  const isTracked = account.record.FTProvider > 0 && !own && !elsewhere;
  const goal = currentGoal(person);
  return {
    UserSet: 0,
    SleepDataSource: isTracked ? 1 : 0,
    WearableValid: isTracked && tracked ? 1 : 0,
    BedTime: night ? writeTime(readTime(night.SdBedTime)) : (account.profile['BedTime'] ?? null),
    WakeTime: night ? writeTime(readTime(night.SdWakeTime)) : (account.profile['GetUpTime'] ?? null),
    MinutesAsleep: 0,
    MinutesAwake: night ? night.SdTimeToSleep + night.SdTimeDisturbances : 0,
    SleepQuality: 5,
    Mood: 5,
    Energy: 5,
    Focus: 5,
    DayType,
    Goal: goal?.Id ?? 0,
    GoalOutcome: 1,
    GoalSelection: goalRecord(goal),
  };
}

/** The person's last seven days in figures. Naps count as time asleep, as they do in the diary. */
function checkInReport(person: Person): Configs['CHECKIN_REPORT'] {
  const week = weekOf(person);
  const days = [...week.keys()];
  const diary = nightsBetween(person, dayFromNow(-6), today());
  const asleep = [...week].map(([day, { MinutesAsleep }]) => MinutesAsleep + sum(diary[day]?.SdNaps?.map(napLength) ?? []));
  const valuesOf = (figure: Figure) => [...week.values()].map((night) => night[figure]);
  const series = (figure: Figure) => valuesOf(figure).map((Value) => ({ Value }));
  const rated = (figure: Figure) => Math.round(average(valuesOf(figure)) * 10) / 10;
  return {
    Checkins: week.size,
    DateStart: days[0] ?? '',
    DateEnd: days.at(-1) ?? '',
    Sleep: asleep.map((Value) => ({ Value })),
    SleepAverage: Math.round(average(asleep)),
    SleepQuality: series('SleepQuality'),
    SleepQualityAverage: rated('SleepQuality'),
    Mood: series('Mood'),
    MoodAverage: rated('Mood'),
    Energy: series('Energy'),
    EnergyAverage: rated('Energy'),
    Focus: series('Focus'),
    FocusAverage: rated('Focus'),
  };
}

function compareBedAndSleep(person: Person): Configs['COMPARISION_REPORT'] {
  const nights = [...weekOf(person).values()];
  const asleep = average(nights.map((night) => night.MinutesAsleep)) / 60;
  const inBed = asleep + average(nights.map((night) => night.MinutesAwake)) / 60;
  const hours = (value: number) => `${value.toFixed(1)} hours`;
  return {
    Title: `${hours(asleep)} of ${hours(inBed)}`,
    Description:
      inBed - asleep > 0.75
        ? 'That is how much of your time in bed you slept this week. If nobody wakes you, go to bed only when you are sleepy, and the rest gets smaller.'
        : 'That is how much of your time in bed you slept this week. Hardly any of it was lost, so change little.',
    Ceiling: 10,
    CeilingLabel: '10 hours',
    Comparision: [
      { Label: 'Asleep', Value: asleep },
      { Label: 'In bed', Value: inBed },
    ],
  };
}

/** The last seven days, each as it was told in a program, or else in the day's check-in, with the night as the diary has it. */
function weekOf(person: Person): Map<string, CheckIn> {
  const { account: { uid }, store } = person;
  const week = [dayFromNow(-6), today()] as const;
  const told = store.all(uid, kind, ...week);
  const days = store.all(uid, 'daily-checkin', ...week);
  const known = Object.entries(nightsBetween(person, ...week)).flatMap(([date, night]) => {
    const day = days.get(date);
    const felt = told.get(date) ?? (day && feelingOf(day));
    return felt ? [[date, { ...felt, ...sleepOf(night) }] as const] : [];
  });
  return new Map(known.sort(([one], [other]) => one.localeCompare(other)));
}

function average(values: number[]): number {
  return sum(values) / (values.length || 1);
}

function sleepOf(night: DiaryNight) {
  const [BedTime, WakeTime] = [readTime(night.SdBedTime), readTime(night.SdWakeTime)];
  const MinutesAwake = night.SdTimeToSleep + night.SdTimeDisturbances;
  return {
    BedTime: writeTime(BedTime),
    WakeTime: writeTime(WakeTime),
    MinutesAwake,
    MinutesAsleep: Math.max(((WakeTime - BedTime + 24 * 60) % (24 * 60)) - MinutesAwake, 0),
  };
}

function feelingOf(day: DailyCheckIn) {
  const SleepQuality = Number(day.RateSleepLast24);
  const Energy = 9 - 2 * Number(day.HowDoYouFeelToday);
  return {
    SleepDataSource: 0,
    SleepQuality,
    Mood: Math.ceil((SleepQuality + Energy) / 2),
    Energy,
    Focus: Math.max(Energy - 1, 2),
    Goal: 0,
    GoalOutcome: 0,
  };
}

function goalRecord(goal: Goal | null | undefined): Configs['CHECKIN']['GoalSelection'] {
  if (!goal) return null;
  const rule = answeredByNight[goal.Alias];
  return { ...goal, AutoCompute: rule ? 1 : 0, AutoComputeExplaination: rule?.why ?? '' };
}
