import { expect } from '@playwright/test';
import { expectRoute, startAs, test, thisMorning } from './app.ts';
import { Conversation } from './conversation.ts';

test('the month ends with some questions, and a day with its night in the diary', async ({ page }) => {
  await page.clock.install({ time: thisMorning() });
  const coach = new Conversation(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const read = async (text: string) => coach.until(page.getByText(text).first());

  await startAs(page, 'lena@lantern.example');
  await coach.tap('Yes', 'Send', 'Definitely', "Yes, I've changed a few things", 'Pretty good', 'Send');
  await coach.tap('Not At All', 'Several Days', 'Not At All', 'Not At All', 'Send', 'Ok!');
  await expectRoute(page, '/home');
  await read('did you wake up at your regular time today?');
  await expect(page.locator('.reminder')).toBeVisible();

  // The diary leads on to the check-in until it is made.
  await button('Sleep diary').click();
  await coach.tap('Good', 'Pretty good but I am a little tired');
  await coach.tap('Send', 'Send', 'Send', 'Send', 'No', 'Yes', 'No thanks', 'Ok');
  await expectRoute(page, '/sleep-diary');
  await read('Total hours slept 9h');
  for (const [time, hour] of [['Nap start time', '1'], ['Nap end time', '2']]) {
    await page.getByRole('button', { name: 'Add', description: time }).click();
    await page.getByRole('listbox', { name: 'Hour' }).getByRole('option', { name: hour, exact: true }).click();
    await button('Update').click();
  }
  await read('Total hours slept 10h');

  // A day that was forgotten can still be told.
  await page.locator('#weeks-container button:not(:has(img)):not(.to-come)').first().click();
  await read('Total hours slept --');
  await button('Edit entry').click();
  await coach.tap('Excellent');
  await coach.hear('And how did you feel the next day?');
  await button('Back').click();

  await expectRoute(page, '/home');
  await read('Recommended for you');
  await expect(page.getByText('did you wake up at your regular time today?')).toBeHidden();
  await expect(page.locator('.reminder')).toBeHidden();
});
