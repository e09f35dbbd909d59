import { CharacterIdCounter } from '../../core/constants/enums';
import { Model } from '../../core/models/model';
import { AuditContentConfig } from './audit';
import { CheckinContentConfig } from './check-in';
import { CheckinReportContentConfig } from './check-in-report';
import { CoachContentConfig } from './coach';
import { ComparisionListContentConfig, ComparisionReportContentConfig } from './comparisons';
import { ProgramDirectorContentConfig } from './director';
import { ProgramDirectorDailyContentConfig } from './director-daily';
import { GoalsContentConfig } from './goals';
import { LearningContentConfig } from '../../library/models/learning-content';
import { Program, SectionItem, SectionItemContent } from './program';
import { QuizContentConfig } from './quiz';
import { RoutinePlannerContentConfig } from './routine-planner';
import { CompleteContentConfig } from './simple-contents';
import { TeamContentConfig } from './team';
import { ThoughtDestroyerContentConfig } from './thought-destroyer';

function filled<T extends Model>(Config: new () => T, record: object): T {
  const config = new Config();
  config.populate(record);
  return config;
}

describe('a program', () => {
  it('numbers the contents of an item and tints itself', () => {
    const item = { Alias: 'i', MediaBGColor: 'ff8800', SectionItemsContentData: [{ ProgramOrder: 7 }, {}, { MediaBGColor: 'f80' }] };
    const program = filled(Program, { PID: '4', SectionsData: [{ SectionItemsData: [item] }] });
    const [{ MediaBGSecondaryColor, SectionItemsContentData }] = program.SectionsData[0].SectionItemsData;
    expect([program.PID, MediaBGSecondaryColor]).toEqual([4, 'rgba(255,136,0,0.3)']);
    expect(SectionItemsContentData.map(({ ProgramOrder }) => ProgramOrder)).toEqual([1, 2, 3]);
    expect(SectionItemsContentData[2]).toMatchObject({ MediaBGColor: '#f80', MediaBGSecondaryColor: '', ConfigData: null });
    expect(filled(SectionItem, {})).toMatchObject({ SectionItemsContentData: [], MediaBGColor: '' });
  });

  it('gives a content the model of its type, anew with every reply', () => {
    const content = filled(SectionItemContent, { Type: 'QUIZ_RESULTS' });
    content.populateConfigData({ ConfigData: { Correct: '7' } });
    const first = content.ConfigData;
    content.populateConfigData({});
    expect([first.Correct, content.ConfigData.Correct]).toEqual([7, 0]);

    const unknown = filled(SectionItemContent, { Type: 'HOLOGRAM' });
    unknown.populateConfigData({ ConfigData: {} });
    expect(unknown.ConfigData).toBeNull();
  });
});

it.each<[string, new () => Model, object, object]>([
  ['a lesson tints its points', LearningContentConfig, { ListItems: [{ MediaBGColor: '' }, { MediaBGColor: '123456' }] }, {
    ListItems: [{ MediaBGSecondaryColor: '' }, { MediaBGSecondaryColor: 'rgba(18,52,86,0.3)' }],
  }],
  ['an end goes on by itself for 1 only', CompleteContentConfig, { AutoComplete: '2', NextContentAvailable: '0' }, {
    AutoComplete: false,
    NextContentAvailable: false,
  }],
  ['a quiz puts its cover first', QuizContentConfig, { Title: 'Coffee', CoverType: 2, Structure: [{ Alias: 'cups' }] }, {
    Structure: [{ Type: 'COVER', Alias: 'cover', Title: 'Coffee' }, { Alias: 'cups' }],
  }],
  ['a quiz may do without', QuizContentConfig, { Structure: [{ Alias: 'cups' }] }, { Structure: [{ Alias: 'cups' }] }],
  ['a session numbers its steps', CoachContentConfig, { Structure: [{ QuestionNumber: 7 }, { QuestionNumber: 3 }] }, {
    Structure: [{ QuestionNumber: 1 }, { QuestionNumber: 2 }],
  }],
  ['nobody is in a team at first', TeamContentConfig, { Teams: [{ PTID: 1 }] }, { Selection: 0, SelectedTeam: null }],
  ['a team is found by its number', TeamContentConfig, { Teams: [{ PTID: '3', MediaBGColor: '3366CC' }], Selection: 3 }, {
    SelectedTeam: { PTID: 3, MediaBGSecondary2Color: 'rgba(51,102,204,0.6)' },
  }],
  ['a goal too', GoalsContentConfig, { Goals: [{ PGID: 1 }, { Id: 2, PGID: 1 }], Selection: '2' }, {
    SelectedGoals: { PGID: 2 },
    Notification: 1,
  }],
  ['a report without nights', CheckinReportContentConfig, { Checkins: 3, SleepAverage: 452 }, {
    CheckinProgress: 43,
    SleepCeiling: 600,
    TimeAsleepHours: 7,
    TimeAsleepMinutes: 32,
    MoodToday: 0,
  }],
  ['a report', CheckinReportContentConfig, { Checkins: 12, Sleep: [{ Value: 380 }, { Value: '650' }], Mood: [{ Value: '4' }], MoodAverage: 6 }, {
    CheckinProgress: 100,
    Report: [
      { Key: 'SLEEP', Ceiling: 650, Aim: 420, Data: [{ Value: 380 }, { Value: '650' }] },
      { Key: 'SLEEP_QUALITY', Alias: 'checkin-sleep-quality', Average: 0, Data: [] },
      { Key: 'MOOD', Alias: 'checkin-mood', Average: 6, Today: 4, Ceiling: 10, AimLabel: '5' },
      { Key: 'ENERGY' },
      { Key: 'FOCUS' },
    ],
  }],
  ['a comparison is as high as its highest bar', ComparisionReportContentConfig, { Ceiling: 5, Comparision: [{ Value: '8' }, { Label: 'Naps' }] }, {
    Ceiling: 8,
    Comparision: [{ Value: 8 }, { Label: 'Naps', Value: null }],
  }],
  ['a list keeps its blanks', ComparisionListContentConfig, { Pros: 'Work, Films', Cons: '' }, { ProsList: ['Work', ' Films'], ConsList: [] }],
  ['an audit', AuditContentConfig, { Results: [{ RID: 1, Result: 1 }, { RID: 2, Result: 2 }] }, { Improvement: [{ RID: 2 }] }],
  ['a plan with something left to do', ProgramDirectorContentConfig, {
    Directors: [{ Alias: 'insomnia', Track: { PDTID: 4, Alias: 'course', ActionConfirmed: 0, Options: [{ Value: 0, PrimaryAction: 1 }] } }],
  }, {
    OnboardComplete: false,
    Directors: [{ ParentAlias: 'course', Track: { PTDID: 4, SelectedOption: { Value: 0 }, PrimaryAction: { Value: 0 } } }],
  }],
  ['a day that is done', ProgramDirectorDailyContentConfig, { Directors: [{ Status: 2, Alias: 'walk' }] }, {
    OnboardComplete: true,
    Directors: [{ ActionConfirmed: true, ParentAlias: 'walk' }],
  }],
])('%s', (_what, Config, record, expected) => expect(filled(Config, record)).toMatchObject(expected));

