/*
 * Opens a page of each kind and collects what makes it hard to read or use. At normal text size
 * findBarriers looks for faint texts and accessibility breaches; at double size findMisfits looks
 * for texts that are cut or overlap. The pages are visited inside one load of the app, and the
 * findings are compared once at the end.
 */
import { expect, type Page } from '@playwright/test';
import { openLink, startAs, test } from './app.ts';
import { findBarriers, findMisfits } from './legible.ts';

/** One page of each kind. A page of a new kind only needs its address here. */
const pages = [
  'home',
  'home/tools',
  'home/actions',
  'challenges',
  'you',
  'settings',
  'library',
  'courses',
  'courses/detail/mental-master',
  'director/personalised-program',
  'director/insomnia',
  'director/insomnia/mental-master',
  'manage-wearables',
  'results/report',
  'results/detail/insomnia',
  'questionnaire-intro',
  'questionnaire/you/start',
  'onboard/reassessment',
  'program/daily-habit-hacks/by-day/caffeine',
  'program/mental-master/mental-master/busy-head',
  'program/mental-master/bed-is-for-sleep/your-nights/step-1/checkin/sleep-detail',
  'program/mental-master/bed-is-for-sleep/your-nights/step-2/checkin/report',
  'program/velnora/sleep/wind-down/step-1/tool/routine-planner/summary',
];

// High enough to have most of every page in view.
test.use({ viewport: { width: 390, height: 1800 }, contextOptions: { reducedMotion: 'reduce' } });

/** Names that no line has room for in large text. */
async function giveLongNames(page: Page): Promise<void> {
  await page.route('**/GetContext', async (route) => {
    const reply = await (await route.fetch()).json();
    reply.Data.User.FirstName = 'Maximilianealexandrakonstantina';
    reply.Data.Installation.Title = 'Binnenschifffahrtsgenossenschaft';
    await route.fulfill({ json: reply });
  });
}

// Morning and night are both tried at normal size, and large text in the morning alone, which
// makes three tests.
for (const [hour, size] of [['08', 1], ['23', 1], ['08', 2]] as const) {
  test(`everybody can read and use every kind of page at ${hour} o'clock, with text of size ${size}`, async ({ page }) => {
    test.slow();
    // The offset fixes the moment whatever the machine's time zone: 08:10 at +11:00 is 21:10 UTC
    // on the day before.
    await page.clock.install({ time: new Date(`2026-03-04T${hour}:10:00+11:00`) });
    if (size > 1) await giveLongNames(page);
    await startAs(page, 'ivo@steadfast.example');
    // Added after startAs, since a page load would drop it. openLink does not reload, so the size
    // holds for the whole loop.
    await page.addStyleTag({ content: `:root { font-size: ${size * 100}% }` });
    const barriers: Record<string, string[]> = {};
    for (const address of pages) {
      await openLink(page, address);
      await page.clock.runFor(2000);
      // Tests the beginning of the route only, so an address may lead on to a longer one.
      await expect(page.locator('velnora-app')).toHaveAttribute('data-route', new RegExp(`^/${address}`));
      await expect(page.locator('.loader, .start-up')).toHaveCount(0);
      await page.clock.runFor(2000);
      const found = size === 1 ? await findBarriers(page) : await findMisfits(page);
      // Gathered by address instead of failing at once, so that one run reports the troubles of
      // all the pages.
      if (found.length) barriers[address] = found;
    }
    expect(barriers).toEqual({});
  });
}
