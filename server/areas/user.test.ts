/*
 * Plays one person's way through the server: the onboarding ends, its notification comes and goes,
 * then a tracker is connected, synced and removed. Both tests share the server, the account and
 * the token of a single sign-in, so what one test changes is still there for the next. API
 * requests go through call with that token, while the tracker's sign-in page is opened and
 * submitted with app.inject, as a browser would do it.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { today } from '../days.ts';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'theo@harbour.example', Password: digestPassword('half-way-there'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
/**
 * Asks afresh at every use, so each assertion sees what the calls before it have changed.
 */
const context = () => call('POST /au/mobile/AccountAPI/GetContext', {}, Token);

test('the end of the onboarding is remembered, and its notification comes until the device has reported it', async () => {
  await call('POST /au/mobile/UserAPI/Onboard', { CID: 1 }, Token);
  const { Data, Notifications } = await context();
  assert.equal(Data.User.Onboarded, 1);
  assert.match(String(Notifications![0]['NotificationDateTime']), /^\d{4}-\d\d-\d\d 09:00$/);
  const report = (entries: unknown[]) =>
    call('POST /au/mobile/UserAPI/UpdateUserNotifications', { Notifications: entries, CID: 1, Version: 1 }, Token);
  // A list with malformed entries is answered with 400; the well-formed report after it is what
  // settles the notification.
  assert.equal((await report([null, { Value: 2 }])).status, 400);
  await report([{ Label: String(Notifications![0]['NSID']), Value: 2 }]);
  assert.deepEqual((await context()).Notifications, []);
  // They may be back with another phone.
  assert.equal((await call('POST /au/api/account/login', login)).Notifications!.length, 1);
});

test('a tracker connects through its own page, syncs and goes', async () => {
  const get = (path: string) => call(`GET /au/api/wearables/${path}`, undefined, Token);
  const connected = async () =>
    (await get('providers')).Data.filter((each: any) => each.Connected).map((each: any) => each.slug);
  assert.equal((await get('sync')).Data, false);
  assert.equal((await get('connect/oauth/apple_health_kit')).Succeeded, false);
  // The order matters: connecting the second removes the first, so tideband alone is left below.
  for (const slug of ['fitbit', 'tideband']) {
    const { pathname } = new URL((await get(`connect/oauth/${slug}`)).Data.oauth_url);
    assert.match((await app.inject({ url: pathname })).body, /Allow/);
    const allowed = await app.inject({ method: 'POST', url: pathname });
    assert.match(String(allowed.headers.location), /\/oauth\/vital\/success\//);
  }
  assert.deepEqual(await connected(), ['tideband']);
  const synced = await get('sync');
  assert.deepEqual([synced.Data, synced.Badges!.length], [true, 1]);
  const nights = await call(`GET /au/api/user/sleep-diary-checkins?startDate=${today()}&endDate=${today()}`, undefined, Token);
  // figuresOf puts bedtime between 10:10PM and 10:49PM whatever the uid, so the hour is 22 for
  // everybody.
  assert.deepEqual([nights.Data[today()].PQUSID, /^22:/.test(nights.Data[today()].SdBedTime)], [0, true]);
  // A night from the tracker fills the diary but doesn't count as the person's own check-in.
  const { UserData, SleepDiaryCheckinCompleted } = (await context()).Data.User;
  assert.deepEqual([UserData.WearableValid, SleepDiaryCheckinCompleted], [true, false]);
  await call('DELETE /au/api/wearables/deregister/tideband', undefined, Token);
  assert.deepEqual([await connected(), (await context()).Data.User.FTProvider], [[], 0]);
});
