/*
 * Tries the app with the phone plugins that it finds in a plain browser page. One test schedules a
 * reminder, reloads and moves the clock past its time; the other switches plugins off before the
 * app starts and expects no uncaught error.
 */
import { expect } from '@playwright/test';
import { expectRoute, test } from './app.ts';

test('a reminder outlives a reload, fires at its time and tells which button was pressed', async ({ page }) => {
  await page.clock.install({ time: new Date('2026-03-02T08:00:00+11:00') });
  await page.goto('/');
  await expectRoute(page, /intro/);
  await page.evaluate(() => {
    const reminders = (window as any).cordova.plugins.notification.local;
    reminders.addActions('log', [{ id: 'view', title: 'Log goal', launch: true }]);
    reminders.schedule({
      id: 30,
      title: 'Ann, did you walk yesterday?',
      trigger: { every: { hour: 8, minute: 30, second: 1 } },
      actions: 'log',
    });
  });
  await page.reload();
  await expectRoute(page, /intro/);
  await expect(page.getByText('did you walk')).toBeHidden();
  // Not awaited here, as it settles only when the button is pressed. The listener belongs to the
  // reloaded page and has to be in place before the click.
  const pressed = page.evaluate(
    () => new Promise((heard) => (window as any).cordova.plugins.notification.local.on('view', heard)),
  );
  // From 8:00:00 this leads to 8:30:05, four seconds past the trigger at 8:30:01.
  await page.clock.fastForward('30:05');
  await page.getByRole('button', { name: 'Log goal' }).click();
  expect(await pressed).toMatchObject({ id: 30 });
  await expect(page.getByText('did you walk')).toBeHidden();
});

test('the app starts without the plugins that it can do without', async ({ page }) => {
  const faults: Error[] = [];
  page.on('pageerror', (fault) => faults.push(fault));
  // Written before any script of the page runs, so the app finds the setting at its very start.
  await page.addInitScript(() => localStorage.setItem('velnora-shell-off', 'back,network,notifications,browser'));
  await page.goto('/');
  await expectRoute(page, /intro/);
  expect(faults).toEqual([]);
});
