/** A number with its English ending: 1st, 2nd, 3rd, 11th. */
export function ordinal(number: number): string {
  const lastTwo = Math.abs(number) % 100;
  const teen = lastTwo >= 11 && lastTwo <= 13;
  return number + ((!teen && ['', 'st', 'nd', 'rd'][lastTwo % 10]) || 'th');
}
