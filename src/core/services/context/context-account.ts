import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ApiResponse } from '../../api/api-response';
import { ApiMethod } from '../../api/api-session';
import { toPathSegment } from '../../api/path-segment';
import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../../constants/api-paths';
import { AccountStatuses, PreflightCodes } from '../../constants/enums';
import { StorageKeys } from '../../constants/storage-keys';
import { TrackActions, TrackCategories, TrackEvents } from '../../constants/track-names';
import { Installation } from '../../models/installation';
import { one } from '../../models/model';
import { ServerRecord } from '../../models/record';
import { User } from '../../models/user';
import { AccountMobileService } from '../account-mobile.service';
import { WearableService } from '../wearable.service';
import { ContextEvents } from './context-events';

/** How people sign in and out, register and look after their account. */
@Injectable()
export abstract class ContextAccount extends ContextEvents {
  private readonly AccountMobileService = inject(AccountMobileService);
  private readonly WearableService = inject(WearableService);
  private loggingOut = false;

  constructor() {
    super();
    this.signedIn.ended.pipe(takeUntilDestroyed()).subscribe(() => void this.leaveSession());
  }

  // Signing in and up. The account pages do so through `ContextMobileService`.

  async LoginPreflight(
    FirstName: string,
    LastName: string,
    EmailAddress: string,
    _unused: unknown,
    _unusedToo: unknown,
    ParentEmployee: boolean,
  ): Promise<ApiResponse> {
    const { CID, VersionId } = this;
    const body = { FirstName, LastName, EmailAddress, CID, Mobile: 0, DeviceInfo: {}, VersionId, ParentEmployee };
    const response = await this.post(LegacyApiPaths.LOGIN_PREFLIGHT, body);
    this.trackPreflight(response, body, this.installation);
    return response;
  }

  /** Signs in with the digest of the password; with two-factor sign-in the code is still to come. */
  async Login(EmailAddress: string, Password: string, CID = this.CID): Promise<ApiResponse> {
    const twoFactor = (this.installation?.TwoFactorAuth ?? 0) > 0;
    const body = { EmailAddress, Password, CID, Mobile: 0, DeviceInfo: {}, VersionId: this.VersionId };
    const response = await this.rest(RestApiPaths.LOGIN, body);
    if (response.Succeeded && !twoFactor) this.signIn(response.Data);
    return response;
  }

  async VerifyTwoFactorCode(UID: number, Code: string, DeviceInfo: unknown): Promise<ApiResponse> {
    const body = { UID, Code, DeviceInfo, VersionId: this.VersionId };
    const response = await this.post(UniversalAccountApiPaths.VERIFY_TWO_FACTOR_CODE, body);
    if (response.Succeeded) this.signIn(response.Data);
    return response;
  }

  async Register(
    FullName: string,
    EmailAddress: string,
    Password: string,
    mobile: string | null,
    Token: string,
    ParentEmployee: boolean,
    OriginOptionId: number,
  ): Promise<ApiResponse> {
    const { CID, VersionId } = this;
    const person = { FullName, EmailAddress, Password, Mobile: mobile ?? '', Token };
    const response = await this.rest(RestApiPaths.REGISTER, { ...person, CID, VersionId, ParentEmployee, OriginOptionId });
    if (response.Succeeded) {
      this.initInstallation(response.Data, this.installation, response.Data.Token);
      this.trackAccount(TrackEvents.ACCOUNT_CREATED);
    }
    return response;
  }

  async ForgottenPassword(EmailAddress: string): Promise<ApiResponse> {
    const body = { EmailAddress, CID: this.CID, Mobile: 0, Identity: this.IDENTITY };
    const response = await this.post(LegacyApiPaths.FORGOTTEN_PASSWORD, body);
    if (response.Succeeded) {
      this.trackAccount(TrackEvents.ACCOUNT_FORGOT_PASSWORD, { EmailAddress, CID: this.installation?.Alias });
    }
    return response;
  }

  async LookupCompany(code: string): Promise<ApiResponse> {
    const response = await this.rest(lookupPath(code), null, ApiMethod.Get);
    if (response.Succeeded) this.takeOver(response.Data);
    return response;
  }

  /** Asks for the sign-in address of an outside provider. */
  async SSO(CID: number, Method: string, FirstName: string, LastName: string): Promise<ApiResponse<string>> {
    const properties = { Method, FirstName, LastName };
    this.trackAccount(TrackEvents.ACCOUNT_SSO_START, { ...properties }, TrackActions.CLICK);
    const response = await this.rest(RestApiPaths.SSO + Method, {
      Mobile: 1,
      CID,
      firstName: FirstName,
      lastName: LastName,
      DeviceInfo: this.DeviceService.getDeviceInfo(),
      VersionId: this.VersionId,
    });
    if (response.Succeeded) this.trackAccount(TrackEvents.ACCOUNT_SSO_LINK, { ...properties }, TrackActions.CLICK);
    return response;
  }

  // What follows a sign-in call, of this service or of `ContextMobileService`

  /** Reports somebody who turns out to have no account yet. */
  trackPreflight(response: ApiResponse, person: ServerRecord, installation: Installation | null): void {
    if (response.Succeeded || response.ErrorCode !== PreflightCodes.UNKNOWN_PERSON) return;
    const { FirstName, LastName, EmailAddress } = person;
    this.trackAccount(TrackEvents.ACCOUNT_START, { FirstName, LastName, EmailAddress, CID: installation?.Alias ?? '' });
  }

  /** Takes over whom a reply signs in. */
  signIn(data: ServerRecord): void {
    this.takeOver(data);
    this.trackAccount(TrackEvents.ACCOUNT_LOGIN);
  }

  // Signing out

