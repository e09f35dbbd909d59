/*
 * Goes through the programs as the app does and checks what opening their contents brings:
 * progress, points, badges, and what home and the action plan ask for next. Most of it rests on
 * open, which turns a route into ids and works out the route that follows. Nearly all tests share
 * one account on one server, so progress and points pile up and the order of the tests matters.
 * The last two check the content itself: that routes resolve, aliases are unique and media files
 * exist.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { actions } from '../content/actions.ts';
import { directors } from '../content/directors.ts';
import { tools } from '../content/tools.ts';
import { digestPassword } from '../passwords.ts';
import { allPrograms, courses, programOf } from '../rules/programs/catalogue.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
const ask = (name: string, body: object) => call(`POST /au/mobile/ProgramAPI/${name}`, { CID: 1, ...body }, Token);
const points = async () => (await ask('GetPrograms', {})).VelnoraStatus!.Points;

/** Opens a content as the app does, level by level, and says where Next leads from there. */
async function open(route: string, ShortComplete = 0) {
  // The leading word and whatever follows the content are dropped, so
  // 'program/velnora/sleep/check-in/step-3/program-director-daily/summary' opens step-3. A route
  // that stops at the item opens its first content.
  const [, programAlias, sectionAlias, Item, Content] = route.split('/');
  const { Data: program } = await ask('GetProgram', { Program: programAlias });
  const sections: any[] = program.SectionsData;
  const section = sections.find(({ Alias }) => Alias === sectionAlias);
  const ids = { PID: program.PID, PSID: section.PSID };
  const { Data: item } = await ask('GetProgramSectionItem', { ...ids, Item });
  const contents: any[] = item.SectionItemsContentData;
  // An unknown alias gives -1, and reading Alias from contents[-1] then throws, so a route that
  // leads nowhere fails the test instead of opening something else.
  const at = Content ? contents.findIndex(({ Alias }) => Alias === Content) : 0;
  const reply = await ask('GetProgramSectionItemContent', {
    ...ids,
    PSIID: item.PSIID,
    Content: contents[at].Alias,
    ShortComplete,
  });

  const itemRoute = (of: any, { Alias }: any) => `program/${programAlias}/${of.Alias}/${Alias}`;
  const after = sections.find(({ PSID }) => PSID === section.NextSection);
  const next = section.SectionItemsData.find(({ PSIID }: any) => PSIID === item.NextItem);
  // At the end of an item Next goes to the following item, or else to the first item of the
  // following section. A following section without a NextSection of its own is not entered: the
  // route is then empty, which ends the walk through a course.
  const onward = next ? itemRoute(section, next) : after?.NextSection ? itemRoute(after, after.SectionItemsData[0]) : '';
  const nextRoute = contents[at + 1] ? `${itemRoute(section, item)}/${contents[at + 1].Alias}` : onward;
  const { Type, ContentAlias } = contents[at];
  return { ...reply, Type, ContentAlias, config: reply.Data.ConfigData, nextRoute };
}

test('a course goes on where the person stopped, and earns its points and its badge once', async () => {
  const current = async () => (await ask('GetProgramCurrentContent', { PID: 6 })).Data;
  const summary = async () => (await ask('GetProgramSummary', { Program: 'daily-habit-hacks' })).Data;
  const before = await points();
  const first = await current();
  const second = (await open(first)).nextRoute;
  await open(second);
  // nextRoute may stop at the item where the server's route goes on to a content, so just the
  // beginning is compared.
  assert.ok((await current()).startsWith(second));

  const badges: string[] = [];
  let finished = 0;
  for (let route = second; route; ) {
    const step = await open(route);
    badges.push(...(step.Badges ?? []).map(({ Alias }) => Alias));
    if (step.Type === 'COMPLETE') assert.equal((await summary()).ProgramProgress, ++finished);
    // A link in the content wins over Next. The '/start' is cut off because open would take it for
    // the alias of a content.
    route = step.config.InternalLink?.replace(/\/start$/, '') || step.nextRoute;
  }
  const { ProgramLength, StatusComplete, TotalPoints, Sections } = await summary();
  assert.deepEqual([finished, StatusComplete, badges], [ProgramLength, 1, ['deep-diver']]);
  assert.ok(Sections.every(({ SectionItemsData }: any) => SectionItemsData.every((item: any) => item.CompletedContent)));
  const earned = await points();
  assert.equal(earned - before, TotalPoints + 100);
  // Opening a content of the finished course again earns nothing, and the current place is back at
  // the course's beginning.
  await open('program/daily-habit-hacks/closing/your-plan/step-2');
  assert.deepEqual([await points(), await current()], [earned, first]);
});

