import { execFileSync } from 'node:child_process';

/** The browser on the path, or the one that CHROMIUM names. */
export function findChromium(): string {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM'];
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not this one.
    }
  }
  throw new Error(
    'This needs Chromium. Install it ("apt-get install chromium" on Debian) or name it in the variable CHROMIUM.',
  );
}
