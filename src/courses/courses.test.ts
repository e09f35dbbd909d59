import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { genericFailure } from '../core/api/api-response';
import { ApiService } from '../core/api/api.service';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { DialogsService } from '../shared/alert-dialog/dialogs.service';
import { provideApp } from '../testing/providers';
import { LearningListComponent } from '../library/learning-list/learning-list.component';
import { LearningRoutes } from '../library/learning.module';
import { LearningService } from '../library/learning.service';
import { ProgramLandingDetailComponent } from './program-landing-detail/program-landing-detail.component';
import { ProgramLandingRoutes } from './program-landing.module';
import { ProgramLandingOverviewComponent } from './program-landing-overview/program-landing-overview.component';
import { ProgramLandingService } from './program-landing.service';

const program = (PID: number, ProgramLength: number, ProgramProgress: number) => ({ PID, ProgramLength, ProgramProgress });
const section = (Alias: string, ...items: string[]) => ({ Alias, SectionItemsData: items.map((item) => ({ Alias: item })) });

describe('the courses and the library', () => {
  let context: ContextService;
  let router: Router;
  let harness: RouterTestingHarness;
  /** What the server answers, by the name of the call, and what it was asked. */
  let answers: Record<string, unknown>;
  let asked: [name: string, body: unknown][];
  let tracked: unknown[][];

  beforeEach(async () => {
    TestBed.configureTestingModule({
      providers: provideApp([...LearningRoutes, ...ProgramLandingRoutes, { path: '**', children: [] }]),
    });
    answers = {
      GetLearningCategories: [{ Title: 'For you', Alias: 'for-you', Recommendation: 1 }, { Title: 'Naps', Alias: 'naps' }],
      GetLearningModules: [{ Path: 'short-nap', Category: 'naps', Enabled: 1, Status: 2 }],
      CompleteLesson: null,
    };
    asked = [];
    vi.spyOn(ApiService.prototype, 'Call').mockImplementation(async (path, _method, body) => {
      const name = path.split('/')[1];
      asked.push([name, body]);
      return name in answers ? { ...genericFailure(), Succeeded: true, Data: answers[name] as any } : genericFailure();
    });
    context = TestBed.inject(ContextService);
    context.user = new User();
    context.installation = Object.assign(new Installation(), { CID: 7, Alias: 'harbour' });
    tracked = [];
    vi.spyOn(context, 'track').mockImplementation((...event) => void tracked.push(event));
    router = TestBed.inject(Router);
    harness = await RouterTestingHarness.create();
  });
  afterEach(() => vi.restoreAllMocks());

  async function open<T>(address: string, Page: Type<T>): Promise<T> {
    await harness.navigateByUrl(address);
    return harness.fixture.debugElement.query(By.directive(Page)).componentInstance;
  }

  const isAt = (address: string) => vi.waitFor(() => expect(router.url).toBe(address));

  it.each([
    ['for people who work shifts', 1, 3, '11/24', '45.83'],
    ['for those who never said whether they do', undefined, 3, '11/24', '45.83'],
    ['without the course on shifts for others', 0, 2, '11/18', '61.11'],
  ])('add up the progress %s', async (_who, ShiftWorker, categories, text, width) => {
    answers['GetPrograms'] = [
      { PTID: 1, Programs: [program(6, 10, 5)] },
      { PTID: 2, Programs: [program(7, 8, 6)] },
      { PTID: 3, Programs: [program(16, 6, 0)] },
    ];
    context.user!.UserData.ShiftWorker = ShiftWorker;
    const page = await open('courses', ProgramLandingOverviewComponent);
    await vi.waitFor(() => expect(page.isLoading()).toBe(false));
    harness.detectChanges();
    expect(harness.routeNativeElement!.textContent).toContain(`Course progress: ${text}`);
    expect(page.getCourseProgress().width).toContain(width);
    expect(harness.routeNativeElement!.querySelectorAll('.group').length).toBe(categories + 1);
  });

  it('search for whatever is typed, and try again after a failure', async () => {
    const page = await open('courses', ProgramLandingOverviewComponent);
    await vi.waitFor(() => expect(page.isError()).toBe(true));
    answers['GetPrograms'] = [];
    page.onClickRetry();
    await vi.waitFor(() => expect(page.isLoading()).toBe(false));
    expect([page.isError(), page.getCourseProgress().width]).toEqual([false, '0%']);
    context.requestSearch();
    expect(page.isSearch()).toBe(true);
    page.SearchPrograms = 'and/or (naps)';
    page.onClickSearch();
    await isAt('/courses/search/and%2For%20%28naps%29');
    expect(context.isPanelMoving()).toBe(false);
  });

  it.each([
    ['begins at once when it is all', [section('all', 'one')], '/program/calm/all/one/start', 'courses', 0],
    ['waits to be chosen', [section('a', 'one'), section('b', 'two')], '/courses/detail/calm', '', 1],
  ])('a lesson of a course %s', async (_name, Sections, address, back, events) => {
    answers['GetProgramSummary'] = { Alias: 'calm', Sections };
    await open('courses/detail/calm', ProgramLandingDetailComponent);
    await isAt(address);
    expect([context.getBackRoute(''), tracked.length]).toEqual([back || 'platform', events]);
    expect(asked).toEqual([['GetProgramSummary', { Program: 'calm', CID: 7 }]]);
  });

  it('follow a link from one course to another', async () => {
    for (const Alias of ['calm', 'naps']) {
      answers['GetProgramSummary'] = { Alias, Sections: [] };
      const page = await open(`courses/detail/${Alias}`, ProgramLandingDetailComponent);
      await vi.waitFor(() => expect(page.Program?.Alias).toBe(Alias));
    }
  });

  it('keep the catalogue through a failure, and put the check-in before the days of a plan', async () => {
    const service = TestBed.inject(ProgramLandingService);
    answers['GetPrograms'] = [{ PTID: '4', Programs: [program(1, 1, 0)] }, {}];
    await service.GetPrograms();
    delete answers['GetPrograms'];
    await service.GetPrograms();
    expect(service.Programs.map(({ PTID, Programs }) => [PTID, Programs.length])).toEqual([[4, 1], [0, 0]]);

    answers['GetProgramsDaily'] = { DailyNo: 3, Checkin: '1', Days: [{}, {}, {}] };
    const { Data } = await service.GetProgramsDaily();
    expect(Data.Days.map(({ CheckinAction, Expanded }) => [CheckinAction, Expanded])).toEqual([
      [true, true],
      [false, true],
      [false, false],
      [false, false],
    ]);
    answers['GetProgramsDaily'] = { Checkin: 2 };
    expect((await service.GetProgramsDaily()).Data).toMatchObject({ Days: [], Checkin: false });
  });

  describe('lists lessons', () => {
    beforeEach(() => TestBed.inject(LearningService).GetLearningCategories());

    it.each([
      ['of a category', 'naps', 'Naps', [false, 'naps', '']],
      ['that are recommended', 'recommendations', 'For you', [true, '', '']],
      ['that a search found', 'search/and%2For', 'Search: and/or', [false, '', 'and/or']],
      ['of a search for nothing', 'search', 'Search: ', [false, '', '']],
    ])('%s, and opens them in the program of their category', async (_name, address, title, request) => {
      const page = await open(`library/category/${address}`, LearningListComponent);
      await vi.waitFor(() => expect(page.isLoadingLearning()).toBe(false));
      const [Recommended, Category, Search] = request;
      expect(asked.at(-1)).toEqual(['GetLearningModules', { CID: 7, Recommended, Category, Search }]);
      expect(page.getTitle()).toBe(title);
      expect(tracked.length).toBe(1);
      page.onClickModule(page.courses[0]);
      await isAt('/program/naps/naps/short-nap/start');
      expect(context.getBackRoute()).toBe(`/library/category/${address}`);
    });

    it('anew for another search on the same page, and says when there are none', async () => {
      const page = await open('library/category/search/nap', LearningListComponent);
      await vi.waitFor(() => expect(page.isLoadingLearning()).toBe(false));
      delete answers['GetLearningModules'];
      page.SearchLearning = '100%';
      page.onClickSearch();
      await isAt('/library/category/search/100%25');
      await vi.waitFor(() => expect([page.isLoadingLearning(), page.getTitle()]).toEqual([false, 'Search: 100%']));
      harness.detectChanges();
      expect(harness.routeNativeElement!.textContent).toContain('No Learning Resources could be found.');
      const count = asked.length;
      document.dispatchEvent(new KeyboardEvent('keypress', { key: 'Enter' }));
      expect(asked.length).toBe(count + 1);
    });
  });

  it('go back to where the library was opened once a lesson is finished, and tell when it could not be', async () => {
    const service = TestBed.inject(LearningService);
    const alert = vi.spyOn(TestBed.inject(DialogsService), 'alert').mockResolvedValue(true);
    await harness.navigateByUrl('library/complete/t0k3n');
    await isAt('/account/login');

    context.setInstallationCookie();
    service.setLearningOrigin('results/report');
    service.setLearningOriginCookie();
    await harness.navigateByUrl('library/complete/t0k%2F3n');
    await isAt('/results/report');
    expect([asked, service.bFromComplete]).toEqual([[['CompleteLesson', { Token: 't0k/3n' }]], true]);

    delete answers['CompleteLesson'];
    await harness.navigateByUrl('library/complete/old');
    await vi.waitFor(() => expect(alert).toHaveBeenCalledWith(genericFailure().ErrorMessage));
    expect(router.url).toBe('/library/complete/old');
  });
});
