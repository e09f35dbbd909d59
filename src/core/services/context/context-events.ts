import { EventEmitter, inject, Injectable } from '@angular/core';
import { Badge } from '../../api/api-response';
import { RestApiPaths } from '../../constants/api-paths';
import { GoalLog } from '../../models/goal-log';
import { ServerRecord } from '../../models/record';
import { BrazeService } from '../braze.service';
import { StorageService } from '../storage.service';
import { TrackService } from '../track.service';
import { ContextSession } from './context-session';

/** What pages tell each other and the root component, and the one door for analytics. */
@Injectable()
export abstract class ContextEvents extends ContextSession {
  readonly TrackService = inject(TrackService);
  readonly BrazeService = inject(BrazeService);
  readonly StorageService = inject(StorageService);

  readonly $panelsMoving = new EventEmitter<boolean>();
  readonly $infoRequest = new EventEmitter<string>();
  readonly $errorRequest = new EventEmitter<string>();
  readonly $requestSearch = new EventEmitter<boolean>();
  readonly $resultsSummary = new EventEmitter<any>();
  readonly $requestLogGoal = new EventEmitter<GoalLog>();
  readonly $loggedGoal = new EventEmitter<GoalLog>();
  readonly $requestDayView = new EventEmitter<boolean>();
  /** Another day has begun, and the server hasn't said yet what it brings. */
  readonly $newDay = new EventEmitter<void>();
  /**
   * The server has said anew who the person is, how far their program is, and what their organisation offers: true when a
   * new day brought it, and false when the person has only been away for a while.
   */
  readonly $newContext = new EventEmitter<boolean>();
  readonly $requestMobileOverlay = new EventEmitter<number | string>();
  readonly $closeMobileOverlay = new EventEmitter<boolean>();

  /** A page is sliding or an overlay is animating. */
  PanelMoving = false;
  private readonly keepers = new Set<() => void>();
  private readonly unseen = new Set<() => void>();
  /** Taps on navigation are ignored while it is set. */
  DisableNavigation = false;
  /** A page keeps the navigation closed, whatever moves meanwhile. */
  private isClosedByPage = false;
  /** A page's request is running; pages start no other while it is set. */
  Processing = false;
  SuccessReport = '';
  BackRoute = '';
  bNavigationScreen = false;
  OverlayActive = false;

  /** Left by one feature for another. */
  ForceHighRisk = false;
  ReassessActive = false;
  selectedSleepDiary: any = null;
  selectedDailyCheckin: any = null;
  ConnectingWearable = false;
  CurrentIP = '';
  CurrentCountry = '';

  private errorReport = '';

  /** The error text of the app; whoever assigns it, even anew, has it shown. */
  get ErrorReport(): string {
    return this.errorReport;
  }
  set ErrorReport(text: string) {
    this.errorReport = text;
    this.$errorRequest.emit(text);
  }

  /** Badges that still wait to be shown stay, and the new ones queue behind them. */
  override badgesEarnedDetected(badges: Badge[]): void {
    if (this.badges.length) this.badges.push(...badges);
    else super.badgesEarnedDetected([...badges]);
  }

  requestInfo(alias: string): void {
    this.$infoRequest.emit(alias);
  }

  requestSearch(): void {
    this.$requestSearch.emit(true);
  }

  closeSearch(): void {
    this.$requestSearch.emit(false);
  }

  resultsSummary(summary: unknown): void {
    this.$resultsSummary.emit(summary);
  }

  /** Asks for the outcome of the current goal to be logged. */
  requestLogGoal(selected: boolean, source: string, outcome?: number): void {
    const log = new GoalLog();
    if (selected) {
      log.Outcome = outcome as number;
      log.OutcomeSelected = true;
    }
    log.Tracking = source;
    this.$requestLogGoal.emit(log);
  }

  loggedGoal(log: GoalLog): void {
    this.$loggedGoal.emit(log);
  }

  requestDayView(): void {
    this.$requestDayView.emit(true);
  }

  /** Nothing of the new day is told yet. Pages that ask for a day begin anew at once, before anybody tells it on the old one. */
  beginDay(): void {
    if (this.user) this.user.DailyLogComplete = this.user.SleepDiaryCheckinCompleted = false;
    this.$newDay.emit();
  }

  /** Has the server say what the new day brings, or what was done elsewhere, and then the pages that show it. True when it did. */
  async renewContext(isNewDay: boolean): Promise<boolean> {
    const { Data, Succeeded } = await this.GetContext(null);
    if (!Succeeded) return false;
    if (Data.User) this.$newContext.emit(isNewDay);
    else this.signedIn.ended.next();
    return true;
  }

  requestMobileOverlay(kind: number | string): void {
    this.OverlayActive = true;
    this.$requestMobileOverlay.emit(kind);
  }

  closeMobileOverlay(): void {
    this.OverlayActive = false;
    this.$closeMobileOverlay.emit(true);
  }

