import type { Sound } from './wave.ts';
import { wave } from './wave.ts';

/** Four wide chords that melt into one another, as frequencies. */
const chords = [
  [87.31, 174.61, 220, 261.63, 329.63],
  [110, 164.81, 220, 261.63, 392],
  [73.42, 146.83, 220, 261.63, 349.23],
  [98, 146.83, 196, 246.94, 329.63],
];

/** Soft music without a beat. Each chord lasts so many seconds, and swells and sinks like a slow breath. */
function calmMusic(chordLength = 10): Sound {
  const tone = (frequency: number, time: number) =>
    wave(frequency, time) + 0.6 * wave(frequency * 1.003, time) + 0.18 * wave(frequency * 2, time);
  return (time) => {
    const now = time / chordLength;
    const sound = (index: number, share: number) =>
      share * chords[index % chords.length].reduce((sum, pitch, i) => sum + tone(pitch, time) / (1.6 + i), 0);
    // A chord is heard for two lengths: it comes while the one before it goes.
    const come = Math.sin(((now % 1) * Math.PI) / 2) ** 2;
    return 0.05 * (sound(Math.floor(now) + 1, come) + sound(Math.floor(now), 1 - come));
  };
}

/** The music for something that lasts so long, coming and going softly. */
export function music(seconds: number, rate: number, chordLength?: number): Float32Array {
  const sound = calmMusic(chordLength);
  return Float32Array.from({ length: Math.round(seconds * rate) }, (_, i) => {
    const time = i / rate;
    return sound(time) * Math.min(1, time / 3, (seconds - time) / 4);
  });
}
