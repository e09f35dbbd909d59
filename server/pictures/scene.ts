import type { Dice } from './dice.ts';

interface Mood {
  words: RegExp;
  /** The sky from top to horizon, then the land from far to near. */
  sky: [string, string, string];
  land: [string, string, string];
  light: string;
  water?: boolean;
  rain?: boolean;
  trees?: boolean;
}

const moods: Mood[] = [
  {
    words: /morning|wake|dawn|sun|light|energy|get-up|after-bed|day\b/,
    sky: ['#33407f', '#a77fa8', '#f7c8a0'],
    land: ['#7a6a9c', '#4d4a80', '#2c2f60'],
    light: '#fff1cf',
  },
  {
    words: /sea|ocean|wave|water|breath|relax|calm|float|beach|lake/,
    sky: ['#0b1a3d', '#1f4a74', '#6fa7b8'],
    land: ['#28597c', '#173f62', '#0c2747'],
    light: '#e9f6f4',
    water: true,
  },
  {
    words: /forest|wood|tree|nature|walk|exercise|move|habit|garden/,
    sky: ['#0c1f33', '#1f4a52', '#86b39a'],
    land: ['#24544f', '#163d3c', '#0b2628'],
    light: '#f3f7da',
    trees: true,
  },
  {
    words: /rain|storm|worry|stress|anxi|mood|depress|thought|mind/,
    sky: ['#171a3a', '#3a3f74', '#8189b8'],
    land: ['#3c4278', '#282d5c', '#171b40'],
    light: '#dfe3ff',
    rain: true,
  },
  {
    words: /warm|sofa|wind-down|evening|routine|read|food|coffee|caffeine|alcohol|report|goal/,
    sky: ['#1d1a4a', '#6a4a86', '#eda58c'],
    land: ['#5a4380', '#38306a', '#1e1c4a'],
    light: '#ffe3c4',
  },
];

/** What a name that says nothing gets. */
const nights: Mood[] = [
  {
    words: /./,
    sky: ['#0a1033', '#2a2f72', '#7a6aa6'],
    land: ['#2b2f6b', '#171d50', '#0a0f30'],
    light: '#fdf6e3',
  },
  {
    words: /./,
    sky: ['#0b1733', '#1f3f74', '#6f9cc0'],
    land: ['#27497c', '#173058', '#0a1a38'],
    light: '#eef6ff',
  },
  {
    words: /./,
    sky: ['#1a1140', '#4a2f78', '#c98fae'],
    land: ['#4b3478', '#2e2058', '#170f36'],
    light: '#ffe9dc',
  },
];

/** A calm landscape at a quiet hour, in the colours that the name suggests. */
export function drawScene(name: string, dice: Dice): string {
  const mood = moods.find(({ words }) => words.test(name.replace(/^.*?\//, ''))) ?? nights[Math.floor(dice() * nights.length)];
  const [top, middle, low] = mood.sky;
  // Where neither a wide nor a high cut of the picture cuts it: in the middle, or to a side that a high one leaves out.
  const place = dice();
  const isHigh = /^(cover|coach)\/|cover-full/.test(name);
  const x = isHigh ? 500 + place * 200 : (place < 0.5 ? 250 : 850) + ((place * 200) % 100);
  const moon = { x, y: 265 + dice() * 40, size: 34 + dice() * 26 };
  const stars = Array.from({ length: 46 }, () => {
    const size = (0.8 + dice() * 1.9).toFixed(1);
    const opacity = (0.25 + dice() * 0.65).toFixed(2);
    return `<circle cx="${round(dice() * 1200)}" cy="${round(dice() * 400)}" r="${size}" opacity="${opacity}"/>`;
  });
  const hills = mood.land.map((colour, index) => {
    const height = 500 + index * 90;
    return `<path d="${ridge(height, mood.water && index ? 8 : 78 - index * 14, dice)}" fill="${colour}"/>`;
  });
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800" viewBox="0 0 1200 800"',
    ' preserveAspectRatio="xMidYMid slice">',
    `<defs><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/>`,
    `<stop offset=".5" stop-color="${middle}"/><stop offset=".85" stop-color="${low}"/></linearGradient>`,
    `<radialGradient id="g"><stop offset="0" stop-color="${mood.light}" stop-opacity=".45"/>`,
    `<stop offset="1" stop-color="${mood.light}" stop-opacity="0"/></radialGradient></defs>`,
    '<rect width="1200" height="800" fill="url(#s)"/>',
    `<g fill="#fff">${stars.join('')}</g>`,
    `<circle cx="${round(moon.x)}" cy="${round(moon.y)}" r="${round(moon.size * 4.5)}" fill="url(#g)"/>`,
    `<circle cx="${round(moon.x)}" cy="${round(moon.y)}" r="${round(moon.size)}" fill="${mood.light}"/>`,
    hills[0],
    mood.water ? glitter(moon.x, mood.light, dice) : '',
    hills[1],
    mood.trees ? trees(mood.land[2], dice) : '',
    hills[2],
    mood.rain ? rain(dice) : '',
    '</svg>',
  ].join('');
}

/** A rolling line from left to right, closed along the bottom. */
function ridge(height: number, rise: number, dice: Dice): string {
  const steps = 5;
  const width = 1200 / steps;
  let path = `M0 800V${round(height - dice() * rise)}`;
  for (let step = 0; step < steps; step++) {
    const x = step * width;
    const peak = round(height - dice() * rise * 2);
    path += `C${round(x + width * 0.35)} ${peak} ${round(x + width * 0.65)} ${peak} ${x + width} `;
    path += round(height - dice() * rise);
  }
  return `${path}V800Z`;
}

function glitter(x: number, colour: string, dice: Dice): string {
  const lines = Array.from({ length: 14 }, (_, index) => {
    const width = 30 + dice() * 90;
    return `<rect x="${round(x - width / 2 + dice() * 40 - 20)}" y="${520 + index * 18}" width="${round(width)}" height="3" rx="1.5"/>`;
  });
  return `<g fill="${colour}" opacity=".4">${lines.join('')}</g>`;
}

function trees(colour: string, dice: Dice): string {
  const shapes = Array.from({ length: 26 }, () => {
    const x = dice() * 1200;
    const height = 60 + dice() * 110;
    const width = height * 0.32;
    const foot = 700;
    return `M${round(x - width)} ${foot}L${round(x)} ${round(foot - height - 60)}L${round(x + width)} ${foot}Z`;
  });
  return `<path d="${shapes.join('')}" fill="${colour}"/>`;
}

function rain(dice: Dice): string {
  const drops = Array.from({ length: 60 }, () => `M${round(dice() * 1240)} ${round(dice() * 760)}l-9 34`);
  return `<path d="${drops.join('')}" stroke="#fff" stroke-width="1.6" stroke-linecap="round" opacity=".22"/>`;
}

function round(value: number): number {
  return Math.round(value);
}
