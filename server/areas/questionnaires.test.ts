/*
 * Drives the questionnaire endpoints of one test server from submission to what other endpoints
 * show afterwards: results, action plan, report, dashboard and mail. The tests share that server
 * with its store and its log, and the log is never emptied. So each test registers a person under
 * a name of its own, and checks on mail look for that person's address. Within a test the order of
 * calls matters, since every submission is compared with the ones before it.
 */
import assert from 'node:assert/strict';
import { after, mock, test } from 'node:test';
import { startServer } from '../testing.ts';

const { app, log, call } = await startServer();
after(() => app.close());

/**
 * Gives the session token, or undefined when the server refuses, because `Data` is then absent.
 * The first test relies on that for its second sign-up.
 */
async function register(name: string): Promise<string> {
  // The server takes a password only as 32 lowercase hexadecimal digits, so a plain word here
  // would be refused before an account is made.
  const payload = {
    FullName: `${name} Vale`,
    EmailAddress: `${name}@kestrel.example`,
    Password: '0123456789abcdef0123456789abcdef',
    CID: 2,
  };
  // The value depends on the name alone, so registering the same name twice looks like the same
  // device trying again.
  const headers = { uuid: `the phone of ${name}` };
  return (await app.inject({ method: 'POST', url: '/au/api/account/register', headers, payload })).json().Data?.Token;
}

/** The answers of somebody who sleeps badly and snores. */
function conversation() {
  // Built anew on each call, nested sections included, so a test can change its copy without
  // touching another's. The BMI fits the other answers: 70 / (1.75 × 1.75) = 22.857.
  return {
    SendEmail: 1,
    CID: 2,
    Closure: 0,
    User: { Gender: 1, Height: 175, Weight: 70, DOB: '1985-01-01', Year: 1985, Month: 1, Date: 1 },
    CompanyInformation: { Division: 'Freight', Department: 'Kestrel Rail', Office: '', SubLocation: '', Role: 'Driver' },
    ShiftWork: { WorkType: 1, ShiftWorker: 1 },
    Awareness: { Understanding: 5 },
    Environment: { Light: 1, Noise: 0, Temperature: 0, Uncomfortable: 0, Children: 0 },
    Insomnia: {
      ...{ FallAsleep: 4, SleepHours: 1, SleepDisturbed: 3, WakeUpEarly: 3, WakeUpSound: 3, FeelNotSlept: 3 },
      ...{ ThinkOfSleep: 3, AfraidDisturbed: 2, FeelGreat: 1, SleepingPills: 0 },
    },
    Pain: { Pain: 0 },
    PHQ4: { Nervous: 3, Worry: 3, Disinterest: 0, Depressed: 1 },
    STOPBANG: {
      ...{ Snore: 1, StopBreathing: 1, Fatigue: 1, Gender: 1, Neck: 1, HighBloodPressure: 0 },
      ...{ Height: 175, Weight: 70, DOB: '1985-01-01', Age: 40, BMI: 22.857 },
    },
    RLS: { RLS: 0 },
    UserOverview: { Age: 40, BMI: 22.857, MeasurementMetric: 0, WeightMetric: 0, ShiftWorker: 1, TimeToComplete: 300.5 },
    VersionNo: 5,
  };
}

const submission = 'POST /au/mobile/QuestionnaireAPI/CompleteQuestionnaireVersion5';

