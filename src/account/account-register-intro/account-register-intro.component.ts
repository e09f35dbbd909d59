import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { TitledStep } from '../../core/models/titled-step';
import { SharedModule } from '../../shared/shared.module';
import { AccountPageBase } from '../account-page-base';

/** The coach's welcome to somebody invited, with the stages of joining. */
@Component({
  selector: 'account-register-intro',
  templateUrl: './account-register-intro.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountRegisterIntroComponent extends AccountPageBase {
  readonly Steps = ['Create your account', 'Take the sleep test', 'Start your program'].map(
    (title) => new TitledStep(title),
  );

  override ngOnInit(): void {
    super.ngOnInit();
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.AccountMobileService.DisplayClass = 'night-start';
    this.AppNavigatorService.setButtons(true, true);
    this.onAnimationIntro();
  }

  /** Whether no further step follows the one at this position. */
  isLastStep(position: number): boolean {
    return position + 1 === this.Steps.length;
  }

  /** Goes on to what the invitation doesn't tell: the name, the address of somebody invited by text message, the password. */
  override onNextButton(): void {
    const { Token, FirstName, LastName, EmailAddress } = this.User;
    const alias = encodeURIComponent(this.ContextMobileService.currentInstallation?.Alias ?? '');
    if (!Token || !FirstName || !LastName) this.onTransition(true, 'account/register/start');
    else this.onTransition(true, `account/register/${alias}/${EmailAddress ? 'password' : 'start'}`);
  }

  override onBackButton(): void {
    if (this.User.Express) {
      this.User.Express = false;
      this.User.Token = '';
    }
    this.onTransition(false, 'account/landing');
  }
}
