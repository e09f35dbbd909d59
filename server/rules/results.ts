import { isDeepStrictEqual } from 'node:util';
import { AppConstants } from '../../src/core/constants/app-constants.ts';
import { installationDefaults } from '../content/installations.ts';
import type { Measure, MeasureName } from '../content/results.ts';
import { measures } from '../content/results.ts';
import { dayOf, daysBetween, today } from '../days.ts';
import type { Assessment, Scores } from '../documents.ts';
import type { Account, Person, Store } from '../store.ts';
import { installationOf } from './accounts.ts';
import { bandOf, scoreOverall } from './scales.ts';

const kind = 'assessment';

/** The version of the short assessment. */
const shortVersion = 100;

/**
 * Keeps a scored assessment; the one taken last is the person's result, and the one before is what it is compared to.
 * One that comes again, because its reply got lost, is the same one still, also when the phone lay in a pocket meanwhile.
 * Says whether it is a new one.
 */
export function keepAssessment(person: Person, assessment: Assessment): boolean {
  const { store, account: { uid } } = person;
  const { taken } = assessment;
  const [latest] = assessmentsOf(person);
  const isRecent = latest && Date.parse(taken) - Date.parse(latest.taken) < 24 * 60 * 60_000;
  const isRepeated = isRecent && isDeepStrictEqual({ ...latest, taken }, assessment);
  if (isRepeated) store.remove(uid, kind, latest.taken);
  store.put(uid, kind, taken, assessment);
  return !isRepeated;
}

/** Counts what somebody answers later in place of what their latest assessment found. */
export function updateScores(person: Person, found: Scores): void {
  const [latest] = assessmentsOf(person);
  if (!latest) return;
  const scores = { ...latest.scores, ...found };
  person.store.put(person.account.uid, kind, latest.taken, { ...latest, scores, overall: scoreOverall(scores) });
}

/** The person's latest assessment, and the one before. */
export function assessmentsOf({ store, account }: Person): [latest?: Assessment, previous?: Assessment] {
  const [latest, previous] = [...store.all(account.uid, kind).values()].reverse();
  return [latest, previous];
}

/** Whether it is time for the person's next sleep test, or for their first. */
export function isTestDue(person: Person): boolean {
  const [latest] = assessmentsOf(person);
  const { ReassessmentTimeframe } = { ...installationDefaults, ...installationOf(person.account) };
  return !latest || daysBetween(dayOf(new Date(latest.taken)), today()) >= ReassessmentTimeframe;
}

/** The band of the sleep score on the scale of three. */
export function overallBand(score: number): number {
  const { Acceptable, Borderline, High } = AppConstants.ResultTypes;
  if (score >= 70) return Acceptable;
  return score >= 50 ? Borderline : High;
}

/** The band of a measure in the person's latest assessment, 0 when it wasn't part of it. */
export function latestBand(person: Person, name: MeasureName): number {
  const score = assessmentsOf(person)[0]?.scores[name];
  return score === undefined ? 0 : bandOf(name, score);
}

/** The person whose results an id opens, or null. */
export function ownerOfResults(store: Store, id: string): Account | null {
  const owner = store.readSlip<{ uid: number }>(kind, id);
  return owner && store.account(owner.uid);
}

/** The person's results as the app reads them, or null before the first assessment. */
export function resultRecord(store: Store, account: Account, withPrevious = false): Record<string, unknown> | null {
  const [latest, previous] = assessmentsOf({ store, account });
  if (!latest) return null;
  const { FirstName, LastName } = account.record;
  const old = withPrevious ? previous : undefined;
  const names = Object.keys(latest.scores) as MeasureName[];
  return {
    // Whoever took the short assessment may not be signed in later; the id then lets them in.
    ID: latest.version === shortVersion ? store.issueSlip(kind, { uid: account.uid }, 14 * 24 * 60) : latest.taken,
    Name: FirstName,
    Fullname: `${FirstName} ${LastName}`,
    Company: account.profile['Company'] ?? '',
    Office: account.profile['Office'] ?? '',
    Role: account.profile['Role'] ?? '',
    VersionNo: latest.version,
    Overall: { Score: latest.overall, Result: overallBand(latest.overall) },
    ...Object.fromEntries(names.map((name) => [name, categoryRecord(name, latest.scores[name]!, old?.scores[name])])),
    TimeAsleep: latest.asleep,
    TimeInBed: latest.inBed,
    TimeAwake: latest.awake,
    ...(old && { TimeAsleepOld: old.asleep, TimeInBedOld: old.inBed, TimeAwakeOld: old.awake }),
    BedTime: latest.bedTime,
    GetUpTime: latest.getUpTime,
    LearningRecommendations: [],
    LearningModule: null,
    StatusSleepApnoea: 0,
    StatusInsomnia: 0,
    StatusShiftWorker: 0,
    SleepKit: 0,
  };
}

function categoryRecord(name: MeasureName, score: number, old: number | undefined): Record<string, unknown> {
  const { title, from, total, about, bands, links = [] }: Measure = measures[name];
  const band = bandOf(name, score);
  const countsDown = from === total;
  const alias = AppConstants.ResultCategories[name === 'SleepEfficiency' ? 'SleepEfficency' : name];
  return {
    Score: Math.round(score),
    Result: band,
    Total: total,
    ...(old !== undefined && { ScoreOld: Math.round(old), ResultOld: bandOf(name, old) }),
    Tiers: bands.map(({ to }, index) => ({
      Result: index + 1,
      // The gauge adds one step to the lowest score, also where that leads the wrong way; hence the two.
      LowRange: countsDown ? (index ? bands[index - 1].to - 1 : from) + 2 : index ? bands[index - 1].to + 1 : from,
      HighRange: to,
    })),
    Detail: {
      RID: Object.keys(measures).indexOf(name) + 1,
      Title: title,
      Alias: alias,
      Description: about,
      ResultDescription: bands[band - 1].means,
      Result: band,
      Options: (band > 1 ? links : []).map((link) => ({
        Title: link.title,
        Description: link.text,
        Alias: link.opens,
        Enabled: true,
        ButtonLabel: '',
        ExternalLink: 0,
        Track: link.track,
      })),
    },
  };
}
