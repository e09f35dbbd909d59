import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths, UniversalAccountApiPaths } from '../core/constants/api-paths';
import { PreflightCodes } from '../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { ContextService } from '../core/services/context.service';

/** Keeps what people set about themselves and the app. */
@Injectable({ providedIn: 'root' })
export class SettingsService extends NotifyingApiService {
  private readonly ContextService = inject(ContextService);

  GetUserSettings(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.GET_SETTINGS, null, ApiMethod.Get);
  }

  /** Changes when and how the person is reminded of the 28 day reset. */
  UpdateSleepResetSettings(Time: string, Type: number): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.UPDATE_SLEEP_RESET_SETTINGS, { Time, Type, CID: this.ContextService.CID });
  }

  /** Changes where mail goes, and whether any does. */
  async UpdateAccountSettings(
    EmailAddress: string,
    OptOutEmail: boolean,
    StatusBarDisplayed: boolean,
  ): Promise<ApiResponse> {
    const account = { EmailAddress, OptOutEmail: Boolean(OptOutEmail) };
    const reply = await this.post(LegacyApiPaths.UPDATE_ACCOUNT_SETTINGS, {
      ...account,
      StatusBarDisplayed: StatusBarDisplayed ? 1 : 0,
      CID: this.ContextService.CID,
    });
    if (reply.Succeeded) this.trackUpdate(TrackEvents.SETTINGS_UPDATE_ACCOUNT, account);
    return reply;
  }

  /** Changes the person's name and place in the organisation. */
  async UpdateProfileSettings(
    FirstName: string,
    LastName: string,
    Company: string,
    Office: string,
    Role: string,
    Division: string,
  ): Promise<ApiResponse> {
    const profile = { FirstName, LastName, Company, Office, Role, Division };
    const reply = await this.post(LegacyApiPaths.UPDATE_PROFILE_SETTINGS, { ...profile, CID: this.ContextService.CID });
    if (reply.Succeeded) this.trackUpdate(TrackEvents.SETTINGS_UPDATE_PROFILE, profile);
    return reply;
  }

  /** Deletes the account with everything in it, for good. */
  DeleteAccount(): Promise<ApiResponse> {
    return this.Call(LegacyApiPaths.DELETE_VN_ACCOUNT, ApiMethod.Delete, null, null, true);
  }

  /** Whether nobody has an account with the address that the person signs in with. */
  async isAddressUnknown(): Promise<boolean> {
    const { user, VersionId } = this.ContextService;
    const person = { FirstName: '', LastName: '', EmailAddress: user?.Username, ParentEmployee: false };
    const body = { ...person, CID: 0, Mobile: 1, DeviceInfo: {}, VersionId };
    const { ErrorCode } = await this.post(UniversalAccountApiPaths.LOGIN_PREFLIGHT, body);
    return ErrorCode === PreflightCodes.UNKNOWN_PERSON;
  }

  /** Has the server put together what it keeps about the person, and tell where that can be had. */
  RequestDataExport(): Promise<ApiResponse<{ url: string }>> {
    return this.Call(RestApiPaths.REQUEST_DATA_EXPORT_VN, ApiMethod.Get, null, null, true);
  }

  private trackUpdate(event: string, properties: Record<string, unknown>): void {
    this.ContextService.track(event, TrackCategories.SETTINGS, TrackActions.SUBMIT, 1, properties);
  }
}