  /**
   * Marks the app as busy with an animation, which also keeps taps from navigating. The end of an animation leaves it
   * busy while somebody else keeps it so.
   */
  setPanelMoving(moving: boolean): void {
    if (!moving && this.keepers.size) return;
    if (moving !== this.PanelMoving) {
      this.PanelMoving = moving;
      this.DisableNavigation = moving || this.isClosedByPage;
    }
    this.$panelsMoving.emit(this.PanelMoving);
  }

  /** Keeps the app busy until the answer is called, whatever animation ends meanwhile. */
  keepBusy(): () => void {
    const release = () => {
      if (this.keepers.delete(release)) this.setPanelMoving(false);
    };
    this.keepers.add(release);
    this.setPanelMoving(true);
    return release;
  }

  /** Keeps taps from a page that can't be seen yet, until the answer is called. Whatever the page does by itself goes on. */
  keepUnseen(): () => void {
    const end = () => void this.unseen.delete(end);
    this.unseen.add(end);
    return end;
  }

  isPageUnseen(): boolean {
    return this.unseen.size > 0;
  }

  isPanelMoving(): boolean {
    return this.PanelMoving;
  }

  disableNavigation(disabled: boolean): void {
    this.isClosedByPage = disabled;
    this.DisableNavigation = disabled || this.PanelMoving;
  }

  isDisableNavigation(): boolean {
    return this.DisableNavigation;
  }

  setError(text: string): void {
    if (text !== this.errorReport) this.ErrorReport = text;
  }

  clearError(): void {
    if (this.errorReport !== '') this.ErrorReport = '';
  }

  /** What opened over a page on the way in, by its address, isn't opened again on the way back. */
  setBackRoute(route: string): void {
    this.BackRoute = route.replace(/#.*|\/mode\/results$/, '');
  }

  getBackRoute(fallback?: string): string {
    return this.BackRoute || fallback || 'platform';
  }

  setNavigationScreen(navigation: boolean): void {
    this.bNavigationScreen = navigation;
  }

  isNavigationScreen(): boolean {
    return this.bNavigationScreen;
  }

  /**
   * Reports an event with the device's facts and test cases. The device id is the identity that counts,
   * whatever track id is given.
   */
  track(
    event: string,
    category: string,
    action: string,
    value?: number,
    properties?: ServerRecord | null,
    _trackId?: string | null,
    person?: ServerRecord | null,
    skipPerson = false,
  ): void {
    const device = this.DeviceService;
    const trackId = device.uuid();
    if (this.user) this.user.TrackId = trackId;
    const facts = Object.assign(person ?? {}, {
      iOS: device.isIOS(),
      Android: device.isAndroid(),
      iOSX: device.isIOSX(),
      DeviceManufacturer: device.manufacturer(),
      DeviceModel: device.model(),
      DevicePlatform: device.platform(),
      DeviceSerial: device.serial(),
      DeviceVersion: device.version(),
    });
    device.generateTestCaseTracking(facts);
    this.TrackService.track(
      this.user,
      this.installation,
      event,
      category,
      action,
      value,
      properties,
      trackId,
      facts,
      skipPerson,
    );
  }

  /** Tells product analytics who the person is. */
  identify(id: string): void {
    this.TrackService.identify(id);
  }

  /** Reports an event of the signed-in person to product analytics only. */
  trackDirect(
    event: string,
    category: string,
    action: string,
    value?: number,
    properties?: ServerRecord | null,
    person?: ServerRecord | null,
  ): void {
    if (this.user) this.TrackService.trackDirect(this.user, event, category, action, value, properties, person);
  }

  /** Reports an event to web analytics only. */
  trackInteraction(label: string, category: string, action: string, value?: number, fields?: ServerRecord | null): void {
    this.TrackService.trackInteraction(label, category, action, value, fields);
  }

  /** Forgets where the device is. */
  protected forgetPlace(): void {
    this.CurrentIP = this.CurrentCountry = '';
    if (!this.StorageService.$isInitialized.value) return;
    for (const key of ['ipAddress', 'country']) this.StorageService.removeStorageByKey(key);
  }

  /** Learns the device's public address and country; a lookup that brings nothing new changes nothing. */
  async getLocationDetails(): Promise<void> {
    const prevIP = await this.StorageService.getStorageByKey<string | null>('ipAddress', null);
    const prevLocation = await this.StorageService.getStorageByKey<string | null>('country', null);
    const { Data } = await this.rest(RestApiPaths.GET_LOCATION_DETAILS, { prevIP, prevLocation });
    if (Data?.dataFetched !== true) return;
    this.CurrentIP = Data.newIP;
    await this.StorageService.setStorageByKey('ipAddress', Data.newIP);
    this.BrazeService.setCountry(Data.country);
    this.BrazeService.setCustomUserAttribute('user_latest_ip_address', Data.newIP);
    this.CurrentCountry = Data.country;
    await this.StorageService.setStorageByKey('country', Data.country === 'US' ? 'US' : 'AU');
  }
}
