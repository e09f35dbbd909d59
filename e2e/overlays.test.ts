/*
 * Checks what lies over a page or moves its focus: the offline notice, badges, the tab bar,
 * reminders and the sleep report. Each test begins with `start`, which signs in and waits for
 * home, so a route that changes the first replies has to be set before it. Where an overlay has
 * been closed, `expectFree` ends the test by using the navigation as a person would.
 */
import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

/** The app must never stay busy: after each overlay the person goes on. */
async function expectFree(page: Page): Promise<void> {
  // A click waits until the button itself would receive it, so an invisible layer left over the
  // page makes this fail.
  await page.locator('mobile-navigation').getByRole('button', { name: 'Goals' }).click();
  await expectRoute(page, '/challenges');
}

async function start(page: Page): Promise<void> {
  await startAs(page, 'rosa@harbour.example');
  await expectRoute(page, '/home');
}

test('the notice of a lost connection stays until it is back, and leaves nothing behind', async ({ page, context }) => {
  await start(page);
  const notice = page.getByRole('dialog', { name: 'No internet' });
  await context.setOffline(true);
  await expect(notice).toBeAttached();
  // Back for a moment and gone again must not stack two notices: the next line needs exactly one
  // dialog, as a locator that matches two refuses to click.
  await context.setOffline(false);
  await context.setOffline(true);
  await notice.getByRole('button', { name: 'Check now' }).click();
  // A check without success keeps the notice open and gives its button this other name, under
  // which it can still be pressed.
  await page.getByRole('button', { name: 'Still offline...' }).click();
  await context.setOffline(false);
  await expect(notice).toHaveCount(0);
  await expectFree(page);
});

test('badges are shown one after another', async ({ page }) => {
  const badge = { BID: 1, Title: 'First light', Alias: 'first-light', Description: 'You <b>began</b>.', AnnounceText: '' };
  const colours = { MediaBGColor: 'fbd9b4', MediaBGSecondaryColor: 'ffffff' };
  // The first badge has a point and no prize, the second a prize and no points, so each takes a
  // different wording in the panel: 'awarded' with '1 pt', then 'won'.
  const Badges = [
    { ...badge, ...colours, Prize: 0, Points: 1 },
    { ...badge, ...colours, BID: 2, Title: 'A pillow', Prize: 1, Points: 0 },
  ];
  await page.route('**/GetUserHomeScreen', async (route) => {
    // The real reply is fetched and only its badges are replaced, so the rest of the home screen
    // stays as the server gives it.
    const reply = await (await route.fetch()).json();
    await route.fulfill({ json: { ...reply, Badges } });
  });
  const viewed: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('BadgeViewed')) viewed.push(request.postDataJSON().BID);
  });
  await start(page);
  const panel = page.getByRole('dialog', { name: 'A badge for you' });
  await expect(panel).toContainText('You have been awarded');
  await expect(panel).toContainText('1 pt');
  await panel.getByRole('button', { name: 'Close' }).click();
  await expect(panel).toContainText('You have won a');
  await panel.getByRole('button', { name: 'Close' }).click();
  await expect(panel).toHaveCount(0);
  // Each badge is reported once, and in the order shown.
  expect(viewed).toEqual([1, 2]);
  await expectFree(page);
});

test('the keyboard goes from tab to tab', async ({ page }) => {
  await start(page);
  const bar = page.getByRole('navigation', { name: 'Main' });
  await bar.getByRole('button', { name: 'Goals' }).focus();
  await page.keyboard.press('Tab');
  await expect(bar.getByRole('button', { name: 'Sleep diary' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expectRoute(page, '/courses');
  // After a change of page the focus is on its heading, so the keyboard goes on from the new
  // content and not from the bar.
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
});

test('a tapped reminder leads to its page, and home in results mode to the summary', async ({ page }) => {
  await start(page);
  // The function runs in the page, where variables of the test do not exist, so the number is
  // handed over as an argument.
  const fire = (id: number) =>
    page.evaluate((tapped) => (window as any).cordova.plugins.notification.local.fire('click', tapped), id);
  await fire(30);
  await expectRoute(page, '/daily-checkin');

  await openLink(page, 'home/mode/results');
  const summary = page.getByRole('dialog', { name: 'Your sleep report' });
  await expect(summary).toBeVisible();
  // The blocker has to be gone while the report is still open, or nobody could touch the report
  // itself.
  await expect(page.locator('.touch-blocker')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(summary).toHaveCount(0);
  await expectFree(page);
});
