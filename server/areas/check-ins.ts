/*
 * Takes in the short questionnaires and gives the diary entries back by day. A submission is first
 * turned into answers by name; then its alias decides whether it becomes the one entry of its day
 * in a diary or a separate submission. Entries are checked before they are stored, and the
 * actions, points and badge follow, because the badge counts what the store holds by then. The
 * sample people's entries are written straight to the store, with ids made the same way.
 */
import { RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { historyOf } from '../content/histories.ts';
import type { Night } from '../content/nights.ts';
import { nights } from '../content/nights.ts';
import { dayFromNow, isStillToCome, today, weekdayOf } from '../days.ts';
import type { DiaryNight, Documents } from '../documents.ts';
import { Fields, malformed } from '../fields.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call, World } from '../routing.ts';
import { rest } from '../routing.ts';
import { finishActions } from '../rules/actions.ts';
import { nightsBetween } from '../rules/nights.ts';
import { sampleAccounts } from '../rules/people.ts';
import { correctCheckIn } from '../rules/programs/check-ins.ts';
import { keepSubmission, submissionsOf } from '../rules/quizzes.ts';
import { updateScores } from '../rules/results.ts';
import { giveBadge, givePoints } from '../rules/rewards.ts';
import { scoreMood } from '../rules/scales.ts';
import type { Store } from '../store.ts';

/** A questionnaire with one entry a day, which holds the answers under their names in capitals: "SdBedTime". */
interface Diary {
  /**
   * The name under which the store keeps the entries, which may differ from the alias:
   * "sleep-diary-checkin" is kept as "sleep-diary".
   */
  kind: 'daily-checkin' | 'sleep-diary';
  /** Tells the entries of one day apart. */
  number: number;
  /** The answer that says which day it is about. */
  day: string;
  /**
   * Throws on a wrong answer, and may also rewrite values, so it has to run before they are
   * stored. It is called detached from its diary and cannot use "this".
   */
  check(answers: Fields): void;
}

/**
 * By the alias that the app submits. Each diary needs a number of its own, or two entries of one
 * day would share an id.
 */
const diaries: Record<string, Diary> = {
  'daily-checkin': {
    kind: 'daily-checkin',
    number: 1,
    day: 'Date',
    check(answers) {
      answers.between('RateSleepLast24', 0, 10);
      answers.whole('HowDoYouFeelToday', 0, 3);
    },
  },
  'sleep-diary-checkin': {
    kind: 'sleep-diary',
    number: 2,
    day: 'SdDate',
    check(answers) {
      for (const name of ['SdBedTime', 'SdWakeTime']) {
        // Hours need two digits: "06:45" passes, while "6:45" and "24:00" do not.
        if (!/^([01]\d|2[0-3]):[0-5]\d$/.test(answers.text(name))) throw malformed(`${name} must be a time such as 22:30.`);
      }
      // The diary sends them as texts, which would not add up.
      for (const name of ['SdTimeToSleep', 'SdTimeDisturbances']) answers.values[name] = answers.between(name, 0, 24 * 60);
      answers.list('SdNaps', []);
    },
  },
};

/**
 * For a day's first check-in, if it is about today.
 */
const points = 10;

/** The questions after the first month end with those on mood that the assessment asks as well. */
const monthEnd = 'vosk-closure-new';
/**
 * Spelled as nameOf() makes them; their points reach scoreMood() in this order.
 */
const moodQuestions = ['Anxious', 'Worry', 'Disinterest', 'Depressed'];

/** The short questionnaires of every day, and the diaries that come of them. */
export const checkIns: Area = {
  routes: [
    rest('POST', RestApiPaths.SUBMIT_QUIZ, submit),
    rest('POST', `${RestApiPaths.SUBMIT_QUIZ}/:id`, submit),
    rest('GET', RestApiPaths.DAILY_CHECKINS, (call) => entries(call, 'daily-checkin')),
    rest('GET', RestApiPaths.SLEEP_DIARY_CHECKINS, (call) => entries(call, 'sleep-diary')),
  ],
  seed,
};

/**
 * Serves both addresses: with an id it changes earlier answers, without one it takes new ones. If
 * an alias occurs twice among the responses, the later value wins.
 */
function submit(call: Call): { PQUSID: number } {
  const { body, params } = call;
  const alias = body.text('Alias', undefined, 100);
  const answers: Record<string, unknown> = {};
  for (const response of body.records('Responses')) {
    answers[nameOf(response.text('Alias', undefined, 100))] = response.values['Value'];
  }
  // 0 stands for "no id" from here on.
  const id = params['id'] ? new Fields(params).number('id') : 0;
  // Looks at the object's own keys, so that an alias such as "constructor" does not find something
  // inherited.
  const diary = Object.hasOwn(diaries, alias) ? diaries[alias] : null;
  if (diary) return { PQUSID: keepEntry(call, alias, diary, new Fields(answers), id) };

  // Searches the person's own submissions to this questionnaire, so an id from elsewhere is
  // refused.
  const isKept = submissionsOf(call, alias).some(({ PQUSID }) => PQUSID === id);
  if (id && !isKept) refuse('These answers are not there any more.');
  if (alias === monthEnd) {
    const mood = new Fields(answers);
    // An answer outside 0 to 3 throws here, before the submission is kept.
    updateScores(call, scoreMood(moodQuestions.map((name) => mood.whole(name, 0, 3))));
  }
  return { PQUSID: keepSubmission(call, alias, Object.entries(answers), id || undefined) };
}

/** A day's later answers replace the earlier ones. */
function keepEntry(call: Call, alias: string, diary: Diary, given: Fields, id: number): number {
  const { account, store } = call;
  const { kind, day, check } = diary;
  const date = given.day(day);
  // Read before the new entry overwrites it: it fills the gaps below and tells whether the day was
  // already answered.
  const earlier = store.get(account.uid, kind, date);
  // What was not asked again comes empty.
  const isGiven = ([, value]: [string, unknown]) => value !== '' && value !== null;
  // With 22:30 kept and an empty bed time sent, 22:30 stays. A 0 is an answer and does replace the
  // earlier value.
  const answers = new Fields({ ...earlier, ...Object.fromEntries(Object.entries(given.values).filter(isGiven)) });
  // Checks the merged answers, so a change may leave out what the day already has.
  check(answers);
  if (isStillToCome(date)) refuse('This day is still to come. Is the date on your phone right?');
  const PQUSID = idOf(date, diary);
  // The id follows from the day, so changing the date of an existing entry is refused instead of
  // moving it.
  if (id && id !== PQUSID) refuse('These answers belong to another day.');
  store.put(account.uid, kind, date, { ...answers.values, PQUSID } as Documents[typeof kind]);
  finishActions(call, alias);
  if (kind === 'sleep-diary') correctCheckIn(call, date, answers.values as DiaryNight);
  // Filling in a past day or changing today's entry earns nothing.
  if (kind === 'daily-checkin' && !earlier && date === today()) {
    givePoints(call, points);
    // Both ends count, so this spans seven days: on the 10th, from the 4th to the 10th. A full
    // week needs an entry on each, today's included, which is why it is stored first.
    if (store.all(account.uid, kind, dayFromNow(-6), date).size === 7) giveBadge(call, 'early-nights');
  }
  return PQUSID;
}

/** The entries between two days, by their day. */
function entries(call: Call, kind: Diary['kind']): Record<string, Documents[Diary['kind']]> {
  const days = new Fields(call.query);
  const [from, to] = [days.day('startDate'), days.day('endDate')];
  // Nights have a lookup of their own; check-ins come straight from the store.
  if (kind === 'sleep-diary') return nightsBetween(call, from, to);
  return Object.fromEntries(call.store.all(call.account.uid, kind, from, to));
}

/**
 * "2024-12-03" in diary 2 gives 202412032. The same day and diary give the same id, so a replaced
 * entry keeps its id.
 */
function idOf(date: string, { number }: Diary): number {
  return Number(`${date.replaceAll('-', '')}${number}`);
}

/** "sd-bed-time" is kept as "SdBedTime". */
function nameOf(alias: string): string {
  // Takes each hyphen away with the character after it; digits stay as they are, so
  // "rate-sleep-last-24" becomes "RateSleepLast24".
  return alias.replace(/(?:^|-)(.)/g, (_, letter: string) => letter.toUpperCase());
}

/** Some sample people have kept a diary. */
function seed({ store }: World): void {
  for (const account of sampleAccounts(store)) {
    const { uid, email, record } = account;
    // Someone who is not onboarded gets no nights, whatever their history says.
    const { nights: kept = 0 } = record.Onboarded ? historyOf(email) : {};
    if (kept) finishActions({ store, account }, 'sleep-diary-checkin');
    // Starts with yesterday, which leaves today's entries still to be told.
    for (let ago = 1; ago <= kept; ago++) {
      const date = dayFromNow(-ago);
      // Days 1 to 7 back take the first week and day 8 the second; beyond the last week, that one
      // repeats.
      const week = nights[Math.min(Math.ceil(ago / 7), nights.length) - 1];
      const night = week[weekdayOf(date)];
      // A weekday without a night leaves a gap in the diary.
      if (night) seedNight(store, uid, date, night);
    }
  }
}

/**
 * Writes the check-in and the diary entry of one day together. This goes past keepEntry(), so it
 * gives no points or badges, and the values must already have their final form.
 */
function seedNight(store: Store, uid: number, date: string, { bed, up, awake, told, nap }: Night): void {
  store.put(uid, 'daily-checkin', date, {
    PQUSID: idOf(date, diaries['daily-checkin']),
    Date: date,
    LastSleepHours: 0,
    RateSleepLast24: told[0],
    HowDoYouFeelToday: told[1],
    IndicativePhq: 0,
  });
  store.put(uid, 'sleep-diary', date, {
    PQUSID: idOf(date, diaries['sleep-diary-checkin']),
    SdDate: date,
    SdBedTime: bed,
    SdTimeToSleep: awake[0],
    SdTimeDisturbances: awake[1],
    SdWakeTime: up,
    SdReflection: '',
    SdNaps: nap ? [{ startTime: nap[0], endTime: nap[1] }] : [],
  });
}
