import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import dayjs, { ConfigType } from 'dayjs';
import { GoalLogSources } from '../../core/constants/enums';
import { today } from '../../core/dates';
import { GoalLog } from '../../core/models/goal-log';
import { UnsentAnswers } from '../../core/services/unsent-answers';
import { Nap, napLength } from '../../core/time-text';
import { SelectorService } from '../../shared/wheel-picker/selector.service';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { WearableService } from '../../core/services/wearable.service';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { Checkin, DailyCheckinService } from '../daily-checkin.service';
import { DailyGoalService } from '../daily-goal.service';
import { DailyCheckinEntry, NOT_RECORDED } from '../models/daily-checkin-entry';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import { DiaryCalendarComponent } from './diary-calendar/diary-calendar.component';
import { DiaryDayComponent } from './diary-day/diary-day.component';
import { DiaryHistory } from './diary-history';
import { DiaryAnswers, DiaryQuestionsComponent } from './diary-questions/diary-questions.component';
import { DiaryWeek, getTwoWeeks } from './diary-weeks';

/** The nights of the person, day by day. Whoever hasn't told today's is led on to the check-in. */
@Component({
  selector: 'home-sleep-diary',
  templateUrl: './home-sleep-diary.component.html',
  styleUrl: './home-sleep-diary.component.css',
  imports: [SharedModule, DiaryCalendarComponent, DiaryDayComponent, DiaryQuestionsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeSleepDiaryComponent extends PageBase {
  private readonly DailyCheckinService = inject(DailyCheckinService);
  private readonly DailyGoalService = inject(DailyGoalService);
  private readonly SelectorService = inject(SelectorService);
  private readonly UnsentAnswers = inject(UnsentAnswers);
  private readonly VelnoraAssessmentService = inject(VelnoraAssessmentService);
  private readonly WearableService = inject(WearableService);

  todayDateFormatted = today();
  readonly history = new DiaryHistory(this.VelnoraAssessmentService);
  /** The oldest first. */
  weeks: DiaryWeek[] = [];
  selectedDate = this.todayDateFormatted;

  /** The coach asks for the day at once, so that it isn't shown before. */
  private isLedOn = false;

  /** The panel with the questions is open. */
  showSleepDiaryEntry = false;
  /** What the questions were answered with; it stays until it has arrived. */
  sleepDiaryQuestionAnswers: Partial<DiaryAnswers> = {};
  LogGoal = new GoalLog();
  goalPrompt = '';

  /** What was picked for a further nap so far. */
  nap: Partial<Nap> = {};
  private savingNap = false;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    this.onAnimationIntro();
    void this.open();
    this.untilLeft(this.ContextService.$newDay.subscribe(() => this.beginDay()));
    this.untilLeft(this.ContextService.$newContext.subscribe(() => void this.renew()));
  }

  override onBackButton(): void {
    if (this.showSleepDiaryEntry) this.onClickSleepDiaryEntryClose();
    else this.onTransition(false, this.ContextService.getBackRoute('home'));
  }

  /** Fetches the days around today, with what a tracker knows of them, and asks for what is missing. */
  private async open(): Promise<void> {
    const loaded = await this.addWeeks(dayjs(this.todayDateFormatted).subtract(10, 'day'), this.WearableService.syncData());
    const { user } = this.ContextService;
    if (!loaded || !user || this.selectedDate !== this.todayDateFormatted) return;
    const isToCome = (day: string) => day > this.todayDateFormatted;
    const waiting = this.getDays().filter((day) => this.UnsentAnswers.isWaiting(day));
    // What was told while the phone's date was ahead can be of any day, and is asked for anew.
    waiting.filter(isToCome).forEach((day) => this.UnsentAnswers.forget(day));
    const unsent = waiting.find((day) => !isToCome(day));
    if (unsent) {
      this.selectedDate = unsent;
      return this.leadOn();
    }
    // Where another day has begun meanwhile, what is known of it is still on its way.
    if (this.history.isLoading(this.selectedDate)) return;
    // The person may have told it on another phone.
    if (this.selectedDailyCheckin?.PQUSID) user.DailyLogComplete = true;
    if (this.selectedSleepDiary?.PQUSID) user.SleepDiaryCheckinCompleted = true;
    if (user.DailyLogComplete || this.selectedSleepDiary?.PQUSID) return;
    if (this.incompleteSleepCheckin()) this.onClickSleepDiaryEntry();
    else this.leadOn();
  }

  private leadOn(): void {
    this.isLedOn = true;
    this.onClickEditEntry();
  }

  /** Many evenings end on this page, and the next morning begins there. */
  private beginDay(): void {
    this.selectedDate = this.todayDateFormatted = today();
    this.weeks = [];
    this.showSleepDiaryEntry = false;
    void this.open();
  }

  /**
   * What was told on another phone must not be sent from here as it was before, nor asked for. Whoever began the day
   * without a connection begins it now. The server may not know yet of a nap that is on its way.
   */
  private async renew(): Promise<void> {
    if (this.history.getError(this.todayDateFormatted)) return this.beginDay();
    if (this.savingNap) return;
    await this.whileOpen(this.history.renew());
    if (this.showSleepDiaryEntry && !this.incompleteSleepCheckin()) this.onClickSleepDiaryEntryClose();
  }

  // The calendar

  loadMoreWeeks(): void {
    void this.addWeeks(dayjs(this.weeks[0].days[0].formattedDate).subtract(14, 'day'));
  }

  onClickDay(date: string): void {
    if (date !== this.selectedDate) {
      this.nap = {};
      this.sleepDiaryQuestionAnswers = {};
    }
    this.selectedDate = date;
  }

  onClickRetry(): void {
    void this.load(this.history.getMissingDays());
  }

  private addWeeks(first: ConfigType, after?: Promise<unknown>): Promise<boolean> {
    const weeks = getTwoWeeks(first);
    this.weeks = [...weeks, ...this.weeks];
    const days = this.getDays(weeks);
    const loaded = this.load(days, after);
    // A check-in that is on its way has to arrive before its day is read.
    for (const day of days) {
      const sending = this.UnsentAnswers.getSending(day);
      if (sending) void this.load([day], sending);
    }
    return loaded;
  }

  private getDays(weeks = this.weeks): string[] {
    return weeks.flatMap(({ days }) => days.map(({ formattedDate }) => formattedDate));
  }

  /** Fetches some days; true when they are there. Where the chosen day is missing, its place says why. */
  private async load(days: string[], after?: Promise<unknown>): Promise<boolean> {
    const error = await this.whileOpen(this.history.load(days, after));
    if (error && !this.history.getError(this.selectedDate)) this.ContextService.setError(error);
    return !error;
  }

  // The chosen day

  isDayWaiting(): boolean {
    return this.history.isLoading(this.selectedDate) || (this.isLedOn && this.isNavigationDisabled());
  }

  get selectedSleepDiary(): SleepDiaryEntry | undefined {
    return this.history.sleepDiaryCheckins.get(this.selectedDate);
  }

  get selectedDailyCheckin(): DailyCheckinEntry | undefined {
    return this.history.dailyCheckins.get(this.selectedDate);
  }

  /** The night is known, for instance from a tracker, but not how the person felt about it. */
  incompleteSleepCheckin(): boolean {
    const { selectedDailyCheckin: checkin, selectedSleepDiary: diary } = this;
    if (!checkin || !diary || diary.hoursSlept === NOT_RECORDED) return false;
    return checkin.sleepQualityFormatted === NOT_RECORDED || checkin.feelFormatted === NOT_RECORDED;
  }

  /** Has the coach go through the chosen day again. */
  onClickEditEntry(): void {
    if (this.isNavigationDisabled()) return;
    this.ContextService.selectedSleepDiary = this.selectedSleepDiary;
    this.ContextService.selectedDailyCheckin = this.selectedDailyCheckin;
    this.setBackRoute();
    this.onTransition(true, 'daily-checkin');
  }

  /** Begins today's check-in, which opens at once. */
  onClickWriteEntry(): void {
    this.setBackRoute();
    this.ContextService.requestLogGoal(true, GoalLogSources.SLEEP_DIARY);
  }

  // The questions

  onClickSleepDiaryEntry(): void {
    this.showSleepDiaryEntry = true;
    void this.loadGoal();
  }

  onClickSleepDiaryEntryClose(): void {
    this.showSleepDiaryEntry = false;
    this.sleepDiaryQuestionAnswers = {};
  }

  /** Sends the answers together with the night as it stands, and fetches the days around it again. */
  onSubmitSleepDiaryEntry({ sleepQuality, feel, goal }: DiaryAnswers): void {
    const { PQUSID, date } = this.selectedDailyCheckin!;
    const isGoalTold = goal !== undefined && this.LogGoal.SelectedGoal;
    const sending = this.DailyCheckinService.send(date, true, {
      goal: isGoalTold ? Object.assign(this.LogGoal, { Outcome: goal }) : undefined,
      daily: [0, sleepQuality, feel, 0, PQUSID, date],
      diary: describeNight(this.selectedSleepDiary!),
    }).then((arrived) => this.onSubmitted(arrived, date));
    this.showSleepDiaryEntry = false;
    void this.load([-1, 0, 1].map((days) => dayjs(date).add(days, 'day').format('YYYY-MM-DD')), sending);
  }

  private async loadGoal(): Promise<void> {
    const log = (this.LogGoal = new GoalLog());
    await this.whileOpen(this.DailyGoalService.load(log));
    this.goalPrompt = log.SelectedGoal?.GoalPrompt || this.goalPrompt;
  }

  /** What didn't arrive stands in the panel again. */
  private onSubmitted(arrived: boolean, date: string): void {
    if (date !== this.selectedDate) return;
    this.showSleepDiaryEntry = !arrived;
    if (arrived) this.sleepDiaryQuestionAnswers = {};
  }

  // Naps

  /** Lets the person turn to the beginning or the end of a nap. */
  onClickAddNap(edge: 'start' | 'end'): void {
    if (this.savingNap) return;
    this.SelectorService.showTimePicker({
      title: 'Add nap',
      confirmText: 'Update',
      selected: ['1', '00', 'pm'],
      callback: (_, values) => {
        if (this.savingNap) return;
        this.nap = { ...this.nap, [`${edge}Time`]: this.SelectorService.extractTimeFromPicker(values).isoTime };
        const { startTime, endTime } = this.nap;
        if (startTime && endTime) void this.addNap({ startTime, endTime });
      },
    });
  }

  /** Keeps a nap at once; when the server refuses it, the day is as it was, and the times wait for another try. */
  private async addNap(nap: Nap): Promise<void> {
    const earlier = this.selectedSleepDiary!;
    if (napLength(nap) <= 0) return this.ContextService.setError('Start time cannot be more than end time');
    const entry = new SleepDiaryEntry();
    entry.populateWithReplica({ ...earlier, naps: [...earlier.naps, nap] });
    entry.calculateHoursSlept();
    this.history.sleepDiaryCheckins.set(entry.date, entry);
    this.savingNap = true;
    const reply = await this.VelnoraAssessmentService.submitSleepDiaryCheckin(...describeNight(entry));
    this.savingNap = false;
    if (reply.Succeeded) {
      this.nap = {};
      return;
    }
    this.history.sleepDiaryCheckins.set(entry.date, earlier);
    this.ContextService.setError(reply.ErrorMessage);
  }
}

/** A night as it is sent. */
function describeNight(entry: SleepDiaryEntry): Checkin['diary'] {
  const { bedTime, timeToSleep, timeDisturbances, wakeTime, reflection, naps, PQUSID, date } = entry;
  const [asleep, lost] = [timeToSleep, timeDisturbances].map((value) => (value === NOT_RECORDED ? '' : String(value)));
  return [bedTime, asleep, lost, wakeTime, reflection, naps, PQUSID, date];
}
