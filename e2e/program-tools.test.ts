/*
 * Tries three tools one after the other in one signed-in page: a safe for worries, a game that
 * lets a thought go, and sounds for the night. All of them depend on time passing, which the test
 * does by hand on a fixed clock. The safe comes back at the end, as it opens only on the following
 * day.
 */
import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('a worry is locked away until tomorrow, a thought goes in three ways, and rain plays in the dark', async ({ page }) => {
  await page.clock.install({ time: new Date('2027-03-08T22:00:00+11:00') });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const next = page.locator('.step-next');
  /** Lets time pass until something is there. */
  const until = (what: string) =>
    expect(async () => {
      // Each round runs one second of page time and looks for just a moment, then starts again at
      // once. Something that comes after 12 seconds in the page thus takes about a dozen quick
      // rounds; the limit of 30 seconds is real time.
      await page.clock.runFor(1000);
      await expect(page.getByRole('heading', { name: what })).toBeVisible({ timeout: 50 });
    }).toPass({ intervals: [0], timeout: 30_000 });

  await startAs(page, 'ana@harbour.example');
  await expectRoute(page, '/home');
  await openLink(page, 'program/velnora/tools/worry-safe/start');
  await next.click();
  await page.getByRole('textbox').fill('Did I lock the car?');
  await next.click();
  await expect(page.getByRole('heading', { name: 'When will you have time for it?' })).toBeVisible();
  await next.click();
  // It is 10 in the evening, so this means 5 in the afternoon of the next day.
  await until('Locked away until 5:00PM');
  await next.click();
  await button('Done').click();
  await expectRoute(page, '/home');

  await openLink(page, 'program/velnora/sleep/thoughts/step-4/quiz/thought-destroyer');
  await page.getByRole('textbox').fill('I am late again');
  await next.click();
  await until('Thought released');
  for (const way of ['Explode', 'Kick away']) {
    await button(way).click();
    // The thought must be back before the release is waited for, or the heading of the round
    // before could pass for the new one.
    await expect(page.getByRole('heading', { name: 'I am late again' })).toBeVisible();
    await until('Thought released');
  }
  await next.click();
  await expectRoute(page, '/home');

  await openLink(page, 'program/velnora/tools/soothing-sounds/start');
  await button('Quiet Rain').click();
  await button('Play').click();
  await expect(button('Pause')).toBeVisible();
  // Twenty seconds without a touch are enough to darken the screen while the sound plays.
  await page.clock.runFor(20_000);
  await expect(page.locator('.darkness.dark')).toBeVisible();
  // The first touch only lights the screen.
  await page.touchscreen.tap(195, 400);
  await expect(page.locator('.darkness.dark')).toBeHidden();
  await button('Stop').click();
  await button('Back').click();
  await expectRoute(page, /relaxation.list/);

  // From shortly after 10 in the evening this leads to shortly after 6 on the next, past the hour
  // at which the safe opens.
  await page.clock.fastForward('20:00:00');
  await button('Unlock').click();
  await button('Open the safe').click();
  await until('Did I lock the car?');
  await next.click();
  await button('Done').click();
  await expectRoute(page, '/home');
});
