import { challengesOf, isOver } from './challenges.ts';
import type { Installation } from './content/installations.ts';
import { installationById, installationRecord } from './installations.ts';
import { userRecord } from './people.ts';
import { refuse } from './refusal.ts';
import type { Call, Visit, World } from './routing.ts';
import type { Account, Person, Store } from './store.ts';

export function installationOf({ region, cid }: Account): Installation {
  return installationById(region, cid)!;
}

/** A person's organisation as the app reads it. Its programs are open to everybody once its challenge is over. */
export function organisationRecord(person: Person): Record<string, unknown> {
  const isComplete = challengesOf(person).some((challenge) => isOver(person.store, challenge));
  return { ...installationRecord(installationOf(person.account)), ProgramsOpen: isComplete ? 1 : 0 };
}

/** Where a person gets their mail. What is about signing in goes to the address that they do that with. */
export function mailAddressOf({ email, record }: Account): string {
  return record.EmailAddress ?? email;
}

/** Begins a session and gives what the app signs in with. */
export function signIn(store: Store, account: Account) {
  const Token = store.startSession(account.uid);
  return {
    User: userRecord(store, account, Token),
    Installation: organisationRecord({ store, account }),
    Token,
  };
}

/** Refuses an e-mail address that somebody has in the organisation already. */
export function refuseTaken({ store, region }: Pick<Visit, 'store' | 'region'>, cid: number, email: string): void {
  if (store.accountsByEmail(region, email).some((account) => account.cid === cid)) {
    refuse('Hmm...it looks like there is already an account with this email');
  }
}

/** Refuses an address outside the domains of the organisation, or of its parent for those who work there. */
export function refuseForeign(installation: Installation, email: string, worksForParent = false): void {
  const parent = worksForParent && installationById(installation.Region, installation.ParentId ?? 0);
  const { Title, EmailWhitelist = [] } = parent || installation;
  const domains = EmailWhitelist.map(({ EmailDomain }) => `@${EmailDomain.replace(/^@/, '')}`);
  if (domains.length && !domains.some((domain) => email.endsWith(domain))) {
    refuse(`${Title} asks for an email address that ends in ${domains.join(' or ')}.`);
  }
}

/** Sends the link that verifies the person's present e-mail address. */
export function requestVerification({ world, account }: Pick<Call, 'world' | 'account'>): void {
  const slip = world.store.issueSlip('verify', { uid: account.uid, email: account.email }, 3 * 24 * 60);
  const link = linkOf(world, account, 'verify', slip);
  world.send(account.email, `Please confirm that this is your email address: ${link}`, account.uid);
}

export function linkOf(world: World, { region }: Pick<Account, 'region'>, page: string, slip: string): string {
  return `${world.address}/${region.toLowerCase()}/${page}/${slip}`;
}
