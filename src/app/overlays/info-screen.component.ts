import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { VnIconComponent } from '../../shared/icon/vn-icon.component';
import { elements, Motion } from '../../shared/motion';
import { InfoScreenContent } from './info-screen-content';

/** What a page's question mark explains, over the whole screen. */
@Component({
  selector: 'info-screen',
  template: `
    @if (CurrentInfo; as info) {
      <section class="info-screen" role="dialog" aria-modal="true" [attr.aria-label]="info.Title || 'Information'">
        <div class="info-content" cdkTrapFocus cdkTrapFocusAutoCapture>
          <button class="icon-button close" type="button" aria-label="Close" (click)="onCloseInfo()">
            <vn-icon name="close.svg" />
          </button>
          @if (info.Loading) {
            <div class="loader" role="status"><span class="spinner"></span><span class="unseen">Loading</span></div>
          } @else {
            <img class="info-icon info-item" alt="" [src]="getInfoIcon(info)" />
            <h1 class="info-item">{{ info.Title }}</h1>
            <div class="info-text prose info-item" [innerHTML]="info.Description"></div>
          }
        </div>
      </section>
    }
  `,
  styleUrl: './info-screen.component.css',
  imports: [CdkTrapFocus, VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class InfoScreenComponent {
  private readonly AssetService = inject(AssetService);
  private readonly ContextService = inject(ContextService);

  CurrentInfo: InfoScreenContent | null = null;
  /** It has faded in, and the back button closes it. */
  isShown = false;

  constructor() {
    this.ContextService.$infoRequest.subscribe((alias) => this.onInfoRequest(alias));
  }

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
      this.isShown = true;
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
    this.isShown = false;
    this.ContextService.setPanelMoving(false);
  }

  getInfoIcon(info: InfoScreenContent): string {
    return info.CustomIcon
      ? this.AssetService.getAssetExSVG('info-request/icons', info.Alias + '.svg')
      : this.AssetService.getAsset('icons', 'account-new-onboard-3.png');
  }
}
