/*
 * Sends account calls to one server started for the whole file and checks what comes back. `call`
 * takes the method and path as one string, then the body and a session's token. Codes and links
 * meant for a person are read from the server's log by `sentTo`. The tests run one after another
 * and share the server's data, so an account made or a password changed in one stays so for those
 * that follow.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { people } from '../content/people.ts';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, log, call } = await startServer();
after(() => app.close());

const preflight = 'mobile/UniversalAccountAPI/LoginPreflight';
const context = 'mobile/AccountAPI/GetContext';

/**
 * The server gets a digest and not the plain password. An address that is not spelled as in
 * `people` makes this throw.
 */
const passwordOf = (email: string) => digestPassword(people.find((person) => person.email === email)!.password);
/**
 * The default password works just for people of the sample content; for anybody else it has to be
 * passed.
 */
const login = (email: string, cid = 0, region = 'au', password = passwordOf(email)) =>
  call(`POST /${region}/api/account/login`, { EmailAddress: email, Password: password, CID: cid, Mobile: 1 });

/** The last link or code that was sent to an address. */
function sentTo(address: string, pattern: RegExp): string {
  // The newest message wins, so ask for a code or link right after the call that sends it, before
  // another message to that address. Without a match, the `[0]` below throws and the test ends
  // there.
  const message = log.findLast((line) => line.startsWith(`Message to ${address}:`));
  return pattern.exec(message ?? '')![0];
}

test('the preflight finds the organisation of an address, offers a choice, or says that it is free', async () => {
  // The columns are the region, the address, the organisation asked for, the expected error code
  // and the expected organisation ids. The second to fourth rows share one address: 0 brings a
  // choice of 2 and 3, 3 settles it, and 1 is refused.
  const cases: [string, string, number, number, unknown][] = [
    ['au', 'Rosa@Harbour.example', 0, 0, 1],
    ['au', 'sam@mail.example', 0, 13, [2, 3]],
    ['au', 'sam@mail.example', 3, 0, 3],
    ['au', 'sam@mail.example', 1, 4, undefined],
    ['au', 'nobody@mail.example', 0, 15, undefined],
    ['au', 'joan@juniper.example', 0, 15, undefined],
    ['us', 'joan@juniper.example', 0, 0, 101],
    ['au', 'new@elsewhere.example', 7, 2, undefined],
  ];
  for (const [region, EmailAddress, CID, code, found] of cases) {
    const { ErrorCode, Data } = await call(`POST /${region}/${preflight}`, { EmailAddress, CID, Mobile: 1 });
    // A choice comes as a list and a single organisation under `Installation`; other replies give
    // undefined here.
    const companies = Array.isArray(Data) ? Data.map((entry) => entry.CID) : Data?.Installation?.CID;
    assert.deepEqual([ErrorCode, companies], [code, found], `${region} ${EmailAddress} ${CID}`);
  }
});

test('a session opens only its own account, in its own region, until it ends', async () => {
  const { Data } = await login('rosa@harbour.example');
  assert.equal(Data.User.Onboarded, 1);
  // This call answers without a valid session too, with null for the user, so it shows whether a
  // token still opens something. `Onboard` at the end needs a session and answers 401 instead.
  const ask = async (region: string) => (await call(`POST /${region}/${context}`, {}, Data.Token)).Data;
  assert.equal((await ask('au')).User.EmailAddress, 'rosa@harbour.example');
  assert.equal((await ask('us')).User, null);
  assert.equal((await login('rosa@harbour.example', 0, 'au', digestPassword('wrong'))).Succeeded, false);
  await call('POST /au/mobile/AccountAPI/Logout', {}, Data.Token);
  assert.equal((await ask('au')).User, null);
  assert.equal((await call('POST /au/mobile/UserAPI/Onboard', { CID: 1 }, Data.Token)).status, 401);
});

