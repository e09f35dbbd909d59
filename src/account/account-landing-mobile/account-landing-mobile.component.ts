import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { TrackEvents } from '../../core/constants/track-names';
import { SharedModule } from '../../shared/shared.module';
import { AccountPageBase } from '../account-page-base';
import { AccountPartnerComponent } from '../account-partner.component';

/** The way into the account area: somebody whom the device remembers goes on to the password, others choose. */
@Component({
  selector: 'account-landing-mobile',
  templateUrl: './account-landing-mobile.component.html',
  imports: [SharedModule, AccountPartnerComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountLandingMobileComponent extends AccountPageBase {
  /** The choices may be shown. */
  bReady = false;

  override ngOnInit(): void {
    super.ngOnInit();
    this.AppNavigatorService.setButtons(false, false);
    if (this.AccountMobileService.isReturningUser()) void this.checkReturningUser();
    else this.choose();
  }

  override onReady(): void {
    super.onReady();
    this.bReady = true;
    this.track(TrackEvents.PRE_ACCOUNT_LANDING);
    this.onAnimationIntro();
  }

  isReady(): boolean {
    return this.bReady;
  }

  /** Somebody new begins the coach's conversation, also when another person was interrupted in it. */
  override onClickCreateAccount(): void {
    this.onTransition(true, 'onboard/first-run');
  }

  /** Looks the remembered person up, so that only the password is left to enter. */
  private async checkReturningUser(): Promise<void> {
    this.AccountMobileService.DisplayClass = 'night-begin';
    const { FirstName, LastName, EmailAddress, CID, ParentEmployee } = this.User;
    const device = this.DeviceService.getDeviceInfo();
    const reply = await this.request(() =>
      this.ContextMobileService.LoginPreflight(FirstName, LastName, EmailAddress, CID, device, ParentEmployee),
    );
    if (reply?.Succeeded) {
      const { Installation, Session } = reply.Data;
      this.ContextMobileService.initInstallation(null, Installation);
      this.ContextService.initInstallation(null, Installation, Session);
      this.navigate('account/login/password');
    } else {
      this.User.ReturningUser = false;
      this.choose();
    }
  }

  private choose(): void {
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.AccountMobileService.DisplayClass = 'night-start';
    this.onReady();
  }
}
