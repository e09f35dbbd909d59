/*
 * Turns the answers of a questionnaire in sections into a reading: scores, the night in minutes
 * and the profile to keep. The night is read early, since the sleep scores, two of the insomnia
 * ratings and the stored minutes come from it. Scores of questions that may be left out are added
 * only if their answers came, and all of them must be in place before createReading works out the
 * overall score.
 */
import type { Scores } from '../../documents.ts';
import type { Fields } from '../../fields.ts';
import { scoreApnoea, scoreInsomnia, scoreMood, sum } from '../scales.ts';
import type { Night, Profile, Reading } from './reading.ts';
import {
  createReading,
  disturbances,
  Genders,
  measureBody,
  nightsAWeek,
  readPerson,
  scoreNight,
} from './reading.ts';

/** The genders by the numbers that the form has for them. */
const genders: number[] = [Genders.MALE, Genders.FEMALE, Genders.UNSAID, Genders.OTHER];

/** Each answered from 0 to 4, the good ones the other way round. */
const habitNames = [
  ...['Coffee', 'Exercise', 'Nap', 'Alcohol', 'Device', 'RegularBedWake'],
  ...['HeavyMeal', 'BalancedDiet', 'HealthyBalance', 'WorkBedroom', 'HabitSmoking', 'SunshineWakeUp'],
];

/**
 * From this step up, the answer on fatigue counts as tired for sleep apnoea; insomnia takes the
 * same answer as it is.
 */
const mostly = 3;

/** Reads the questionnaire that leads from section to section. Its short form leaves some of them out. */
export function readForm(body: Fields, old: Profile): Reading {
  const [user, inBed, afterBed, habits] = ['User', 'InBed', 'AfterBed', 'Habits'].map((name) => body.record(name));
  const [mind, bedroom] = ['SAD', 'Environment'].map((name) => body.record(name, {}));
  // Somebody whose gender is known was not asked again.
  const Gender = old['Gender'] ?? genders[user.whole('Gender', 0, 3)];
  const person: Profile = { ...readPerson(body, old), Gender };
  const night = readNight(body, old);
  const fatigue = afterBed.whole('Fatigue', 0, 4);

  // Twelve habits of up to 4 points make 48 at most, so half their sum runs from 0 to 24. An
  // answer of 3 on children becomes 5 nights.
  const scores: Scores = {
    ...scoreNight(night),
    Insomnia: scoreInsomnia([...rateNight(night), ...readSleep(body), fatigue]),
    SleepApnoea: scoreApnoea({
      ...measureBody(person),
      snores: inBed.answer('SnoreLoudly'),
      tired: fatigue >= mostly,
      stopsBreathing: inBed.answer('StopBreathing'),
      highBloodPressure: user.answer('BloodPressure'),
      wideNeck: user.answer('Neck'),
      male: Gender !== Genders.FEMALE,
    }),
    Habits: Math.round(sum(habitNames.map((name) => habits.whole(name, 0, 4))) / 2),
    Children: nightsAWeek[('Children' in habits.values ? habits : bedroom).whole('Children', 0, 4)],
  };
  // What wasn't asked gets no score at all, not a 0, so that latestBand can tell the two apart.
  if ('Rls' in inBed.values) scores.RLS = inBed.whole('Rls', 0, 4);
  if ('Light' in bedroom.values) scores.Environment = sum(disturbances.map((name) => bedroom.whole(name, 0, 4)));
  if ('Nervous' in mind.values) {
    const mood = ['Nervous', 'Worry', 'Disinterest', 'Depressed'].map((name) => mind.whole(name, 0, 3));
    // Four answers and a fifth of up to 3 each: SAD runs from 0 to 15.
    Object.assign(scores, scoreMood(mood), { SAD: sum(mood) + mind.whole('MindRacing', 0, 3) });
  }

  const [BedTime, GetUpTime] = [inBed.text('BedTime', '', 10), afterBed.text('GetUp', '', 10)];
  const SleepGetUpSameDay = body.record('Sleep').whole('SleepGetUpSameDay', 0, 1, 0);
  const profile = { ...person, BedTime, GetUpTime, SleepGetUpSameDay };
  return createReading(body.number('VersionNo', 5), scores, night, BedTime, GetUpTime, profile);
}

/** Somebody whose tracker counts the minutes is not asked for them. */
function readNight(body: Fields, old: Profile): Night {
  const figures = body.record('Sleep');
  // The fallback is what createReading stored in the profile the last time, or 0 for somebody new.
  const minutes = (section: string, name: string, known: string) =>
    body.record(section).between(name, 0, 700, old[known] ?? 0);
  return {
    asleep: figures.between('TimeAsleep', 1, 1500),
    inBed: figures.between('TimeInBed', 1, 1500),
    toFallAsleep: minutes('InBed', 'FallAsleep', 'MinutesToFallAsleep'),
    awake: minutes('InBed', 'WakeUpDuration', 'MinutesAwake'),
    afterWaking: minutes('AfterBed', 'GetUpDuration', 'MinutesAfterWakeUp'),
  };
}

/** How long falling asleep takes and how short the night is, each from 0 to 4. */
function rateNight({ toFallAsleep, asleep }: Night): number[] {
  // Each limit that is passed adds a step: 45 minutes to fall asleep give 2, 350 minutes of sleep
  // give 1. Exactly 420 minutes still give 0.
  return [
    [20, 40, 60, 90].filter((limit) => toFallAsleep > limit).length,
    [420, 300, 240, 120].filter((limit) => asleep < limit).length,
  ];
}

/**
 * Gives seven answers, which make ten for the insomnia score with the two of rateNight and
 * fatigue. Each name must stand under the section that it is sent in.
 */
function readSleep(body: Fields): number[] {
  const questions = {
    BeforeBed: ['ThinkOfSleep', 'AfraidOfDisturbedSleep', 'SleepingPills'],
    InBed: ['SleepDisturbed', 'WakeUpSound'],
    AfterBed: ['WakeUpEarly', 'FeelNotSlept'],
  };
  return Object.entries(questions).flatMap(([section, names]) => {
    const answers = body.record(section);
    return names.map((name) => answers.whole(name, 0, 4));
  });
}
