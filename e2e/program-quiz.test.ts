/*
 * Takes a person through a quiz, from its result to a goal, and on to the reminders that the goal
 * brings. The table of questions drives the middle part and also fixes the score expected after
 * it. Before that, the error for a missing answer is measured on a small screen, while the first
 * question is still open. The clock is fixed, so a day can pass at the end.
 */
import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

/** Presses a button once the page has come to rest. */
async function tap(page: Page, name: string | RegExp): Promise<void> {
  // Names match in part, and the first match in the page is taken, so a short name can hit more
  // than one button without failing.
  await page.getByRole('button', { name }).first().click();
}

test('a quiz explains its answers and leads to a goal, whose reminders come', async ({ page }) => {
  // Gives the test three times the usual limit.
  test.slow();
  await page.clock.install({ time: '2027-03-04T14:00:00+11:00' });
  await startAs(page, 'ana@harbour.example');
  await expectRoute(page, '/home');
  await openLink(page, 'home/actions');
  await tap(page, /^How much do you know about caffeine/);
  await tap(page, 'Start');

  // The order is that of the quiz. The first and the fourth answer are right, which makes the 2 /
  // 5 below.
  const explained: [question: string, answer: string | RegExp, verdict: string, why: string][] = [
    ['How much of its caffeine is still with you', 'About half', 'Correct', 'half of it'],
    ['What does caffeine do with your tiredness?', 'It takes it away', 'Incorrect', 'The answer is It hides it'],
    ['Which of these has the most caffeine?', 'A cup of black tea', 'Incorrect', 'The answer is A large takeaway coffee'],
    ['sleep like a stone', 'False', 'Correct', 'the night gets lighter'],
    ['When is the last call for coffee?', 'At six', 'Incorrect', 'The answer is At three'],
  ];
  // On a small phone, too, and with large text, the error leaves the question and the answers free.
  await page.setViewportSize({ width: 320, height: 568 });
  // The normal size comes last, so the rest of the test goes on with it. Pressing Next without an
  // answer brings up the error in both rounds.
  for (const size of ['200%', '100%']) {
    await page.evaluate((fontSize) => void (document.documentElement.style.fontSize = fontSize), size);
    await tap(page, /^Next/);
    const error = page.getByRole('alert').filter({ hasText: 'Please answer the question' });
    // The place is measured only once the error has fully appeared.
    await expect(error).toHaveCSS('opacity', '1');
    await expect(page.getByRole('heading', { name: explained[0]![0] })).toBeFocused();
    const { y, height } = (await error.boundingBox())!;
    for (const part of [page.getByRole('heading', { name: explained[0]![0] }), page.getByRole('button', { name: 'Nothing' })]) {
      const box = (await part.boundingBox())!;
      // A part has to end above the error or begin below it. With an error from 400 to 460, one
      // that ends at 400 or starts at 460 passes, and one from 380 to 410 fails.
      expect(box.y + box.height <= y || box.y >= y + height).toBe(true);
    }
  }
  await page.setViewportSize({ width: 390, height: 844 });
  for (const [question, answer, verdict, why] of explained) {
    await expect(page.getByRole('heading', { name: question })).toBeVisible();
    await tap(page, answer);
    // Without `exact`, 'Correct' would also be found within 'Incorrect' and the check would prove
    // nothing.
    await expect(page.getByRole('heading', { name: verdict, exact: true })).toBeVisible();
    await expect(page.getByText(why)).toBeVisible();
    await tap(page, 'Next question');
  }
  await expect(page.getByRole('img', { name: 'Your score: 2 / 5' })).toBeVisible();
  await tap(page, /^Next/);

  await tap(page, 'Tell me more');
  await tap(page, 'Select Goal');
  // The goal that the quiz led to is already chosen, so Submit works without another press.
  await expect(page.getByRole('button', { name: 'Avoid caffeine' })).toHaveAttribute('aria-pressed', 'true');
  await tap(page, 'Submit');
  // Whoever goes back to choose anew comes to the confirmation again.
  await tap(page, 'Back');
  await page.getByLabel('Time of the reminder').selectOption('Afternoon');
  await tap(page, 'Submit');
  await page.getByRole('slider', { name: 'Bed time' }).press('ArrowLeft');
  await page.getByLabel('Time to log your goal').selectOption('Morning');
  await tap(page, /^Next/);
  await expect(page.getByText('It is your goal now')).toBeVisible();

  // A full day passes every time of day once, so the reminders for the afternoon, the morning and
  // the evening have all come due.
  await page.clock.fastForward('24:00:00');
  for (const reminder of [/^Ana, did you avoid caffeine/, /^Did you avoid caffeine/, /^Ana, sleep wind-down/]) {
    await expect(page.getByRole('button', { name: reminder }).first()).toBeVisible();
  }
  await tap(page, 'Log goal');
  await expectRoute(page, '/daily-checkin');
});
