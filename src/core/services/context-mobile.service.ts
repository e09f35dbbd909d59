import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { ApiMethod } from '../api/api-session';
import { NotifyingApiService } from '../api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../constants/api-paths';
import { AccountStatuses, PreflightCodes } from '../constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../constants/track-names';
import { Installation } from '../models/installation';
import { ServerRecord } from '../models/record';
import { User } from '../models/user';
import { ContextService } from './context.service';
import { lookupPath } from './context/context-account';

/** The account pages' calls before anybody is signed in, and what they have found out so far. */
@Injectable({ providedIn: 'root' })
export class ContextMobileService extends NotifyingApiService {
  readonly ContextService = inject(ContextService);

  /** The person whom a lookup found; with a `UID` other than 0 the account exists already. */
  user: User | null = null;
  /** The organisation that is being signed into. */
  installation: Installation | null = null;
  /** A request of an account page is running, and taps are ignored. */
  Processing = false;

  /**
   * The organisation that counts now: the signed-in person's own, and before that the one being signed into. What an
   * earlier person left behind comes last.
   */
  get currentInstallation(): Installation | null {
    const own = this.ContextService.installation;
    return this.ContextService.isUserAuthenticated() ? (own ?? this.installation) : (this.installation ?? own);
  }

  async LoginPreflight(
    firstName: string,
    lastName: string,
    email: string,
    cid: number,
    deviceInfo: unknown,
    parentEmployee: boolean,
  ): Promise<ApiResponse> {
    const response = await this.post(UniversalAccountApiPaths.LOGIN_PREFLIGHT, {
      FirstName: firstName,
      LastName: lastName,
      EmailAddress: email,
      CID: cid,
      Mobile: 1,
      DeviceInfo: deviceInfo,
      VersionId: this.ContextService.VersionId,
      ParentEmployee: parentEmployee,
    });
    if (!response.Succeeded && response.ErrorCode === PreflightCodes.UNKNOWN_PERSON) {
      this.track(TrackEvents.ACCOUNT_START, {
        FirstName: firstName,
        LastName: lastName,
        EmailAddress: email,
        CID: this.installation?.Alias,
      });
    }
    return response;
  }

  /** Signs in with the digest of the password; a reply that asks for a two-factor code brings nobody yet. */
  async Login(email: string, password: string, cid: number, deviceInfo: unknown): Promise<ApiResponse> {
    const response = await this.rest(RestApiPaths.LOGIN, {
      EmailAddress: email,
      Password: password,
      CID: cid,
      Mobile: 1,
      DeviceInfo: deviceInfo,
      VersionId: this.ContextService.VersionId,
    });
    const codeDue = (this.installation?.TwoFactorAuth ?? 0) > 0;
    if (response.Succeeded && response.Data?.User && !codeDue) {
      this.ContextService.takeOver(response.Data);
      this.track(TrackEvents.ACCOUNT_LOGIN);
    }
    return response;
  }

  async ForgottenPassword(email: string, cid: number): Promise<ApiResponse> {
    const response = await this.post(UniversalAccountApiPaths.FORGOTTEN_PASSWORD, {
      EmailAddress: email,
      CID: cid,
      Mobile: 1,
      Identity: this.ContextService.IDENTITY,
    });
    if (response.Succeeded) {
      this.track(TrackEvents.ACCOUNT_FORGOT_PASSWORD, { EmailAddress: email, CID: this.installation?.Alias });
    }
    return response;
  }

  async LookupCompany(code: string): Promise<ApiResponse> {
    return this.keep(await this.rest(lookupPath(code), null, ApiMethod.Get));
  }

  async RegisterPreflight(company: string, invite: string): Promise<ApiResponse> {
    return this.keep(
      await this.post(UniversalAccountApiPaths.REGISTER_PREFLIGHT, { Company: company, Invite: invite }),
    );
  }

  /** Creates an account and signs the new person in. */
  async Register(
    fullName: string,
    email: string,
    password: string,
    mobile: string | null,
    token: string | null,
    deviceInfo: unknown,
    parentEmployee: boolean,
    originOptionId: number,
  ): Promise<ApiResponse> {
    const response = await this.rest(RestApiPaths.REGISTER, {
      FullName: fullName,
      EmailAddress: email,
      Password: password,
      Mobile: mobile ?? '',
      Token: token ?? undefined,
      CID: this.installation?.CID,
      DeviceInfo: deviceInfo,
      VersionId: this.ContextService.VersionId,
      ParentEmployee: parentEmployee,
      OriginOptionId: originOptionId,
    });
    if (response.Succeeded) {
      this.ContextService.initInstallation(response.Data, this.installation, response.Data.Token);
      const user = this.ContextService.user;
      if (user && !this.installation?.VerificationEnabled) {
        user.Status = AccountStatuses.VERIFIED;
        user.Verified = true;
      }
      this.track(TrackEvents.ACCOUNT_CREATED);
      this.user = null;
      this.installation = null;
    }
    return response;
  }

  VerifyTwoFactorCode(uid: number, code: string, deviceInfo: unknown): Promise<ApiResponse> {
    return this.post(UniversalAccountApiPaths.VERIFY_TWO_FACTOR_CODE, {
      UID: uid,
      Code: code,
      DeviceInfo: deviceInfo,
      VersionId: this.ContextService.VersionId,
    });
  }

  LookupNWHMember(member: { membershipId: string; firstName: string; dateOfBirth: string }): Promise<ApiResponse> {
    return this.rest(LegacyApiPaths.LOOKUP_NWH, member);
  }

  /** Links a membership; nobody waits for it. */
  LinkNWHMembership(membershipId: string, dateOfBirth: string, firstName: string, uid: number): void {
    void this.rest(LegacyApiPaths.LINK_VELNORA_NWH, { membershipId, dateOfBirth, firstName, uid });
  }

  /** Keeps what a lookup says of person and organisation; what is missing leaves its part as it is. */
  initInstallation(user: ServerRecord | null | undefined, installation: ServerRecord | null | undefined): void {
    if (user) {
      this.user = new User();
      this.user.populate(user);
    }
    if (installation) {
      this.installation = new Installation();
      this.installation.populate(installation);
      if (this.installation.Region) this.ContextService.setServer(this.installation.Region);
    }
  }

  validateEmail(email: string): boolean {
    return this.ContextService.validateEmail(email);
  }

  private keep(response: ApiResponse): ApiResponse {
    if (response.Succeeded) this.initInstallation(response.Data?.User, response.Data?.Installation);
    return response;
  }

  private track(event: string, properties?: ServerRecord): void {
    this.ContextService.track(event, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1, properties);
  }
}
