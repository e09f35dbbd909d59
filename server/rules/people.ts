import type { SamplePerson } from '../content/people.ts';
import { people } from '../content/people.ts';
import { dayFromNow } from '../days.ts';
import { digestPassword, hashPassword } from '../passwords.ts';
import type { Account, Store } from '../store.ts';
import { newPerson } from '../store.ts';
import { beginProgram } from './accounts.ts';
import { installationByAlias } from './installations.ts';
import { givePoints } from './rewards.ts';

/** The sample people whom one can sign in as. An older data folder lacks those who came since. */
export function samplePeople(store: Store): Pick<SamplePerson, 'name' | 'email' | 'password' | 'opens'>[] {
  const present = people.filter(({ region, email }) => store.accountsByEmail(region, email).length > 0);
  const byEmail = new Map(present.map((person) => [person.email, person]));
  return [...byEmail.values()].map(({ name, email, password, opens }) => ({ name, email, password, opens }));
}

let hashes: Promise<string[]> | undefined;

/** The passwords of the sample people as they are kept. That takes a while, so it is done once for all servers. */
export function samplePasswords(): Promise<string[]> {
  return (hashes ??= Promise.all(people.map((person) => hashPassword(digestPassword(person.password)))));
}

/** Gives the sample people their accounts. */
export function seedPeople(store: Store, passwords: string[]): void {
  people.forEach(({ name, email, region, organisation, record, day, profile, points }, index) => {
    const [firstName, lastName] = name.split(' ');
    const account = store.addAccount(
      {
        region,
        cid: installationByAlias(region, organisation)!.CID,
        email,
        record: { ...newPerson(firstName, lastName), ...record },
        profile,
      },
      passwords[index],
    );
    givePoints({ store, account }, points ?? 0);
    if (day) beginProgram(store, account.uid, dayFromNow(1 - day));
  });
}

/** The accounts that a fresh data folder begins with. */
export function sampleAccounts(store: Store): Account[] {
  const addresses = new Map(people.map(({ region, email }) => [email, region]));
  return [...addresses].flatMap(([email, region]) => store.accountsByEmail(region, email));
}
