/*
 * Plays a partner's sign-in page and hands its result to the app by means of two slips. The first
 * carries the visitor's names to the form; when the form succeeds it is traded for the second,
 * which carries a uid and comes back as the token that accountOfSignOn redeems. Slow password work
 * is done in memberOf, which returns a function for the rest, so that a new account and the
 * exchange of slips happen in one step.
 */
import { RestApiPaths } from '../../src/core/constants/api-paths.ts';
import { Fields } from '../fields.ts';
import { escape, field, goBack, page, wrong } from '../pages.ts';
import { digestPassword, hashPassword, isPassword } from '../passwords.ts';
import { Refusal, refuse } from '../refusal.ts';
import type { Area, Visit } from '../routing.ts';
import { open } from '../routing.ts';
import { countTry, refuseShut, refuseSuspended, refuseTaken } from '../rules/accounts.ts';
import { installationByAlias } from '../rules/installations.ts';
import type { Account, Store } from '../store.ts';
import { newPerson } from '../store.ts';

const successPage = '/us/oauth/success/';

interface Visitor {
  firstName: string;
  lastName: string;
}

/**
 * Sign-on through the partner wellbeing platform, which is played here too: a page of its own asks who somebody is
 * and leads to an address with a token, which the app's next context request trades for a session.
 */
export const signOn: Area = {
  routes: [
    open.rest('POST', `${RestApiPaths.SSO}halcyraVelnora`, ({ region, body, store, host }) => {
      if (region !== 'US') refuse('Halcyra accounts live on the servers of the United States.');
      // Both names may be missing; they only fill in the form for a new account.
      const visitor: Visitor = { firstName: body.text('firstName', ''), lastName: body.text('lastName', '') };
      return `${host}/us/halcyra/${store.issueSlip('halcyra', visitor, 30)}`;
    }),
  ],

  pages(app, { store }) {
    app.get<{ Params: { slip: string } }>('/us/halcyra/:slip', async ({ params }, reply) => {
      const visitor = store.readSlip<Visitor>('halcyra', params.slip);
      return reply.type('text/html').send(visitor ? signOnPage(visitor) : ended);
    });
    app.post<{ Params: { slip: string } }>('/us/halcyra/:slip', async ({ params, body }, reply) => {
      // Read and not taken yet, so that after a refusal the same page can be sent again.
      const visitor = store.readSlip<Visitor>('halcyra', params.slip);
      if (!visitor) return reply.type('text/html').send(ended);
      try {
        const member = await memberOf(store, new Fields(body));
        // member() can still refuse here, because it checks once more whether the address is taken
        // before it adds an account.
        const token = store.atomically(() => {
          store.takeSlip('halcyra', params.slip);
          return store.issueSlip('sign-on', { uid: member().uid }, 5);
        });
        // Status 303 makes the browser fetch the next page with GET, so reloading it doesn't send
        // the password again.
        return await reply.redirect(`${successPage}?token=${token}`, 303);
      } catch (error) {
        // A refusal is something the visitor can mend and is shown above the form; other errors
        // are passed on.
        if (!(error instanceof Refusal)) throw error;
        return reply.type('text/html').send(signOnPage(visitor, error.message));
      }
    });
    // Leaves the token in its address alone: trading it for a session is up to the app.
    app.get(successPage, async (_request, reply) => {
      return reply.type('text/html').send(page('You are signed in', `<p>Velnora takes it from here.</p>${goBack}`));
    });
  },
};

/** The person whom a token of a finished sign-on stands for; it works once. */
export function accountOfSignOn({ region, store, token }: Visit): Account | null {
  const asked = token ? store.takeSlip<{ uid: number }>('sign-on', token) : null;
  const account = asked && store.account(asked.uid);
  // A token from another region gives null, and it is used up all the same. A missing account
  // gives null too, since its region is undefined.
  return account?.region === region ? account : null;
}

const ended = page('This page has expired', `<p>Please start again in the app.</p>${goBack}`);

/**
 * Both forms post to the same address, and only the second has a first name. That field is how
 * memberOf tells them apart.
 */
function signOnPage({ firstName, lastName }: Visitor, message = ''): string {
  return page(
    'Halcyra',
    `<p>Sign in to share your name and email address with Velnora.</p>${wrong(message)}
    <form method="post">${field('Email', 'email', 'email')}${field('Password', 'password', 'password')}
      <button>Sign in</button></form>
    <h2>New to Halcyra?</h2>
    <form method="post">${field('First name', 'firstName', 'text', firstName)}
      ${field('Last name', 'lastName', 'text', lastName)}${field('Email', 'email', 'email')}
      ${field('Password, 8 characters or more', 'password', 'password')}
      <button class="quiet">Create an account</button></form>
    <p>${escape('Velnora never sees your Halcyra password.')}</p>`,
  );
}

/** Gives the member who signs in, or makes the new one when the form has a name. */
async function memberOf(store: Store, form: Fields): Promise<() => Account> {
  const email = form.email('email');
  const typed = form.text('password', undefined, 255);
  const firstName = form.text('firstName', '', 255).trim();
  const halcyra = installationByAlias('US', 'halcyra')!;
  // Accounts of other organisations with this address are passed over; they neither sign in here
  // nor stand in the way of a new one.
  const known = store.accountsByEmail('US', email).find(({ cid }) => cid === halcyra.CID);
  // The name is trimmed, so one made of spaces counts as none and the form is treated as a
  // sign-in.
  if (!firstName) {
    const isRight = await isPassword(digestPassword(typed), known ? store.password(known.uid) : '');
    // The shut account is refused before the wrong try is counted, so tries during that time don't
    // add to the count.
    if (known) refuseShut(store, known);
    if (known && !isRight) countTry(store, known);
    if (!known || !isRight) return refuse("That email and password don't belong together. Please try again.");
    refuseSuspended(known);
    return () => known;
  }
  if (typed.length < 8) refuse('The password must be 8 or more characters.');
  // Digested before hashing, as in the sign-in above, so both compare the same kind of value.
  const hash = await hashPassword(digestPassword(typed));
  const record = { ...newPerson(firstName, form.text('lastName', '', 255).trim()), Status: 1 };
  return () => {
    // Checked here and not before the hashing: during that wait another request could have made an
    // account with the same address. No await stands between this check and the adding.
    refuseTaken({ store, region: 'US' }, halcyra.CID, email);
    return store.addAccount({ region: 'US', cid: halcyra.CID, email, record, profile: {} }, hash);
  };
}
