import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ContextService } from '../../core/services/context.service';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { InstabugService } from '../../core/services/instabug.service';
import { settings } from '../../core/settings';
import { SharedModule } from '../../shared/shared.module';

/** The app's version, and the ways to tell us that something doesn't work. */
@Component({
  selector: 'support-panel',
  templateUrl: './support-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SupportPanelComponent {
  private readonly ContextService = inject(ContextService);
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly InstabugService = inject(InstabugService);

  readonly supportEmail = settings.supportEmail;

  getAppVersion(): string {
    return this.ContextService.getVersionId();
  }

  onClickReportBug(): void {
    const { user } = this.ContextService;
    if (!this.InstabugService.isEnabled()) return this.InAppBrowserService.open(`mailto:${this.supportEmail}`);
    this.ContextService.track(TrackEvents.INSTABUG_CLICK, TrackCategories.SETTINGS, TrackActions.CLICK, 1, { Origin: 'Settings' });
    this.InstabugService.identifyUser(user?.Email ?? '', user?.FullName ?? '');
    this.InstabugService.show();
  }
}
