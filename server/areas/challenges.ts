import { RestApiPaths } from '../../src/core/constants/api-paths.ts';
import type { Challenge } from '../content/challenges.ts';
import { challenges as content } from '../content/challenges.ts';
import { installationByAlias } from '../installations.ts';
import type { Area, Call } from '../routing.ts';
import { refuse, rest } from '../routing.ts';
import { dayText } from '../store.ts';

/** The challenges of a person's workplace. */
export const challenges: Area = {
  routes: [
    rest('GET', RestApiPaths.GET_CHALLENGES, (call) =>
      openChallenges(call).map(({ Id, Title, starts }) => ({ Id, Title, startDate: startDay(starts) })),
    ),
    rest('POST', RestApiPaths.JOIN_CHALLENGE, (call) => {
      const joined = openChallenges(call).find(({ Id }) => Id === call.body.number('id'));
      if (!joined) refuse('This challenge is not open to you.');
      call.account.record.Challenge = { Id: joined.Id, Title: joined.Title, StartDate: startDay(joined.starts) };
      call.store.saveAccount(call.account);
    }),
    rest('DELETE', RestApiPaths.DELETE_CHALLENGE, (call) => {
      call.account.record.Challenge = null;
      call.store.saveAccount(call.account);
    }),
  ],
};

function openChallenges({ region, account }: Call): Challenge[] {
  return content.filter(({ organisation }) => installationByAlias(region, organisation)?.CID === account.cid);
}

function startDay(starts: Challenge['starts']): string {
  if (starts !== 'next Monday') return starts;
  const day = new Date();
  day.setDate(day.getDate() + ((8 - day.getDay()) % 7 || 7));
  return dayText(day);
}
