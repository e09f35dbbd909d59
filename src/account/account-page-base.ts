import { Directive, inject } from '@angular/core';
import { NavigationEnd } from '@angular/router';
import { filter } from 'rxjs';
import { CoachPoses } from '../core/constants/enums';
import { TrackActions, TrackCategories } from '../core/constants/track-names';
import { PreflightForm } from '../core/models/preflight-form';
import { ServerRecord } from '../core/models/record';
import { AccountMobileService } from '../core/services/account-mobile.service';
import { ContextMobileService } from '../core/services/context-mobile.service';
import { DeviceService } from '../core/services/device.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { KeyboardService } from '../core/services/keyboard.service';
import { StatusBarService } from '../core/services/status-bar.service';
import { settings } from '../core/settings';
import { scrollToTop } from '../shared/motion';
import { PageBase } from '../shared/page-base';
import { PartnerSignOn, PartnerSignOnService } from './partner-sign-on.service';

/** What the person is told when a partner sign-on did not lead in. A closed page needs no words. */
const SIGN_ON_ERRORS: Partial<Record<PartnerSignOn, string>> = {
  [PartnerSignOn.NO_CONNECTION]: 'There was an error connecting to Halcyra',
  [PartnerSignOn.NO_USER]: 'There was an issue getting your account.',
  [PartnerSignOn.NO_ACCOUNT]: 'There was an issue getting your account',
};

/** The base of the account pages: the person who signs in or registers, one request at a time, and the ways between them. */
@Directive()
export abstract class AccountPageBase extends PageBase {
  readonly ContextMobileService = inject(ContextMobileService);
  readonly InAppBrowserService = inject(InAppBrowserService);
  readonly DeviceService = inject(DeviceService);
  readonly KeyboardService = inject(KeyboardService);
  readonly AccountMobileService = inject(AccountMobileService);
  private readonly StatusBarService = inject(StatusBarService);
  private readonly PartnerSignOnService = inject(PartnerSignOnService);

  /** The person who signs in or registers; all account pages fill in the same one. */
  User!: PreflightForm;
  /** What is wrong with the entry of this step. It stays beside the field when the error bar has gone. */
  EntryError = '';

  override ngOnInit(): void {
    this.User = this.AccountMobileService.User;
    super.ngOnInit();
  }

  // Ways between the pages

  onClickLanding(): void {
    this.leaveFromTop(false, 'onboard');
  }

  onClickCreateAccount(): void {
    this.ContextService.setServer('AU');
    this.leaveFromTop(true, 'account/register/start');
  }

  onClickCodeLookup(): void {
    this.leaveFromTop(true, 'account/register-landing/activate-code');
  }

  onClickNoCodePanel(): void {
    this.leaveFromTop(true, 'account/register-no-code');
  }

  onClickLogin(): void {
    this.ContextService.setServer('AU');
    this.leaveFromTop(true, 'account/login/start');
  }

  /** Opens the page that explains how the app works. */
  onClickWebsite(): void {
    if (this.InAppBrowserService.isEnabled()) this.InAppBrowserService.open(`${settings.website}/how-it-works/`);
  }

  /** Opens a link's page over the app where that is possible; elsewhere the link works by itself. */
  onClickLink(event: Event): void {
    if (!this.InAppBrowserService.isEnabled()) return;
    event.preventDefault();
    this.InAppBrowserService.open((event.currentTarget as HTMLAnchorElement).href);
  }

  // Signing in

  /** Has the server send an e-mail with which the person can choose a new password. */
  async onClickForgottenPassword(): Promise<void> {
    const { EmailAddress } = this.User;
    if (!EmailAddress || !this.ContextService.validateEmail(EmailAddress)) {
      this.refuse("I can't lookup an invalid email address");
      return;
    }
    const cid = this.ContextMobileService.currentInstallation?.CID ?? 0;
    const reply = await this.request(() => this.ContextMobileService.ForgottenPassword(EmailAddress, cid));
    if (!reply) return;
    if (!reply.Succeeded) {
      this.refuse(reply.ErrorMessage);
      return;
    }
    this.AccountMobileService.DisplayClass = 'night-shine';
    this.resetErrors();
    await this.announce('An email has been sent with a link to reset your password!');
    this.setDRTuvo();
    this.AccountMobileService.DisplayClass = 'night-begin';
  }

