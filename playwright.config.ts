import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.ts';

/** The port and the fresh data of the back end that the browser tests run on. */
const port = Number(process.env['E2E_PORT'] ?? 4310);
const data = `dist/e2e-${port}`;

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.test.ts',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  reporter: [['list']],
  // A busy machine takes its time.
  timeout: 300_000,
  expect: { timeout: 30_000 },
  use: {
    actionTimeout: 60_000,
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    timezoneId: 'Australia/Sydney',
    locale: 'en-AU',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findChromium() },
  },
  webServer: {
    command: `rm -rf ${data} && node server/main.ts`,
    env: { PORT: String(port), DATA_DIR: data, TZ: 'Australia/Sydney' },
    url: `http://localhost:${port}`,
    stdout: 'ignore',
  },
});