  /** Whether a sign-out is on its way; the root component then covers the pages. */
  isLoggingOut(): boolean {
    return this.loggingOut;
  }

  /** Signs out and leads to the onboarding conversation; a failed sign-out leaves everything as it is. */
  async Logout(): Promise<ApiResponse> {
    this.loggingOut = this.Processing = true;
    try {
      const response = await this.post(LegacyApiPaths.LOGOUT, {});
      if (response.Succeeded) {
        this.trackAccount(TrackEvents.ACCOUNT_LOGOUT);
        this.clearSignIn();
        void this.router.navigateByUrl('onboard');
      }
      return response;
    } finally {
      this.loggingOut = this.Processing = false;
    }
  }

  /** Signs out somebody whose account is gone. The server knows them no longer, and from now on the device doesn't either. */
  forgetUser(): void {
    this.clearSignIn();
    this.installation = null;
    this.AccountMobileService.resetUser();
    this.DeviceOwnerService.forgetEverybody();
    this.forgetPlace();
  }

  /** The session has ended elsewhere: the person signs in again. */
  private async leaveSession(): Promise<void> {
    this.clearSignIn();
    await this.router.navigateByUrl('platform');
    this.setError('You are not signed in any more. Please sign in again.');
  }

  private clearSignIn(): void {
    this.setToken('');
    this.user = null;
    // Nobody hears the replies any more that would end them.
    this.loggingOut = this.Processing = false;
    this.WearableService.cleanup().catch(console.debug);
    this.WearableService.connectedProviders = [];
    this.HeaderFirst = this.NavigationFirst = true;
    this.velnoraStatus = null;
    this.badges = [];
    this.NotificationsLocalService.removeLogGoal();
    // Nobody is led on with a sign-up that ended here. An unfinished assessment waits for its person.
    this.LocalStorageService.removeStorageByKey(StorageKeys.RESUME_DATA);
  }

  // Verifying an address, and what links in e-mails lead to

  RequestVerifyEmail(force = false): Promise<ApiResponse> {
    const Mobile = force || this.isPlatformMobile() ? 1 : 0;
    return this.post(LegacyApiPaths.REQUEST_VERIFY_EMAIL, { CID: this.CID, Mobile, Identity: this.IDENTITY });
  }

  /** Asks whether the person has verified the e-mail address by now. */
  async AccountVerified(): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.ACCOUNT_VERIFIED, { CID: this.CID });
    if (response.Succeeded) this.setVerified();
    return response;
  }

  async ConfirmVerifyEmail(Token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.CONFIRM_VERIFY_EMAIL, { CID: this.CID, Token });
    this.setVerified();
    return response;
  }

  async VerifyAccount(Code: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.VERIFY_ACCOUNT, { Code });
    if (response.Succeeded) this.markVerified();
    return response;
  }

  async RedeemAuth(Token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.REDEEM_AUTH, { Token, Context: this.CID });
    this.user = one(User)(response.Data) ?? this.user;
    return response;
  }

  async ResetPassword(Token: string, Password: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.RESET_PASSWORD, { Token, CID: this.CID, Password });
    if (response.Succeeded) {
      this.trackAccount(TrackEvents.ACCOUNT_RESET_PASSWORD, { CID: this.installation?.Alias });
    }
    return response;
  }

  async UnsubscribeUser(Token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.UNSUBSCRIBE_USER, { CID: this.CID, Token });
    if (this.user && response.Data === this.user.TrackId) this.user.OptOutEmail = true;
    const event = TrackEvents.ACCOUNT_UNSUBSCRIBE_LINK;
    const choice = { OptOutEmail: true };
    this.track(event, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1, choice, null, { ...choice }, true);
    return response;
  }

  async SignUpBeta(
    FirstName: string,
    LastName: string,
    Email: string,
    Age: string,
    Device: string,
    Origin: string,
  ): Promise<ApiResponse> {
    const body = { FirstName, LastName, Email, Age, Device, Origin, Context: this.CID };
    const response = await this.post(LegacyApiPaths.SIGN_UP_BETA, body);
    if (response.Succeeded) {
      const person = { FirstName, LastName, EmailAddress: Email, AgeGroup: Age, Device, Origin };
      this.trackAccount(TrackEvents.BETA_SIGNUP, { ...person, CID: this.installation?.Alias });
    }
    return response;
  }

  UpdateUsername(EmailAddress: string): Promise<ApiResponse> {
    return this.rest(RestApiPaths.UPDATE_USERNAME, { CID: this.CID, EmailAddress });
  }

  ConfirmAccount(Token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.CONFIRM_ACCOUNT, { Token, CID: this.CID });
  }

  VerifyEmail(Token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.VERIFY_EMAIL, { Token });
  }

  VerifyResetPassword(Token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.VERIFY_RESET_PASSWORD, { Token, CID: this.CID });
  }

  Referral(Alias: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.REFERRAL, { Alias, CID: this.CID });
  }

  /** The organisation that requests name. */
  get CID(): number | undefined {
    return this.installation?.CID;
  }

  trackAccount(event: string, properties?: ServerRecord, action: string = TrackActions.SUBMIT): void {
    this.track(event, TrackCategories.ACCOUNT, action, 1, properties);
  }

  markVerified(): void {
    if (!this.user) return;
    this.user.Status = AccountStatuses.VERIFIED;
    this.user.Verified = true;
  }

  private setVerified(): void {
    this.markVerified();
    this.trackAccount(TrackEvents.ACCOUNT_VERIFY, { Automatic: 0 });
  }
}

/** The address of an organisation's lookup; whatever was typed stays one segment of it. */
export function lookupPath(code: string): string {
  return RestApiPaths.LOOKUP_COMPANY + toPathSegment(code.toLowerCase());
}
