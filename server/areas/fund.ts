import { LegacyApiPaths } from '../../src/core/constants/api-paths.ts';
import { fundMembers } from '../content/fund-members.ts';
import type { Fields } from '../fields.ts';
import { keepSubmission } from '../quizzes.ts';
import type { Area } from '../routing.ts';
import { open, refuse, rest } from '../routing.ts';

/** Whether somebody is a member of the partner health fund. */
export const fund: Area = {
  routes: [
    open.rest('POST', LegacyApiPaths.LOOKUP_NWH, ({ body }) => {
      const success = isMember(body);
      const errorMessage = "We couldn't find a membership with these details. Please check them against your card.";
      return { success, errorMessage: success ? '' : errorMessage };
    }),
    rest('POST', LegacyApiPaths.LINK_VELNORA_NWH, ({ account, body, store }) => {
      if (!isMember(body)) refuse('These details belong to no membership.');
      keepSubmission(store, account.uid, 'nwh-membership-details', [
        ['NwhMemberFirstName', body.text('firstName').trim()],
        ['NwhMemberDob', body.day('dateOfBirth')],
        ['NwhMemberId', body.text('membershipId').trim()],
      ]);
    }),
  ],
};

function isMember(body: Fields): boolean {
  const id = body.text('membershipId').trim();
  const name = body.text('firstName').trim().toLowerCase();
  const day = body.day('dateOfBirth');
  return fundMembers.some((member) => {
    return member.membershipId === id && member.firstName.toLowerCase() === name && member.dateOfBirth === day;
  });
}
