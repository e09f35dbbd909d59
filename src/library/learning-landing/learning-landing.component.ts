import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { SharedModule } from '../../shared/shared.module';
import { LearningListBase } from '../learning-list-base';
import { LearningCategory } from '../models/learning-category';
import { SearchFieldComponent } from '../search-field/search-field.component';

/** The way into the library: its categories, and a field to search in all of them. */
@Component({
  selector: 'learning-landing',
  templateUrl: './learning-landing.component.html',
  styles: '.thumb { background-size: cover; }',
  imports: [SharedModule, SearchFieldComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LearningLandingComponent extends LearningListBase {
  override ngOnInit(): void {
    super.ngOnInit();
    if (this.ContextService.isUserAuthenticated()) void this.load();
    else this.navigate('account/login/start');
  }

  async load(): Promise<void> {
    if (!this.getCategories().length) await this.fetch(this.LearningService.GetLearningCategories());
    this.onLearningReady();
  }

  onLearningReady(): void {
    this.ContextService.track(TrackEvents.LIBRARY, TrackCategories.LIBRARY, TrackActions.VIEW, 1);
    this.bLoadingLearning = false;
    this.onAnimationIntro();
  }

  getCategories(): LearningCategory[] {
    return this.LearningService.categories;
  }

  getLearningCategoryThumb({ Alias, MediaPlacement, MediaBGColor }: LearningCategory): Record<string, string> {
    return this.thumb(Alias, MediaPlacement, MediaBGColor);
  }

  onClickCategory({ Alias }: LearningCategory): void {
    this.onTransition(true, `library/category/${encodeURIComponent(Alias)}`);
  }

  onClickSearch(): void {
    this.onTransition(true, this.getSearchRoute());
  }

  override onBackButton(): void {
    this.onTransition(false, this.ContextService.getBackRoute('home'));
  }
}
