import { Directive, inject, ViewChild } from '@angular/core';
import { ApiResponse, Badge, VelnoraStatus } from '../core/api/api-response';
import { AppAvailability } from '../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { AssetService } from '../core/services/asset.service';
import { ContextService } from '../core/services/context.service';
import { DeviceService } from '../core/services/device.service';
import { NetworkConnectionService } from '../core/services/network-connection.service';
import { ResultsSummary } from '../home/models/results-summary';
import { ResultsService } from '../results/results.service';
import { Motion } from '../shared/motion';
import { InfoScreenContent } from './info-screen-content';
import { PanelOverlayComponent } from './panel-overlay/panel-overlay.component';

/** How long an error stays on screen. */
const ERROR_TIME = 2500;

/**
 * The overlays that no single page owns. Pages publish what happened on `ContextService`; this shows it.
 * Every opening and closing begins 1 ms later, when the overlay is in the page.
 */
@Directive()
export abstract class AppOverlays {
  readonly ContextService = inject(ContextService);
  readonly AssetService = inject(AssetService);
  readonly DeviceService = inject(DeviceService);
  readonly NetworkConnectionService = inject(NetworkConnectionService);
  private readonly ResultsService = inject(ResultsService);

  @ViewChild('badgePanel') private badgePanel?: PanelOverlayComponent;
  @ViewChild('summaryPanel') private summaryPanel?: PanelOverlayComponent;
  @ViewChild('offlinePanel') private offlinePanel?: PanelOverlayComponent;

  bError = false;
  $errorTimer: ReturnType<typeof setTimeout> | null = null;
  CurrentInfo: InfoScreenContent | null = null;
  resultsSummary: ResultsSummary | null = null;
  bNetworkOffline = false;
  bNetworkProcessing = false;

  private readonly errorMotion = new Motion();
  /** Kept at hand, since it cannot be fetched when it is needed. */
  protected readonly offlinePicture = Object.assign(new Image(), { src: this.AssetService.getAsset('icons', 'high.svg') });

  /** Opens or closes the offline notice, as the connection is now. */
  abstract determineNetworkStatus(): void;

  // Error bar

