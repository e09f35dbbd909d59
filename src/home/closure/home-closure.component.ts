import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { GoalLog } from '../../core/models/goal-log';
import { StorageKeys } from '../../core/constants/storage-keys';
import { today } from '../../core/dates';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { CLOSURE, UnsentAnswers } from '../../core/services/unsent-answers';
import { ChatPageBase } from '../../shared/chat/chat-page-base';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';
import { DailyGoalService } from '../daily-goal.service';
import { closureScript } from './closure-script';

/** After about a month the coach asks, once, what has become better. Home leads here once a day until it is answered. */
@Component({
  selector: 'home-closure',
  template: '<chat-screen [page]="this" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeClosureComponent extends ChatPageBase {
  private readonly DailyGoalService = inject(DailyGoalService);
  private readonly LocalStorageService = inject(LocalStorageService);
  readonly UnsentAnswers = inject(UnsentAnswers);

  readonly Script = closureScript;

  LogGoal = new GoalLog();

  override ngOnInit(): void {
    super.ngOnInit();
    this.startChat();
    this.beginDaily(() => this.startChat());
    this.untilLeft(this.ContextService.$newContext.subscribe(() => this.leaveAnswered()));
  }

  startChat(isAgain = false): void {
    this.chat.resetChat();
    const { user } = this.ContextService;
    if (!user) return this.RedirectUnauthenticatedUser();
    // Whoever has no time for it now is asked again tomorrow.
    this.LocalStorageService.setStorageByKey(StorageKeys.CLOSURE_ASKED, today());
    this.LogGoal = new GoalLog();
    void this.DailyGoalService.load(this.LogGoal);
    this.AccountMobileService.DisplayClass = 'night-shine';
    this.chat.tracking.trackStart();
    this.chat.greet(`${this.TimeService.getGreeting()} ${user.FirstName}`);
    this.chat.ask(this.UnsentAnswers.get(CLOSURE) && !isAgain ? 'VOSK_ASSESSMENT_FAILURE' : 'VOSK_CLOSURE_START');
    this.onReady();
  }

  /** Asks everything anew. The answers that didn't arrive stay until there are others. */
  answerAgain(): false {
    this.startChat(true);
    return false;
  }

  /** Whoever has answered on another phone needn't answer again. */
  private leaveAnswered(): void {
    const isWaiting = this.chat.hasAnswers() || this.UnsentAnswers.get(CLOSURE);
    if (this.ContextService.user?.CompleteUser && !isWaiting) this.leave(false, 'home');
  }

  override onBackButton(): void {
    this.goBack('home');
  }
}
