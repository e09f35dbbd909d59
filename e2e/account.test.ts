/*
 * Walks through signing in, registering, resetting a password and accepting an invitation against
 * a running server. Journeys begin with start, which loads the app and then opens an account
 * address inside it; enter and tap answer the questions that follow. Codes and links that the
 * server mails out are read back from its log by fromMail. The clock is installed before the page
 * loads, so that a test can run time ahead over a greeting and then check the route it leads to.
 */
import { readFile } from 'node:fs/promises';
import { expect, type Page } from '@playwright/test';
import { digestPassword } from '../server/passwords.ts';
import { expectRoute, openLink, test } from './app.ts';
import { Conversation } from './conversation.ts';

const PASSWORD = 'a-long-quiet-night';

/** An address that nobody has an account with yet. */
const newEmail = (name: string, domain = 'mail.example') => `${name}-${Date.now()}@${domain}`;

/** What the newest e-mail to somebody says in place of the pattern's group. */
async function fromMail(email: string, pattern: RegExp): Promise<string> {
  // Kept outside the retried block, so that the value of the attempt that succeeded can be
  // returned.
  let found = '';
  await expect(async () => {
    const log = await readFile(`dist/e2e-${process.env['E2E_PORT'] ?? 4310}/server.log`, 'utf8');
    // One address can get several messages, hence the last matching line. The pattern is tried on
    // that line alone, so the code or link has to stand in the same line of the log as the
    // address.
    const mail = log.split('\n').findLast((line) => line.includes(`Message to ${email}:`));
    found = mail?.match(pattern)?.[1] ?? '';
    // The server may not have written the message yet. An empty result fails this attempt, and
    // toPass reads the log again.
    expect(found).not.toBe('');
  }).toPass();
  return found;
}

/** Answers the question of an account page. */
async function enter(page: Page, field: string, text: string): Promise<void> {
  // Without exact, 'Email' would match 'Your Email' as well, because names are otherwise compared
  // by substring.
  await page.getByRole('textbox', { name: field, exact: true }).fill(text);
  // fill leaves the focus in the field, so the key goes there and submits the answer.
  await page.keyboard.press('Enter');
}

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Opens an account page as somebody who has seen the app before. */
async function start(page: Page, address: string): Promise<void> {
  // Has to be registered before goto, as such a script runs ahead of the app's own scripts when a
  // page loads.
  await page.addInitScript(() => localStorage.setItem('FIRST_TIME', 'false'));
  await page.goto('/');
  // openLink calls a function that the app puts on the window, so the app has to be up first.
  await expectRoute(page, '/onboard');
  await openLink(page, address);
}

test.beforeEach(({ page }) => page.clock.install());

