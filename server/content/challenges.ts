/** A challenge that an organisation runs for its people. */
export interface Challenge {
  Id: number;
  /** The organisation's alias. */
  organisation: string;
  Title: string;
  /** How many weeks after the first Monday of the data folder it begins, and how many it lasts; or "every month" anew. */
  runs: [from: number, weeks: number] | 'every month';
  /** The points that everybody together aims for. */
  GoalPoints: number;
}

export const challenges: Challenge[] = [
  { Id: 1, organisation: 'lantern', Title: 'Lights out by eleven', runs: [0, 1], GoalPoints: 600 },
  { Id: 2, organisation: 'harbour', Title: 'The quiet hour', runs: 'every month', GoalPoints: 1800 },
  { Id: 3, organisation: 'juniper', Title: 'Early birds', runs: [-5, 4], GoalPoints: 5000 },
];
