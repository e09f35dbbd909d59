import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomeItemStates, HomePanelTypes } from '../../core/constants/enums';
import { pictureStyle } from '../../core/picture-style';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { HomeSection, YouItem } from '../models/home-section';

/** The folder of the cover pictures of the two layouts that have one. */
const COVERS = { spotlight: 'home/spotlight', blockLarge: 'home/block-large' };

/** The tools that the person has, as tiles. */
@Component({
  selector: 'home-tools',
  templateUrl: './home-tools.component.html',
  styleUrl: './home-tools.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeToolsComponent extends PageBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);

  bReady = false;
  HomeSection: HomeSection | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (this.ContextService.isValidSignIn() && user?.Onboarded && !user.FirstTime) void this.load();
    else this.navigate('platform');
  }

  async load(): Promise<void> {
    const record = await this.fetch(this.ContextService.GetUserHomeToolsScreen());
    this.HomeSection = new HomeSection();
    this.HomeSection.populate(record);
    this.bReady = true;
    this.onAnimationIntro();
  }

  override onBackButton(): void {
    this.onTransition(false, 'home');
  }

  // What the page shows

  isReady(): boolean {
    return this.bReady;
  }

  isPanelSpotlight({ Type }: YouItem): boolean {
    return Type === HomePanelTypes.SPOTLIGHT;
  }

  isPanelBlock({ Type }: YouItem): boolean {
    return Type === HomePanelTypes.BLOCK;
  }

  isPanelBlockLarge({ Type }: YouItem): boolean {
    return Type === HomePanelTypes.BLOCK_LARGE;
  }

  isPanelBlockSmall({ Type }: YouItem): boolean {
    return Type === HomePanelTypes.BLOCK_SMALL;
  }

  isLocked({ Status }: YouItem): boolean {
    return Status === HomeItemStates.LOCKED;
  }

  isDisabled({ Status }: YouItem): boolean {
    return Status === HomeItemStates.DISABLED;
  }

  getHomeItemClassName({ Type }: YouItem): string {
    return (
      {
        [HomePanelTypes.SPOTLIGHT]: 'home-spotlight',
        [HomePanelTypes.BLOCK]: 'home-block',
        [HomePanelTypes.BLOCK_LARGE]: 'home-block-large',
        [HomePanelTypes.BLOCK_SMALL]: 'home-block-small',
      }[Type] ?? ''
    );
  }

  getHomeItemStyle(item: YouItem): Record<string, string> {
    return { 'background-color': item.MediaBGSecondaryColor };
  }

  getSpotlightCoverImage(item: YouItem): Record<string, string> {
    return this.cover(COVERS.spotlight, item);
  }

  getBlockLargeCoverImage(item: YouItem): Record<string, string> {
    return this.cover(COVERS.blockLarge, item);
  }

  getBlockIcon({ Alias }: YouItem): string {
    return this.AssetService.getAssetExSVG('home/block/icons', `${Alias}.svg`);
  }

  getBlockSmallIcon({ Alias }: YouItem): string {
    return this.AssetService.getAssetExSVG('home/block-small/icons', `${Alias}.svg`);
  }

  // Taps

  onClickHomeItem(item: YouItem): void {
    if (this.isLocked(item) || this.isDisabled(item)) return;
    if (item.ExternalLink) {
      this.InAppBrowserService.open(item.URL);
      return;
    }
    this.setBackRoute();
    this.onTransition(true, item.URL);
  }

  private cover(folder: string, item: YouItem): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx(folder, item.MediaName), item);
  }
}
