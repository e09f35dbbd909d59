import { model, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';

/** The person's place on one board. */
export class LeaderboardRank extends model({
  /** The group that the board ranks. */
  Title: text,
  /** How many are ranked. */
  Pool: number,
  /** 1 is first. */
  Rank: number,
}) {}

function rank(record: unknown): LeaderboardRank | null {
  if (!record) return null;
  const place = new LeaderboardRank();
  place.populate(record as ServerRecord);
  return place;
}

/** The challenge that the person's workplace runs, and how far everybody has come together. */
export class ChallengeLeaderboard extends model({
  Title: text,
  TotalPoints: number,
  GoalPoints: number,
  LeaderboardOverall: rank,
  LeaderboardDepartment: rank,
}) {}
