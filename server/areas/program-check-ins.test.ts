/*
 * Tells nights through the API and reads them back wherever they show: the program's contents, the
 * diary, the goals and the home screen. One server and its store serve all the tests, so what one
 * test tells is still there for the next. The first, fourth and fifth use the default Token, while
 * the second and third log in as people of their own, because a night can be told once a day.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { today } from '../days.ts';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'rosa@harbour.example', Password: digestPassword('quiet-harbour'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
const mobile = (path: string, body: object, as = Token) => call(`POST /au/mobile/${path}`, body, as);

/** Opens a content of the nightly check-in. */
async function open(Content: string, as = Token): Promise<any> {
  // The content request takes ids, so each level is looked up by its alias first. Opening a
  // content also marks it as reached, which the test of the weekly look back relies on.
  const { Data } = await mobile('ProgramAPI/GetProgram', { Program: 'velnora' }, as);
  const section = Data.SectionsData.find(({ Alias }: any) => Alias === 'sleep');
  const { PSIID } = section.SectionItemsData.find(({ Alias }: any) => Alias === 'check-in');
  const place = { PID: Data.PID, PSID: section.PSID, PSIID, Content };
  return (await mobile('ProgramAPI/GetProgramSectionItemContent', place, as)).Data.ConfigData;
}

/** Tells the diary or the day's check-in. */
function tell(Alias: string, answers: object, as: string) {
  const Responses = Object.entries(answers).map(([alias, Value]) => ({ Alias: alias, Value }));
  return call('POST /au/api/quiz', { Alias, TimeToComplete: 100, Responses }, as);
}

/**
 * The numbers agree with each other: 11:30PM to 5:30AM is 360 minutes, and 20 awake leave 340.
 * GoalOutcome claims a success that 340 minutes don't bear out, so the server has to decide
 * otherwise.
 */
const night = {
  PID: 1,
  BedTime: '11:30PM',
  WakeTime: '5:30AM',
  MinutesInBed: 360,
  MinutesAwake: 20,
  MinutesAsleep: 340,
  SleepDataSource: 0,
  SleepQuality: 3,
  Mood: 0,
  Energy: 4,
  Focus: 10,
  Goal: 1,
  GoalOutcome: 1,
};

test('a night is told once, and stands in the week, in the diary and beside the goal', async () => {
  const before = await open('step-2');
  const { UserSet, GoalSelection } = await open('step-1');
  assert.deepEqual([UserSet, GoalSelection.AutoCompute], [0, 1]);
  // 0 minutes in bed is under the least of 1, 11 is over the top rating of 10, and 'late' is no
  // time. Each must be refused before anything is stored, or the valid night below would be turned
  // down as already told.
  for (const wrong of [{ MinutesInBed: 0, MinutesAsleep: 0, MinutesAwake: 0 }, { Mood: 11 }, { BedTime: 'late' }]) {
    assert.equal((await mobile('ProgramCheckinAPI/SubmitCheckin', { ...night, ...wrong })).status, 400);
  }
  // Six hours are no seven, whatever the app proposed.
  const { Data } = await mobile('ProgramCheckinAPI/SubmitCheckin', night);
  assert.deepEqual(Data, { GoalOutcome: 0, DailyLogComplete: true });
  assert.equal((await mobile('ProgramCheckinAPI/SubmitCheckin', night)).ErrorCode, 14);

  const told = await open('step-1');
  assert.deepEqual([told.UserSet, told.BedTime, told.Mood, told.GoalOutcome], [1, '11:30PM', 0, 0]);
  const week = await open('step-2');
  assert.deepEqual([week.Checkins, week.Sleep.at(-1), week.Focus.at(-1)], [before.Checkins + 1, { Value: 340 }, { Value: 10 }]);
  const diary = await call(`GET /au/api/user/sleep-diary-checkins?startDate=${today()}&endDate=${today()}`, undefined, Token);
  const { PQUSID, SdBedTime, SdTimeDisturbances } = diary.Data[today()];
  // Nothing was noted about falling asleep, so all 20 minutes awake stand as disturbances. The
  // diary writes 11:30PM as 23:30.
  assert.deepEqual([PQUSID, SdBedTime, SdTimeDisturbances], [0, '23:30', 20]);

  // The diary may know better by now: it was more than seven.
  const corrected = { 'sd-bed-time': '23:30', 'sd-time-to-sleep': 0, 'sd-time-disturbances': 20, 'sd-wake-time': '07:30' };
  await tell('sleep-diary-checkin', { 'sd-date': today(), ...corrected }, Token);
  const { WakeTime, GoalOutcome } = await open('step-1');
  // 23:30 to 07:30 is 480 minutes, and 20 awake leave 460, above the 420 of the goal. The outcome
  // turns from 0 to 1 without a second check-in.
  assert.deepEqual([WakeTime, GoalOutcome, (await open('step-2')).Sleep.at(-1)], ['7:30AM', 1, { Value: 460 }]);
  const atHome = await mobile('UserAPI/GetUserChallengesScreen', {});
  assert.equal(atHome.Data.Goals.at(-1).goal_response, 1);
});

