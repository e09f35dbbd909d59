/*
 * Tests the check-in calls from outside, through requests to one server that the whole file
 * shares. A single sign-in at the top gives the token that the helpers send along, so the tests
 * act as the same person. What one test stores is still there for the next, which is why they use
 * days far apart or compare totals instead of expecting fixed ones.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { dayFromNow, today } from '../days.ts';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'theo@harbour.example', Password: digestPassword('half-way-there'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
/**
 * Posts under the base "/au/api/" as the signed-in person; calls under "/au/mobile/" have to be
 * spelled out.
 */
const send = (path: string, body: object) => call(`POST /au/api/${path}`, body, Token);
/**
 * Asks afresh each time, so that a test can compare what the app is told before and after a step.
 */
const context = async () => (await call('POST /au/mobile/AccountAPI/GetContext', {}, Token)).Data.User;

/**
 * Turns plain pairs into the list that the server reads: { date: '2024-12-03' } becomes one
 * response with the alias "date" and that value.
 */
function quiz(Alias: string, answers: Record<string, unknown>) {
  return { Alias, TimeToComplete: 100, Responses: Object.entries(answers).map(([alias, Value]) => ({ Alias: alias, Value })) };
}

/**
 * A valid night, from which the tests change an answer or two at a time, so that a refusal can
 * have one cause.
 */
const night = {
  'sd-date': '2024-12-03',
  'sd-bed-time': '22:30',
  'sd-time-to-sleep': 15,
  'sd-time-disturbances': 10,
  'sd-wake-time': '06:45',
  'sd-reflection': '',
  'sd-naps': [{ startTime: '13:00', endTime: '14:30' }],
};

test('a night of the diary can be read by its day and changed', async () => {
  const read = async (from: string, to: string) =>
    (await call(`GET /au/api/user/sleep-diary-checkins?startDate=${from}&endDate=${to}`, undefined, Token)).Data;
  // The id is the day's digits followed by the diary's number, here 202412032.
  const { PQUSID } = (await send('quiz', quiz('sleep-diary-checkin', night))).Data;
  // A time that was not asked again stays.
  await send(`quiz/${PQUSID}`, quiz('sleep-diary-checkin', { ...night, 'sd-bed-time': '', 'sd-time-to-sleep': 20 }));
  // Both ends of the range count, so the same day twice finds that one night.
  const found = await read('2024-12-03', '2024-12-03');
  const { SdBedTime, SdTimeToSleep, SdNaps } = found['2024-12-03'];
  // The id is unchanged, the empty bed time left 22:30 in place, and the new 20 replaced 15.
  assert.deepEqual([found['2024-12-03'].PQUSID, SdBedTime, SdTimeToSleep], [PQUSID, '22:30', 20]);
  assert.deepEqual([SdNaps, await read('2024-12-04', '2024-12-31')], [night['sd-naps'], {}]);

  // The first case fails because the 4th gives the id 202412042, which is not the one in the path.
  const wrong: [string, object, RegExp][] = [
    [`quiz/${PQUSID}`, { ...night, 'sd-date': '2024-12-04' }, /another day/],
    ['quiz', { ...night, 'sd-wake-time': '6:45AM' }, /SdWakeTime must be a time/],
    ['quiz', { ...night, 'sd-date': '2999-01-01' }, /still to come/],
  ];
  for (const [path, answers, message] of wrong) {
    assert.match((await send(path, quiz('sleep-diary-checkin', answers as Record<string, unknown>))).ErrorMessage, message);
  }
});

