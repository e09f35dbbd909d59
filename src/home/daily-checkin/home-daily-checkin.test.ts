import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Installation } from '../../core/models/installation';
import { GoalLog } from '../../core/models/goal-log';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { provideApp } from '../../testing/providers';
import { DailyCheckinEntry } from '../models/daily-checkin-entry';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import { HomeDailyCheckinComponent } from './home-daily-checkin.component';

const TODAY = '2024-12-05';
/** The answers up to the question about a nap, with the times that stand there. */
const NIGHT = [8, 1, undefined, undefined, undefined, undefined];

describe('the daily check-in', () => {
  let context: ContextService;
  let fixture: ComponentFixture<HomeDailyCheckinComponent>;
  let page: HomeDailyCheckinComponent;
  let tracked: [string, any][];

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(`${TODAY}T08:15`) });
    TestBed.configureTestingModule({ providers: provideApp() });
    TestBed.overrideComponent(HomeDailyCheckinComponent, { set: { template: '', imports: [] } });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { FirstName: 'Sam', SleepDiaryCheckinCompleted: false });
    context.installation = new Installation();
    tracked = [];
    vi.spyOn(context, 'track').mockImplementation((event, _, __, ___, properties) => void tracked.push([event, properties]));
  });
  afterEach(() => {
    localStorage.clear();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  const listen = () => vi.advanceTimersByTimeAsync(30_000);
  const said = () => page.chat.Chat.filter(({ Incoming }) => Incoming).map(({ Message }) => Message);
  const requests = (path: string): TestRequest[] => TestBed.inject(HttpTestingController).match(({ url }) => url.includes(path));
  const bodyOf = ({ request }: TestRequest) => JSON.parse(request.body);

  async function reply(request: TestRequest, Data: unknown, Succeeded = true): Promise<void> {
    request.flush(JSON.stringify({ Data, Succeeded, ErrorMessage: 'Not now.' }));
    await listen();
  }

  /** Opens the conversation about a day that the diary chose, or about today with what is known of its night. */
  async function open(day?: string, stored: { daily?: object; diary?: object } = {}, goal: object | null = null): Promise<void> {
    if (day) {
      const daily = (context.selectedDailyCheckin = new DailyCheckinEntry(day));
      const diary = (context.selectedSleepDiary = new SleepDiaryEntry(day));
      daily.populate(stored.daily);
      diary.populate(stored.diary);
    }
    fixture = TestBed.createComponent(HomeDailyCheckinComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await reply(requests('goals/current')[0], goal);
    await reply(requests('GetUserHomeScreen')[0], { Actions: [] });
    await replyDay(stored);
  }

  /** Says what is known of today to everybody who has asked. */
  async function replyDay(stored: { daily?: object; diary?: object }, Succeeded = true): Promise<void> {
    const replies = [
      ...requests('user/daily-checkins').map((request) => reply(request, { [TODAY]: stored.daily }, Succeeded)),
      ...requests('user/sleep-diary-checkins').map((request) => reply(request, { [TODAY]: stored.diary }, Succeeded)),
    ];
    await Promise.all(replies);
  }

  /** Replies to everything that was sent, and gives what it was. */
  async function receive(Succeeded = true): Promise<TestRequest[]> {
    const sent = [...requests('daily-logs'), ...requests('/quiz')];
    for (const request of sent) await reply(request, null, Succeeded);
    return sent;
  }

  /** Answers the questions one after another; `undefined` leaves what stands there. */
  async function answer(...values: unknown[]): Promise<void> {
    for (const value of values) {
      if (value !== undefined) page.chat.LatestMessage!.Response!.FieldValue = value;
      page.chat.onSubmitMessage();
      await listen();
    }
  }

  /** What was posted: the last part of the address, and the answers by their names. */
  const quizzes = (sent: TestRequest[]) =>
    sent.map((request) => {
      const answers = bodyOf(request).Responses.map(({ Alias, Value }: Record<string, unknown>) => [Alias, Value]);
      return [request.request.url.split('/api/')[1], Object.fromEntries(answers)];
    });

  const GOAL = { Id: 3, Alias: 'wind-down', Prompt: 'Did you wind down?' };

  it('sends the goal and the night of today, and counts the hours', async () => {
    await open(undefined, { diary: { PQUSID: 0, SdBedTime: '22:31', SdWakeTime: '06:21', SdNaps: [] } }, GOAL);
    expect(said()[0]).toBe("Good morning Sam. It's time to check in and see how you went yesterday");
    await answer(8, 1, undefined, 15, 10, '6:45AM', 1, undefined, '2:30PM');
    expect(said().at(-1)).toBe('Did you wind down?');
    await answer(1);
    expect([context.user?.DailyLogComplete, context.user?.SleepDiaryCheckinCompleted]).toEqual([true, true]);
    const [log, ...sent] = await receive();
    expect(bodyOf(log)).toEqual({ goalResponse: true, bedTime: '', wakeTime: '' });
    const naps = [{ startTime: '13:00', endTime: '14:30' }];
    expect(quizzes(sent)).toMatchObject([
      ['quiz', { date: TODAY, 'rate-sleep-last-24': 8, 'how-do-you-feel-today': 1, 'indicative-phq': 0 }],
      ['quiz', { 'sd-date': TODAY, 'sd-bed-time': '22:31', 'sd-time-to-sleep': 15, 'sd-wake-time': '06:45', 'sd-naps': naps }],
    ]);
    expect(tracked.find(([event]) => event === 'Daily checkin')?.[1]).toMatchObject({ BedTime: '10:31PM', TimeAsleep: 9.3 });
    expect(said().slice(-2)).toEqual([
      'Bravo! Congratulations on achieving your goal today',
      "Thanks for checking in, let's do it again tomorrow",
    ]);
  });

  const EARLY = { startTime: '13:00', endTime: '13:20' };
  const LATE = { startTime: '17:00', endTime: '17:45' };

  it.each([
    // the answers on naps, and those that are left
    [[1, 1], [EARLY, LATE]],
    [[0, 1, 0], [LATE]],
    [[1, 0, 1, '4:00PM', '4:30PM'], [EARLY, { startTime: '16:00', endTime: '16:30' }]],
  ])('corrects a day that has passed, with its naps as they stand (%j), and leaves today open', async (answers, naps) => {
    await open('2024-12-03', {
      daily: { PQUSID: 57, RateSleepLast24: 6, HowDoYouFeelToday: 2 },
      diary: { PQUSID: 58, SdBedTime: '00:30', SdWakeTime: '06:45', SdTimeToSleep: 20, SdTimeDisturbances: 0, SdNaps: [EARLY, LATE] },
    });
    expect(said()[0]).toContain('how you went on the 3rd Dec');
    await answer(undefined, undefined);
    expect(page.chat.LatestMessage?.Response?.FieldValue).toBe('12:30AM');
    await answer(undefined, undefined, undefined, undefined);
    expect(said().at(-1)).toBe('Did you also have a nap from 1:00PM to 1:20PM?');
    await answer(...answers);
    expect(quizzes(await receive())).toMatchObject([
      ['quiz/57', { date: '2024-12-03', 'rate-sleep-last-24': 6, 'how-do-you-feel-today': 2 }],
      ['quiz/58', { 'sd-date': '2024-12-03', 'sd-bed-time': '00:30', 'sd-time-to-sleep': 20, 'sd-naps': naps }],
    ]);
    expect(said().at(-1)).toBe('Thanks for checking in');
    expect([context.user?.DailyLogComplete, context.user?.SleepDiaryCheckinCompleted]).toEqual([false, false]);
    await answer(1);
    expect([context.selectedDailyCheckin, context.selectedSleepDiary, context.BackRoute]).toEqual([null, null, 'home']);
  });

  it('keeps what did not arrive, also for whoever leaves, until it has', async () => {
    const flags = () => [context.user?.DailyLogComplete, context.user?.SleepDiaryCheckinCompleted];
    await open(undefined, {}, GOAL);
    await answer(...NIGHT, 0, 0);
    await receive(false);
    expect([said().slice(-2), flags()]).toEqual([['Not now.', expect.stringContaining("hasn't arrived yet")], [false, false]]);
    await answer(1);
    await replyDay({});
    fixture.destroy();
    await receive(false);
    expect(context.ErrorReport).toContain("didn't arrive");

    await open(undefined, {}, GOAL);
    page.LogGoal = new GoalLog();
    await answer(1);
    await replyDay({});
    const [log, ...sent] = await receive();
    expect(bodyOf(log)).toMatchObject({ goalId: 3, date: TODAY, goalResponse: false });
    expect(quizzes(sent)).toMatchObject([['quiz', { 'rate-sleep-last-24': 8 }], ['quiz', { 'sd-bed-time': '22:00' }]]);
    expect([said().at(-1), flags()]).toEqual([expect.stringContaining('Thanks for checking in'), [true, true]]);
    expect(page.UnsentAnswers.get(TODAY)).toBeUndefined();

    page.chat.onClickUndoMessage(page.chat.Chat.at(-2)!);
    await listen();
    await answer(1);
    expect([said().at(-1), await receive()]).toEqual([expect.stringContaining('Thanks for checking in'), []]);
  });

  it('leads to the diary whoever has told the day on another phone since', async () => {
    const leave = vi.spyOn(HomeDailyCheckinComponent.prototype, 'leave').mockReturnValue(false);
    const diary = { PQUSID: 2, SdBedTime: '22:00', SdWakeTime: '07:00' };
    // Opened from home, and by the diary.
    for (const day of [undefined, TODAY]) {
      await open(day);
      context.$newContext.emit(false);
      await replyDay({ diary, daily: { PQUSID: 1 } });
      expect(leave).toHaveBeenCalledExactlyOnceWith(false, 'sleep-diary');
      leave.mockClear();
      fixture.destroy();
    }
  });

  it.each([
    // how the night is rated in what the server has, what is chosen, and how much is sent
    ['leaves what was told on another phone meanwhile in place of sending', 4, 1, 0],
    ['leaves what was told on another phone meanwhile in place of asking anew', 4, 0, 0],
    ['sends what only a lost reply left here', 8, 1, 2],
  ])('%s', async (_, RateSleepLast24, choice, sent) => {
    const leave = vi.spyOn(HomeDailyCheckinComponent.prototype, 'leave').mockReturnValue(false);
    await open();
    await answer(...NIGHT, 0);
    await receive(false);
    // Whether it was, nobody can say without a connection.
    await answer(1);
    await replyDay({}, false);
    expect([said().at(-1), await receive()]).toEqual([expect.stringContaining("hasn't arrived yet"), []]);
    page.chat.onClickChatResponseButton(choice);
    const diary = { PQUSID: 2, SdBedTime: '22:00', SdWakeTime: '07:00' };
    await replyDay({ diary, daily: { PQUSID: 1, RateSleepLast24, HowDoYouFeelToday: 1 } });
    expect([(await receive()).length, page.UnsentAnswers.get(TODAY)]).toEqual([sent, undefined]);
    expect(leave.mock.calls).toEqual(sent ? [] : [[false, 'sleep-diary']]);
  });

  it('asks after the goal also when it began without a connection', async () => {
    fixture = TestBed.createComponent(HomeDailyCheckinComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await reply(requests('goals/current')[0], null, false);
    await replyDay({}, false);
    await answer(8, 1);
    await reply(requests('goals/current')[0], GOAL);
    await replyDay({});
    await answer(undefined, undefined, undefined, undefined, 0);
    expect(said().at(-1)).toBe('Did you wind down?');
  });

  it('asks for the night while a slow connection keeps what is known of it, and counts a nap that is told then', async () => {
    fixture = TestBed.createComponent(HomeDailyCheckinComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await listen();
    await answer(8, 1);
    expect(said().at(-1)).toBe('What time did you go to bed?');
    await answer(...NIGHT.slice(2), 1, '3:00PM');
    await replyDay({ diary: { SdNaps: [EARLY] } });
    await answer('3:30PM');
    const [, diary] = await receive();
    expect(quizzes([diary])[0][1]).toMatchObject({ 'sd-naps': [{ startTime: '15:00', endTime: '15:30' }] });
  });

  it.each([
    [true, 'Thanks for checking in'],
    [false, "hasn't arrived yet"],
  ])('waits for a check-in that is still on its way, and says once whether it arrived: %j', async (arrives, ending) => {
    await open();
    await answer(...NIGHT, 0);
    fixture.destroy();
    await open();
    expect([said(), page.chat.MessageLoading]).toEqual([['Good morning Sam'], true]);
    await receive(arrives);
    expect([said().at(-1), context.ErrorReport]).toEqual([expect.stringContaining(ending), '']);
  });

  it('says nothing of a check-in to whoever has signed in since, and has its person decide when they come back', async () => {
    await open();
    await answer(...NIGHT, 0);
    fixture.destroy();
    context.user = new User();
    await receive(false);
    expect(context.ErrorReport).toBe('');
    context.user = Object.assign(new User(), { FirstName: 'Sam' });
    await open();
    expect(said().at(-1)).toContain("hasn't arrived yet");
  });

  it('takes back an answer that has arrived', async () => {
    await open(undefined, {}, GOAL);
    await answer(...NIGHT, 1, '3:00PM', undefined);
    expect(said().slice(-2)).toEqual(['Start time cannot be more than end time', 'Roughly at what time did you start your nap?']);
    await answer(undefined, '3:30PM', 1);
    const [, , diary] = await receive();
    expect(quizzes([diary])[0][1]).toMatchObject({ 'sd-naps': [{ startTime: '15:00', endTime: '15:30' }] });
    page.chat.onClickUndoMessage(page.chat.Chat.filter(({ Incoming }) => !Incoming).at(-1)!);
    await listen();
    await answer(0);
    expect(bodyOf((await receive())[0])).toMatchObject({ goalResponse: false });
  });

  it.each([
    ['03:10', '03:20', true],
    ['03:50', '04:10', false],
  ])('files a check-in of the night, from %s to %s, under the day before', async (begun, ended, isDone) => {
    vi.setSystemTime(new Date(`2024-12-06T${begun}`));
    await open(undefined, {}, GOAL);
    vi.setSystemTime(new Date(`2024-12-06T${ended}`));
    await answer(...NIGHT, 0, 1);
    const [log, daily] = await receive();
    expect([bodyOf(log).date, quizzes([daily])[0][1]]).toMatchObject([isDone ? undefined : TODAY, { date: TODAY }]);
    expect([said().at(-1), context.user?.DailyLogComplete]).toEqual([expect.stringContaining('again tomorrow'), isDone]);
  });

  it('begins anew with the next day, unless it has just begun', async () => {
    vi.setSystemTime(new Date('2024-12-06T03:50'));
    await open();
    await answer(8);
    vi.setSystemTime(new Date('2024-12-06T04:10'));
    context.beginDay();
    await listen();
    expect([said().at(-1), page.getDay()]).toEqual([expect.stringContaining('how do you feel today'), TODAY]);
    vi.setSystemTime(new Date('2024-12-06T07:30'));
    context.beginDay();
    await listen();
    expect([said().length, page.getDay()]).toEqual([2, '2024-12-06']);
    // The phone's date was wrong until now.
    vi.setSystemTime(new Date('2024-12-04T07:30'));
    context.beginDay();
    expect(page.getDay()).toBe('2024-12-04');
  });
});
