import { ChangeDetectionStrategy, Component, ElementRef, inject, ViewChild } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { StatusBarService } from '../../core/services/status-bar.service';
import { WearableProvider, WearableService } from '../../core/services/wearable.service';
import { settings } from '../../core/settings';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { formatSyncTime } from './last-synced';

/** In the address at which a provider's sign-in ends. */
const SIGN_IN_SUCCESS = '/oauth/vital/success/';

/** Connects a sleep tracker to the app, shows when its data last arrived, and removes it again. */
@Component({
  selector: 'home-manage-wearables',
  templateUrl: './home-manage-wearables.component.html',
  styleUrl: './home-manage-wearables.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeManageWearablesComponent extends PageBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly StatusBarService = inject(StatusBarService);
  private readonly WearableService = inject(WearableService);

  currentPage: 'connection-page' | 'consent-page' = 'connection-page';
  /** The tracker that was chosen last. */
  selectedWearable: WearableProvider | null = null;
  SearchKeyword: string | null = null;
  bReady = false;
  /** The connection or removal that runs, in words. */
  task = '';

  @ViewChild('scroller') private scroller!: ElementRef<HTMLElement>;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    void this.load();
    this.initialiseWearables();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    if (this.task) this.endTask();
  }

  /** Signs the phone in to the health data of somebody who has shared none so far. */
  initialiseWearables(): void {
    if (this.ContextService.user?.VitalUserCreated) return;
    this.WearableService.initialiseVitalSDK();
    this.track(TrackEvents.WEARABLE_INITIALISED, TrackActions.VIEW);
  }

  override onBackButton(): void {
    this.onTransition(false, this.ContextService.getBackRoute());
  }

  onSwipeRight(): void {
    this.onBackButton();
  }

  async load(): Promise<void> {
    await this.fetch(this.WearableService.fetchWearableProviders());
    this.bReady = true;
    this.onAnimationIntro();
  }

  // What the page shows

  isReady(): boolean {
    return this.bReady;
  }

  isProcessing(): boolean {
    return this.ContextService.Processing;
  }

  isWearableConnected(): boolean {
    return !!this.getConnectedProvider();
  }

  getConnectedProvider(): WearableProvider | undefined {
    return this.WearableService.getConnectedProvider();
  }

  getWearableProviders(): WearableProvider[] {
    return this.WearableService.getWearableProviders();
  }

  onClickClearFilter(): void {
    this.SearchKeyword = null;
  }

  /** When the connected tracker's data last arrived; "" before it ever did. */
  formatLastSynced(): string {
    const time = this.getConnectedProvider()?.LastSynced;
    return time ? formatSyncTime(time) : '';
  }

  // Connecting

  onClickConnectWearable(provider: WearableProvider): void {
    this.selectedWearable = provider;
    this.currentPage = 'consent-page';
    this.scroller.nativeElement.scrollTop = 0;
  }

  onClickBackConsent(): void {
    this.currentPage = 'connection-page';
    this.selectedWearable = null;
  }

  onClickVitalPrivacyPolicy(): void {
    this.track(TrackEvents.VITAL_PRIVACY_POLICY, TrackActions.CLICK, 'vital');
    this.InAppBrowserService.open(settings.vitalPrivacyPage, true);
  }

  async onClickConsent(): Promise<void> {
    const provider = this.selectedWearable;
    if (!provider || this.isTaskRunning()) return;
    this.currentPage = 'connection-page';
    const shared = await this.runTask(`Connecting ${provider.name}`, () => this.connect(provider));
    if (!shared) this.onConnectionFailed(provider);
  }

  /** False when the person or the provider refuses. */
  private async connect(provider: WearableProvider): Promise<boolean> {
    const shared = await (provider.auth_type === 'sdk' ? this.shareHealthData(provider) : this.signIn(provider));
    if (shared) await this.checkWearableConnected(provider);
    return shared;
  }

  /** Has the person allow access on the provider's own page; false when there is no such page. */
  private async signIn({ slug }: WearableProvider): Promise<boolean> {
    const reply = await this.whileOpen(this.WearableService.connectOauthProvider(slug));
    if (!reply.Succeeded) return false;
    this.track(TrackEvents.WEARABLE_START, TrackActions.CLICK, slug);
    const visit = this.InAppBrowserService.visit(reply.Data.oauth_url, SIGN_IN_SUCCESS, this.leftSignal);
    this.StatusBarService.hide();
    await this.whileOpen(visit);
    return true;
  }

  /** Has the person allow access to the phone's health data. */
  private shareHealthData({ slug }: WearableProvider): Promise<boolean> {
    this.track(TrackEvents.WEARABLE_START, TrackActions.CLICK, slug);
    return this.WearableService.connectToHealthKit().then(
      () => true,
      () => false,
    );
  }

  /** Fetches the tracker's first data, and says whether it is connected now. */
  async checkWearableConnected(provider: WearableProvider): Promise<void> {
    const service = this.WearableService;
    await this.whileOpen(service.syncData().then(() => service.fetchWearableProviders()));
    this.endTask();
    if (!service.isConnected(provider.slug)) return this.onConnectionFailed(provider);
    this.track(TrackEvents.WEARABLE_CONNECTED, TrackActions.VIEW, provider.slug);
    this.reportSuccess('Your wearable has been connected.');
  }

  private onConnectionFailed({ slug }: WearableProvider): void {
    this.track(TrackEvents.WEARABLE_CONNECTION_ERROR, TrackActions.ERROR, slug);
    this.ContextService.setError('Failed to connect wearable');
  }

  // The connected tracker

  async onClickSyncWearable(): Promise<void> {
    const { Data } = await this.whileOpen(this.WearableService.syncData());
    if (!Data) return;
    void this.WearableService.fetchWearableProviders();
    const provider = this.getConnectedProvider();
    if (provider) this.track(TrackEvents.WEARABLE_SYNCED, TrackActions.CLICK, provider.slug);
  }

  async onClickRemoveWearable(): Promise<void> {
    if (this.isTaskRunning()) return;
    const provider = this.getConnectedProvider();
    if (!provider) {
      this.ContextService.setError('No connected wearable to remove');
      return;
    }
    const removed = await this.runTask(`Removing ${provider.name}`, () => this.remove(provider));
    if (removed) return;
    this.track(TrackEvents.WEARABLE_REMOVED_ERROR, TrackActions.CLICK, provider.slug);
    this.ContextService.setError('Failed to remove wearable');
  }

  /** The phone's own health data is signed out first, and in again when the server has answered. */
  private async remove({ auth_type, slug }: WearableProvider): Promise<boolean> {
    const service = this.WearableService;
    const onPhone = auth_type === 'sdk';
    try {
      if (onPhone) await service.cleanup();
    } catch {
      this.initialiseWearables();
      return false;
    }
    const { Succeeded } = await service.deregisterProvider(slug);
    if (onPhone) service.initialiseVitalSDK();
    if (Succeeded) await this.clearWearableStateAndFetchProviders(slug);
    return Succeeded;
  }

  /** Says that the tracker is removed once the list knows of it. */
  async clearWearableStateAndFetchProviders(slug: string): Promise<void> {
    this.track(TrackEvents.WEARABLE_REMOVED, TrackActions.CLICK, slug);
    await this.whileOpen(this.WearableService.fetchWearableProviders());
    this.endTask();
    this.reportSuccess('Your wearable has been removed.');
  }

  // One thing at a time

  /** The settings connect and remove trackers too. */
  private isTaskRunning(): boolean {
    return this.ContextService.ConnectingWearable || this.ContextService.Processing;
  }

  /** Shows the loader and holds the app while the work runs. Nothing follows it once the page has been left. */
  private async runTask(task: string, work: () => Promise<boolean>): Promise<boolean> {
    this.task = task;
    this.ContextService.ConnectingWearable = this.ContextService.Processing = true;
    try {
      return await this.busy(() => this.whileOpen(work()));
    } finally {
      this.endTask();
    }
  }

  private endTask(): void {
    this.task = '';
    this.ContextService.ConnectingWearable = this.ContextService.Processing = false;
  }

  private track(event: string, action: string, wearable?: string): void {
    this.ContextService.track(event, TrackCategories.WEARABLE, action, 1, wearable ? { Wearable: wearable } : null);
  }
}
