/** What both questionnaires of the app have in common. */
import type { Assessment, Scores } from '../../documents.ts';
import type { Fields } from '../../fields.ts';
import { malformed } from '../../fields.ts';
import type { Account } from '../../store.ts';
import { scoreEfficiency, scoreOverall } from '../scales.ts';

export type Profile = Account['profile'];

/** What the answers came to. */
export interface Reading {
  assessment: Omit<Assessment, 'taken'>;
  /** What they say about the person, named as in the profile. */
  profile: Profile;
}

/** The genders of the profile. */
export const Genders = { FEMALE: 0, MALE: 1, UNSAID: 2, OTHER: 3 } as const;

/** What disturbs people in their bedroom. */
export const disturbances = ['Light', 'Noise', 'Temperature', 'Uncomfortable'];

/** Nights of the week for an answer between "Never" and "Every night". */
export const nightsAWeek = [0, 1, 3, 5, 7];

/** A usual night, in minutes. */
export interface Night {
  asleep: number;
  inBed: number;
  toFallAsleep: number;
  awake: number;
  afterWaking: number;
}

export function scoreNight({ asleep, inBed }: Night): Scores {
  if (asleep > inBed) throw malformed('TimeAsleep must not be longer than TimeInBed.');
  return { Sleep: Math.max(0, 8 - asleep / 60), SleepEfficiency: scoreEfficiency(asleep, inBed) };
}

/** Puts together what was read. The times of day are the usual ones, or "" when nobody knows them. */
export function createReading(
  version: number,
  scores: Scores,
  { asleep, inBed, toFallAsleep, awake, afterWaking }: Night,
  bedTime: string,
  getUpTime: string,
  profile: Profile,
): Reading {
  return {
    assessment: {
      version,
      overall: scoreOverall(scores),
      scores,
      asleep,
      inBed,
      awake: inBed - asleep,
      bedTime,
      getUpTime,
    },
    profile: {
      ...profile,
      TimeAsleep: asleep,
      TimeInBed: inBed,
      TimeAwake: inBed - asleep,
      SleepEfficiency: Math.round(scoreEfficiency(asleep, inBed)),
      MinutesToFallAsleep: toFallAsleep,
      MinutesAwake: awake,
      MinutesAfterWakeUp: afterWaking,
      QuestionnaireTaken: true,
    },
  };
}

/** The person's body and work. What a repeated questionnaire doesn't ask again stays as it is. */
export function readPerson(body: Fields, old: Profile): Profile {
  const user = body.record('User');
  const work = body.record('CompanyInformation', {});
  const units = body.record('UserOverview', {});
  const text = (name: string, known: string) => work.text(name, old[known] ?? '', 255) || (old[known] ?? '');
  return {
    ...readBirthday(user, old),
    Height: user.between('Height', 50, 280, old['Height']),
    Weight: user.between('Weight', 20, 450, old['Weight']),
    MeasurementMetric: units.whole('MeasurementMetric', 0, 1, old['MeasurementMetric'] ?? 0),
    WeightMetric: units.whole('WeightMetric', 0, 1, old['WeightMetric'] ?? 0),
    ShiftWorker: units.whole('ShiftWorker', 0, 1, old['ShiftWorker'] ?? 0),
    ShiftChanges: work.whole('ShiftChanges', 0, 1, old['ShiftChanges'] ?? 0),
    WorkPattern: text('WorkPattern', 'WorkPattern'),
    Division: text('Division', 'Division'),
    Company: text('Department', 'Company'),
    Office: text('Office', 'Office'),
    SubLocation: text('SubLocation', 'SubLocation'),
    Role: text('Role', 'Role'),
  };
}

/** The two signs of sleep apnoea that the person's measures give. */
export function measureBody({ Age, Height, Weight }: Profile): { bmi: number; age: number } {
  return { bmi: Weight / (Height / 100) ** 2, age: Age };
}

/** Most people are asked for their year of birth only; it comes as the first of January. */
function readBirthday(user: Fields, old: Profile): Profile {
  const [Year, Month, Date] = readDate(user, old);
  const Age = ageOf([Year, Month, Date]);
  if (Age < 13 || Age > 120) throw malformed('DOB must be the birthday of somebody between 13 and 120.');
  return { Year, Month, Date, Age };
}

function ageOf([year, month, date]: number[]): number {
  const now = new Date();
  const isStillToCome = month > now.getMonth() + 1 || (month === now.getMonth() + 1 && date > now.getDate());
  return now.getFullYear() - year - (isStillToCome ? 1 : 0);
}

function readDate(user: Fields, old: Profile): number[] {
  const known = [old['Year'], old['Month'], old['Date']];
  if ('Age' in user.values) {
    const age = user.whole('Age', 13, 120);
    // Somebody whose birthday is known has told nothing new.
    return known.every(Boolean) && ageOf(known) === age ? known : [new Date().getFullYear() - age, 1, 1];
  }
  if (!user.values['DOB'] && known.every(Boolean)) return known;
  const [year, month, date] = user.day('DOB').split('-').map(Number);
  return known[0] === year && month === 1 && date === 1 ? known.map((part) => part ?? 1) : [year, month, date];
}
