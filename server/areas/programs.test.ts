import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call } = await startServer();
after(() => app.close());

const login = { EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
const ask = (name: string, body: object) => call(`POST /au/mobile/ProgramAPI/${name}`, { CID: 1, ...body }, Token);
const points = async () => (await ask('GetPrograms', {})).VelnoraStatus!.Points;

/** Opens a content as the app does, level by level, and says where Next leads from there. */
async function open(route: string, ShortComplete = 0) {
  const [, programAlias, sectionAlias, Item, Content] = route.split('/');
  const { Data: program } = await ask('GetProgram', { Program: programAlias });
  const sections: any[] = program.SectionsData;
  const section = sections.find(({ Alias }) => Alias === sectionAlias);
  const ids = { PID: program.PID, PSID: section.PSID };
  const { Data: item } = await ask('GetProgramSectionItem', { ...ids, Item });
  const contents: any[] = item.SectionItemsContentData;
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
  assert.ok((await current()).startsWith(second));

  const badges: string[] = [];
  let finished = 0;
  for (let route = second; route; ) {
    const step = await open(route);
    badges.push(...(step.Badges ?? []).map(({ Alias }) => Alias));
    if (step.Type === 'COMPLETE') assert.equal((await summary()).ProgramProgress, ++finished);
    route = step.config.InternalLink?.replace(/\/start$/, '') || step.nextRoute;
  }
  const { ProgramLength, StatusComplete, TotalPoints, Sections } = await summary();
  assert.deepEqual([finished, StatusComplete, badges], [ProgramLength, 1, ['deep-diver']]);
  assert.ok(Sections.every(({ SectionItemsData }: any) => SectionItemsData.every((item: any) => item.CompletedContent)));
  const earned = await points();
  assert.equal(earned - before, TotalPoints + 100);
  await open('program/daily-habit-hacks/closing/your-plan/step-2');
  assert.deepEqual([await points(), await current()], [earned, first]);
});
