import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(import.meta.dirname, '../../node_modules/@tabler/icons/icons/outline');
const available = new Set(readdirSync(folder).map((file) => file.replace('.svg', '')));

/** Which icon of the package stands for a name that is not one of its own. The first that fits wins. */
const meanings: [words: RegExp, icon: string][] = [
  [/apnoea|breath|relax|calm/, 'wind'],
  [/insomnia|awake/, 'zzz-off'],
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
  [/notification|remind/, 'bell'],
  [/sleep|nap/, 'zzz'],
  [/audio|sound|music|meditation/, 'headphones'],
];

/**
 * A line icon for a name: the package's own, or one of what it means. It is white at night and for names that end in
 * "-reverse".
 */
export function drawIcon(name: string, isNight = false): string {
  const plain = name.replace(/-reverse$/, '');
  const meaning = meanings.find(([words]) => words.test(plain))?.[1];
  const icon = [plain, meaning ?? '', ...plain.split(/[-_]/)].find((entry) => available.has(entry)) ?? 'moon-stars';
  const colour = isNight || name !== plain ? '#ffffff' : '#157a80';
  return readFileSync(join(folder, `${icon}.svg`), 'utf8')
    .replace('currentColor', colour)
    .replace('width="24"', 'width="96"')
    .replace('height="24"', 'height="96"')
    .replace('stroke-width="2"', 'stroke-width="1.6"');
}