  /** Signs in with an account of the partner's wellbeing platform. */
  async onClickHY(): Promise<void> {
    const { FirstName, LastName } = this.User;
    const outcome = await this.whileOpen(this.PartnerSignOnService.signOn(FirstName, LastName, this.leftSignal));
    if (outcome === PartnerSignOn.SIGNED_IN) this.navigate('platform');
    const error = SIGN_ON_ERRORS[outcome];
    if (error) this.ContextService.setError(error);
  }

  isHY(): boolean {
    return this.ContextService.isHY();
  }

  // The organisation that is being signed into

  getCompanyImage(): string {
    return this.AssetService.getAssetEx('companies', 'app.png');
  }

  getInstallationTitle(): string {
    return this.ContextMobileService.installation?.Title ?? '';
  }

  getInstallationAlias(): string {
    return this.ContextMobileService.installation?.Alias ?? '';
  }

  isLogoPoweredBy(): boolean {
    return this.ContextMobileService.installation?.LogoPoweredBy ?? false;
  }

  // Steps and entries

  /** Checks the entries of the page; pages with any replace it. */
  validate(): boolean {
    this.resetErrors();
    return true;
  }

  /** Checks the e-mail address, and says what is wrong with it. */
  validateEmail(): boolean {
    this.resetErrors();
    if (!this.User.EmailAddress?.trim()) return this.refuse('You seem to be missing your email?');
    return this.ContextService.validateEmail(this.User.EmailAddress) || this.refuse('You must enter a proper email!');
  }

  override resetErrors(): void {
    super.resetErrors();
    this.EntryError = '';
  }

  /** Takes the coach's pose for the present step; pages with steps replace it. */
  setDRTuvo(): void {
    // No steps, no poses.
  }

  /** Says why an entry or a request did not go through, in the error bar and beside the field. */
  protected refuse(message: string): false {
    this.AccountMobileService.drTuvo(true, CoachPoses.NOT_FOUND);
    this.ContextService.setError(message);
    this.EntryError = message;
    return false;
  }

  /** The step that the address names under a parameter; "start" stands for the first one. */
  protected readStep(parameter: string, [first]: readonly string[]): string {
    const step = this.route.snapshot.paramMap.get(parameter);
    return !step || step === 'start' ? first : step;
  }

  /** Calls back whenever a navigation has ended, and for the one that opened the page: steps change on the same page. */
  protected onEveryStep(check: () => void): void {
    this.untilLeft(this.router.events.pipe(filter((event) => event instanceof NavigationEnd)).subscribe(check));
    check();
  }

  /**
   * Sends a request of the account pages, with the loader in place of the page. No value comes back while another one
   * runs, and nothing at all once the page has been left.
   */
  protected request<T>(send: () => Promise<T>): Promise<T | undefined> {
    return this.process(() => {
      this.AccountMobileService.drTuvo(true, CoachPoses.SEARCHING);
      return this.whileOpen(send());
    }, this.ContextMobileService);
  }

  /** Lets some time pass in which nothing else can be done. */
  protected override async pause(milliseconds: number): Promise<void> {
    await this.busy(() => super.pause(milliseconds));
  }

  /** Shows good news above the page, and lets it be read. */
  protected async announce(message: string): Promise<void> {
    this.reportSuccess(message);
    await this.pause(3000);
  }

  /** Lets the greeting after a sign-in be read, and goes on to the person's first screen. */
  protected async greet(): Promise<void> {
    this.AccountMobileService.DisplayClass = 'night-middle';
    this.AppNavigatorService.setButtons(false, false);
    this.later(3000, () => this.AccountMobileService.drTuvo(false, CoachPoses.SUCCESS));
    await this.pause(3500);
    this.onTransition(true, 'platform');
  }

  /** Goes to the first screen and says there what went wrong: said here, it would go with this page. */
  protected async leaveWithError(message: string): Promise<void> {
    await this.router.navigateByUrl('platform');
    this.ContextService.setError(message);
  }

  /** Shows the phone's status bar or not, as the signed-in person likes it. */
  protected applyStatusBar(): void {
    this.StatusBarService.setShown(this.ContextService.isStatusBarDisplayed());
  }

  protected hideKeyboard(): void {
    if (this.KeyboardService.isEnabled()) this.KeyboardService.hide();
  }

  protected track(event: string, action: string = TrackActions.VIEW, properties?: ServerRecord, trackId?: string): void {
    this.ContextService.track(event, TrackCategories.ACCOUNT, action, 1, properties, trackId);
  }

  private leaveFromTop(forward: boolean, route: string): void {
    scrollToTop(document.querySelector('.stepContainerInner'));
    this.onTransition(forward, route);
  }
}
