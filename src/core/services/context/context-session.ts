import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { ApiResponse, genericFailure, VelnoraStatus } from '../../api/api-response';
import { ApiEndpoints, ApiMethod, ApiSession } from '../../api/api-session';
import { NotifyingApiService } from '../../api/notifying-api.service';
import { LegacyApiPaths } from '../../constants/api-paths';
import { APP_VERSION } from '../../constants/app-version';
import { AppAvailability, AppOrigins, PlatformModes } from '../../constants/enums';
import { RegionServer, regionTable } from '../../constants/regions';
import { StorageKeys } from '../../constants/storage-keys';
import { localDay } from '../../dates';
import { isEmail } from '../../email';
import { Installation } from '../../models/installation';
import { ServerRecord, toNumber } from '../../models/record';
import { User } from '../../models/user';
import { settings } from '../../settings';
import { StartUpGlobals } from '../../start-up-globals';
import { DeviceOwnerService } from '../device-owner.service';
import { DeviceService } from '../device.service';
import { LocalStorageService } from '../local-storage.service';
import { TranslateConfigService } from '../translate-config.service';

/** What a person does once, or once a day, by their record. */
const STEPS = ['Verified', 'DailyLogComplete', 'Questionnaire', 'NextSteps', 'Onboarded', 'CompleteUser'] as const;

/** Who is signed in, through which organisation, on which region's servers. */
@Injectable()
export abstract class ContextSession extends NotifyingApiService {
  protected readonly router = inject(Router);
  readonly TranslateConfigService = inject(TranslateConfigService);
  readonly DeviceService = inject(DeviceService);
  readonly LocalStorageService = inject(LocalStorageService);
  readonly DeviceOwnerService = inject(DeviceOwnerService);

  /** The signed-in person, or null. */
  get user(): User | null {
    return this.signedIn.user;
  }
  set user(user: User | null) {
    this.signedIn.user = user;
  }

  /** The organisation whose settings shape the app; it may be known before anybody signs in. */
  installation: Installation | null = null;

  AppAccess: number = AppAvailability.Available;

  readonly VersionId = APP_VERSION;
  readonly APP_MODE = AppOrigins.VOSK;
  readonly PLATFORM_MODE: string = PlatformModes.MOBILE_APP;
  readonly DeviceMode = 1;
  readonly CustomURLScheme = 'velnora-io-app://';
  readonly IDENTITY = 'velnora';
  readonly INSTALLATION_COOKIE = 'current_installation';

  /** True until the intro slides have been seen. */
  FirstTime = true;
  /** True until the header, or the bottom bar, has played its first slide-in. */
  HeaderFirst = true;
  NavigationFirst = true;
  ToolsFirst = false;
  /** The address of a link that opened the app before it ran. */
  InitURL = '';

  Servers: RegionServer[] = [];
  Server = new RegionServer();
  ServerRegion = '';

  constructor() {
    super();
    const page = globalThis as StartUpGlobals;
    this.getServers();
    this.setServer(this.LocalStorageService.getStorageByKey(StorageKeys.REGION_ID, 'AU'));
    this.InitURL = page.VN_INIT_URL ?? '';
    this.FirstTime = this.LocalStorageService.getStorageByKey(StorageKeys.FIRST_TIME, 'true') === 'true';
    ApiSession.UUID = this.DeviceService.uuid();
    ApiSession.SESSION_TOKEN = this.LocalStorageService.getStorageByKey(StorageKeys.SESSION, '');
    if (page.VN_USER) {
      const { AppAccess, VelnoraStatus } = page.VN_USER;
      this.AppAccess = AppAccess;
      this.takeOver(page.VN_USER);
      if (VelnoraStatus) this.setPoints(VelnoraStatus);
      this.handleNotifications(page.VN_USER_NOTIFICATIONS);
      if (page.VN_PLATFORM) this.DeviceService.PLATFORM = page.VN_PLATFORM;
    }
    page.VN_USER = page.VN_USER_NOTIFICATIONS = page.VN_PLATFORM = null;
  }

  /** Builds the table of regions. */
  getServers(): void {
    this.Servers = regionTable();
  }

  /** The region of that id, the first one when there is none. */
  getRegionById(id: string): RegionServer {
    return this.Servers.find((server) => server.Id === id) ?? this.Servers[0];
  }

  /** Talks to that region's servers in its language from now on. */
  setServer(id: string): void {
    this.Server = this.getRegionById(id);
    ApiEndpoints.API_1 = this.Server.API_1;
    ApiEndpoints.API_2 = this.Server.API_2;
    this.TranslateConfigService.setLanguage(this.Server.Language);
    this.LocalStorageService.setStorageByKey(StorageKeys.REGION_ID, id);
    console.log('set server: ' + id);
    this.ServerRegion = id;
  }

  getServerRegion(): string {
    return this.ServerRegion;
  }

