import { model, number, one, text } from '../../core/models/model';

/** The person's place on one board. */
export class LeaderboardRank extends model({
  /** The group that the board ranks. */
  Title: text,
  /** How many are ranked. */
  Pool: number,
  /** 1 is first. */
  Rank: number,
}) {}

/** The challenge that the person's workplace runs, and how far everybody has come together. */
export class ChallengeLeaderboard extends model({
  Title: text,
  TotalPoints: number,
  GoalPoints: number,
  LeaderboardOverall: one(LeaderboardRank),
  LeaderboardDepartment: one(LeaderboardRank),
}) {}
