import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { ContextService } from '../core/services/context.service';

/** Keeps what people set about themselves and the app. */
@Injectable({ providedIn: 'root' })
export class SettingsService extends NotifyingApiService {
  private readonly ContextService = inject(ContextService);

  /** Changes the person's name and place in the organisation. */
  async UpdateProfileSettings(
    FirstName: string,
    LastName: string,
    Company: string,
    Office: string,
    Role: string,
    Division: string,
  ): Promise<ApiResponse> {
    const CID = this.ContextService.installation?.CID;
    const profile = { FirstName, LastName, Company, Office, Role, Division, CID };
    const reply = await this.post(LegacyApiPaths.UPDATE_PROFILE_SETTINGS, profile);
    if (reply.Succeeded) {
      const { SETTINGS_UPDATE_PROFILE } = TrackEvents;
      this.ContextService.track(SETTINGS_UPDATE_PROFILE, TrackCategories.SETTINGS, TrackActions.SUBMIT, 1, profile);
    }
    return reply;
  }
}
