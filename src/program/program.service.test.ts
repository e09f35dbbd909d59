import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ApiEndpoints } from '../core/api/api-session';
import { ContextService } from '../core/services/context.service';
import { callSampleProgram } from '../testing/sample-program';
import { SectionItemContent } from './models/program';
import { ProgramSummary } from './models/program-summary';
import { ProgramService } from './program.service';

const SECTIONS = [
  { Alias: 'start', Title: 'Start', SectionItemsData: [{ ContentId: 1, CompletedContent: 1, Alias: 'hello' }] },
  {
    Alias: 'habits',
    Title: 'Habits',
    SectionItemsData: [
      { ContentId: 2, CompletedContent: '1', Alias: 'coffee' },
      { ContentId: 3, CompletedContent: 1, Alias: 'light' },
    ],
  },
];

it('sums up a program by how far the person has got', () => {
  const summary = new ProgramSummary();
  summary.populate({ ContentId: '2', Sections: SECTIONS, MediaBGColor: 'ff8800' });
  expect(summary).toMatchObject({
    CurrentSectionAlias: 'habits',
    CurrentSectionTitle: 'Habits',
    CurrentItemAlias: 'coffee',
    CurrentItemComplete: true,
    MediaBGSecondaryColor: 'rgba(255,136,0,0.3)',
  });
  expect(summary.Sections[1].SectionItemsData[1]).toMatchObject({ ActiveContent: false, CompletedContent: false });

  const closed = new ProgramSummary();
  closed.populate({ ContentId: 2, Sections: '0' });
  expect(closed).toMatchObject({ Sections: [], CurrentSectionAlias: '' });
});

describe('ProgramService', () => {
  const context = {
    CID: 7,
    track: vi.fn(),
    badgesEarnedDetected: vi.fn(),
    statusChangeDetected: vi.fn(),
  };
  let service: ProgramService;
  let http: HttpTestingController;

  beforeEach(() => {
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: ContextService, useValue: context },
      ],
    });
    service = TestBed.inject(ProgramService);
    http = TestBed.inject(HttpTestingController);
    Object.assign(ApiEndpoints, { API_1: '/1/', API_2: '/2/' });
  });

  it('reports a challenge that was joined, and only then', async () => {
    for (const Succeeded of [false, true]) {
      expect(context.track).not.toHaveBeenCalled();
      const pending = service.joinChallenge(4, 'Early birds');
      http.expectOne('/2/challenges/join').flush(JSON.stringify({ Succeeded }));
      await pending;
    }
    const properties = { Id: 4, Title: 'Early birds' };
    expect(context.track).toHaveBeenCalledExactlyOnceWith('Join Challenge', 'Goals', 'submit', 1, properties);
  });

  it('passes on every points status, also one that stayed the same', async () => {
    const VelnoraStatus = { Points: 10, Level: 1, NextStatus: null, Title: 'Bronze' };
    for (let time = 0; time < 2; time++) {
      const pending = service.getChallenges();
      http.expectOne('/2/challenges/available').flush(JSON.stringify({ Succeeded: true, VelnoraStatus }));
      await pending;
    }
    expect(context.statusChangeDetected).toHaveBeenCalledTimes(2);
  });

  it('logs a past day by its date', () => {
    void service.updateDailyLog(3, new Date(2024, 2, 2), true, '', '');
    const { body } = http.expectOne('/2/daily-logs/update').request;
    expect(JSON.parse(body)).toEqual({ goalId: 3, date: '2024-03-02', goalResponse: true, bedTime: '', wakeTime: '' });
  });
});

