import { expect } from '@playwright/test';
import { expectRoute, startAs, test } from './app.ts';

test("the reset's day is found from home and the Toolbox, and its settings from its gear", async ({ page }) => {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await startAs(page, 'rosa@harbour.example');
  await tap('Your 28 day reset Text');
  await expectRoute(page, '/home/sleep-reset');
  await expect(page.getByRole('heading', { name: '28 Day Reset' })).toBeVisible();
  await tap('Settings');
  await expectRoute(page, '/settings/reset');
  await tap('Back');
  await tap("Go to Today's content");
  await expectRoute(page, /program.sleep-reset.week/);
  await tap('Back');
  await tap('Back');
  await tap('Toolbox');
  await page.getByRole('button', { name: /28 Day Reset/ }).click();
  await expectRoute(page, '/home/sleep-reset');
});
