/*
 * Tests the wind-down planner through a running server, with calls like those of the app. Both
 * tests share that server but sign in as different people, so the plan of one doesn't show up in
 * the evening of the other. Each reads the planner before and after its changes.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { dayFromNow } from '../days.ts';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

async function signIn(EmailAddress: string, password: string): Promise<string> {
  const login = { EmailAddress, Password: digestPassword(password), CID: 0 };
  return (await call('POST /au/api/account/login', login)).Data.Token;
}

/** Opens the planner. */
async function evening(token: string): Promise<any> {
  const place = { PID: 1, PSID: 102, PSIID: 10202, Content: 'step-1' };
  return (await call('POST /au/mobile/ProgramAPI/GetProgramSectionItemContent', place, token)).Data.ConfigData;
}

test('an evening is planned back from bedtime, in the order in which its activities were chosen', async () => {
  const Token = await signIn('ana@harbour.example', 'good-morning');
  // Adds an activity or changes its minutes; with 0 as the last argument it drops the activity.
  const update = (RPAID: number, TimeValue: number, AddOperation = 1) =>
    call('POST /au/mobile/ProgramRoutinePlannerAPI/UpdateActivity', { CID: 1, RPAID, TimeValue, AddOperation }, Token);
  const planned = async () => {
    const { BedTimeFormat, WindDownTimeFormat, SelectedActivities } = await evening(Token);
    return [BedTimeFormat, WindDownTimeFormat, SelectedActivities.map(({ RPAID, TimeValue }: any) => [RPAID, TimeValue])];
  };
  // With nothing chosen, the wind-down still begins an hour before bedtime.
  assert.deepEqual(await planned(), ['10:45PM', '9:45PM', []]);
  await update(14, 20);
  await update(7, 45);
  await update(14, 30);
  // 30 and 45 minutes make 75, and 10:45PM less 75 minutes is 9:30PM. The second call for 14
  // replaced its 20 minutes and left it in first place.
  assert.deepEqual(await planned(), ['10:45PM', '9:30PM', [[14, 30], [7, 45]]]);
  assert.equal((await update(99, 10)).Succeeded, false);
  await update(7, 45, 0);
  // Only 30 minutes are left, yet the start is 9:45PM again and not 10:15PM: the hour is the
  // least.
  assert.deepEqual(await planned(), ['10:45PM', '9:45PM', [[14, 30]]]);
  const { ActionsComplete } = (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, Token)).Data;
  // Three updates added something, but the finished action is listed once.
  assert.deepEqual(ActionsComplete.map(({ Title }: any) => Title), ['Plan your wind-down']);
});

test('the evening of somebody who was never asked for their bedtime ends when they mostly went to bed', async () => {
  const token = await signIn('greta@kestrel.example', 'two-cups-a-day');
  const usual = await evening(token);
  // The index is the number of days ago, so 20:15 is today's entry and 23:50 that of two days ago.
  for (const [ago, bed] of ['20:15', '00:10', '23:50'].entries()) {
    const answers = { 'sd-date': dayFromNow(-ago), 'sd-bed-time': bed, 'sd-time-to-sleep': 0, 'sd-time-disturbances': 0, 'sd-wake-time': '07:00' };
    const Responses = Object.entries(answers).map(([Alias, Value]) => ({ Alias, Value }));
    await call('POST /au/api/quiz', { Alias: 'sleep-diary-checkin', TimeToComplete: 100, Responses }, token);
  }
  // Counted through the night the order is 20:15, 23:50, 00:10, with 23:50 in the middle. Sorted
  // by the clock alone, 00:10 would come first and 20:15 would be the middle.
  assert.deepEqual([usual.BedTimeFormat, (await evening(token)).BedTimeFormat], ['10:30PM', '11:50PM']);
});
