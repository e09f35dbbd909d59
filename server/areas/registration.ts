import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../../src/core/constants/api-paths.ts';
import type { Installation } from '../content/installations.ts';
import type { Invitation } from '../documents.ts';
import { malformed } from '../fields.ts';
import { goBack, page } from '../pages.ts';
import { hashPassword, isPassword } from '../passwords.ts';
import { refuse } from '../refusal.ts';
import type { Area, Call, Visit } from '../routing.ts';
import { mobile, open, rest } from '../routing.ts';
import {
  countTry,
  installationOf,
  refuseForeign,
  refuseShut,
  refuseTaken,
  requestVerification,
  userRecord,
} from '../rules/accounts.ts';
import { installationById, installationRecord, installationsByCode } from '../rules/installations.ts';
import type { Account } from '../store.ts';
import { newPerson } from '../store.ts';

/** How somebody new gets an account, and proves that the e-mail address is theirs. */
export const registration: Area = {
  routes: [
    open.rest('GET', `${RestApiPaths.LOOKUP_COMPANY}:code`, lookupCompany),
    open.mobile(UniversalAccountApiPaths.REGISTER_PREFLIGHT, readInvitation),
    open.rest('POST', RestApiPaths.REGISTER, register),
    mobile(LegacyApiPaths.REQUEST_VERIFY_EMAIL, requestVerification),
    mobile(LegacyApiPaths.ACCOUNT_VERIFIED, ({ account }) => {
      if (account.record.Status !== 1) refuse('This email address is not verified yet.');
    }),
    rest('POST', RestApiPaths.UPDATE_USERNAME, changeAddress),
    rest('POST', RestApiPaths.FAMILY_INVITE, invite),
  ],

  pages(app, { store }) {
    for (const url of ['/au/verify/:slip', '/us/verify/:slip']) {
      app.get<{ Params: { slip: string } }>(url, async ({ params }, reply) => {
        reply.type('text/html');
        const asked = store.readSlip<{ uid: number; email: string }>('verify', params.slip);
        const account = asked && store.account(asked.uid);
        if (!account || account.email !== asked.email) {
          return page('This link has expired', `<p>Ask for a new one in the app, with "I didn't get an email?".</p>`);
        }
        if (account.record.Status === 0) account.record.Status = 1;
        store.saveAccount(account);
        return page('Your account has been verified!', `<p>The app goes on by itself in a moment.</p>${goBack}`);
      });
    }
  },
};

/** The organisations behind a code, wherever their servers stand: the app moves to the region of the one it takes. */
function lookupCompany({ region, params, account, store }: Visit): unknown {
  const found = findCompanies(region, params['code']);
  if (!found.length) refuse("Hmm..I can't find an organisation that matches this code");
  return {
    Installation: installationRecord(found[0]),
    User: account && account.cid === found[0].CID ? userRecord(store, account) : null,
    Companies: found.map(installationRecord),
  };
}

function findCompanies(region: Visit['region'], code: string): Installation[] {
  const found = installationsByCode(region, code);
  return found.length ? found : installationsByCode(region === 'AU' ? 'US' : 'AU', code);
}

function readInvitation({ region, body, store }: Visit): unknown {
  const [company] = findCompanies(region, body.text('Company'));
  if (!company) refuse("Hmm..I can't find an organisation that matches this code");
  const invitation = store.readSlip<Invitation>('invitation', body.text('Invite', ''));
  if (!invitation || invitation.cid !== company.CID) return { Installation: installationRecord(company), User: null };

  const { email, firstName, lastName, cid } = invitation;
  const known = store.accountsByEmail(company.Region, email).find((account) => account.cid === cid);
  return {
    Installation: installationRecord(company),
    User: {
      UID: known?.uid ?? 0,
      CID: cid,
      FirstName: known?.record.FirstName ?? firstName,
      LastName: known?.record.LastName ?? lastName,
      EmailAddress: email,
    },
  };
}

