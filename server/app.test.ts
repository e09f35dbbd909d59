/*
 * Drives the server through its HTTP interface, mostly with injected requests: how failures are
 * reported, what survives a failed call or an old database, and which files are handed out. Tests
 * that only read share one server. Those that change the data folder or need their own files build
 * a separate one on a temporary folder, and close it before they delete that folder.
 */
import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { after, test } from 'node:test';
import { buildApp } from './app.ts';
import { digestPassword } from './passwords.ts';
import { callerOf, startServer } from './testing.ts';

const { app, log, call } = await startServer();
after(() => app.close());

test('a call that cannot be carried out says why, in an envelope that the app shows', async () => {
  const context = 'POST /au/mobile/AccountAPI/GetContext';
  // Each case holds the address, the body, the expected status and what the message must say. A
  // body given as a string is there to be malformed or unusual JSON. The one nested 9000 deep is
  // well-formed, so it has to be refused for its depth and not for its syntax.
  const cases: [string, object | string | undefined, number, RegExp][] = [
    ['POST /au/mobile/AccountAPI/NoSuchCall', {}, 404, /does not know the call POST .*NoSuchCall/],
    ['GET /us/api/nothing/here', undefined, 404, /does not know the call/],
    [context, '{"Context":', 400, /not readable/],
    ['GET /au/api/%E0%A4%A', undefined, 400, /not a valid url/],
    [context, '[1]', 400, /must be an object/],
    [context, `${'{"a":'.repeat(9000)}1${'}'.repeat(9000)}`, 400, /nested too deeply/],
    ['POST /au/api/account/get_location_details', { prevIP: { a: 1 } }, 400, /prevIP must be a text/],
  ];
  for (const [address, body, status, message] of cases) {
    const reply = await call(address, body);
    assert.equal(reply.status, status, address);
    assert.match(reply.ErrorMessage, message);
    // The field DisplayError only has to be present; its value doesn't matter here.
    assert.deepEqual([reply.Succeeded, 'DisplayError' in reply], [false, true]);
  }
  assert.match(log.join('\n'), /Nothing answers POST \/au\/mobile\/AccountAPI\/NoSuchCall/);
});

test('a call that fails halfway leaves nothing behind', async () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'velnora-'));
  const site = await buildApp({ dataDir, log: () => {} });
  const send = callerOf(site);
  const login = { EmailAddress: 'theo@harbour.example', Password: digestPassword('half-way-there'), CID: 1 };
  const { Token } = (await send('POST /au/api/account/login', login)).Data;
  const choose = () => send('POST /au/api/goals/select', { goalId: 14, notification: 1 }, Token);
  // A second connection to the same database file, by which the test can interfere while the
  // server keeps running.
  const disk = new DatabaseSync(join(dataDir, 'velnora.db'));
  // From here on each update of an account aborts, so choosing a goal fails at that point with
  // status 500, whatever it had written before.
  disk.exec("CREATE TRIGGER fault BEFORE UPDATE ON accounts BEGIN SELECT RAISE(ABORT, 'The disk is full.'); END");
  assert.equal((await choose()).status, 500);
  disk.exec('DROP TRIGGER fault');
  disk.close();
  // The same call again, now without the trigger. It must earn the badge and the points as a first
  // attempt does, which it could not if part of the failed one had been kept.
  const { Badges, VelnoraStatus } = await choose();
  assert.deepEqual([Badges?.[0].Alias, VelnoraStatus!.Points], ['goal-setter', 70]);
  await site.close();
  rmSync(dataDir, { recursive: true });
});

test('what an older data folder holds counts as before, and a document that is damaged keeps nobody out', async () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'velnora-'));
  // Starts a server on the folder, gathers what one person sees and closes it again. The second
  // call therefore opens the database afresh, after the test has altered it.
  const read = async () => {
    const site = await buildApp({ dataDir, log: () => {} });
    const send = callerOf(site);
    const login = { EmailAddress: 'rosa@harbour.example', Password: digestPassword('quiet-harbour'), CID: 0 };
    const { Token } = (await send('POST /au/api/account/login', login)).Data;
    const atWork = await send('POST /au/mobile/UserAPI/GetUserChallengesScreen', {}, Token);
    const actions = await send('POST /au/mobile/UserAPI/GetUserActions', {}, Token);
    const place = { PID: 1, PSID: 102, PSIID: 10201, Content: 'step-2' };
    const week = await send('POST /au/mobile/ProgramAPI/GetProgramSectionItemContent', place, Token);
    await site.close();
    const statuses = actions.Data.map(({ ActionStatus }: { ActionStatus: number }) => ActionStatus);
    return [statuses, week.Data.ConfigData.Sleep, atWork.Data.WorkplaceChallenge];
  };
  const before = await read();
  const disk = new DatabaseSync(join(dataDir, 'velnora.db'));
  // Turns the data back into an older shape: an action's outcome becomes its bare status, a number
  // in the sleep diary becomes text, and the points go. The two documents holding a lone brace are
  // not valid JSON. Setting user_version to 0 gives the file the value of a database that never
  // had a version set.
  disk.exec(`
    UPDATE documents SET kind = 'action', data = data ->> 'ActionStatus' WHERE kind = 'action-outcome';
    UPDATE documents SET data = json_set(data, '$.SdTimeToSleep', data ->> 'SdTimeToSleep' || '') WHERE kind = 'sleep-diary';
    DELETE FROM documents WHERE kind = 'points';
    INSERT INTO documents VALUES (1, 'invitation', 'somebody', '{'), (1, 'team', 'current', '{');
    PRAGMA user_version = 0`);
  disk.close();
  assert.deepEqual(await read(), before);
  rmSync(dataDir, { recursive: true });
});

