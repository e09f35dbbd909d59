import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { SharedModule } from '../../shared/shared.module';
import { RelaxationContentConfig, RelaxationTrack } from '../models/relaxation';
import { RelaxationPage } from './relaxation-page';

/** The tracks to choose from. */
@Component({
  selector: 'relaxation-list',
  templateUrl: './relaxation-list.component.html',
  styleUrl: './relaxation-list.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RelaxationListComponent extends RelaxationPage<RelaxationContentConfig> {
  override onReady(): void {
    super.onReady();
    const playlist: RelaxationContentConfig = this.content.ConfigData;
    this.Relaxation = playlist;
    if (this.content.RootPSICID || this.ProgramService.getNumberOfContentSteps() <= 1) this.ProgramService.removeNextStep();
    else this.offerNext('Next');
    this.ContextService.track(TrackEvents.MEDITATION_PLAYLIST_VIEW, TrackCategories.MEDITATION, TrackActions.VIEW, 1, {
      Title: playlist.Title,
      Items: playlist.Playlist.length,
      ...this.ProgramService.getTrackedPlace(),
    });
    this.onAnimationIntro();
  }

  getTitle(): string {
    return this.ProgramService.ProgramSectionItem?.Title ?? '';
  }

  getImagePathStyle(track: RelaxationTrack): Record<string, string> {
    return this.getPictureStyle('thumbs', track);
  }

  onClickRelaxation({ Alias }: RelaxationTrack): void {
    this.onTransition(true, this.getRoute(Alias));
  }

  override onNextStep(): void {
    if (!this.content.RootPSICID) super.onNextStep();
  }

  override onBackStep(): void {
    if (this.content.RootPSICID) this.onBackButtonRoot();
    else super.onBackStep();
  }
}
