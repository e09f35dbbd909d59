/**
 * The hour at which a day begins, here and on the server: the one in which the fewest people go to bed or get up. Whoever
 * is up late still lives in the day before, and whoever gets up early in the new one.
 */
export const DAY_BEGIN = 4;