async function register(call: Visit): Promise<unknown> {
  const { region, body, device, store } = call;
  const [firstName, ...otherNames] = body.text('FullName', undefined, 255).trim().split(/\s+/);
  const email = body.email('EmailAddress');
  const password = body.text('Password');
  if (!/^[0-9a-f]{32}$/.test(password)) throw malformed('Password must be a digest.');
  const installation = installationById(region, body.number('CID'));
  if (!installation) return refuse('Please enter your organisation code first.');
  const invitation = store.readSlip<Invitation>('invitation', body.text('Token', ''));
  const isInvited = invitation?.cid === installation.CID && invitation.email === email;

  if (!isInvited) refuseForeign(installation, email, body.flag('ParentEmployee'));
  const made = madeBefore(call, installation.CID, email);
  if (made) {
    // Guesses count as they do on signing in.
    const isRight = await isPassword(password, store.password(made.uid));
    refuseShut(store, made);
    if (isRight) return () => userRecord(store, made, store.startSession(made.uid));
    countTry(store, made);
  }
  const hash = await hashPassword(password);
  return () => {
    refuseTaken(call, installation.CID, email);
    const person = newPerson(firstName, otherNames.join(' '));
    person.Mobile = body.text('Mobile', '');
    // Whoever came by a link of an e-mail has shown that the address is theirs.
    if (isInvited || !installation.VerificationEnabled) person.Status = 1;
    const account = store.addAccount({ region, cid: installation.CID, email, record: person, profile: {} }, hash);
    store.put(account.uid, 'sign-up', 'origin', {
      option: body.number('OriginOptionId', 0),
      parentOfEmployee: body.flag('ParentEmployee'),
      device,
      at: Date.now(),
    });
    return userRecord(store, account, store.startSession(account.uid));
  };
}

/**
 * The account that this device made within a day, and in which nothing was told yet: the reply got lost, and the person signs
 * up again. Any other opens by signing in, with a code where that is asked for.
 */
function madeBefore({ device, region, store }: Visit, cid: number, email: string): Account | undefined {
  return store.accountsByEmail(region, email).find((account) => {
    const origin = store.get(account.uid, 'sign-up', 'origin');
    const isRecent = device && origin?.device === device && Date.now() - origin.at! < 24 * 60 * 60_000;
    return account.cid === cid && isRecent && account.record.FirstTimeUser;
  });
}

function changeAddress(call: Call): void {
  const { account, body, store, world } = call;
  const email = body.email('EmailAddress');
  if (email === account.email) return;
  refuseForeign(installationOf(account), email);
  refuseTaken(call, account.cid, email);
  // Whoever has the old mailbox learns of it, and can't get back in by a link that was sent there. One that was never
  // verified may be a stranger's, by a slip of the finger.
  if (account.record.Status === 1) {
    world.send(account.email, `You sign in to Velnora as ${email} from now on. If that wasn't you, please contact us.`, account.uid);
  }
  store.closeLinks(account.uid, 'reset');
  account.email = email;
  if (installationOf(account).VerificationEnabled) account.record.Status = 0;
  store.saveAccount(account);
}

/** How many invitations one person may get, since a message can get lost. */
const invitationMails = 3;

/** Within this time the same invitation comes again because its reply got lost, in milliseconds. */
const repetition = 10 * 60_000;

/** Invites a member of the family to the person's own organisation. */
function invite({ account, body, store, world }: Call): void {
  const installation = installationOf(account);
  const invited = store.all(account.uid, 'invitation');
  const isText = body.text('contactMethod') === 'sms';
  const to = isText ? body.text('phone', undefined, 40) : body.email('email');
  const { sent = 0, at = 0 } = invited.get(to) ?? {};
  if (Date.now() - at < repetition) return;
  if (!sent && invited.size >= Number(installation['FamilyInviteLimit'] ?? 0)) refuse('You have used all your invitations.');
  if (sent >= invitationMails) refuse('You have invited this person several times already.');
  const invitation: Invitation = {
    cid: account.cid,
    firstName: body.text('firstName', undefined, 255),
    lastName: body.text('lastName', '', 255),
    email: isText ? '' : to,
  };
  const slip = store.issueSlip('invitation', invitation, 14 * 24 * 60);
  const relationship = body.text('relationship', '');
  store.put(account.uid, 'invitation', to, { ...invitation, relationship, sent: sent + 1, at: Date.now() });
  world.send(
    to,
    `${account.record.FirstName} invites you to sleep better with Velnora: ` +
      `velnora-io-app://account/express/${installation.Alias}/${slip}`,
    account.uid,
  );
}
