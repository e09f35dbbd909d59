/*
 * Follows one person through lessons, courses, settings and the deletion of the account, in a
 * single page load. Later steps rely on earlier ones: the finished lesson changes its label, and
 * the new name and reminder time have to turn up in the downloaded data. Deletion comes last,
 * since it ends the session that startAs set up.
 */
import { readFileSync } from 'node:fs';
import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('somebody finds and finishes a lesson, begins a course, changes their settings, and leaves with their data', async ({ page }) => {
  const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  await startAs(page, 'hugo@kestrel.example');
  await expectRoute(page, '/home');

  await openLink(page, 'library');
  // The slash checks that the search text is encoded: as %2F it stays one segment of the route
  // instead of splitting it.
  await page.getByRole('searchbox').fill('jet/lag');
  await page.getByRole('searchbox').press('Enter');
  await expectRoute(page, '/library/category/search/jet%2Flag');
  // A locator is looked up afresh at each use, so this one finds the lesson in the search results
  // and later in its category.
  const lesson = page.getByRole('button', { name: 'Across the time zones' });
  await expect(lesson).toContainText('Go!');
  await openLink(page, 'library/lesson/jet-lag');
  await page.frameLocator('iframe').getByRole('link', { name: 'Finish lesson' }).click();
  await expectRoute(page, '/library');
  await tap('Light and your body clock');
  await expect(lesson).toContainText('Retake lesson');
  await lesson.click();
  await expectRoute(page, /^\/program\/light\/light\/jet-lag\//);
  await expect(page.getByRole('heading', { name: 'Your body travels by ship' })).toBeVisible();

  await openLink(page, 'courses');
  await page.getByRole('button', { name: 'Working nights' }).click();
  await page.getByRole('button', { name: 'Before the first night' }).click();
  await expectRoute(page, /^\/program\/working-nights\/shift\/before\//);

  await openLink(page, 'settings');
  await tap('Your Profile');
  await page.getByLabel('First Name').fill('Hugh');
  await page.getByLabel('First Name').press('Enter');
  await expect(page.getByText('Your profile have been updated.')).toBeVisible();
  await tap('Sleep Tracker');
  await tap('Connect a device');
  await expectRoute(page, '/manage-wearables');
  await tap('Back');
  await expectRoute(page, '/settings');
  await openLink(page, 'settings/reset');
  await tap('PM');
  await tap('Update settings');
  await expect(page.getByText('Your settings have been updated.')).toBeVisible();

  await openLink(page, 'settings/account');
  // Has to listen before the tap, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await tap('Request Account Data');
  const { account, kept } = JSON.parse(readFileSync(await (await download).path(), 'utf8'));
  // The name typed above and the switch to PM both have to be in the export, which shows that the
  // changes were stored.
  expect([account.FirstName, kept['reset-reminder'].current.time]).toEqual(['Hugh', '9:00PM']);
  await tap('Delete account');
  await tap('Confirm deletion request');
  await tap('Close');
  await expectRoute(page, '/onboard');
  // null means that the key is gone, while the reminders stay as an empty list. This is read
  // without a reload, because the script from startAs would put a missing session token back.
  const stored = await page.evaluate(() => ['SESSION_TOKEN', 'DEVICE_OWNER', 'velnora-shell-reminders'].map((key) => localStorage.getItem(key)));
  expect(stored).toEqual([null, null, '[]']);
  await tap("No, I'm new");
});