test('a person signs in with a code after a mistyped password, and is greeted by name the next time', async ({ page }) => {
  const email = 'dana@copperfield.example';
  await start(page, 'account/landing');
  await tap(page, 'Returning');
  await expect(page.getByRole('textbox')).toBeFocused();
  await enter(page, 'Your Email', 'dana');
  await expect(page.getByRole('textbox')).toHaveAccessibleDescription(/You must enter a proper email!/);
  await enter(page, 'Your Email', email);
  await enter(page, 'Your Password', 'two-locks');
  await expect(page.getByRole('textbox')).toHaveAccessibleDescription(/don't belong together/);
  await enter(page, 'Your Password', 'two-locks-please');
  // The argument is awaited before enter runs, so the message is found first and the field filled
  // afterwards. From 'code is 123456' the group takes 123456.
  await enter(page, 'Code', await fromMail(email, /code is (\d{6})/));
  await expect(page.getByText('Great to have you back!')).toBeVisible();
  await page.clock.runFor(3600);
  await expectRoute(page, '/home');

  await openLink(page, 'account/logout');
  await expectRoute(page, '/onboard');
  await openLink(page, 'account/landing');
  // Signing out leaves enough on the device to greet the person by name.
  await expect(page.getByText('Welcome back Dana')).toBeVisible();
  await tap(page, 'Back');
  await expectRoute(page, '/onboard');
});

test('a person of two organisations chooses one', async ({ page }) => {
  await start(page, 'account/login/start');
  await enter(page, 'Your Email', 'sam@mail.example');
  await tap(page, 'Next');
  await expect(page.getByText('Please choose an account to use').first()).toBeVisible();
  await tap(page, 'Steadfast Recovery');
  // Starts listening before the password is sent. Awaiting it here would block, as the request
  // only follows from the next line.
  const login = page.waitForRequest('**/account/login');
  await enter(page, 'Your Password', 'two-jobs-one-bed');
  // The request has to carry the number of the chosen organisation and the digest of the password
  // instead of its plain text. toMatchObject lets further fields pass.
  expect((await login).postDataJSON()).toMatchObject({ CID: 3, Password: digestPassword('two-jobs-one-bed') });
  await page.clock.runFor(4000);
  await expectRoute(page, '/home');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.clock.runFor(1000);
  await tap(page, 'Goals');
  await expectRoute(page, '/challenges');
});

test('a person on the servers of the United States chooses a new password', async ({ page, context }) => {
  const email = newEmail('june');
  // Registers through the API under /us/, so that the account exists in that region before the
  // page opens. The sign-in page is then given nothing but the address.
  await page.request.post('/us/api/account/register', {
    data: { FullName: 'June Hale', EmailAddress: email, Password: digestPassword('forgotten'), CID: 101 },
  });
  await start(page, 'account/login/start');
  await enter(page, 'Your Email', email);
  await page.getByRole('textbox', { name: 'Your Password' }).fill('not-this-one');
  await tap(page, 'Forgot Password?');
  await expect(page.getByText('An email has been sent with a link to reset your password!')).toBeVisible();

  // The link opens in a second page, while the first stays where the reset was asked for and later
  // takes the new password.
  const mail = await context.newPage();
  await mail.goto(await fromMail(email, /(http\S+reset-password\S+)/));
  await mail.getByRole('textbox').fill(PASSWORD);
  await mail.keyboard.press('Enter');
  await expect(mail.getByText('Your password is saved')).toBeVisible();

  await page.clock.runFor(3000);
  await enter(page, 'Your Password', PASSWORD);
  await expect(page.getByText("Let's get you set up...")).toBeVisible();
  await page.clock.runFor(4000);
  await expectRoute(page, '/onboard');
  await new Conversation(page).tap('No thanks');
});

test('a member of the partner signs on through its page, at the second go', async ({ page }) => {
  await start(page, 'account/landing');
  const opened = page.waitForEvent('popup');
  await tap(page, 'Use my Halcyra account');
  await opened;
  await tap(page, 'Back to app');
  // The first promise is already settled with the popup that was left unanswered, so the second go
  // needs a wait of its own, again from before the tap.
  const again = page.waitForEvent('popup');
  await tap(page, 'Use my Halcyra account');
  const partner = await again;
  await partner.getByLabel('Email').first().fill('milo@halcyra.example');
  await partner.getByLabel('Password').first().fill('halcyra-sleeps');
  await partner.getByRole('button', { name: 'Sign in' }).click();
  await expectRoute(page, '/home');
  await tap(page, 'Goals');
  await expectRoute(page, '/challenges');
});

test('an organisation code leads to a verified account, over a taken and a mistyped address', async ({ page, context }) => {
  // The names differ, so the two addresses stay apart even if Date.now() gives the same
  // millisecond for both.
  const mistyped = newEmail('anb');
  const email = newEmail('ann');
  await start(page, 'account/register/start');
  await enter(page, 'Your Full Name', 'ann');
  await enter(page, 'Your Last Name', 'lee');
  await enter(page, 'Enter code', 'no such code');
  await expect(page.getByRole('textbox')).toHaveAccessibleDescription(/can't find an organisation/);
  await enter(page, 'Enter code', 'Harbour');
  // This address is already taken. The page offers the login, but the same question still accepts
  // another address.
  await enter(page, 'Email', 'ines@harbour.example');
  await expect(page.getByRole('button', { name: 'Go to login' })).toBeVisible();
  await enter(page, 'Email', mistyped);
  await enter(page, 'Password', PASSWORD);
  await tap(page, 'Create your account');
  await expect(page.getByText('Great to have you on board Ann.')).toBeVisible();
  await page.clock.runFor(4000);
  await expectRoute(page, '/onboard');

  await openLink(page, 'account/verify');
  await tap(page, 'My email is incorrect');
  await expect(page.getByRole('textbox')).toHaveValue(mistyped);
  await enter(page, 'Email', email);
  await expect(page.getByText(`sent an email to ${email}`)).toBeVisible();
  await page.clock.runFor(3000);
  await expectRoute(page, '/account/verify');
  // Reads the message to the corrected address and follows its link in another page. The first
  // page is not touched; it has to find out about the verification while its clock runs ahead.
  await (await context.newPage()).goto(await fromMail(email, /(http\S+verify\S+)/));
  await page.clock.runFor(10_000);
  await expect(page.getByText('Your account has been verified!')).toBeVisible();
  await page.clock.runFor(3000);
  await expectRoute(page, '/onboard');
  await new Conversation(page).tap('No thanks');
});

test('an invitation leads to an account without a question twice, and a bad one says so', async ({ page }) => {
  const email = newEmail('theo');
  // Posts straight to the Australian API. Registering needs no token, so it defaults to an empty
  // one; the invitation is sent with the token that the host's registration returned.
  const call = async (path: string, data: object, token = '') => {
    const headers = { 'Authorization-Token': token };
    return (await page.request.post(`/au/api/${path}`, { data, headers })).json();
  };
  const host = { FullName: 'Ada Moss', EmailAddress: newEmail('ada'), Password: digestPassword(PASSWORD), CID: 1 };
  const { Data } = await call('account/register', host);
  const guest = { contactMethod: 'email', firstName: 'Theo', lastName: 'Moss', email, relationship: 'partner' };
  await call('user/invite', guest, Data.Token);

  await start(page, 'account/express/nowhere/token');
  await expect(page.getByText("I can't find an organisation that matches this code")).toBeVisible();
  await expectRoute(page, '/onboard');
  await openLink(page, await fromMail(email, /velnora-io-app:\/\/(\S+)/));
  await expect(page.getByText('Take the sleep test')).toBeVisible();
  await tap(page, 'Next');
  // Five characters are refused, as the form wants 8 or more. The name and address came with the
  // invitation, so the password is the first thing typed here.
  await enter(page, 'Password', 'short');
  await expect(page.getByRole('textbox')).toHaveAccessibleDescription(/must be 8 or more/);
  await enter(page, 'Password', PASSWORD);
  await tap(page, 'Create your account');
  await page.clock.runFor(5000);
  await expectRoute(page, '/onboard');
  await new Conversation(page).tap('No thanks');
});
