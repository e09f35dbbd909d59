/** A challenge that an organisation runs for its people. */
export interface Challenge {
  Id: number;
  /** The organisation's alias. */
  organisation: string;
  Title: string;
  /** The first day, or "next Monday" for the one to come. */
  starts: string;
  /** The points that everybody together aims for. */
  GoalPoints: number;
}

export const challenges: Challenge[] = [
  { Id: 1, organisation: 'lantern', Title: 'Lights out by eleven', starts: 'next Monday', GoalPoints: 5000 },
  { Id: 2, organisation: 'harbour', Title: 'The quiet hour', starts: '2026-09-07', GoalPoints: 2000 },
  { Id: 3, organisation: 'juniper', Title: 'Early birds', starts: 'next Monday', GoalPoints: 5000 },
];
