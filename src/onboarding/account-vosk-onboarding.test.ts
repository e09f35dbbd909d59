import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap, Router } from '@angular/router';
import { of } from 'rxjs';
import { ChatStepKey } from '../core/constants/chat-steps';
import { AccountStatuses } from '../core/constants/enums';
import { LocalNotificationIds } from '../core/constants/notification-ids';
import { Installation as Organisation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { provideApp } from '../testing/providers';
import { AccountVoskOnboardingComponent } from './account-vosk-onboarding.component';
import { createAssessmentBody } from './assessment-body';

describe('the onboarding conversation', () => {
  let page: AccountVoskOnboardingComponent;

  beforeEach(() => {
    vi.useFakeTimers();
    localStorage.clear();
    sessionStorage.clear();
    TestBed.configureTestingModule({ providers: [provideApp()] });
    TestBed.overrideComponent(AccountVoskOnboardingComponent, { set: { template: '', imports: [] } });
  });

  afterEach(() => vi.useRealTimers());

  /** Opens the conversation, and lets the coach come to his first question. */
  async function open(mode: string, person?: Partial<User>): Promise<void> {
    const paramMap = convertToParamMap({ mode });
    TestBed.overrideProvider(ActivatedRoute, { useValue: { paramMap: of(paramMap), snapshot: { paramMap } } });
    const context = TestBed.inject(ContextService);
    if (person) {
      context.user = Object.assign(new User(), { Status: AccountStatuses.VERIFIED, FirstName: 'Anna' }, person);
      context.installation = Object.assign(new Organisation(), {
        Alias: 'lantern',
        Title: 'Lantern Studios',
        ReassessmentTimeframe: 42,
      });
    }
    const fixture = TestBed.createComponent(AccountVoskOnboardingComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await listen();
  }

  const listen = () => vi.advanceTimersByTimeAsync(60_000);
  const asked = () => page.chat.LatestMessage?.Response?.Alias;

  async function answer(value: unknown): Promise<void> {
    page.chat.LatestMessage!.Response!.FieldValue = value;
    page.chat.onSubmitMessage();
    await listen();
  }

  /** Answers the request to a path, and lets the coach go on. */
  async function reply(path: string, Data: unknown, Succeeded = true): Promise<void> {
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes(path));
    request.flush(JSON.stringify({ Data, Succeeded, ErrorMessage: 'Not now.' }));
    await listen();
  }

  it('joins the challenge of a workplace once', async () => {
    localStorage.setItem('WSD_PATHWAY', 'true');
    localStorage.setItem('WSD_KEY', 'brightwater');
    await open('');
    const Installation = { Alias: 'brightwater', IsWSDChallenge: 1 };
    await reply('lookup-company/brightwater', { Installation, Companies: [] });
    expect(asked()).toBe('wsd-notifications');
    await answer(3);
    expect(page.chat.isEnded()).toBe(true);
    page.startChat();
    await listen();
    expect(asked()).toBe('vosk-intro');
  });

  it('offers to fetch the results again', async () => {
    await open('high-risk-mode', { Questionnaire: true });
    expect(page.isReady()).toBe(false);
    await reply('GetUserDashboard', null, false);
    expect(page.isReady()).toBe(true);
    expect(asked()).toBe('assessment-results');
    await answer(1);
    await reply('GetUserDashboard', { Result: {} });
    expect(asked()).toBe('confirm-sleep-score');
  });

  it('asks somebody new everything, also when a reminder of the next assessment has led here', async () => {
    await open('reassessment');
    expect(asked()).toBe('vosk-intro');
    page.chat.ask('FATIGUE');
    page.chat.renderMessages();
    await listen();
    await answer(1);
    expect(asked()).toBe('gender');
  });

  it('lets somebody go who has come to the end on another phone, unless they are answering here', async () => {
    // The daily reminder leads here.
    await open('resume', { Questionnaire: true, NextSteps: true });
    const leave = vi.spyOn(page, 'leave').mockReturnValue(false);
    const context = TestBed.inject(ContextService);
    context.$newContext.emit(false);
    context.user!.Onboarded = true;
    expect(leave).not.toHaveBeenCalled();
    context.$newContext.emit(false);
    expect(leave).toHaveBeenCalledExactlyOnceWith(true, 'platform');
    await answer(1);
    context.$newContext.emit(false);
    expect(leave).toHaveBeenCalledOnce();
  });

  it('goes on where somebody stood, and counts the time from before', async () => {
    const person = { firstName: 'Anna', lastName: 'Silva', code: 'lantern', reassessment: false };
    const answers = { VOSK_NEW_SHIFT: 2, VOSK_NEW_RATE_SLEEP_AWARENESS: 5 };
    const kept = { ...person, answers, spent: 200_000, at: Date.now() };
    localStorage.setItem('ONBOARDING_ANSWERS', JSON.stringify(kept));
    localStorage.setItem('DEVICE_OWNER', '{"uid":7,"name":"Anna Silva"}');
    await open('', { UID: 7, LastName: 'Silva' });
    expect(asked()).toBe('vosk-new-environment');
    expect(createAssessmentBody(page).UserOverview.TimeToComplete).toBeGreaterThan(200);
  });

  it('asks neither name nor code twice of somebody who left before the assessment, even without a connection', async () => {
    await open('');
    for (const value of [2, 1, 'lantern']) await answer(value);
    await reply('lookup-company/lantern', { Installation: { Alias: 'lantern' }, Companies: [] });
    await answer('Anna Silva');
    page.startChat();
    const http = TestBed.inject(HttpTestingController);
    http.expectOne(({ url }) => url.includes('lookup-company')).error(new ProgressEvent('error'));
    await listen();
    page.chat.onSubmitMessage();
    await reply('lookup-company/lantern', { Installation: { Alias: 'lantern' }, Companies: [] });
    expect([asked(), page.User.FullName]).toEqual(['vosk-notifications', 'Anna Silva']);
  });

  it.each([
    ['somebody who has an account', 7, '{"firstname":"Anna","lastname":"Silva","code":"lantern","set":1}'],
    ['somebody without a name', 0, '{"set":1}'],
  ])('leads nobody on as %s', async (_, uid, kept) => {
    localStorage.setItem('RESUME_DATA', kept);
    localStorage.setItem('DEVICE_OWNER', JSON.stringify({ uid, name: 'Anna Silva' }));
    await open('');
    expect(asked()).toBe('vosk-intro');
  });

  it('keeps no proof of a membership on the device', async () => {
    await open('');
    page.chat.record('NWH_MEMBERSHIP_ID', 'No. 4001');
    page.chat.record('NWH_DOB', '02-08-1979');
    page.chat.ask('SNORING');
    page.chat.renderMessages();
    await listen();
    await answer(1);
    const stored = JSON.stringify({ ...localStorage, ...sessionStorage });
    expect(stored).toContain('SNORING');
    // The device's id and the time may hold any few digits.
    expect(stored).not.toMatch(/No. 4001|08-1979|1979-08/);
  });

  it('keeps the answers when the page is left while the account is being made', async () => {
    await open('');
    page.chat.record('SNORING', 1);
    page.ngOnDestroy();
    page.onAccountCreated();
    expect(localStorage.getItem('ONBOARDING_ANSWERS')).toContain('"SNORING":1');
  });

  it('takes back the reminder that was set before "No thanks"', async () => {
    await open('');
    const cancel = vi.spyOn(page.NotificationsLocalService, 'clearNotification');
    page.chat.ask('VOSK_NOTIFICATIONS');
    page.chat.renderMessages();
    await listen();
    await answer(0);
    page.chat.onClickUndoMessage(page.chat.Chat.find(({ Message }) => Message === 'Yes please')!);
    await listen();
    await answer(1);
    expect(cancel).toHaveBeenCalledWith(LocalNotificationIds.INCOMPLETE_ASSESSMENT);
  });

  it.each([
    ['high-risk-mode', false],
    ['high-risk-mode-reassessment', true],
  ])('goes on after a look at the action plan, and records a corrected answer (%s)', async (mode, isReassessment) => {
    await open(mode, { Questionnaire: true });
    const results = { Result: { SleepApnoea: { Score: 6, Result: 3 } } };
    const plan = { PDID: 1, Tracks: [{ PDTID: 11 }], Options: [{ Value: 2, ConfirmAction: 1, TrackActive: 0 }] };
    await reply('GetUserDashboard', results);
    await answer(1);
    await reply('sleep-apnoea', plan);
    await answer(4);
    page.ngOnDestroy();

    const fixture = TestBed.createComponent(AccountVoskOnboardingComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await reply('GetUserDashboard', null, false);
    page.chat.onClickChatResponseButton(1);
    await reply('GetUserDashboard', results);
    expect([asked(), page.isReassessment()]).toEqual(['confirm-sleep-report', isReassessment]);
    page.chat.onClickUndoMessage(page.chat.Chat.find(({ Message }) => Message === 'Yes, please')!);
    await listen();
    await answer(2);
    await reply('sleep-apnoea', plan);
    await reply('SubmitStatus', null);
  });

  it('ends where the first screen decides, since the platform may not be open yet', async () => {
    await open('manage-goals', { Questionnaire: true, NextSteps: true });
    page.Mode = '';
    page.chat.ask('VOSK_START_PROGRAM');
    page.chat.renderMessages();
    await listen();
    await answer(1);
    expect(TestBed.inject(Router).url).toBe('/platform');
  });

  it('checks a membership again after a detail was taken back', async () => {
    await open('');
    for (const value of [2, 1, 'nwh']) await answer(value);
    await reply('lookup-company/nwh', { Installation: { Alias: 'nwh' }, Companies: [] });
    for (const value of [1, '4001', 'Alma Keen']) await answer(value);
    Object.assign(page.chat.LatestMessage!.Response!.FieldData, { Year: 1979, Month: 8, Date: 2 });
    await answer('02-08-1979');
    await reply('VelnoraNwh', { success: false, errorMessage: 'No such member.' });
    expect(asked()).toBe('nwh-retry');

    page.chat.onClickUndoMessage(page.chat.Chat.find(({ Message }) => Message === '02-08-1979')!);
    await listen();
    await answer('02-08-1979');
    await reply('VelnoraNwh', { success: true });
    expect(asked()).toBe('vosk-notifications');
  });

  it('links the membership of somebody who has an account already', async () => {
    await open('', { UID: 7 });
    TestBed.inject(ContextService).installation!.Alias = 'nwh';
    page.startChat();
    await listen();
    for (const value of [1, '4001', 'Alma Keen']) await answer(value);
    Object.assign(page.chat.LatestMessage!.Response!.FieldData, { Year: 1979, Month: 8, Date: 2 });
    await answer('02-08-1979');
    await reply('connect/VelnoraNwh', { success: true });
    const { request } = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('LinkVelnoraNwh'));
    expect(JSON.parse(request.body)).toMatchObject({ membershipId: '4001', dateOfBirth: '1979-08-02', uid: 7 });
  });

  it('makes no second account for somebody who took an answer back', async () => {
    await open('', { Questionnaire: true, NextSteps: true });
    page.chat.ask('CREATE_ACCOUNT');
    page.chat.renderMessages();
    await listen();
    await answer(1);
    expect(page.isCreateAccountView()).toBe(false);
    await reply('CompleteQuestionnaireVersion5', null, false);
    expect(asked()).toBe('vosk-assessment-failure');
  });

  it.each([
    ['', {}, { WorkType: 0, ShiftWorker: 0 }, { Gender: 3, Height: 170, Year: 1979, DOB: '1979-08-15' }],
    ['reassessment', {}, { WorkType: 1, ShiftWorker: 1 }, { Gender: 0, Height: 180, Year: 1984, DOB: '1984-01-01' }],
    ['reassessment', { Age: 17 }, { WorkType: 1, ShiftWorker: 1 }, { Gender: 0, Height: 170 }],
  ])('puts the answers together, mode "%s"', async (mode, profile, ShiftWork, Person) => {
    await open(mode, { NextSteps: true, Questionnaire: true });
    const known = { Age: 40, Year: 1984, Height: 180, Gender: 0, ShiftWorker: 1 };
    Object.assign(page.ContextService.user!.UserData, known, profile);
    const answers: Partial<Record<ChatStepKey, unknown>> = { GENDER: 3, HEIGHT: 170, DOB: 1979, USER_ROLE: 'Editor' };
    if (!mode) answers.NWH_DOB = '15-08-1979';
    for (const [key, value] of Object.entries(answers)) page.chat.record(key as ChatStepKey, value);
    const CompanyInformation = { Department: 'Lantern Studios', Role: 'Editor' };
    expect(createAssessmentBody(page)).toMatchObject({ ShiftWork, User: Person, CompanyInformation });
  });
});
