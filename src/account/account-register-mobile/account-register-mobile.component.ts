import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CoachPoses, PreflightCodes } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { UtilService } from '../../core/services/util.service';
import { passwordDigest } from '../../core/password-digest';
import { settings } from '../../core/settings';
import { SharedModule } from '../../shared/shared.module';
import { AccountEntryComponent } from '../account-entry/account-entry.component';
import { AccountPageBase } from '../account-page-base';
import { EmailDomainsComponent } from '../email-domains.component';

const POSES: Record<string, CoachPoses> = {
  username: CoachPoses.WELCOME_BACK,
  password: CoachPoses.PASSWORD,
  confirm: CoachPoses.WELCOME_BACK,
  success: CoachPoses.SUCCESS,
};

/**
 * Creates the account of somebody who has given a name and an organisation: an e-mail address that is free, a password,
 * and the organisation's terms.
 */
@Component({
  selector: 'account-register-mobile',
  templateUrl: './account-register-mobile.component.html',
  imports: [SharedModule, AccountEntryComponent, EmailDomainsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountRegisterMobileComponent extends AccountPageBase {
  private readonly UtilService = inject(UtilService);

  readonly Steps = ['username', 'password', 'confirm', 'success'];
  CurrentStep = '';
  /** The e-mail address has an account already. */
  forgottenPassword = false;
  TrackId = '';

  override ngOnInit(): void {
    super.ngOnInit();
    this.KeyboardService.disableScrollingInShrinkView(false);
    this.KeyboardService.hideFormAccessoryBar(false);
    this.AppNavigatorService.setButtons(true, true);
    this.onEveryStep(() => this.onCheckRoute());
  }

  /** Shows the step that the address names, as long as the organisation is known. */
  onCheckRoute(): void {
    this.onTransitionReset();
    this.CurrentStep = this.readStep('step', this.Steps);
    if (!(this.isSuccess() ? this.ContextService.installation : this.ContextMobileService.installation)) {
      this.navigate('platform');
      return;
    }
    this.resetErrors();
    this.setDRTuvo();
    this.trackStep();
    if (this.isSuccess()) void this.greet();
    else this.AccountMobileService.DisplayClass = 'night-begin';
    this.onAnimationIntro();
  }

  isEmail(): boolean {
    return this.CurrentStep === 'username';
  }

  isPassword(): boolean {
    return this.CurrentStep === 'password';
  }

  isConfirm(): boolean {
    return this.CurrentStep === 'confirm';
  }

  isSuccess(): boolean {
    return this.CurrentStep === 'success';
  }

  override setDRTuvo(): void {
    if (POSES[this.CurrentStep]) this.AccountMobileService.drTuvo(true, POSES[this.CurrentStep]);
  }

  // The steps' actions

  /** Goes on when nobody has an account with the e-mail address. */
  async onEmailChange(): Promise<void> {
    this.forgottenPassword = false;
    this.hideKeyboard();
    if (!this.validateEmail()) return;
    const { FirstName, LastName, EmailAddress, ParentEmployee } = this.User;
    const cid = this.ContextMobileService.installation?.CID ?? 0;
    const device = this.DeviceService.getDeviceInfo();
    const reply = await this.request(() =>
      this.ContextMobileService.LoginPreflight(FirstName, LastName, EmailAddress, cid, device, ParentEmployee),
    );
    if (!reply) return;
    if (reply.Succeeded) {
      this.forgottenPassword = true;
      this.refuse('Hmm...it looks like there is already an account with this email');
    } else if (reply.ErrorCode === PreflightCodes.UNKNOWN_PERSON || reply.ErrorCode === PreflightCodes.OTHER_ORGANISATION) {
      this.TrackId = reply.Data?.TrackId ?? '';
      this.handleNext();
    } else {
      this.refuse(reply.ErrorMessage);
    }
  }

  onPasswordChange(): void {
    this.hideKeyboard();
    this.resetErrors();
    if (this.validatePassword()) this.handleNext();
  }

  /** Accepts the terms and creates the account. */
  onClickTC(): void {
    this.resetErrors();
    void this.onClickSubmit();
  }

  async onClickSubmit(): Promise<void> {
    this.hideKeyboard();
    if (!this.validate()) return;
    const { FirstName, LastName, EmailAddress, Password, Express, Token, ParentEmployee, OriginOption } = this.User;
    const reply = await this.request(() =>
      this.ContextMobileService.Register(
        `${FirstName} ${LastName}`,
        EmailAddress,
        passwordDigest(Password),
        '',
        Express ? Token : null,
        this.DeviceService.getDeviceInfo(),
        ParentEmployee,
        OriginOption,
      ),
    );
    if (reply?.Succeeded) this.handleRegistered();
    else if (reply) this.refuse(reply.ErrorMessage);
  }

  /** Leads to the sign-in, for an address that has an account. */
  onClickGoToLogin(): void {
    this.onTransition(true, 'account/login/password');
  }

  handleNext(): void {
    if (this.isEmail()) this.open('password');
    else if (this.isPassword()) this.open('confirm');
    else if (this.isSuccess()) this.onTransition(true, 'platform');
  }

  override onNextButton(): void {
    if (this.isEmail()) void this.onEmailChange();
    else if (this.isPassword()) this.onPasswordChange();
    else if (this.isConfirm()) this.onClickTC();
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled() || this.isSuccess()) return;
    this.resetErrors();
    const { Express, Token } = this.User;
    if (this.isConfirm()) this.open('password', false);
    else if (this.isPassword() && !(Express && Token)) this.open('start', false);
    else this.onTransition(false, Express ? 'account/register/start' : 'account/register-landing/activate-code');
  }

  // Checks; each says what is wrong

  override validate(): boolean {
    this.resetErrors();
    return this.validateFirstName() && this.validateLastName() && this.validateEmail() && this.validatePassword();
  }

  validateFirstName(): boolean {
    return this.validateName(this.User.FirstName, 'first name');
  }

  validateLastName(): boolean {
    return this.validateName(this.User.LastName, 'last name');
  }

  validatePassword(): boolean {
    if (!this.User.Password?.trim()) return this.refuse('You are missing the password!');
    return this.User.Password.length >= 8 || this.refuse('The password must be 8 or more characters.');
  }

  // What the organisation says about itself

  getTermsConditionsLink(): string {
    return this.legalPage('terms-and-conditions', this.installation?.CustomTerms);
  }

  getPrivacyPolicyLink(): string {
    return this.legalPage('privacy-policy', this.installation?.CustomPrivacyPolicy);
  }

  getPrizeTermsConditionsLink(): string {
    return this.legalPage('prize-terms-conditions', this.installation?.CustomPrizeTerms);
  }

  isPrizeDraw(): boolean {
    return this.installation?.PrizeDraw ?? false;
  }

  customDisclaimer(): string {
    return this.installation?.PlatformDisclaimerCustomMessage ?? '';
  }

  override isLogoPoweredBy(): boolean {
    return this.installation?.LogoPoweredBy ?? false;
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? this.User.FirstName;
  }

  /** The organisation's own logo. */
  getCompanyInstallationImage(): string {
    return this.AssetService.getAssetEx('companies', `${this.installation?.Alias}.png`);
  }

  private get installation() {
    return this.ContextMobileService.currentInstallation;
  }

  private legalPage(page: string, isCustom = false): string {
    return `${settings.website}/${page}${isCustom ? `-${this.installation?.Alias}` : ''}`;
  }

  private validateName(name: string, what: string): boolean {
    if (!name?.trim()) return this.refuse(`You are missing your ${what}`);
    return this.UtilService.validateTextEntry(name.trim()) || this.refuse(`You must enter a valid ${what}`);
  }

  private handleRegistered(): void {
    const { installation } = this.ContextService;
    this.User.CID = installation?.CID ?? 0;
    this.AccountMobileService.rememberUser();
    this.applyStatusBar();
    if (installation?.VerificationEnabled) void this.ContextService.RequestVerifyEmail();
    else this.track(TrackEvents.ACCOUNT_VERIFY, TrackActions.SUBMIT);
    this.open('success');
  }

  private trackStep(): void {
    const { FirstName, LastName } = this.User;
    if (this.isEmail()) {
      this.track(TrackEvents.PRE_ACCOUNT_EMAIL, TrackActions.VIEW, {
        Name: `${FirstName} ${LastName}`,
        ActivationCode: this.getInstallationAlias(),
      });
    }
    if (this.isPassword()) this.track(TrackEvents.ACCOUNT_PASSWORD, TrackActions.VIEW, undefined, this.TrackId);
    if (this.isConfirm()) this.track(TrackEvents.ACCOUNT_CONFIRM, TrackActions.VIEW, undefined, this.TrackId);
  }

  private open(step: string, forward = true): void {
    this.onTransition(forward, `account/register/${encodeURIComponent(this.installation?.Alias ?? '')}/${step}`);
  }
}
