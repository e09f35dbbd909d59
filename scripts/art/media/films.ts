/*
 * Draws short animated films as SVG, where a picture depends on nothing but the film and the time
 * asked for. The caller hands a Film and a time to frame, which calls the film's draw for the
 * moving middle and sets sky, stars, hills and captions around it. Inside a draw, the seconds of
 * the film are first turned into a quantity of its own, such as an hour of the day or a radius,
 * and the small helpers at the top turn that into markup. No state is kept between pictures, so
 * times may be asked for in whatever order.
 */
import type { Mood } from '../moon.ts';
import { moon } from '../moon.ts';

/** A short film: what it looks like at a time in seconds, as the inside of an SVG of 960 by 540, and what it says. */
export interface Film {
  seconds: number;
  /** Where it lies in the bucket, without ".mp4". */
  file: string;
  /**
   * Both times are seconds of the film. The fades lie inside this span, so a caption needs clearly
   * more than 1.6 seconds to be read.
   */
  captions: [from: number, to: number, text: string][];
  /**
   * Must return markup that depends only on the time, because each picture is drawn anew. What
   * reaches down to the hills disappears behind them.
   */
  draw(time: number): string;
}

const warm = '#f4b49a';
const gold = '#f4b53f';
const mint = '#7ccfc4';
const soft = '#c9cdec';

/**
 * Held at 0 before the span and at 1 after it, which lets draw add up several movements that each
 * stop by themselves. The two ends must differ, as it divides by their distance.
 */
const between = (value: number, from: number, to: number) => Math.min(1, Math.max(0, (value - from) / (to - from)));
/** From 0 to 1 while the time passes, beginning and ending gently. */
const ease = (time: number, from: number, to: number) => (1 - Math.cos(Math.PI * between(time, from, to))) / 2;
/**
 * Fades in over the first 0.8 seconds and out over the last 0.8. With 0.5 and 6 it is full from
 * 1.3 to 5.2 and gone at 6. Without an end, it stays for the whole film.
 */
const shown = (time: number, from: number, to = 1e6) => ease(time, from, from + 0.8) * (1 - ease(time, to - 0.8, to));
/**
 * The position is the corner from which the moon is scaled, not its middle. A size of 240 leaves
 * the moon's own measures as they are.
 */
const coach = (mood: Mood, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 240})">${moon(mood)}</g>`;

/**
 * Further attributes go in as they are. A width cannot be given as a second stroke-width
 * attribute, so callers put it into a style, which wins over the 6 here.
 */
