/*
 * Draws an organisation's title beside a crescent when its alias is known; otherwise returns the
 * packaged logo with its declared size multiplied by four.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { installations } from '../content/installations.ts';

const ownLogo = join(import.meta.dirname, '../../src/assets/platform/logo-reverse.svg');

/** The name of an organisation beside a small mark, or the app's own logo. Both stand on night scenes. */
export function drawLogo(alias: string): string {
  const title = installations.find((entry) => entry.Alias === alias)?.Title;
  if (!title) return readFileSync(ownLogo, 'utf8').replace('width="124" height="32"', 'width="496" height="128"');

  // Ten letters give a width of 460: the text is fitted to 330 and, starting at 118, leaves 12
  // free on the right.
  const width = 130 + title.length * 33;
  // Ampersands go first, or the one in `&lt;` would be escaped again.
  const text = title.replace(/&/g, '&amp;').replace(/</g, '&lt;');
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="120" viewBox="0 0 ${width} 120">`,
    '<path d="M66 22A40 40 0 1 0 99 74A34 34 0 0 1 66 22Z" fill="#f4b49a"/>',
    '<circle cx="88" cy="32" r="4" fill="#fff"/><circle cx="78" cy="50" r="3" fill="#fff"/>',
    `<text x="118" y="79" fill="#fff" font-family="Nunito, system-ui, sans-serif" font-size="56" font-weight="700"`,
    ` textLength="${width - 130}" lengthAdjust="spacingAndGlyphs">${text}</text></svg>`,
  ].join('');
}
