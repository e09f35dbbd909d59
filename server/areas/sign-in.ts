/*
 * Takes somebody from an email address to a session, or to a new password if they forgot theirs.
 * Preflight finds the organisation, login checks the password, and where the installation asks for
 * a second factor a mailed code must pass verifyCode before signIn runs. One address can have
 * accounts with several organisations, so the lookups give lists, and a CID of 0 means that none
 * has been chosen. Codes and wrong tries are kept in the store under the uid.
 */
import { randomInt } from 'node:crypto';
import { RestApiPaths, UniversalAccountApiPaths } from '../../src/core/constants/api-paths.ts';
import { field, goBack, page, wrong } from '../pages.ts';
import { digestPassword, hashPassword, isPassword } from '../passwords.ts';
import { ErrorCodes, Refusal, refuse } from '../refusal.ts';
import type { Area, Visit } from '../routing.ts';
import { open } from '../routing.ts';
import { countTry, installationOf, linkOf, refuseForeign, refuseShut, refuseSuspended, signIn } from '../rules/accounts.ts';
import { installationById, installationRecord } from '../rules/installations.ts';
import type { Account } from '../store.ts';

/** How somebody who has an account gets in. */
export const signInArea: Area = {
  routes: [
    open.mobile(UniversalAccountApiPaths.LOGIN_PREFLIGHT, preflight),
    open.rest('POST', RestApiPaths.LOGIN, login),
    open.mobile(UniversalAccountApiPaths.VERIFY_TWO_FACTOR_CODE, verifyCode),
    open.mobile(UniversalAccountApiPaths.FORGOTTEN_PASSWORD, forgotPassword),
  ],

  pages(app, { store }) {
    const form = (message = '') =>
      page(
        'Choose a new password',
        `${wrong(message)}<form method="post">${field('New password, 8 characters or more', 'password', 'password')}
        <button>Save the password</button></form>`,
      );
    const ended = page('This link has expired', '<p>Ask for a new one in the app, with "Forgot Password?".</p>');
    for (const url of ['/au/reset-password/:slip', '/us/reset-password/:slip']) {
      app.get<{ Params: { slip: string } }>(url, async ({ params }, reply) => {
        // Only looks at the slip; the form has to find it again when it is sent.
        return reply.type('text/html').send(store.readSlip('reset', params.slip) ? form() : ended);
      });
      app.post<{ Params: { slip: string }; Body: { password?: string } }>(url, async ({ params, body }, reply) => {
        reply.type('text/html');
        const password = String(body?.password ?? '');
        // Checked before the slip is taken, so a password that is too short doesn't cost the
        // person their link.
        if (password.length < 8) return form('The password must be 8 or more characters.');
        // Digested first because login receives a digest from the app and compares that. Hashing
        // is awaited, so it is done before the synchronous step below.
        const hash = await hashPassword(digestPassword(password));
        return store.atomically(() => {
          // Taking the slip makes the link work once. It shares one step with saving the password,
          // so two forms sent with the same link can't both save.
          const asked = store.takeSlip<{ uid: number }>('reset', params.slip);
          if (!asked) return ended;
          store.setPassword(asked.uid, hash);
          // Wrong tries with the old password no longer count once there is a new one.
          store.remove(asked.uid, 'sign-in-tries', 'current');
          return page('Your password is saved', `<p>Sign in with it in the app.</p>${goBack}`);
        });
      });
    }
  },
};

/** Finds the organisation that an e-mail address belongs to, or says that the address is free. */
function preflight(call: Visit): unknown {
  const email = call.body.email('EmailAddress');
  const cid = call.body.number('CID', 0);
  const known = call.store.accountsByEmail(call.region, email);
  // With a CID the list shrinks to that organisation, while known keeps the others for the choice
  // of error code below.
  const accounts = cid ? known.filter((account) => account.cid === cid) : known;
  if (accounts.length > 1) return refuseChoice(accounts);
  if (accounts.length) return { Installation: installationRecord(installationOf(accounts[0])), Session: null };

  const wanted = installationById(call.region, cid);
  // Goes on only if the address may join this organisation; otherwise refuseForeign ends the call
  // with its own refusal.
  if (wanted) refuseForeign(wanted, email, call.body.flag('ParentEmployee'));
  return refuse(
    "We can't find an account with this email address.",
    known.length ? ErrorCodes.OTHER_ORGANISATION : ErrorCodes.UNKNOWN_PERSON,
    { TrackId: call.body.record('DeviceInfo', {}).text('UUID', '') },
  );
}