test('a two-factor code signs in once, and not after five wrong ones', async () => {
  const code = 'POST /au/mobile/UniversalAccountAPI/VerifyTwoFactorCode';
  const email = 'dana@copperfield.example';
  const { UID, Token } = (await login(email)).Data;
  // The password alone brings the `UID` but no token; the session comes with the code.
  assert.equal(Token, undefined);
  const sent = sentTo(email, /\d{6}/);
  assert.equal((await call(code, { UID, Code: sent })).Data.User.UID, UID);
  assert.equal((await call(code, { UID, Code: sent })).Succeeded, false);

  await login(email);
  // The sixth try carries the newest code from the log, so its refusal comes from the number of
  // tries and not from a wrong code.
  for (let tries = 0; tries < 5; tries++) await call(code, { UID, Code: 'x' });
  assert.equal((await call(code, { UID, Code: sentTo(email, /\d{6}/) })).Succeeded, false);
});

test('somebody new registers with a code, corrects the address, and verifies it by the link', async () => {
  // The code is sent in capitals and with a space at the end, and must still find its
  // organisation.
  const found = await call('GET /au/api/account/lookup-company/HARBOUR%20');
  const form = { FullName: 'Ada May Lee', EmailAddress: 'ada@typo.example', Password: digestPassword('grüne Insel') };
  const { Data } = await call('POST /au/api/account/register', { ...form, CID: found.Data.Installation.CID });
  // The first word of the name becomes the first name and the rest the last name. Status 0 means
  // that the address is not verified yet; compare the 1 after an invitation.
  assert.deepEqual([Data.FirstName, Data.LastName, Data.Status], ['Ada', 'May Lee', 0]);
  assert.equal((await call('POST /au/api/account/register', { ...form, CID: 1 })).Succeeded, false);

  const isVerified = async () => (await call('POST /au/mobile/AccountAPI/AccountVerified', {}, Data.Token)).Succeeded;
  const request = () => call('POST /au/mobile/AccountAPI/RequestVerifyAccount', {}, Data.Token);
  await request();
  // The link has to be read before the address changes, so that it can be opened afterwards as an
  // outdated one.
  const oldLink = sentTo('ada@typo.example', /\/au\/verify\/\S+/);
  await call('POST /au/api/user/update', { CID: 1, EmailAddress: 'ada@right.example' }, Data.Token);
  // This looks for a line that names the old address and then the new one, as a message to the old
  // address about the change would.
  assert.ok(!log.some((line) => /ada@typo.*ada@right/.test(line)), 'the mistyped address may be a stranger\'s');
  await app.inject({ url: oldLink });
  assert.equal(await isVerified(), false, 'a link to the old address must not verify the new one');
  await request();
  await app.inject({ url: sentTo('ada@right.example', /\/au\/verify\/\S+/) });
  assert.equal(await isVerified(), true);
});

test('whoever signs up again from the same phone, because the reply got lost, has the account that was made', async () => {
  const form = { FullName: 'Bo Hay', EmailAddress: 'bo@mail.example', Password: digestPassword('train-ride'), CID: 2 };
  // This goes past `call` to set the `uuid` header, which tells the phones apart. `more` is spread
  // last, so it can replace fields of the form.
  const register = async (uuid: string, more = {}) =>
    (await app.inject({ method: 'POST', url: '/au/api/account/register', headers: { uuid }, payload: { ...form, ...more } })).json();
  const { UID } = (await register('a phone')).Data;
  const again = (await register('a phone')).Data;
  assert.equal(again.UID, UID);
  assert.equal((await call(`POST /au/${context}`, {}, again.Token)).Data.User.UID, UID);
  // The right password from another phone is refused, and below so are wrong passwords from the
  // same phone: it takes both to get the account back.
  assert.equal((await register('another phone')).Succeeded, false);
  // The guesses are sent at once, so the count must hold for calls that overlap. After them even
  // the right password is turned away.
  const guesses = await Promise.all(Array.from({ length: 10 }, () => register('a phone', { Password: digestPassword('a guess') })));
  assert.ok(guesses.every(({ Succeeded }) => !Succeeded));
  assert.match((await register('a phone')).ErrorMessage, /Too many tries/);
});

test('a code may lead to several organisations, or to one of the other region', async () => {
  const lookup = async (code: string) => (await call(`GET /au/api/account/lookup-company/${code}`)).Data;
  // A lookup has three outcomes here: a list under `Companies`, one `Installation` that names its
  // region, or null.
  const group = await lookup('orchard-all');
  assert.deepEqual(group.Companies.map((company: any) => company.Alias), ['orchard', 'orchard-foods', 'orchard-transport']);
  assert.equal((await lookup('juniper')).Installation.Region, 'US');
  assert.equal(await lookup('no-such-code'), null);
});

