import { Directive, inject } from '@angular/core';
import { pictureStyle } from '../core/picture-style';
import { SuggestedPath } from '../results/models/suggested-path';
import { PageBase } from '../shared/page-base';
import { LearningService } from './learning.service';
import { lessonLabel } from './lesson-label';
import { searchAddress } from './search-address';

/** What the pages share that list something of the library and search in it. */
@Directive()
export abstract class LearningListBase extends PageBase {
  readonly LearningService = inject(LearningService);

  bLoadingLearning = true;
  /** What is searched for. */
  SearchLearning = '';

  isLoadingLearning(): boolean {
    return this.bLoadingLearning;
  }

  getLearningThumb({ Path, MediaPlacement, MediaBGColor }: SuggestedPath): Record<string, string> {
    return this.thumb(Path, MediaPlacement, MediaBGColor);
  }

  getLearningLabel(module: SuggestedPath): string {
    return lessonLabel(module);
  }

  protected thumb(name: string, placement: string, colour: string): Record<string, string> {
    const picture = this.AssetService.getAssetEx('learning/thumbs', `${name}.jpg`);
    return pictureStyle(picture, { MediaBGColor: colour, MediaPlacement: placement });
  }

  /** The address that shows what was found; without a text that is everything. */
  protected getSearchRoute(): string {
    const text = this.SearchLearning.trim();
    return text ? searchAddress(this.router, 'library/category/search', text) : 'library/category/search';
  }
}
