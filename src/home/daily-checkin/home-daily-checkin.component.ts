import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ChatStepIds } from '../../core/constants/chat-steps';
import { GoalLog } from '../../core/models/goal-log';
import { ordinal } from '../../core/ordinal';
import { localDay, today } from '../../core/dates';
import { UnsentAnswers } from '../../core/services/unsent-answers';
import { ActionRemindersService } from '../../director/actions/action-reminders.service';
import { HomeAction } from '../../director/actions/home-action';
import { ChatPageBase } from '../../shared/chat/chat-page-base';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';
import { DailyCheckinService } from '../daily-checkin.service';
import { DailyGoalService } from '../daily-goal.service';
import { DailyCheckinEntry } from '../models/daily-checkin-entry';
import { HomeScreen } from '../models/home-screen';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import { checkinScript } from './checkin-script';
import { followSending } from './submission';

/** How long the coach looks for what is known of a day before he goes on without it, in milliseconds. */
const PATIENCE = 10_000;

/** The coach asks how the night was, how the person feels and how their goal went. The sleep diary may choose the day. */
@Component({
  selector: 'home-daily-checkin',
  template: '<chat-screen [page]="this" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeDailyCheckinComponent extends ChatPageBase {
  private readonly ActionRemindersService = inject(ActionRemindersService);
  private readonly DailyGoalService = inject(DailyGoalService);
  readonly DailyCheckinService = inject(DailyCheckinService);
  readonly UnsentAnswers = inject(UnsentAnswers);

  readonly Script = checkinScript;

  LogGoal = new GoalLog();
  /** What home suggests; the first one is recommended at the end. */
  Actions: HomeAction[] = [];
  /** The day on which the conversation began; it is about that one also when the next one begins. */
  private today = '';
  /** Whether the server could say what is known of the night already. */
  private nightKnown = Promise.resolve(true);

  override ngOnInit(): void {
    super.ngOnInit();
    this.startChat();
    // Whoever comes back the next morning has another night to tell of.
    this.beginDaily(() => {
      this.forgetSelection();
      this.startChat();
    });
    this.untilLeft(this.ContextService.$newContext.subscribe(() => this.reload()));
  }

  startChat(isAgain = false): void {
    this.chat.resetChat();
    const { user } = this.ContextService;
    if (!user) return this.RedirectUnauthenticatedUser();
    this.today = today();
    this.LogGoal = new GoalLog();
    this.nightKnown = this.load();
    this.AccountMobileService.DisplayClass = 'night-shine';
    this.chat.tracking.trackStart();
    const when = this.isToday() ? 'yesterday' : `on the ${this.nameDay()}`;
    const greeting = `${this.TimeService.getGreeting()} ${user.FirstName}`;
    const isTold = !!this.UnsentAnswers.get(this.getDay()) && !isAgain;
    this.chat.greet(isTold ? greeting : `${greeting}. It's time to check in and see how you went ${when}`);
    this.onReady();
    this.chat.goOn(isTold ? followSending(this) : 'VOSK_NEW_SLEEP_LAST_24');
  }

  /** Asks everything anew. The answers that didn't arrive stay until there are others. */
  answerAgain(): false {
    this.startChat(true);
    return false;
  }

  override onBackButton(): void {
    this.goBack('home');
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.forgetSelection();
  }

  // The day that is told

  /** What the sleep diary knows of the day that was chosen there; without one it is about today. */
  get selectedDailyCheckin(): DailyCheckinEntry | null {
    return this.ContextService.selectedDailyCheckin;
  }

  get selectedSleepDiary(): SleepDiaryEntry | null {
    return this.ContextService.selectedSleepDiary;
  }

  forgetSelection(): void {
    this.ContextService.selectedDailyCheckin = this.ContextService.selectedSleepDiary = null;
  }

  /** The day, written YYYY-MM-DD. */
  getDay(): string {
    return this.selectedDailyCheckin?.date || this.today;
  }

  isToday(): boolean {
    return this.getDay() === this.today;
  }

  /** Such as "3rd Dec". */
  nameDay(): string {
    const day = localDay(this.getDay());
    return `${ordinal(day.getDate())} ${this.TimeService.getMonthLabel(day.getMonth() + 1)}`;
  }

  /** Settles when it is clear what is known of the night. Whoever began without a connection may have one by now. */
  async findNight(): Promise<void> {
    if (!(await this.nightKnown)) await this.load();
  }

  /** Gives a reply, or nothing when it takes too long to be waited for. */
  patiently<T>(reply: Promise<T>): Promise<T | void> {
    return Promise.race([reply, this.pause(PATIENCE)]);
  }

  /**
   * Fetches the goal and what to recommend, and says whether it is clear what is known of the night. The diary brings that
   * along.
   */
  private async load(isNightKnown = !!this.selectedDailyCheckin): Promise<boolean> {
    void this.DailyGoalService.load(this.LogGoal);
    void this.loadActions();
    return isNightKnown || this.loadNight();
  }

  /** Much may have been told elsewhere since, but nothing changes under somebody who is answering, or corrects a day. */
  private reload(): void {
    if (!this.chat.hasAnswers()) this.nightKnown = this.load(!!this.selectedDailyCheckin?.PQUSID);
  }

  /** Looks for today's night, which a tracker or a program may know, or an earlier check-in. */
  private async loadNight(): Promise<boolean> {
    const day = this.getDay();
    const { isTold, night, Succeeded } = await this.whileOpen(this.DailyCheckinService.fetch(day));
    // The answers on naps are about those that were known when they were asked for.
    if (night && day === this.getDay() && !this.chat.getResponse(ChatStepIds.VOSK_SLEEP_DIARY_NAPS)) {
      this.ContextService.selectedSleepDiary = new SleepDiaryEntry(day);
      this.ContextService.selectedSleepDiary.populate(night);
    }
    // Whoever has told the day on another phone needn't tell it again.
    if (isTold && !this.chat.hasAnswers() && !this.UnsentAnswers.get(day)) this.leave(false, 'sleep-diary');
    return Succeeded;
  }

  private async loadActions(): Promise<void> {
    this.Actions = [];
    const reply = await this.whileOpen(this.ContextService.GetUserHomeScreen());
    if (!reply.Succeeded) return;
    const home = new HomeScreen();
    home.populate(reply.Data, this.ContextService.installation!);
    this.Actions = home.Actions;
    // Home, opened days later, won't hear of them.
    this.ActionRemindersService.remove(home.ActionsComplete.map(({ ActionId }) => ActionId));
  }
}
