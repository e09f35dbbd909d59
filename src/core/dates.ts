/** The local day that a text like "2024-03-15" or "2024-03-15T00:00:00" names, at its first moment. */
export function localDay(text: string): Date {
  const [year, month, day] = text.slice(0, 10).split('-').map(Number);
  return new Date(year, month - 1, day);
}
