import { Directive, OnInit } from '@angular/core';
import { PreflightForm } from '../../core/models/preflight-form';
import { ChatPageBase } from '../../shared/chat/chat-page-base';

/** A conversation that puts a person in touch with a partner who helps. It stands outside the programs. */
@Directive()
export abstract class ReferralPageBase extends ChatPageBase implements OnInit {
  User = new PreflightForm();

  /** The partner has been told of the person. */
  SignedUp = false;

  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.DisplayClass = 'night';
  }

  startChat(): void {
    this.chat.resetChat();
    const { user } = this.ContextService;
    if (!user) return this.RedirectUnauthenticatedUser();
    this.chat.AllowUndo = true;
    this.SignedUp = false;
    const { FirstName, LastName, Email } = user;
    this.User = Object.assign(new PreflightForm(), { FirstName, LastName, EmailAddress: Email });
    this.chat.createMessage(
      `This is an important first step ${FirstName}, we just have a few extra questions for you to get you signed up ` +
        'to the program',
    );
    this.begin();
    this.onReady();
  }

  /** Asks the first question. */
  protected abstract begin(): void;
}
