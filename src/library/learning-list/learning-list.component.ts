import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { pictureStyle } from '../../core/picture-style';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { SuggestedPath } from '../../results/models/suggested-path';
import { samePlace } from '../../shared/page-life';
import { SharedModule } from '../../shared/shared.module';
import { LearningListBase } from '../learning-list-base';
import { LearningCategory } from '../models/learning-category';
import { SearchFieldComponent } from '../search-field/search-field.component';

/** In the address, in place of a category: the lessons that are recommended, and those that a search found. */
const RECOMMENDED = 'recommendations';
const SEARCH = 'search';

/** The lessons of one category, those that suit the person, or those that a search has found. */
@Component({
  selector: 'learning-list',
  templateUrl: './learning-list.component.html',
  styleUrl: './learning-list.component.css',
  imports: [SharedModule, SearchFieldComponent],
  host: { '(document:keypress)': 'onKeyPress($event)' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LearningListComponent extends LearningListBase {
  private readonly InAppBrowserService = inject(InAppBrowserService);

  bSearch = false;
  /** A lesson has just been finished. */
  bFromComplete = false;
  currentCategory: LearningCategory | null = null;
  /** What stands above the list; a search has no alias. */
  CurrentCategoryModel = { Title: '', Alias: '' };
  courses: SuggestedPath[] = [];

  private request: unknown;

  // Opening

  override ngOnInit(): void {
    super.ngOnInit();
    const { user } = this.ContextService;
    if (!user) this.navigate('account/login?redirect=library');
    else if (user.FirstTime) this.navigate('questionnaire-intro');
    // The page stays when somebody searches for something else.
    else this.untilLeft(this.route.paramMap.subscribe(() => this.openList()));
  }

  /** Shows what the address asks for. */
  openList(): void {
    const { paramMap } = this.route.snapshot;
    const id = paramMap.get('id') ?? '';
    // A search for nothing has no text in its address, which then looks like that of a category.
    const isEmptySearch = id === SEARCH && !paramMap.has('search');
    this.bSearch = isEmptySearch || paramMap.get('search') === SEARCH;
    this.SearchLearning = this.bSearch && !isEmptySearch ? id : '';
    const recommended = !id || id === RECOMMENDED;
    void this.getModules(recommended, recommended ? '' : id);
  }

  async getModules(recommended: boolean, category: string): Promise<void> {
    const service = this.LearningService;
    this.currentCategory = service.getCategory(category) ?? service.categories[0] ?? null;
    if (!this.currentCategory) return this.navigate('library');
    const { Title, Alias } = this.currentCategory;
    const search = this.bSearch ? this.SearchLearning : '';
    this.CurrentCategoryModel = this.bSearch ? { Title: `Search: ${search}`, Alias: '' } : { Title, Alias };
    this.bLoadingLearning = true;
    this.courses = [];
    const request = this.bSearch
      ? service.GetLearningModules(false, '', search)
      : service.GetLearningModules(recommended, category, '');
    this.request = request;
    const reply = await this.whileOpen(request);
    if (request !== this.request) return;
    this.LoadError = reply.Succeeded ? '' : reply.ErrorMessage;
    this.courses = service.courses;
    this.bLoadingLearning = false;
    this.trackList();
    this.bFromComplete ||= service.bFromComplete;
    service.bFromComplete = false;
    this.onTransitionReset();
    this.onAnimationIntro();
  }

  override onBackButton(): void {
    this.onTransition(false, 'library');
  }

  // What the page shows

  getTitle(): string {
    return this.CurrentCategoryModel.Title;
  }

  getLearningStyle({ MediaBGSecondaryColor }: SuggestedPath): Record<string, string> {
    return { 'background-color': MediaBGSecondaryColor };
  }

  getCover(): Record<string, string> {
    const { Alias } = this.CurrentCategoryModel;
    const picture = this.bSearch
      ? this.AssetService.getAssetEx('learning/cover', 'library-search.jpg')
      : this.AssetService.getAssetEx(`program/${Alias}/cover`, `${Alias}.jpg`);
    return { ...pictureStyle(picture, { MediaBGColor: '#1FA2A9' }), 'background-size': 'cover' };
  }

  isFinished({ Status }: SuggestedPath): boolean {
    return Status === 2;
  }

  isSurveyLearning(): boolean {
    return !!this.ContextService.installation?.SurveyLearning;
  }

  // Taps

  /** Opens a lesson in the player, in the program of its category. */
  onClickModule(module: SuggestedPath): void {
    if (!module.Enabled) return;
    this.setBackRoute();
    const category = encodeURIComponent(this.getProgram(module));
    this.onTransition(true, `program/${category}/${category}/${encodeURIComponent(module.Path)}/start`);
  }

  onClickSearch(): void {
    const route = this.getSearchRoute();
    if (samePlace(route, this.router.url)) void this.getModules(false, '');
    else this.onTransition(true, route);
  }

  /** Searches again with the return key, unless it was meant for the field or the button that has the focus. */
  onKeyPress(event: KeyboardEvent): void {
    const isMeantElsewhere = event.target instanceof Element && event.target.closest('input, button');
    if (event.key !== 'Enter' || !this.SearchLearning || isMeantElsewhere) return;
    event.preventDefault();
    this.onClickSearch();
  }

  onClickHideComplete(): void {
    this.bFromComplete = false;
  }

  onClickSurveyLink(): void {
    this.bFromComplete = false;
    this.InAppBrowserService.open(this.ContextService.installation?.SurveyLearning ?? '');
  }

  /** The page's own category, or the lesson's where the page shows several. */
  private getProgram({ Category }: SuggestedPath): string {
    const service = this.LearningService;
    const isOwn = !this.bSearch && !this.currentCategory?.Recommendation;
    const category = isOwn ? this.currentCategory : (service.getCategory(Category) ?? service.categories[0]);
    return category?.Alias ?? '';
  }

  private trackList(): void {
    const { Title: LibraryCategory, Alias: LibraryAlias } = this.CurrentCategoryModel;
    const [event, properties] = this.bSearch
      ? [TrackEvents.LIBRARY_SEARCH, { SearchKeyword: this.SearchLearning, SearchResults: this.courses.length }]
      : [TrackEvents.LIBRARY_CATERGORY, { LibraryCategory, LibraryAlias }];
    this.ContextService.track(event, TrackCategories.LIBRARY, TrackActions.VIEW, 1, properties);
  }
}
