import { Directive, inject } from '@angular/core';
import { pictureStyle } from '../core/picture-style';
import { ProgramSummary } from '../program/models/program-summary';
import { VideoPageBase } from '../shared/video-page-base';
import { lessonLabel } from '../library/lesson-label';
import { ProgramLandingService } from './program-landing.service';

/** What the pages of the catalogue share: how a course looks, wherever it stands. */
@Directive()
export abstract class ProgramLandingBase extends VideoPageBase {
  readonly ProgramLandingService = inject(ProgramLandingService);

  bLoadingProgramLanding = true;

  isLoading(): boolean {
    return this.bLoadingProgramLanding;
  }

  getProgramThumb({ Alias, MediaBGColor }: ProgramSummary): Record<string, string> {
    const picture = this.AssetService.getAssetEx(`program/${Alias}/thumbs`, `${Alias}.jpg`);
    return pictureStyle(picture, { MediaBGColor });
  }

  getProgramStyle({ MediaBGSecondaryColor }: ProgramSummary): Record<string, string> {
    return { 'background-color': MediaBGSecondaryColor };
  }

  getProgramLabel(entry: { Status?: number }): string {
    return lessonLabel(entry);
  }
}
