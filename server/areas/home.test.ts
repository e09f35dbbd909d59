/*
 * Runs the whole app on a temporary data folder and checks home, the action plan, goals and
 * challenges through requests. Setup starts the app and then opens a second store on the same
 * folder, to get a session token for each sample person. The tests share this data and run one
 * after another, so a goal chosen or an action dismissed in one is still there in the next. Days
 * pass by moving a mocked clock.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, mock, test } from 'node:test';
import { buildApp } from '../app.ts';
import { today } from '../days.ts';
import { Store } from '../store.ts';
import type { Caller } from '../testing.ts';
import { callerOf } from '../testing.ts';

const dataDir = mkdtempSync(join(tmpdir(), 'velnora-'));
const tokens: Record<string, string> = {};
let app: Awaited<ReturnType<typeof buildApp>>;
let call: Caller;

/**
 * Sets app and call anew, so that a test can close the app and start it again on the same folder.
 * The helper home reads call each time it runs and so reaches the new app.
 */
async function start(): Promise<void> {
  app = await buildApp({ dataDir, log: () => {} });
  call = callerOf(app);
}

before(async () => {
  await start();
  // Opened after the start, because the sample accounts must already be in the folder: an empty
  // lookup would make [0].uid throw.
  const store = new Store(dataDir);
  for (const who of ['ana@harbour', 'ivo@steadfast', 'mei@lantern', 'jack@nwh', 'hana@nwh', 'pia@saltmarsh', 'greta@kestrel']) {
    // Keyed by the part before the @, so 'ana@harbour' is found as tokens.ana.
    tokens[who.split('@')[0]] = store.startSession(store.accountsByEmail('AU', `${who}.example`)[0].uid);
  }
  store.close();
});
after(async () => {
  await app.close();
  rmSync(dataDir, { recursive: true });
});

const home = async (who: string) => (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, tokens[who])).Data;
const ids = (list: { AID: number }[]) => list.map(({ AID }) => AID);

test('people with different histories find different home screens', async () => {
  const [first, later] = [await home('ana'), await home('ivo')];
  assert.deepEqual([first.Goal, ids(first.ActionsComplete), first.HighRisk[0].Director], [null, [], 'insomnia']);
  assert.deepEqual([later.Goal.Notification, ids(later.ActionsComplete)], [1, [1, 6, 7, 8]]);
  assert.ok(later.SleepScore > first.SleepScore);
  const pattern = 42;
  assert.deepEqual([first, later].map(({ Actions }) => ids(Actions).includes(pattern)), [false, true]);

  const sleepTest = 51;
  const isOffered = async (who: string) => ids((await home(who)).Actions).includes(sleepTest);
  assert.deepEqual([await isOffered('ana'), await isOffered('pia'), await isOffered('greta')], [false, true, true]);
});

test('an action stays followed, finished or dismissed after a restart', async () => {
  const set = async (AID: number, Status: number) =>
    (await call('POST /au/mobile/UserAPI/SetUserAction', { AID, Status }, tokens['ana'])).Succeeded;
  const sent = [];
  // Sent one by one, since the order counts. Action 1 gets 2 (finished) and then 1 (followed), and
  // must still end among the finished. Action 2 is dismissed with 3, and action 3 is followed. The
  // unknown action 99 and the status 0 are refused.
  for (const [id, status] of [[1, 2], [1, 1], [2, 3], [3, 1], [99, 1], [4, 0]]) sent.push(await set(id, status));
  assert.deepEqual(sent, [true, true, true, true, false, false]);
  await app.close();
  await start();
  const screen = await home('ana');
  // Narrowed to the three actions touched above, as the screen offers others too.
  const open = ids(screen.Actions).filter((id: number) => [1, 2, 3].includes(id));
  assert.deepEqual([ids(screen.ActionsComplete), open], [[1], [3]]);
});

