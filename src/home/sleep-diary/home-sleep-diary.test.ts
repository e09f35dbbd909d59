import dayjs from 'dayjs';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { ApiResponse, genericFailure } from '../../core/api/api-response';
import { User } from '../../core/models/user';
import { ContextService } from '../../core/services/context.service';
import { UnsentAnswers } from '../../core/services/unsent-answers';
import { SelectorService } from '../../shared/wheel-picker/selector.service';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { WearableService } from '../../core/services/wearable.service';
import { ProgramService } from '../../program/program.service';
import { provideApp } from '../../testing/providers';
import { CHECKIN_ERROR } from '../daily-checkin.service';
import { HomeSleepDiaryComponent } from './home-sleep-diary.component';
import { getTwoWeeks } from './diary-weeks';

const TODAY = '2024-03-01';
const reply = (Succeeded: boolean, Data: unknown = null): ApiResponse => {
  return { ...genericFailure(), Succeeded, Data, ErrorMessage: 'Not now.' };
};
const night = (PQUSID: number) => ({ PQUSID, SdBedTime: '23:00', SdWakeTime: '07:00', SdTimeToSleep: 15, SdNaps: [] });

it('puts fourteen days into two weeks, and names the months', () => {
  const [first, second] = getTwoWeeks('2024-02-20');
  expect([first.monthLabel, second.monthLabel]).toEqual(['Feb 2024', 'Feb 2024 - Mar 2024']);
  expect(second.days[4]).toEqual({ dayLabel: 'Saturday', date: '2', formattedDate: '2024-03-02', monthLabel: 'Mar' });
});

