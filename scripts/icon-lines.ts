import { readFileSync } from 'node:fs';

/** The paths of an icon of the package, without the picture around them. */
export function iconLines(name: string): string {
  const file = new URL(`../node_modules/@tabler/icons/icons/outline/${name}.svg`, import.meta.url);
  return readFileSync(file, 'utf8').match(/<path d=[^>]+>/g)!.join('');
}
