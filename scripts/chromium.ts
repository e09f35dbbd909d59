import { execFileSync } from 'node:child_process';
import { chromium } from '@playwright/test';

/** The browser that CHROMIUM names, the one on the path, or the place of Playwright's own. */
export function findChromium(): string {
  if (process.env['CHROMIUM']) return process.env['CHROMIUM'];
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not this one.
    }
  }
  return chromium.executablePath();
}
