import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { PreflightForm } from '../../core/models/preflight-form';
import { SharedModule } from '../../shared/shared.module';
import { AccountEntryComponent } from '../account-entry/account-entry.component';
import { AccountPageBase } from '../account-page-base';
import { EmailDomainsComponent } from '../email-domains.component';

/** Corrects a mistyped e-mail address before it is verified. */
@Component({
  selector: 'account-verify-incorrect-mobile',
  templateUrl: './account-verify-incorrect-mobile.component.html',
  imports: [SharedModule, AccountEntryComponent, EmailDomainsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountVerifyIncorrectMobileComponent extends AccountPageBase {
  /** The signed-in person's address when the page opened. */
  InitialEmail = '';
  bReady = false;
  /** The server has taken the new address. */
  bSuccess = false;

  override ngOnInit(): void {
    super.ngOnInit();
    const user = this.ContextService.user;
    if (!user) {
      this.RedirectUnauthenticatedUser();
      return;
    }
    this.AppNavigatorService.setButtons(false, true);
    // A form of its own: the one that the account pages share is about signing in.
    this.User = new PreflightForm();
    this.User.EmailAddress = this.InitialEmail = user.Username;
    this.track(TrackEvents.ACCOUNT_VERIFY_INCORRECT, TrackActions.VIEW, { Username: user.Username });
    this.bReady = true;
    this.onAnimationIntro();
  }

  isReady(): boolean {
    return this.bReady;
  }

  isSuccess(): boolean {
    return this.bSuccess;
  }

  override validateEmail(): boolean {
    if (!super.validateEmail()) return false;
    return this.User.EmailAddress !== this.InitialEmail || this.refuse('You have not changed your email!');
  }

  /** Has the server take the new address and send the verification there. */
  async onClickConfirm(): Promise<void> {
    this.hideKeyboard();
    if (!this.validateEmail()) return;
    const { EmailAddress } = this.User;
    const reply = await this.request(() => this.ContextService.UpdateUsername(EmailAddress));
    if (!reply) return;
    if (!reply.Succeeded) {
      this.refuse(reply.ErrorMessage);
      return;
    }
    this.bSuccess = true;
    this.AccountMobileService.DisplayClass = 'night-shine';
    this.AppNavigatorService.setButtons(false, false);
    this.resetErrors();
    const user = this.ContextService.user;
    if (user) user.Username = user.Email = EmailAddress;
    void this.ContextService.RequestVerifyEmail();
    this.track(TrackEvents.ACCOUNT_VERIFY_INCORRECT_UPDATE, TrackActions.CLICK, {
      OldUsername: this.InitialEmail,
      NewUsername: EmailAddress,
    });
    await this.pause(3000);
    this.onTransition(false, 'account/verify');
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled()) return;
    this.resetErrors();
    this.onTransition(false, 'account/verify');
  }
}
