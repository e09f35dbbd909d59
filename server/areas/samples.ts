import { fundMembers } from '../content/fund-members.ts';
import { installations } from '../content/installations.ts';
import { escape, page } from '../pages.ts';
import { samplePeople } from '../people.ts';
import type { Area } from '../routing.ts';

/** A page that says how to sign in, and which codes and memberships there are. */
export const samples: Area = {
  routes: [],
  pages(app) {
    const list = (entries: [string, string][]) =>
      `<dl>${entries.map(([term, text]) => `<dt><b>${escape(term)}</b></dt><dd>${escape(text)}</dd>`).join('')}</dl>`;
    const people = samplePeople().map(({ email, password, opens }): [string, string] => [
      email,
      `${password} (opens ${opens})`,
    ]);
    const codes = installations.flatMap(({ Alias, Title, codes = [], Region }) =>
      [Alias, ...codes].map((code): [string, string] => [code, `${Title}, ${Region}`]),
    );
    const members = fundMembers.map(({ membershipId, firstName, dateOfBirth }): [string, string] => [
      membershipId,
      `${firstName}, born ${dateOfBirth}`,
    ]);
    const text = page(
      'Trying Velnora',
      `<p>Everybody here is made up. Codes and links that would come by email are in the server's log.</p>
      <h2>Email and password</h2>${list(people)}<h2>Organisation codes</h2>${list(codes)}
      <h2>Members of the health fund</h2>${list(members)}`,
    );
    app.get('/people', async (_request, reply) => reply.type('text/html').send(text));
  },
};
