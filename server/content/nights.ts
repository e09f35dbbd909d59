/** A night of somebody's diary. */
export interface Night {
  bed: string;
  up: string;
  /** Minutes until asleep, and minutes awake after that. */
  awake: [before: number, during: number];
  /** The rating from 2 to 10, and how the day felt, from 0 (energetic) to 3 (exhausted). */
  told: [rating: number, feel: number];
  nap?: [from: string, to: string];
}

const night = (bed: string, up: string, awake: Night['awake'], told: Night['told'], nap?: Night['nap']): Night => {
  return { bed, up, awake, told, ...(nap && { nap }) };
};

/**
 * Four weeks that get better, the latest first. Each begins with the night to Sunday, as weekdays are numbered, and a day
 * that was forgotten is null.
 */
export const nights: (Night | null)[][] = [
  [
    night('23:35', '07:50', [15, 10], [8, 1]),
    night('22:40', '06:35', [20, 5], [8, 1]),
    night('22:30', '06:30', [10, 0], [10, 0]),
    null,
    night('22:45', '06:40', [15, 20], [6, 1]),
    night('22:35', '06:30', [10, 5], [8, 0]),
    night('23:20', '07:40', [10, 0], [10, 0]),
  ],
  [
    night('23:50', '08:05', [10, 15], [8, 1], ['14:00', '14:20']),
    night('23:05', '06:30', [35, 10], [6, 2]),
    night('22:40', '06:35', [20, 10], [8, 1]),
    night('22:45', '06:30', [15, 30], [6, 1]),
    night('22:30', '06:35', [15, 0], [8, 0]),
    night('22:50', '06:30', [20, 5], [8, 1]),
    null,
  ],
  [
    night('00:30', '08:40', [10, 25], [6, 2], ['15:10', '15:45']),
    night('23:25', '06:30', [50, 15], [4, 3]),
    night('22:55', '06:40', [30, 20], [6, 2]),
    night('23:10', '06:30', [25, 35], [4, 2]),
    night('22:40', '06:30', [20, 10], [8, 1]),
    null,
    night('23:55', '08:10', [15, 10], [8, 1]),
  ],
  [
    night('01:10', '09:05', [10, 40], [4, 2], ['16:00', '17:10']),
    night('23:50', '06:30', [70, 20], [2, 3]),
    night('23:15', '06:35', [45, 40], [4, 3]),
    night('23:30', '06:30', [40, 25], [4, 2]),
    night('22:50', '06:45', [30, 50], [4, 3], ['17:30', '18:00']),
    night('23:20', '06:30', [35, 15], [6, 2]),
    night('00:20', '08:50', [20, 30], [6, 1]),
  ],
];