test('a program corrects the diary, whose naps stay, and a doze within an hour counts as such', async () => {
  const hugo = { ...login, EmailAddress: 'hugo@kestrel.example', Password: digestPassword('last-train-home'), CID: 0 };
  const { Data } = await call('POST /au/api/account/login', hugo);
  const noted = { 'sd-bed-time': '23:00', 'sd-time-to-sleep': 15, 'sd-time-disturbances': 0, 'sd-wake-time': '05:50', 'sd-naps': [10] };
  await tell('sleep-diary-checkin', { 'sd-date': today(), ...noted }, Data.Token);
  // 5:05AM to 5:50AM is 45 minutes, but MinutesInBed holds a whole day more: 1440 + 45 = 1485.
  // That is still within the limit of 48 hours, so the night is accepted and has to be counted
  // from its two times.
  const doze = { ...night, BedTime: '5:05AM', WakeTime: '5:50AM', MinutesInBed: 1485, MinutesAwake: 5, MinutesAsleep: 1480 };
  await mobile('ProgramCheckinAPI/SubmitCheckin', doze, Data.Token);
  assert.equal((await open('step-1', Data.Token)).BedTime, '5:05AM');
  // 45 minutes less 5 awake is 40, and the nap of 10 from the diary is still added. The 15 minutes
  // to fall asleep noted earlier shrink to the 5 told here.
  assert.deepEqual((await open('step-2', Data.Token)).Sleep.at(-1), { Value: 40 + 10 });
});

test("a program doesn't ask for a day that was told in the daily check-in, and counts its naps", async () => {
  const ana = { ...login, EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning') };
  const { Data } = await call('POST /au/api/account/login', ana);
  assert.equal((await open('step-1', Data.Token)).UserSet, 0);
  const times = { 'sd-bed-time': '22:15', 'sd-time-to-sleep': '10', 'sd-time-disturbances': '5', 'sd-wake-time': '06:45' };
  // A nap is either a start and an end, here 80 minutes, or a bare number of minutes, here 10.
  const naps = [{ startTime: '13:00', endTime: '14:20' }, 10];
  await tell('sleep-diary-checkin', { 'sd-date': today(), ...times, 'sd-reflection': '', 'sd-naps': naps }, Data.Token);
  await tell('daily-checkin', { date: today(), 'rate-sleep-last-24': 8, 'how-do-you-feel-today': 1 }, Data.Token);
  // Another phone may ask for it still.
  assert.equal((await mobile('ProgramCheckinAPI/SubmitCheckin', night, Data.Token)).ErrorCode, 14);
  const { UserSet, BedTime, SleepQuality } = await open('step-1', Data.Token);
  assert.deepEqual([UserSet, BedTime, SleepQuality], [1, '10:15PM', 8]);
  // 22:15 to 06:45 is 510 minutes; less 10 and 5 that is 495, or 8.25 hours. The naps add 90,
  // which makes 585.
  assert.equal((await open('step-2', Data.Token)).SleepAverage, 8.25 * 60 + 90);
});

test('home offers the look back at the week once a week', async (t) => {
  const isOffered = async () =>
    (await mobile('UserAPI/GetUserHomeScreen', {})).Data.Actions.some(({ ActionURL }: any) => ActionURL.includes('sleep/check-in'));
  // True at first because no earlier test opens step-3; one that did would break this.
  const offered = [await isOffered()];
  await open('step-3');
  for (const days of [0, 6, 7]) {
    // Just Date is mocked, so real timers go on running. The reset after each round brings back
    // the true time, so the 6 and 7 days each count from now and don't add up.
    t.mock.timers.enable({ apis: ['Date'], now: Date.now() + days * 24 * 60 * 60_000 });
    offered.push(await isOffered());
    t.mock.timers.reset();
  }
  assert.deepEqual(offered, [true, false, false, true]);
});

test('a tracker tells the night that it is asked for', async () => {
  const ask = () => mobile('WearableAPI/Update', { CID: 1, DateFrom: today(), DateTo: today() });
  assert.match((await ask()).ErrorMessage, /No sleep tracker/);
  const { Data } = await call('GET /au/api/wearables/connect/oauth/fitbit', undefined, Token);
  // Posting to the path of the page stands for the person agreeing there, and connects the
  // tracker.
  await app.inject({ method: 'POST', url: new URL(Data.oauth_url).pathname });
  const [{ dateOfSleep, bedTime, timeAwake }] = (await ask()).Data.SleepDates;
  assert.equal(dateOfSleep, today());
  assert.ok(/^1\d:\d\dPM$/.test(bedTime) && timeAwake > 0);
});
