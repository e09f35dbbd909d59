import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';
import { ProgramDirectorService } from '../director/program-director.service';
import { ProgramQuizService } from '../quiz/program-quiz.service';
import { ReferralPageBase } from './referral-page-base';
import { talvioScript } from './talvio-script';

/** What the partner is told of a member of the fund. */
interface MemberDetails {
  firstName: string;
  /** "YYYY-MM-DD", or as the member gave it. */
  dob: string;
  membershipId: string | null;
}

/** Puts a member or an employee of the partner fund in touch with a psychologist. */
@Component({
  selector: 'program-chatbot-talvio',
  template: '<chat-screen [page]="this" [translated]="false" times="lists" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramChatbotTalvioComponent extends ReferralPageBase implements OnInit {
  readonly ProgramDirectorService = inject(ProgramDirectorService);
  readonly ProgramQuizService = inject(ProgramQuizService);

  readonly Script = talvioScript;

  /** Known from the membership's own questions, else from here on. */
  nwhMemberDetails: MemberDetails | null = null;

  override async ngOnInit(): Promise<void> {
    super.ngOnInit();
    const reply = await this.whileOpen(this.ProgramQuizService.getSubmission('nwh-membership-details'));
    this.nwhMemberDetails = reply.Succeeded ? this.readMember(reply.Data?.[0]?.Responses) : null;
    this.startChat();
  }

  protected override begin(): void {
    this.chat.ask(this.nwhMemberDetails ? 'TALVIO_PREFERRED_CONTACT' : 'TALVIO_DOB');
  }

  override onBackButton(): void {
    this.goBack(this.ContextService.getBackRoute());
  }

  /** Without a date of birth it has to be asked, and the rest follows from the account. */
  private readMember(responses: Record<string, { FieldValue?: string }> | undefined): MemberDetails | null {
    const dob = responses?.['NwhMemberDob']?.FieldValue;
    if (!dob) return null;
    return {
      firstName: responses['NwhMemberFirstName']?.FieldValue || (this.ContextService.user?.FirstName ?? ''),
      dob,
      membershipId: responses['NwhMemberId']?.FieldValue || null,
    };
  }
}
