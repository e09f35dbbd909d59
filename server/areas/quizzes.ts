/*
 * Takes in answers to quizzes and conversations, gives them back by alias, and passes referrals on
 * by mail. A submission arrives with a number, which is first resolved to an alias; the alias is
 * the key for storing, for reading back and for finishing actions. Conversations and referrals
 * also complete the tracks that lead to their address.
 */
import { LegacyApiPaths, RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { today } from '../days.ts';
import { Fields } from '../fields.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call } from '../routing.ts';
import { mobile, rest } from '../routing.ts';
import { finishActions } from '../rules/actions.ts';
import { completeTracksTo } from '../rules/directors.ts';
import { allPrograms } from '../rules/programs/catalogue.ts';
import { keepSubmission, submissionsOf } from '../rules/quizzes.ts';

/** What conversations ask, by the ids under which they send it, and where they are in the app. */
const conversations: Record<number, { alias: string; address: string }> = {
  53: { alias: 'sleep-apnoea-screening', address: 'program/chatbot/sleep-apnoea-screening-new' },
};

/** The answers to quizzes, and the referral that some of them lead to. */
export const quizzes: Area = {
  routes: [
    mobile(LegacyApiPaths.SUBMIT_QUIZ, (call) => {
      const { body } = call;
      const conversation = conversations[body.number('PQCID')];
      // Conversations come first, then the quizzes in the programmes. An unknown number is refused
      // here, before anything is stored.
      const alias = conversation?.alias ?? aliasOf(call, body.number('PQCID')) ?? refuse('This quiz is no longer on offer.');
      const answers = body.records('Entry').map((entry): [string, string | number] => {
        const { Value } = entry.values;
        // Numbers stay numbers, so 0 is not lost; a missing value becomes empty text.
        return [entry.text('Label', undefined, 100), typeof Value === 'number' ? Value : entry.text('Value', '')];
      });
      keepSubmission(call, alias, answers);
      if (conversation) completeTracksTo(call, conversation.address);
      finishActions(call, alias);
    }),
    rest('GET', RestApiPaths.GET_SUBMISSION, (call) => submissionsOf(call, new Fields(call.query).text('alias'))),
    rest('POST', RestApiPaths.SEND_TALVIO_EMAIL, (call) => {
      const { account, body, store, world } = call;
      const [name, contact] = [body.text('firstName', undefined, 100), body.text('preferredContact', undefined, 100)];
      // These are optional: those left empty are dropped from the message below.
      const details = ['dob', 'membershipId', 'mobileNumber', 'email', 'preferredTime'].map((field) => body.text(field, '', 255));
      const text = `${name} would like to be contacted by ${contact}: ${details.filter(Boolean).join(', ')}`;
      // One that comes again, because its reply got lost, is the same one still.
      if (store.get(account.uid, 'referral', today()) !== text) world.send('referrals@talvio.example', text, account.uid);
      // Only the last text of the day is remembered, so the same referral on another day is sent
      // again.
      store.put(account.uid, 'referral', today(), text);
      // Also done for a repetition, whose first reply never arrived.
      completeTracksTo(call, 'program/chatbot/talvio');
    }),
  ],
};

function aliasOf(call: Call, id: number): string | undefined {
  const contents = allPrograms.flatMap(({ sections }) => sections.flatMap(({ items }) => items.flatMap((item) => item.contents)));
  for (const { Type, config } of contents) {
    if (Type !== 'QUIZ') continue;
    // Some configurations are made for the person who calls, so the number can be known only after
    // running them. Other types are skipped before that.
    const { PQCID, Alias } = typeof config === 'function' ? config(call, allPrograms) : config;
    if (PQCID === id) return Alias;
  }
  return undefined;
}
