import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { pictureStyle } from '../../core/picture-style';
import { ActionCardComponent } from '../actions/action-card/action-card.component';
import { ActionPageBase } from '../actions/action-page-base';
import { HomeAction } from '../actions/home-action';
import { SharedModule } from '../../shared/shared.module';
import { Director } from '../models/director';
import { DirectorAccordionGroup } from '../models/director-accordion-group';
import { DirectorSummary } from '../models/director-summary';
import { VelnoraDirectorService } from '../velnora-director.service';

/** The whole action plan on one page: what is urgent, and what else would help. */
@Component({
  selector: 'velnora-director-summary',
  templateUrl: './velnora-director-summary.component.html',
  styleUrl: './velnora-director-summary.component.css',
  imports: [SharedModule, ActionCardComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraDirectorSummaryComponent extends ActionPageBase {
  private readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  /** The plan, once it has loaded. */
  VelnoraDirectorCollection: DirectorSummary | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    this.onReady();
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && void this.load()));
  }

  override onReady(): void {
    super.onReady();
    if (this.ContextService.isUserAuthenticated()) void this.load();
    else this.RedirectUnauthenticatedUser();
  }

  isReady(): boolean {
    return this.VelnoraDirectorCollection !== null;
  }

  getDirectorThumb({ Alias, MediaBGSecondaryColor }: Director): Record<string, string> {
    const picture = this.AssetService.getAssetEx(`program-director/${Alias}/thumbs`, `${Alias}.jpg`);
    return pictureStyle(picture, { MediaBGColor: MediaBGSecondaryColor });
  }

  onClickAccordion(group: DirectorAccordionGroup): void {
    if (group.Enabled) group.DetailOpen = !group.DetailOpen;
  }

  onClickDirector(director: Director): void {
    this.onTransition(true, `director/${encodeURIComponent(director.Alias)}`);
  }

  async onClickActionLink(action: HomeAction): Promise<void> {
    if (!this.isNavigationDisabled() && (await this.follow(action))) this.executeAction(action);
  }

  /** Goes back to the results, which phones have on their home screen. */
  onBackStep(): void {
    this.onTransition(false, 'results/first-time');
  }

  onClickReport(): void {
    this.onTransition(false, 'results/report');
  }

  onClickHome(): void {
    this.onTransition(false, 'home');
  }

  onSwipeRight(): void {
    this.onBackStep();
  }

  protected removeAction(id: number): void {
    const actions = this.VelnoraDirectorCollection?.Actions ?? [];
    const index = actions.findIndex(({ ActionId }) => ActionId === id);
    if (index >= 0) actions.splice(index, 1);
    if (!actions.length) this.onAnimationIntro();
  }

  private async load(): Promise<void> {
    const record = await this.fetch(this.VelnoraDirectorService.GetPersonalisedProgram());
    this.onTransitionReset();
    const plan = new DirectorSummary();
    plan.populate(record);
    this.VelnoraDirectorCollection = plan;
    this.ContextService.track(TrackEvents.NEXT_STEPS, TrackCategories.UPSELL, TrackActions.VIEW, 1);
    this.onAnimationIntro();
  }

  private executeAction({ ActionURL, ExternalURL }: HomeAction): void {
    if (ExternalURL) {
      window.open(ActionURL, '_blank');
      return;
    }
    this.setBackRoute();
    this.onTransition(true, ActionURL);
  }
}
