/*
 * Composes a landscape as one SVG string, painted from back to front on a field of 1200 by 800.
 * `drawScene` finds a mood by the words of the name, or lets the dice pick one, and passes its
 * colours and view to helpers that return pieces of markup. The helpers that vary their shapes
 * share one dice, so a picture depends on the order and number of throws: adding, removing or
 * moving one can change whatever is drawn after it.
 */
import type { Dice } from './dice.ts';

/** What stands in a landscape. Pictures lie beside each other, so each subject has a view of its own. */
type View = 'hills' | 'sunrise' | 'sea' | 'forest' | 'rain' | 'house' | 'city' | 'peaks';

interface Mood {
  words: RegExp;
  view: View;
  /** The sky from top to horizon, then the land from far to near. */
  sky: [string, string, string];
  /**
   * `landscape` uses the first two; the last colours the front ridge, which `drawScene` adds to
   * every view.
   */
  land: [string, string, string];
  /**
   * Colours the disc and its glow, and also lit windows, sails, snow and clouds.
   */
  light: string;
}

/**
 * The first entry that fits wins: `morning-walk` gets the sunrise, not the forest. That entry
 * takes whole words only, so `sunday` counts neither as `sun` nor as `day`.
 */
const moods: Mood[] = [
  {
    words: /\b(morning|wake-up|dawn|sun|sunrise|light|daylight|energy|get-up|after-bed|day)\b/,
    view: 'sunrise',
    sky: ['#4a5598', '#c48ea6', '#fbcf9f'],
    land: ['#8a6f9e', '#57508a', '#2f3265'],
    light: '#fff1cf',
  },
  {
    words: /sea|ocean|wave|water|breath|relax|calm-water|float|beach|lake/,
    view: 'sea',
    sky: ['#0b1a3d', '#1f4a74', '#6fa7b8'],
    land: ['#2a6184', '#163f62', '#0c2747'],
    light: '#e9f6f4',
  },
  {
    words: /forest|wood|tree|nature|walk|exercise|move|habit|garden/,
    view: 'forest',
    sky: ['#0c1f33', '#1f4a52', '#86b39a'],
    land: ['#24544f', '#163d3c', '#0b2628'],
    light: '#f3f7da',
  },
  {
    words: /\brain|storm|worry|stress|anxi|mood|depress|thought|mind\b/,
    view: 'rain',
    sky: ['#171a3a', '#3a3f74', '#8189b8'],
    land: ['#3c4278', '#282d5c', '#171b40'],
    light: '#dfe3ff',
  },
  {
    words: /city|work|shift|street|party|train\b/,
    view: 'city',
    sky: ['#0a1033', '#2c2f78', '#8a6fae'],
    land: ['#2b2f6b', '#191e52', '#0a0f30'],
    light: '#ffe0a6',
  },
  {
    words: /summit|mountain|mental|apnoea|snor|\bair\b|scan/,
    view: 'peaks',
    sky: ['#0b1733', '#274a86', '#8fb4d2'],
    land: ['#3a5a90', '#1c3a66', '#0a1a38'],
    light: '#eef6ff',
  },
  {
    words: /home|bed|warm|sofa|wind-down|evening|routine|read|food|coffee|caffeine|alcohol|report|goal|baby|insomnia|welcome/,
    view: 'house',
    sky: ['#1d1a4a', '#6a4a86', '#eda58c'],
    land: ['#5a4380', '#38306a', '#1e1c4a'],
    light: '#ffe3c4',
  },
];

/** What a name that says nothing gets. */
const nights: Mood[] = [
  {
    words: /./,
    view: 'hills',
    sky: ['#0a1033', '#2a2f72', '#7a6aa6'],
    land: ['#2b2f6b', '#171d50', '#0a0f30'],
    light: '#fdf6e3',
  },
  {
    words: /./,
    view: 'peaks',
    sky: ['#0b1733', '#1f3f74', '#6f9cc0'],
    land: ['#27497c', '#173058', '#0a1a38'],
    light: '#eef6ff',
  },
  {
    words: /./,
    view: 'house',
    sky: ['#1a1140', '#4a2f78', '#c98fae'],
    land: ['#4b3478', '#2e2058', '#170f36'],
    light: '#ffe9dc',
  },
];

