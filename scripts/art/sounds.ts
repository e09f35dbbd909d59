/**
 * Makes the thought destroyer's sounds: `node scripts/art/sounds.ts FOLDER` writes them there as wave files.
 * The packaged ones in src/assets/thought-destroyer are these, put through an MP3 encoder at 64 kbit/s.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Sound } from './media/wave.ts';
import { noise, RATE, wave, writeWave } from './media/wave.ts';

/** Air that rushes past within a time. */
function rush(length: number, brightness: number): Sound {
  const swell = (time: number) => Math.sin((Math.PI * time) / length) ** 2;
  const air = noise((time) => 0.02 + brightness * swell(time));
  return (time) => 0.9 * swell(time) * air(time);
}

/** A soft key of a piano: overtones that fade the sooner the higher they are. */
function key(frequency: number): Sound {
  return (time) => {
    const tones = [1, 0.45, 0.22, 0.1, 0.05].map((volume, i) => volume * wave(frequency * (i + 1), time) * Math.exp(-time * (2 + i * 1.6)));
    return 0.42 * Math.min(time * 250, 1) * tones.reduce((sum, tone) => sum + tone);
  };
}

function thump(): Sound {
  const click = noise(() => 0.5);
  // The pitch falls from 170 to 50 Hz, so its phase is the integral of that.
  const phase = (time: number) => 50 * time + (120 / 28) * (1 - Math.exp(-28 * time));
  return (time) => 0.75 * Math.sin(2 * Math.PI * phase(time)) * Math.exp(-time * 13) + 0.5 * click(time) * Math.exp(-time * 90);
}

/** A fuse burns down and crackles until the blast, which the animation waits for. */
function explosion(bang = 1.5): Sound {
  const fuse = noise(() => 0.85, 5);
  const crackle = noise(() => 0.004, 9);
  const blast = noise((time) => 0.03 + 0.35 * Math.exp(-time * 5));
  const rumble = noise(() => 0.012);
  return (time) => {
    const since = time - bang;
    if (since < 0) return fuse(time) * (0.03 + 0.1 * (time / bang) ** 2) * (1 + Math.min(3, 60 * Math.abs(crackle(time))));
    return Math.tanh(3.2 * blast(since) * Math.exp(-since * 2.4) + 9 * rumble(since) * Math.exp(-since * 1.6)) * 0.85;
  };
}

const SOUNDS: Record<string, [sound: Sound, seconds: number]> = {
  kick: [thump(), 0.4],
  swoosh: [rush(0.45, 0.5), 0.45],
  woosh: [rush(0.9, 0.22), 0.9],
  'piano-1': [key(261.63), 2],
  'piano-2': [key(329.63), 2],
  'piano-3': [key(392), 2],
  'piano-4': [key(523.25), 2],
  explode: [explosion(), 3.7],
};

const folder = process.argv[2];
if (!folder) throw new Error('Say where to: node scripts/art/sounds.ts FOLDER');
mkdirSync(folder, { recursive: true });

for (const [name, [sound, seconds]] of Object.entries(SOUNDS)) {
  const samples = Float32Array.from({ length: seconds * RATE }, (_, i) => {
    const fade = Math.min((seconds * RATE - i) / (0.05 * RATE), 1);
    return sound(i / RATE) * fade;
  });
  writeWave(join(folder, `${name}.wav`), samples);
}
