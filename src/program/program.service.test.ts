import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ApiEndpoints } from '../core/api/api-session';
import { ContextService } from '../core/services/context.service';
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
    installation: { CID: 7 },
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
    vi.spyOn(console, 'log').mockReturnValue();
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