/** A calm landscape at a quiet hour, in the colours that the name suggests. */
export function drawScene(name: string, dice: Dice): string {
  // This throw happens only when no mood fits, so a name that gains a mood also gets different
  // shapes.
  const mood = moodOf(name) ?? nights[Math.floor(dice() * nights.length)];
  const { view, light, land } = mood;
  const [top, middle, low] = mood.sky;
  // Where neither a wide nor a high cut of the picture cuts it: in the middle, or to a side that a high one leaves out.
  const place = dice();
  const isCover = /^cover\/|cover-full/.test(name);
  const isHigh = isCover || name.startsWith('coach/');
  // A title stands on the left, so what stands on the land goes to the right.
  const isLeft = place < 0.5 || view === 'house' || view === 'sea';
  // The remainder spreads the light over 100 units on either side: a place of 0.3 gives 250 + 60 =
  // 310, and 0.8 gives 850 + 60 = 910, or 310 where the view keeps it left.
  const wide = (isLeft ? 250 : 850) + ((place * 200) % 100);
  // A high cut loses the sides, so the distance from the middle shrinks to 28%: 310 moves to 519,
  // and `beside` then becomes 681.
  const x = round(isHigh ? 600 + (wide - 600) * 0.28 : wide);
  /** Where something stands on the land: on the other side, clear of a title; nowhere on the low tile of a meditation. */
  const beside = name.startsWith('meditations/') ? 0 : isHigh ? 1200 - x : 1080;
  // The order of this list is both the order of painting, later over earlier, and the order of the
  // throws.
  return [
    // The lower half of a cover lies behind its text, so the land begins further up.
    `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800" viewBox="0 ${isCover ? 130 : 0} 1200 800"`,
    ' preserveAspectRatio="xMidYMid slice">',
    `<defs><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/>`,
    `<stop offset=".45" stop-color="${middle}"/><stop offset=".75" stop-color="${low}"/></linearGradient>`,
    `<radialGradient id="g"><stop offset="0" stop-color="${light}" stop-opacity=".45"/>`,
    `<stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient></defs>`,
    '<rect width="1200" height="800" fill="url(#s)"/>',
    view === 'sunrise' || view === 'rain' ? '' : stars(dice),
    view === 'rain' ? '' : disc(view, x, light, dice),
    ...landscape(mood, x, beside, dice),
    `<path d="${ridge(710, 60, dice)}" fill="${land[2]}"/>`,
    view === 'rain' ? rain(dice) : '',
    '</svg>',
  ].join('');
}