  /**
   * Takes over what the server says of person, organisation and session; null leaves its part as it is.
   * An empty token signs out, unless the reply names the person whom the stored token belongs to.
   */
  initInstallation(
    user: ServerRecord | null | undefined,
    installation: ServerRecord | null | undefined,
    token: string | null | undefined,
  ): void {
    if (user) {
      // Whoever stays signed in stays the same object, with their points. Replies that are on their way know them by it.
      if (!this.user || this.user.UID !== toNumber(user['UID'], 0)) this.user = new User();
      this.user.populate(user);
      this.DeviceOwnerService.setOwner(this.user.UID, `${this.user.FirstName} ${this.user.LastName}`);
    }
    if (installation) {
      this.installation = new Installation();
      this.installation.populate(installation);
      if (this.installation.Region) this.setServer(this.installation.Region);
    }
    if (typeof token === 'string' && (token !== '' || !user)) this.setToken(token);
  }

  /**
   * Fetches person, organisation and token anew, with the given token when there is one. It fails when somebody has signed
   * in or done a step meanwhile: the reply may not know of it.
   */
  async GetContext(token: string | null): Promise<ApiResponse> {
    if (token !== null) this.setToken(token);
    const getState = () => [ApiSession.SESSION_TOKEN, ...STEPS.map((step) => this.user?.[step])].join();
    const before = getState();
    const response = await this.Call(LegacyApiPaths.GET_CONTEXT, ApiMethod.Post, {
      Context: 'app',
      Mobile: 1,
      Version: this.VersionId,
      Platform: this.DeviceService.platform(),
      Session: '',
      UUID: ApiSession.UUID,
    });
    if (getState() !== before) return genericFailure();
    if (response.Succeeded) {
      this.takeOver(response.Data);
      // Whoever signs in with this reply wasn't there yet when it told their points.
      if (response.VelnoraStatus) this.setPoints(response.VelnoraStatus);
    }
    return response;
  }

  /** Takes over the parts of a context or sign-in reply, as far as it brings them. */
  takeOver(data: ServerRecord | null): void {
    this.initInstallation(data?.['User'], data?.['Installation'], data?.['Token']);
  }

  /** Writes a changed points status into the signed-in person. */
  setPoints(status: VelnoraStatus): void {
    if (!this.user) return;
    this.user.Points = status.Points;
    this.user.Level = status.Level;
    this.user.NextStatus = status.NextStatus;
    this.user.StatusLevel = status.Title;
  }

  isUserAuthenticated(): boolean {
    return this.user !== null;
  }

  isValidSignIn(): boolean {
    return this.installation !== null && this.user !== null;
  }

  getVersionId(): string {
    return this.VersionId;
  }

  getAppOrigin(): string {
    return this.APP_MODE;
  }

  isPlatformMobile(): boolean {
    return this.PLATFORM_MODE === PlatformModes.MOBILE_APP;
  }

  isPlatformWeb(): boolean {
    return this.PLATFORM_MODE === PlatformModes.WEB_APP;
  }

  isAppAccessAvailable(): boolean {
    return this.AppAccess === AppAvailability.Available;
  }

  isAppAccessUpdateOptional(): boolean {
    return this.AppAccess === AppAvailability.UpdateOptional;
  }

  isAppAccessUpdateRequired(): boolean {
    return this.AppAccess === AppAvailability.UpdateRequired;
  }

  isAppAccessMaintenace(): boolean {
    return this.AppAccess === AppAvailability.Maintenance;
  }

  setFirstTime(first: boolean): void {
    this.FirstTime = first;
    this.LocalStorageService.setStorageByKey(StorageKeys.FIRST_TIME, String(first));
  }

  clearFirstTimeTools(): void {
    this.ToolsFirst = false;
    this.LocalStorageService.setStorageByKey(StorageKeys.TOOLS_FIRST_TIME, 'FALSE');
  }

  getTotalPoints(): number {
    return this.user?.Points ?? 0;
  }

  isStatusBarDisplayed(): boolean {
    return this.user?.StatusBarDisplayed ?? false;
  }

  isDebug(): boolean {
    return this.installation?.Debug ?? false;
  }

  /** Whether the person's workplace challenge has begun; true without one. */
  hasChallengeStarted(): boolean {
    const start = this.user?.Challenge?.StartDate;
    return !start || Date.now() > localDay(start).getTime();
  }

  hasUserOptedOutChallenge(): boolean {
    return Number(this.LocalStorageService.getStorageByKey(StorageKeys.CHALLENGE_OPT_OUT, '0')) !== 0;
  }

  setUserOptOutChallenge(): void {
    this.LocalStorageService.setStorageByKey(StorageKeys.CHALLENGE_OPT_OUT, '1');
  }

  isProgramTest(): boolean {
    return false;
  }

  /** Notes the organisation's short name for half a day, for the maker's web pages too. */
  setInstallationCookie(): void {
    const expiry = new Date(Date.now() + 12 * 60 * 60 * 1000);
    const alias = this.installation?.Alias ?? '';
    this.LocalStorageService.setCookie(this.INSTALLATION_COOKIE, alias, expiry, settings.webDomain);
  }

  getInstallationCookie(): string | null {
    return this.LocalStorageService.getCookie(this.INSTALLATION_COOKIE, '') || null;
  }

  /** Whether sign-in through the partner's wellbeing platform is offered at all. */
  isHY(): boolean {
    return true;
  }

  validateEmail(email: string): boolean {
    return isEmail(email);
  }

  protected setToken(token: string): void {
    ApiSession.SESSION_TOKEN = token;
    this.LocalStorageService.setStorageByKey(StorageKeys.SESSION, token);
  }
}
