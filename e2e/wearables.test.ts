import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';
import { Conversation } from './conversation.ts';

/** Chooses a tracker, agrees to share its data, and gives its maker's sign-in page. */
async function connect(page: Page, tracker: string): Promise<Page> {
  await page.getByRole('button', { name: tracker, exact: true }).click();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Continue' }).click();
  return opened;
}

test('the coach offers a tracker, which connects, syncs and goes, and then turns to the goals', async ({ page }) => {
  await page.clock.install();
  await page.route('**/GetContext', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.Data.User.NextSteps = 0;
    await route.fulfill({ response, json });
  });
  const coach = new Conversation(page);
  await startAs(page, 'theo@harbour.example');
  await coach.tap('Ok', 'Thanks!', 'Yes please');
  await expectRoute(page, '/manage-wearables');

  const declined = await connect(page, 'Tideband');
  await declined.getByRole('link', { name: 'No, thanks' }).click();
  await expect(page.getByText('Failed to connect wearable')).toBeVisible();
  const allowed = await connect(page, 'Tideband');
  await allowed.getByRole('button', { name: 'Allow' }).click();
  await expect(page.getByText('Your wearable has been connected.')).toBeVisible();

  const refreshed = page.waitForResponse('**/wearables/providers');
  await page.getByRole('button', { name: 'Sync now' }).click();
  await refreshed;
  await page.getByRole('button', { name: 'Remove Tideband' }).click();
  await expect(page.getByText('Your wearable has been removed.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Please choose a sleep tracking device' })).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await coach.hear('Would you like to set a sleep goal?');
  await coach.tap('No thanks', "Let's do it");
  await expectRoute(page, '/home');
});

test('a tracker connects in a window of its own where the shell brings no browser', async ({ page }) => {
  await startAs(page, 'joan@juniper.example', { 'velnora-shell-off': 'browser' });
  await expectRoute(page, '/home');
  await openLink(page, 'manage-wearables');
  const window = await connect(page, 'Lumen Ring');
  await window.getByRole('button', { name: 'Allow' }).click();
  // The window closes itself, sometimes before the click is reported.
  await Promise.any([window.waitForEvent('close'), window.getByRole('button', { name: 'Back to Velnora' }).click()]);
  await expect(page.getByRole('heading', { name: 'Your connected device:' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expectRoute(page, '/home');
});
