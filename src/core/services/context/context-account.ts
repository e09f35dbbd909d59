import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ApiResponse } from '../../api/api-response';
import { ApiMethod } from '../../api/api-session';
import { toPathSegment } from '../../api/path-segment';
import { SessionEnd } from '../../api/session-end';
import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../../constants/api-paths';
import { AccountStatuses, PreflightCodes } from '../../constants/enums';
import { StorageKeys } from '../../constants/storage-keys';
import { TrackActions, TrackCategories, TrackEvents } from '../../constants/track-names';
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
    inject(SessionEnd)
      .pipe(takeUntilDestroyed())
      .subscribe(() => void this.leaveSession());
  }

  /** Whether a sign-out is on its way; the root component then covers the pages. */
  isLoggingOut(): boolean {
    return this.loggingOut;
  }

  async LoginPreflight(
    firstName: string,
    lastName: string,
    email: string,
    _unused: unknown,
    _unusedToo: unknown,
    parentEmployee: boolean,
  ): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.LOGIN_PREFLIGHT, {
      FirstName: firstName,
      LastName: lastName,
      EmailAddress: email,
      CID: this.cid(),
      Mobile: 0,
      DeviceInfo: {},
      VersionId: this.VersionId,
      ParentEmployee: parentEmployee,
    });
    if (!response.Succeeded && response.ErrorCode === PreflightCodes.UNKNOWN_PERSON) {
      this.trackAccount(TrackEvents.ACCOUNT_START, {
        FirstName: firstName,
        LastName: lastName,
        EmailAddress: email,
        CID: this.installation?.Alias,
      });
    }
    return response;
  }

  /** Signs in with the digest of the password; with two-factor sign-in the code is still to come. */
  async Login(email: string, password: string, cid?: number): Promise<ApiResponse> {
    const twoFactor = (this.installation?.TwoFactorAuth ?? 0) > 0;
    const response = await this.rest(RestApiPaths.LOGIN, {
      EmailAddress: email,
      Password: password,
      CID: cid ?? this.cid(),
      Mobile: 0,
      DeviceInfo: {},
      VersionId: this.VersionId,
    });
    if (response.Succeeded && !twoFactor) this.signIn(response.Data);
    return response;
  }

  async VerifyTwoFactorCode(uid: number, code: string, deviceInfo: unknown): Promise<ApiResponse> {
    const response = await this.post(UniversalAccountApiPaths.VERIFY_TWO_FACTOR_CODE, {
      UID: uid,
      Code: code,
      DeviceInfo: deviceInfo,
      VersionId: this.VersionId,
    });
    if (response.Succeeded) this.signIn(response.Data);
    return response;
  }

  async Register(
    fullName: string,
    email: string,
    password: string,
    mobile: string | null,
    token: string,
    parentEmployee: boolean,
    originOptionId: number,
  ): Promise<ApiResponse> {
    const response = await this.rest(RestApiPaths.REGISTER, {
      FullName: fullName,
      EmailAddress: email,
      Password: password,
      Mobile: mobile ?? '',
      Token: token,
      CID: this.cid(),
      VersionId: this.VersionId,
      ParentEmployee: parentEmployee,
      OriginOptionId: originOptionId,
    });
    if (response.Succeeded) {
      this.initInstallation(response.Data, this.installation, response.Data.Token);
      this.trackAccount(TrackEvents.ACCOUNT_CREATED);
    }
    return response;
  }

  async ForgottenPassword(email: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.FORGOTTEN_PASSWORD, {
      EmailAddress: email,
      CID: this.cid(),
      Mobile: 0,
      Identity: this.IDENTITY,
    });
    if (response.Succeeded) {
      this.trackAccount(TrackEvents.ACCOUNT_FORGOT_PASSWORD, { EmailAddress: email, CID: this.installation?.Alias });
    }
    return response;
  }

  /** Asks for the sign-in address of an outside provider. */
  async SSO(cid: number, method: string, firstName: string, lastName: string): Promise<ApiResponse<string>> {
    const properties = { Method: method, FirstName: firstName, LastName: lastName };
    this.trackAccount(TrackEvents.ACCOUNT_SSO_START, { ...properties }, TrackActions.CLICK);
    const response = await this.rest(RestApiPaths.SSO + method, {
      Mobile: 1,
      CID: cid,
      firstName,
      lastName,
      DeviceInfo: this.DeviceService.getDeviceInfo(),
      VersionId: this.VersionId,
    });
    if (response.Succeeded) this.trackAccount(TrackEvents.ACCOUNT_SSO_LINK, { ...properties }, TrackActions.CLICK);
    return response;
  }

  /** Signs out and leads to the onboarding conversation; a failed sign-out leaves everything as it is. */
  async Logout(): Promise<ApiResponse> {
    this.loggingOut = true;
    this.Processing = true;
    try {
      const response = await this.post(LegacyApiPaths.LOGOUT, {});
      if (response.Succeeded) {
        this.trackAccount(TrackEvents.ACCOUNT_LOGOUT);
        this.clearSignIn();
        void this.router.navigateByUrl('onboard');
      }
      return response;
    } finally {
      this.Processing = false;
      this.loggingOut = false;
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

  RequestVerifyEmail(force = false): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.REQUEST_VERIFY_EMAIL, {
      CID: this.cid(),
      Mobile: force || this.isPlatformMobile() ? 1 : 0,
      Identity: this.IDENTITY,
    });
  }

  /** Asks whether the person has verified the e-mail address by now. */
  async AccountVerified(): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.ACCOUNT_VERIFIED, { CID: this.cid() });
    if (response.Succeeded) this.setVerified();
    return response;
  }

  UpdateUsername(email: string): Promise<ApiResponse> {
    return this.rest(RestApiPaths.UPDATE_USERNAME, { CID: this.cid(), EmailAddress: email });
  }

  async LookupCompany(code: string): Promise<ApiResponse> {
    const response = await this.rest(lookupPath(code), null, ApiMethod.Get);
    if (response.Succeeded) this.takeOver(response.Data);
    return response;
  }

  ConfirmAccount(token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.CONFIRM_ACCOUNT, { Token: token, CID: this.cid() });
  }

  async ConfirmVerifyEmail(token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.CONFIRM_VERIFY_EMAIL, { CID: this.cid(), Token: token });
    this.setVerified();
    return response;
  }

  VerifyEmail(token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.VERIFY_EMAIL, { Token: token });
  }

  async VerifyAccount(code: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.VERIFY_ACCOUNT, { Code: code });
    if (response.Succeeded) this.markVerified();
    return response;
  }

  async RedeemAuth(token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.REDEEM_AUTH, { Token: token, Context: this.cid() });
    if (response.Data) {
      this.user = new User();
      this.user.populate(response.Data);
    }
    return response;
  }

  VerifyResetPassword(token: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.VERIFY_RESET_PASSWORD, { Token: token, CID: this.cid() });
  }

  async ResetPassword(token: string, password: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.RESET_PASSWORD, {
      Token: token,
      CID: this.cid(),
      Password: password,
    });
    if (response.Succeeded) {
      this.trackAccount(TrackEvents.ACCOUNT_RESET_PASSWORD, { CID: this.installation?.Alias });
    }
    return response;
  }

  async UnsubscribeUser(token: string): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.UNSUBSCRIBE_USER, { CID: this.cid(), Token: token });
    if (this.user && response.Data === this.user.TrackId) this.user.OptOutEmail = true;
    this.track(
      TrackEvents.ACCOUNT_UNSUBSCRIBE_LINK,
      TrackCategories.ACCOUNT,
      TrackActions.SUBMIT,
      1,
      { OptOutEmail: true },
      null,
      { OptOutEmail: true },
      true,
    );
    return response;
  }

  async SignUpBeta(
    firstName: string,
    lastName: string,
    email: string,
    age: string,
    device: string,
    origin: string,
  ): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.SIGN_UP_BETA, {
      FirstName: firstName,
      LastName: lastName,
      Email: email,
      Age: age,
      Device: device,
      Origin: origin,
      Context: this.cid(),
    });
    if (response.Succeeded) {
      this.trackAccount(TrackEvents.BETA_SIGNUP, {
        FirstName: firstName,
        LastName: lastName,
        EmailAddress: email,
        AgeGroup: age,
        Device: device,
        Origin: origin,
        CID: this.installation?.Alias,
      });
    }
    return response;
  }

  Referral(alias: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.REFERRAL, { Alias: alias, CID: this.cid() });
  }

  protected cid(): number | undefined {
    return this.installation?.CID;
  }

  private signIn(data: ServerRecord | null): void {
    this.takeOver(data);
    this.trackAccount(TrackEvents.ACCOUNT_LOGIN);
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
    this.WearableService.cleanup().catch(console.debug);
    this.HeaderFirst = this.NavigationFirst = true;
    this.velnoraStatus = null;
    this.badges = [];
    this.NotificationsLocalService.removeLogGoal();
    // Nobody is led on with a sign-up that ended here. An unfinished assessment waits for its person.
    this.LocalStorageService.removeStorageByKey(StorageKeys.RESUME_DATA);
  }

  private setVerified(): void {
    this.markVerified();
    this.trackAccount(TrackEvents.ACCOUNT_VERIFY, { Automatic: 0 });
  }

  private markVerified(): void {
    if (!this.user) return;
    this.user.Status = AccountStatuses.VERIFIED;
    this.user.Verified = true;
  }

  protected trackAccount(event: string, properties?: ServerRecord, action: string = TrackActions.SUBMIT): void {
    this.track(event, TrackCategories.ACCOUNT, action, 1, properties);
  }
}

/** The address of an organisation's lookup; whatever was typed stays one segment of it. */
export function lookupPath(code: string): string {
  return RestApiPaths.LOOKUP_COMPANY + toPathSegment(code.toLowerCase());
}
