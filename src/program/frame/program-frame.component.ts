import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { MediaTypes, ProgramContentTypes } from '../../core/constants/enums';
import { ContextService } from '../../core/services/context.service';
import { SharedModule } from '../../shared/shared.module';
import { ProgramService } from '../program.service';

/**
 * What stands around the pages of a program: the header, the night with the content's tint, the step counter, and the
 * buttons that the pages offer. It is drawn after the pages that stand in it, so that it shows what they have just set.
 */
@Component({
  selector: 'program-frame',
  templateUrl: './program-frame.component.html',
  styleUrl: './program-frame.component.css',
  // The pages inside are made from the same few styles.
  encapsulation: ViewEncapsulation.None,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramFrameComponent {
  protected readonly ProgramService = inject(ProgramService);
  protected readonly ContextService = inject(ContextService);

  getTint(): string {
    const { ProgramSectionItem, ProgramSectionItemContent, BackgroundTint } = this.ProgramService;
    const tint = ProgramSectionItem ? ProgramSectionItem.MediaBGSecondaryColor : BackgroundTint;
    return ProgramSectionItemContent?.MediaBGSecondaryColor || tint;
  }

  /** Contents that fill the screen with a picture don't scroll. */
  isScrollDisabled(): boolean {
    const content = this.ProgramService.ProgramSectionItemContent;
    const isLesson = content?.Type === ProgramContentTypes.LEARNING;
    const isFullCover = isLesson && content.ConfigData?.MediaType === MediaTypes.IMAGE_COVER_FULL;
    return isFullCover || content?.Type === ProgramContentTypes.COVER;
  }

  /** Such as "2/4"; the last content, which ends the item, isn't counted and has no number. */
  getProgress(): string {
    const order = this.ProgramService.ProgramSectionItemContent?.ProgramOrder ?? 0;
    // What was done and left the list still counts.
    const steps = (this.ProgramService.ProgramSectionItem?.SectionItemsContentData.at(-1)?.ProgramOrder ?? 0) - 1;
    return this.ProgramService.isNavigationTypeProgress() && order > 0 && order <= steps ? `${order}/${steps}` : '';
  }

  isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }

  onClickNext(): void {
    if (!this.isNavigationDisabled()) this.ProgramService.NextStepNotify();
  }

  onClickBack(): void {
    if (!this.isNavigationDisabled()) this.ProgramService.BackStepNotify();
  }

  /** Goes on, also where the page shows no button for it. */
  onSwipeLeft(): void {
    if (this.ProgramService.isProgramSectionItemContentActive()) this.onClickNext();
  }

  onSwipeRight(): void {
    if (this.ProgramService.isProgramSectionItemContentActive()) this.onClickBack();
  }
}
