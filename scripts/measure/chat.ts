import { execFileSync } from 'node:child_process';
import { cpSync, writeFileSync } from 'node:fs';
import type { Browser, CDPSession, Page } from '@playwright/test';
import { median } from './median.ts';

const LENGTHS = [10, 100, 300];
const ROUNDS = 12;

/**
 * What one more message costs in a conversation that is already long, beside a short one: the processor time of the
 * page from the answer until the next question is there, with everything that moves meanwhile.
 */
export async function measureChat(browser: Browser, address: string): Promise<void> {
  buildSampleChat();
  const chats = await Promise.all(LENGTHS.map((length) => openChat(browser, address, length)));
  // In turns, so that whatever else the machine does weighs on all of them alike.
  for (let round = 0; round < ROUNDS; round++) {
    for (const chat of chats) chat.costs.push(await answer(chat.page, chat.session));
  }
  const costs = chats.map((chat) => median(chat.costs));
  LENGTHS.forEach((length, index) => {
    const ratio = (costs[index] / costs[0]).toFixed(2);
    console.log(`One more message after ${String(length).padStart(3)}, ms ${costs[index].toFixed(1).padStart(5)}   ratio ${ratio}`);
  });
  await Promise.all(chats.map((chat) => chat.page.close()));
}

/** The sample conversation, served beside the app. */
function buildSampleChat(): void {
  execFileSync('ng', ['run', 'velnora:sample-chat'], { stdio: ['ignore', 'ignore', 'inherit'] });
  cpSync('dist/sample-chat', 'dist/www/sample-chat', { recursive: true });
  writeFileSync(
    'dist/www/sample-chat/index.html',
    '<!doctype html><base href="/"><meta name="viewport" content="width=device-width">' +
      '<link rel="stylesheet" href="sample-chat/styles.css"><velnora-app></velnora-app>' +
      '<script type="module" src="sample-chat/main.js"></script>',
  );
}

async function openChat(browser: Browser, address: string, length: number) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${address}/sample-chat/index.html#/long/${length}`);
  await page.locator('chat-answer').waitFor();
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return { page, session, costs: [] as number[] };
}

/** Answers the question and gives the cost of each of the two messages that this makes, in milliseconds. */
async function answer(page: Page, session: CDPSession): Promise<number> {
  await page.bringToFront();
  await page.waitForTimeout(300);
  const before = await busyTime(session);
  // Playwright's own clicks and waits search the whole page, which would count as well.
  await page.evaluate(async () => {
    const bar = document.querySelector('.actionBar')!;
    bar.querySelector<HTMLElement>('chat-answer button')!.click();
    const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
    while (bar.querySelector('chat-answer')) await pause(20);
    while (!bar.querySelector('chat-answer')) await pause(20);
    await pause(300);
  });
  return ((await busyTime(session)) - before) / 2;
}

async function busyTime(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * metrics.find((metric) => metric.name === 'TaskDuration')!.value;
}
