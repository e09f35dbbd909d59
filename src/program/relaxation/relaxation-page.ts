import { Directive, inject } from '@angular/core';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { RelaxationTrack } from '../models/relaxation';
import { ProgramContentPageBase } from '../program-content-page-base';

/** What the list of tracks and their player share. `Relaxation` is what the page shows. */
@Directive()
export abstract class RelaxationPage<Shown> extends ProgramContentPageBase {
  protected readonly AssetService = inject(AssetService);

  Relaxation: Shown | null = null;

  override isContentReady(): boolean {
    return this.Relaxation !== null;
  }

  /** The address of the list, or of a track by its alias. */
  protected getRoute(page: string): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}tool/relaxation/${page}`;
  }

  protected getPictureStyle(folder: 'cover' | 'thumbs', track: RelaxationTrack): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx(`meditations/${folder}`, `${track.MediaName}.jpg`), track);
  }
}
