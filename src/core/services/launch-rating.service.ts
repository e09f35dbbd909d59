/*
 * Opens the store through the LaunchReview plugin with the app id of the platform, and passes a
 * failure on to ContextService.setError.
 */
import { inject, Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { ContextService } from './context.service';
import { DeviceService } from './device.service';

interface ReviewPlugin {
  launch(success: () => void, failure: (reason: unknown) => void, app: string): void;
}

/** Leads to the app's page in the store, to rate it there. */
@Injectable({ providedIn: 'root' })
export class LaunchRatingService {
  protected readonly DeviceService = inject(DeviceService);
  protected readonly ContextService = inject(ContextService);

  isEnabled(): boolean {
    return plugin('LaunchReview') !== undefined;
  }

  launch(): void {
    // Whatever is not iOS gets the Google Play id.
    const app = this.DeviceService.isIOS() ? this.DeviceService.AppStoreId : this.DeviceService.AndroidGooglePlayId;
    const fail = (reason: unknown) => this.ContextService.setError(`Error launching store app: ${reason}`);
    // Without the plugin nothing happens, not even an error message; success needs no reaction
    // either.
    plugin<ReviewPlugin>('LaunchReview')?.launch(() => undefined, fail, app);
  }
}
