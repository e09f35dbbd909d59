import { expect, type Page } from '@playwright/test';

/** Waits until the app shows this address; the address bar does not follow. */
export async function expectRoute(page: Page, route: string | RegExp): Promise<void> {
  await expect(page.locator('velnora-app')).toHaveAttribute('data-route', route);
}

/** Opens an address inside the running app, as a link from outside does. */
export async function openLink(page: Page, route: string): Promise<void> {
  await page.evaluate((link) => (window as any).handleOpenURL(link), `velnora-io-app://${route}`);
}
