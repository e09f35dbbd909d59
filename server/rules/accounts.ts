import type { Installation } from '../content/installations.ts';
import { daysBetween, today } from '../days.ts';
import { refuse } from '../refusal.ts';
import type { Call, Visit, World } from '../routing.ts';
import type { Account, Person, Store } from '../store.ts';
import { challengesOf, isOver } from './challenges.ts';
import { installationById, installationRecord } from './installations.ts';
import { laterNotifications } from './notifications.ts';

export function installationOf({ region, cid }: Account): Installation {
  return installationById(region, cid)!;
}

/** Notes the person's first day with the program. */
export function beginProgram(store: Store, uid: number, firstDay = today()): void {
  store.put(uid, 'program', 'first-day', firstDay);
}

/** The number of the person's day with the program, the first being 1; 0 before it. */
export function programDay({ store, account }: Person): number {
  const firstDay = store.get(account.uid, 'program', 'first-day');
  return firstDay ? daysBetween(firstDay, today()) + 1 : 0;
}

/** A person as the app reads them. The token is "" where the reply carries it elsewhere. */
export function userRecord(store: Store, account: Account, token = ''): Record<string, unknown> {
  const { uid, cid, email, record, profile } = account;
  return {
    UID: uid,
    CUID: uid,
    CID: cid,
    Username: email,
    EmailAddress: email,
    ...record,
    Verified: record.Status === 1 ? 1 : 0,
    Token: token,
    ProgramDay: programDay({ store, account }),
    SleepDiaryCheckinCompleted: store.get(uid, 'sleep-diary', today()) !== null,
    DailyLogComplete: (['daily-log', 'daily-checkin'] as const).some((kind) => store.get(uid, kind, today()) !== null),
    UserData: profile,
  };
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

/** Wrong passwords and codes in a row, after which an account is shut for a while. */
const mostTries = 10;
const shutMinutes = 10;

function triesOf(store: Store, uid: number): number {
  const tries = store.get(uid, 'sign-in-tries', 'current');
  return tries && tries.last > Date.now() - shutMinutes * 60_000 ? tries.count : 0;
}

export function countTry(store: Store, { uid }: Account): void {
  store.put(uid, 'sign-in-tries', 'current', { count: triesOf(store, uid) + 1, last: Date.now() });
}

/** Refuses further tries. Many may come at once, so this is asked when the password has been compared, not before. */
export function refuseShut(store: Store, { uid }: Account): void {
  if (triesOf(store, uid) >= mostTries) refuse('Too many tries. Please wait ten minutes, or choose a new password.');
}

export function refuseSuspended({ record }: Account): void {
  if (record.Status === 2) refuse('This account is suspended. Please contact us.');
}

/** Begins a session and gives what the app signs in with. */
export function signIn({ notifications, store }: Visit, account: Account) {
  store.remove(account.uid, 'sign-in-tries', 'current');
  notifications.push(...laterNotifications(store, account));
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
