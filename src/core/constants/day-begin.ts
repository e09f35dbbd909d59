/** The hour at which a day begins, here and on the server. Whoever is up late still lives in the one before. */
export const DAY_BEGIN = 5;
