import { writeFileSync } from 'node:fs';

export const RATE = 44_100;

/** A sound's value, -1 to 1, at a time in seconds. Times are asked for in their order. */
export type Sound = (time: number) => number;

export const wave = (frequency: number, time: number) => Math.sin(2 * Math.PI * frequency * time);

/** Noise that is always the same, softened: the higher the cut, from 0 to 1, the brighter it is. */
export function noise(cut: (time: number) => number, seed = 1): Sound {
  let low = 0;
  let lower = 0;
  return (time) => {
    seed = (seed * 16_807) % 2_147_483_647;
    low += cut(time) * (seed / 1_073_741_823 - 1 - low);
    lower += cut(time) * (low - lower);
    return lower;
  };
}

/** Writes samples between -1 and 1 as a wave file. */
export function writeWave(file: string, samples: ArrayLike<number>, rate = RATE): void {
  const data = Int16Array.from(samples, (sample) => Math.max(-1, Math.min(1, sample)) * 32_767);
  const head = Buffer.alloc(44);
  head.write('RIFF');
  head.writeUInt32LE(36 + data.byteLength, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate * 2, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(data.byteLength, 40);
  writeFileSync(file, Buffer.concat([head, Buffer.from(data.buffer)]));
}
