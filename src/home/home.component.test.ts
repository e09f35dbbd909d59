import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import dayjs from 'dayjs';
import { genericFailure } from '../core/api/api-response';
import { OfferTypes } from '../core/constants/enums';
import { LocalNotificationIds } from '../core/constants/notification-ids';
import { today } from '../core/dates';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { HomeAction } from '../director/actions/home-action';
import { ProgramService } from '../program/program.service';
import { provideApp } from '../testing/providers';
import { HomeComponent } from './home.component';

const EMPTY = { Actions: [], ActionsComplete: [], Courses: [], HighRisk: [] };
const reply = (Data: unknown) => ({ ...genericFailure(), Succeeded: true, Data });

describe('HomeComponent', () => {
  let context: ContextService;
  let opened: string[];

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { Onboarded: true, Questionnaire: true, ProgramDay: 5 });
    context.installation = Object.assign(new Installation(), { OfferType: OfferTypes.CORPORATE });
    vi.spyOn(context, 'GetUserHomeScreen').mockResolvedValue(reply(EMPTY));
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (address) => !!opened.push(`${address}`));
    vi.spyOn(HomeComponent.prototype, 'onTransition').mockImplementation((_forward, address) => void opened.push(address));
  });
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  async function open(): Promise<ComponentFixture<HomeComponent>> {
    const fixture = TestBed.createComponent(HomeComponent);
    fixture.detectChanges();
    await vi.waitFor(() => expect(opened.length || fixture.componentInstance.bReady).toBeTruthy());
    return fixture;
  }

  it('asks after the goal on the day after the first one, when it stayed open over night', async () => {
    vi.spyOn(context, 'GetUserHomeScreen').mockResolvedValue(reply({ ...EMPTY, Goal: { Prompt: 'did you?', Notification: 1 } }));
    Object.assign(context.user!, { ProgramDay: 1, DailyLogComplete: true });
    const { componentInstance: home } = await open();
    expect(home.isGoalLoggingNeeded()).toBe(false);
    context.beginDay();
    vi.spyOn(context, 'GetContext').mockImplementation(async () => {
      Object.assign(context.user!, { ProgramDay: 2 });
      return reply({ User: {} });
    });
    await context.renewContext(true);
    await vi.waitFor(() => expect(context.GetUserHomeScreen).toHaveBeenCalledTimes(2));
    await vi.waitFor(() => expect(home.isGoalLoggingNeeded()).toBe(true));
  });

  it('reminds nobody of the first steps that were done on another phone', async () => {
    const clear = vi.spyOn(TestBed.inject(NotificationsLocalService), 'clearNotification');
    await open();
    const { INCOMPLETE_ASSESSMENT, INCOMPLETE_REPORT, INCOMPLETE_GOAL, ASSESSMENT_REMINDER } = LocalNotificationIds;
    expect(clear.mock.calls.flat()).toEqual([INCOMPLETE_ASSESSMENT, INCOMPLETE_REPORT, INCOMPLETE_GOAL, ASSESSMENT_REMINDER]);
  });

  it.each([
    ['a visitor', () => (context.user = null), 'account/landing'],
    ['somebody at high risk', () => (context.ForceHighRisk = true), 'onboard/high-risk-mode'],
    [
      'somebody whom the reassessment found at high risk',
      () => (context.ForceHighRisk = context.ReassessActive = true),
      'onboard/high-risk-mode-reassessment',
    ],
    ['somebody without an assessment', () => (context.user!.Questionnaire = false), 'platform'],
    ['somebody at the end of the program', () => (context.user!.ProgramDay = 21), 'closure'],
    ['somebody a day before it', () => (context.user!.ProgramDay = 20), undefined],
    [
      'somebody who was asked for it today',
      () => {
        context.user!.ProgramDay = 21;
        localStorage.setItem('CLOSURE_ASKED', today());
      },
      undefined,
    ],
    [
      'somebody whose answers at its end were lost',
      () => {
        Object.assign(context.user!, { ProgramDay: 21, CompleteUser: true });
        localStorage.setItem('UNSENT_ANSWERS', '{"closure":[]}');
      },
      'closure',
    ],
    [
      'somebody with a claim',
      () => {
        context.user!.ProgramDay = 40;
        context.installation!.OfferType = OfferTypes.ONCLAIM;
      },
      undefined,
    ],
  ])('sends %s where they belong', async (_who, prepare, address) => {
    prepare();
    await open();
    expect(opened[0]).toBe(address);
  });

  it('greets anew when the part of the day changes', async () => {
    vi.useFakeTimers({ now: new Date(2024, 2, 4, 4, 58, 42), toFake: ['Date', 'setTimeout', 'clearTimeout'] });
    const fixture = TestBed.createComponent(HomeComponent);
    fixture.detectChanges();
    await vi.advanceTimersByTimeAsync(17_000 + 60_000);
    expect(fixture.componentInstance.HomeMenu?.Greeting).toBe('Good night');
    await vi.advanceTimersByTimeAsync(1_000);
    expect(fixture.componentInstance.HomeMenu?.Greeting).toBe('Good morning');
    fixture.destroy();
  });

  it('is no longer busy once a followed action was reported, even when the page has gone', async () => {
    const page = await open();
    let answer!: (value: ReturnType<typeof genericFailure>) => void;
    vi.spyOn(context, 'SetUserAction').mockReturnValue(new Promise((resolve) => (answer = resolve)));
    context.setPanelMoving(false);
    const action = Object.assign(new HomeAction(), { ActionId: 3, ActionURL: 'sleep-diary', Closure: true });
    const followed = page.componentInstance.onClickActionLink(action);
    expect(context.SetUserAction).toHaveBeenCalledWith(3, 2);
    expect([context.Processing, context.isDisableNavigation()]).toEqual([true, true]);
    page.destroy();
    answer(reply(null));
    await followed;
    expect([context.Processing, context.isDisableNavigation(), opened]).toEqual([false, false, []]);
  });

  it('keeps a joined challenge under the name that the waiting screen reads', async () => {
    const programs = TestBed.inject(ProgramService);
    vi.spyOn(programs, 'getChallenges').mockResolvedValue(reply(null));
    vi.spyOn(programs, 'joinChallenge').mockResolvedValue(reply(null));
    const page = await open();
    const tomorrow = dayjs().add(1, 'day').format('YYYY-MM-DD');
    await page.componentInstance.onClickJoinChallenge({ Id: 1, Title: 'Early birds', startDate: tomorrow });
    expect(context.user?.Challenge).toMatchObject({ Id: 1, StartDate: tomorrow });
    expect(opened).toEqual(['embargo']);
  });

  it('leaves no way into the World Sleep Day challenge behind when the sign-out is refused', async () => {
    const { componentInstance: page } = await open();
    context.setPanelMoving(false);
    vi.spyOn(context, 'Logout').mockResolvedValue({ ...genericFailure(), ErrorMessage: 'Not now.' });
    await page.onWSDActivate();
    expect([localStorage.getItem('WSD_PATHWAY'), context.ErrorReport, opened]).toEqual([null, 'Not now.', []]);
  });

  it.each([
    [42, '6 weeks'],
    [10, '1 week'],
    [6, '6 days'],
    [1, '1 day'],
    [0, '0 days'],
  ])('writes %i days as %s', async (days, text) => {
    context.installation!.ReassessmentTimeframe = days;
    expect((await open()).componentInstance.getReassessmentTimeframe()).toBe(text);
  });
});
