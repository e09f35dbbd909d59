import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { Badge, VelnoraStatus } from '../../core/api/api-response';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { DeviceService } from '../../core/services/device.service';
import { elements, Motion } from '../../shared/motion';
import { blurPages, PanelOverlayComponent } from './panel-overlay.component';

/** What the app shows over every page when the person has earned something: badges, one after another, and points. */
@Component({
  selector: 'earned-overlay',
  template: `
    @if (badge; as badge) {
      <panel-overlay
        label="A badge for you"
        [style.--panel-colour]="badge.MediaBGSecondaryColor && '#' + badge.MediaBGSecondaryColor"
        (dismiss)="onClickCloseBadges()"
      >
        <img
          class="panel-icon"
          alt=""
          [src]="AssetService.getAssetEx('badges/main', badge.Alias + '.jpg')"
          [style.background-color]="'#' + badge.MediaBGColor"
        />
        <p class="panel-item">{{ getBadgeOpening(badge) }}</p>
        <h2 class="panel-item">{{ badge.Title }}!</h2>
        <div class="prose panel-item" [innerHTML]="badge.Description"></div>
        @if (badge.Points) {
          <p class="panel-item"><b>{{ badge.Points }}</b> {{ badge.Points === 1 ? 'pt' : 'pts' }}</p>
        }
      </panel-overlay>
    }
  `,
  styles: '.panel-icon { border-radius: 50%; object-fit: cover; }',
  imports: [PanelOverlayComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class EarnedOverlayComponent {
  protected readonly AssetService = inject(AssetService);
  private readonly ContextService = inject(ContextService);
  private readonly DeviceService = inject(DeviceService);

  @ViewChild(PanelOverlayComponent) private panel?: PanelOverlayComponent;

  constructor() {
    this.ContextService.$badgeEarned.subscribe(() => this.onBadgesEarnt());
    this.ContextService.$velnoraStatus.subscribe((status) => this.onVelnoraStatusChanged(status));
  }

  // Badges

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
      await this.panel?.open();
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
      await this.panel?.close();
      this.ContextService.badges.shift();
      this.ContextService.setPanelMoving(false);
      // Another one may have been earned while this one closed.
      if (this.badge) this.animateBadge();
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
      await motion.play(elements('points-section-animation'), burst, { duration: 500 });
      await motion.play(elements('points-section-animation'), { opacity: 0 }, { duration: 700 });
      user.NewPoints = false;
    }, 1);
  }
}