test('the action plan asks no more of whoever has finished the course that it leads to', async () => {
  const { Data } = await ask('GetProgram', { Program: 'mental-master' });
  for (const { Alias: section, SectionItemsData } of Data.SectionsData) {
    for (const { Alias: item, SectionItemsContentData: contents } of SectionItemsData) {
      // Opening the last content is enough to complete an item, so the ones before it are left
      // out.
      await open(`program/mental-master/${section}/${item}/${contents.at(-1).Alias}`);
    }
  }
  const { Data: insomnia } = await call('GET /au/api/user/directors/insomnia', undefined, Token);
  // No request here confirms the action; finishing the course is what sets ActionConfirmed.
  assert.deepEqual([insomnia.Tracks[0].Status, insomnia.Tracks[0].ActionConfirmed], [5, 1]);
});

test('an item that is skipped is done, but earns nothing until it is taken', async () => {
  const item = 'program/bedroom-makeover/bedroom/makeover';
  const before = await points();
  const { Data } = await ask('GetProgram', { Program: 'bedroom-makeover' });
  const last = Data.SectionsData[0].SectionItemsData[0].SectionItemsContentData.at(-1).Alias;
  const state = async () => {
    const { Sections } = (await ask('GetProgramSummary', { Program: 'bedroom-makeover' })).Data;
    const [{ StatusComplete, CompletedContent, InCompletedContent }] = Sections[0].SectionItemsData;
    return [StatusComplete, CompletedContent, InCompletedContent];
  };
  // The 1 is ShortComplete, the sign of a skip: the item gets its StatusComplete but counts under
  // InCompletedContent, and the points stay as they were.
  await open(`${item}/${last}`, 1);
  assert.deepEqual([await points(), await state()], [before, [1, 0, 1]]);
  await open(`${item}/${last}`);
  assert.ok((await points()) > before);
  assert.deepEqual(await state(), [1, 1, 0]);
});

test('the 28 day reset opens a day at a time, from the day after somebody joined', async (t) => {
  // Noon leaves room to cross midnight without a full day passing: 13 hours later it is one in the
  // night of the next date. The text names no zone, so it is read as local time.
  const [day, joined] = [24 * 60 * 60_000, Date.parse('2027-03-03T12:00:00')];
  t.mock.timers.enable({ apis: ['Date'], now: joined });
  const state = async () => {
    const { Data } = await ask('GetProgramSummary', { Program: 'sleep-reset' });
    return [Data.Enrolled, Data.ProgramActive, Data.ProgramComplete, Data.StartDateCount, Data.ContentId];
  };
  assert.deepEqual(await state(), [0, 0, 0, 0, 0]);
  await open('program/sleep-reset/sleep-reset-onboard/program-individual-start/step-4');
  // Each row holds Enrolled, ProgramActive, ProgramComplete, the days left until the start and the
  // day that is open. Day 28 opens 28 days after joining; one day later the reset is complete and
  // ContentId stays at 28.
  for (const [days, expected] of [
    [0, [1, 0, 0, 1, 0]],
    // At one in the night the calendar shows the day on which it begins.
    [13 / 24, [1, 0, 0, 0, 0]],
    [1, [1, 1, 0, 0, 1]],
    [28, [1, 1, 0, 0, 28]],
    [29, [1, 1, 1, 0, 28]],
  ] as const) {
    t.mock.timers.setTime(joined + days * day);
    assert.deepEqual(await state(), expected, `after ${days} days`);
  }
  // With a team it begins on a Monday; that was a Wednesday.
  t.mock.timers.setTime(joined);
  await open('program/sleep-reset/sleep-reset-onboard/program-start/step-5');
  // From Wednesday to the next Monday is 5 days. Joining through the other item replaces the start
  // that the first joining had set.
  assert.deepEqual(await state(), [1, 0, 0, 5, 0]);
});

