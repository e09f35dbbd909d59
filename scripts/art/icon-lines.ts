import { readFileSync } from 'node:fs';

/** What the package has no icon for. */
const DRAWN: Record<string, string> = {
  meditation:
    '<path d="M10 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0" /><path d="M4 15l3.5 -1.5l1.5 -3q1 -1 3 -1t3 1l1.5 3l3.5 1.5" />' +
    '<path d="M9.5 13v3.5q-4.5 .5 -4.5 2t2 1.5h10q2 0 2 -1.5t-4.5 -2v-3.5" />',
};

/** The paths of an icon, without the picture around them. */
export function iconLines(name: string): string {
  if (DRAWN[name]) return DRAWN[name];
  const file = new URL(`../../node_modules/@tabler/icons/icons/outline/${name}.svg`, import.meta.url);
  return readFileSync(file, 'utf8').match(/<path d=[^>]+>/g)!.join('');
}
