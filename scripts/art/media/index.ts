/**
 * Makes the films and sounds of the asset bucket: `node scripts/art/media/index.ts` makes all of them, with names after it
 * only those files whose names hold one. Commit the results. It needs Chromium, and the programs "ffmpeg" and "flite"
 * ("apt-get install ffmpeg flite" on Debian).
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { chromium } from '@playwright/test';
import { coachSteps } from '../../../server/content/coach.ts';
import { findChromium } from '../../chromium.ts';
import type { Film } from './films.ts';
import { films, frame } from './films.ts';
import { guidedTrack, guides } from './guides.ts';
import { music } from './music.ts';
import { FINE_RATE, loop, soothingSounds } from './soothing.ts';
import { speak } from './voice.ts';
import { writeWave } from './wave.ts';

const root = join(import.meta.dirname, '../../..');
const bucket = join(root, 'server/bucket');
/**
 * The rate of everything that is only spoken. The samples are made at it and the wave file is
 * marked with it; if the two differed, the voice would be too high or too low.
 */
const spoken = 24_000;
/**
 * Parts of names, not patterns. "body" makes the body scan and also the film about the body clock.
 */
const wanted = process.argv.slice(2);
/**
 * The process number keeps two runs at the same time from writing into each other's files.
 */
const work = join(tmpdir(), `velnora-media-${process.pid}`);

mkdirSync(work);
// One after the other, as the steps below reuse the same few file names in the work folder.
// Starting them together would mix up their sounds.
for (const [name, sound] of Object.entries(soothingSounds)) {
  await make(`meditations/${name}.loop.mp3`, (file) => writeLoop(file, loop(sound)));
}
for (const [name, guide] of Object.entries(guides)) {
  await make(`meditations/${name}.mp3`, (file) => writeSpoken(file, guidedTrack(guide, spoken)));
}
for (const { Alias, Title } of coachSteps) {
  await make(`coach/audio/${Alias}.mp3`, (file) => writeSpoken(file, speak(Title, spoken)));
}
await makeFilms();
rmSync(work, { recursive: true });

/**
 * The work is handed over as a function, so a sound that is not wanted is never computed. The size
 * is read after the writing has been awaited.
 */
async function make(name: string, write: (file: string) => Promise<void>): Promise<void> {
  if (wanted.length && !wanted.some((part) => name.includes(part))) return;
  const file = join(bucket, name);
  mkdirSync(dirname(file), { recursive: true });
  await write(file);
  console.log(`${name}: ${Math.round(statSync(file).size / 1024)} kB`);
}

/**
 * Replaces a file that is already there. If the program cannot be started, once throws the error;
 * if it is ended by a signal, the code is null and counts as a failure too.
 */
async function ffmpeg(...options: string[]): Promise<void> {
  const [code] = await once(spawn('ffmpeg', ['-y', '-loglevel', 'error', ...options], { stdio: 'inherit' }), 'exit');
  if (code !== 0) throw new Error('ffmpeg could not make this file.');
}

async function writeSpoken(file: string, samples: Float32Array): Promise<void> {
  const wave = join(work, 'spoken.wav');
  writeWave(wave, samples, spoken);
  await ffmpeg('-i', wave, '-b:a', '32k', file);
}

/**
 * A sound whose end goes on in its beginning without a gap, however often it is repeated. An encoder needs to know
 * what comes before and after, so it gets three rounds, and the middle one is kept. All frames have the same length.
 */
async function writeLoop(file: string, samples: Float32Array): Promise<void> {
  const wave = join(work, 'loop.wav');
  // Room for three equal rounds, so the middle one has the same sound on both sides as when it is
  // repeated.
  const rounds = new Float32Array(samples.length * 3);
  for (const round of [0, 1, 2]) rounds.set(samples, round * samples.length);
  writeWave(wave, rounds, FINE_RATE);
  const all = join(work, 'loop.mp3');
  // The cut below counts bytes, so no frame may borrow room from its neighbours, and neither a
  // header frame nor a tag may shift the start.
  await ffmpeg('-i', wave, '-b:a', '64k', '-reservoir', '0', '-write_xing', '0', '-id3v2_version', '0', all);
  // A frame holds 1152 samples and, at 64 kbit/s and 48,000 samples a second, takes 192 bytes. A
  // loop of 30 seconds has 1250 frames, so bytes 240,000 up to 480,000 are kept. This needs the
  // whole number of frames that loop provides, and must change with the bit rate.
  const length = (samples.length / 1152) * 192;
  writeFileSync(file, readFileSync(all).subarray(length, 2 * length));
}

async function makeFilms(): Promise<void> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  // As large as a picture of a film, so that a screenshot is the whole picture and nothing else.
  // All films share this page.
  const page = await browser.newPage({ viewport: { width: 960, height: 540 } });
  // Put into the page as data, so that the captions' font needs no server.
  const font = readFileSync(join(root, 'node_modules/@fontsource-variable/nunito/files/nunito-latin-wght-normal.woff2'));
  await page.setContent(`<style>@font-face { font-family: Nunito; font-weight: 200 1000;
    src: url(data:font/woff2;base64,${font.toString('base64')}) } body { margin: 0; font-family: Nunito }</style><div></div>`);
  for (const film of films) await make(`${film.file}.mp4`, (file) => shoot(page, film, file));
  await browser.close();
}

async function shoot(page: Page, film: Film, file: string): Promise<void> {
  const perSecond = 15;
  const wave = join(work, 'film.wav');
  // Must be complete before the encoder below starts to read it. It is as long as the film, with
  // chords of 8 seconds instead of the usual 10.
  writeWave(wave, music(film.seconds, FINE_RATE, 8), FINE_RATE);
  // Pictures arrive through standard input without times of their own, so the encoder has to be
  // told how many make a second.
  const pictures = ['-f', 'image2pipe', '-framerate', `${perSecond}`, '-i', '-'];
  const look = ['-c:v', 'libx264', '-preset', 'veryslow', '-crf', '27', '-pix_fmt', 'yuv420p', '-tune', 'animation'];
  const sound = ['-af', 'volume=9dB', '-c:a', 'aac', '-b:a', '48k', '-threads', '3', '-movflags', '+faststart'];
  const encoder = spawn('ffmpeg', ['-y', '-loglevel', 'error', ...pictures, '-i', wave, ...look, ...sound, file], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  // A film of 25 seconds takes about 375 pictures. Each is put into the page and photographed
  // before the next, so they reach the encoder in order.
  for (let time = 0; time < film.seconds; time += 1 / perSecond) {
    await page.evaluate((svg) => (document.querySelector('div')!.innerHTML = svg), frame(film, time));
    encoder.stdin.write(await page.screenshot({ type: 'jpeg', quality: 95 }));
  }
  // Tells the encoder that no more pictures come. Without it, it would wait for the next one and
  // never exit.
  encoder.stdin.end();
  const [code] = await once(encoder, 'exit');
  if (code !== 0) throw new Error(`ffmpeg could not make ${film.file}.`);
}
