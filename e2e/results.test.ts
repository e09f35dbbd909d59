import { expect } from '@playwright/test';
import { expectRoute, openLink, startAs, test, thisMorning } from './app.ts';
import { Conversation } from './conversation.ts';

test('after two assessments somebody sees what changed, logs their goal and invites a friend', async ({ page }) => {
  await page.clock.install({ time: thisMorning() });
  const coach = new Conversation(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const read = async (text: string | RegExp) => coach.until(page.getByText(text).first());
  const tap = async (name: string | RegExp) => {
    await coach.until(button(name));
    await button(name).click();
  };

  await startAs(page, 'ivo@steadfast.example');
  await read('Recommended for you');
  await openLink(page, 'results-post-intro');
  await tap('Swipe next to see results.');
  await read('On average you sleep for');
  await tap('Swipe next to see what changed.');
  await read('5 improvements');
  await tap('Next');
  await expect(page.getByRole('img', { name: /^Insomnia. Before: Moderate. Now: Mild/ })).toBeVisible();
  await read('Sleep is often hard work for you');
  for (const panel of ['1 need attention', '6 no changes', 'setting a goal to keep up your progress']) {
    await tap('Next');
    await read(panel);
  }

  await openLink(page, 'challenges');
  const today = page.getByRole('listitem').first();
  await tap("Log today's goal");
  await coach.tap('Good', 'Pretty good but I am a little tired');
  await coach.tap('Send', 'Send', 'Send', 'Send', 'No', 'Yes', 'No thanks', 'Ok');
  await expectRoute(page, '/sleep-diary');
  await tap('Back');
  await tap('Goals');
  await coach.until(today.getByAltText('Achieved'));

  await tap('You');
  await tap('Invite family or friends');
  for (const [field, text] of [['First name', 'Rui'], ['Last name', 'Brandt'], ['Email address', 'rui@mail.example']]) {
    await page.getByLabel(field).fill(text);
  }
  await tap('Submit');
  await read('Your invite has been sent to Rui!');
  await tap('Settings');
  await expectRoute(page, '/settings');
});
