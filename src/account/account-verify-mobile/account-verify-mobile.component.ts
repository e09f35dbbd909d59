import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AccountStatuses, CoachPoses } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { SharedModule } from '../../shared/shared.module';
import { AccountPageBase } from '../account-page-base';

/** Waits until the signed-in person has followed the link of the verification e-mail. */
@Component({
  selector: 'account-verify-mobile',
  templateUrl: './account-verify-mobile.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountVerifyMobileComponent extends AccountPageBase {
  Ready = false;
  private $verifyTimer: ReturnType<typeof setTimeout> | undefined;

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) {
      this.navigate('platform');
      return;
    }
    this.AppNavigatorService.setButtons(false, true);
    this.AccountMobileService.DisplayClass = 'night-middle';
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.setTimer();
    this.onReady();
  }

  override onReady(): void {
    super.onReady();
    this.Ready = true;
    this.onAnimationIntro();
  }

  isAccountVerified(): boolean {
    return this.ContextService.user?.Status === AccountStatuses.VERIFIED;
  }

  /** Asks the server again in a while. */
  setTimer(): void {
    this.clearTimer();
    this.$verifyTimer = this.later(10000, () => void this.onClickVerfiyCheck());
  }

  clearTimer(): void {
    this.cancelLater(this.$verifyTimer);
  }

  /** Goes on to the first screen once the address is verified. */
  async onClickVerfiyCheck(): Promise<void> {
    const reply = await this.whileOpen(this.ContextService.AccountVerified());
    if (!reply.Succeeded) {
      this.setTimer();
      return;
    }
    this.clearTimer();
    this.ContextMobileService.Processing = false;
    this.AccountMobileService.drTuvo(true, CoachPoses.SUCCESS);
    this.resetErrors();
    this.AppNavigatorService.setButtons(false, false);
    this.onAnimationIntro();
    await this.pause(3000);
    this.ContextService.SuccessReport = '';
    if (this.ContextService.isUserAuthenticated()) this.onTransition(true, 'platform');
    else this.onTransition(false, 'account/login/username');
  }

  /** Has the e-mail sent again. */
  async onClickVerfiyRetry(): Promise<void> {
    if (this.ContextMobileService.Processing) return;
    this.track(TrackEvents.ACCOUNT_VERIFY_RETRY, TrackActions.SUBMIT);
    const reply = await this.request(() => this.ContextService.RequestVerifyEmail());
    if (!reply) return;
    if (reply.Succeeded) {
      this.resetErrors();
      await this.announce('An email has been sent with a link to verify your account!');
    } else {
      this.refuse('Hmm..there was an error sending your verification. Please try again in a few moments.');
    }
  }

  onClickIncorrectEmail(): void {
    this.onTransition(true, 'account/verify/incorrect');
  }

  /** Signs out, which leads to the coach's conversation. */
  override async onBackButton(): Promise<void> {
    if (this.isNavigationDisabled()) return;
    const reply = await this.request(() => this.ContextService.Logout());
    if (reply && !reply.Succeeded) this.refuse(reply.ErrorMessage);
  }
}
