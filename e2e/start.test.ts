import { readFileSync } from 'node:fs';
import { expect, type Page } from '@playwright/test';
import { signature } from '../scripts/update-key.ts';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('a new visitor sees the intro', async ({ page }) => {
  await page.goto('/');
  await expectRoute(page, '/intro/0');
});

for (const [email, route] of [
  ['rosa@harbour.example', '/home'],
  ['noor@kestrel.example', '/onboard'],
  ['ines@harbour.example', '/onboard'],
  ['wes@daybreak.example', '/embargo'],
]) {
  test(`${email} belongs to ${route}`, async ({ page }) => {
    await startAs(page, email);
    await expectRoute(page, route);
    await openLink(page, 'no/such/page');
    await expectRoute(page, route);
  });
}

test('a lost connection at the start can be tried again', async ({ page }) => {
  await page.route('**/GetContext', (route) => route.abort());
  await page.goto('/');
  const again = page.getByRole('button', { name: 'Try again' });
  await again.click();
  await expect(again).toBeHidden();
  await expect(again).toBeVisible();
  await page.unroute('**/GetContext');
  await again.click();
  await expectRoute(page, '/intro/0');
});

test.describe('an update of the application', () => {
  const packaged = readFileSync('dist/update/app/main.js');
  const update = Buffer.concat([Buffer.from('window.updated = true;'), packaged]);

  /** Has the server offer an update with the signature of the right file. Without a file it never sends one. */
  async function offer(page: Page, sent?: Buffer): Promise<void> {
    await page.route('**/GetContext', async (route) => {
      const reply = await (await route.fetch()).json();
      reply.Data.AppAccess = 1;
      await route.fulfill({ json: reply });
    });
    await page.route('**/au/mobile/app/main.js?*', (route) => sent && route.fulfill({ body: sent }));
    await page.route('**/au/mobile/app/main.js.sig?*', (route) => route.fulfill({ body: signature(update) }));
    await page.goto('/');
    await expectRoute(page, '/intro/0');
  }

  test('runs when its signature fits, and looks as it should in an older package', async ({ page }) => {
    await page.route('**/app/styles.css?*', (route) => route.fulfill({ contentType: 'text/css', body: '* { display: none }' }));
    await offer(page, update);
    expect(await page.evaluate('window.updated')).toBe(true);
    await expect(page.getByRole('button', { name: 'Next' })).toBeVisible();
    // The pages beside the application belong to the packaged one, so the update brings its own.
    const parts: string[] = [];
    page.on('request', (request) => request.url().includes('/chunk-') && parts.push(request.url()));
    await openLink(page, 'account/landing');
    await expectRoute(page, '/account/landing');
    expect(parts).toEqual([]);
  });

  test('gives way to the packaged application when its download stalls', async ({ page }) => {
    await page.clock.install();
    const stalled = page.waitForRequest('**/au/mobile/app/main.js?*');
    const started = offer(page);
    await stalled;
    await page.clock.runFor(10_000);
    await started;
    expect(await page.evaluate('window.updated')).toBeUndefined();
  });

  test('does not run with one byte changed', async ({ page }) => {
    const forged = Buffer.from(update);
    forged[forged.length - 1] ^= 1;
    await offer(page, forged);
    expect(await page.evaluate('window.updated')).toBeUndefined();
  });
});
