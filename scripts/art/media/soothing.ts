import type { Sound } from './wave.ts';
import { noise, wave } from './wave.ts';

/** At this rate an MP3 frame lasts exactly 24 milliseconds, so that a loop can end where one ends. */
export const FINE_RATE = 48_000;

/** Sounds without an end, by the name of their track: what sounds, and how long it is until it repeats. */
export const soothingSounds: Record<string, [sound: Sound, seconds: number]> = {
  'quiet-rain': [rain(), 40],
  'slow-waves': [waves(), 44],
  'serenity-summit': [wind(), 45],
  'brown-noise': [brown(), 30],
  'quiet-night': [night(), 42],
};

/** A value that wanders slowly between 0 and 1. */
function drift(periods: number[], time: number): number {
  return 0.5 + periods.reduce((sum, period, i) => sum + Math.sin((2 * Math.PI * time) / period + i * 2.1), 0) / (2 * periods.length);
}

function rain(): Sound {
  const hiss = noise(() => 0.42, 11);
  const patter = noise(() => 0.09, 23);
  const leaves = drops(190, 5);
  return (time) => (0.62 + 0.2 * drift([19, 31, 7], time)) * (0.36 * hiss(time) + 0.7 * patter(time)) + leaves(time);
}

/** Single drops on leaves and gutters: short, round tones at random moments. */
function drops(perSecond: number, seed: number): Sound {
  const dice = () => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647;
  const falling: { from: number; pitch: number; volume: number }[] = [];
  return (now) => {
    if (dice() < perSecond / FINE_RATE) {
      falling.push({ from: now, pitch: 700 + 2600 * dice() ** 2, volume: 0.05 * dice() ** 5 });
      if (falling.length > 24) falling.shift();
    }
    return falling.reduce((sum, { from, pitch, volume }) => {
      const age = now - from;
      return sum + volume * Math.min(1, age * 900) * wave(pitch, age) * Math.exp(-age * 90);
    }, 0);
  };
}

/** A swell rolls in every eleven seconds, breaks, and runs back over the sand. */
function waves(): Sound {
  const swell = (time: number, late: number) => {
    const phase = (((time + late) % 11) + 11) % 11 / 11;
    return phase < 0.38 ? Math.sin((phase / 0.38) * (Math.PI / 2)) ** 3 : Math.exp(-(phase - 0.38) * 5.2);
  };
  const foam = noise((time) => 0.06 + 0.34 * swell(time, 0), 3);
  const far = noise((time) => 0.03 + 0.07 * swell(time, 5.5), 7);
  const deep = noise(() => 0.012, 13);
  return (time) => 0.85 * swell(time, 0) * foam(time) + 0.5 * (0.4 + swell(time, 5.5)) * far(time) + 1.4 * deep(time);
}

function wind(): Sound {
  const gust = (time: number) => drift([9, 15, 22.5], time);
  const air = noise((time) => 0.012 + 0.05 * gust(time) ** 2, 17);
  const leaves = noise((time) => 0.1 + 0.15 * gust(time), 29);
  return (time) => (1.1 + 1.5 * gust(time)) * air(time) + 0.1 * gust(time) ** 3 * leaves(time);
}

function brown(): Sound {
  const deep = noise(() => 0.01, 19);
  const soft = noise(() => 0.045, 37);
  return (time) => 3.4 * deep(time) + 0.55 * soft(time);
}

/** Crickets far away, a breath of air, and nothing else. */
function night(): Sound {
  const air = noise((time) => 0.012 + 0.012 * drift([14, 21], time), 41);
  const cricket = (time: number, pitch: number, every: number, late: number) => {
    const place = (((time + late) % every) + every) % every;
    const chirp = place < 0.42 ? Math.max(0, wave(7.2, place)) ** 2 : 0;
    return chirp * wave(pitch, time);
  };
  return (time) =>
    1.5 * air(time) +
    (0.4 + 0.6 * drift([21, 42], time)) *
      (0.02 * cricket(time, 4150, 1.4, 0) + 0.013 * cricket(time, 3870, 2.1, 0.7) + 0.008 * cricket(time, 4420, 3, 1.9));
}

/** So many seconds of a sound whose end runs over into its beginning. */
export function loop([sound, seconds]: [Sound, number], overlap = 3): Float32Array {
  const length = Math.round((seconds * FINE_RATE) / 1152) * 1152;
  const over = overlap * FINE_RATE;
  const all = Float32Array.from({ length: length + over }, (_, i) => sound(i / FINE_RATE));
  const looped = all.slice(0, length);
  // Both parts are noise, so their powers add up, not their heights.
  for (let i = 0; i < over; i++) {
    const share = i / over;
    looped[i] = all[i] * Math.sqrt(share) + all[length + i] * Math.sqrt(1 - share);
  }
  return looped;
}
