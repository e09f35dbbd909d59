import { Baby } from './baby';
import { GoalLog } from './goal-log';
import { Installation } from './installation';
import { QuestionField } from './question-field';
import { User } from './user';

function filled<T extends { populate(record: object): void }>(Model: new () => T, record: object): T {
  const model = new Model();
  model.populate(record);
  return model;
}

describe('User', () => {
  it('tells a missing version, day and profile from those that are 0', () => {
    const user = filled(User, { UserVersion: null });
    expect([user.UserVersion, user.ProgramDay, user.UserData.Weight]).toEqual([undefined, undefined, undefined]);
    expect(user.SleepDiaryCheckinCompleted).toBe(false);
    expect(filled(User, { UserVersion: '0' }).UserVersion).toBe(0);
  });

  it.each([
    [{ FirstName: 'Mary Ann', LastName: 'Lee' }, 'Mary Ann Lee', 'M.A.L'],
    [{ FirstName: 'Ann' }, 'Ann ', 'A.'],
    [{}, ' ', '.'],
  ])('names %j', (record, name, initials) => {
    const user = filled(User, record);
    expect([user.FullName, user.Initials]).toEqual([name, initials]);
  });

  it('reads the profile with the names that the server gives it', () => {
    const babies = [{ Id: '7', FirstName: 'Bo', Gender: 1, ColorMode: 0 }, { Id: 8 }];
    const { UserData } = filled(User, { UserData: { MinutesAfterWakeUp: '12', Babies: babies } });
    expect([UserData.MinutesAfterWakeup, UserData.MeasurementMetric]).toEqual([12, 0]);
    expect(UserData.Babies.map((baby) => baby.BID)).toEqual([7, 8]);
    expect(UserData.CurrentBaby).toBe(UserData.Babies[0]);
    expect(UserData.CurrentBaby?.ColorMode).toBe(1);
  });
});

describe('Baby', () => {
  afterEach(() => vi.useRealTimers());

  it('is born on its local day, also when today is the 31st', () => {
    vi.useFakeTimers({ now: new Date(2024, 11, 31, 23, 30) });
    const baby = filled(Baby, { DateOfBirth: '2021-06-09T00:00:00' });
    expect(baby.formatDate(baby.DOBDateValue)).toBe('Jun 9, 2021');
    expect([baby.DayLabel, baby.DOBYear, baby.DOBMonth, baby.DOBDate]).toEqual(['Wednesday', 2021, 6, 9]);
  });
});

describe('Installation', () => {
  const record = {
    CID: '12',
    VerificationEnabled: 1,
    ProgramsOpen: '1',
    AskOrigin: true,
    IsWSDChallenge: 1,
    WSDStartDate: '2024-03-15',
    OriginOptions: [{ Id: 3, Value: 'A friend', Order: 1 }],
    AuthProviders: [{ VID: '1' }, { VID: 2, Title: 'x' }, { VID: 3, Title: 'Own' }],
    EmailWhitelist: [{ EmailDomain: 'a.example' }, { EmailDomain: '@a.example' }, { EmailDomain: '' }],
    ProgramMappings: [
      { PID: '24', director: 'mental-health' },
      { PID: '30' },
      { PID: '24', director: 'mental-health' },
    ],
  };

  it('brings lists into shape and leaves the record as it was', () => {
    const before = structuredClone(record);
    const installation = filled(Installation, record);
    expect(installation).toMatchObject({
      ChallengeComplete: true,
      ReassessmentTimeframe: 42,
      OriginOptions: [{ Id: 3, Value: 'A friend' }],
      AuthProviders: [{ VID: 1, Title: 'Outlook' }, { VID: 2, Title: 'Google' }, { VID: 3, Title: 'Own' }],
      EmailWhitelist: [{ EmailDomain: '@a.example' }, { EmailDomain: '@a.example' }, { EmailDomain: '' }],
      AvailablePrograms: [24, 30, 24],
      AvailablePathways: ['mental-health'],
    });
    expect(record).toEqual(before);
  });

  it('is the same when it is filled from another one', () => {
    const first = filled(Installation, record);
    const second = filled(Installation, first);
    expect(second).toEqual(first);
    second.updateEmailWhitelist([{ EmailDomain: '@b.example' }], false);
    expect([first.EmailWhitelist.length, second.EmailWhitelist.length]).toEqual([3, 4]);
  });

  it('keeps 0 apart from a missing answer', () => {
    const zero = filled(Installation, { ReassessmentTimeframe: 0, OfferType: 0, ResetType: 0, AskOrigin: 1 });
    expect([zero.ReassessmentTimeframe, zero.OfferType, zero.ResetType, zero.AskOrigin]).toEqual([0, 0, 0, false]);
    const missing = filled(Installation, { OfferType: null });
    expect([missing.OfferType, missing.ResetType, missing.TwoFactorAuth]).toEqual([undefined, undefined, undefined]);
  });
});

describe('GoalLog', () => {
  it('reads a goal under either of its names and tints its colour', () => {
    const record = { Id: 0, PGID: '5', Prompt: '', GoalPrompt: 'Done?', MediaBGColor: '3a7bd5', AutoCompute: '0' };
    const log = filled(GoalLog, record);
    expect(log.SelectedGoal).toMatchObject({
      PGID: 5,
      GoalPrompt: 'Done?',
      MediaBGColor: '#3a7bd5',
      MediaBGSecondaryColor: 'rgba(58,123,213,0.3)',
      MediaBGPrimaryColor: 'rgba(58,123,213,0.5)',
      AutoCompute: false,
    });
  });
});

describe('QuestionField', () => {
  it.each([
    ['an answer before the default', { Type: 'SLIDER', FieldValue: 0, DefaultValue: '5' }, 0],
    ['a default as a number', { Type: 'SLIDER', DefaultValue: '5' }, 5],
    ['a default as it is', { Type: 'TEXTAREA', DefaultValue: '5' }, '5'],
    ['nothing', { Type: 'OPTIONS' }, null],
  ])('begins with %s', (_what, record, answer) => {
    const field = filled(QuestionField, record);
    expect([field.FieldValue, field.InitialValue]).toEqual([answer, answer]);
  });

  it('finds its options in the question or in its data', () => {
    const Options = [{ Title: 'Often', Value: 2 }];
    for (const record of [{ Options }, { FieldData: { Options } }]) {
      const field = filled(QuestionField, { Type: 'OPTIONS', ...record });
      expect(field.FieldData.Options).toMatchObject(Options);
    }
    expect(new QuestionField()).toMatchObject({ FieldData: null, Visible: true, Alias: '' });
  });
});
