import { expect, type Page } from '@playwright/test';
import { expectRoute, openLink, startAs, test } from './app.ts';

/** Answers with the first button, or leaves what stands there, until a section begins with a cover. It asks some thirty questions. */
async function answerUntilCover(page: Page): Promise<void> {
  await page.evaluate(async () => {
    for (let asked; !document.querySelector('.cover'); ) {
      asked = document.querySelector('.question')!;
      (asked.querySelector<HTMLElement>('.pill') ?? document.querySelector<HTMLElement>('.step-next')!).click();
      while (asked.isConnected) await new Promise((resolve) => setTimeout(resolve, 10));
    }
  });
}

test('the sleep test asks page by page, leads to the results, and knows the answers next time', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const list = page.getByRole('combobox');
  await startAs(page, 'pia@saltmarsh.example');
  await page.getByRole('button', { name: /^How do you sleep now/ }).click();
  await button('Next').click();
  await button("I don't have one...").click();

  await list.selectOption('180 cm');
  await button('LB').click();
  await button('Next question').click();
  await list.selectOption('39 yrs old');
  await expectRoute(page, '/questionnaire/you/neck');
  const place = await button('No').boundingBox();
  await button('Next').click();
  await expect(page.getByRole('alert')).toHaveText(/Please select an answer/);
  expect(await button('No').boundingBox()).toEqual(place);
  await button('Yes').click({ trial: true });
  await answerUntilCover(page);
  await button('Swipe next to answer.').click();
  await list.selectOption('Schools');
  await button('No').click();
  await page.getByRole('textbox', { name: 'full name' }).fill('Pia Lund');
  await button('Next').click();
  await page.getByRole('textbox', { name: 'e-mail' }).fill('pia@saltmarsh.example');
  const sent = page.waitForRequest('**/CompleteQuestionnaireNew');
  await button('Get Results').click();
  const { User, InBed, Habits, Account } = (await sent).postDataJSON();
  expect(User).toMatchObject({ Gender: 0, Height: 180, Weight: 68.0388, Age: 39, Neck: 1 });
  expect([InBed.BedTime, Habits.Exercise, Habits.Children]).toEqual(['10:45PM', 0, 4]);
  expect(Account).toEqual({ Industry: 'Schools', ShiftWorker: 0, Name: 'Pia Lund', Email: 'pia@saltmarsh.example' });
  await page.getByRole('dialog', { name: 'Your sleep report' }).getByRole('button', { name: 'Close' }).click();

  await openLink(page, 'questionnaire');
  await expect(list).toHaveValue('180');
  await button('Back').click();
  await expectRoute(page, '/home');
});