test("today's check-in and goal are done once they are told, earn their points once, and after a week a badge", async () => {
  // Has to come before a goal is chosen, since a daily log answers for the current goal.
  assert.match((await send('daily-logs/create', { goalResponse: true })).ErrorMessage, /choose a goal/);
  const chosen = await send('goals/select', { goalId: 14, notification: 1, notificationTime: '' });
  // The second choice is refused, and the next line shows that the first goal is still the current
  // one.
  assert.deepEqual([chosen.Badges?.[0].Alias, (await send('goals/select', { goalId: 5 })).Succeeded], ['goal-setter', false]);
  assert.equal((await call('GET /au/api/goals/current', undefined, Token)).Data.Id, 14);

  assert.equal((await context()).DailyLogComplete, false);
  const tell = (date: string) => quiz('daily-checkin', { date, 'rate-sleep-last-24': 8, 'how-do-you-feel-today': 1 });
  // Fills the six days before today. They bring no badge, but today's check-in then makes seven
  // days in a row.
  for (const ago of [1, 2, 3, 4, 5, 6]) assert.deepEqual((await send('quiz', tell(dayFromNow(-ago)))).Badges, []);
  const checkIn = tell(today());
  const points: number[] = [];
  const badges: string[] = [];
  // The order matters: each request is followed by the points total, so a repeat shows up as a
  // total that stays put.
  for (const [path, body] of [
    ['quiz', checkIn],
    ['quiz', checkIn],
    ['daily-logs/create', { goalResponse: true, bedTime: '', wakeTime: '' }],
    ['daily-logs/update', { goalId: 14, date: today(), goalResponse: true, bedTime: '', wakeTime: '' }],
  ] as const) {
    const { Badges, VelnoraStatus } = await send(path, body);
    points.push(VelnoraStatus!.Points);
    badges.push(...Badges!.map(({ Alias }) => Alias));
  }
  // Totals are measured from the one after the first check-in. The repeated check-in adds 0, the
  // log adds 10, and its update adds nothing more. The badge comes once, although the check-in was
  // sent twice.
  assert.deepEqual([points.map((total) => total - points[0]), badges], [[0, 0, 10, 10], ['early-nights']]);
  assert.equal((await context()).DailyLogComplete, true);
});

test('the day is that of the person, whatever the time zone of the server, and lasts until four in the morning', async (t) => {
  // Goes to the server directly because the time zone travels in a cookie. Another cookie stands
  // before it, so the zone must be found in the middle of the header.
  const inZone = async (zone: string, url: string, payload: object) => {
    const headers = { 'authorization-token': Token, cookie: `theme=dark; time-zone=${zone}` };
    return (await app.inject({ method: 'POST', url, headers, payload })).json();
  };
  // Half past three on the 6th, and half past one on the 5th.
  const [east, west] = ['Pacific/Kiritimati', 'Etc/GMT+12'];
  // Months count from 0, so this is 13:30 UTC on 5 March. "Etc/GMT+12" lies twelve hours behind
  // UTC, as the signs of these names are reversed. With days ending at four, it is still the 5th
  // in the east and the 4th in the west.
  t.mock.timers.enable({ apis: ['Date'], now: Date.UTC(2027, 2, 5, 13, 30) });
  const lastNight = quiz('sleep-diary-checkin', { ...night, 'sd-date': '2027-03-05' });
  assert.match((await inZone(west, '/au/api/quiz', lastNight)).ErrorMessage, /still to come/);
  assert.equal((await inZone(east, '/au/api/quiz', lastNight)).Succeeded, true);
  const isTold = async (zone: string) =>
    (await inZone(zone, '/au/mobile/AccountAPI/GetContext', {})).Data.User.SleepDiaryCheckinCompleted;
  assert.deepEqual([await isTold(east), await isTold(west)], [true, false]);
  // Half an hour later it is four o'clock in the east: the 6th begins, and no night has been told
  // for it.
  t.mock.timers.tick(30 * 60_000);
  assert.equal(await isTold(east), false);
  // A zone that does not exist must not make the call fail.
  assert.equal((await inZone('Nowhere/Else', '/au/mobile/AccountAPI/GetContext', {})).Succeeded, true);
});

test("low spirits at the month's end count as they do in the assessment", async () => {
  // Gives all four mood questions the same number of points.
  const answers = (points: number) => quiz('vosk-closure-new', { anxious: points, worry: points, disinterest: points, depressed: points });
  const home = async () => (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, Token)).Data;
  const isOffered = async () => (await home()).HighRisk.some(({ Director }: { Director: string }) => Director === 'mental-health');
  const offers: boolean[] = [];
  // The low answers go first, so the offer can be put down to the high ones.
  for (const points of [0, 3]) {
    await send('quiz', answers(points));
    offers.push(await isOffered());
  }
  assert.deepEqual(offers, [false, true]);
  // Answers go up to 3. The message names the question as the server keeps it, with a capital.
  assert.match((await send('quiz', answers(4))).ErrorMessage, /Anxious must be/);
});
