import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { SharedModule } from '../../shared/shared.module';
import { CoverContentConfig } from '../models/simple-contents';
import { ProgramContentPageBase } from '../program-content-page-base';

/** How the choice of a cover is shown. */
const CoverTypes = { SWIPE: 1, BUTTONS: 2, BUTTONS_BOLD: 3, BUTTONS_SUGGESTED: 4 };

/** A picture over the whole screen that invites into an item. Whoever declines has the item completed in short. */
@Component({
  selector: 'program-cover',
  templateUrl: './program-cover.component.html',
  styleUrl: './program-cover.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramCoverComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  protected readonly CoverTypes = CoverTypes;

  ProgramCover: CoverContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramCover = this.content.ConfigData;
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  isButtons(cover: CoverContentConfig): boolean {
    return cover.Type >= CoverTypes.BUTTONS && cover.Type <= CoverTypes.BUTTONS_SUGGESTED;
  }

  getCoverStyle(cover: CoverContentConfig): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('cover/images', cover.MediaName), cover);
  }

  /** Skips to the end of the item. */
  onClickReject(): void {
    const item = this.ProgramService.ProgramSectionItem;
    const end = item?.SectionItemsContentData.at(-1);
    if (!item || !end || this.ContextService.isPanelMoving()) return;
    item.ShortComplete = true;
    this.onTransition(true, `${this.ProgramService.getRouteProgramSectionItemContent(end.Alias, end.ContentAlias)}/short`);
  }
}