describe('the sleep diary', () => {
  let context: ContextService;
  let service: VelnoraAssessmentService;
  let fixture: ComponentFixture<HomeSleepDiaryComponent>;
  let page: HomeSleepDiaryComponent;
  let opened: string[];

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(`${TODAY}T08:15`) });
    TestBed.configureTestingModule({ providers: provideApp() });
    TestBed.overrideComponent(HomeSleepDiaryComponent, { set: { template: '', imports: [] } });
    context = TestBed.inject(ContextService);
    context.user = Object.assign(new User(), { SleepDiaryCheckinCompleted: false });
    service = TestBed.inject(VelnoraAssessmentService);
    opened = [];
    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockImplementation(async (url) => !!opened.push(String(url)));
    vi.spyOn(context, 'track').mockReturnValue();
    vi.spyOn(TestBed.inject(WearableService), 'syncData').mockResolvedValue(reply(false));
    vi.spyOn(TestBed.inject(ProgramService), 'getCurrentGoal').mockResolvedValue(reply(true));
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  const settle = () => vi.advanceTimersByTimeAsync(1000);

  async function open(nights: Record<string, object>, checkins = reply(true, {})): Promise<void> {
    vi.spyOn(service, 'getSleepDiaryCheckins').mockResolvedValue(reply(true, nights));
    vi.spyOn(service, 'getDailyCheckins').mockResolvedValue(checkins);
    fixture = TestBed.createComponent(HomeSleepDiaryComponent);
    page = fixture.componentInstance;
    fixture.detectChanges();
    await settle();
  }

  it('leads whoever has told nothing today to the check-in, with today as the day', async () => {
    await open({ '2024-02-29': night(12) });
    expect(opened).toEqual(['daily-checkin']);
    expect(context.selectedSleepDiary).toMatchObject({ PQUSID: 0, date: TODAY });
  });

  it('stays open when a check-in was told while the date of the phone was ahead', async () => {
    const unsent = TestBed.inject(UnsentAnswers);
    await unsent.send('2024-03-03', {}, [Promise.resolve(reply(false))]);
    await open({ [TODAY]: night(12) }, reply(true, { [TODAY]: { PQUSID: 11 } }));
    expect([opened, unsent.get('2024-03-03')]).toEqual([[], undefined]);
  });

  it('takes over what was told on another phone, and asks nobody for it', async () => {
    await open({ [TODAY]: night(12) }, reply(true, { [TODAY]: { PQUSID: 11 } }));
    expect([opened, context.user]).toMatchObject([[], { DailyLogComplete: true, SleepDiaryCheckinCompleted: true }]);
    vi.mocked(service.getSleepDiaryCheckins).mockResolvedValue(reply(true, { [TODAY]: { ...night(12), SdBedTime: '21:00' } }));
    context.$newContext.emit(false);
    expect(page.isDayWaiting()).toBe(false);
    await settle();
    expect(page.selectedSleepDiary?.bedTime).toBe('21:00');
  });

  it('takes back its questions about a tracked night that were answered on another phone', async () => {
    await open({ [TODAY]: night(0) });
    expect(page.showSleepDiaryEntry).toBe(true);
    vi.mocked(service.getDailyCheckins).mockResolvedValue(reply(true, { [TODAY]: { PQUSID: 11, RateSleepLast24: 8, HowDoYouFeelToday: 3 } }));
    context.$newContext.emit(false);
    await settle();
    expect(page.showSleepDiaryEntry).toBe(false);
  });

  it('asks nobody before the morning who has told the last night', async () => {
    vi.setSystemTime(new Date(`${TODAY}T00:25`));
    await open({ [dayjs(TODAY).subtract(1, 'day').format('YYYY-MM-DD')]: night(12) });
    expect(opened).toEqual([]);
  });

  it('asks for no day whose night is still on its way, as when a day begins while the page opens', async () => {
    await open({ [TODAY]: night(12) });
    const answers: ((value: ApiResponse) => void)[] = [];
    vi.mocked(service.getSleepDiaryCheckins).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
    vi.setSystemTime(new Date('2024-03-02T04:00'));
    for (const _ of [1, 2]) context.beginDay();
    await settle();
    for (const answer of answers) {
      answer(reply(true, { '2024-03-02': night(13) }));
      await settle();
    }
    expect([answers.length, opened]).toEqual([2, []]);
  });

  it("leads on in the morning, also when the new day's context comes before its night", async () => {
    await open({ [TODAY]: night(12) });
    const answers: ((value: ApiResponse) => void)[] = [];
    vi.mocked(service.getSleepDiaryCheckins).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
    vi.setSystemTime(new Date('2024-03-02T05:00'));
    context.beginDay();
    await settle();
    context.$newContext.emit(true);
    answers[0](reply(true, {}));
    await settle();
    expect(opened).toEqual(['daily-checkin']);
  });

  it('takes no day that could not be loaded for an empty one', async () => {
    await open({ [TODAY]: night(12) }, reply(false));
    expect([opened, page.history.getError(TODAY), page.selectedSleepDiary]).toEqual([[], 'Not now.', undefined]);
    vi.mocked(service.getDailyCheckins).mockResolvedValue(reply(true, {}));
    page.onClickRetry();
    await settle();
    expect([page.history.getError(TODAY), page.selectedSleepDiary?.PQUSID]).toEqual(['', 12]);
  });

  it('asks for a day that could not be loaded as soon as there is a connection', async () => {
    await open({}, reply(false));
    vi.mocked(service.getDailyCheckins).mockResolvedValue(reply(true, {}));
    context.$newContext.emit(true);
    await settle();
    expect(opened).toEqual(['daily-checkin']);
  });

  it('keeps what a later request for a day brings', async () => {
    await open({});
    const answers: ((value: ApiResponse) => void)[] = [];
    vi.mocked(service.getSleepDiaryCheckins).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
    void page.history.load([TODAY]);
    void page.history.load([TODAY]);
    await settle();
    answers[1](reply(true, { [TODAY]: night(2) }));
    await settle();
    answers[0](reply(true, { [TODAY]: night(1) }));
    await settle();
    expect(page.selectedSleepDiary?.PQUSID).toBe(2);
  });

  it.each([
    [TODAY, true, [true, true]],
    [TODAY, false, [false, false]],
    ['2024-02-28', true, [false, false]],
  ])('asks what a tracker cannot know of %s; taken: %s', async (day, taken, done) => {
    await open({ [day]: night(0) });
    page.onClickDay(day);
    if (day === TODAY) expect(page.showSleepDiaryEntry).toBe(true);
    const daily = vi.spyOn(service, 'SubmitDaily').mockResolvedValue(reply(true));
    const diary = vi.spyOn(service, 'submitSleepDiaryCheckin').mockResolvedValue(reply(taken));
    page.onSubmitSleepDiaryEntry({ sleepQuality: 8, feel: 0 });
    expect([page.showSleepDiaryEntry, page.history.isLoading(day)]).toEqual([false, true]);
    await settle();
    expect(daily).toHaveBeenCalledWith(0, 8, 0, 0, 0, day);
    expect(diary).toHaveBeenCalledWith('23:00', '15', '', '07:00', '', [], 0, day);
    expect([context.user?.DailyLogComplete, context.user?.SleepDiaryCheckinCompleted]).toEqual(done);
    expect([context.ErrorReport, page.history.isLoading(day)]).toEqual([taken ? '' : CHECKIN_ERROR, false]);
    expect(page.showSleepDiaryEntry).toBe(!taken);

    // What didn't arrive is asked for again, whatever the server says of the day.
    opened = [];
    context.user!.DailyLogComplete = true;
    fixture.destroy();
    await open({ [day]: night(0) });
    expect(opened).toEqual(taken ? [] : ['daily-checkin']);
  });

  it('keeps a nap once, also when the first try fails', async () => {
    context.user!.DailyLogComplete = true;
    await open({ [TODAY]: night(12) });
    const pick = (edge: 'start' | 'end', ...values: string[]) => {
      vi.spyOn(TestBed.inject(SelectorService), 'showTimePicker').mockImplementation(({ callback }) => callback?.([], values));
      page.onClickAddNap(edge);
    };
    const save = vi.spyOn(service, 'submitSleepDiaryCheckin').mockResolvedValue(reply(false));
    pick('start', '2', '00', 'pm');
    pick('end', '1', '30', 'pm');
    expect([context.ErrorReport, save.mock.calls.length]).toEqual(['Start time cannot be more than end time', 0]);
    pick('end', '2', '30', 'pm');
    pick('end', '2', '45', 'pm');
    expect(page.selectedSleepDiary?.hoursSlept).toBe('8.3h');
    await settle();
    expect([page.selectedSleepDiary?.naps, page.nap]).toEqual([[], { startTime: '14:00', endTime: '14:30' }]);
    expect(context.ErrorReport).toBe('Not now.');

    save.mockResolvedValue(reply(true));
    // Who has just come back is faster than what the server says of the day.
    context.$newContext.emit(false);
    pick('end', '2', '30', 'pm');
    context.$newContext.emit(false);
    await settle();
    expect(save).toHaveBeenCalledTimes(2);
    expect([page.selectedSleepDiary?.naps, page.nap]).toEqual([[{ startTime: '14:00', endTime: '14:30' }], {}]);
  });
});