/**
 * Checks the password against each account of the address, then returns either an answer or a
 * function. The function holds what changes the store, to be run once the awaits are over.
 */
async function login(call: Visit): Promise<unknown> {
  const email = call.body.email('EmailAddress');
  const password = call.body.text('Password');
  const cid = call.body.number('CID', 0);
  const accounts = call.store.accountsByEmail(call.region, email).filter((account) => !cid || account.cid === cid);
  const fitting: Account[] = [];
  for (const account of accounts) {
    if (await isPassword(password, call.store.password(account.uid))) fitting.push(account);
  }
  // The answer isn't used; an unknown address gets a password check just as a known one does.
  if (!accounts.length) await isPassword(password, '');
  // Comes before the result is looked at, so that the right password doesn't open an account that
  // is shut after too many tries.
  for (const account of accounts) refuseShut(call.store, account);
  if (!fitting.length) {
    return () => {
      for (const account of accounts) countTry(call.store, account);
      // Returned and not thrown, so the function ends normally after the tries have been counted.
      return new Refusal("That email and password don't belong together. Please try again.");
    };
  }
  if (fitting.length > 1) return refuseChoice(fitting);

  const [account] = fitting;
  refuseSuspended(account);
  // Without a second factor the session begins here. Otherwise the answer holds just the UID,
  // which verifyCode needs together with the code.
  if (!installationOf(account).TwoFactorAuth) return () => signIn(call, account);
  return () => {
    sendCode(call, account);
    return { UID: account.uid };
  };
}

const codeMinutes = 10;
const codeTries = 5;

function sendCode({ device, store, world }: Visit, { uid, email }: Account): void {
  // randomInt gives 0 to 999,999, and padding keeps six digits: 4217 becomes 004217.
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  // There is one current code for each person, so a new one replaces the last. It is tied to the
  // device that gave the password.
  store.put(uid, 'sign-in-code', 'current', { code, ends: Date.now() + codeMinutes * 60_000, tries: 0, device });
  world.send(email, `Your Velnora code is ${code}. It works for ${codeMinutes} minutes.`, uid);
}

function verifyCode(call: Visit): unknown {
  const { device, store, body } = call;
  const uid = body.number('UID');
  const typed = body.text('Code').trim();
  const sent = store.get(uid, 'sign-in-code', 'current');
  // The fifth wrong code brings tries to 5, and from then on even the right one is refused. A code
  // typed on another device gets the same answer as an expired one.
  if (!sent || sent.device !== device || sent.ends < Date.now() || sent.tries >= codeTries) {
    return refuse('This code has expired. Please go back and enter your password again.');
  }
  const account = store.account(uid)!;
  if (sent.code !== typed) {
    store.put(uid, 'sign-in-code', 'current', { ...sent, tries: sent.tries + 1 });
    // Wrong codes also count as wrong tries for the account, and that count outlasts the single
    // code.
    countTry(store, account);
    return new Refusal('That is not the code we sent. Please check it and try again.');
  }
  // Removed before the session begins, so a code can't be used twice.
  store.remove(uid, 'sign-in-code', 'current');
  refuseSuspended(account);
  return signIn(call, account);
}

/** Succeeds for every address, so that it tells nobody who has an account. */
function forgotPassword({ store, world, region, body }: Visit): void {
  const cid = body.number('CID', 0);
  const accounts = store.accountsByEmail(region, body.email('EmailAddress'));
  // Each account of the address gets a link of its own, unless a CID narrows the choice. One with
  // three links open is skipped silently, which keeps the answer the same.
  for (const account of accounts.filter((entry) => !cid || entry.cid === cid)) {
    // Strangers can ask as well, and must not fill anybody's mailbox.
    if (store.countLinks('reset', account.uid) >= 3) continue;
    const slip = store.issueSlip('reset', { uid: account.uid }, 60);
    const { Title } = installationOf(account);
    const link = linkOf(world, account, 'reset-password', slip);
    // Goes to the address of the sign-in, not to the one for mail in the settings.
    world.send(account.email, `Choose a new password for your account with ${Title}: ${link}`, account.uid);
  }
}

/**
 * Sending one of these CIDs with the next call narrows preflight or login to that organisation.
 */
function refuseChoice(accounts: Account[]): never {
  const companies = accounts.map((account) => ({ CID: account.cid, Title: installationOf(account).Title }));
  return refuse('Which account would you like to use?', ErrorCodes.SEVERAL, companies);
}
