import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;

test('an evening is planned back from bedtime, in the order in which its activities were chosen', async () => {
  const update = (RPAID: number, TimeValue: number, AddOperation = 1) =>
    call('POST /au/mobile/ProgramRoutinePlannerAPI/UpdateActivity', { CID: 1, RPAID, TimeValue, AddOperation }, Token);
  const evening = async () => {
    const place = { PID: 1, PSID: 102, PSIID: 10202, Content: 'step-1' };
    const { ConfigData } = (await call('POST /au/mobile/ProgramAPI/GetProgramSectionItemContent', place, Token)).Data;
    const entries = ConfigData.SelectedActivities.map(({ RPAID, TimeValue }: any) => [RPAID, TimeValue]);
    return [ConfigData.BedTimeFormat, ConfigData.WindDownTimeFormat, entries];
  };
  assert.deepEqual(await evening(), ['10:45PM', '9:45PM', []]);
  await update(14, 20);
  await update(7, 45);
  await update(14, 30);
  assert.deepEqual(await evening(), ['10:45PM', '9:30PM', [[14, 30], [7, 45]]]);
  assert.equal((await update(99, 10)).Succeeded, false);
  await update(7, 45, 0);
  assert.deepEqual(await evening(), ['10:45PM', '9:45PM', [[14, 30]]]);
  const { ActionsComplete } = (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, Token)).Data;
  assert.deepEqual(ActionsComplete.map(({ Title }: any) => Title), ['Plan your wind-down']);
});
