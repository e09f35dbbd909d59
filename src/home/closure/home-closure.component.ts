import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { GoalLog } from '../../core/models/goal-log';
import { ChatPageBase } from '../../shared/chat/chat-page-base';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';
import { DailyGoalService } from '../daily-goal.service';
import { closureScript } from './closure-script';

/** After about a month the coach asks, once, what has become better. Home leads here until it is answered. */
@Component({
  selector: 'home-closure',
  template: '<chat-screen [page]="this" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeClosureComponent extends ChatPageBase {
  private readonly DailyGoalService = inject(DailyGoalService);

  readonly Script = closureScript;

  LogGoal = new GoalLog();

  override ngOnInit(): void {
    super.ngOnInit();
    this.startChat();
  }

  startChat(): void {
    this.chat.resetChat();
    const { user } = this.ContextService;
    if (!user) return this.RedirectUnauthenticatedUser();
    this.LogGoal = new GoalLog();
    void this.DailyGoalService.load(this.LogGoal);
    this.AccountMobileService.DisplayClass = 'night-shine';
    this.chat.tracking.trackStart();
    this.chat.greet(`${this.TimeService.getGreeting()} ${user.FirstName}`);
    this.chat.ask('VOSK_CLOSURE_START');
    this.onReady();
  }

  override onBackButton(): void {
    this.goBack('home');
  }
}
