import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('a course is played, left during its film, gone on with the next day, and ended', async ({ page }) => {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const expectTitle = (name: string) => expect(page.getByRole('heading', { name, level: 1 })).toBeVisible({ timeout: 15_000 });
  await startAs(page, 'ana@harbour.example');
  await openLink(page, 'program/daily-habit-hacks/start');
  await expectTitle('Ten minutes of morning');
  await tap('Next');
  await expectTitle('You have a clock in your head');
  await tap('Play video');
  const film = (await page.locator('video').elementHandle())!;
  const isPaused = () => film.evaluate(({ paused }: HTMLVideoElement) => paused);
  await expect.poll(isPaused).toBe(false);
  await openLink(page, 'home');
  await expectRoute(page, '/home');
  expect(await isPaused()).toBe(true);

  await page.goto('/');
  await openLink(page, 'program/daily-habit-hacks');
  await expectTitle('You have a clock in your head');
  await page.route('**/GetProgramSectionItemContent', (route) => route.abort(), { times: 1 });
  await tap('Next');
  await expect(page.getByText('There was an error processing your request.')).toBeVisible();
  await expectTitle('Ten minutes of morning');
  await tap('Next');
  await expectTitle('You have a clock in your head');
  await tap('Next');
  await expectTitle('Outside beats the brightest lamp');
  await tap('Back');
  await expectTitle('You have a clock in your head');

  await openLink(page, 'program/daily-habit-hacks/closing/your-plan/start');
  await tap('Next');
  await expectTitle('You finished the course');
  await tap('Done');
  await expectRoute(page, '/home');
});