test('no team of the reset gains or loses by a colleague who signs up', async () => {
  const teams = async () => (await ask('GetProgramSummary', { Program: 'sleep-reset' })).Data.TeamsPoints;
  const before = await teams();
  const form = { FullName: 'Bo Hay', EmailAddress: 'bo@harbour.example', Password: digestPassword('train-ride'), CID: 1 };
  assert.ok((await call('POST /au/api/account/register', form)).Succeeded);
  // The newcomer has the same CID as the person who asks, so a score that depended on the number
  // of colleagues would move here.
  assert.deepEqual(await teams(), before);
});

test('the badges of the reset count the days that were read, and home asks for what is open', async (t) => {
  const [day, start] = [24 * 60 * 60_000, Date.parse('2027-05-03T12:00:00')];
  const { Data } = await call('POST /au/api/account/login', { ...login, EmailAddress: 'sam@mail.example', Password: digestPassword('two-jobs-one-bed'), CID: 2 });
  const asSam = (path: string, body: object) => call(`POST /au/mobile/${path}`, { CID: 2, ...body }, Data.Token);
  const { Data: reset } = await asSam('ProgramAPI/GetProgram', { Program: 'sleep-reset' });
  const finish = async (sectionAlias: string, itemAlias: string) => {
    const section = reset.SectionsData.find(({ Alias }: any) => Alias === sectionAlias);
    const { PSIID, SectionItemsContentData: contents } = section.SectionItemsData.find(({ Alias }: any) => Alias === itemAlias);
    const { Badges } = await asSam('ProgramAPI/GetProgramSectionItemContent', { PID: 3, PSID: section.PSID, PSIID, Content: contents.at(-1).Alias });
    return Badges?.map(({ Alias }) => Alias).join() ?? '';
  };
  const asked = async () => {
    const { Actions, ActionsComplete } = (await asSam('UserAPI/GetUserHomeScreen', {})).Data;
    // Home lists other actions too; keeping to these four ids stops unrelated advice from
    // disturbing the comparison.
    const those = (list: any[], mark: string) => list.filter(({ AID }) => [31, 32, 33, 36].includes(AID)).map(({ ActionURL }) => mark + ActionURL);
    // Having joined stays done.
    const done = ActionsComplete.filter(({ AID }: any) => AID !== 33);
    return [...those(Actions, ''), ...those(done, 'done: ')];
  };
  // Seven days make a week: day 7 gives week-1, day 8 week-2 and day 28 week-4.
  const read = (number: number) => finish(`week-${Math.ceil(number / 7)}`, `day-${number}`);

  t.mock.timers.enable({ apis: ['Date'], now: start });
  assert.deepEqual(await asked(), ['home/sleep-reset']);
  await finish('sleep-reset-onboard', 'program-individual-start');
  const earned: Record<number, string> = {};
  for (let number = 1; number <= 28; number++) {
    t.mock.timers.setTime(start + number * day);
    // Asked before the day is read. From day 7 on, day 6 is missing, and still home asks for the
    // reset as a whole and not for the gap.
    assert.deepEqual(await asked(), ['home/sleep-reset'], `on day ${number}`);
    const badge = number === 6 ? '' : await read(number);
    if (badge) earned[number] = badge;
  }
  // Day 6 was skipped, so day 8 is the seventh day read and day 15 the fourteenth. If the calendar
  // counted, the badges would come on days 7 and 14.
  assert.deepEqual(earned, { 8: 'first-quarter', 15: 'half-moon' });
  assert.deepEqual(await asked(), ['program/sleep-reset/week-1/day-6/start']);
  assert.equal(await read(6), 'full-moon,deep-diver');
  assert.deepEqual(await asked(), ['done: home/sleep-reset']);
  t.mock.timers.setTime(start + 29 * day);
  assert.deepEqual(await asked(), ['home/sleep-reset']);
  await finish('sleep-reset-complete', 'program-individual-end');
  assert.deepEqual(await asked(), ['questionnaire-closure']);
});

