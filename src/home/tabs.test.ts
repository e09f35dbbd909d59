import { Type } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { genericFailure } from '../core/api/api-response';
import { GoalLog } from '../core/models/goal-log';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { ProgramSummary } from '../program/models/program-summary';
import { ProgramService } from '../program/program.service';
import { PageBase } from '../shared/page-base';
import { provideApp } from '../testing/providers';
import { HomeActionsComponent } from './actions/home-actions.component';
import { HomeChallengesComponent } from './challenges/home-challenges.component';
import { HomeEmbargoComponent } from './embargo/home-embargo.component';
import { HomeSleepResetComponent } from './sleep-reset/home-sleep-reset.component';
import { YouInviteComponent } from './you/you-invite.component';

const reply = (Data: unknown) => ({ ...genericFailure(), Succeeded: true, Data });
const failure = { ...genericFailure(), ErrorMessage: 'The server sleeps.' };

describe('the pages around home', () => {
  let context: ContextService;
  let opened: string[];

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideApp() });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { Onboarded: true, Questionnaire: true, ProgramDay: 5 });
    context.installation = new Installation();
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (address) => !!opened.push(`${address}`));
    vi.spyOn(PageBase.prototype, 'onTransition').mockImplementation((_forward, address) => void opened.push(address));
  });
  afterEach(() => vi.restoreAllMocks());

  async function open<T>(page: Type<T>): Promise<ComponentFixture<T>> {
    const fixture = TestBed.createComponent(page);
    fixture.detectChanges();
    await new Promise((resolve) => setTimeout(resolve));
    fixture.detectChanges();
    return fixture;
  }

  it('show a goal that was logged elsewhere at once, and try again after a failure', async () => {
    const screen = vi.spyOn(context, 'GetUserChallengesScreen').mockResolvedValueOnce(failure);
    screen.mockResolvedValue(reply({ Goal: { Title: 'Wind down', Alias: 'wind-down' }, Goals: [] }));
    const page = await open(HomeChallengesComponent);
    expect(page.nativeElement.textContent).toContain('There was an error getting your goals screen...');
    context.loggedGoal(new GoalLog());

    page.componentInstance.onClickRetry();
    await vi.waitFor(() => expect(page.componentInstance.isReady()).toBe(true));
    page.detectChanges();
    const button = () => page.nativeElement.querySelector(`[aria-label="Log today's goal"]`);
    button().click();
    expect(opened).toEqual(['sleep-diary']);
    context.loggedGoal(Object.assign(new GoalLog(), { Outcome: 1 }));
    page.detectChanges();
    expect([button(), !!page.nativeElement.querySelector('[alt="Achieved"]')]).toEqual([null, true]);
  });

  it.each([
    [0, 0, '0%'],
    [50, 0, '0%'],
    [-5, 100, '0%'],
    [999, 2000, '49%'],
    [300, 200, '100%'],
  ])('draw %i of %i points of a challenge as %s', async (TotalPoints, GoalPoints, width) => {
    vi.spyOn(context, 'GetUserChallengesScreen').mockResolvedValue(reply({ WorkplaceChallenge: { TotalPoints, GoalPoints } }));
    const { componentInstance: page } = await open(HomeChallengesComponent);
    expect(page.getWorkplaceGoalProgress()).toEqual({ width });
  });

  it('leave a challenge with its reminder, and keep both when the server refuses', async () => {
    const tomorrow = new Date(Date.now() + 48 * 60 * 60 * 1000).toISOString();
    context.user!.Challenge = { Id: 1, Title: 'Early birds', StartDate: tomorrow };
    const leave = vi.spyOn(TestBed.inject(ProgramService), 'deleteUserChallenge').mockResolvedValueOnce(failure);
    const forget = vi.spyOn(TestBed.inject(NotificationsLocalService), 'clearNotification');
    const { componentInstance: page } = await open(HomeEmbargoComponent);
    await page.onClickWrongChallenge();
    expect([page.isReady(), context.ErrorReport, context.isPanelMoving()]).toEqual([true, failure.ErrorMessage, false]);
    expect([forget.mock.calls, context.user!.Challenge?.Title, opened]).toEqual([[], 'Early birds', []]);
    leave.mockResolvedValue(reply(null));
    await page.onClickWrongChallenge();
    expect([forget.mock.calls, context.user!.Challenge, opened]).toEqual([[[1000]], null, ['home']]);
  });

  const reset = 'program/sleep-reset/sleep-reset';
  it.each([
    ['somebody new to the team start', { Enrolled: 0 }, 0, `${reset}-onboard/program-start/start`],
    ['somebody new to the start alone', { Enrolled: 0 }, 1, `${reset}-onboard/program-individual-start/start`],
    ['a team at the end to its end', { ProgramClosed: 1 }, 0, `${reset}-complete/program-end/start`],
    ['who went alone to the end', { ProgramComplete: 1, CompMode: 0 }, 0, `${reset}-complete/program-individual-end/start`],
    ['nobody who has seen the end', { ProgramComplete: 1, Completed: 1 }, 0, undefined],
  ])('lead from the reset %s', async (_who, facts, ResetType, place) => {
    Object.assign(context.installation!, { ResetType });
    const summary = new ProgramSummary();
    summary.populate({ Enrolled: 1, ProgramActive: 1, ...facts });
    vi.spyOn(TestBed.inject(ProgramService), 'GetProgramSummary').mockResolvedValue(reply(summary));
    const { componentInstance: page } = await open(HomeSleepResetComponent);
    expect([opened[0], page.isReady()]).toEqual([place, !place]);
  });

  it('show the day of the reset that has begun over night', async () => {
    const summary = (day: string) => reply(Object.assign(new ProgramSummary(), { Enrolled: true, CurrentItemAlias: day }));
    const fetch = vi.spyOn(TestBed.inject(ProgramService), 'GetProgramSummary').mockResolvedValueOnce(summary('day-15'));
    const { componentInstance: page } = await open(HomeSleepResetComponent);
    fetch.mockResolvedValue(summary('day-16'));
    context.$newContext.emit(true);
    await vi.waitFor(() => expect(page.SleepReset?.CurrentItemAlias).toBe('day-16'));
  });

  it('offer the lesson of the new day among the actions', async () => {
    const lesson = (Title: string) => reply([{ AID: 7, Title }]);
    const fetch = vi.spyOn(context, 'GetUserHomeActionsScreen').mockResolvedValueOnce(lesson('Naps'));
    const { componentInstance: page } = await open(HomeActionsComponent);
    fetch.mockResolvedValue(lesson('Light'));
    context.$newContext.emit(true);
    await vi.waitFor(() => expect(page.Actions.map(({ Title }) => Title)).toEqual(['Light']));
  });

  it('swipe away only the first of two actions with the same number', async () => {
    vi.spyOn(context, 'GetUserHomeActionsScreen').mockResolvedValue(reply([{ AID: 7, Title: 'Naps' }, { AID: 7, Title: 'Light' }]));
    vi.spyOn(context, 'SetUserAction').mockResolvedValue(reply(null));
    const page = await open(HomeActionsComponent);
    await page.componentInstance.onClickActionDismiss(page.componentInstance.Actions[0]);
    page.detectChanges();
    const cards: HTMLElement[] = [...page.nativeElement.querySelectorAll('.swiped')];
    expect(cards.map((card) => [card.querySelector('b')?.textContent, card.style.opacity])).toEqual([['Light', '']]);
  });

  it('say why there are no actions when they could not be had', async () => {
    vi.spyOn(context, 'GetUserHomeActionsScreen').mockResolvedValue(failure);
    const page = await open(HomeActionsComponent);
    expect(page.nativeElement.textContent).toContain(failure.ErrorMessage);
  });

  it('send an invitation only when it is complete, and a phone number only with a text message', async () => {
    const send = vi.spyOn(context, 'sendFamilyInvite').mockResolvedValue(reply(null));
    const { componentInstance: panel } = await open(YouInviteComponent);
    panel.openInviteView();
    const fill = (fields: object) => panel.inviteeForm.patchValue(fields);
    fill({ contactMethod: 'sms', firstName: 'Rui', lastName: 'Sousa', email: 'rui@mail.example', phone: '0412 345 678' });
    await panel.onSubmitInviteForm();
    expect(panel.isWrong(panel.ifc.phone)).toBe(true);
    fill({ phone: '0412345678' });
    await panel.onSubmitInviteForm();
    expect([panel.inviteeForm.getRawValue().contactMethod, panel.showPhone]).toEqual(['email', false]);
    fill({ firstName: 'Rui', lastName: 'Sousa', email: 'rui@mail.example', phone: '0412345678' });
    await panel.onSubmitInviteForm();
    expect(send.mock.calls.map(([{ contactMethod, phone }]) => [contactMethod, phone])).toEqual([
      ['sms', '0412345678'],
      ['email', null],
    ]);
  });
});