describe('a check-in', () => {
  afterEach(() => vi.useRealTimers());

  const SATURDAY = new Date(2024, 2, 2);
  const WEDNESDAY = new Date(2024, 2, 6);
  it.each([
    ['proposes a day off and eight hours at the weekend', SATURDAY, { MinutesAsleep: 390 }, [480, 8, 1, 1]],
    ['keeps the kind of another day', WEDNESDAY, { DayType: 0 }, [480, 8, 0, 1]],
    ['keeps what a tracker measured', WEDNESDAY, { SleepDataSource: 1, MinutesAsleep: 390 }, [390, 6, 0, 1]],
    ['keeps what was recorded', SATURDAY, { UserSet: true, MinutesAsleep: 435, GoalOutcome: 0 }, [435, 7, 0, 0]],
  ])('%s', (_what, now, record, expected) => {
    vi.useFakeTimers({ now, toFake: ['Date'] });
    const checkin = filled(CheckinContentConfig, record);
    const { MinutesAsleep, MinutesAsleepDuration, DayType, GoalOutcome } = checkin;
    expect([MinutesAsleep, MinutesAsleepDuration.Hours, DayType, GoalOutcome]).toEqual(expected);
  });
});

it('takes a thought apart into letters that have never been there', () => {
  const first = CharacterIdCounter.ID;
  new ThoughtDestroyerContentConfig();
  const [one, gap, two] = filled(ThoughtDestroyerContentConfig, { Thought: 'a  b' }).ThoughtBody;
  const letters = [one, gap, two].flatMap(({ WordBody }) => WordBody);
  expect(letters.map(({ Char, Space }) => [Char, Space])).toEqual([['a', false], ['.', true], ['.', true], ['b', false], ['.', true]]);
  expect(letters.map(({ Id }) => Id - first)).toEqual([0, 1, 2, 3, 4]);
  expect(letters.every(({ Top }) => Math.abs(Top) >= 800)).toBe(true);
});

it('links a routine to the activities on offer, and adds those that are the person’s own', () => {
  const planner = filled(RoutinePlannerContentConfig, {
    GetUpTimeFormat: '7:00AM',
    Activities: [{ RPAID: 5, Alias: 'read', DefaultTime: 15 }, { RPAID: 6, Alias: 'bath', DefaultTime: 20 }],
    SelectedActivities: [
      { RPAID: 5, TimeValue: '25' },
      { RPAID: 0, TimeValue: 10, CustomTitle: 'Feed the cat', CustomAlias: 'cat', DefaultTime: 5 },
      { RPAID: 99, TimeValue: 10 },
    ],
  });
  expect(planner.CheckinTimeFormat).toBe('7:00AM');
  expect(planner.Activities).toMatchObject([
    { Alias: 'read', TimeValue: 25, Selected: true },
    { Alias: 'bath', TimeValue: 20, Selected: false },
    { Id: 0, Alias: 'cat', Title: 'Feed the cat', TimeValue: 5, TimeRecommendation: '10mins', Selected: true },
  ]);
  expect(planner.SelectedActivities.map(({ Activity }) => Activity.Alias)).toEqual(['read', 'cat']);
});
