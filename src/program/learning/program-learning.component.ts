import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { LearningService } from '../../library/learning.service';
import { focusPage } from '../../shared/focus-page';
import { SharedModule } from '../../shared/shared.module';
import { AROUND_PROGRAMS, VideoPlayer } from '../../shared/video/video-player';
import { ContentListItem, LearningContentConfig } from '../../library/models/learning-content';
import { ProgramContentPageBase } from '../program-content-page-base';

/** A tip or a lesson, with a picture or a film above its text. */
@Component({
  selector: 'program-learning',
  templateUrl: './program-learning.component.html',
  styleUrl: './program-learning.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramLearningComponent extends ProgramContentPageBase {
  readonly LearningService = inject(LearningService);
  private readonly AssetService = inject(AssetService);

  ProgramLearning: LearningContentConfig | null = null;
  readonly player = new VideoPlayer({ surroundings: AROUND_PROGRAMS });

  override onReady(): void {
    super.onReady();
    const learning: LearningContentConfig = this.content.ConfigData;
    this.ProgramLearning = learning;
    this.LearningService.ProgramLearning = learning;
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  /** The title of a full cover turns in once everything else is there. */
  override onAnimationIntroReady(): void {
    if (!this.LearningService.isMediaImageCoverFull()) return super.onAnimationIntroReady();
    void this.animate('content-body-item', { opacity: [0, 1] }, { duration: 300, stagger: 100 })
      .then(() => this.animate('animate-title', { opacity: [0, 1], rotate: ['x -90deg', 'x 0deg'] }, { duration: 300, delay: 100 }))
      .then(() => this.onAnimationIntroComplete());
    focusPage();
  }

  getIconPath(): string {
    return this.AssetService.getAssetExSVG('learning/icons', this.media);
  }

  getImagePath(): string {
    return this.AssetService.getAssetEx('learning/images', this.media);
  }

  getImagePathStyle(): Record<string, string> {
    return this.cover('learning/cover');
  }

  getCoverFullPathStyle(): Record<string, string> {
    return { ...this.cover('learning/cover-full'), 'background-position': this.ProgramLearning?.MediaPlacement ?? '' };
  }

  /** A band of the title's own colour runs around it. */
  getCoverTitleFullStyle(): Record<string, string> {
    const { MediaBGColor = '', MediaTextColor = '' } = this.ProgramLearning ?? {};
    return {
      'background-color': MediaBGColor,
      'box-shadow': MediaBGColor && `0px 0px 0px 5px ${MediaBGColor}`,
      color: MediaTextColor,
    };
  }

  getVideoPath(): string {
    return this.AssetService.getMediaAssetEx('learning/video', `${this.media}.mp4`);
  }

  getPosterPath(): Record<string, string> {
    const { MediaPlacement } = this.ProgramLearning ?? {};
    return pictureStyle(this.AssetService.getAssetEx('learning/poster', `${this.media}.jpg`), { MediaPlacement });
  }

  getListItemIcon(item: ContentListItem): string {
    return this.AssetService.getAssetExSVG('learning/icons', item.MediaName);
  }

  private cover(folder: string): Record<string, string> {
    const MediaBGColor = this.ProgramLearning?.MediaPlaceholderBGColor;
    return pictureStyle(this.AssetService.getAssetEx(folder, this.media), { MediaBGColor });
  }

  private get media(): string {
    return this.ProgramLearning?.MediaName ?? '';
  }
}
