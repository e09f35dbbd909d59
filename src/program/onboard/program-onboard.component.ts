import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { SharedModule } from '../../shared/shared.module';
import { AROUND_PROGRAMS, VideoPlayer } from '../../shared/video/video-player';
import { OnboardContentConfig } from '../models/simple-contents';
import { ProgramContentPageBase } from '../program-content-page-base';

/** A film with its text. */
@Component({
  selector: 'program-onboard',
  templateUrl: './program-onboard.component.html',
  styles: '.onboarding-body-program { display: grid; gap: var(--space-3); }',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramOnboardComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);

  ProgramOnboard: OnboardContentConfig | null = null;
  readonly player = new VideoPlayer({ surroundings: AROUND_PROGRAMS });

  override onReady(): void {
    super.onReady();
    const onboard: OnboardContentConfig = this.content.ConfigData;
    this.ProgramOnboard = onboard;
    this.offerNext(onboard.NextButtonLabel, 'Next');
    this.onAnimationIntro();
  }

  getVideoPath(): string {
    return this.AssetService.getMediaAssetEx(this.folder, `${this.ProgramOnboard?.VideoId}.mp4`);
  }

  getPosterPath(): Record<string, string> {
    const { VideoId, MediaPlacement } = this.ProgramOnboard ?? {};
    return pictureStyle(this.AssetService.getAssetEx(`${this.folder}/poster`, `${VideoId}.jpg`), { MediaPlacement });
  }

  override onNextStep(): void {
    this.player.onClickPauseVideo();
    super.onNextStep();
  }

  /** While the film plays, back only ends it. */
  override onBackStep(): void {
    if (!this.player.bVideoPlaying) return super.onBackStep();
    this.player.onClickPauseVideo();
    this.player.onVideoEnded();
  }

  private get folder(): string {
    return `program/${this.ProgramService.Program?.Alias}`;
  }
}
