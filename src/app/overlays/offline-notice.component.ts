import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { NetworkConnectionService } from '../../core/services/network-connection.service';
import { PanelOverlayComponent } from './panel-overlay.component';

/** Keeps people from the pages while the connection is lost. */
@Component({
  selector: 'offline-notice',
  template: `
    @if (bNetworkOffline) {
      <panel-overlay label="No internet">
        <img class="panel-icon" [src]="picture.src" alt="" />
        <h2 class="panel-item">No internet?</h2>
        <p class="panel-item">Hmm...looks like you have lost your internet connection.</p>
        <p class="panel-item">Check your network settings, this app needs an internet connection to be able to work...</p>
        <button class="pill primary panel-item" type="button" (click)="checkConnection()">Check now</button>
      </panel-overlay>
    }
  `,
  // Its veil lies over the other panels too.
  styles: `
    panel-overlay {
      position: relative;
      z-index: 55;
      --panel-colour: rgb(7 11 38 / 0.9);
      --panel-ink: var(--on-night);
    }
  `,
  imports: [PanelOverlayComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class OfflineNoticeComponent {
  private readonly ContextService = inject(ContextService);
  private readonly NetworkConnectionService = inject(NetworkConnectionService);

  /** Kept at hand, since it cannot be fetched when it is needed. */
  protected readonly picture = Object.assign(new Image(), { src: inject(AssetService).getAsset('icons', 'high.svg') });
  @ViewChild(PanelOverlayComponent) private panel?: PanelOverlayComponent;

  bNetworkOffline = false;
  bNetworkProcessing = false;

  /** Opens or closes the notice, as the connection is now. */
  determineNetworkStatus(): void {
    this.NetworkConnectionService.checkConnection();
    if (!this.NetworkConnectionService.isOnline()) this.setNetworkOffline();
    else if (this.bNetworkOffline) this.setNetworkOnline();
  }

  setNetworkOffline(): void {
    this.bNetworkOffline = true;
    this.ContextService.setPanelMoving(true);
    setTimeout(async () => {
      if (this.bNetworkProcessing) return;
      await this.panel?.open();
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
      await this.panel?.close();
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
}
