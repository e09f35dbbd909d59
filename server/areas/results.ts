/*
 * Turns a person's kept assessments into a full record for the dashboard and two lists of
 * sentences for the summary. Both routes read the store when they are asked, and the seed fills it
 * with the histories of the sample people.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { historyOf } from '../content/histories.ts';
import type { MeasureName } from '../content/results.ts';
import { measures } from '../content/results.ts';
import { ErrorCodes, refuse } from '../refusal.ts';
import type { Area, Call, World } from '../routing.ts';
import { open, rest } from '../routing.ts';
import { sampleAccounts } from '../rules/people.ts';
import { assessmentsOf, keepAssessment, ownerOfResults, resultRecord } from '../rules/results.ts';
import { seedBadge } from '../rules/rewards.ts';
import { bandOf } from '../rules/scales.ts';

/** What the person's assessments found. */
export const results: Area = {
  routes: [
    open.mobile(LegacyApiPaths.GET_USER_DASHBOARD, ({ account, body, store }) => {
      // This route is open, so there may be no account; then the Token in the body decides whose
      // results these are.
      const owner = account ?? ownerOfResults(store, body.text('Token', ''));
      if (!owner) refuse('Please sign in to see your results.', ErrorCodes.SIGNED_OUT);
      const Result = resultRecord(store, owner, body.flag('ChangeData'));
      return Result ? { VoskEnabled: 1, Result } : refuse('There are no results yet. They come with your first assessment.');
    }),
    rest('GET', RestApiPaths.RESULT_SUMMARY, summary),
  ],
  seed,
};

/** What goes well and what doesn't, in the words of the results. */
function summary(call: Call): { Good: string[]; Bad: string[] } {
  // Without an assessment there are no scores, and the summary is two empty lists instead of a
  // refusal.
  const scores = Object.entries(assessmentsOf(call)[0]?.scores ?? {}) as [MeasureName, number][];
  const words = scores.map(([name, score]) => {
    const { title, good, bands } = measures[name];
    const band = bandOf(name, score);
    // Bands count from 1 and the array from 0, so band 3 reads bands[2]. Band 1 is the good one
    // and has a sentence of its own, without the title.
    return { isGood: band === 1, text: band === 1 ? good : `${title}: ${bands[band - 1].means}` };
  });
  const those = (isGood: boolean) => words.filter((word) => word.isGood === isGood).map(({ text }) => text);
  return { Good: those(true), Bad: those(false) };
}

/** Everybody who has taken the assessment in a fresh data folder has a result. */
function seed({ store }: World): void {
  for (const account of sampleAccounts(store)) {
    if (!account.record.Questionnaire) continue;
    seedBadge(store, account.uid, 'first-light');
    // daysAgo is taken out of what is kept and becomes a moment: 2 gives the time 172,800,000
    // milliseconds before now.
    for (const { daysAgo, ...assessment } of historyOf(account.email).assessments) {
      const taken = new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000).toISOString();
      keepAssessment({ store, account }, { ...assessment, taken });
    }
  }
}
