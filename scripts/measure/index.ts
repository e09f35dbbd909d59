import { rmSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { buildApp } from '../../server/app.ts';
import { findChromium } from '../chromium.ts';
import { measureChat } from './chat.ts';
import { measureStart } from './start.ts';

/** Prints the figures that we steer by, each as a ratio within this run. */
const dataDir = 'dist/measure-data';

rmSync(dataDir, { recursive: true, force: true });
const app = await buildApp({ dataDir, wwwDir: 'dist/www' });
const address = await app.listen({ port: 0, host: 'localhost' });
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  await measureStart(browser, address);
  await measureChat(browser, address);
} finally {
  await browser.close();
  await app.close();
}
