import { installations } from '../content/installations.ts';

/** The name of an organisation beside a small mark; "app" is Velnora's own. It stands on night scenes. */
export function drawLogo(alias: string): string {
  const title = installations.find((entry) => entry.Alias === alias)?.Title ?? 'Velnora';
  const width = 130 + title.length * 33;
  const text = title.replace(/&/g, '&amp;').replace(/</g, '&lt;');
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="120" viewBox="0 0 ${width} 120">`,
    '<circle cx="60" cy="60" r="40" fill="#f4b49a"/><circle cx="78" cy="48" r="34" fill="#2a2f72"/>',
    '<circle cx="92" cy="30" r="4" fill="#fff"/><circle cx="76" cy="52" r="3" fill="#fff"/>',
    `<text x="118" y="79" fill="#fff" font-family="Nunito, system-ui, sans-serif" font-size="56" font-weight="700"`,
    ` textLength="${width - 130}" lengthAdjust="spacingAndGlyphs">${text}</text></svg>`,
  ].join('');
}
