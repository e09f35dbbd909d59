import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { settings } from '../../core/settings';
import { SharedModule } from '../../shared/shared.module';
import { AccountPageBase } from '../account-page-base';

/** Tells somebody without an activation code how to get one. */
@Component({
  selector: 'account-register-no-code',
  templateUrl: './account-register-no-code.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountRegisterNoCodeComponent extends AccountPageBase {
  protected readonly supportEmail = settings.supportEmail;
  protected readonly demoPage = `${settings.website}/book-demo/`;

  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.DisplayClass = 'night-middle';
    this.AppNavigatorService.setButtons(false, true);
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.onReady();
    this.onAnimationIntro();
  }

  override onBackButton(): void {
    this.onTransition(false, 'account/register-landing/activate-code');
  }
}
