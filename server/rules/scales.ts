/**
 * The published scales that turn answers into scores. Which band a score falls into, and what that means to the person,
 * stands with the measures in `content/results.ts`.
 */
import type { Measure, MeasureName } from '../content/results.ts';
import { measures } from '../content/results.ts';
import type { Scores } from '../documents.ts';

/** What points to sleep apnoea, each a yes or a no but for the two figures. */
interface ApnoeaSigns {
  snores: boolean;
  tired: boolean;
  stopsBreathing: boolean;
  highBloodPressure: boolean;
  bmi: number;
  age: number;
  wideNeck: boolean;
  male: boolean;
}

/**
 * The ten questions of the Regensburg Insomnia Scale, each from 0 to 4, brought to the 28 points of the Insomnia Severity
 * Index, whose bands people are told. The ten have limits at 13 and 25 points, which come to 9 and 18 there.
 */
export function scoreInsomnia(answers: number[]): number {
  return Math.round((sum(answers) * measures.Insomnia.total) / (answers.length * 4));
}

/** The STOP-Bang questionnaire: one point each for eight signs. */
export function scoreApnoea({ bmi, age, ...signs }: ApnoeaSigns): number {
  return [...Object.values(signs), bmi > 35, age > 50].filter(Boolean).length;
}

/**
 * The PHQ-4, four questions from 0 to 3: the first two are on anxiety, the others on depression. Either pair points to a
 * disorder from 3 points on, and more likely than not from 5.
 */
export function scoreMood([nervous, worry, disinterest, depressed]: number[]): Scores {
  const Anxiety = nervous + worry;
  const Depression = disinterest + depressed;
  return { PHQ4: Anxiety + Depression, Anxiety, Depression };
}

/** The time asleep in percent of the time in bed. */
export function scoreEfficiency(asleep: number, inBed: number): number {
  return inBed > 0 ? Math.min(100, (asleep / inBed) * 100) : 0;
}

/** How much each measure counts for the sleep score. */
const weights: Scores = {
  Insomnia: 25,
  Sleep: 20,
  SleepEfficiency: 20,
  SleepApnoea: 10,
  PHQ4: 10,
  RLS: 5,
  Environment: 5,
  Habits: 5,
};

/** The sleep score, from 0 to 100: how far the person is from the worst end of everything that was measured. */
export function scoreOverall(scores: Scores): number {
  const measured = (Object.keys(weights) as MeasureName[]).filter((name) => scores[name] !== undefined);
  const lost = sum(measured.map((name) => weights[name]! * severity(name, scores[name]!)));
  return Math.round(100 * (1 - lost / sum(measured.map((name) => weights[name]!))));
}

/** The band of a score, 1 being the best. */
export function bandOf(name: MeasureName, score: number): number {
  const { bands, from, total }: Measure = measures[name];
  const reaches = (to: number) => (from === total ? score >= to : score <= to);
  return bands.findIndex(({ to }) => reaches(to)) + 1 || bands.length;
}

/** Where a score lies between the best (0) and the worst (1), each band taking an equal part of the way. */
function severity(name: MeasureName, score: number): number {
  const { bands, from }: Measure = measures[name];
  const band = bandOf(name, score);
  const begin = band > 1 ? bands[band - 2].to : from;
  return (band - 1 + (score - begin) / (bands[band - 1].to - begin)) / bands.length;
}

export function sum(numbers: number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
