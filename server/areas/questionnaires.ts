/*
 * Turns either questionnaire into a kept assessment and the reply that the app shows. The readers
 * check the body before `complete` runs, so a refused answer leaves no trace. `complete` then
 * stores the assessment and the raw answers, updates the account, gives rewards, sends the letter
 * and builds the reply from what was stored.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import type { MeasureName } from '../content/results.ts';
import type { Area, Call } from '../routing.ts';
import { mobile } from '../routing.ts';
import { mailAddressOf } from '../rules/accounts.ts';
import { readConversation } from '../rules/questionnaires/conversation.ts';
import { readForm } from '../rules/questionnaires/form.ts';
import type { Reading } from '../rules/questionnaires/reading.ts';
import { reportLink } from '../rules/reports.ts';
import { assessmentsOf, keepAssessment, resultRecord } from '../rules/results.ts';
import { giveBadge, givePoints } from '../rules/rewards.ts';

/** The questionnaires that people's results come from. */
export const questionnaires: Area = {
  routes: [
    mobile(LegacyApiPaths.COMPLETE_QUESTIONNAIRE_VERSION_5, (call) =>
      complete(call, readConversation(call.body, call.account.profile)),
    ),
    mobile(LegacyApiPaths.COMPLETE_QUESTIONNAIRE, (call) =>
      complete(call, readForm(call.body, call.account.profile)),
    ),
  ],
};

/**
 * In milliseconds, to match the difference of two times.
 */
const day = 24 * 60 * 60 * 1000;
const points = 50;

/** The groups in which the app counts what was found. */
const groups: Record<string, MeasureName[]> = {
  Disorders: ['Insomnia', 'SleepApnoea', 'RLS'],
  MentalHealth: ['PHQ4', 'Anxiety', 'Depression', 'SAD'],
  Others: ['Sleep', 'SleepEfficiency', 'Habits', 'Environment', 'Children'],
};

function complete(call: Call, { assessment, profile }: Reading): Record<string, unknown> {
  const { account, store, world } = call;
  // Read before the new assessment is kept, or it would be compared with itself.
  const [latest] = assessmentsOf(call);
  const taken = new Date();
  // False for a repetition of the same answers, which then sends no second letter.
  const isNew = keepAssessment(call, { ...assessment, taken: taken.toISOString() });
  store.put(account.uid, 'answers', taken.toISOString(), call.body.values);
  // Merged, so what this questionnaire doesn't ask stays in the profile.
  Object.assign(account.profile, profile);
  Object.assign(account.record, { Questionnaire: 1, FirstTimeUser: 0, UserVersion: 5 });
  store.saveAccount(account);
  giveBadge(call, 'first-light');
  // Eight days after the last assessment earns 50 points; exactly seven days, or a first
  // assessment, earns none.
  if (latest && taken.getTime() - Date.parse(latest.taken) > 7 * day) givePoints(call, points);
  // Both questionnaires end with the promise of this letter, whatever their `SendEmail` says.
  if (isNew && !account.record.OptOutEmail) {
    world.send(mailAddressOf(account), `Your sleep report is ready: ${reportLink(call, 14)}`, account.uid);
  }

  // Can't be empty here, as an assessment was kept above.
  const result = resultRecord(store, account)!;
  // Categories that this questionnaire doesn't measure are left out of their group.
  const found = Object.entries(groups).map(([group, names]) => [
    group,
    Object.fromEntries(names.filter((name) => result[name]).map((name) => [name, scoreOf(result[name])])),
  ]);
  // A category appears twice: in full at the top, and as score and band in its group.
  return { Result: { ...result, ...Object.fromEntries(found) }, UserData: account.profile };
}

/**
 * Drops the other fields of a category.
 */
function scoreOf(category: unknown): { Score: number; Result: number } {
  const { Score, Result } = category as { Score: number; Result: number };
  return { Score, Result };
}
