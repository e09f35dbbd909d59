/*
 * Leads one person through an evening routine, a talk with the coach and the joining of a team.
 * The first part hangs on the fixed clock: the lengths of the activities set the start of the
 * wind-down, and the clock is later moved just past it so that the reminder comes. The other two
 * parts start from links of their own.
 */
import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

test('an evening is planned and begins with a reminder, the coach helps a busy head, and a team is joined', async ({ page }) => {
  // Whole names are needed for texts: 'Add' would otherwise also match 'Add to routine'. A pattern
  // is not affected by `exact`, so it sets its own bounds.
  const tap = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  await page.clock.install({ time: new Date('2027-02-01T15:00:00+11:00') });
  await startAs(page, 'ana@harbour.example');
  await tap(/^Plan your wind-down/);
  await tap('My evening');
  await expect(page.getByText('The first step in setting up your bedtime routine')).toBeVisible();
  await tap('Add');
  await tap(/^Dim the lights/);
  await tap('About A warm bath or shower');
  // With the 5 minutes for the lights this makes 60, which puts the start at 9:45 for a bedtime of
  // 10:45.
  await page.getByLabel('For how long').selectOption({ label: '55 mins' });
  await tap(/^Add to routine/);
  await expect(page.getByRole('button', { name: /^In routine/ })).toBeVisible();
  await tap('Back');
  await expectRoute(page, /add.activities$/);
  // Only the first press is refused; the second one reaches the server. The list checked later has
  // two entries and no plants, so that second press has to leave them out of the routine.
  await page.route('**/UpdateActivity', (route) => route.abort(), { times: 1 });
  await tap(/^Water the plants/);
  await expect(page.getByText('There was an error processing your request.')).toBeVisible();
  await tap(/^Water the plants/);
  await tap('Back');
  await expectRoute(page, /summary$/);
  await tap('Back');
  await tap('My evening');
  // An hour of activities before she goes to bed at 10:45.
  await expect(page.getByText('9:45PM - Wind down')).toBeVisible();
  await tap('ON');
  await expect(page.getByText('Daily notifications are on')).toBeVisible();
  await tap('Finish');
  await tap('Done');

  // From 15:00:00 this leads to 21:45:02, two seconds after the wind-down begins.
  await page.clock.fastForward('06:45:02');
  await expect(page.getByText('Time to wind down!')).toBeVisible();
  await tap('Wind-down');
  await expectRoute(page, '/program/velnora/sleep/wind-down/step-1/tool/routine-planner/summary');
  await tap(/^Routine/);
  await expect(page.getByRole('listitem')).toHaveText([/Dim the lights 5 mins/, /A warm bath or shower 55 mins/]);

  await openLink(page, 'home');
  await tap(/^All your tools/);
  await tap(/^A busy head/);
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
  await page.clock.fastForward(8000);
  await expect(page.getByRole('heading', { name: 'Your response' })).toBeVisible();
  // One entry for each question: an empty one only goes on, 'Monday' is written into the field,
  // and the one with 'No' is itself the button to press.
  for (const answer of ['', 'Monday', 'No, not tonight', '', '']) {
    const question = page.getByRole('heading', { level: 1 });
    const text = await question.textContent();
    const response = page.getByRole('heading', { name: 'Your response' });
    // Some questions need a step before they can be answered, others show the response at once.
    // This looks only once and does not wait.
    if (!(await response.isVisible())) await tap('Next');
    if (answer === 'Monday') await page.getByRole('textbox').fill(answer);
    await tap(answer.startsWith('No') ? answer : 'Next');
    // Without waiting for a new heading, the next round could read the old question and press its
    // button again.
    await expect(question).not.toHaveText(text!);
  }
  await tap("I'm done for now");
  await expect(page.getByText('A busy head at night')).toBeVisible();

  await openLink(page, 'program/sleep-reset/sleep-reset-onboard/program-start/step-3/team/start');
  await tap('Team Night Owls');
  await tap('Join Team Night Owls');
  await expect(page.getByRole('heading', { name: 'Welcome to Team Night Owls' })).toBeVisible();
  await tap('Next');
  await expectRoute(page, /goals.start$/);
});
