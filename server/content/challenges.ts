/** A challenge that an organisation runs for its people. */
export interface Challenge {
  Id: number;
  /** The organisation's alias. */
  organisation: string;
  Title: string;
  /** "this month" began on its first day. */
  starts: 'next Monday' | 'this month';
  /** The points that everybody together aims for. */
  GoalPoints: number;
}

export const challenges: Challenge[] = [
  { Id: 1, organisation: 'lantern', Title: 'Lights out by eleven', starts: 'next Monday', GoalPoints: 5000 },
  { Id: 2, organisation: 'harbour', Title: 'The quiet hour', starts: 'this month', GoalPoints: 4000 },
  { Id: 3, organisation: 'juniper', Title: 'Early birds', starts: 'next Monday', GoalPoints: 5000 },
];
