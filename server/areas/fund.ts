/*
 * Compares membership details with a fixed list of fund members and, when asked to link them,
 * keeps them with the person's account. The open lookup gives a yes or no with a message and
 * stores nothing; the link checks again for itself before it stores. Seeding passes matching
 * sample accounts through the same storing function, so their entries have the same form.
 */
import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { fundMembers } from '../content/fund-members.ts';
import type { Fields } from '../fields.ts';
import { refuse } from '../refusal.ts';
import type { Area } from '../routing.ts';
import { open, rest } from '../routing.ts';
import { sampleAccounts } from '../rules/people.ts';
import { keepSubmission } from '../rules/quizzes.ts';
import type { Person } from '../store.ts';

/** Whether somebody is a member of the partner health fund. */
export const fund: Area = {
  routes: [
    open.rest('POST', LegacyApiPaths.LOOKUP_NWH, ({ body }) => {
      const success = isMember(body);
      const errorMessage = "We couldn't find a membership with these details. Please check them against your card.";
      return { success, errorMessage: success ? '' : errorMessage };
    }),
    rest('POST', LegacyApiPaths.LINK_VELNORA_NWH, (call) => {
      const { body } = call;
      if (!isMember(body)) refuse('We found no membership with these details.');
      keepMember(call, {
        firstName: body.text('firstName').trim(),
        dateOfBirth: body.day('dateOfBirth'),
        membershipId: body.text('membershipId').trim(),
      });
    }),
  ],

  seed({ store }) {
    for (const account of sampleAccounts(store)) {
      // The address alone decides here: it has to be the member's first name in lower case at the
      // fund's sample domain.
      const member = fundMembers.find(({ firstName }) => account.email === `${firstName.toLowerCase()}@nwh.example`);
      if (member) keepMember({ store, account }, member);
    }
  },
};

function keepMember(person: Person, member: (typeof fundMembers)[number]): void {
  keepSubmission(person, 'nwh-membership-details', [
    ['NwhMemberFirstName', member.firstName],
    ['NwhMemberDob', member.dateOfBirth],
    ['NwhMemberId', member.membershipId],
  ]);
}

/**
 * All three details have to fit the same member. Upper and lower case count in the membership
 * number but not in the name, and spaces around either are dropped.
 */
function isMember(body: Fields): boolean {
  const id = body.text('membershipId').trim();
  const name = body.text('firstName').trim().toLowerCase();
  const day = body.day('dateOfBirth');
  return fundMembers.some((member) => {
    return member.membershipId === id && member.firstName.toLowerCase() === name && member.dateOfBirth === day;
  });
}
