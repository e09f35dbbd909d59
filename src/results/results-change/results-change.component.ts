import { ChangeDetectionStrategy, Component, ElementRef, ViewChild } from '@angular/core';
import { skip } from 'rxjs';
import { AppConstants } from '../../core/constants/app-constants';
import { ResultChangeGroups, ResultChangePanels } from '../../core/constants/enums';
import { scrollToTop } from '../../shared/motion';
import { SharedModule } from '../../shared/shared.module';
import { toneClass } from '../bands';
import { ResultCategory } from '../models/result-category';
import { ResultGaugeComponent } from '../result-gauge/result-gauge.component';
import { ResultIconComponent } from '../result-icon/result-icon.component';
import { ResultsPageBase } from '../results-page-base';
import { ResultsUnavailableComponent } from '../results-unavailable/results-unavailable.component';
import { SwipeHintComponent } from '../swipe-hint/swipe-hint.component';

const { IMPROVEMENT, NEED_ATTENTION, NO_CHANGE } = ResultChangeGroups;
const { ResultCategories } = AppConstants;

/** The panel of each group, in the order of the groups. */
const GROUP_PANELS: string[] = [
  ResultChangePanels.IMPROVEMENT,
  ResultChangePanels.NEED_ATTENTION,
  ResultChangePanels.NO_CHANGE,
];

