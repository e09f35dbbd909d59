/*
 * Checks the action plan from three sides: as a list reached from home, as a plan that asks for a
 * decision, and as a detour from a talk with the coach. The routes show where a step or a way back
 * leads, and the labels show whether a decision was kept. Server replies are intercepted where a
 * failure or a certain result is needed.
 */
import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';
import { Conversation } from './conversation.ts';

/**
 * Unlike an exact match, a plain name here matches part of a label, and the first hit wins.
 * Patterns starting with ^ keep out buttons that merely mention the words further on.
 */
async function tap(page: Page, name: string | RegExp): Promise<void> {
  await page.getByRole('button', { name }).first().click();
}

test('what home asks for can be looked at, followed and marked as done', async ({ page }) => {
  await startAs(page, 'ana@harbour.example');
  await tap(page, /Insomnia.*Take action/);
  await expectRoute(page, '/director/insomnia');
  await tap(page, /^Mental master/);
  await expectRoute(page, '/director/insomnia/mental-master');
  await tap(page, 'More Information');
  await expect(page.getByText('Days 1 to 4.')).toBeVisible();
  await tap(page, 'See the course');
  await expectRoute(page, '/courses/detail/mental-master');
  await openLink(page, 'director/insomnia/mental-master');
  await tap(page, '< Back to Insomnia');
  await expectRoute(page, '/director/insomnia');

  // Aborts one request and then steps aside, so the first tap shows the error and the second
  // reaches the server.
  await page.route('**/SubmitStatus', (route) => route.abort(), { times: 1 });
  await tap(page, "I've done this");
  await expect(page.getByText('There was an error setting your action')).toBeVisible();
  await tap(page, "I've done this");
  await expectRoute(page, '/home');
  // The label has changed from 'Take action' to 'Action taken', so home knows of the finished
  // step.
  await tap(page, /Insomnia.*Action taken/);
  await tap(page, /^Mental master/);
  await expect(page.getByText('Done').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'See the course' })).toBeHidden();
  await tap(page, 'Back');
  await tap(page, '< Back to home');
  await expectRoute(page, '/home');
});

test('the plan asks for a decision once, and back leads on from wherever it took somebody', async ({ page }) => {
  await startAs(page, 'joan@juniper.example');
  await tap(page, /^Your plan, one decision at a time/);
  // The dots stand for any character, here the slashes of the route, which saves escaping them.
  await expectRoute(page, /program-director.track.insomnia$/);
  await tap(page, "I'm on it");
  await expectRoute(page, /^.program.mental-master/);
  await tap(page, 'Back');
  await expect(page.getByRole('heading', { name: 'Your plan is in hand' })).toBeVisible();
  await tap(page, 'Back');
  await expectRoute(page, '/home');
  await tap(page, /^Your plan, one decision at a time.*Completed/);
  await expect(page.getByRole('heading', { name: 'Your plan is in hand' })).toBeVisible();
});

test('the conversation goes on after a look at the action plan', async ({ page }) => {
  // Lets the server answer and overwrites just two results, so that the coach brings up sleep
  // apnoea and then insomnia whatever the sample person's data says. It has to be in place before
  // startAs loads the app.
  await page.route('**/GetUserDashboard', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.Data.Result.SleepApnoea.Result = 3;
    json.Data.Result.Insomnia.Result = 4;
    await route.fulfill({ response, json });
  });
  await page.clock.install();
  const coach = new Conversation(page);
  await startAs(page, 'rosa@harbour.example');
  await openLink(page, 'onboard/high-risk-mode-reassessment');
  await coach.tap('Ok', 'Yes, please');
  await expectRoute(page, '/director/sleep-apnoea');
  await expect(page.getByRole('navigation')).toBeHidden();
  // The screen appears while time passes, so until runs the clock in steps of 2000 ms and looks
  // again after each.
  await coach.until(page.getByRole('button', { name: /^Take the screening/ }));
  await tap(page, /^Take the screening/);
  await page.clock.runFor(1000);
  await expectRoute(page, '/director/sleep-apnoea/sleep-apnoea-screening-new');
  await coach.until(page.getByRole('button', { name: 'Start the screening' }).first());
  await tap(page, '< Back to Sleep apnoea');
  await coach.until(page.getByRole('button', { name: '< Back to home' }));
  await tap(page, '< Back to home');
  await page.clock.runFor(1000);
  // Coming from the conversation, '< Back to home' returns to it, where the tests above end at
  // /home.
  await expectRoute(page, '/onboard/high-risk-mode-reassessment');
  await coach.hear('Do you want to check out what you can do about your insomnia?');
  await coach.tap('No thanks', 'Thanks!');
});
