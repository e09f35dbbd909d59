/*
 * Builds a bare page with the same framework, then sets the application beside it in three printed
 * rows: raw size, gzipped size and the median time to the first screen. Both pages come from the
 * one server at the given address, so the empty page has to be built and copied into the served
 * folder before anything is read or opened.
 */
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Browser } from '@playwright/test';
import { median } from './median.ts';

const RUNS = 15;

/** How large the application is and how soon a new visitor sees it, beside an empty page of the same framework. */
export async function measureStart(browser: Browser, address: string): Promise<void> {
  buildEmptyPage();
  const size = (file: string) => {
    const bytes = readFileSync(file);
    return { raw: bytes.length / 1000, compressed: gzipSync(bytes, { level: 9 }).length / 1000 };
  };
  const app = size('dist/www/app/main.js');
  const empty = size('dist/www/measure/main.js');
  print('Application file, kB', app.raw, empty.raw);
  print('  compressed, kB', app.compressed, empty.compressed);

  const times = { app: [] as number[], empty: [] as number[] };
  // The two pages take turns, so a machine that slows down midway burdens both series alike.
  for (let run = 0; run < RUNS; run++) {
    times.app.push(await timeTo(browser, address, 'velnora-app[data-route^="/intro"]'));
    times.empty.push(await timeTo(browser, `${address}/measure/index.html`, 'velnora-app[ng-version]'));
  }
  print('First screen, ms', median(times.app), median(times.empty));
}

function buildEmptyPage(): void {
  execFileSync('ng', ['run', 'velnora:empty'], { stdio: ['ignore', 'ignore', 'inherit'] });
  // The server hands out dist/www, so a folder in there is reachable as /measure/.
  mkdirSync('dist/www/measure', { recursive: true });
  copyFileSync('dist/measure/main.js', 'dist/www/measure/main.js');
  writeFileSync(
    'dist/www/measure/index.html',
    '<!doctype html><base href="/measure/"><velnora-app></velnora-app><script type="module" src="main.js"></script>',
  );
}

/** Milliseconds from opening the address until something matches, in a browser that has never been there. */
async function timeTo(browser: Browser, address: string, selector: string): Promise<number> {
  // A new context starts with no cache and no storage, which makes each run a first visit.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // This runs before the page's own scripts and looks once per frame. The time is taken inside the
  // page, counted from the start of the navigation, so delays in the test driver don't add to it.
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.querySelector(wanted)) (window as any).seen ??= performance.now();
      else requestAnimationFrame(look);
    };
    look();
  }, selector);
  await page.goto(address);
  const time = await page.waitForFunction(() => (window as any).seen);
  const milliseconds = (await time.jsonValue()) as number;
  await context.close();
  return milliseconds;
}

function print(what: string, app: number, empty: number): void {
  // The ratio comes from the unrounded figures: 300 beside 120 gives 2.50.
  const ratio = (app / empty).toFixed(2);
  console.log(`${what.padEnd(24)} ${app.toFixed(0).padStart(6)}   empty page ${empty.toFixed(0).padStart(5)}   ratio ${ratio}`);
}
