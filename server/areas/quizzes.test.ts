/*
 * Submits quizzes, conversations and referrals for one existing account, and checks what is given
 * back and which actions and tracks they complete. All tests share that account, so what one
 * submits is still there for the next. The first test needs an account without finished actions,
 * and the second expects exactly its own two submissions.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { digestPassword } from '../passwords.ts';
import { startServer } from '../testing.ts';

const { app, call, log } = await startServer();
after(() => app.close());

/**
 * The server is sent a digest, never the password itself.
 */
const login = { EmailAddress: 'ana@harbour.example', Password: digestPassword('good-morning'), CID: 1 };
const { Token } = (await call('POST /au/api/account/login', login)).Data;
/**
 * Writes `{ SA_GP: 1 }` as the list the endpoint takes: `[{ Label: 'SA_GP', Value: 1 }]`.
 */
const submit = (PQCID: number, answers: Record<string, unknown>) =>
  call('POST /au/mobile/ProgramQuizAPI/SubmitQuiz', { PQCID, Entry: Object.entries(answers).map(([Label, Value]) => ({ Label, Value })) }, Token);
const submissions = async (alias: string) => (await call(`GET /au/api/quiz/submissions?alias=${alias}`, undefined, Token)).Data;

/** Opens a content of the quiz that home leads to. */
async function open(Content: string): Promise<any> {
  // The ids are looked up by alias on each call, and the content is fetched afresh, so a score
  // reflects the latest submission.
  const { Data: program } = await call('POST /au/mobile/ProgramAPI/GetProgram', { Program: 'daily-habit-hacks' }, Token);
  const [section] = program.SectionsData;
  const { PSIID } = section.SectionItemsData.find(({ Alias }: any) => Alias === 'caffeine-quiz');
  const place = { PID: program.PID, PSID: section.PSID, PSIID, Content };
  return (await call('POST /au/mobile/ProgramAPI/GetProgramSectionItemContent', place, Token)).Data.ConfigData;
}

test('a quiz is scored from its latest answers, and finishes the action that it was offered by', async () => {
  const finished = async () =>
    (await call('POST /au/mobile/UserAPI/GetUserHomeScreen', {}, Token)).Data.ActionsComplete.map(({ AID }: any) => AID);
  const { PQCID, Structure } = await open('step-1');
  // Takes one number per question, in the order of `Structure`: 1 counts as right, 0 as wrong.
  const result = async (...right: number[]) => {
    await submit(PQCID, Object.fromEntries(Structure.map(({ Key }: any, index: number) => [Key, right[index]])));
    const { Correct, Total, Score, ResultDetail } = await open('step-2');
    return [Correct, Total, Score, ResultDetail.ResultClass];
  };
  // The right answer of each question has to be one of its options.
  assert.ok(Structure.every(({ Options, QuizAnswer }: any) => Options[QuizAnswer]));
  // The result page opens before any submission too, with nothing correct.
  assert.deepEqual([await open('step-2').then(({ Correct }) => Correct), await finished()], [0, []]);
  assert.deepEqual(await result(1, 1, 1, 1, 0), [4, 5, 80, 'acceptable']);
  // One right out of five gives 20. The four from before are not added, as only the latest answers
  // count.
  assert.deepEqual(await result(0, 1, 0, 0, 0), [1, 5, 20, 'high']);
  // Two submissions finish the action once.
  assert.deepEqual(await finished(), [5]);
});

test('answers are given back under their alias, also those of conversations', async () => {
  await submit(53, { SA_GP: 0, SA_ADDRESS: '1 Shore Rd' });
  await submit(53, { SA_GP: 1, SA_ADDRESS: null });
  const given = (await submissions('sleep-apnoea-screening')).map(({ Responses }: any) => Responses);
  // Newest first. An answer of null comes back as empty text, while the number 0 stays 0.
  assert.deepEqual(given, [
    { SA_GP: { FieldValue: 1 }, SA_ADDRESS: { FieldValue: '' } },
    { SA_GP: { FieldValue: 0 }, SA_ADDRESS: { FieldValue: '1 Shore Rd' } },
  ]);
  // Who asked for a sleep study has done that part of the action plan.
  const { Data: plan } = await call('GET /au/api/user/directors/sleep-apnoea', undefined, Token);
  // Only the track that leads to this conversation is completed; the other keeps its 0.
  assert.deepEqual(plan.Tracks.map(({ Status }: any) => Status), [5, 0]);
  assert.match((await submit(999, {})).ErrorMessage, /no longer on offer/);
  // A value that is neither text nor a number is malformed.
  assert.equal((await submit(53, { SA_GP: {} })).status, 400);

  const member = { membershipId: '40017731', firstName: 'Alma', dateOfBirth: '1979-08-02' };
  await call('POST /au/api/connect/LinkVelnoraNwh', member, Token);
  // Linking a membership leaves a submission as well, under an alias of its own.
  const [{ Responses }] = await submissions('nwh-membership-details');
  assert.deepEqual([Responses.NwhMemberId.FieldValue, Responses.NwhMemberDob.FieldValue], ['40017731', '1979-08-02']);
});

test('a referral that comes again, because its reply got lost, is the same one still', async () => {
  const referral = { firstName: 'Ana', preferredContact: 'Email', dob: '1980-03-05' };
  // The second is an exact repetition; the third differs in its date of birth.
  for (const dob of ['1980-03-05', '1980-03-05', '1981-03-05']) await call('POST /au/api/programs/send-talvio-email', { ...referral, dob }, Token);
  // The date of birth is the only detail given, so it ends the message, and its ten characters
  // tell the referrals apart.
  assert.deepEqual(log.filter((line) => line.includes('to be contacted by')).map((line) => line.slice(-10)), ['1980-03-05', '1981-03-05']);
  for (const SA_ADDRESS of ['2 Hill St', '2 Hill St', '3 Hill St']) await submit(53, { SA_ADDRESS });
  const [latest, before, earlier] = (await submissions('sleep-apnoea-screening')).map(({ Responses }: any) => Responses.SA_ADDRESS.FieldValue);
  // Had the repetition been kept, `earlier` would be "2 Hill St" as well.
  assert.deepEqual([latest, before, earlier === before], ['3 Hill St', '2 Hill St', false]);
});
