/*
 * Follows one night from the check-in inside a course to the report of the week and on to the
 * sleep diary. The values entered at the start are the ones looked for at each later place, so a
 * changed entry changes the expectations below as well.
 */
import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('a person checks in within a course, and finds the night in their week and in their diary', async ({ page }) => {
  const next = () => page.getByRole('button', { name: 'Next' }).click();
  const slider = (name: string) => page.getByRole('slider', { name });

  await startAs(page, 'pia@saltmarsh.example');
  await openLink(page, 'program/mental-master/bed-is-for-sleep/your-nights');
  // Only the bedtime and the minutes awake are set. The 7 hours expected below rest on the other
  // times that the page already holds, too.
  await page.getByLabel('I went to bed at').getByLabel('Hours').selectOption('11');
  await page.getByLabel('I went to bed at').getByLabel('Minutes').selectOption('00');
  await page.getByLabel('Time awake in bed').getByLabel('Minutes').selectOption('45');
  await next();
  await expect(page.getByText('7 hrs 0 mins')).toBeVisible();
  await slider('Sleep Quality').fill('7');
  await next();
  await slider('Mood').fill('0');
  // More than one question offers this answer, and the last is meant. It is the 10 for Focus in
  // the report, while Energy is left as it was.
  await page.getByRole('button', { name: 'Amazing' }).last().click();
  await next();
  await expect(page.getByRole('heading', { name: 'How you slept' })).toBeVisible();
  await next();

  await expectRoute(page, /checkin.report$/);
  // Each picture carries its values in its name, and the pattern holds the end of it, where this
  // night stands: 7 hours are 420 minutes. Mood 0 must show as a value and not as a gap.
  for (const night of [/^Time asleep in minutes: .*420$/, /^Sleep Quality: .*7$/, /^Mood: .* 0$/, /^Energy: /, /^Focus: .* 10$/]) {
    await expect(page.getByRole('img', { name: night })).toBeVisible();
  }
  await next();
  await expect(page.getByText('is how much of your time in bed you slept')).toBeVisible();
  await openLink(page, 'sleep-diary');
  await expect(page.getByText('Total hours slept 7h')).toBeVisible();
});
