import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { genericFailure } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { TimeService } from '../../core/services/time.service';
import { provideApp } from '../../testing/providers';
import { succeeded } from '../../testing/sample-program';
import { CheckinContentConfig } from '../models/check-in';
import { Program, ProgramSection, SectionItem } from '../models/program';
import { setCheckinPickers } from '../pickers';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramService } from '../program.service';
import { CheckinReportComponent } from '../reports/checkin-report/checkin-report.component';
import { CheckinService } from './checkin.service';
import { CheckinComponent } from './daily-log/checkin.component';
import { CheckinGoalComponent } from './goal/checkin-goal.component';
import { CheckinSecondaryInfoComponent } from './secondary-info/checkin-secondary-info.component';
import { CheckinSleepDetailComponent } from './sleep-detail/checkin-sleep-detail.component';

const refused = (ErrorCode: number, ErrorMessage: string) => ({ ...genericFailure(), ErrorCode, ErrorMessage });
const night = { BedTime: '10:30PM', WakeTime: '6:30AM', MinutesAwake: 30, Mood: 7 };
const asked = { Id: 3, AutoCompute: 0 };
const automatic = { Id: 1, AutoCompute: 1 };

describe('a check-in within a program', () => {
  let context: ContextService;
  let programs: ProgramService;
  let service: CheckinService;
  let checkin: CheckinContentConfig;
  /** The routes that pages slid to, from the item on. */
  let left: string[];

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    context.user = new User();
    vi.spyOn(context, 'track').mockReturnValue();
    programs = TestBed.inject(ProgramService);
    service = TestBed.inject(CheckinService);
    left = [];
    vi.spyOn(ProgramContentPageBase.prototype, 'onTransition').mockImplementation((_, route) => {
      left.push(route.replace('program/p/s/i/', ''));
    });
  });
  afterEach(() => vi.restoreAllMocks());

  /** Opens one of the item's contents, a check-in with its report and an end, on a page. */
  function open<T extends ProgramContentPageBase>(Page: Type<T>, config: object = night, at = 0): T {
    programs.Program = Object.assign(new Program(), { PID: 4, Alias: 'p' });
    programs.ProgramSection = Object.assign(new ProgramSection(), { Alias: 's' });
    programs.ProgramSectionItem = new SectionItem();
    programs.ProgramSectionItem.populate({
      Alias: 'i',
      SectionItemsContentData: ['CHECKIN', 'CHECKIN_REPORT', 'COMPLETE'].map((type) => ({ Type: type, Alias: type, ContentAlias: 'x' })),
    });
    const content = programs.ProgramSectionItem.SectionItemsContentData[at];
    content.populateConfigData({ ConfigData: config });
    if (at === 0) setCheckinPickers((checkin = content.ConfigData), TestBed.inject(TimeService));
    programs.ProgramSectionItemContent = content;
    const fixture = TestBed.createComponent(Page);
    fixture.autoDetectChanges();
    return fixture.componentInstance;
  }

  it('begins anew on another day', () => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    open(CheckinSecondaryInfoComponent);
    context.beginDay();
    expect([navigate.mock.calls[0][0], programs.Program]).toEqual(['program/p/s/i/start', null]);
  });

  const wearableText = 'You need to either sync your FITBIT or enter your time asleep manually.';

  it.each<[string, Type<ProgramContentPageBase>, object, string, string, number]>([
    // what the check-in is, on which page, where next leads, what the person is told, and how often it is sent
    ['a night', CheckinSleepDetailComponent, {}, 'CHECKIN/checkin/sleep-info', '', 0],
    ['a night without sleep', CheckinSleepDetailComponent, { MinutesAwake: 480 }, '', 'you are never asleep', 0],
    ['a night that the tracker has yet to tell', CheckinSleepDetailComponent, { SleepDataSource: 1 }, '', wearableText, 0],
    ['a night that was sent', CheckinSleepDetailComponent, { UserSet: 1, SleepDataSource: 1 }, 'CHECKIN_REPORT/x', '', 0],
    ['no goal', CheckinSecondaryInfoComponent, {}, 'CHECKIN/checkin/read-only', '', 1],
    ['a goal that follows from the night', CheckinSecondaryInfoComponent, { GoalSelection: automatic }, 'CHECKIN/checkin/read-only', '', 1],
    ['a goal to be asked for', CheckinSecondaryInfoComponent, { GoalSelection: asked }, 'CHECKIN/checkin/goal', '', 0],
    ['no figures from the tracker', CheckinSecondaryInfoComponent, { SleepDataSource: 1 }, '', wearableText, 0],
    ['an answer about the goal', CheckinGoalComponent, { GoalSelection: asked }, 'CHECKIN/checkin/read-only', '', 1],
  ])('with %s', async (_what, Page, config, route, error, sent) => {
    const submit = vi.spyOn(service, 'Call').mockResolvedValue(succeeded(null));
    open(Page, { ...night, ...config }).onNextStep();
    await vi.waitFor(() => expect(left.join()).toBe(route));
    expect(context.ErrorReport).toContain(error);
    expect(submit).toHaveBeenCalledTimes(sent);
    expect([checkin.Loading, context.isPanelMoving()]).toEqual([false, false]);
  });

  it('leads back to where the person comes from', () => {
    context.setBackRoute('courses/detail/p');
    open(CheckinSleepDetailComponent).onBackStep();
    expect(left).toEqual(['courses/detail/p']);
  });

  it('stays with its answers when it is refused, goes on when the night is known, and waits for nobody who has left', async () => {
    const page = open(CheckinSecondaryInfoComponent);
    const call = vi.spyOn(service, 'Call').mockResolvedValueOnce(refused(1, 'No network.'));
    await page.submitCheckin();
    expect([context.ErrorReport, left, checkin.Loading, checkin.UserSet, checkin.Mood]).toEqual(['No network.', [], false, false, 7]);
    call.mockResolvedValueOnce(refused(14, 'We know.'));
    await page.submitCheckin();
    expect([context.ErrorReport, left]).toEqual(['We know.', ['CHECKIN_REPORT/x']]);

    call.mockResolvedValueOnce(refused(1, 'Too late.'));
    const sending = page.submitCheckin();
    page.ngOnDestroy();
    await sending;
    expect([context.ErrorReport, left.length, checkin.Loading, context.isPanelMoving()]).toEqual(['Too late.', 1, false, false]);
  });

  it('sends the figures of the night, also when nobody saw them, and learns what became of the goal', async () => {
    open(CheckinSecondaryInfoComponent, { ...night, Goal: 1, GoalSelection: automatic });
    const call = vi.spyOn(service, 'Call').mockResolvedValue(succeeded({ GoalOutcome: 0, DailyLogComplete: true }));
    await service.SubmitCheckin();
    const [[path, , body]] = call.mock.calls;
    expect(path).toBe('ProgramCheckinAPI/SubmitCheckin');
    expect(Object.entries(body as object).slice(0, -1)).toEqual(
      Object.entries({
        PID: 4,
        CID: undefined,
        MinutesInBed: 480,
        MinutesAwake: 30,
        MinutesAsleep: 450,
        SleepEfficiency: 93.75,
        BedTime: '10:30PM',
        WakeTime: '6:30AM',
        SleepDataSource: 0,
        SleepQuality: 0,
        Mood: 7,
        Energy: 0,
        Focus: 0,
        Goal: 1,
        GoalOutcome: 1,
      }),
    );
    expect([checkin.UserSet, checkin.GoalOutcome, context.user?.DailyLogComplete]).toEqual([true, 0, true]);
  });

  it('takes the night of the day that it is here from the tracker', async () => {
    vi.useFakeTimers({ now: new Date('2024-03-14T21:30:00Z'), toFake: ['Date'] });
    vi.spyOn(Date.prototype, 'getDate').mockReturnValue(15);
    open(CheckinSleepDetailComponent, { ...night, SleepDataSource: 1 });
    const on = (dateOfSleep: string, timeAwake: string) => ({ dateOfSleep, timeAwake, bedTime: '11:05PM', getUpTime: '7:00AM' });
    const call = vi.spyOn(service, 'Call').mockResolvedValueOnce(succeeded({ SleepDates: [on('2024-03-14', '1')] }));
    expect([(await service.SyncWearable()).Succeeded, checkin.BedTime, checkin.WearableValid]).toEqual([false, '10:30PM', false]);
    expect(call.mock.calls[0][2]).toEqual({ CID: undefined, DateTo: '2024-03-15', DateFrom: '2024-03-15' });

    const nights = [on('2024-03-14', '1'), on('2024-03-15', '47'), on('2024-03-15', '3')];
    call.mockResolvedValueOnce(succeeded({ SleepDates: nights }));
    expect((await service.SyncWearable()).Succeeded).toBe(true);
    expect(checkin).toMatchObject({ MinutesAwake: 47, WearableValid: true, BedTimePicker: { Hours24: 23, Minutes: 5 } });
    vi.useRealTimers();
  });

  it('is not offered again once its report was seen', () => {
    const contents = () => programs.ProgramSectionItem!.SectionItemsContentData.map(({ Type }) => Type);
    const page = open(CheckinReportComponent, {}, 1);
    expect([contents(), programs.NextStep?.Title]).toEqual([['CHECKIN_REPORT', 'COMPLETE'], 'Next']);
    programs.ProgramSectionItem!.SectionItemsContentData.pop();
    page.onReady();
    page.onNextStep();
    expect([contents(), programs.NextStep, left]).toEqual([['CHECKIN_REPORT'], null, []]);
  });

  describe('the log of the day', () => {
    it('asks nobody who has no goal', async () => {
      vi.spyOn(programs, 'getCurrentGoal').mockResolvedValue(succeeded(null));
      const page = open(CheckinComponent);
      await vi.waitFor(() => expect(page.processing).toBe(false));
      expect([page.isGoalSet(), vi.mocked(context.track).mock.calls]).toEqual([false, []]);
    });

    it('asks again on the next day where it was left open', async () => {
      vi.spyOn(programs, 'getCurrentGoal').mockResolvedValue(succeeded({ Id: 3, Prompt: 'Done?' }));
      context.user!.DailyLogComplete = true;
      const page = open(CheckinComponent);
      expect([page.isDailyLogComplete(), page.isGoalSet()]).toEqual([true, false]);
      context.beginDay();
      await vi.waitFor(() => expect([page.isDailyLogComplete(), page.isGoalSet()]).toEqual([false, true]));
    });

    it('keeps the times on the dial when it could not be sent', async () => {
      vi.spyOn(programs, 'getCurrentGoal').mockResolvedValue(succeeded({ Id: 3, Prompt: 'Done?' }));
      const send = vi.spyOn(programs, 'createDailyLog').mockResolvedValueOnce(refused(4, 'Not this.'));
      const page = open(CheckinComponent);
      await vi.waitFor(() => expect(page.processing).toBe(false));
      Object.assign(page, { startTime: '11:15PM', endTime: '6:45AM', diff: '7.5' });
      const answer = async (name: string) => {
        await vi.waitFor(() => expect(document.querySelector('.answers')).not.toBeNull());
        [...document.querySelectorAll('button')].find((button) => button.textContent.trim() === name)!.click();
      };
      await answer('Not today');
      const dial = () => [...document.querySelectorAll('round-ui [role=slider]')].map((hand) => hand.getAttribute('aria-valuetext'));
      await vi.waitFor(() => expect(dial()).toEqual(['11:15 PM', '6:45 AM']));
      page.onNextStep();
      expect([context.ErrorReport, left]).toEqual(['', []]);

      send.mockResolvedValueOnce(succeeded(true));
      await answer('Yes!');
      await vi.waitFor(() => expect(left).toEqual(['home']));
      expect(send).toHaveBeenLastCalledWith(true, '11:15PM', '6:45AM');
      expect(page.isDailyLogComplete()).toBe(true);
    });
  });
});
