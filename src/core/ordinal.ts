/** A number with its English ending: 1st, 2nd, 3rd, 11th. */
export function ordinal(number: number): string {
  const lastTwo = Math.abs(number) % 100;
  const teen = lastTwo >= 11 && lastTwo <= 13;
  return number + ((!teen && ['', 'st', 'nd', 'rd'][lastTwo % 10]) || 'th');
}

/** Some days as whole weeks, or in days within the first week: 6 weeks, 1 week, 3 days. */
export function inWeeks(days: number): string {
  const weeks = Math.floor(days / 7);
  return weeks ? withUnit(weeks, 'week') : withUnit(days, 'day');
}

/** A number with what it counts: 1 year, 2 years. */
export function withUnit(number: number | string, unit: string): string {
  return `${number} ${unit}${Number(number) === 1 ? '' : 's'}`;
}
