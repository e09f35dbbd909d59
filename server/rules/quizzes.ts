import { isDeepStrictEqual } from 'node:util';
import { dayOf, today } from '../days.ts';
import type { Submission } from '../documents.ts';
import type { Person } from '../store.ts';

const kind = 'quiz';

/**
 * Keeps the answers of a quiz beside the earlier ones, or in place of those with the id. Those that come again on the same
 * day, because their reply got lost, are the same ones still.
 */
export function keepSubmission(
  person: Person,
  Alias: string,
  answers: Iterable<[name: string, value: unknown]>,
  id?: number,
): number {
  const { store, account: { uid } } = person;
  const Responses = Object.fromEntries([...answers].map(([name, FieldValue]) => [name, { FieldValue }]));
  const [latest] = submissionsOf(person, Alias);
  const isRepeated = latest && dayOf(new Date(latest.Taken)) === today() && isDeepStrictEqual(latest.Responses, Responses);
  const PQUSID = id ?? (isRepeated ? latest.PQUSID : store.count(uid, kind) + 1);
  store.put(uid, kind, PQUSID, { PQUSID, Alias, Taken: new Date().toISOString(), Responses });
  return PQUSID;
}

/** What somebody has answered under an alias, the latest first. */
export function submissionsOf({ store, account }: Person, alias: string): Submission[] {
  const kept = [...store.all(account.uid, kind).values()].filter(({ Alias }) => Alias === alias);
  return kept.sort((one, other) => other.PQUSID - one.PQUSID);
}

/** The latest answers to a quiz by their names; without any there are none. */
export function answersTo(person: Person, alias: string): Record<string, unknown> {
  const [latest] = submissionsOf(person, alias);
  return Object.fromEntries(Object.entries(latest?.Responses ?? {}).map(([name, { FieldValue }]) => [name, FieldValue]));
}
