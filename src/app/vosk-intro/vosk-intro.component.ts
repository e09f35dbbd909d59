import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { filter, take } from 'rxjs';
import { ApiSession } from '../../core/api/api-session';
import { OnboardingFunnelEvents } from '../../core/constants/onboarding-funnel-events';
import { StorageKeys } from '../../core/constants/storage-keys';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { pictureStyle } from '../../core/picture-style';
import { BrazeService } from '../../core/services/braze.service';
import { ContextMobileService } from '../../core/services/context-mobile.service';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { StorageService } from '../../core/services/storage.service';
import { PlatformBackgroundComponent } from '../../shared/platform-background/platform-background.component';
import { VideoPageBase } from '../../shared/video-page-base';
import { IntroPanel, IntroPanels } from './vosk-intro-panels';

/** What a newcomer sees first: a few slides on the program. Behind them the app finds its region. */
@Component({
  selector: 'vosk-intro',
  templateUrl: './vosk-intro.component.html',
  styleUrl: './vosk-intro.component.css',
  imports: [PlatformBackgroundComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VoskIntroComponent extends VideoPageBase implements OnInit {
  readonly MIN_PANEL = 0;
  readonly MAX_PANEL = IntroPanels.length - 1;
  readonly panels = IntroPanels;

  nCurrentPanel = 0;
  /** The furthest slide that was seen. */
  nMaxPanel = 0;

  private readonly BrazeService = inject(BrazeService);
  private readonly StorageService = inject(StorageService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly ContextMobileService = inject(ContextMobileService);

  override ngOnInit(): void {
    super.ngOnInit();
    this.ContextService.ConnectingWearable = false;
    const region = this.ContextService.getServerRegion();
    this.StorageService.$isInitialized.pipe(filter(Boolean), take(1)).subscribe(() => void this.firstRun(region));
    this.trackPanel(0);
    // A screen reader begins with the first slide's words.
    this.later(1, () => this.onAnimationIntroReady());
  }

  onSwipeLeft(): void {
    this.handlePanelSwipe(this.nCurrentPanel + 1);
  }

  onSwipeRight(): void {
    this.handlePanelSwipe(this.nCurrentPanel - 1);
  }

  override onBackButton(): void {
    this.onSwipeRight();
  }

  /** Moves to a slide; beyond the last one the intro is over. */
  handlePanelSwipe(target: number): void {
    if (target > this.MAX_PANEL) {
      this.handleFinish();
      return;
    }
    const panel = Math.max(target, this.MIN_PANEL);
    if (panel === this.nCurrentPanel) return;
    this.trackPanel(panel);
    this.nCurrentPanel = panel;
    this.nMaxPanel = Math.max(this.nMaxPanel, panel);
  }

  handleFinish(): void {
    this.ContextService.track(TrackEvents.INTRO_COMPLETE, TrackCategories.INTRO, TrackActions.SUBMIT, 1);
    this.BrazeService.logCustomEvent(OnboardingFunnelEvents.onboarding_first_impression_slides_complete_submitted, {
      intro_slide_progressed: this.nCurrentPanel + 1,
      intro_slide_max_viewed: this.nMaxPanel + 1,
      all_intro_slides_viewed: this.nMaxPanel === this.MAX_PANEL,
      lets_get_started_tapped: true,
    });
    this.onGetStarted();
  }

  /** Goes on to the conversation, which greets a newcomer in its own way. */
  onGetStarted(): void {
    if (this.isNavigationDisabled()) return;
    const first = this.ContextService.FirstTime;
    this.ContextService.setFirstTime(false);
    this.onTransition(true, first ? 'onboard/first-run' : 'onboard');
  }

  protected coverOf(panel: IntroPanel): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('vosk/intro', panel.cover + '.jpg'));
  }

  private trackPanel(panel: number): void {
    this.ContextService.track(TrackEvents.BABY_INTRO, TrackCategories.INTRO, TrackActions.VIEW, 1, { Screen: panel + 1 });
  }

  /** Finds the region by where the device is, and reports the first start. It goes on when the page has been left. */
  private async firstRun(region: string): Promise<void> {
    const context = this.ContextService;
    await context.getLocationDetails().catch(() => undefined);
    const properties = {
      country: context.CurrentCountry,
      ip_address: context.CurrentIP,
      external_id: ApiSession.UUID,
    };
    const country = await this.StorageService.getStringStorageByKey('country', '');
    // Whoever has signed in or named an organisation meanwhile keeps its region, also when it is the one from before.
    const hasOrganisation = context.isUserAuthenticated() || this.ContextMobileService.currentInstallation !== null;
    const undecided = context.getServerRegion() === region && !hasOrganisation;
    if (undecided && (country === 'US' || country === 'AU')) context.setServer(country);
    if (this.LocalStorageService.getStorageByKey(StorageKeys.FIRST_RUN, '') !== '') return;
    this.LocalStorageService.setStorageByKey(StorageKeys.FIRST_RUN, 'true');
    this.BrazeService.logCustomEvent(OnboardingFunnelEvents.app_first_session_started, properties);
  }
}
