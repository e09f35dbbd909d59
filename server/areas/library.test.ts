/*
 * Checks the lesson library through a running server and one signed-in account: finding lessons,
 * finishing them from their page, and the daily lesson on home. The account is shared, so finished
 * lessons add up from test to test. The order matters, because the first test expects an open
 * lesson in every category and the last one finishes them all.
 */
import assert from 'node:assert/strict';
import { after, mock, test } from 'node:test';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
const ask = (name: string, body: object) => call(`POST /au/mobile/LearningAPI/${name}`, { CID: 1, ...body }, Token);
const modules = async (body: object): Promise<any[]> => (await ask('GetLearningModules', body)).Data;

test('lessons are found by category, by every word that is typed, and one of each category is recommended', async () => {
  const [recommended, ...categories] = (await ask('GetLearningCategories', {})).Data;
  assert.deepEqual([recommended.Recommendation, recommended.Alias], [1, 'recommendations']);
  const all = await modules({ Recommended: false, Category: '', Search: '' });
  assert.equal(new Set(all.map(({ Path }) => Path)).size, 32);
  for (const { Alias } of categories) {
    const own = await modules({ Recommended: false, Category: Alias, Search: '' });
    // The length is checked as well, because every is true for an empty list and an empty category
    // would pass.
    assert.ok(own.length && own.every(({ Category }) => Category === Alias));
  }
  const next = await modules({ Recommended: true, Category: '', Search: '' });
  assert.deepEqual(next.map(({ Category }) => Category), categories.map(({ Alias }: any) => Alias));
  const found = async (Search: string) => (await modules({ Recommended: false, Category: '', Search })).map(({ Path }) => Path);
  // Case and the slash do not count, but both words have to occur in the lesson.
  assert.deepEqual(await found('Nap / COFFEE'), ['a-good-nap']);
  assert.deepEqual(await found('volleyball'), []);
});

test('a lesson is finished on its page, once, and is not recommended any more', async () => {
  const lesson = async () => (await ask('GetLearningModule', { Alias: 'morning-light' })).Data;
  const { PathShare, Status } = await lesson();
  assert.equal(Status, 1);
  const { body } = await app.inject({ url: `/lessons/share/${PathShare}` });
  // The token is taken from the finish link on the page, which is where the app gets it too.
  const Token = /library\/complete\/([\w-]+)/.exec(body)![1];
  assert.equal((await ask('CompleteLesson', { Token: 'made-up' })).Succeeded, false);
  const { VelnoraStatus } = await ask('CompleteLesson', { Token });
  // Finishing the lesson a second time is accepted but must leave the points where they were.
  assert.equal((await ask('CompleteLesson', { Token })).VelnoraStatus!.Points, VelnoraStatus!.Points);
  assert.equal((await lesson()).Status, 2);
  const [first] = await modules({ Recommended: true, Category: '', Search: '' });
  assert.notEqual(first.Path, 'morning-light');
});

test('home has a new lesson every day, which somebody can put away', async () => {
  const home = async () => {
    const { Actions, ActionsComplete } = (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, Token)).Data;
    // Home lists lessons among other actions; an AID above 1000 tells them apart here.
    const lesson = ({ AID }: { AID: number }) => AID > 1000;
    return { open: Actions.find(lesson), read: ActionsComplete.find(lesson) };
  };
  const { open: first } = await home();
  const finish = async (lesson: string) => {
    const { body } = await app.inject({ url: `/lessons/share/${lesson}` });
    await ask('CompleteLesson', { Token: /library\/complete\/([\w-]+)/.exec(body)![1] });
  };
  await finish(first.MediaName);
  const { open, read } = await home();
  // Once today's lesson is read, no other takes its place until the next day.
  assert.deepEqual([open, read.Title], [undefined, first.Title]);

  mock.timers.enable({ apis: ['Date'], now: Date.now() + 24 * 60 * 60_000 });
  const { open: second, read: old } = await home();
  assert.deepEqual([second.Title === first.Title, old], [false, undefined]);
  await call('POST /au/mobile/UserAPI/SetUserAction', { AID: second.AID, Status: 3 }, Token);
  // Putting a lesson away differs from reading it: another one is offered on the same day.
  assert.notEqual((await home()).open.Title, second.Title);

  // Whoever has read them all is offered one of them again.
  for (const { Path } of await modules({ Recommended: false, Category: '', Search: '' })) await finish(Path);
  // The clock is still mocked from above, so this moves on to the second day after the real one.
  mock.timers.tick(24 * 60 * 60_000);
  assert.ok((await home()).open);
  mock.timers.reset();
});