  onError(text: string): void {
    if (text === '') {
      this.hideError();
      return;
    }
    // A new text stays, also when the bar was just leaving with the one before.
    this.errorMotion.cancel();
    this.bError = true;
    setTimeout(async () => {
      await this.errorMotion.play(all('.error-bar'), { bottom: '60px', opacity: 1 }, { duration: 300 });
      this.$errorTimer ??= setTimeout(() => this.timeOutError(), ERROR_TIME);
    }, 1);
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  private async timeOutError(): Promise<void> {
    this.$errorTimer = null;
    await this.errorMotion.play(all('.error-bar'), { bottom: '0px', opacity: 0 }, { duration: 300 });
    this.hideError();
  }

  private hideError(): void {
    clearTimeout(this.$errorTimer ?? undefined);
    this.$errorTimer = null;
    this.errorMotion.cancel();
    this.bError = false;
    this.ContextService.clearError();
  }

  // Earned badges

  /** The badge on show: the first of those that wait. */
  get badge(): Badge | undefined {
    return this.ContextService.badges[0];
  }

  onBadgesEarnt(): void {
    if (this.badge) this.animateBadge();
  }

  animateBadge(): void {
    const badge = this.badge!;
    this.ContextService.setPanelMoving(true);
    blurPages(true);
    void this.ContextService.BadgeViewed(badge.BID);
    this.trackBadge(TrackEvents.BADGE_VIEWED, TrackActions.VIEW, badge);
    setTimeout(async () => {
      await this.badgePanel?.open();
      this.ContextService.setPanelMoving(false);
    }, 1);
  }

  onClickCloseBadges(): void {
    if (this.ContextService.badges.length === 1) {
      this.animateBadgeClose();
      return;
    }
    this.ContextService.badges.shift();
    this.animateBadge();
  }

  animateBadgeClose(): void {
    this.ContextService.setPanelMoving(true);
    this.trackBadge(TrackEvents.BADGE_CLOSED, TrackActions.SUBMIT, this.badge!);
    setTimeout(async () => {
      await this.badgePanel?.close();
      this.ContextService.badges.shift();
      this.ContextService.setPanelMoving(false);
      // Another one may have been earned while this one closed.
      if (this.badge) this.animateBadge();
      else blurPages(false);
    }, 1);
  }

  getBadgeOpening(badge: Badge): string {
    return badge.AnnounceText || (badge.Prize === 1 ? 'You have won a' : 'You have been awarded');
  }

  private trackBadge(event: string, action: string, badge: Badge): void {
    const properties = { BadgeTitle: badge.Title, BadgeId: badge.BID };
    this.ContextService.track(event, TrackCategories.ACCOUNT, action, 1, properties);
  }

  // Points

  /** Stores the new points, and lets the header's burst play when they are more. */
  onVelnoraStatusChanged(status: VelnoraStatus): void {
    const user = this.ContextService.user;
    if (!user) return;
    const gained = status.Points - user.Points;
    this.ContextService.setPoints(status);
    if (gained > 0) user.NewPoints = true;
    if (!user.NewPoints) return;

    const total = { TotalPoints: status.Points, StatusLevel: status.Title, Level: status.Level };
    this.ContextService.track(
      TrackEvents.ACCOUNT_POINTS_SCORED,
      TrackCategories.ACCOUNT,
      TrackActions.SUBMIT,
      gained,
      { ...total, PointsAcquired: gained },
      null,
      total,
    );
    setTimeout(async () => {
      const motion = new Motion();
      const top = this.DeviceService.isIOSX() ? '-44px' : '-100px';
      const burst = { width: '200px', height: '200px', top, right: '-65px', opacity: [0, 1] as [number, number] };
      await motion.play(all('.points-section-animation'), burst, { duration: 500 });
      await motion.play(all('.points-section-animation'), { opacity: 0 }, { duration: 700 });
      user.NewPoints = false;
    }, 1);
  }

  // Information screen

  onInfoRequest(alias: string): void {
    if (this.ContextService.isDisableNavigation()) return;
    this.ContextService.setPanelMoving(true);
    const info = new InfoScreenContent();
    info.Loading = true;
    info.Alias = alias;
    this.CurrentInfo = info;
    setTimeout(async () => {
      await new Motion().play(all('.info-screen'), { opacity: [0, 1] }, { duration: 1000 });
      if (this.CurrentInfo !== info) return;
      this.infoShown = true;
      await this.requestInfo();
    }, 1);
  }

  /** Whether the information screen has faded in, and the back button closes it. */
  protected infoShown = false;

  async requestInfo(): Promise<void> {
    const info = this.CurrentInfo;
    if (!info) return;
    const response = await this.ContextService.RequestInfo(info.Alias);
    if (response.Succeeded) info.populate(response.Data);
    info.Loading = false;
    setTimeout(() => this.reveal('.info-screen .panel-item'), 1);
  }

  onCloseInfo(): void {
    this.CurrentInfo = null;
    this.infoShown = false;
    this.ContextService.setPanelMoving(false);
  }

  getInfoIcon(info: InfoScreenContent): string {
    return info.CustomIcon
      ? this.AssetService.getAssetExSVG('info-request/icons', info.Alias + '.svg')
      : this.AssetService.getAsset('icons', 'account-new-onboard-3.png');
  }

  // Results summary

  onResultSummary(summary: ResultsSummary | null | undefined): void {
    if (!summary) return;
    this.resultsSummary = summary;
    this.ContextService.setPanelMoving(true);
    blurPages(true);
    setTimeout(async () => {
      await this.summaryPanel?.open();
      this.ContextService.setPanelMoving(false);
    }, 1);
  }

  async onClickReportDownload(): Promise<void> {
    const summary = this.resultsSummary;
    if (!summary) return;
    if (summary.ReportUrl === '') {
      summary.LoadingReport = true;
      const response: ApiResponse<{ url: string }> = await this.ResultsService.getWellnessReportNew();
      summary.LoadingReport = false;
      if (!response.Succeeded) {
        this.ContextService.ErrorReport = response.ErrorMessage;
        return;
      }
      summary.ReportUrl = response.Data.url;
      if (this.resultsSummary !== summary) return;
    }
    this.ContextService.track(
      TrackEvents.RESULTS_DOWNLOAD_REPORT,
      TrackCategories.RESULTS,
      TrackActions.DOWNLOAD,
      1,
    );
    window.open(summary.ReportUrl, '_system', 'location=yes');
  }

  onClickCloseResults(): void {
    this.resultsSummary = null;
    blurPages(false);
  }

  getReportPicture(): string {
    const woman = this.ContextService.user?.UserData?.Gender === 0;
    return this.AssetService.getMediaAssetEx('chat/pdf', `velnora-report-${woman ? 'female' : 'male'}.jpg`);
  }

  getScoreBand(summary: ResultsSummary): string {
    return { 3: 'high', 2: 'borderline' }[summary.SleepScoreResult] ?? 'acceptable';
  }

  // Offline notice

  setNetworkOffline(): void {
    this.bNetworkOffline = true;
    this.ContextService.setPanelMoving(true);
    setTimeout(async () => {
      if (this.bNetworkProcessing) return;
      await this.offlinePanel?.open();
      this.ContextService.setPanelMoving(true);
    }, 1);
  }

  /** Closes the notice; one that is still opening closes all the same. */
  setNetworkOnline(): void {
    if (this.bNetworkProcessing) return;
    this.bNetworkProcessing = true;
    this.ContextService.clearError();
    this.ContextService.setPanelMoving(true);
    this.ContextService.track(
      TrackEvents.NETWORK_CONNECTION_RESTORED,
      TrackCategories.DEVICE,
      TrackActions.SUBMIT,
      1,
      { RestoredConnection: this.NetworkConnectionService.CurrentConnection },
    );
    setTimeout(async () => {
      await this.offlinePanel?.close();
      this.bNetworkOffline = this.bNetworkProcessing = false;
      this.ContextService.setPanelMoving(false);
      // It may have been lost again meanwhile.
      this.determineNetworkStatus();
    }, 1);
  }

  checkConnection(): void {
    this.NetworkConnectionService.checkConnection();
    if (this.NetworkConnectionService.isOnline()) this.determineNetworkStatus();
    else this.ContextService.setError('Still offline...');
  }

  // App update

  isUpdateShown(): boolean {
    return !this.ContextService.isAppAccessAvailable() && !this.ContextService.isAppAccessUpdateOptional();
  }

  getStoreName(): string {
    return this.DeviceService.isAndroid() ? 'Play Store' : 'App Store';
  }

  onClickUpdateApp(): void {
    if (!this.DeviceService.isEnabled()) return;
    const { AndroidGooglePlayLink, AppStoreLink } = this.DeviceService;
    window.open(this.DeviceService.isAndroid() ? AndroidGooglePlayLink : AppStoreLink, '_system');
  }

  onClickContinueApp(): void {
    this.ContextService.AppAccess = AppAvailability.Available;
  }

  private reveal(selector: string): void {
    void new Motion().play(all(selector), { opacity: [0, 1] }, { duration: 200, stagger: 100 });
  }
}

function all(selector: string): NodeListOf<HTMLElement> {
  return document.querySelectorAll(selector);
}

function blurPages(blur: boolean): void {
  for (const page of all('.stepContainer')) page.classList.toggle('blur', blur);
}
