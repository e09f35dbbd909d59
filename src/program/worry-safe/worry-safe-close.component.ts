import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LocalNotificationIds } from '../../core/constants/notification-ids';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { nextTime } from '../../core/services/reminder';
import { readTime } from '../../core/time-text';
import { SharedModule } from '../../shared/shared.module';
import { WorrySafePage } from './worry-safe-page';

/** Locks a worry away, and has the phone remind of it when the safe opens again. */
@Component({
  selector: 'worry-safe-close',
  template: `
    @if (isReady() && WorrySafe; as safe) {
      <section class="content-body one-thing">
        <div class="safe content-body-item">
          <img alt="" [src]="getPicture() | getAsset: 'icons'" />
          @if (isWorrySafeDisplay()) {
            <p class="slip falling" aria-hidden="true">{{ safe.Worry }}</p>
          }
        </div>
        <div class="content-body-item" role="status">
          <h1>{{ isWorrySafeOpen() ? 'Locking away your worry...' : 'Locked away until ' + safe.WorryReturn }}</h1>
        </div>
      </section>
    }
  `,
  styleUrl: './worry-safe.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class WorrySafeCloseComponent extends WorrySafePage {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  override onReady(): void {
    super.onReady();
    const safe = this.WorrySafe;
    if (!safe) return;
    safe.Open = safe.WorryDisplayed = true;
    this.remind(safe.WorryReturn);
    this.later(1000, () => {
      safe.WorryDisplayed = false;
      this.later(2000, () => {
        safe.Open = false;
        this.offerNext('Next');
      });
    });
  }

  /** There is one reminder, for the worry that was locked away last. */
  private remind(time: string): void {
    if (!this.NotificationsLocalService.isEnabled()) return;
    this.NotificationsLocalService.clearNotification(LocalNotificationIds.WORRY_SAFE);
    const minutes = readTime(time);
    if (!Number.isNaN(minutes)) this.NotificationsLocalService.worrySafeNotification(nextTime(0, minutes).at);
  }
}
