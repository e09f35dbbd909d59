import { Injectable } from '@angular/core';
import { ApiService } from '../core/api/api.service';
import { LearningItemTypes, MediaTypes } from '../core/constants/enums';
import type { LearningContentConfig } from '../program/models/learning';

/** The library of lessons. */
@Injectable({ providedIn: 'root' })
export class LearningService extends ApiService {
  /** The lesson of a program that is on the screen, or was there last. */
  ProgramLearning: LearningContentConfig | null = null;

  isLearningTip(): boolean {
    return this.ProgramLearning?.Type === LearningItemTypes.TIP;
  }

  isLearningModule(): boolean {
    return this.ProgramLearning?.Type === LearningItemTypes.MODULE;
  }

  isMediaIcon(): boolean {
    return this.isMedia(MediaTypes.ICON);
  }

  isMediaImage(): boolean {
    return this.isMedia(MediaTypes.IMAGE);
  }

  isMediaImageCover(): boolean {
    return this.isMedia(MediaTypes.IMAGE_COVER);
  }

  isMediaImageCoverFull(): boolean {
    return this.isMedia(MediaTypes.IMAGE_COVER_FULL);
  }

  isMediaVideo(): boolean {
    return this.isMedia(MediaTypes.VIDEO);
  }

  isMediaAudio(): boolean {
    return this.isMedia(MediaTypes.AUDIO);
  }

  isLearningTitle(): boolean {
    return !!this.ProgramLearning?.Title;
  }

  isLearningBulletPointHeading(): boolean {
    return !!this.ProgramLearning?.BulletPointHeading;
  }

  private isMedia(type: MediaTypes): boolean {
    return this.ProgramLearning?.MediaType === type;
  }
}