/** The file's own name says more than its folders, and a "spotlight" is no light. */
function moodOf(name: string): Mood | undefined {
  // The outermost folder counts for neither text: `program/morning/lesson` gives `/morning/` and
  // `lesson`.
  const [folders, file] = [name.replace(/^[^/]*|[^/]*$/g, ''), name.replace(/.*\//, '')];
  // A text without a mood yields an empty list, which `flatMap` drops. The first entry left is
  // therefore the file's mood, else that of the folders, else undefined.
  return [file, folders.replace('spotlight', '')].flatMap((text) => moods.find(({ words }) => words.test(text)) ?? [])[0];
}

/**
 * Returns the layers between the sky and the front ridge, far ones first. A `beside` of 0 leaves
 * out the boat or the house.
 */
function landscape({ view, land: [far, near], light }: Mood, x: number, beside: number, dice: Dice): string[] {
  // Each hill costs six throws, all made in `ridge`.
  const hill = (height: number, rise: number, colour: string) => `<path d="${ridge(height, rise, dice)}" fill="${colour}"/>`;
  switch (view) {
    case 'sea':
      return [`<path d="M0 500H1200V800H0Z" fill="${far}"/>`, glitter(x, light, dice), beside ? boat(beside, near, light) : ''];
    case 'forest':
      // The near hill's line runs between 572 and 620 and is painted after the trees, so it covers
      // their feet at 620.
      return [hill(520, 80, far), trees(620, 0.8, near, dice), hill(620, 30, near)];
    case 'city':
      return [houses(640, 210, far, light, dice), houses(700, 150, near, light, dice)];
    case 'peaks':
      return [peaks(far, light, dice), hill(600, 50, near)];
    case 'house':
      return [hill(500, 70, far), hill(620, 40, near), beside ? house(beside, near, light) : ''];
    case 'rain':
      return [clouds(light, dice), hill(540, 60, far), hill(620, 50, near)];
    // Hills and sunrise share this land and differ by sky, colours and disc.
    default:
      return [hill(500, 90, far), hill(600, 70, near)];
  }
}

/** The sun on the horizon, a full moon or a crescent. */
function disc(view: View, x: number, light: string, dice: Dice): string {
  const isSun = view === 'sunrise';
  // The sun needs no throws and reaches from 344 down to 516; the far hill, painted later, starts
  // at 500 or higher and hides its lower edge.
  const y = round(isSun ? 430 : 265 + dice() * 40);
  const size = round(isSun ? 86 : 36 + dice() * 18);
  const glow = `<circle cx="${x}" cy="${y}" r="${size * 4}" fill="url(#g)"/>`;
  if (isSun || view === 'sea' || view === 'hills') return `${glow}<circle cx="${x}" cy="${y}" r="${size}" fill="${light}"/>`;
  // The two tips lie on the outer circle, since 0.35² + 0.937² is about 1. The outline takes the
  // long way round on the left and returns on a slightly smaller arc, which hollows out the right
  // side. A size of 40 gives 14, 37 and 38.
  const [side, height, inner] = [0.35, 0.937, 0.95].map((part) => round(part * size));
  const crescent = `M${x + side} ${y - height}A${size} ${size} 0 1 0 ${x + side} ${y + height}A${inner} ${inner} 0 0 1 ${x + side} ${y - height}Z`;
  return `${glow}<path d="${crescent}" fill="${light}" transform="rotate(-24 ${x} ${y})"/>`;
}

function stars(dice: Dice): string {
  // Each star takes four throws, size and opacity before its place, and stays in the upper 400
  // units.
  const dots = Array.from({ length: 46 }, () => {
    const size = (0.8 + dice() * 1.9).toFixed(1);
    const opacity = (0.25 + dice() * 0.65).toFixed(2);
    return `<circle cx="${round(dice() * 1200)}" cy="${round(dice() * 400)}" r="${size}" opacity="${opacity}"/>`;
  });
  return `<g fill="#fff">${dots.join('')}</g>`;
}

/** A line that rolls up and down from left to right, closed along the bottom. */
function ridge(height: number, rise: number, dice: Dice): string {
  const steps = 4;
  const width = 1200 / steps;
  // Decides whether the line starts in a valley or on a crest; the two then alternate.
  const first = dice() < 0.5 ? 0 : 1;
  // A crest lies 0.9 to 1.6 rises above the height, a valley at most half a rise. For height 710
  // and rise 60 that is 614 to 656 for crests and 680 to 710 for valleys.
  const level = (step: number) => round(height - rise * ((step + first) % 2 ? 0.9 + dice() * 0.7 : dice() * 0.5));
  let y = level(0);
  // The shape closes at 1000, below the field and also below a cover's view, which ends at 930.
  let path = `M0 1000V${y}`;
  for (let step = 0; step < steps; step++) {
    const [x, next] = [step * width, level(step + 1)];
    // Both control points lie halfway across, each level with its own end, so the line is flat
    // where two curves meet and shows no kink.
    path += `C${x + width / 2} ${y} ${x + width / 2} ${next} ${x + width} ${next}`;
    y = next;
  }
  return `${path}V1000Z`;
}

function glitter(x: number, colour: string, dice: Dice): string {
  const lines = Array.from({ length: 11 }, (_, index) => {
    // The reflection narrows towards the viewer: the first line is 150 to 190 wide, the last 60 to
    // 100.
    const width = 150 - index * 9 + dice() * 40;
    return `<rect x="${round(x - width / 2 + dice() * 30 - 15)}" y="${512 + index * 16}" width="${round(width)}" height="4" rx="2"/>`;
  });
  return `<g fill="${colour}" opacity=".4">${lines.join('')}</g>`;
}

function boat(x: number, colour: string, light: string): string {
  return [
    `<path d="M${x} 428V536H${x - 62}Z" fill="${light}" opacity=".85"/><path d="M${x + 8} 452V536H${x + 48}Z" fill="${light}" opacity=".6"/>`,
    `<path d="M${x - 74} 544H${x + 66}L${x + 44} 570H${x - 50}Z" fill="${colour}"/>`,
  ].join('');
}

function trees(foot: number, size: number, colour: string, dice: Dice): string {
  const shapes = Array.from({ length: 22 }, (_, index) => {
    const x = round(index * 56 + dice() * 40);
    const height = (120 + dice() * 110) * size;
    // Three tiers, each a little wider than the one above.
    return [0.2, 0.28, 0.36].map((width, tier) => {
      // The tiers overlap so that no sky shows between them: for a height of 100 they span 100 to
      // 52, 76 to 26 and 52 to 0 above the foot.
      const [top, bottom] = [foot - height * (1 - tier * 0.24), foot - height * (0.52 - tier * 0.26)];
      return `M${x} ${round(top)}L${round(x + height * width)} ${round(bottom)}H${round(x - height * width)}Z`;
    }).join('');
  });
  return `<path d="${shapes.join('')}" fill="${colour}"/>`;
}

/** A row of houses with some windows still lit. */
function houses(foot: number, height: number, colour: string, light: string, dice: Dice): string {
  let [walls, windows] = ['', ''];
  // Starts left of the edge and goes on until a house would begin beyond 1200, so the row fills
  // the whole width.
  for (let x = -20; x < 1200; ) {
    // With foot 640 and height 210, roofs lie between 388 and 546.
    const [width, top] = [70 + round(dice() * 60), round(foot - height * (0.45 + dice() * 0.75))];
    walls += `M${x} 800V${top}H${x + width}V800Z`;
    // A window is 10 wide, so this limit keeps more than 8 units of wall to its right.
    for (let left = x + 16; left < x + width - 18; left += 24) {
      // The dice are thrown for each possible window, lit or not; about 22% are lit.
      for (let y = top + 20; y < foot - 20; y += 34) if (dice() < 0.22) windows += `M${left} ${y}h10v14h-10Z`;
    }
    x += width + round(dice() * 14);
  }
  return `<path d="${walls}" fill="${colour}"/><path d="${windows}" fill="${light}" opacity=".75"/>`;
}

function peaks(colour: string, light: string, dice: Dice): string {
  // The outer mountains come first, so the two in the middle stand in front of them.
  return [180, 1010, 420, 760].map((middle, index) => {
    const [x, width, top] = [middle + round(dice() * 80 - 40), 250 + round(dice() * 70), 330 + round(dice() * 70) + (index % 2) * 30];
    // A point on the slope: the sign of `part` picks the side, its size the way down from the top
    // at 0 to the base at 640 for 1.
    const side = (part: number) => `${round(x + width * part)} ${round(top + (640 - top) * Math.abs(part))}`;
    const snow = `M${x} ${top}L${side(0.26)}L${round(x + width * 0.1)} ${top + 52}L${x} ${top + 84}L${round(x - width * 0.1)} ${top + 56}L${side(-0.26)}Z`;
    // The second path names no fill and so is black by default; at 14% it shades the right slope.
    return `<path d="M${x} ${top}L${side(1)}L${side(-1)}Z" fill="${colour}"/><path d="M${x} ${top}L${side(1)}H${x + 40}Z" opacity=".14"/><path d="${snow}" fill="${light}" opacity=".6"/>`;
  }).join('');
}

/** Somebody is still up. */
function house(x: number, colour: string, light: string): string {
  // The glow uses the gradient `g`, which `drawScene` must define in the same SVG.
  return [
    `<ellipse cx="${x}" cy="660" rx="330" ry="110" fill="${colour}"/><circle cx="${x}" cy="520" r="150" fill="url(#g)"/>`,
    `<path d="M${x - 62} 566V500L${x} 452L${x + 62} 500V566ZM${x + 28} 486V446H${x + 46}V500Z" fill="${colour}"/>`,
    `<path d="M${x - 34} 508h28v30h-28ZM${x + 10} 508h28v30h-28Z" fill="${light}"/>`,
  ].join('');
}

function clouds(colour: string, dice: Dice): string {
  // Each cloud strays at most 60 from its middle, so the three keep their order.
  const shapes = [180, 600, 1020].map((middle) => {
    const [x, y] = [middle + round(dice() * 120 - 60), 290 + round(dice() * 50)];
    return `M${x - 84} ${y + 50}a44 44 0 0 1 -4 -88a74 74 0 0 1 140 -12a50 50 0 0 1 10 100Z`;
  });
  return `<path d="${shapes.join('')}" fill="${colour}" opacity=".3"/>`;
}

function rain(dice: Dice): string {
  // Drops lean 9 to the left as they fall, and some start beyond 1200 so that the right edge gets
  // rain too.
  const drops = Array.from({ length: 60 }, () => `M${round(dice() * 1240)} ${round(300 + dice() * 480)}l-9 34`);
  return `<path d="${drops.join('')}" stroke="#fff" stroke-width="2" stroke-linecap="round" opacity=".26"/>`;
}

function round(value: number): number {
  return Math.round(value);
}