function line(points: [number, number][], colour: string, more = ''): string {
  const path = points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L');
  return `<path d="M${path}" fill="none" stroke="${colour}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
}

/**
 * Both ends are included, so 120 steps give 121 values. If the ends are equal, all values are the
 * same, and a line through them is just a round dot.
 */
const steps = (from: number, to: number, count = 120) =>
  Array.from({ length: count + 1 }, (_, i) => from + ((to - from) * i) / count);

/**
 * The text is centred on x and stands on y. It goes into the markup unescaped, so it must not hold
 * "<" or "&".
 */
const label = (x: number, y: number, text: string, colour = soft, size = 22) =>
  `<text x="${x}" y="${y}" fill="${colour}" font-size="${size}" text-anchor="middle">${text}</text>`;

/** A day as a dial, noon at the top. The sleepy hours drift late until the morning light calls them back. */
const bodyClock: Film = {
  file: 'learning/video/body-clock',
  seconds: 25,
  captions: [
    [0.5, 6, 'Your body keeps its own time.'],
    [6.5, 12, 'Left alone, it runs a little late.'],
    [12.5, 18.5, 'Light in the morning sets it right.'],
    [19, 24.5, 'So in the evening, you get sleepy in time.'],
  ],
  draw(time) {
    // Grows to 2.2 hours by second 11.5, stays there until 14, and is back at 0 by 18.5, in step
    // with the captions.
    const late = 2.2 * ease(time, 6, 11.5) - 2.2 * ease(time, 14, 18.5);
    // One turn is 24 hours, clockwise. Hour 18 is a quarter turn from noon, so with a radius of
    // 182 it lies at 662, 215. Hours beyond 24 simply go round again.
    const at = (hour: number, radius: number) => {
      const turn = ((hour - 12) / 24) * 2 * Math.PI;
      return [480 + radius * Math.sin(turn), 215 - radius * Math.cos(turn)] as [number, number];
    };
    const light = shown(time, 12.5, 19.5);
    const sun = at(7.5, 150);
    const hours = [0, 6, 12, 18].map((hour) => {
      const [x, y] = at(hour, 182);
      return label(x, y + 8, ['midnight', '6 am', 'noon', '6 pm'][hour / 6]);
    });
    // From 22.5 to 30.5, that is 6:30 in the next morning. Counting on past midnight keeps the arc
    // in one piece.
    const sleepy = steps(22.5 + late, 30.5 + late, 60).map((hour) => at(hour, 122));
    // 25 seconds times 1.92 are 48 hours, so the hand goes round twice and ends at 7, where it
    // began.
    const hand = at(7 + time * 1.92, 96);
    // The order of the moods matters: being late wins over the time. The delay is above 1 from
    // about second 8.6 to 16.4, and the coach falls asleep only after 19.
    return `<circle cx="480" cy="215" r="150" fill="#0d1238" opacity=".55"/>
      <circle cx="480" cy="215" r="122" fill="none" stroke="#fff" stroke-opacity=".14" stroke-width="26"/>
      ${line(sleepy, '#8a87cf', 'style="stroke-width:26"')}${hours.join('')}
      <circle cx="${sun[0]}" cy="${sun[1]}" r="${60 + 8 * Math.sin(time * 3)}" fill="${gold}" opacity="${0.25 * light}"/>
      <circle cx="${sun[0]}" cy="${sun[1]}" r="26" fill="${gold}" opacity="${light}"/>
      ${line([[480, 215], hand], '#fff')}<circle cx="480" cy="215" r="9" fill="#fff"/>
      ${coach(late > 1 ? 'puzzled' : time > 19 ? 'asleep' : 'calm', 60, 120, 190)}`;
  },
};

/** Tiredness over a day: it grows, a coffee hides it for a while, and sleep takes it away. */
const sleepPressure: Film = {
  file: 'learning/video/sleep-pressure',
  seconds: 26,
  captions: [
    [0.5, 6.5, 'Every hour awake makes you a little more tired.'],
    [7, 12.5, 'Coffee hides it. It takes nothing away.'],
    [13, 18.5, 'When the coffee is gone, all of it is still there.'],
    [19, 25.5, 'Only sleep clears it.'],
  ],
  draw(time) {
    // The axis runs from 7 in the morning, at 250, to hour 31, which is 7 in the next morning, at
    // 890.
    const x = (hour: number) => 250 + ((hour - 7) / 24) * 640;
    // After 16 hours awake the first curve has reached 1 - exp(-16 / 9), about 0.83. The second
    // one starts from that number, so the line has no jump at 23. Change one and the other must
    // follow.
    const tired = (hour: number) => (hour < 23 ? 1 - Math.exp(-(hour - 7) / 9) : 0.83 * Math.exp(-(hour - 23) / 2.6));
    // The coffee takes up to 62 percent off between hours 14 and 15, and that wears off from 17 to
    // 21.5. At 16, a tiredness of 0.63 is felt as 0.24.
    const felt = (hour: number) => tired(hour) * (1 - 0.62 * between(hour, 14, 15) * (1 - between(hour, 17, 21.5)));
    const y = (value: number) => 350 - value * 300;
    // Each caption moves the clock on by its own share: to 14, 17.4, 23 and at last 31. Between
    // the shares it stands still.
    const now = 7 + 7 * ease(time, 0.5, 6.5) + 3.4 * ease(time, 7, 12.5) + 5.6 * ease(time, 13, 18) + 8 * ease(time, 19, 24);
    const drawn = steps(7, now, 160);
    const [dotX, dotY] = [x(now), y(felt(now))];
    const cup = shown(time, 6.6, 19);
    // Dotted is the real tiredness, solid the felt one. They part only while the coffee works, and
    // the white dot rides on the felt one.
    return `<path d="M250 350H890" stroke="#fff" stroke-opacity=".25" stroke-width="3"/>
      ${[7, 14, 23, 31].map((hour) => label(x(hour), 384, ['7 am', '2 pm', '11 pm', '7 am'][[7, 14, 23, 31].indexOf(hour)])).join('')}
      <rect x="${x(23)}" y="40" width="${x(31) - x(23)}" height="310" rx="14" fill="#8a87cf" opacity="${0.22 * shown(time, 18.5)}"/>
      ${line(drawn.map((hour) => [x(hour), y(tired(hour))]), warm, 'stroke-dasharray="2 14" opacity=".75"')}
      ${line(drawn.map((hour) => [x(hour), y(felt(hour))]), warm)}
      <circle cx="${dotX}" cy="${dotY}" r="12" fill="#fff"/>
      <g transform="translate(${x(14) - 26} 262)" opacity="${cup}" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round">
        <path d="M4 22h40v18a14 14 0 0 1-14 14H18A14 14 0 0 1 4 40ZM44 26h6a8 8 0 0 1 0 18h-7"/>
        <path d="M16 12q-5-6 0-12M30 12q-5-6 0-12" stroke-opacity=".6"/></g>
      ${coach(time > 19.5 ? 'asleep' : time > 7 && time < 13 ? 'happy' : 'calm', 40, 130, 180)}`;
  },
};

/** Something to breathe along with: in for four, out for six. */
const breathing: Film = {
  file: 'learning/video/breathing',
  seconds: 33,
  captions: [
    [0.3, 3, 'Breathe along with me.'],
    ...[3, 13, 23].flatMap((from): Film['captions'] => [[from, from + 4, 'In'], [from + 4, from + 10, 'and out']]),
  ],
  draw(time) {
    // A breath takes ten seconds, and the first starts at second 3. Three of them fill the 33
    // seconds of the film.
    const place = (time - 3) % 10;
    // Grows from 92 to 180 in four seconds and shrinks back in six, so one breath joins the next
    // without a jump. Before second 3 the remainder is negative, so that time is held at the
    // smallest radius.
    const radius = 92 + 88 * (time < 3 ? 0 : ease(place, 0, 4) - ease(place, 4, 10));
    // The coach is 1.24 radii wide and set back by half of that, which keeps it in the middle of
    // the circles while they grow.
    return `${[1.5, 1.24, 1].map((wide, i) => `<circle cx="480" cy="235" r="${radius * wide}" fill="${mint}" opacity="${[0.1, 0.16, 0.34][i]}"/>`).join('')}
      ${coach('asleep', 480 - radius * 0.62, 235 - radius * 0.62, radius * 1.24)}`;
  },
};

/** The trace of somebody's breath at night, with a pause that nobody remembers. */
const nightBreath: Film = {
  file: 'learning/video/breathing-pauses',
  seconds: 26,
  captions: [
    [0.5, 6, 'This is somebody breathing, asleep.'],
    [6.5, 12, 'Now the throat has closed. No air comes in.'],
    [12.5, 18, 'The brain wakes you, just enough to breathe.'],
    [18.5, 25.5, 'In the morning, all you know is that you are tired.'],
  ],
  draw(time) {
    const breath = (moment: number) => {
      // The strength of the breath: 1 at first, 0 from second 7 to 12.2, then a gasp of 2.1 at
      // 12.6 that settles back towards 1. Math.max keeps the gasp from being larger still while it
      // sets in.
      const open = 1 - ease(moment, 6, 7) + ease(moment, 12.2, 12.6) * (1 + 1.1 * Math.exp(-Math.max(0, moment - 12.6) / 1.6));
      return 54 * open * Math.sin(2 * Math.PI * moment * 0.42);
    };
    // The last nine seconds, 62 units each, with the present fixed at 830. Older moments slide to
    // the left. Near the start there are fewer than nine seconds, and the line is shorter.
    const trace = steps(Math.max(0, time - 9), time, 260).map((moment): [number, number] => [830 - (time - moment) * 62, 215 - breath(moment)]);
    const alarm = shown(time, 7, 12.4);
    // Points up to 275 are cut off, to keep the line clear of the round left edge of the box.
    return `<rect x="250" y="80" width="640" height="270" rx="24" fill="#0d1238" opacity=".6"/>
      <rect x="250" y="80" width="640" height="270" rx="24" fill="none" stroke="${warm}" stroke-width="4" opacity="${alarm}"/>
      ${line(trace.filter(([x]) => x > 275), time > 6.4 && time < 12.4 ? warm : mint)}
      <circle cx="830" cy="${trace.at(-1)![1]}" r="11" fill="#fff"/>
      ${coach(time > 12.4 && time < 14.5 ? 'looking' : time > 19 ? 'puzzled' : 'asleep', 36, 120, 190)}`;
  },
};

/** A night from the first yawn to the morning, in its waves. */
const sleepWaves: Film = {
  file: 'learning/video/a-nights-waves',
  seconds: 25,
  captions: [
    [0.5, 6.5, 'A night is no long dive. It comes in waves.'],
    [7, 12.5, 'The deepest sleep comes early.'],
    [13, 18.5, 'Between them, everybody wakes for a moment.'],
    [19, 24.5, 'That is no bad night. That is how sleep works.'],
  ],
  draw(time) {
    // One wave takes 1.6 hours, so a night of 8 has five. They get flatter: the first goes down to
    // about 0.95, the last, at hour 7.2, only to 0.41.
    const depth = (hour: number) => {
      const wave = (1 - Math.cos((2 * Math.PI * hour) / 1.6)) / 2;
      return wave * (1 - 0.085 * hour) + 0.02;
    };
    const x = (hour: number) => 250 + hour * 79;
    const y = (value: number) => 90 + value * 250;
    const now = 8 * ease(time, 0.5, 18);
    // These hours are whole multiples of 1.6, where the wave is back at 0 and the depth is 0.02.
    // If the length of a wave changes, these must change too.
    const wakes = [1.6, 3.2, 4.8, 6.4].map((hour) => {
      // The dots come one after the other, the first at second 13.56 and the last at 15.24, and
      // each takes 0.8 seconds to grow.
      const seen = time > 13 && now >= hour - 0.05 ? ease(time, 13 + hour * 0.35, 13.8 + hour * 0.35) : 0;
      return `<circle cx="${x(hour)}" cy="${y(0.02)}" r="${13 * seen}" fill="${gold}"/>`;
    });
    return `<path d="M250 90H882" stroke="#fff" stroke-opacity=".25" stroke-width="3" stroke-dasharray="4 12"/>
      ${label(296, 70, 'awake')}${label(306, 372, 'deep asleep')}
      ${line(steps(0, now, 260).map((hour) => [x(hour), y(depth(hour))]), '#9ec5f4')}${wakes.join('')}
      <circle cx="${x(now)}" cy="${y(depth(now))}" r="12" fill="#fff"/>
      ${coach(time > 18.5 ? 'happy' : 'asleep', 36, 120, 190)}`;
  },
};

/** The coach rises over the hills and says hello. */
const hello = (file: string, captions: string[]): Film => ({
  file,
  seconds: 5.5 * captions.length + 1,
  captions: captions.map((text, i) => [0.7 + 5.5 * i, 5.9 + 5.5 * i, text]),
  // The glow and the coach share rise and bob, so they move as one. Risen, the coach's corner is
  // at 350, 85, and half its size of 260 puts its middle at 480, 215, where the glow is.
  draw(time) {
    const rise = ease(time, 0, 4.5);
    const bob = 6 * Math.sin(time * 1.3);
    return `<circle cx="480" cy="${500 - 285 * rise + bob}" r="190" fill="#ffe9c4" opacity="${0.16 * rise}"/>
      ${coach(time < 5 ? 'asleep' : time % 9 < 6 ? 'happy' : 'calm', 350, 370 - 285 * rise + bob, 260)}`;
  },
});

/**
 * Each file name must be used once, as it decides where the film is written. A greeting's length
 * follows from its lines: four make 23 seconds, and the last stands from 17.2 to 22.4.
 */
export const films: Film[] = [
  bodyClock,
  sleepPressure,
  breathing,
  nightBreath,
  sleepWaves,
  hello('program/velnora-vosk/welcome', [
    'Good evening. I am your sleep coach.',
    'First I would like to know how you sleep.',
    'Then we find the one thing that helps you most.',
    'And we take it one night at a time.',
  ]),
  hello('program/relaxation-relay/intro', [
    'There are four good ways to calm down.',
    'Breath, muscles, words and pictures.',
    'Try them all, and keep the one you like.',
  ]),
  hello('program/sleep-reset/welcome', [
    'Four weeks. A few minutes a day.',
    'First we give your nights an order.',
    'Then your days, and your head.',
    'At the end, you can do it without me.',
  ]),
];

/**
 * Scattered by multiplying and taking the remainder, not by chance, so they stay in place from
 * picture to picture. Star 8 is at 140, 170.
 */
const stars = Array.from({ length: 60 }, (_, i) => {
  const [x, y] = [(i * 137.5) % 960, (i * 71.3) % 400];
  return `<circle cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" r="${0.9 + (i % 3) * 0.6}" opacity="${0.3 + (i % 4) * 0.14}"/>`;
}).join('');

/** One picture of a film, as the page's markup. */
export function frame({ draw, captions }: Film, time: number): string {
  // All captions stand in the same place, so their times must not overlap. Those that cannot be
  // seen are left out of the markup.
  const texts = captions.map(([from, to, text]) => {
    const opacity = shown(time, from, to);
    return opacity > 0 ? `<text x="480" y="478" fill="#fff" font-size="34" font-weight="700" text-anchor="middle" opacity="${opacity}">${text}</text>` : '';
  });
  // What comes later covers what came before: sky, stars, the film's own drawing, two rows of
  // hills, and the captions on top.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="960" height="540" viewBox="0 0 960 540">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0a1033"/><stop offset=".6" stop-color="#1b2360"/><stop offset="1" stop-color="#5a5596"/></linearGradient></defs>
    <rect width="960" height="540" fill="url(#sky)"/><g fill="#fff">${stars}</g>${draw(time)}
    <path d="M0 432C170 392 330 402 500 424S820 432 960 398V540H0Z" fill="#151b4a"/>
    <path d="M0 470C200 440 420 462 600 462S850 448 960 452V540H0Z" fill="#0d1238"/>${texts.join('')}</svg>`;
}