test('answers become results, an action plan, a report and the first badge, and can be compared later', async () => {
  const token = await register('ina');
  // Before anything is submitted there is no report to link to, and the reply carries a message
  // instead.
  assert.match((await call('GET /au/api/reports/wellness_new', undefined, token)).ErrorMessage, /first assessment/);

  const reply = await call(submission, conversation(), token);
  const { Result, UserData } = reply.Data;
  // Picks the `Result` number of each named category, in the order of the names, so one array can
  // be compared at once.
  const bands = (names: string[], from = Result) => names.map((name) => from[name].Result);
  assert.deepEqual(bands(['Insomnia', 'SleepApnoea', 'PHQ4', 'Anxiety', 'Depression', 'Children']), [4, 3, 3, 3, 1, 1]);
  // Inside a group a category is cut down to exactly these two fields, which is why the whole
  // object can be compared.
  assert.deepEqual(Result.Disorders.Insomnia, { Score: Result.Insomnia.Score, Result: 4 });
  // The anxiety score is Nervous 3 plus Worry 3.
  assert.deepEqual([Result.MentalHealth.Anxiety.Score, Result.Overall.Result], [6, 3]);
  assert.deepEqual([UserData.Company, UserData.ShiftWorker, UserData.Height], ['Kestrel Rail', 1, 175]);
  // These 50 points don't come from the weekly rule in `complete`, which needs an earlier
  // assessment.
  assert.deepEqual([reply.Badges?.map(({ Alias }) => Alias), reply.VelnoraStatus?.Points], [['first-light'], 50]);

  // By now the account opens by signing in only.
  assert.equal(await register('ina'), undefined);

  // Asked in a separate call, to show that the flag and the profile were kept on the account and
  // not just put in the reply.
  const context = await call('POST /au/mobile/AccountAPI/GetContext', {}, token);
  assert.deepEqual([context.Data.User.Questionnaire, context.Data.User.UserData.Gender], [1, 1]);
  const plan = await call('GET /au/api/user/directors', undefined, token);
  assert.deepEqual(
    plan.Data.map(({ Alias, HighRisk }: Record<string, unknown>) => [Alias, HighRisk]),
    [['sleep-apnoea', 1], ['insomnia', 1], ['mental-health', 1]],
  );

  const { url } = (await call('GET /au/api/reports/wellness_new', undefined, token)).Data;
  // Opened without a token: the path from the link is enough. `inject` gets only the path, as
  // nothing goes over the network.
  const report = await app.inject({ url: new URL(url).pathname });
  assert.match(report.body, /ina Vale/);
  assert.doesNotMatch((await app.inject({ url: '/au/report/guessed' })).body, /Vale/);
  assert.match(log.join('\n'), /ina@kestrel.example: Your sleep report is ready: http\S+\/au\/report\//);

  const better = conversation();
  // These four answers bring the insomnia band down from 4 to 2, which the dashboard shows at the
  // end of the test.
  Object.assign(better.Insomnia, { FallAsleep: 1, SleepDisturbed: 0, WakeUpEarly: 0, ThinkOfSleep: 0 });
  better.Environment.Children = 1;
  // The badge for a first assessment is given once, so the second one brings an empty list.
  assert.equal((await call(submission, better, token)).Badges?.length, 0);
  // A reply that got lost is asked for again, if need be an hour later, and is no news.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 60 * 60_000 });
  // Only `Date` is moved, so real timers go on running while this request is handled.
  await call(submission, better, token);
  mock.timers.reset();
  // Three submissions but two letters: the repetition an hour later counts as the same assessment.
  assert.equal(log.filter((line) => line.includes('ina@kestrel.example: Your sleep report')).length, 2);
  const { Insomnia } = (await call('POST /au/mobile/UserAPI/GetUserDashboard', { ChangeData: 1 }, token)).Data.Result;
  // The old band is 4, from the first submission. Had the repetition been kept as an assessment of
  // its own, the comparison would be 2 with 2.
  assert.deepEqual([Insomnia.ResultOld, Insomnia.Result], [4, 2]);
});

// Follows the status of one track: 0 at first, 2 once declined, still 2 after an equal result, and
// back to 0 each time the insomnia is found worse.
test('a decision about a concern holds until a later test finds it worse', async () => {
  const token = await register('ode');
  const milder = conversation();
  Object.assign(milder.Insomnia, { FallAsleep: 3, SleepDisturbed: 2, WakeUpEarly: 2, FeelNotSlept: 2, ThinkOfSleep: 2 });
  // Submits, then reads two views of the same plan: the risk and first track of the insomnia
  // director, and whether the personalised programme still offers it.
  const insomniaAfter = async (answers: object) => {
    await call(submission, answers, token);
    const { Data } = await call('POST /au/mobile/ProgramDirectorAPI/GetPersonalisedProgram', {}, token);
    const { Data: director } = await call('GET /au/api/user/directors/insomnia', undefined, token);
    return [director.RiskLevel, director.Tracks[0].Status, Data.Directors.some(({ Alias }: any) => Alias === 'insomnia')];
  };
  const decline = async () => {
    // Status 2 is what `insomniaAfter` reads back for the first track afterwards.
    const notForMe = { Status: 2, PDID: 2, PDTID: 21, ActionConfirmed: 1, TrackActive: 0 };
    await call('POST /au/mobile/ProgramDirectorAPI/SubmitStatus', notForMe, token);
  };
  assert.deepEqual(await insomniaAfter(milder), ['Moderate risk', 0, true]);
  await decline();
  // Only the pain answer differs, so this is a new assessment with the same insomnia. The decision
  // stays and the programme leaves insomnia out.
  assert.deepEqual(await insomniaAfter({ ...milder, Pain: { Pain: 1 } }), ['Moderate risk', 2, false]);
  const withChildren = conversation();
  // The insomnia answers are the worse ones again, yet with a child the label remains "Moderate
  // risk". The status still returns to 0, so a changed label is not what reopens the decision.
  withChildren.Environment.Children = 1;
  assert.deepEqual(await insomniaAfter(withChildren), ['Moderate risk', 0, true]);
  // Declined again, since otherwise the status would already be 0 and the last check would prove
  // nothing.
  await decline();
  // As bad as before, but no child explains it any more.
  assert.deepEqual(await insomniaAfter(conversation()), ['High risk', 0, true]);
});

test('an answer that is missing or impossible is named, and nothing is kept', async () => {
  const token = await register('odo');
  // Takes `RLS` out and leaves the other sections whole, so the message can only be about that
  // one.
  const { RLS: _, ...incomplete } = conversation();
  // Each pattern is tied to the start of the message, so the field at fault has to come first. The
  // bodies with a single answer lack others too, and still the impossible one is named.
  const cases: [object, RegExp][] = [
    [incomplete, /^RLS is missing/],
    [{ ...conversation(), Insomnia: { FallAsleep: 0 } }, /^FallAsleep must be between 1 and 5/],
    [{ ...conversation(), PHQ4: { Nervous: 1.5 } }, /^Nervous must be a whole number/],
    [{ ...conversation(), User: { Gender: 1, Height: 17, Weight: 70, DOB: '1985-01-01' } }, /^Height must be between/],
    [{ ...conversation(), User: { Gender: 1, Height: 175, Weight: 70, DOB: '2999-01-01' } }, /^DOB must be/],
  ];
  // All go to one account in turn, so anything kept from any of them would show in the context
  // below.
  for (const [body, message] of cases) assert.match((await call(submission, body, token)).ErrorMessage, message);
  const context = await call('POST /au/mobile/AccountAPI/GetContext', {}, token);
  assert.deepEqual([context.Data.User.Questionnaire, context.Data.User.UserData], [0, {}]);
  // Complete answers don't help without a token: the status is 401.
  assert.equal((await call(submission, conversation())).status, 401);
});

test('the questionnaire in sections leads to the same kind of results', async () => {
  const token = await register('una');
  // Makes an object that gives every name the same value: `often(1, 'Rls')` is `{ Rls: 1 }`.
  const often = (value: number, ...names: string[]) => Object.fromEntries(names.map((name) => [name, value]));
  // The times agree with each other. From 10:30PM to 7:00AM is 510 minutes in bed; 15 + 30 + 15 =
  // 60 of them are awake, which leaves 450 asleep, and 450 / 510 is 88.2 percent.
  const form = {
    SendEmail: 0,
    User: { Gender: 1, Height: 165, Weight: 60, DOB: '1990-03-07', Year: 1990, Month: 3, Date: 7, Neck: 0, BloodPressure: 0 },
    BeforeBed: often(1, 'ThinkOfSleep', 'AfraidOfDisturbedSleep', 'SleepingPills'),
    InBed: {
      ...{ BedTime: '10:30PM', FallAsleep: 15, WakeUpDuration: 30, SnoreLoudly: 0, StopBreathing: 0 },
      ...often(1, 'Rls', 'SleepDisturbed', 'WakeUpSound'),
    },
    AfterBed: { GetUpDuration: 15, GetUp: '7:00AM', TimeAsleep: null, ...often(1, 'WakeUpEarly', 'FeelNotSlept', 'Fatigue') },
    SAD: often(0, 'Nervous', 'Worry', 'Disinterest', 'Depressed', 'MindRacing'),
    Habits: {
      ...often(1, 'Coffee', 'Exercise', 'Nap', 'Alcohol', 'Device', 'RegularBedWake'),
      ...often(1, 'HeavyMeal', 'BalancedDiet', 'HealthyBalance', 'WorkBedroom', 'HabitSmoking', 'SunshineWakeUp'),
    },
    Environment: often(0, 'Light', 'Noise', 'Temperature', 'Uncomfortable', 'Children'),
    Sleep: { TimeAsleep: 450, TimeInBed: 510, TimeAwake: 60, SleepEfficiency: 88.2, SleepGetUpSameDay: 0 },
  };
  const { Data } = await call('POST /au/mobile/QuestionnaireAPI/CompleteQuestionnaireNew', form, token);
  const { SleepEfficiency, Sleep, Insomnia, Habits, Overall, ID } = Data.Result;
  // The efficiency comes back as a whole number, 88 for the 88.2 that was sent.
  assert.deepEqual([SleepEfficiency.Score, SleepEfficiency.Result, Sleep.Result, Insomnia.Score], [88, 2, 1, 6]);
  assert.deepEqual([Habits.Result, Overall.Result, typeof ID], [1, 1, 'string']);
  // The letter goes out although the form says `SendEmail: 0`.
  assert.match(log.join('\n'), /una@kestrel.example: Your sleep report is ready/);
  // The form has its own number for women.
  assert.deepEqual([Data.UserData.Gender, Data.UserData.BedTime], [0, '10:30PM']);

  // The short form asks for an age, which is no news of somebody whose birthday is known.
  const short = { ...form, VersionNo: 100, User: { ...form.User, Age: Data.UserData.Age }, SAD: {}, Environment: {} };
  // The short form has its answer about children under `Habits`, while `Environment` is empty. The
  // copy is shallow, so `form.Habits` changes too, which does no harm after `form` was sent.
  Object.assign(short.Habits, { Children: 2 });
  const second = await call('POST /au/mobile/QuestionnaireAPI/CompleteQuestionnaireNew', short, token);
  assert.deepEqual([second.Data.UserData.Year, second.Data.UserData.Month, second.Data.UserData.Date], [1990, 3, 7]);
  assert.equal(second.Data.Result.Children.Result > 1, true);
  // Its results open without signing in, for whoever has their id.
  const dashboard = (Token: string) => call('POST /au/mobile/UserAPI/GetUserDashboard', { CID: 0, Token, ChangeData: 0 });
  assert.equal((await dashboard(second.Data.Result.ID)).Data.Result.VersionNo, 100);
  // The id of the first result, which isn't from the short form, is refused, so having an id is
  // not enough for every kind of result.
  for (const id of ['', ID]) assert.equal((await dashboard(id)).Succeeded, false);
});