test('the tools give back what they were told', async () => {
  const tell = (PQCID: number, answers: Record<string, unknown>) =>
    call('POST /au/mobile/ProgramQuizAPI/SubmitQuiz', { PQCID, Entry: Object.entries(answers).map(([Label, Value]) => ({ Label, Value })) }, Token);
  const destroyer = 'program/velnora/sleep/thoughts/step-5';
  const choose = (DisplayMode: number) => call('POST /au/mobile/ProgramThoughtAPI/SetDisplayMode', { CID: 1, DisplayMode }, Token);
  assert.deepEqual((await open(destroyer)).config, { Thought: '', DisplayMode: 1 });
  await tell(1, { THOUGHT_DESTROYER_ITEM: ' Not good\nenough ' });
  // Modes run from 1 to 5, and the refused 6 must leave the 5 in place.
  assert.deepEqual([(await choose(5)).Succeeded, (await choose(6)).Succeeded], [true, false]);
  assert.deepEqual((await open(destroyer)).config, { Thought: 'Not good enough', DisplayMode: 5 });

  await tell(5, { WORRY: 'The rent', WORRY_RETURN: '8:00AM' });
  const safe = 'program/mental-master/mental-master/worry-safe-open';
  assert.deepEqual((await open(safe)).config, { Worry: 'The rent', WorryReturn: '8:00AM' });

  await tell(6, { LIGHT: 0, NOISE: 1, WARMTH: 1, BED: 1, PHONE: 1, MORNINGS: 0, CAFFEINE: 2, LAST_HOUR: 0 });
  const findings: any[] = (await open('program/velnora/tools/sleep-audit/step-2')).config.Results;
  // The finding doesn't follow from the number alone: a 1 for warmth gives Result 2, while a 1 for
  // noise, bed or phone doesn't.
  assert.deepEqual(findings.filter(({ Result }) => Result === 2).map(({ Alias }) => Alias), ['warmth', 'caffeine']);
  const routes: string[] = findings.flatMap(({ Options }) => Options.map(({ Alias }: any) => Alias));
  for (const route of routes.filter((each) => each.startsWith('program/'))) assert.ok((await open(route.replace('/start', ''))).Succeeded, route);
});

test("what the app, its tools, its actions and the action plan open is there, and all of the app's own program is opened by one of them", async () => {
  const byTheApp = [
    'velnora/newbie/vosk-setup',
    'velnora/sleep/check-in/step-3/program-director-daily/summary',
    'velnora/sleep/wind-down/step-1/tool/routine-planner/summary',
    'velnora/tools/meditations',
    'velnora/tools/soothing-sounds',
    'velnora/sleep-apnoea/gp-letter',
    'velnora/insomnia/gp-letter',
    'velnora/mental-health/referral',
    'velnora-vosk/intro/vosk-setup',
    'velnora-vosk/intro/vosk-closure',
    'mental-master/mental-master/worry-safe-open',
    'sleep-reset/goals/goal-setting',
    'sleep-reset/sleep-reset-onboard/program-start',
    'sleep-reset/sleep-reset-onboard/program-individual-start',
    'sleep-reset/sleep-reset-complete/program-end',
    'sleep-reset/sleep-reset-complete/program-individual-end',
  ];
  for (const route of byTheApp) {
    const { Succeeded, ContentAlias } = await open(`program/${route}`);
    // A route of more than three parts names a content, so its end must match ContentAlias. For
    // the others the comparison is with an empty text, which any string ends with, and Succeeded
    // alone decides.
    assert.ok(Succeeded && `program/${route}`.endsWith(route.split('/').length > 3 ? ContentAlias : ''), route);
  }
  // A track object that several directors share counts once in the set, so a repeated PDTID means
  // two different tracks.
  const tracks = new Set(directors.flatMap((director) => director.tracks));
  // What somebody decides about a track is kept under its id.
  assert.equal(new Set([...tracks].map(({ PDTID }) => PDTID)).size, tracks.size);
  const urls = [...[...actions, ...tracks].map(({ ActionURL }) => ActionURL), ...tools.map(({ URL }) => URL)];
  for (const [, Alias] of urls.join('\n').matchAll(/^courses\/detail\/(.+)$/gm)) assert.ok(courses.includes(programOf({ Alias })), Alias);
  // From 'program/velnora/tools/meditations/start' this takes 'velnora/tools/meditations'. Urls of
  // another shape give an empty list, which flatMap drops.
  const offered = urls.flatMap((url) => /^program\/(.+\/.+)\/start$/.exec(url)?.[1] ?? []);
  for (const route of offered) assert.ok((await open(`program/${route}`)).Succeeded, route);
  const known = [...byTheApp, ...offered].map((route) => route.split('/').slice(0, 3).join('/'));
  for (const section of programOf({ Alias: 'velnora' }).sections) {
    for (const item of section.items) assert.ok(known.includes(`velnora/${section.Alias}/${item.Alias}`), item.Alias);
  }
});

