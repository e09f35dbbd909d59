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

/** What the ranges on offer stand for in minutes, the best first. */
const minutesToFallAsleep = [10, 30, 50, 75, 105];
const minutesAsleep = [450, 330, 240, 150, 30];

/** "Regularly", on the scale from "Never" to "Every night". */
const regularly = 3;

/** Reads the assessment that the coach takes in a conversation. */
export function readConversation(body: Fields, old: Profile): Reading {
  const sleep = body.record('Insomnia');
  const mood = body.record('PHQ4');
  const breathing = body.record('STOPBANG');
  const bedroom = body.record('Environment');
  const often = (name: string) => sleep.whole(name, 0, 4);
  const fallAsleep = sleep.whole('FallAsleep', 1, 5) - 1;
  const person = { ...readPerson(body, old), Gender: body.record('User').whole('Gender', 0, 3) };

  const night = guessNight(fallAsleep, often('SleepHours'), often('SleepDisturbed'), often('WakeUpEarly'));
  const scores = {
    ...scoreNight(night),
    Insomnia: scoreInsomnia([
      fallAsleep,
      ...['SleepHours', 'SleepDisturbed', 'WakeUpEarly', 'WakeUpSound', 'FeelNotSlept'].map(often),
      ...['ThinkOfSleep', 'AfraidDisturbed', 'SleepingPills'].map(often),
      4 - often('FeelGreat'),
    ]),
    SleepApnoea: scoreApnoea({
      ...measureBody(person),
      snores: breathing.answer('Snore'),
      tired: breathing.answer('Fatigue'),
      stopsBreathing: breathing.answer('StopBreathing'),
      highBloodPressure: breathing.answer('HighBloodPressure'),
      wideNeck: breathing.answer('Neck'),
      // Who isn't a woman counts as a man, so that no risk is missed.
      male: person.Gender !== Genders.FEMALE,
    }),
    RLS: body.record('RLS').whole('RLS', 0, 4),
    ...scoreMood(['Nervous', 'Worry', 'Disinterest', 'Depressed'].map((name) => mood.whole(name, 0, 3))),
    Environment: sum(disturbances.map((name) => (bedroom.answer(name) ? regularly : 0))),
    Children: bedroom.answer('Children') ? nightsAWeek[regularly] : 0,
  };
  return createReading(5, scores, night, old['BedTime'] ?? '', old['GetUpTime'] ?? '', person);
}

/** The coach doesn't ask for minutes awake; a step on the scale stands for some of them. */
function guessNight(fallAsleep: number, sleepHours: number, disturbed: number, early: number): Night {
  const asleep = minutesAsleep[sleepHours];
  const [toFallAsleep, awake, afterWaking] = [minutesToFallAsleep[fallAsleep], disturbed * 15, early * 10];
  return { asleep, toFallAsleep, awake, afterWaking, inBed: asleep + toFallAsleep + awake + afterWaking };
}
