/*
 * Follows one account from a change of its settings through the sleep reset to its deletion, on a
 * server with a temporary data folder of its own. The tests share the account, its token and what
 * is stored, so they depend on their order: the export expects the reminder that the test before
 * it set, and the last test deletes the account and closes the server.
 */
import assert from 'node:assert/strict';
import { appendFileSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { buildApp } from '../app.ts';
import { dayAfter, dayFromNow } from '../days.ts';
import { digestPassword } from '../passwords.ts';
import { callerOf } from '../testing.ts';

const dataDir = mkdtempSync(join(tmpdir(), 'velnora-settings-'));
/**
 * The folder is made here and not by a helper because the last test reads and writes its files
 * directly.
 */
const app = await buildApp({ dataDir, log: () => undefined });
const call = callerOf(app);
after(() => rmSync(dataDir, { recursive: true }));

const email = 'ana@harbour.example';
const login = { EmailAddress: email, Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
const rest = (address: string) => call(address, undefined, Token);
const mobile = (path: string, body: object) => call(`POST /au/mobile/${path}`, { CID: 1, ...body }, Token);
const user = async () => (await mobile('AccountAPI/GetContext', {})).Data.User;
/**
 * The answer holds a full address; only its path is needed, since app.inject calls the server
 * without a network.
 */
const download = async () => new URL((await rest('GET /au/api/reports/request-data-export-vn')).Data.url).pathname;

test('mail goes to another address than the one that the person signs in with', async () => {
  await mobile('UserAPI/UpdateAccountSettings', { EmailAddress: 'Ana@Home.example', OptOutEmail: true, StatusBarDisplayed: 1 });
  const { Username, EmailAddress, OptOutEmail } = await user();
  // The new address is kept in small letters and the flag as 1, while Username stays the address
  // of the sign-in.
  assert.deepEqual([Username, EmailAddress, OptOutEmail], [email, 'ana@home.example', 1]);
  assert.equal((await call('POST /au/api/account/login', login)).Succeeded, true);
  assert.equal((await mobile('UserAPI/UpdateAccountSettings', { EmailAddress: 'ana' })).status, 400);
});

test('the phone is reminded of the days of the reset that are still to come, unless the person wants none', async () => {
  // Keeps the notifications with an NSID of 100 or more, which are the ones this test counts as
  // reminders of the reset.
  const update = async (Time: string, Type: number) =>
    (await mobile('UserAPI/UpdateSleepResetSettings', { Time, Type })).Notifications!.filter(({ NSID }) => Number(NSID) >= 100);
  const reminder = async () => (await rest('GET /au/api/user/settings')).Data.SleepReset;
  // The time is accepted before the person has joined, but there are no days yet to remind them
  // of.
  assert.deepEqual([await update('7:30PM', 3), (await reminder()).Enroled], [[], 0]);
  const program = { PID: 3, PSID: 0, PSIID: 0, Content: '' };
  const { SectionsData } = (await mobile('ProgramAPI/GetProgram', { Program: 'sleep-reset' })).Data;
  const section = SectionsData.find(({ Alias }: any) => Alias === 'sleep-reset-onboard');
  const item = section.SectionItemsData.find(({ Alias }: any) => Alias === 'program-individual-start');
  // Opening the last content of the starting item is what joins the reset, so the ids are looked
  // up in the program and not written down here.
  Object.assign(program, { PSID: section.PSID, PSIID: item.PSIID, Content: item.SectionItemsContentData.at(-1).Alias });
  const joined = await mobile('ProgramAPI/GetProgramSectionItemContent', program);
  assert.equal(joined.Notifications!.length, 28);
  const tomorrow = dayFromNow(1);
  // The first reminder is for tomorrow, and 7:30PM is written as 19:30.
  assert.equal(joined.Notifications![0]['NotificationDateTime'], `${tomorrow} 19:30`);
  assert.deepEqual(await reminder(), { NotificationType: 3, NotificationTime: '7:30PM', Enroled: 1 });
  // Shortly after midnight it is still the same day.
  const late = await update('12:05AM', 1);
  // 12:05AM belongs to the night of the day before, so the reminder for tomorrow is dated a day
  // later. The number stays 28.
  assert.deepEqual([late.length, late[0]['NotificationDateTime']], [28, `${dayAfter(tomorrow, 1)} 00:05`]);
  // Type 4 is the choice of no reminders, so the list is empty although the days remain.
  assert.equal((await update('12:05AM', 4)).length, 0);
  assert.equal((await mobile('UserAPI/UpdateSleepResetSettings', { Time: 'soon', Type: 1 })).status, 400);
});

test('people get a file of all that is kept about them, and a deletion leaves nothing of them', async () => {
  await mobile('AccountAPI/RequestVerifyEmail', {});
  const file = await app.inject({ url: await download() });
  assert.match(String(file.headers['content-disposition']), /^attachment; filename="velnora-data-[\d-]+\.json"$/);
  const { account, kept } = file.json();
  assert.deepEqual([account.username, account.FirstName], [email, 'Ana']);
  // This time is left from the test before; the refused "soon" at its end didn't overwrite it.
  assert.ok(Object.keys(kept).includes('assessment') && kept['reset-reminder'].current.time === '12:05AM');

  // As the log was written before its lines had an id.
  appendFileSync(join(dataDir, 'server.log'), 'then Message to ana@home.example: Hello\nthen Message to a@partner.example: Call ana@home.example, please\n');
  // Fetched while the account still exists, to show that a link given out earlier stops working
  // with the deletion.
  const before = await download();
  assert.equal((await rest('DELETE /au/api/user/vn')).Succeeded, true);
  assert.deepEqual([(await user()), (await rest('GET /au/api/user/settings')).status], [null, 401]);
  assert.match((await app.inject({ url: before })).body, /This download has expired/);
  assert.equal((await call('POST /au/api/account/login', login)).Succeeded, false);
  for (const name of readdirSync(dataDir)) {
    // Latin-1 gives each byte one character, so files that aren't text can be searched for the
    // addresses as well.
    const text = readFileSync(join(dataDir, name), 'latin1');
    assert.ok(!text.includes(email) && !text.includes('ana@home.example'), name);
  }
  // The server is closed before the after hook removes the folder it works in.
  await app.close();
});
