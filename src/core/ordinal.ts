/** A number with its English ending: 1st, 2nd, 3rd, 11th. */
export function ordinal(number: number): string {
  const lastTwo = Math.abs(number) % 100;
  const teen = lastTwo >= 11 && lastTwo <= 13;
  return number + ((!teen && ['', 'st', 'nd', 'rd'][lastTwo % 10]) || 'th');
}

/** A number with what it counts: 1 year, 2 years. */
export function withUnit(number: number | string, unit: string): string {
  return `${number} ${unit}${Number(number) === 1 ? '' : 's'}`;
}