test('home names what was finished until its person has come back, for the reminders of the phone', async (t) => {
  const day = 24 * 60 * 60_000;
  const finished = async () => ids((await home('ivo')).ActionsComplete);
  const atFirst = await finished();
  // Three days later, the first visit still names what was finished before; two days after that
  // visit the list is empty. The clock belongs to t.mock, which is put back when the test ends.
  t.mock.timers.enable({ apis: ['Date'], now: Date.now() + 3 * day });
  assert.deepEqual(await finished(), atFirst);
  t.mock.timers.tick(2 * day);
  assert.deepEqual(await finished(), []);
});

test('home has a lesson for every day, also when they come round again, and what was read stays read', async (t) => {
  t.mock.timers.enable({ apis: ['Date'], now: Date.now() });
  const read = new Set<string>();
  // The library holds 32 lessons, so 100 days are enough for them to come round again.
  for (let day = 1; day <= 100; day++) {
    const lesson = (await home('jack')).Actions.find(({ ButtonLabel }: { ButtonLabel: string }) => ButtonLabel === 'Read');
    assert.ok(lesson, `day ${day}`);
    const [, , , Token] = lesson.ActionURL.split('/');
    // Days 1 and 2 finish their lesson and day 3 puts it away with status 3, and so on in threes.
    // Only the finished ones are remembered in read.
    if (day % 3) await call('POST /au/mobile/LearningAPI/CompleteLesson', { Token }, tokens['jack']);
    else await call('POST /au/mobile/UserAPI/SetUserAction', { AID: lesson.AID, Status: 3 }, tokens['jack']);
    if (day % 3) read.add(Token);
    t.mock.timers.tick(24 * 60 * 60_000);
  }
  const { Data: library } = await call('POST /au/mobile/LearningAPI/GetLearningModules', {}, tokens['jack']);
  // Whatever was finished once must still have status 2, even if it was offered again later and
  // put away that time.
  const unread = library.filter(({ Path, Status }: { Path: string; Status: number }) => read.has(Path) && Status !== 2);
  assert.deepEqual(unread, []);
});

test('results come with the previous scores when they are asked for', async () => {
  const results = async (who: string, ChangeData: number) =>
    (await call('POST /au/mobile/UserAPI/GetUserDashboard', { ChangeData }, tokens[who])).Data.Result;
  const { SleepEfficiency, Insomnia } = await results('ivo', 1);
  assert.deepEqual([Insomnia.ScoreOld, Insomnia.ResultOld, Insomnia.Result], [19, 4, 3]);
  assert.deepEqual([SleepEfficiency.ResultOld, SleepEfficiency.Result], [3, 2]);
  // The old scores stay out in two cases: for ivo because ChangeData is 0, and for ana although
  // she asks with 1.
  for (const [who, changes] of [['ivo', 0], ['ana', 1]] as const) {
    assert.equal('ScoreOld' in (await results(who, changes)).Insomnia, false, who);
  }
});

