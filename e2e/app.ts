import { expect, test as base, type Page } from '@playwright/test';
import { people } from '../server/content/people.ts';
import { inTimeZone, today } from '../server/days.ts';
import { digestPassword } from '../server/passwords.ts';
import { APP_VERSION } from '../src/core/constants/app-version.ts';

/** A test of the app; it fails as well when a picture, a sound or a film isn't where a page looks for it. */
export const test = base.extend<{ media: void }>({
  media: [
    async ({ context }, use) => {
      const missing: string[] = [];
      context.on('response', (response) => {
        if (response.status() === 404 && response.url().includes('/bucket/')) missing.push(response.url());
      });
      await use();
      expect(missing, 'what the bucket does not have').toEqual([]);
    },
    { auto: true },
  ],
});

/** Waits until the app shows this address; the address bar does not follow. */
export async function expectRoute(page: Page, route: string | RegExp): Promise<void> {
  await expect(page.locator('velnora-app')).toHaveAttribute('data-route', route);
}

/** Nine in the morning of the day that people live in, for a journey that goes another way at night. */
export function thisMorning(): Date {
  let day = '';
  inTimeZone('Australia/Sydney', () => (day = today()));
  return new Date(`${day}T09:00+11:00`);
}

/** Opens an address inside the running app, as a link from outside does. */
export async function openLink(page: Page, route: string): Promise<void> {
  await page.evaluate((link) => (window as any).handleOpenURL(link), `velnora-io-app://${route}`);
}

/** Opens the app as one of the sample people who has used this device before; `stored` adds to what it keeps. */
export async function startAs(page: Page, email: string, stored: Record<string, string> = {}): Promise<void> {
  const person = people.find((sample) => sample.email === email)!;
  const region = person.region.toLowerCase();
  const reply = await page.request.post(`/${region}/api/account/login`, {
    data: { EmailAddress: email, Password: digestPassword(person.password), CID: 0, Mobile: 1, DeviceInfo: {}, VersionId: APP_VERSION },
  });
  const { Data } = await reply.json();
  const device = {
    SESSION_TOKEN: Data.Token,
    REGION_ID: person.region,
    FIRST_TIME: 'false',
    VIEWED_INVITE_DIALOG: '1',
    ...stored,
  };
  await page.addInitScript((entries) => {
    if (!localStorage.getItem('SESSION_TOKEN')) Object.assign(localStorage, entries);
  }, device);
  await page.goto('/');
}
