/** The pictures of the intro slides: the coach under a sky that goes from deep night towards morning. */
import { diceOf } from '../../server/pictures/dice.ts';
import { EXTRAS, moon, type Mood } from './moon.ts';

const WIDTH = 390;
const HEIGHT = 560;

/** The sky from the first slide to the last, as the page behind goes on with it below. */
const NIGHT = ['#0a1033', '#1b2360', '#363979'];
const DAWN = ['#27357f', '#4a4d9c', '#6e599d'];

function mix(from: string, to: string, part: number): string {
  const channel = (colour: string, i: number) => parseInt(colour.slice(1 + 2 * i, 3 + 2 * i), 16);
  return `rgb(${[0, 1, 2].map((i) => Math.round(channel(from, i) * (1 - part) + channel(to, i) * part)).join()})`;
}

/** The same sky on every slide, with fewer stars towards morning. */
function stars(count: number): string {
  const dice = diceOf('winter night');
  return Array.from({ length: count }, (_, i) => {
    const [x, y] = [dice() * WIDTH, dice() * 330];
    return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${(0.8 + (i % 3) * 0.5).toFixed(1)}" opacity="${0.4 + (i % 4) * 0.15}"/>`;
  }).join('');
}

/** One slide's picture: the coach, and what floats around him. */
function cover(index: number, mood: Mood, around: string): string {
  const [top, middle, low] = NIGHT.map((colour, i) => mix(colour, DAWN[i]!, index / 6));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset=".69" stop-color="${middle}"/><stop offset="1" stop-color="${low}"/></linearGradient>
    <radialGradient id="glow"><stop offset=".4" stop-color="#ffe9c4" stop-opacity=".3"/><stop offset="1" stop-color="#ffe9c4" stop-opacity="0"/></radialGradient></defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/><g fill="#fff">${stars(46 - 5 * index)}</g>
    <circle cx="195" cy="268" r="190" fill="url(#glow)"/>
    <g transform="translate(67 132) scale(1.07)">${moon(mood)}</g>${around}</svg>`;
}

const cloud = (x: number, y: number, size: number, opacity = 0.9) =>
  `<path transform="translate(${x} ${y}) scale(${size})" opacity="${opacity}" fill="#c9cdec" d="M20 50a18 18 0 0 1 2-36 26 26 0 0 1 49-5 21 21 0 0 1 18 41Z"/>`;

const card = (x: number, y: number, width: number, height: number, content: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect x="2" y="6" width="${width}" height="${height}" rx="14" fill="#070b26" opacity=".25"/><rect width="${width}" height="${height}" rx="14" fill="#fff"/>${content}</g>`;

const tile = (x: number, y: number, icon: string, colour: string, turn = 0) =>
  card(x, y, 62, 62, `<rect width="62" height="62" rx="14" fill="${colour}"/><g transform="translate(13 13) scale(1.5)" fill="none" stroke="#fff" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round">${icon}</g>`, turn);

const bubble = (x: number, y: number, width: number, own: boolean) =>
  `<g transform="translate(${x} ${y})"><rect width="${width}" height="44" rx="18" fill="${own ? '#fff' : '#8a87cf'}"/><path d="${own ? `M${width - 18} 44h18V26Z` : 'M18 44H0V26Z'}" fill="${own ? '#fff' : '#8a87cf'}"/>
    <path d="M16 17h${width - 36}M16 28h${width - 58}" stroke="${own ? '#8990b0' : '#e9e8fa'}" stroke-width="5" stroke-linecap="round"/></g>`;

const beside = (extra: string) => `<g transform="translate(67 132) scale(1.07)">${extra}</g>`;

/** The slides' pictures by file name; `icon` gives the lines of a named icon. */
export function introCovers(icon: (name: string) => string): Record<string, string> {
  return {
    'intro-3': cover(0, 'asleep', beside(EXTRAS.zzz) + cloud(18, 330, 1.1, 0.5) + cloud(286, 372, 0.9, 0.4)),
    'intro-4': cover(1, 'puzzled', beside(EXTRAS.question) + cloud(4, 320, 1.3) + cloud(268, 350, 1.15) +
      `<path d="m40 400-8 20m34-20-8 20m34-20-8 20M300 424l-8 20m34-20-8 20m34-20-8 20" stroke="#9fb6e8" stroke-width="4" stroke-linecap="round"/>`),
    'intro-1': cover(2, 'looking', beside(EXTRAS.sparkles)),
    'intro-01': cover(3, 'calm', bubble(26, 76, 150, false) + bubble(214, 128, 140, true) + bubble(40, 396, 130, false) + bubble(226, 372, 118, true)),
    'intro-02': cover(4, 'happy', card(228, 316, 128, 150,
      `<circle cx="64" cy="50" r="28" fill="none" stroke="#e2e6f2" stroke-width="10"/><path d="M64 22a28 28 0 1 1-27 20" fill="none" stroke="#2aa2a8" stroke-width="10" stroke-linecap="round"/>
       <path d="M22 100h84M22 114h60M22 128h72" stroke="#c9cdec" stroke-width="6" stroke-linecap="round"/>`, 6)),
    'intro-03': cover(5, 'calm', tile(26, 96, icon('player-play'), '#7a6aa6', -8) + tile(294, 86, icon('book-2'), '#2aa2a8', 7) +
      tile(30, 372, icon('bulb'), '#d8874f', 6) + tile(292, 364, icon('check'), '#17882b', -7)),
    'intro-04': cover(6, 'happy', tile(22, 104, icon('headphones'), '#3d3f86', -8) + tile(164, 50, icon('meditation'), '#2aa2a8') + tile(302, 100, icon('candle'), '#d8874f', 8) +
      tile(28, 374, icon('notes'), '#7a6aa6', 7) + tile(294, 368, icon('wave-sine'), '#157a80', -7)),
  };
}