test('the phone app may call from its own origin, others may not', async () => {
  // A preflight request, as a browser sends it before a call from another origin with headers of
  // its own.
  const ask = (origin: string) =>
    app.inject({ method: 'OPTIONS', url: '/au/mobile/AccountAPI/GetContext', headers: { origin } });
  const phone = await ask('https://localhost');
  assert.equal(phone.statusCode, 204);
  assert.equal(phone.headers['access-control-allow-headers'], 'Authorization-Token, UUID, Content-Type');
  assert.equal((await ask('https://elsewhere.example')).headers['access-control-allow-origin'], undefined);
});

test('the bucket has a picture for every address, and nothing from outside its folder', async () => {
  const get = async (url: string) => app.inject({ url });
  const picture = await get('/bucket/home/spotlight/high/quiet-sea.jpg?v=1');
  assert.equal(picture.headers['content-type'], 'image/svg+xml');
  // The query plays no part in the picture, while another file name must give another picture.
  assert.equal((await get('/bucket/home/spotlight/high/quiet-sea.jpg')).body, picture.body);
  assert.notEqual((await get('/bucket/home/spotlight/high/forest.jpg')).body, picture.body);
  assert.equal((await get('/bucket/assets/i18n/en-US.json?v=1')).statusCode, 200);
  for (const path of ['home/quiet-sea.jpg', 'home/icons/high/moon.svg']) {
    assert.equal((await get(`/bucket/${path}`)).statusCode, 404, path);
  }
  // Ways out of the folder, written with encoded dots or slashes, and a name with a null byte.
  // They must look like files that don't exist.
  for (const path of ['..%2fapp.ts', '%2e%2e/%2e%2e/package.json', 'a%00.json', 'assets/%2e%2e/main.ts']) {
    assert.equal((await get(`/bucket/${path}`)).statusCode, 404, path);
  }
});

test('the built app is served, in parts where a player asks for them', async () => {
  const wwwDir = mkdtempSync(join(tmpdir(), 'velnora-'));
  writeFileSync(join(wwwDir, 'index.html'), '<title>Velnora</title>');
  const site = await buildApp({ wwwDir, log: () => {} });
  const page = await site.inject({ url: '/' });
  assert.equal(page.body, '<title>Velnora</title>');
  // Sending back the etag of the first reply must spare the body.
  assert.equal((await site.inject({ url: '/', headers: { 'if-none-match': page.headers.etag } })).statusCode, 304);
  // Ranges count from 0 and include both ends, so 1 to 5 of "<title>" is "title".
  const part = await site.inject({ url: '/index.html', headers: { range: 'bytes=1-5' } });
  assert.deepEqual([part.statusCode, part.body], [206, 'title']);
  assert.equal((await site.inject({ url: '/none.js' })).statusCode, 404);
  await site.close();
  rmSync(wwwDir, { recursive: true });
});

test('an update is offered once it lies in the data folder with its signature', async () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'velnora-'));
  const site = await buildApp({ dataDir, log: () => {} });
  const access = async () => (await callerOf(site)('POST /au/mobile/AccountAPI/GetContext', {})).Data.AppAccess;
  mkdirSync(join(dataDir, 'update/app'), { recursive: true });
  writeFileSync(join(dataDir, 'update/app/main.js'), 'newer();');
  // The file alone is not yet an offer, so the answer stays 2 until the signature lies beside it.
  assert.equal(await access(), 2);
  // Any text will do here: the test needs the signature file to exist, not to be valid.
  writeFileSync(join(dataDir, 'update/app/main.js.sig'), 'signature');
  assert.equal(await access(), 1);
  assert.equal((await site.inject({ url: '/us/mobile/app/main.js?v=1' })).body, 'newer();');
  // Two folders above update/app lies the database, which must not be reachable this way.
  assert.equal((await site.inject({ url: '/au/mobile/app/%2e%2e/%2e%2e/velnora.db' })).statusCode, 404);
  await site.close();
  rmSync(dataDir, { recursive: true });
});