test('a status that was recorded for a track shows in the action plan and on the home screen', async () => {
  const plan = 14;
  const actions = async () => (await call('POST /au/mobile/UserAPI/GetUserActions', {}, tokens['ana'])).Data;
  const planStatus = async () => (await actions()).find(({ AID }: any) => AID === plan).ActionStatus;
  // Home has a card for her insomnia itself.
  assert.deepEqual([await planStatus(), ids((await home('ana')).Actions).includes(plan)], [0, false]);
  const status = { Status: 5, PDID: 2, PDTID: 21, ActionConfirmed: 1, TrackActive: 1 };
  // One recorded track has to show up in several places: in the director's record, in the single
  // track, in HighRisk on home, and in the plan, where insomnia is no longer among the open
  // directors.
  assert.ok((await call('POST /au/mobile/ProgramDirectorAPI/SubmitStatus', status, tokens['ana'])).Succeeded);
  const { Data } = await call('GET /au/api/user/directors/insomnia', undefined, tokens['ana']);
  assert.deepEqual([Data.Tracks[0].Status, Data.Tracks[0].ActionConfirmed], [5, 1]);
  const track = { Director: 'insomnia', Track: 'mental-master' };
  const { Data: same } = await call('POST /au/mobile/ProgramDirectorAPI/GetDirectorTrack', track, tokens['ana']);
  assert.deepEqual(same, Data.Tracks[0]);
  const screen = await home('ana');
  assert.equal(screen.HighRisk[0].ActionConfirmed, 1);
  // Nothing here sets action 14 itself; its change from 0 to 2 follows from the recorded track.
  assert.equal(await planStatus(), 2);
  const { Data: whole } = await call('POST /au/mobile/ProgramDirectorAPI/GetPersonalisedProgram', {}, tokens['ana']);
  assert.deepEqual(whole.Directors, []);
  assert.ok(!whole.Actions.some(({ ActionURL }: any) => ActionURL === 'director/personalised-program'));
  const day = 24 * 60 * 60_000;
  // One day later the confirmed concern has left HighRisk, and after another day ActionsComplete
  // is empty as well. The second step adds to the mocked time, so it lands two days from the real
  // one.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + day });
  assert.deepEqual((await home('ana')).HighRisk, []);
  mock.timers.setTime(Date.now() + day);
  assert.deepEqual((await home('ana')).ActionsComplete, []);
  // This mock is shared by the whole module and outlives the test, so without the reset the later
  // tests would run in the future.
  mock.timers.reset();
  assert.equal((await call('GET /au/api/user/directors/nothing', undefined, tokens['ana'])).Succeeded, false);
});

test('the psychologist of the health fund is for its people, and others find the counsellors of their organisation', async () => {
  // For each person: the expected PDID, the PDTID of the first track, and the last two parts of
  // that track's link.
  const offers = { ana: [3, 31, 'referral/start'], jack: [9, 15, 'chatbot/talvio'], hana: [9, 16, 'chatbot/talvio'] };
  for (const [who, [director, track, way]] of Object.entries(offers)) {
    const { Data } = await call('GET /au/api/user/directors/mental-health', undefined, tokens[who]);
    const [first] = Data.Tracks;
    assert.deepEqual([Data.PDID, first.PDTID, first.ActionURL.split('/').slice(-2).join('/')], [director, track, way]);
    const taken = { Status: 5, PDID: 9, PDTID: 15, ActionConfirmed: 1, TrackActive: 0 };
    const { Succeeded } = await call('POST /au/mobile/ProgramDirectorAPI/SubmitStatus', taken, tokens[who]);
    // All three send the same submission for director 9. It succeeds for jack and hana, who have
    // that director, and is refused for ana, whose mental health director is 3.
    assert.equal(Succeeded, director === 9, who);
  }
});

test('the goals tab has the days of the goal, and the place among the colleagues', async () => {
  const tab = async (who: string) => (await call('POST /au/mobile/UserAPI/GetUserChallengesScreen', {}, tokens[who])).Data;
  const [ana, ivo] = [await tab('ana'), await tab('ivo')];
  assert.deepEqual([ivo.Goal.Alias, ivo.GoalMappings.length, ivo.WorkplaceChallenge], ['wind-down', 1, null]);
  // The days of the goal come oldest first, unlike the goal choices further down, where the latest
  // leads.
  assert.ok(ivo.Goals[0].date_key < ivo.Goals[1].date_key);
  assert.deepEqual([ana.Goal, ana.Goals], [null, []]);
  const { LeaderboardOverall: all, LeaderboardDepartment: sales } = ana.WorkplaceChallenge;
  assert.deepEqual([all.Title, all.Pool, sales.Title, sales.Pool], ['organisation', 24, 'Sales', 7]);

  // Choosing a goal earns points, which count for everybody at work.
  const choose = (who: string) => call('POST /au/api/goals/select', { goalId: 1, notification: 0 }, tokens[who]);
  await choose('ana');
  assert.ok((await tab('ana')).WorkplaceChallenge.TotalPoints > ana.WorkplaceChallenge.TotalPoints);
  // The latest choice comes first, since the app takes the first that fits a day. Up late, people choose for the day before.
  mock.timers.enable({ apis: ['Date'], now: new Date(2040, 2, 5, 1) });
  // Months count from 0, so the clock stands at one in the night on 5 March 2040. The choice is
  // dated 4 March and comes before the goal that ivo already had.
  await choose('ivo');
  mock.timers.reset();
  const mappings: { Alias: string; DateCreated: string }[] = (await tab('ivo')).GoalMappings;
  assert.deepEqual(mappings.map(({ Alias }) => Alias), ['sleep-hours', 'wind-down']);
  assert.equal(mappings[0].DateCreated, '2040-03-04');
});

