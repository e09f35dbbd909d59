/*
 * Turns a name into a line icon, either alone or in white on a coloured square. Both drawing
 * functions go through `readIcon`, which settles on one file of the icon package and returns its
 * SVG text; they then edit that text or lift the paths out of it. The edits look for exact
 * attribute texts, so they depend on how the package writes its files. The word tables are
 * searched from the top, so their order decides when several entries fit.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Dice } from './dice.ts';

const folder = join(import.meta.dirname, '../../node_modules/@tabler/icons/icons/outline');
/**
 * Read once when the module loads, so a package folder that cannot be read stops the import, not a
 * later drawing.
 */
const available = new Set(readdirSync(folder).map((file) => file.replace('.svg', '')));

/** Which icon of the package stands for a name that is not one of its own. The first that fits wins. */
const meanings: [words: RegExp, icon: string][] = [
  [/snor|apnoea/, 'lungs'],
  [/insomnia/, 'eye'],
  [/mental-health/, 'brain'],
  [/trips/, 'wave-sine'],
  [/jolt/, 'stairs'],
  [/dreams/, 'ghost'],
  [/feet/, 'sock'],
  [/^hot/, 'temperature'],
  [/-cold/, 'mood-sick'],
  [/sore-back/, 'pillow'],
  [/home-at-two/, 'confetti'],
  [/clocks/, 'clock'],
  [/noise/, 'ear'],
  [/jet-lag/, 'plane'],
  [/breakfast/, 'mug'],
  [/bathroom/, 'droplet'],
  [/waking/, 'eye'],
  [/bad-night/, 'battery-1'],
  [/sunday/, 'calendar'],
  [/hours|through-life/, 'hourglass'],
  [/older/, 'cake'],
  [/breath|relax|calm/, 'wind'],
  [/awake/, 'zzz-off'],
  [/sleep-?apps|screen|device|phone/, 'device-mobile-off'],
  [/bed|in-bed/, 'bed'],
  [/get-up|wake|morning/, 'sunrise'],
  [/wind-down|evening/, 'sunset-2'],
  [/day|light|sad/, 'sun'],
  [/anxi|worr|thought|stress|mind/, 'cloud-storm'],
  [/depress|mood|mental|phq/, 'mood-smile'],
  [/energy/, 'bolt'],
  [/focus|goal|target/, 'target'],
  [/routine|habit/, 'repeat'],
  [/caffeine|coffee|tea/, 'coffee'],
  [/alcohol|drink|consume/, 'glass-off'],
  [/food|eat|meal/, 'salad'],
  [/exercise|move|walk/, 'walk'],
  [/work|shift|company/, 'briefcase'],
  [/child|baby|famil/, 'baby-carriage'],
  [/environment|bedroom|home/, 'home-2'],
  [/legs|rls/, 'shoe'],
  [/wearable|watch|vital|track|fitbit|band/, 'device-watch'],
  [/ring/, 'circle-dashed'],
  [/mat\b/, 'bed-flat'],
  [/kit/, 'heartbeat'],
  [/password/, 'lock'],
  [/code/, 'ticket'],
  [/check-?in|diary|log/, 'calendar-check'],
  [/quiz|question/, 'help-circle'],
  [/learn|lesson|library|read|course|program/, 'book'],
  [/report|result|overview|score|efficiency/, 'chart-donut-2'],
  [/improve|strong/, 'trending-up'],
  [/attention|concern|risk|high/, 'alert-triangle'],
  [/no-change/, 'equal'],
  [/team|partner|friend/, 'users'],
  [/talk|talvio/, 'message-circle'],
  [/notification|remind/, 'bell'],
  [/sleep|nap/, 'zzz'],
  [/audio|sound|music|meditation/, 'headphones'],
];

/** The colours that a small picture stands on, by what it is about. */
const grounds = [
  { words: /morning|dawn|sun|light|energy/, colours: ['#dc8a76', '#a4506f'] },
  { words: /coffee|caffeine|food|meal|alcohol|drink/, colours: ['#b98058', '#7d4a3c'] },
  { words: /rain|sea|water|breath|relax|apnoea|calm/, colours: ['#4593a8', '#1f5a78'] },
  { words: /walk|exercise|move|habit|watch|diary/, colours: ['#5a9585', '#275c5c'] },
] as const;
/**
 * Light and deep colour for names that fit none of the grounds.
 */
const nights = [['#7a6aa6', '#3d3f86'], ['#5f74b8', '#2b3a7c'], ['#94659c', '#553774']] as const;

/** What changed between two assessments is told by colours too. */
const tones = new Map([['improvement', '#17882b'], ['need-attention', '#d23b3b'], ['no-change', '#a86400']]);

/**
 * A line icon for a name: the package's own, or one of what it means. It is white at night and for names that end in
 * "-reverse".
 */
export function drawIcon(name: string, isNight = false): string {
  // `need-attention-reverse` is looked up as `need-attention` and comes out white instead of red.
  const plain = name.replace(/-reverse$/, '');
  // A tone needs the whole name: `improvement` turns green, while `sleep-improvement` keeps the
  // default colour.
  const colour = isNight || name !== plain ? '#ffffff' : (tones.get(plain) ?? '#157a80');
  return readIcon(plain)
    .replace('currentColor', colour)
    .replace('width="24"', 'width="96"')
    .replace('height="24"', 'height="96"')
    .replace('stroke-width="2"', 'stroke-width="1.6"');
}

/** What a small picture stands for, in white on the colours of an hour. */
export function drawSubject(name: string, dice: Dice): string {
  // `morning-coffee` gets the morning colours, since that ground is tested before coffee. The dice
  // are thrown only when no ground fits.
  const [light, deep] = grounds.find(({ words }) => words.test(name))?.colours ?? nights[Math.floor(dice() * nights.length)];
  // The icon's 24 units grow by 1.42 to about 34, and a shift of 19 centres them in 72. Only the
  // path elements are taken over, so colour and line width come from the group around them, and
  // the icon must have at least one path.
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 72 72">',
    `<defs><linearGradient id="g" x2=".6" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>`,
    '<rect width="72" height="72" fill="url(#g)"/>',
    '<g transform="translate(19 19) scale(1.42)" fill="none" stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">',
    `${readIcon(name).match(/<path d=[^>]+>/g)!.join('')}</g></svg>`,
  ].join('');
}

function readIcon(name: string): string {
  const meaning = meanings.find(([words]) => words.test(name))?.[1];
  // The full name is tried first, then its meaning, then its single words. Without an icon of its
  // own, `deep-sleep` becomes `zzz` by its meaning. Only names found in `available` reach the file
  // path, and `moon-stars` serves when none is found.
  const icon = [name, meaning ?? '', ...name.split(/[-_]/)].find((entry) => available.has(entry)) ?? 'moon-stars';
  return readFileSync(join(folder, `${icon}.svg`), 'utf8');
}
