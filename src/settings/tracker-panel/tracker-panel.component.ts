import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppNavigatorService } from '../../core/services/app-navigator.service';
import { ContextService } from '../../core/services/context.service';
import { WearableProvider, WearableService } from '../../core/services/wearable.service';
import { SharedModule } from '../../shared/shared.module';

/** Says whether a sleep tracker is connected, and leads to the page that connects and removes them. */
@Component({
  selector: 'tracker-panel',
  templateUrl: './tracker-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TrackerPanelComponent {
  private readonly AppNavigatorService = inject(AppNavigatorService);
  private readonly ContextService = inject(ContextService);
  protected readonly WearableService = inject(WearableService);
  private readonly router = inject(Router);

  isWearableLoading(): boolean {
    return this.WearableService.isLoading();
  }

  getConnectedProvider(): WearableProvider | undefined {
    return this.WearableService.getConnectedProvider();
  }

  onClickManageWearables(): void {
    this.ContextService.setBackRoute(this.router.url);
    this.AppNavigatorService.requestTransition('manage-wearables');
  }
}
