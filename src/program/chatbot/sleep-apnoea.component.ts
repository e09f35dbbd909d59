import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { ClincalService } from '../../core/services/clincal.service';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';
import { ProgramQuizService } from '../quiz/program-quiz.service';
import { ReferralPageBase } from './referral-page-base';
import { sleepApnoeaScript, TRACK_PAGE } from './sleep-apnoea-script';

/** Signs a person up for a sleep study at home. */
@Component({
  selector: 'program-chatbot-sleep-apnoea',
  template: '<chat-screen [page]="this" [translated]="false" times="lists" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramChatbotSleepApnoeaComponent extends ReferralPageBase implements OnInit {
  readonly ClincalService = inject(ClincalService);
  readonly ProgramQuizService = inject(ProgramQuizService);

  readonly Script = sleepApnoeaScript;

  override ngOnInit(): void {
    super.ngOnInit();
    this.startChat();
  }

  protected override begin(): void {
    this.chat.ask('SA_ADDRESS');
  }

  override onBackButton(): void {
    this.goBack(this.getWayBack());
  }

  /** Leads to the screening's own page of the action plan, or on in the plan of a program that sent the person here. */
  getWayBack(): string {
    const route = this.ContextService.getBackRoute();
    return /^\/?program\//.test(route) ? route : TRACK_PAGE;
  }
}