test('an invitation fills in who was invited, and counts as a verified address', async () => {
  const { Token } = (await login('rosa@harbour.example')).Data;
  const invitation = { contactMethod: 'email', firstName: 'Ben', lastName: 'Hale', email: 'ben@home.example' };
  const invite = () => call('POST /au/api/user/invite', { ...invitation, relationship: 'partner' }, Token);
  assert.deepEqual([(await invite()).Succeeded, (await invite()).Succeeded], [true, true], 'sent again when the reply got lost');
  assert.equal(log.filter((line) => line.includes('ben@home.example')).length, 1, 'one message');
  // Splitting `express/a/b` gives three parts, and `slice(1)` drops the first, which leaves the
  // organisation and the invitation.
  const [Company, Invite] = sentTo('ben@home.example', /express\/\S+/).split('/').slice(1);
  const open = async () => (await call('POST /au/mobile/UniversalAccountAPI/RegisterPreflight', { Company, Invite })).Data.User;
  const User = await open();
  // The `UID` is 0 as long as the invited person has no account; after registering, the same
  // invitation gives the real one.
  assert.deepEqual([User.UID, User.FirstName, User.EmailAddress], [0, 'Ben', 'ben@home.example']);
  const form = { FullName: 'Ben Hale', EmailAddress: User.EmailAddress, Password: digestPassword('together'), CID: 1 };
  const { Data } = await call('POST /au/api/account/register', { ...form, Token: Invite });
  assert.equal(Data.Status, 1);
  assert.equal((await open()).UID, Data.UID, 'opened again, it leads to the account');
});

test('ten wrong passwords shut an account until a new one is set by its link, which ends old sessions', async () => {
  const email = 'noor@kestrel.example';
  const { Token } = (await login(email)).Data;
  // The session from the first login is kept aside for the check after the reset. The wrong
  // passwords go out together, so overlapping tries must count as well.
  await Promise.all(Array.from({ length: 10 }, () => login(email, 0, 'au', digestPassword('a guess'))));
  assert.match((await login(email)).ErrorMessage, /Too many tries/);
  await call('POST /au/mobile/UniversalAccountAPI/ForgotPassword', { EmailAddress: email, CID: 0 });
  const link = sentTo(email, /\/au\/reset-password\/\S+/);
  const send = (password: string) => app.inject({ method: 'POST', url: link, payload: { password } });
  // Three posts go to the same link: a password that is too short leaves it usable, the next one
  // uses it up, and the last finds it expired.
  assert.match((await send('short')).body, /8 or more/);
  await send('a new long one');
  assert.equal((await login(email, 0, 'au', digestPassword('a new long one'))).Succeeded, true);
  assert.equal((await call(`POST /au/${context}`, {}, Token)).Data.User, null);
  assert.match((await send('once more, please')).body, /has expired/);
});

test('the partner sign-on ends at an address whose token opens the account once', async () => {
  const { Data: address } = await call('POST /us/api/connect/halcyraVelnora', { Mobile: 1, CID: 0, firstName: 'Milo' });
  // The reply is a full address, but `inject` needs just its path.
  const url = new URL(address).pathname;
  const submit = (password: string) =>
    app.inject({ method: 'POST', url, payload: { email: 'milo@halcyra.example', password } });
  // A wrong password must leave the page usable, as the next try goes to the same address.
  assert.match((await submit('wrong one')).body, /belong together/);
  const success = (await submit('halcyra-sleeps')).headers.location!;
  assert.match(success, /^\/us\/oauth\/success\/\?token=/);
  const token = success.split('token=')[1];
  // The token from the address is traded here for the one in `Data.Token`. Used again it opens
  // nothing, while the traded one goes on working.
  const { Data } = await call(`POST /us/${context}`, {}, token);
  assert.equal(Data.User.FirstName, 'Milo');
  assert.equal((await call(`POST /us/${context}`, {}, token)).Data.User, null);
  assert.equal((await call(`POST /us/${context}`, {}, Data.Token)).Data.User.FirstName, 'Milo');
});
