import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Subscription } from 'rxjs';
import { ApiResponse } from '../../core/api/api-response';
import { AccountStatuses, CoachPoses, PreflightCodes } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { WearableService } from '../../core/services/wearable.service';
import { passwordDigest } from '../../core/password-digest';
import { SharedModule } from '../../shared/shared.module';
import { AccountEntryComponent } from '../account-entry/account-entry.component';
import { AccountPageBase } from '../account-page-base';
import { AccountPartnerComponent } from '../account-partner.component';

/** The background and the analytics event of a step; unknown steps have those of the first without the event. */
const SCENES: Record<string, string> = { password: 'night-begin' };
const VIEWS: Record<string, string> = {
  username: TrackEvents.PRE_ACCOUNT_LOGIN_START,
  'account-select': TrackEvents.PRE_ACCOUNT_LOGIN_ACCOUNTS,
  password: TrackEvents.PRE_ACCOUNT_LOGIN_PASSWORD,
};

/**
 * Signs in somebody who has an account: the e-mail address, which leads to the organisation, the password and, where
 * the organisation wants it, a code from an e-mail. The step is part of the address, and one page serves them all.
 */
@Component({
  selector: 'account-login-mobile',
  templateUrl: './account-login-mobile.component.html',
  imports: [SharedModule, AccountEntryComponent, AccountPartnerComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountLoginMobileComponent extends AccountPageBase {
  private readonly WearableService = inject(WearableService);

  readonly Steps = ['username', 'password', 'success'];
  CurrentStep = '';
  /** The organisations to choose from, when the address belongs to several, and the chosen one. */
  Companies: { CID: number; Title: string }[] = [];
  cid = 0;
  /** The two-factor code as typed. */
  verificationCode = '';
  /** The step greets somebody whose name is known. It stays so while the page goes, though by then everybody's is. */
  isWelcomeBack = false;
  /** A visitor has opened the page, within the last hour. */
  private isVisitorHere = false;

  override ngOnInit(): void {
    super.ngOnInit();
    this.AppNavigatorService.setButtons(true, true);
    if (this.router.lastSuccessfulNavigation()?.extras.state?.['isVisitor']) this.expectVisitor();
    this.onEveryStep(() => this.onCheckRoute());
  }

  /** Shows the step that the address names. */
  onCheckRoute(): void {
    this.onTransitionReset();
    this.CurrentStep = this.readStep('alias', this.Steps);
    this.isWelcomeBack = this.isReturningUser() && !!this.User.FirstName;
    this.resetErrors();
    // Organisations and password belong to the address from before, which may have been somebody else's.
    if (this.isEmail()) {
      this.Companies = [];
      this.User.Password = '';
    }
    if (this.isSuccess()) {
      void this.greet();
    } else {
      this.AccountMobileService.DisplayClass = SCENES[this.CurrentStep] ?? 'night-start';
      if (VIEWS[this.CurrentStep]) this.track(VIEWS[this.CurrentStep]);
    }
    this.onAnimationIntro();
  }

  isEmail(): boolean {
    return this.CurrentStep === 'username';
  }

  isAccountSelect(): boolean {
    return this.CurrentStep === 'account-select';
  }

  isPassword(): boolean {
    return this.CurrentStep === 'password';
  }

  isVerifyCode(): boolean {
    return this.CurrentStep === 'verify-code';
  }

  isSuccess(): boolean {
    return this.CurrentStep === 'success';
  }

  isReturningUser(): boolean {
    return this.AccountMobileService.isReturningUser();
  }

  /** Whether the signed-in person has been through everything that a new one has to. */
  isSetup(): boolean {
    const user = this.ContextService.user;
    return user !== null && user.Status === AccountStatuses.VERIFIED && user.Onboarded;
  }

  override setDRTuvo(): void {
    const poses: Record<string, CoachPoses> = {
      username: CoachPoses.WELCOME,
      'account-select': CoachPoses.WELCOME_BACK,
      password: this.isReturningUser() ? CoachPoses.WELCOME_BACK : CoachPoses.PASSWORD,
      success: CoachPoses.SUCCESS,
    };
    if (poses[this.CurrentStep]) this.AccountMobileService.drTuvo(true, poses[this.CurrentStep]);
  }

  override resetErrors(): void {
    super.resetErrors();
    this.setDRTuvo();
  }

  // The steps' actions

  /** Finds the organisation that the e-mail address belongs to. */
  async onEmailChange(): Promise<void> {
    this.hideKeyboard();
    if (!this.validateEmail()) return;
    const reply = await this.request(() => this.findOrganisation());
    if (!reply) return;
    if (reply.Succeeded) {
      const { Installation, Session } = reply.Data;
      this.ContextMobileService.initInstallation(null, Installation);
      this.ContextService.initInstallation(null, Installation, Session);
      this.handleNext();
    } else if (reply.ErrorCode === PreflightCodes.SEVERAL) {
      this.choose(reply.Data);
    } else {
      this.refuse(reply.ErrorMessage);
    }
  }

  onClickCompany(cid: number): void {
    this.cid = cid;
    void this.onEmailChange();
  }

  /** Signs in with the password. */
  async onClickSubmit(): Promise<void> {
    this.hideKeyboard();
    if (!this.validate()) return;
    const { EmailAddress, Password } = this.User;
    const cid = this.ContextMobileService.currentInstallation?.CID ?? 0;
    const device = this.DeviceService.getDeviceInfo();
    const reply = await this.request(() =>
      this.ContextMobileService.Login(EmailAddress, passwordDigest(Password), cid, device),
    );
    if (!reply) return;
    if (reply.Succeeded && (this.isCodeDue() || !reply.Data.User)) {
      this.User.UID = reply.Data.UID;
      this.User.CID = cid;
      this.AccountMobileService.rememberUser();
      this.verificationCode = '';
      this.open('verify-code');
    } else if (reply.Succeeded) {
      this.handleSuccessfulLogin(reply);
    } else if (reply.ErrorCode === PreflightCodes.SEVERAL) {
      this.choose(reply.Data);
    } else {
      this.refuse(reply.ErrorMessage);
    }
  }

  /** Signs in with the code that came by e-mail. */
  async onVerificationCodeSubmit(): Promise<void> {
    this.hideKeyboard();
    if (!this.validateCode()) return;
    const device = this.DeviceService.getDeviceInfo();
    const reply = await this.request(() =>
      this.ContextMobileService.VerifyTwoFactorCode(this.User.UID, this.verificationCode, device),
    );
    if (reply?.Succeeded) this.handleSuccessfulLogin(reply);
    else if (reply) this.refuse(reply.ErrorMessage);
  }

  /** Takes over the person, the organisation and the session of a finished sign-in, and greets. */
  handleSuccessfulLogin({ Data }: ApiResponse): void {
    this.ContextService.initInstallation(Data.User, Data.Installation, Data.Token);
    this.track(TrackEvents.ACCOUNT_LOGIN, TrackActions.SUBMIT);
    this.applyStatusBar();
    this.User.FirstName = this.ContextService.user?.FirstName ?? '';
    this.User.CID = this.ContextService.CID ?? 0;
    this.AccountMobileService.rememberUser();
    if (this.ContextService.user?.VitalUserCreated) this.WearableService.initialiseVitalSDKAndHealth();
    this.open('success');
  }

  /** Whom the partner signs in may be anybody. When that is nobody, the visitor is still here. */
  override async onClickHY(): Promise<void> {
    const { DeviceOwnerService } = this.ContextService;
    DeviceOwnerService.isVisitorSigningIn = false;
    await super.onClickHY();
    DeviceOwnerService.isVisitorSigningIn = this.isVisitorHere;
  }

  handleNext(): void {
    if (this.isEmail() || this.isAccountSelect()) this.open('password');
    else if (this.isPassword()) this.open(this.isCodeDue() ? 'verify-code' : 'success');
    else if (this.isVerifyCode()) this.open('success');
    else if (this.isSuccess()) this.onTransition(true, 'platform');
  }

  override onNextButton(): void {
    if (this.isEmail()) void this.onEmailChange();
    else if (this.isAccountSelect()) this.refuse('Please choose an account to use');
    else if (this.isPassword()) void this.onClickSubmit();
    else if (this.isVerifyCode()) void this.onVerificationCodeSubmit();
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled() || this.isSuccess()) return;
    this.resetErrors();
    if (this.isVerifyCode()) {
      this.open('password', false);
    } else if (this.isReturningUser()) {
      this.AccountMobileService.resetUser();
      this.onTransition(false, 'onboard');
    } else if (this.isEmail()) {
      this.onClickLanding();
    } else {
      this.cid = 0;
      this.open('username', false);
    }
  }

  // Checks

  override validate(): boolean {
    if (!this.validateEmail()) return false;
    if (!this.User.Password?.trim()) return this.refuse('You seem to be missing your password?');
    return this.User.Password.length >= 8 || this.refuse('Your password is 8 or more characters.');
  }

  validateCode(): boolean {
    this.resetErrors();
    return this.verificationCode.trim() !== '' || this.refuse('Your code is empty');
  }

  /** Asks the present region's servers and, when they know nobody, those of the United States. */
  private async findOrganisation(): Promise<ApiResponse> {
    const isAnswer = ({ Succeeded, ErrorCode }: ApiResponse) => Succeeded || ErrorCode === PreflightCodes.SEVERAL;
    const { FirstName, LastName, EmailAddress, ParentEmployee } = this.User;
    const device = this.DeviceService.getDeviceInfo();
    const ask = () =>
      this.ContextMobileService.LoginPreflight(FirstName, LastName, EmailAddress, this.cid, device, ParentEmployee);
    // The place of the device may change the region while the first request is on its way.
    const asked = this.ContextService.getServerRegion();
    const reply = await ask();
    if (isAnswer(reply)) return reply;
    this.ContextService.setServer(asked === 'US' ? 'AU' : 'US');
    const second = await ask();
    if (!isAnswer(second)) this.ContextService.setServer('AU');
    return second;
  }

  /**
   * Keeps what the visitor has told the coach for the account that they sign in to on this page. After an hour somebody
   * else may be holding the phone.
   */
  private expectVisitor(): void {
    this.setVisitor(true);
    this.later(60 * 60_000, () => this.setVisitor(false));
    this.untilLeft(new Subscription(() => this.setVisitor(false)));
  }

  private setVisitor(isHere: boolean): void {
    this.isVisitorHere = this.ContextService.DeviceOwnerService.isVisitorSigningIn = isHere;
  }

  private choose(companies: { CID: number; Title: string }[]): void {
    this.Companies = companies;
    this.open('account-select');
  }

  private isCodeDue(): boolean {
    return (this.ContextMobileService.installation?.TwoFactorAuth ?? 0) > 0;
  }

  private open(step: string, forward = true): void {
    this.onTransition(forward, `account/login/${step}`);
  }
}
