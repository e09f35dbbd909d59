import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { SharedModule } from '../../shared/shared.module';
import { AccountPageBase } from '../account-page-base';

/** Asks somebody new whether they have an activation code. */
@Component({
  selector: 'account-new-user-mobile',
  templateUrl: './account-new-user-mobile.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountNewUserMobileComponent extends AccountPageBase {
  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.drTuvo(true, CoachPoses.WELCOME);
    this.AccountMobileService.DisplayClass = 'night-start';
    this.onAnimationIntro();
  }

  onClickYesCode(): void {
    this.User.ActivationCode = true;
    this.onClickCodeLookup();
  }

  onClickNoCode(): void {
    this.User.ActivationCode = false;
    this.onClickNoCodePanel();
  }

  override onBackButton(): void {
    this.onTransition(false, 'account/register/start');
  }
}