describe('ProgramService plays', () => {
  let service: ProgramService;

  beforeEach(() => {
    const context = { CID: 7 };
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: ContextService, useValue: context }],
    });
    service = TestBed.inject(ProgramService);
    vi.spyOn(service, 'Call').mockImplementation(callSampleProgram);
  });

  async function open(section: string, item: string, content: string): Promise<void> {
    await service.GetProgram('nights');
    service.setProgramSection(section);
    await service.GetProgramSectionItem(item);
    await service.GetProgramSectionItemContent(content);
  }

  it.each([
    // where the person is, where next leads, and back
    ['a/first/hello', 'program/nights/a/first/more/intro', ''],
    ['a/first/tip', 'program/nights/a/second', 'program/nights/a/first/more/intro'],
    ['a/second/end', 'program/nights/b/first', 'program/nights/a/second/hello/intro'],
    ['b/first/hello', '', ''],
    ['last/first/hello', '', ''],
    ['a/first/gone', '', ''],
  ])('from %s next leads to "%s" and back to "%s"', async (place, next, back) => {
    const [section, item, content] = place.split('/');
    await open(section, item, content);
    expect([service.nextStep(), service.backStep()]).toEqual([next, back]);
  });

  it('leads nowhere when the next item is not there', async () => {
    await open('a', 'first', 'tip');
    service.ProgramSectionItem!.NextItem = 99;
    expect(service.nextStep()).toBe('');
  });

  it('knows the address of a content once all of it is loaded', async () => {
    expect([service.getCurrentProgramSectionItemBaseURL(), service.getRouteProgramSection('a')]).toEqual(['', '']);
    await open('a', 'first', 'hello');
    expect(service.getCurrentProgramSectionItemBaseURL()).toBe('program/nights/a/first/hello/');
    expect(service.getRouteProgramSectionItemContent('x', 'tip', 'i', 's', 'p')).toBe('program/p/s/i/x/tip');
    service.setNextStep(3, '', 'Start');
    expect(service.NextStep).toEqual({ Id: 3, Title: 'Start' });
    service.ProgramSectionReset();
    expect([service.isProgramActive(), service.ProgramSectionItem, service.isNextStep()]).toEqual([true, null, false]);
  });

  it('drops a reply whose level has been left, or asked for again, meanwhile', async () => {
    await open('a', 'first', 'more');
    service.ProgramSectionItemContentReset();
    const late = service.GetProgramSectionItemContent('hello');
    service.ProgramSectionItemReset();
    await service.GetProgramSectionItem('second');
    expect((await late).Succeeded).toBe(true);
    const hello = service.getProgramSectionItemContent('hello');
    expect([service.ProgramSectionItemContent, hello?.ConfigData]).toEqual([null, null]);

    const items = ['first', 'second'].map((alias) => service.GetProgramSectionItem(alias));
    await Promise.all(items);
    expect(service.ProgramSectionItem?.Alias).toBe('second');

    const left = service.GetProgram('nights');
    service.ProgramReset();
    await left;
    expect(service.Program).toBeNull();
  });

  it('sets the pickers of quizzes and check-ins', async () => {
    const answer = async (Type: string, ConfigData: object): Promise<any> => {
      await open('a', 'first', 'hello');
      const content = service.ProgramSectionItem!.SectionItemsContentData[0] as SectionItemContent;
      content.Type = Type;
      vi.mocked(service.Call).mockResolvedValueOnce({ Succeeded: true, Data: { ConfigData } } as any);
      await service.GetProgramSectionItemContent('hello');
      return content.ConfigData;
    };
    const fields = [{ Type: 'TIME_DURATION', DefaultValue: '450' }, { Type: 'TIME_PICKER', FieldValue: '07:05PM' }];
    const [duration, time] = (await answer('QUIZ', { Structure: fields })).Structure;
    expect([duration.FieldValue, duration.FieldData.Hours, duration.FieldData.Minutes]).toEqual([450, 7, 30]);
    expect([time.FieldValue, time.FieldData.Hours24]).toEqual(['7:05PM', 19]);

    const night = await answer('CHECKIN', { WakeTime: '', MinutesAwake: 45 });
    expect(night).toMatchObject({ BedTime: '10:30PM', WakeTime: '7:30AM', TimeAwakeDuration: { Hours: 0, Minutes: 45 } });
  });
});
