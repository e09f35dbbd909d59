/*
 * Walks through lessons as a person would: a course with a break and a failed request, a film run
 * by the keyboard, and the activities of a day in a row. Pages are told by their heading or by the
 * step in their address, and each is waited for before the next press. The first test relies on
 * the progress that its own earlier steps have saved.
 */
import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('a course is begun from the actions, left, gone on with the next day, and ended', async ({ page }) => {
  const tap = (name: string) => page.getByRole('button', { name }).first().click();
  const expectTitle = (name: string) => expect(page.getByRole('heading', { name, level: 1 })).toBeVisible();
  await startAs(page, 'ana@harbour.example');
  await tap('All your tools');
  await tap('Actions');
  await tap('Make your bedroom darker');
  await expectTitle('A walk through your bedroom');
  await tap('Next');
  await expectTitle('Turn off the light and wait');
  await tap('Next');
  await expectTitle('Now listen');
  await tap('Velnora, go to home');
  await expectRoute(page, '/home');

  await page.goto('/');
  // The link names no step. The course has to open at the third one, where it was left, even
  // though the page was loaded anew.
  await openLink(page, 'program/bedroom-makeover');
  await expectTitle('Now listen');
  // Only one request fails. The person gets a message and can go back, and the same step is asked
  // for again in the loop below.
  await page.route('**/GetProgramSectionItemContent', (route) => route.abort(), { times: 1 });
  await tap('Next');
  await expect(page.getByText('There was an error processing your request.')).toBeVisible();
  await tap('Back');
  await expectTitle('Now listen');
  await tap('Back');
  await expectTitle('Turn off the light and wait');

  // Starts from step 2, so the first press leads to step 3. Waiting for each address keeps a press
  // from landing on the step before.
  for (let step = 3; step <= 7; step++) {
    await tap('Next');
    await expectRoute(page, new RegExp(`/makeover/step-${step}/`));
  }
  await expectTitle('Your bedroom thanks you');
  // The badge lies over the last page and has to be closed before Done can be pressed.
  await page.getByRole('dialog', { name: 'A badge for you' }).getByRole('button', { name: 'Close' }).click();
  await tap('Done');
  await expectRoute(page, '/home');
});

test('a film is played and paused with the keyboard, and stops when its lesson is left', async ({ page }) => {
  await startAs(page, 'ana@harbour.example');
  await openLink(page, 'program/daily-habit-hacks/by-day/morning-light/step-2/learning-module/step-2');
  const play = page.getByRole('button', { name: 'Play video' });
  await play.press('Enter');
  // A handle stays with this very element. After the lesson is left, a locator would no longer
  // find the film, but the handle can still tell whether it stopped.
  const film = (await page.locator('video').elementHandle())!;
  const isPaused = () => film.evaluate(({ paused }: HTMLVideoElement) => paused);
  // The film is running at first, so the keys pause it, play it and pause it again. Escape also
  // gives the focus back to the play button, which is checked below.
  for (const key of ['Space', 'Space', 'Escape']) {
    await expect(page.locator('video')).toBeFocused();
    const wasPaused = await isPaused();
    await page.keyboard.press(key);
    // Polled, as the film may take a moment to follow the key.
    await expect.poll(isPaused).toBe(!wasPaused);
  }
  await expect(play).toBeFocused();
  await page.keyboard.press('Enter');
  // The film has to be running before the page is left, or the last check would hold without
  // anything having stopped it.
  await expect.poll(isPaused).toBe(false);
  await openLink(page, 'home');
  await expectRoute(page, '/home');
  expect(await isPaused()).toBe(true);
});

test("the day's activities follow one another", async ({ page }) => {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await startAs(page, 'mei@lantern.example');
  await openLink(page, 'program/velnora/sleep/check-in/step-3/program-director-daily/summary');
  await tap("Start now: Today's lesson");
  for (const step of [2, 3, 4]) {
    await tap('Next');
    await expectRoute(page, new RegExp(`/step-${step}/`));
  }
  await tap('Done');
  await expect(page.getByRole('heading', { name: 'Next up: Plan your evening' })).toBeVisible();
  // The next activity is already open after Done, without a link or a press in between.
  await expectRoute(page, /^\/program\/velnora\/sleep\/wind-down\//);
});
