import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { ApiResponse } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { provideApp } from '../../testing/providers';
import { ProgramDirectorDailyResolveComponent } from '../director-daily/program-director-daily-resolve.component';
import { ProgramDirectorDailySummaryComponent } from '../director-daily/program-director-daily-summary.component';
import { ProgramDirectorDailyService } from '../director-daily/program-director-daily.service';
import { ProgramDirectorContentConfig } from '../models/director';
import { ProgramDirectorDailyContentConfig } from '../models/director-daily';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramService } from '../program.service';
import { ProgramDirectorResolveTrackComponent } from './program-director-resolve-track.component';
import { ProgramDirectorSummaryComponent } from './program-director-summary.component';
import { ProgramDirectorTrackComponent } from './program-director-track/program-director-track.component';
import { ProgramDirectorService } from './program-director.service';

const BASE = 'program/p/s/i/c/';

describe('a plan inside a program', () => {
  /** Where the page went, by a slide or at once. */
  let routes: string[];
  let context: ContextService;

  beforeEach(() => {
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: provideApp() });
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  /** Opens a page with a content; its item holds nothing else. */
  async function open<T extends ProgramContentPageBase>(kind: Type<T>, plan: object, trackAlias = ''): Promise<T> {
    TestBed.overrideComponent(kind, { set: { template: '', imports: [] } });
    const paramMap = convertToParamMap({ trackAlias });
    TestBed.overrideProvider(ActivatedRoute, { useValue: { snapshot: { paramMap } } });
    context = TestBed.inject(ContextService);
    context.user = new User();
    context.setBackRoute('home');
    vi.spyOn(context, 'track').mockReturnValue();
    const programs = TestBed.inject(ProgramService);
    const content = { PSICID: 1, Alias: 'c', Type: 'PLAN', ConfigData: plan };
    Object.assign(programs, {
      Program: { Alias: 'p' },
      ProgramSection: { Alias: 's' },
      ProgramSectionItem: { Alias: 'i', SectionItemsContentData: [content] },
      ProgramSectionItemContent: content,
    });
    vi.spyOn(programs, 'getCurrentProgramSectionItemBaseURL').mockReturnValue(BASE);
    vi.spyOn(programs, 'nextStep').mockReturnValue(`program/p/s/i/next`);
    vi.spyOn(programs, 'backStep').mockReturnValue('');
    const fixture = TestBed.createComponent(kind);
    const page = fixture.componentInstance as any;
    routes = [];
    for (const way of ['onTransition', 'navigate']) {
      vi.spyOn(page, way).mockImplementation((...given: unknown[]) => void routes.push(String(way === 'navigate' ? given[0] : given[1])));
    }
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(1900);
    return page;
  }

  const contents = () => TestBed.inject(ProgramService).ProgramSectionItem!.SectionItemsContentData;
  const options = [{ Value: 4, PrimaryAction: 1, ConfirmAction: 1, TitleStatus: 'On it' }];
  function concerns(...confirmed: number[]): ProgramDirectorContentConfig {
    const plan = new ProgramDirectorContentConfig();
    const Directors = confirmed.map((ActionConfirmed, index) => {
      return { PDID: index + 1, Alias: `d${index + 1}`, Track: { PDTID: 7, Alias: 't', ActionConfirmed, ActionURL: 'home/tools', Options: options } };
    });
    plan.populate({ Directors });
    return plan;
  }
  function activities(...done: number[]): ProgramDirectorDailyContentConfig {
    const day = new ProgramDirectorDailyContentConfig();
    day.populate({ Directors: done.map((Status, index) => ({ Alias: `d${index + 1}`, Status, ActionURL: `do/${index + 1}` })) });
    return day;
  }

  function spyOnReminder() {
    const phone = NotificationsLocalService.prototype;
    return {
      remind: vi.spyOn(phone, 'programIncompleteNotification').mockReturnValue(),
      clear: vi.spyOn(phone, 'clearNotification').mockReturnValue(),
    };
  }

  it.each([
    ['nothing', [], 'program/p/s/i/next'],
    ['one concern', [0], `${BASE}program-director/track/d1`],
    ['nothing open', [1, 1], 'program/p/s/i/next'],
    ['something open', [1, 0], undefined],
  ])('leads on by itself when it holds %s', async (_what, confirmed, route) => {
    const page = await open(ProgramDirectorSummaryComponent, concerns(...confirmed));
    expect(routes).toEqual(route ? [route] : []);
    // Back from what follows must not lead on again.
    expect(contents()).toHaveLength(route?.endsWith('next') ? 0 : 1);
    if (!route) page.onNextStep();
    if (!route) expect(routes).toEqual([`${BASE}program-director/track/d2`]);
  });

  it.each([
    [[0], 'home'],
    [[0, 0], `${BASE}program-director/summary`],
  ])('has a way back from a track of %j', async (confirmed, route) => {
    const page = await open(ProgramDirectorTrackComponent, concerns(...confirmed), 'd1');
    page.onBackStep();
    expect(routes).toEqual([route]);
  });

  it('hands over to an action only when the decision was kept', async () => {
    const plan = concerns(0, 0);
    const page = await open(ProgramDirectorTrackComponent, plan, 'd1');
    const submit = vi.spyOn(TestBed.inject(ProgramDirectorService), 'SubmitStatus');
    submit.mockResolvedValueOnce({ Succeeded: false } as ApiResponse).mockResolvedValueOnce({ Succeeded: true } as ApiResponse);
    await page.onClickPrimary();
    expect([routes, page.bSubmitting, context.isPanelMoving()]).toEqual([[], false, false]);
    expect(context.ErrorReport).toMatch(/^There was an error setting your action/);
    expect(plan.Directors[0].Track!.ActionConfirmed).toBe(false);

    await page.onClickPrimary();
    expect(submit).toHaveBeenLastCalledWith(4, 7, 1, 1, 0);
    expect([routes, context.getBackRoute()]).toEqual([['home/tools'], `${BASE}program-director/resolve/track/d1`]);
    expect(TestBed.inject(ProgramDirectorService).BackPathRemember).toBe('home');
  });

  it('announces the next concern before it opens, and lets nobody tap meanwhile', async () => {
    const page = await open(ProgramDirectorResolveTrackComponent, concerns(1, 0), 'd1');
    expect([page.NextUp?.Alias, routes, context.isDisableNavigation()]).toEqual(['d2', [], true]);
    await vi.advanceTimersByTimeAsync(200);
    expect([routes, context.isDisableNavigation()]).toEqual([[`${BASE}program-director/track/d2`], false]);
  });

  it.each([
    // what is done, where the person comes from, where it leads, and whether the phone stops reminding of it
    [[0], 'd1', 'home', false],
    [[0, 0], 'd1', `${BASE}program-director-daily/summary`, false],
    [[1, 1], 'd2', 'program/p/s/i/next', true],
    [[1, 0], 'gone', `${BASE}program-director-daily/summary`, false],
  ])('leads from the activities %j at %s to %s', async (done, alias, route, isOver) => {
    const { clear } = spyOnReminder();
    await open(ProgramDirectorDailyResolveComponent, activities(...done), alias);
    expect(routes).toEqual([route]);
    expect(clear.mock.calls).toEqual(isOver ? [[12]] : []);
  });

  it.each([
    [[1, 0], 1, 0],
    [[1, 1], 0, 1],
    [[], 0, 0],
  ])('has the phone remind of the activities %j only as long as one is left', async (done, reminded, cleared) => {
    const { remind, clear } = spyOnReminder();
    await open(ProgramDirectorDailySummaryComponent, activities(...done));
    expect([remind.mock.calls.length, clear.mock.calls.length]).toEqual([reminded, cleared]);
  });

  it('shows the activities of the new day in a list that was open over night', async () => {
    const page = await open(ProgramDirectorDailySummaryComponent, activities(1, 0));
    const programs = TestBed.inject(ProgramService);
    vi.spyOn(programs, 'GetProgramSectionItemContent').mockImplementation(async () => {
      programs.ProgramSectionItemContent!.ConfigData = activities(0, 0);
      return { Succeeded: true } as ApiResponse;
    });
    const isDone = () => page.Steps.map(({ decision }) => !!decision);
    expect(isDone()).toEqual([true, false]);
    context.$newContext.emit(true);
    await vi.advanceTimersByTimeAsync(0);
    expect(isDone()).toEqual([false, false]);
  });

  it('opens the first activity that is not done, and comes back to the list from there', async () => {
    const page = await open(ProgramDirectorDailySummaryComponent, activities(1, 0, 0));
    const expectWay = () => {
      expect([routes, context.getBackRoute()]).toEqual([['do/2'], `${BASE}program-director-daily/resolve/day/d2`]);
      expect(TestBed.inject(ProgramDirectorDailyService).BackPathRemember).toBe('home');
    };
    page.onNextStep();
    expectWay();
    // Somebody who left the activity in another way finds the list by a reminder.
    routes = [];
    page.onNextStep();
    expectWay();
  });
});
