import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { ApiMethod } from '../api/api-session';
import { NotifyingApiService } from '../api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../constants/api-paths';
import { TrackEvents } from '../constants/track-names';
import { Installation } from '../models/installation';
import { one } from '../models/model';
import { ServerRecord } from '../models/record';
import { User } from '../models/user';
import { ContextService } from './context.service';
import { lookupPath } from './context/context-account';

/** The account pages' calls before anybody is signed in, and what they have found out so far. */
@Injectable({ providedIn: 'root' })
export class ContextMobileService extends NotifyingApiService {
  readonly ContextService = inject(ContextService);
  private readonly VersionId = this.ContextService.VersionId;

  /** The person whom a lookup found; with a `UID` other than 0 the account exists already. */
  user: User | null = null;
  /** The organisation that is being signed into. */
  installation: Installation | null = null;
  /** A request of an account page is running, and taps are ignored. */
  Processing = false;
  /** The latest lookup, until an organisation is known. */
  private lookup: unknown;

  /**
   * The organisation that counts now: the signed-in person's own, and before that the one being signed into. What an
   * earlier person left behind comes last.
   */
  get currentInstallation(): Installation | null {
    const own = this.ContextService.installation;
    return this.ContextService.isUserAuthenticated() ? (own ?? this.installation) : (this.installation ?? own);
  }

  async LoginPreflight(
    FirstName: string,
    LastName: string,
    EmailAddress: string,
    CID: number,
    DeviceInfo: unknown,
    ParentEmployee: boolean,
  ): Promise<ApiResponse> {
    const { VersionId } = this;
    const body = { FirstName, LastName, EmailAddress, CID, Mobile: 1, DeviceInfo, VersionId, ParentEmployee };
    const response = await this.post(UniversalAccountApiPaths.LOGIN_PREFLIGHT, body);
    this.ContextService.trackPreflight(response, body, this.installation);
    return response;
  }

  /** Signs in with the digest of the password; a reply that asks for a two-factor code brings nobody yet. */
  async Login(EmailAddress: string, Password: string, CID: number, DeviceInfo: unknown): Promise<ApiResponse> {
    const body = { EmailAddress, Password, CID, Mobile: 1, DeviceInfo, VersionId: this.VersionId };
    const response = await this.rest(RestApiPaths.LOGIN, body);
    const codeDue = (this.installation?.TwoFactorAuth ?? 0) > 0;
    if (response.Succeeded && response.Data?.User && !codeDue) this.ContextService.signIn(response.Data);
    return response;
  }

  async ForgottenPassword(EmailAddress: string, CID: number): Promise<ApiResponse> {
    const body = { EmailAddress, CID, Mobile: 1, Identity: this.ContextService.IDENTITY };
    const response = await this.post(UniversalAccountApiPaths.FORGOTTEN_PASSWORD, body);
    if (response.Succeeded) {
      const properties = { EmailAddress, CID: this.installation?.Alias ?? '' };
      this.ContextService.trackAccount(TrackEvents.ACCOUNT_FORGOT_PASSWORD, properties);
    }
    return response;
  }

  LookupCompany(code: string): Promise<ApiResponse> {
    return this.keep(this.rest(lookupPath(code), null, ApiMethod.Get));
  }

  RegisterPreflight(Company: string, Invite: string): Promise<ApiResponse> {
    return this.keep(this.post(UniversalAccountApiPaths.REGISTER_PREFLIGHT, { Company, Invite }));
  }

  /** Creates an account and signs the new person in. */
  async Register(
    FullName: string,
    EmailAddress: string,
    Password: string,
    mobile: string | null,
    token: string | null,
    DeviceInfo: unknown,
    ParentEmployee: boolean,
    OriginOptionId: number,
  ): Promise<ApiResponse> {
    const response = await this.rest(RestApiPaths.REGISTER, {
      FullName,
      EmailAddress,
      Password,
      Mobile: mobile ?? '',
      Token: token ?? undefined,
      CID: this.installation?.CID,
      DeviceInfo,
      VersionId: this.VersionId,
      ParentEmployee,
      OriginOptionId,
    });
    if (response.Succeeded) {
      this.ContextService.initInstallation(response.Data, this.installation, response.Data.Token);
      if (!this.installation?.VerificationEnabled) this.ContextService.markVerified();
      this.ContextService.trackAccount(TrackEvents.ACCOUNT_CREATED);
      this.user = this.installation = null;
    }
    return response;
  }

  VerifyTwoFactorCode(UID: number, Code: string, DeviceInfo: unknown): Promise<ApiResponse> {
    const body = { UID, Code, DeviceInfo, VersionId: this.VersionId };
    return this.post(UniversalAccountApiPaths.VERIFY_TWO_FACTOR_CODE, body);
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
    this.lookup = null;
    this.user = one(User)(user) ?? this.user;
    this.installation = one(Installation)(installation) ?? this.installation;
    if (installation && this.installation?.Region) this.ContextService.setServer(this.installation.Region);
  }

  validateEmail(email: string): boolean {
    return this.ContextService.validateEmail(email);
  }

  /** Keeps what a lookup finds, unless another organisation is known by then. */
  private async keep(lookup: Promise<ApiResponse>): Promise<ApiResponse> {
    this.lookup = lookup;
    const response = await lookup;
    if (response.Succeeded && lookup === this.lookup) this.initInstallation(response.Data?.User, response.Data?.Installation);
    return response;
  }
}
