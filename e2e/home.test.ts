/*
 * Tries the home screen with real gestures, reloads and failing requests. The panels are found by
 * their headings, so an action that moves from one list to another can be followed. Reloading with
 * goto shows which changes outlast the page; the session survives it because startAs fills the
 * storage only while no token is there.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { expectRoute, startAs, test, thisMorning } from './app.ts';

/** The list below a heading of the home screen. */
function panel(page: Page, title: string): Locator {
  // Matches the section by the heading inside it. The exact title keeps a longer heading that
  // contains the same words from matching too.
  return page.locator('section', { has: page.getByRole('heading', { name: title, exact: true }) });
}

async function swipeLeft(page: Page, target: Locator): Promise<void> {
  // The order of the list is left to chance, so that the target may lie under the bar at the bottom.
  await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // Measured after scrolling, as the box is relative to the visible part of the page and would be
  // out of date otherwise.
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.mouse.move(x + width * 0.8, y + height / 2);
  await page.mouse.down();
  // With a box at x = 20 and 300 wide, the pointer goes from 260 to 80. The three steps pass 200
  // and 140, so the page sees a drag instead of one jump.
  await page.mouse.move(x + width * 0.2, y + height / 2, { steps: 3 });
  await page.mouse.up();
}

test('an action stays finished, followed or dismissed', async ({ page }) => {
  // The stored entry overrides the '1' that startAs sets by default, so that the invitation dialog
  // opens.
  await startAs(page, 'ana@harbour.example', { VIEWED_INVITE_DIALOG: '0' });
  await expectRoute(page, '/home');
  const invite = page.getByRole('dialog', { name: 'Share the gift of sleep!' });
  await invite.getByRole('button', { name: 'Close' }).click();
  await expect(invite).toBeHidden();
  await expect(page.getByRole('button', { name: /High risk Insomnia/ })).toBeVisible();

  const open = panel(page, 'Recommended for you');
  const completed = panel(page, 'Completed');
  const action = (list: Locator, title: string) => list.getByRole('button', { name: title }).first();
  await swipeLeft(page, action(open, 'Morning light, better nights'));
  await expect(action(open, 'Morning light, better nights')).toBeHidden();
  await action(open, 'Plan your wind-down').click();
  await expectRoute(page, /program.velnora.sleep.evening/);
  // Storage is not filled again on this load, so the '0' from above does not return and the closed
  // dialog can stay closed.
  await page.goto('/');
  await action(open, 'A calmer last hour').click();
  await expectRoute(page, /program.velnora.tools.meditations/);

  await page.goto('/');
  // Opening the meditation was enough to complete its action, whereas the opened wind-down
  // programme remains in the list.
  await expect(action(completed, 'A calmer last hour')).toBeVisible();
  await expect(action(open, 'Plan your wind-down')).toBeVisible();
  await expect(page.getByText('Morning light, better nights')).toBeHidden();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: 'Goals' }).click();
  await expectRoute(page, '/challenges');
});

test('joining a challenge that is still to come leads to the waiting screen, and leaving it home again', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('CHALLENGE_OPT_OUT', '1'));
  await startAs(page, 'mei@lantern.example');
  await panel(page, 'Challenges available to join').getByRole('button').click();
  await expectRoute(page, '/embargo');
  await page.goto('/');
  await expectRoute(page, '/embargo');
  await page.getByRole('button', { name: 'Wrong challenge?' }).click();
  await expectRoute(page, '/home');
  await expect(panel(page, 'Challenges available to join').getByRole('button')).toBeVisible();
});

test('a home screen that failed to load can be tried again', async ({ page }) => {
  await page.clock.install({ time: thisMorning() });
  // Both are blocked before the app loads. Later only the home screen is released, so the retry
  // succeeds while the pictures still fail and their fallback can be checked.
  for (const lost of ['**/GetUserHomeScreen', '**/actions/thumbs/**']) await page.route(lost, (route) => route.abort());
  await startAs(page, 'ivo@steadfast.example');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(page.getByText('There was an error getting your home screen...')).toBeVisible();
  await page.unroute('**/GetUserHomeScreen');
  await retry.click();
  await expect(page.getByRole('heading', { name: /^Good \w+ Ivo$/ })).toBeVisible();
  // A picture that can't be had leaves no mark.
  await expect(page.locator('action-card img').first()).toHaveAttribute('src', /^data:/);
  await page.getByRole('button', { name: 'Log goal now' }).click();
  await expectRoute(page, '/daily-checkin');
});
