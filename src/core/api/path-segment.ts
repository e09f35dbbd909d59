/** Outside text as one segment of a path: it can neither add segments nor climb out of its own. */
export function toPathSegment(text: string): string {
  // Browsers follow "." and ".." even when their dots are encoded, but not when they are encoded twice.
  return /^\.{1,2}$/.test(text) ? text.replaceAll('.', '%252E') : encodeURIComponent(text);
}