/** What changed since the previous assessment: an overview, then a panel for each group that has something in it. */
@Component({
  selector: 'results-change',
  templateUrl: './results-change.component.html',
  styleUrl: './results-change.component.css',
  imports: [SharedModule, ResultGaugeComponent, ResultIconComponent, ResultsUnavailableComponent, SwipeHintComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsChangeComponent extends ResultsPageBase {
  protected readonly toneClass = toneClass;

  override ChangeData = 1;
  /** The slugs of the panels, in the order of showing. */
  Panels: string[] = [];
  /** The panel that the address asks for. */
  RequestPanel = '';
  CurrentPanel = '';
  CurrentIndex = 0;
  /** The categories of the panel shown. */
  ResultItems: ResultCategory[] = [];

  protected readonly groupPanels = GROUP_PANELS;
  @ViewChild('scroller') private scroller?: ElementRef<HTMLElement>;

  // Opening and leaving

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ResultsService.ResultChangeData = [];
  }

  override RedirectUnauthenticatedUser(): void {
    this.navigate('platform');
  }

  /** However the page is entered, it begins with the overview; from then on the address names the panel. */
  protected override enter(): void {
    super.enter();
    this.untilLeft(this.route.paramMap.pipe(skip(1)).subscribe(() => this.onCheckRoute()));
  }

  onCheckRoute(): void {
    this.onTransitionReset();
    if (!this.isUserAuthenticated()) return this.RedirectUnauthenticatedUser();
    if (this.bLoadingResults) return;
    this.RequestPanel = this.route.snapshot.paramMap.get('id') ?? '';
    if (this.ResultsService.ResultChangeData.length) this.processChangeDataPanel();
    else void this.loadResults(true);
    scrollToTop(this.scroller?.nativeElement);
  }

  /** Sorts the categories by how they changed. What has no earlier score has not changed, and is left out. */
  override processResults(): void {
    const results = this.ResultsService.Results!;
    const compared = [
      results.Sleep,
      results.SleepEfficiency,
      results.SleepApnoea,
      results.Insomnia,
      results.SAD,
      results.Anxiety,
      results.Depression,
      results.RLS,
      results.ShiftWork,
      results.Habits,
      results.Environment,
      results.Preseentism,
    ];
    const groups: ResultCategory[][] = [[], [], []];
    for (const category of compared) {
      const { ChangeRate: rate } = category;
      if (rate !== undefined) groups[rate > 0 ? IMPROVEMENT : rate < 0 ? NEED_ATTENTION : NO_CHANGE].push(category);
    }
    this.ResultsService.ResultChangeData = groups;
    this.Panels = [ResultChangePanels.OVERVIEW, ...GROUP_PANELS.filter((_panel, group) => groups[group].length)];
    this.processChangeDataPanel();
  }

  /** Shows the panel that was asked for; one that there is not gives way to the overview. */
  processChangeDataPanel(): void {
    this.CurrentIndex = Math.max(0, this.Panels.indexOf(this.RequestPanel));
    this.CurrentPanel = this.Panels[this.CurrentIndex];
    this.ResultItems = this.itemsOf(this.CurrentPanel);
    this.bLoadingResults = false;
    this.onAnimationIntro();
  }

  // What the page shows

  override isReadOnly(): boolean {
    return true;
  }

  override isClosure(): boolean {
    return true;
  }

  override getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  isPanelOverview(): boolean {
    return this.CurrentPanel === ResultChangePanels.OVERVIEW;
  }

  isPanelResults(): boolean {
    return !this.isPanelOverview();
  }

  getTitleSection(panel: string): string {
    const { length } = this.itemsOf(panel);
    const plural = length === 1 ? '' : 's';
    if (panel === ResultChangePanels.IMPROVEMENT) return `${length} improvement${plural}`;
    if (panel === ResultChangePanels.NEED_ATTENTION) return `${length} need attention`;
    return panel === ResultChangePanels.NO_CHANGE ? `${length} no change${plural}` : '';
  }

  getIconPathSection(panel: string): string {
    return this.AssetService.getAssetExSVG('results/icons', `${panel}.svg`);
  }

  getClassSection(group: number): string {
    return { [IMPROVEMENT]: 'acceptable', [NEED_ATTENTION]: 'high', [NO_CHANGE]: 'borderline' }[group] ?? '';
  }

  /** What deserves a second look: everything that changed, and what stays bad. */
  checkHighlight({ Result }: ResultCategory): boolean {
    return this.CurrentPanel !== ResultChangePanels.NO_CHANGE || Number(Result) > 1;
  }

  /** How far a category changed. More sleep is better; of everything else, less is. */
  getChangeLabel(rate: number, id: string): string {
    if (!rate) return '';
    const isMoreBetter = id === ResultCategories.Sleep || id === ResultCategories.SleepEfficency;
    const unit = id === ResultCategories.Sleep ? 'hrs' : '%';
    return `${rate > 0 === isMoreBetter ? '+' : '-'}${Math.abs(rate)}${unit}`;
  }

  /** The figure on a category's card. That of sleep is the difference between the two measured times. */
  getChangeFigure({ ChangeRate = 0, Id }: ResultCategory): string {
    if (Id !== ResultCategories.Sleep) return this.getChangeLabel(ChangeRate, Id);
    const { TimeAsleep, TimeAsleepOld } = this.ResultsService.Results ?? {};
    if (TimeAsleep === undefined || TimeAsleepOld === undefined) return '';
    return this.getChangeLabel(Math.round((TimeAsleep - TimeAsleepOld) / 60), Id);
  }

  /** The group of the panel shown; none on the overview. */
  protected get group(): number {
    return GROUP_PANELS.indexOf(this.CurrentPanel);
  }

  private itemsOf(panel: string): ResultCategory[] {
    return this.ResultsService.ResultChangeData[GROUP_PANELS.indexOf(panel)] ?? [];
  }

  // Stepping through the panels

  override onNextButton(): void {
    if (this.isNavigationDisabled()) return;
    const next = this.Panels[this.CurrentIndex + 1];
    this.onTransition(true, next ? `results-change/${next}` : 'results-post-complete');
  }

  override onBackButton(): void {
    if (this.isNavigationDisabled()) return;
    const previous = this.Panels[this.CurrentIndex - 1];
    this.onTransition(false, previous ? `results-change/${previous}` : 'results-post');
  }

  override onSwipeLeft(): void {
    this.onNextButton();
  }
}
