import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { capitalizeFirstLetter, splitName } from '../../core/names';
import { UtilService } from '../../core/services/util.service';
import { SharedModule } from '../../shared/shared.module';
import { AccountEntryComponent } from '../account-entry/account-entry.component';
import { AccountPageBase } from '../account-page-base';

/** Asks for the name of somebody who signs up; the last name only when the whole name held one word. */
@Component({
  selector: 'account-register-start',
  templateUrl: './account-register-start.component.html',
  imports: [SharedModule, AccountEntryComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountRegisterStartComponent extends AccountPageBase {
  private readonly UtilService = inject(UtilService);

  readonly Steps = ['firstname', 'lastname'];
  CurrentStep = '';

  override ngOnInit(): void {
    super.ngOnInit();
    this.KeyboardService.disableScrollingInShrinkView(false);
    this.KeyboardService.hideFormAccessoryBar(false);
    this.AppNavigatorService.setButtons(true, true);
    this.onEveryStep(() => this.onCheckRoute());
  }

  /** Shows the step that the address names. */
  onCheckRoute(): void {
    this.onTransitionReset();
    this.CurrentStep = this.readStep('step', this.Steps);
    this.resetErrors();
    this.AccountMobileService.DisplayClass = 'night-start';
    if (this.isFirstName()) {
      this.track(TrackEvents.PRE_ACCOUNT_NAME, TrackActions.VIEW, { LastName: 0 });
    } else if (this.isLastName()) {
      this.track(TrackEvents.PRE_ACCOUNT_NAME, TrackActions.VIEW, { LastName: 1, FirstName: this.User.FirstName });
    }
    if (this.isFirstName() || this.isLastName()) this.AccountMobileService.drTuvo(true, CoachPoses.WELCOME);
    this.onAnimationIntro();
  }

  isFirstName(): boolean {
    return this.CurrentStep === 'firstname';
  }

  isLastName(): boolean {
    return this.CurrentStep === 'lastname';
  }

  onFirstNameChange(): Promise<void> {
    return this.take(() => this.validateFirstName());
  }

  onLastNameChange(): Promise<void> {
    return this.take(() => this.validateLastName());
  }

  /** Checks the whole name, and splits it into first and last name. */
  validateFirstName(): boolean {
    this.resetErrors();
    const name = this.User.EnterName?.trim();
    if (!name) return this.refuse('You are missing your name');
    if (!this.UtilService.validateTextEntry(name)) return this.refuse('You must enter a valid name');
    Object.assign(this.User, splitName(name));
    return true;
  }

  validateLastName(): boolean {
    this.resetErrors();
    const name = this.User.LastName?.trim();
    if (!name) return this.refuse('You are missing your last name');
    if (!this.UtilService.validateTextEntry(name)) return this.refuse('You must enter a valid last name');
    this.User.LastName = capitalizeFirstLetter(name);
    return true;
  }

  handleNext(): void {
    if (this.isFirstName() && !this.User.LastName) this.onTransition(true, 'account/register/lastname');
    else this.handleNextExit();
  }

  /** Goes on to the registration when an invitation has named the organisation, else to the organisation's code. */
  handleNextExit(): void {
    const alias = encodeURIComponent(this.getInstallationAlias());
    const isInvited = this.User.Express && alias;
    this.onTransition(true, isInvited ? `account/register/${alias}/start` : 'account/register-landing/activate-code');
  }

  override onNextButton(): void {
    if (this.isFirstName()) void this.onFirstNameChange();
    else if (this.isLastName()) void this.onLastNameChange();
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled()) return;
    this.resetErrors();
    if (this.isLastName()) {
      this.onTransition(false, 'account/register/firstname');
    } else {
      this.AccountMobileService.resetUser();
      this.onTransition(false, 'account/landing');
    }
  }

  /** Takes an entry once, though leaving the field and tapping its arrow both commit it. */
  private async take(validate: () => boolean): Promise<void> {
    this.hideKeyboard();
    if (this.ContextMobileService.Processing || !validate()) return;
    const taken = await this.request(() => new Promise((resolve) => this.later(200, () => resolve(true))));
    if (taken) this.handleNext();
  }
}
