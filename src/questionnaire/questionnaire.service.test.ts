/*
 * Runs the questionnaire service through whole runs, from known facts about a person to the
 * request body and the reply. The helper `start` fills the shared context with an organisation and
 * a user and then calls `init`, so a test can begin a fresh run at any point by calling it again.
 * Other helpers look up questions by section and alias, answer and check one of them, or fill in
 * everything visible. Requests are caught by Angular's HTTP testing controller, so a reply arrives
 * when a test flushes it.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Installation } from '../core/models/installation';
import { ServerRecord } from '../core/models/record';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { provideApp } from '../testing/providers';
import { QuestionnaireService } from './questionnaire.service';

/** The number of the short questionnaire. */
const LITE = { QuestionnaireVersion: 100 };
/**
 * Nights carries the shift-work mark and Days does not. A list that isn't empty is also what makes
 * the work-pattern question visible to somebody new.
 */
const SHIFTS = { WorkPatterns: [{ Title: 'Days' }, { Title: 'Nights', ShiftWork: 1 }] };
/** A woman, as the conversation has left her. */
const KNOWN = { Gender: 0, Year: 1986, Month: 5, Date: 14, Height: 171, Weight: 68, ShiftWorker: 1, BedTime: '', GetUpTime: '06:45' };

describe('QuestionnaireService', () => {
  let service: QuestionnaireService;
  let context: ContextService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    service = TestBed.inject(QuestionnaireService);
    context = TestBed.inject(ContextService);
  });

  // Begins a run. The context and the closure flag have to be set before `init`, because `init`
  // reads them while it builds the sections and chooses the steps. The given records are spread
  // over the defaults and win over them, but `UserData` comes last, so the profile is taken from
  // its own parameter.
  function start(installation: ServerRecord, profile: ServerRecord = {}, user: ServerRecord = {}, closure = false): void {
    context.installation = new Installation();
    context.installation.populate({ CID: 7, Title: 'Kestrel', ...installation });
    context.user = new User();
    context.user.populate({ Status: 1, ...user, UserData: profile });
    service.setClosure(closure);
    service.init();
  }

  const question = (section: string, alias: string) => service.getField(alias, service.getNestedQuestion(section))!;
  const visible = (section: string) =>
    service.getNestedQuestion(section)!.Structure.filter(({ Visible }) => Visible).map(({ Alias }) => Alias);

  /** Stands at a question and checks its answer. */
  function answer(section: string, alias: string, value?: unknown): string {
    // Without a value the question keeps what it holds, so start values can be checked too. 0 and
    // blank text are set like other answers.
    if (value !== undefined) question(section, alias).FieldValue = value;
    // With `all` false, `validate` looks at the question named by `CurrentStep` and passes over
    // the rest of the section.
    service.getNestedQuestion(section)!.CurrentStep = alias;
    expect(service.validate(section, false)).toBe(!service.ErrorReport);
    return service.ErrorReport;
  }

  /** Gives every question that is asked its last answer. */
  function answerAll(): void {
    for (const { Structure } of service.QuestionnaireSteps) {
      for (const asked of Structure.filter(({ Visible }) => Visible)) {
        // `??=` keeps 0 and start values, and fills in just null or undefined. The last option is
        // taken, which is 0 for yes/no questions here; a question without options ends up as null.
        asked.FieldValue ??= asked.FieldData?.Options?.at(-1).Value ?? null;
      }
    }
  }

  // The company section appears for somebody new when the organisation offers a choice of work.
  // The short form leaves out that section, sad and environment, and adds account; closing a
  // program adds sleep-reset at the end.
  it.each([
    ['somebody new', SHIFTS, { FirstTimeUser: 1 }, false, 'you company-information before-bed in-bed after-bed sad environment habits'],
    ['somebody new without a choice of work', {}, { FirstTimeUser: 1 }, false, 'you before-bed in-bed after-bed sad environment habits'],
    ['somebody who comes back', SHIFTS, {}, false, 'you before-bed in-bed after-bed sad environment habits'],
    ['the short form', LITE, { FirstTimeUser: 1 }, false, 'you before-bed in-bed after-bed habits account'],
    ['the short form that closes a program', LITE, {}, true, 'you before-bed in-bed after-bed habits account sleep-reset'],
  ])('has the sections for %s', (_who, installation, user, closure, steps) => {
    start(installation, {}, user, closure);
    // `start` has already called `init`. The second call shows that beginning again replaces the
    // steps instead of adding to them.
    service.init();
    expect(service.QuestionnaireSteps.map(({ Alias }) => Alias).join(' ')).toBe(steps);
    expect(service.QuestionnaireSteps.map(({ StepNo }) => StepNo)).toEqual(steps.split(' ').map((_, index) => index + 1));
  });

  it('asks only for what is not known, and starts from the rest', () => {
    // A height of 0 and a missing weight both count as unknown, so they start as null. As the
    // gender is known, `init` then proposes values for them. Gender and birthday stay hidden
    // because the profile has them in full.
    start({ DiabetesAvailable: 1 }, { ...KNOWN, Height: 0, Weight: undefined, MeasurementMetric: 1 });
    expect(visible('you')).toEqual(['height', 'weight', 'neck', 'blood-pressure', 'diabetes']);
    // The profile's number for women is the one for men on this form's buttons.
    expect([question('you', 'height').FieldValue, question('you', 'weight').FieldValue]).toEqual([160.02, 70]);
    expect(service.getNeckMeasurementLabel()).toBe('41 cm/16.1 inches');
    // Neither time of the profile has the form that the picker needs: one is empty and "06:45"
    // lacks am or pm. Both questions fall back to their usual times.
    expect([question('in-bed', 'bed-time').FieldValue, question('after-bed', 'get-up').FieldValue]).toEqual(['10:30PM', '7:30AM']);

    const section = service.getNestedQuestion('you')!;
    section.CurrentStep = 'weight';
    // The hidden gender question has no number, so height is 0 and weight is 1. One step back from
    // weight therefore gives height.
    expect(service.getPreviousNestedQuestion(section)!.Alias).toBe('height');

    // A provider above 0 together with `WearableValid` makes the tracker count as active. That
    // hides bed time and both durations, while the short form drops the question on restless legs
    // altogether.
    const tracked = { ...KNOWN, BedTime: '9:05pm', WearableValid: true, TimeInBed: 480, TimeAsleep: 400 };
    start(LITE, tracked, { FTProvider: 1 });
    expect(visible('in-bed')).toEqual(['sleep-disturbed', 'snore-loudly', 'stop-breathing', 'wake-up-sound']);
    expect(question('in-bed', 'bed-time').FieldValue).toBe('9:05PM');
    // The 400 minutes come from the tracker's figures in the profile, not from the hidden start
    // values.
    expect(service.Model.TimeAsleep).toBe(400);
  });

  it('takes 0 for an answer, and says what is wrong with others', () => {
    start({ ...SHIFTS, Roles: [{ Title: 'Driver' }] }, {}, { FirstTimeUser: 1 });
    expect(answer('you', 'gender')).toBe('Please select your gender');
    expect(answer('you', 'gender', 0)).toBe('');
    // Answering the gender is what proposes the height, as nothing was known when the run began. A
    // 0 from the button gives 43 cm, whereas the 0 in the profile gave 41 cm in the test before.
    expect([question('you', 'height').FieldValue, service.getNeckMeasurementLabel()]).toEqual([175, '43 cm/16.9 inches']);
    expect(answer('you', 'height', 0)).toBe('Please enter your height');
    expect(answer('you', 'height', 180)).toBe('');
    // Checking the height has already updated the BMI. The weight is still the proposed 85, so
    // this is 85 / 3.24, about 26.2.
    expect(service.Model.BMI).toBeCloseTo(85 / 1.8 ** 2);

    const birthday = question('you', 'DOB');
    Object.assign(birthday.FieldData, { Year: 2001, Month: 2, Date: 31 });
    // February 2001 has no day 31, so the check refuses the date and also sets the day back to 0.
    // The array is evaluated from left to right, so the day is read after the check.
    expect([answer('you', 'DOB'), birthday.FieldData.Date]).toEqual(['Please enter your birth date', 0]);
    birthday.FieldData.Date = 3;
    // A valid date is written into the answer by the check itself, with month and day padded to
    // two digits.
    expect([answer('you', 'DOB'), birthday.FieldValue]).toEqual(['', '2001-02-03']);

    expect(answer('company-information', 'role')).toBe('Please enter your role.');
    expect(answer('company-information', 'work-pattern', 'Nights')).toBe('');
    // The start value is null because the work pattern had no answer when the section was built,
    // so Nights leaves this question open.
    expect(answer('company-information', 'shift-changes')).toBe('Please select an answer');
    expect(answer('company-information', 'work-pattern', 'Days')).toBe('');
    // Days isn't shift work, so the follow-up question is answered with 0 on the person's behalf.
    expect([service.Model.ShiftWorker, question('company-information', 'shift-changes').FieldValue]).toEqual([0, 0]);

    expect(answer('habits', 'coffee', 0)).toBe('');
    // From 10:30PM to 7:30AM are 540 minutes. Taking just as long to fall asleep leaves no sleep
    // at all, which shows when the time of getting up is checked.
    question('in-bed', 'fall-asleep').FieldValue = 540;
    expect(answer('after-bed', 'get-up')).toMatch(/^Hmmm something is wrong here, based on your data you are never asleep/);
    expect(context.ErrorReport).toBe(service.Errors.AfterBed);

    start(LITE);
    expect(answer('account', 'name', '  ')).toBe('You are missing your name');
    expect(answer('account', 'email', 'ana@example')).toBe('You must enter a proper email!');
    // This organisation has no departments, so the question is hidden and its null is accepted.
    expect(answer('account', 'industry')).toBe('');
  });

  it('goes on soon after an answer, unless the person has gone back meanwhile', () => {
    vi.useFakeTimers();
    start(LITE);
    const next = vi.fn();
    service.$nextQuestion.subscribe(next);
    service.CurrentQuestion = question('account', 'email');
    service.requestNextQuestionSoon();
    // The question changes before the delay has passed. The timer still fires, but it finds
    // another question than the one answered and emits nothing.
    service.CurrentQuestion = question('account', 'name');
    vi.runAllTimers();
    expect(next).not.toHaveBeenCalled();
    service.requestNextQuestionSoon();
    vi.runAllTimers();
    expect(next).toHaveBeenCalledOnce();
    vi.useRealTimers();
  });

  it('sends nothing while an answer is missing, and never asks for what is not on the screen', async () => {
    // `WorkPatternDetail` swaps the pattern list for a yes/no question on shift work. For somebody
    // who comes back it is hidden, so its null must not stop the sending.
    start({ ...SHIFTS, WorkPatternDetail: 1 }, { ...KNOWN, ShiftWorker: undefined });
    answerAll();
    question('before-bed', 'sleeping-pills').FieldValue = null;
    // The empty message marks a failure without a request; the reason is in `Errors` under its
    // section.
    expect(await service.submitRequest()).toMatchObject({ Succeeded: false, ErrorMessage: '' });
    expect([service.Errors.BeforeBed, service.Errors.CompanyInformation]).toEqual(['Please select an answer', '']);
    question('before-bed', 'sleeping-pills').FieldValue = 0;
    expect(service.validateModel()).toBe(true);
  });

  // `expectOne` fails unless exactly one open request matches, and takes it off the list. A later
  // call therefore finds the next request.
  const request = () => TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('CompleteQuestionnaireNew'));

  it('sends every answer, and what is known in place of those that were not asked for', () => {
    start(SHIFTS, KNOWN);
    answerAll();
    void service.submitRequest();
    // The first call marks the session as requested before it waits for the reply, so this one
    // returns without sending.
    void service.submitRequest();
    const body = JSON.parse(request().request.body);
    // The birthday wasn't asked, so `DOB` is null and its known parts are sent instead. Diabetes
    // is null because the organisation doesn't offer that question.
    expect(body.User).toEqual({
      ...{ Gender: 0, Height: 171, Weight: 68, DOB: null, Year: 1986, Month: 5, Date: 14 },
      ...{ Neck: 0, BloodPressure: 0, Diabetes: null },
    });
    expect(body.AfterBed).toMatchObject({ GetUpDuration: 0, GetUp: '7:30AM', TimeAsleep: null, Fatigue: 0 });
    expect([body.Closure, body.VersionNo, body.Account, body.SleepReset]).toEqual([0, 5, {}, {}]);
    // The start times span 540 minutes, and with 0 minutes to fall asleep and 0 awake all of them
    // count as sleep.
    expect(body.Sleep).toMatchObject({ TimeInBed: 540, TimeAsleep: 540, SleepGetUpSameDay: 0, FTProvider: 0 });
    // She has told the coach that she works shifts, and is not asked again.
    expect([body.CompanyInformation.Department, body.UserOverview.ShiftWorker]).toEqual(['Kestrel', 1]);

    start({ ...LITE, AskTip: true }, {}, {}, true);
    answerAll();
    // Text and number questions have no options for `answerAll` to choose from, so these are
    // filled in by hand.
    Object.assign(question('account', 'email'), { FieldValue: 'ana@example.org' });
    Object.assign(question('account', 'name'), { FieldValue: 'Ana' });
    Object.assign(question('sleep-reset', 'sleep-reset-feedback'), { FieldValue: 'More of it' });
    Object.assign(question('you', 'height'), { FieldValue: 170 });
    Object.assign(question('you', 'weight'), { FieldValue: 70 });
    void service.submitRequest();
    const short = JSON.parse(request().request.body);
    expect(Object.keys(short.Habits).slice(-2)).toEqual(['SleepTip', 'Children']);
    // `Age` and the ratings are the last options of their lists. The sections that the short form
    // leaves out are sent as empty objects.
    expect(short).toMatchObject({
      ...{ Closure: 1, VersionNo: 100, SAD: {}, Environment: {}, CompanyInformation: {} },
      User: { Age: 100 },
      Account: { Industry: null, ShiftWorker: 1, Name: 'Ana', Email: 'ana@example.org' },
      SleepReset: { SleepResetRecommend: 5, SleepResetRateSleep: 5, SleepResetFeedback: 'More of it' },
    });
  });

  it('takes over the results also when the run has ended before the reply', async () => {
    start(SHIFTS, KNOWN, { FirstTimeUser: 1 });
    const { user } = context;
    const track = vi.spyOn(context, 'track');
    answerAll();
    Object.assign(question('company-information', 'work-pattern'), { FieldValue: 'Days' });
    const reply = service.submitRequest();
    const sent = request();
    // Clears the model while the reply is still on its way. `submitRequest` has kept the session
    // and the version in local constants, so it can finish without the model.
    service.destroy();
    const Result = { ID: 'r1', Disorders: { Insomnia: { Score: 12, Result: 4 } }, Sleep: { Score: 1, Detail: {} } };
    sent.flush(JSON.stringify({ Succeeded: true, Data: { Result, UserData: { Age: 40 } } }));
    expect((await reply).Data).toBe('r1');
    expect(user).toMatchObject({ FirstTime: false, Questionnaire: true, UserData: { Age: 40 } });
    // Takes the fifth argument of the first tracked event, which holds the properties, and the
    // first argument of the second event, its name.
    const [[, , , , properties], [verified]] = track.mock.calls;
    // A result of 4 lies beyond the last label, so it is capped at 3, "High Risk".
    expect(properties).toMatchObject({ InsomniaScore: 12, InsomniaResult: 4, InsomniaResultLabel: 'High Risk' });
    expect(verified).toBe('Account Verify');
  });

  it('goes on when a reply has no results', async () => {
    start(SHIFTS, KNOWN);
    answerAll();
    const reply = service.submitRequest();
    request().flush(JSON.stringify({ Succeeded: true, Data: null }));
    // Without `Data` there is no id to pass on, yet the submission still counts as succeeded.
    expect(await reply).toMatchObject({ Succeeded: true, Data: undefined });
  });
});
