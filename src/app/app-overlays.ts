import { Directive, inject, ViewChild } from '@angular/core';
import { AppAvailability } from '../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { AssetService } from '../core/services/asset.service';
import { NetworkConnectionService } from '../core/services/network-connection.service';
import { ResultsSummary } from '../home/models/results-summary';
import { ResultsService } from '../results/results.service';
import { elements, Motion } from '../shared/motion';
import { blurPages, EarnedOverlays } from './earned-overlays';
import { InfoScreenContent } from './info-screen-content';
import { PanelOverlayComponent } from './panel-overlay/panel-overlay.component';

/** How long an error stays on screen. */
const ERROR_TIME = 2500;

/**
 * The overlays that no single page owns. Pages publish what happened on `ContextService`; this shows it.
 * Every opening and closing begins 1 ms later, when the overlay is in the page.
 */
@Directive()
export abstract class AppOverlays extends EarnedOverlays {
  readonly AssetService = inject(AssetService);
  readonly NetworkConnectionService = inject(NetworkConnectionService);
  private readonly ResultsService = inject(ResultsService);

  @ViewChild('summaryPanel') private summaryPanel?: PanelOverlayComponent;
  @ViewChild('offlinePanel') private offlinePanel?: PanelOverlayComponent;

  bError = false;
  $errorTimer: ReturnType<typeof setTimeout> | null = null;
  CurrentInfo: InfoScreenContent | null = null;
  resultsSummary: ResultsSummary | null = null;
  bNetworkOffline = false;
  bNetworkProcessing = false;

  /** Whether the information screen has faded in, and the back button closes it. */
  protected infoShown = false;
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
      const bars = elements('error-bar');
      await this.errorMotion.play(bars, { bottom: `${placeAbove(bars[0])}px`, opacity: 1 }, { duration: 300 });
      this.$errorTimer ??= setTimeout(() => this.timeOutError(), ERROR_TIME);
    }, 1);
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  private async timeOutError(): Promise<void> {
    this.$errorTimer = null;
    await this.errorMotion.play(elements('error-bar'), { bottom: '0px', opacity: 0 }, { duration: 300 });
    this.hideError();
  }

  private hideError(): void {
    clearTimeout(this.$errorTimer ?? undefined);
    this.$errorTimer = null;
    this.errorMotion.cancel();
    this.bError = false;
    this.ContextService.clearError();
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
      await new Motion().play(elements('info-screen'), { opacity: [0, 1] }, { duration: 1000 });
      if (this.CurrentInfo !== info) return;
      this.infoShown = true;
      await this.requestInfo();
    }, 1);
  }

  async requestInfo(): Promise<void> {
    const info = this.CurrentInfo;
    if (!info) return;
    const response = await this.ContextService.RequestInfo(info.Alias);
    if (response.Succeeded) info.populate(response.Data);
    info.Loading = false;
    setTimeout(() => {
      void new Motion().play(elements('info-item'), { opacity: [0, 1] }, { duration: 200, stagger: 100 });
    }, 1);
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
    if (summary) await this.ResultsService.openReport(summary, () => this.resultsSummary === summary);
  }

  onClickCloseResults(): void {
    this.resultsSummary = null;
    blurPages(false);
  }

  getReportPicture(): string {
    const woman = this.ContextService.user?.UserData?.Gender === 0;
    return this.AssetService.getAssetEx('chat/pdf', `velnora-report-${woman ? 'female' : 'male'}.jpg`);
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
}

/**
 * How far above the bottom of the screen an error stands: 60 px, or as much more as it takes to leave free what people
 * go on with, which is the page's lower bar, the answers above it, or the panel that lies over the page.
 */
function placeAbove(bar?: HTMLElement): number {
  const height = bar?.offsetHeight ?? 0;
  const panel = document.querySelector('panel-overlay .panel')?.getBoundingClientRect();
  if (panel) return panel.bottom + height < innerHeight - 60 ? 60 : innerHeight - height - 8;
  const low = document.querySelectorAll('.actionBar, mobile-navigation nav, .answer');
  const tops = [...low].map((each) => each.getBoundingClientRect().top);
  return Math.max(60, ...tops.filter((top) => top > height + 8).map((top) => innerHeight - top + 8));
}
