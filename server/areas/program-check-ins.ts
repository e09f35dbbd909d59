/*
 * Takes the night that somebody tells inside a program and passes it on to the program's
 * check-ins, the nights and the goals. The fields are checked before anything is stored, and a
 * second telling on the same day is refused before points are given, so a repeat earns nothing.
 * The outcome in the answer is the one that keepCheckIn returns, not the one that was sent.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { CheckinCodes } from '../../src/core/constants/enums.ts';
import { readTime } from '../../src/core/time-text.ts';
import { today } from '../days.ts';
import type { CheckIn } from '../documents.ts';
import type { Fields } from '../fields.ts';
import { malformed } from '../fields.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile } from '../routing.ts';
import { findGoal, logGoal } from '../rules/goals.ts';
import { keepNight } from '../rules/nights.ts';
import { programOf } from '../rules/programs/catalogue.ts';
import { keepCheckIn, todaysCheckIn } from '../rules/programs/check-ins.ts';
import { givePoints } from '../rules/rewards.ts';

const points = 10;

/** The check-ins inside programs, one a night. */
export const programCheckIns: Area = { routes: [mobile(LegacyApiPaths.SUBMIT_CHECKIN, submit)] };

function submit(call: Call): { GoalOutcome: number; DailyLogComplete: boolean } {
  const { account, body, store } = call;
  const { uid } = account;
  programOf({ PID: body.number('PID') });
  const told = read(body);
  if (todaysCheckIn(call)) refuse('You have told us about last night already.', CheckinCodes.ALREADY_TOLD);
  const GoalOutcome = keepCheckIn(call, told);
  // Whoever has told the diary before corrects it here. Programs ask for all minutes awake at once.
  const diary = store.get(uid, 'sleep-diary', today());
  // Splits the minutes awake into those before sleep and the rest. With 15 minutes to fall asleep
  // in the diary and 5 told awake it gives 5 and 0; without the minimum the rest would be -10.
  const before = Math.min(diary?.SdTimeToSleep ?? 0, told.MinutesAwake);
  const source = diary ? 'sleep-diary' : 'told-night';
  keepNight(store, uid, source, told.BedTime, told.WakeTime, [before, told.MinutesAwake - before]);
  const goal = findGoal(told.Goal);
  if (goal) logGoal(store, uid, today(), goal, GoalOutcome === 1);
  givePoints(call, points);
  return { GoalOutcome, DailyLogComplete: goal !== undefined };
}

function read(body: Fields): CheckIn {
  const time = (name: string) => {
    const text = body.text(name, undefined, 10);
    return Number.isNaN(readTime(text)) ? refuseTime(name) : text;
  };
  // Read first, because it is the upper limit for the minutes asleep and awake.
  const inBed = body.between('MinutesInBed', 1, 48 * 60);
  const rating = (name: string) => body.whole(name, 0, 10);
  return {
    BedTime: time('BedTime'),
    WakeTime: time('WakeTime'),
    MinutesAsleep: body.between('MinutesAsleep', 0, inBed),
    MinutesAwake: body.between('MinutesAwake', 0, inBed),
    SleepDataSource: body.number('SleepDataSource'),
    SleepQuality: rating('SleepQuality'),
    Mood: rating('Mood'),
    Energy: rating('Energy'),
    Focus: rating('Focus'),
    Goal: body.number('Goal'),
    GoalOutcome: body.whole('GoalOutcome', 0, 1),
  };
}

/**
 * The return type never lets the conditional in read count as a plain string.
 */
function refuseTime(name: string): never {
  throw malformed(`${name} must be a time such as 10:30PM.`);
}
