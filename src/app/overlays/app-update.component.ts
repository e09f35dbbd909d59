import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppAvailability } from '../../core/constants/enums';
import { ContextService } from '../../core/services/context.service';
import { DeviceService } from '../../core/services/device.service';

/** Stands in place of the pages while the app may not be used in its present version. */
@Component({
  selector: 'app-update',
  template: `
    @if (isUpdateShown()) {
      <section class="stepContainer state" aria-label="App update">
        <img src="assets/icons/update.svg" alt="" />
        <h1>App update</h1>
        <p>
          There is a new version of Velnora available, we strongly recommend you update the app through the
          <b>{{ getStoreName() }}</b> to make sure you are getting the best experience.
        </p>
        <button class="pill solid" type="button" (click)="onClickUpdateApp()">Update now</button>
        <button class="link" type="button" (click)="onClickContinueApp()">Update the app later</button>
      </section>
    }
  `,
  styles: `
    .stepContainer { z-index: 40; align-content: center; }
    .pill { width: 100%; }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AppUpdateComponent {
  private readonly ContextService = inject(ContextService);
  private readonly DeviceService = inject(DeviceService);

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
