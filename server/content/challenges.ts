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
  /** Colleagues without an account here, by department: the points that each began with, and earns a day. */
  others?: Record<string, [first: number, daily: number][]>;
}

export const challenges: Challenge[] = [
  { Id: 1, organisation: 'lantern', Title: 'Lights out by eleven', starts: 'next Monday', GoalPoints: 5000 },
  {
    Id: 2,
    organisation: 'harbour',
    Title: 'The quiet hour',
    starts: 'this month',
    GoalPoints: 4000,
    others: {
      Sales: [[10, 2], [30, 3], [40, 1], [60, 4], [90, 2], [140, 3]],
      Design: [[20, 2], [70, 5], [110, 1], [190, 2]],
      Workshop: [[0, 3], [40, 2], [50, 6], [80, 1], [120, 4], [160, 2], [210, 3]],
      'People and Culture': [[60, 2], [150, 3], [260, 1]],
    },
  },
  { Id: 3, organisation: 'juniper', Title: 'Early birds', starts: 'next Monday', GoalPoints: 5000 },
];
