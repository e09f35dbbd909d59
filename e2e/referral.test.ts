import { expect } from '@playwright/test';
import { expectRoute, startAs, test } from './app.ts';
import { Conversation } from './conversation.ts';

test('somebody with low spirits asks for a psychologist, and the action plan knows it', async ({ page }) => {
  const coach = new Conversation(page);
  const begin = page.getByRole('button', { name: 'Find somebody' }).first();
  const [year, month, day] = [0, 1, 2].map((place) => coach.answers.getByRole('combobox').nth(place));

  async function consent(): Promise<void> {
    await coach.until(begin);
    await page.clock.runFor(1000);
    await begin.click();
    await coach.until(year);
    await year.selectOption('1980');
    await month.selectOption('Mar');
    await day.selectOption('5th');
    await coach.send();
    await coach.choose('Email');
    await coach.hear('Date of Birth: 1980-03-05');
    await coach.tap('I consent');
  }

  await page.clock.install();
  await startAs(page, 'hana@nwh.example');
  for (const name of [/High risk.*Mental health/, /^Talk to somebody/]) {
    const way = page.getByRole('button', { name });
    await coach.until(way);
    await way.click();
  }
  await page.route('**/send-talvio-email', (route) => route.abort(), { times: 1 });
  await consent();
  await coach.hear('Signing up failed. Please try again.');
  await coach.tap('Ok');
  await consent();
  await coach.hear('We have you signed up to the program.');
  await coach.tap('Ok');
  await coach.until(page.getByText('Done', { exact: true }).first());
  await expectRoute(page, '/director/mental-health/talk');
  await expect(begin).toBeHidden();
});
