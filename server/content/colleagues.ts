/** Somebody at work who has no account here, and does a little every day. */
interface Colleague {
  department: string;
  /** The points that they have when the data folder is made, and earn a day. */
  first: number;
  daily: number;
}

const team = (department: string, ...points: [first: number, daily: number][]): Colleague[] =>
  points.map(([first, daily]) => ({ department, first, daily }));

/** The colleagues by their organisation's alias. */
export const colleagues: Record<string, Colleague[]> = {
  harbour: [
    ...team('Sales', [10, 2], [30, 3], [40, 1], [60, 4], [90, 2], [140, 3]),
    ...team('Design', [20, 2], [70, 5], [110, 1], [190, 2]),
    ...team('Workshop', [0, 3], [40, 2], [50, 6], [80, 1], [120, 4], [160, 2], [210, 3]),
    ...team('People and Culture', [60, 2], [150, 3], [260, 1]),
  ],
  lantern: team('', [30, 6], [60, 14], [90, 8], [110, 11], [140, 5], [180, 12], [220, 9], [260, 4], [300, 10]),
};
