import { execFileSync } from 'node:child_process';
import { rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Clearer at the top than it comes, and in a small room. */
const room = 'highpass=f=70,treble=g=7:f=2200:width_type=q:width=0.6,aecho=0.9:0.8:31|53|97:0.12|0.09|0.05,loudnorm=I=-21:TP=-3';

/** Words, spoken slowly, as samples. It needs the programs "flite" and "ffmpeg". */
export function speak(text: string, rate: number): Float32Array {
  const file = join(tmpdir(), `velnora-voice-${process.pid}.wav`);
  execFileSync('flite', ['-voice', 'rms', '--setf', 'duration_stretch=1.2', '-t', text, '-o', file]);
  const output = ['-ar', `${rate}`, '-ac', '1', '-f', 'f32le', '-'];
  const spoken = execFileSync('ffmpeg', ['-loglevel', 'error', '-i', file, '-af', room, ...output], { maxBuffer: 1e9 });
  rmSync(file);
  return new Float32Array(spoken.buffer.slice(spoken.byteOffset, spoken.byteOffset + spoken.length));
}
