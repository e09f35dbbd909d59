import type { Dice } from './draw.ts';

interface Glyph {
  words: RegExp;
  path: string;
}

/** Line drawings on a field of 24 by 24. */
const glyphs: Glyph[] = [
  { words: /bed|sleep(?!-info)|nap|insomnia/, path: 'M3 7v11M3 14h18v4M21 14v-2a3 3 0 0 0-3-3h-7v5M7 11.5a1.5 1.5 0 1 0 0-.1' },
  { words: /sun|morning|wake|get-up|light|day|energy/, path: 'M12 8a4 4 0 1 0 .1 0M12 2v2M12 20v2M2 12h2M20 12h2M5 5l1.4 1.4M17.6 17.6L19 19M19 5l-1.4 1.4M6.4 17.6L5 19' },
  { words: /heart|mood|health|apnoea|breath|anxi|depress|mental/, path: 'M12 20l-7.5-7.4a5 5 0 1 1 7.5-6.6a5 5 0 1 1 7.5 6.6Z' },
  { words: /goal|focus|target|score|overview/, path: 'M12 3a9 9 0 1 0 .1 0M12 7.5a4.5 4.5 0 1 0 .1 0M12 11.5a.5.5 0 1 0 .1 0' },
  { words: /refresh|sync|routine|habit/, path: 'M20 11a8 8 0 0 0-15-3M4 4v4h4M4 13a8 8 0 0 0 15 3M20 20v-4h-4' },
  { words: /book|learn|read|library|lesson|report/, path: 'M4 5c3-1 6-1 8 1c2-2 5-2 8-1v13c-3-1-6-1-8 1c-2-2-5-2-8-1ZM12 6v13' },
  { words: /wearable|watch|vital|ring|track/, path: 'M8 7h8v10H8ZM9 7l.7-4h4.6L15 7M9 17l.7 4h4.6l.7-4M12 10v2l1.2 1' },
  { words: /coffee|caffeine|food|drink|alcohol/, path: 'M4 9h12v6a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4ZM16 10h2a2.5 2.5 0 0 1 0 5h-2M8 3v3M12 3v3' },
  { words: /phone|screen|device/, path: 'M7 3h10v18H7ZM11 18h2' },
  { words: /exercise|walk|move|work|shift/, path: 'M13 4a1 1 0 1 0 .1 0M7 21l3-4M16 21l-2-4l-3-3l1-6M6 12l2-3l4-1l3 3l3 1' },
  { words: /improvement|strong|up/, path: 'M4 17l6-6l4 4l6-8M14 7h6v6' },
  { words: /attention|concern|high|risk/, path: 'M12 4l9 16H3ZM12 10v4M12 17v.1' },
];

const moon = 'M12 3a6.5 6.5 0 0 0 8.6 8.9A9 9 0 1 1 12 3ZM17 4v3M15.5 5.5h3';

/** A line drawing of what the name means, the moon where it says nothing; light for names ending in "-reverse". */
export function drawIcon(name: string, dice: Dice): string {
  const path = glyphs.find(({ words }) => words.test(name))?.path ?? moon;
  const colour = name.endsWith('-reverse') ? '#ffffff' : ['#157a80', '#3d3f86', '#2a5f9e'][Math.floor(dice() * 3)];
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 24 24" fill="none"',
    ` stroke="${colour}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>`,
  ].join('');
}