test('a challenge of every month begins anew with it, for everybody and on its leaderboards', async () => {
  const now = new Date();
  // Noon on the first day of the month after next. The Date constructor carries a month beyond 11
  // into the next year, so this also works in November and December. No points have been earned in
  // that month yet, which gives a total of 0 and rank 1.
  mock.timers.enable({ apis: ['Date'], now: new Date(now.getFullYear(), now.getMonth() + 2, 1, 12) });
  const { WorkplaceChallenge } = (await call('POST /au/mobile/UserAPI/GetUserChallengesScreen', {}, tokens['ana'])).Data;
  mock.timers.reset();
  assert.deepEqual([WorkplaceChallenge.TotalPoints, WorkplaceChallenge.LeaderboardOverall.Rank], [0, 1]);
});

test('the tools say which of them are still locked', async () => {
  const locked = async (who: string) =>
    (await call('POST /au/mobile/UserAPI/GetUserHomeToolScreen', {}, tokens[who])).Data.Items.filter(
      ({ Status }: { Status: number }) => Status === 2,
    ).map(({ Alias }: { Alias: string }) => Alias);
  // The lists differ because the locks depend on what each person has done: two tools that are
  // locked for mei are open for ivo.
  assert.deepEqual([await locked('mei'), await locked('ivo')], [
    ['clipboard-text', 'checkbox', 'sunset-2', 'sleep-report'],
    ['clipboard-text', 'sunset-2'],
  ]);
});

test('a challenge at work can be joined and left by those it is for', async () => {
  const { Data: open } = await call('GET /au/api/challenges/available', undefined, tokens['mei']);
  assert.ok(open[0].startDate > today());
  // Hides the path function join inside this test. The challenge is not for ana, so her attempt is
  // refused while mei gets in.
  const join = async (who: string) => (await call('POST /au/api/challenges/join', { id: open[0].Id }, tokens[who])).Succeeded;
  assert.deepEqual([await join('ana'), await join('mei')], [false, true]);
  assert.equal((await home('mei')).Challenge.StartDate, open[0].startDate);
  await call('DELETE /au/api/challenges/delete', {}, tokens['mei']);
  assert.equal((await home('mei')).Challenge, null);
});

test('sample people grow older: the program goes on, and the challenge at work begins and ends', async () => {
  const day = 24 * 60 * 60_000;
  const seen = [];
  for (const days of [0, 7, 14]) {
    // Each round sets the clock from the real time, since the last one was reset. The offsets are
    // therefore 0, 7 and 14 days from now and do not add up.
    mock.timers.enable({ apis: ['Date'], now: Date.now() + days * day });
    const { Installation, User } = (await call('POST /au/mobile/AccountAPI/GetContext', {}, tokens['mei'])).Data;
    const { WorkplaceChallenge } = (await call('POST /au/mobile/UserAPI/GetUserChallengesScreen', {}, tokens['mei'])).Data;
    mock.timers.reset();
    seen.push([User.ProgramDay, WorkplaceChallenge?.Title, Installation.ProgramsOpen]);
  }
  // The program day grows with the offset, from 4 to 11 to 18. The challenge shows only in the
  // middle round, and ProgramsOpen turns to 1 in the last.
  assert.deepEqual(seen, [[4, undefined, 0], [11, 'Lights out by eleven', 0], [18, undefined, 1]]);
});
