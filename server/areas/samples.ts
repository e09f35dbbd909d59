/*
 * Lists the sample people, organisation codes and fund members that somebody can try the app with,
 * in the terminal and on a page at /people. Both take the people from samplePeople, so they name
 * the same ones as long as the store doesn't change.
 */
import { fundMembers } from '../content/fund-members.ts';
import { installations } from '../content/installations.ts';
import { escape, page } from '../pages.ts';
import type { Area, World } from '../routing.ts';
import { samplePeople } from '../rules/people.ts';

/** Says in the terminal where the app is, and how to sign in. */
export function greet({ store, address }: World): void {
  console.log(`Velnora is ready at ${address}`);
  console.log('Begin as a new visitor, or sign in as one of the sample people:');
  for (const { email, password, opens } of samplePeople(store)) {
    // Padding lines up the columns; a longer email or password isn't cut, it only pushes the rest
    // of its line to the right.
    console.log(`  ${email.padEnd(28)} ${password.padEnd(20)} ${opens}`);
  }
  console.log(`The same with organisation codes: ${address}/people`);
}

/** A page that says how to sign in, and which codes and memberships there are. */
export const samples: Area = {
  routes: [],
  pages(app, { store }) {
    // Both halves of each entry are escaped here, so callers pass plain text and must not escape
    // it themselves.
    const list = (entries: [string, string][]) =>
      `<dl>${entries.map(([term, text]) => `<dt><b>${escape(term)}</b></dt><dd>${escape(text)}</dd>`).join('')}</dl>`;
    // The alias works as a code too, so an installation with two codes gives three entries and one
    // without codes still gives one. This list and the members are built once, when the pages are
    // set up.
    const codes = installations.flatMap(({ Alias, Title, codes = [], Region }) =>
      [Alias, ...codes].map((code): [string, string] => [code, `${Title}, ${Region}`]),
    );
    const members = fundMembers.map(({ membershipId, firstName, dateOfBirth }): [string, string] => [
      membershipId,
      `${firstName}, born ${dateOfBirth}`,
    ]);
    app.get('/people', async (_request, reply) => {
      // Read at each request, unlike the two lists above, because it comes from the store.
      const people = samplePeople(store).map(({ email, password, opens }): [string, string] => [
        email,
        `${password} (opens ${opens})`,
      ]);
      const text = page(
        'Trying Velnora',
        `<p>Everybody here is made up. Codes and links that would come by email are in the server's log.</p>
        <h2>Email and password</h2>${list(people)}<h2>Organisation codes</h2>${list(codes)}
        <h2>Members of the health fund</h2>${list(members)}`,
      );
      return reply.type('text/html').send(text);
    });
  },
};
