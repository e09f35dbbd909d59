import { Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { ApiMethod } from '../api/api-session';
import { toPathSegment } from '../api/path-segment';
import { LegacyApiPaths, RestApiPaths } from '../constants/api-paths';
import { TrackEvents } from '../constants/track-names';
import { ServerRecord } from '../models/record';
import { settings } from '../settings';
import { ContextAccount } from './context/context-account';

/** What a family member is invited with. */
export interface FamilyInvite {
  contactMethod: 'email' | 'sms';
  firstName: string;
  lastName: string;
  email: string;
  phone: string | null;
  relationship: string;
}

/** The signed-in state of the app, what happens in it, and the calls that act on the signed-in person. */
@Injectable({ providedIn: 'root' })
export class ContextService extends ContextAccount {
  GetUserHomeScreen(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_USER_HOME_SCREEN, { CID: this.CID });
  }

  GetUserYouScreen(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_USER_YOU_SCREEN, { CID: this.CID });
  }

  GetUserChallengesScreen(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_USER_CHALLENGES_SCREEN, { CID: this.CID });
  }

  GetUserHomeToolsScreen(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_USER_HOME_TOOLS_SCREEN, { CID: this.CID });
  }

  GetUserHomeActionsScreen(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_USER_ACTIONS, { CID: this.CID });
  }

  AnswerQuickWin(id: number, response: unknown): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.ANSWER_QUICK_WIN, { CID: this.CID, Id: id, Response: response });
  }

  SetUserAction(actionId: number, status: number): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SET_USER_ACTION, { CID: this.CID, AID: actionId, Status: status });
  }

  BadgeViewed(badgeId: number): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.BADGE_VIEWED, { BID: badgeId, CID: this.CID });
  }

  RequestInfo(alias: string): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.REQUEST_INFO, { Alias: alias });
  }

  async BeginOnboarding(): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.BEGIN_ONBOARD, { CID: this.CID });
    if (this.user) this.user.NextSteps = true;
    return response;
  }

  async Onboard(): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.ONBOARD, { CID: this.CID });
    if (this.user) this.user.Onboarded = this.user.NextSteps = true;
    return response;
  }

  async Complete(): Promise<ApiResponse> {
    const response = await this.post(LegacyApiPaths.COMPLETE, { CID: this.CID });
    if (this.user) this.user.CompleteUser = true;
    return response;
  }

  MigrateUser(initial: boolean): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.MIGRATE_USER, { CID: this.CID, Initial: initial ? 1 : 0 });
  }

  async ConnectWearable(): Promise<ApiResponse<string>> {
    return this.wearableCall(LegacyApiPaths.CONNECT_WEARABLE, TrackEvents.WEARABLE_START, { Method: 1 });
  }

  async CheckWearable(): Promise<ApiResponse> {
    return this.wearableCall(LegacyApiPaths.CHECK_WEARABLE, TrackEvents.WEARABLE_CONNECTED, {});
  }

  async RemoveWearable(): Promise<ApiResponse> {
    return this.wearableCall(LegacyApiPaths.REMOVE_WEARABLE, TrackEvents.WEARABLE_REMOVED, { Method: 1 });
  }

  GetSleepApnoeaScreeningLink(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_SLEEP_APNOEA_SCREENING_LINK, { Context: this.CID });
  }

  GetInsomniaLink(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.GET_INSOMNIA_LINK, { Context: this.CID });
  }

  EnrollInsomniaProgram(): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.ENROLL_INSOMNIA_PROGRAM, { Context: this.CID });
  }

  // Invitations, appointments and coaching notes

  sendFamilyInvite(invite: FamilyInvite): Promise<ApiResponse> {
    return this.rest(RestApiPaths.FAMILY_INVITE, invite);
  }

  getFamilyInvite(id: string): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.FAMILY_INVITE}/${toPathSegment(id)}`, {}, ApiMethod.Get);
  }

  acceptFamilyInvite(id: string, body: unknown): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.FAMILY_INVITE}/${toPathSegment(id)}`, body);
  }

  sendBabyInvite(invitee: { FirstName: string; LastName: string; Email: string; Role: unknown }): Promise<ApiResponse> {
    const { FirstName, LastName, Email, Role } = invitee;
    return this.rest(RestApiPaths.BABY_INVITE, { FullName: `${FirstName} ${LastName}`, Email, Role });
  }

  getBabyInvite(id: string): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.BABY_INVITE}/${toPathSegment(id)}`, {}, ApiMethod.Get);
  }

  acceptBabyInvite(id: string, body: unknown): Promise<ApiResponse> {
    return this.rest(`${RestApiPaths.BABY_INVITE}/${toPathSegment(id)}`, body);
  }

  getAppointments(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.APPOINTMENTS, {}, ApiMethod.Get);
  }

  getCoachingNotes(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.COACHING_NOTES, {}, ApiMethod.Get);
  }

  getNewAppointmentUrl(): string {
    const person = new URLSearchParams({
      first_name: this.user?.FirstName ?? '',
      last_name: this.user?.LastName ?? '',
      email: this.user?.Email ?? '',
      uid: String(this.user?.UID ?? ''),
    });
    return `${settings.appointmentScheduler}?${person}`;
  }

  getEditAppointmentUrl(id: string): string {
    return `${settings.appointmentScheduler}/index.php/appointments/index/${encodeURIComponent(id)}`;
  }

  private async wearableCall(path: string, event: string, body: ServerRecord): Promise<ApiResponse> {
    const response = await this.post(path, { CID: this.CID, ...body });
    if (response.Succeeded) this.trackAccount(event, { WearableId: 1 });
    return response;
  }
}