test('the programs are whole: names lead to one thing each, and films and sounds are there', async () => {
  // Asks for the first ten bytes alone, so a whole film need not be sent to prove that it is
  // there.
  const isThere = async (file: string) =>
    (await app.inject({ url: `/bucket/${file}`, headers: { range: 'bytes=0-9' } })).rawPayload.length === 10;
  // Routes use these words where an alias could stand, as in '/start', so no alias may be one of
  // them.
  const reserved = ['start', 'notification', 'user-notification'];
  const quizzes = new Map<string, number>();
  const once = (list: { Alias: string }[], where: string) => {
    const names = list.map(({ Alias }) => Alias);
    // A double or reserved alias makes the set smaller: for ['a', 'a'] it has 4 entries where 5
    // are expected.
    assert.equal(new Set([...names, ...reserved]).size, names.length + reserved.length, where);
  };
  once(allPrograms, 'programs');
  for (const program of allPrograms) {
    if (program.MediaType === 4) assert.ok(await isThere(`program/${program.Alias}/${program.MediaName}.mp4`));
    once(program.sections, program.Alias);
    for (const section of program.sections) {
      once(section.items, section.Alias);
      // Next opens the first item of the section that follows.
      assert.ok(program.separate || !section.items[0].aside, `${program.Alias}/${section.Alias}`);
      for (const item of section.items) {
        once(item.contents, item.Alias);
        for (const { Alias } of item.contents) {
          const route = ['program', program.Alias, section.Alias, item.Alias, Alias].join('/');
          // This opens all contents of all programs for the shared account, so tests that count
          // progress or points have to run earlier.
          const { Succeeded, config, Type } = await open(route);
          const media: string[] = [];
          if (Type === 'ONBOARD') media.push(`program/${program.Alias}/${config.VideoId}.mp4`);
          if (Type === 'LEARNING' && config.MediaType === 4) media.push(`learning/video/${config.MediaName}.mp4`);
          if (Type === 'RELAXATION') media.push(...config.Playlist.map((track: any) => `meditations/${track.MediaName}.mp3`));
          // Keyed by alias, so a quiz that stands in several places counts once, while two quizzes
          // with the same PQCID make the set at the end smaller than the map.
          if (Type === 'QUIZ') quizzes.set(config.Alias, config.PQCID);
          if (Type === 'COACH') media.push(...config.Structure.map((step: any) => `coach/audio/${step.Alias}.mp3`));
          assert.ok(Succeeded, route);
          for (const file of media) assert.ok(await isThere(file), file);
        }
      }
    }
  }
  // Answers come under the quiz's id alone.
  assert.equal(new Set(quizzes.values()).size, quizzes.size);
});
