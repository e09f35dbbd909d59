import { Directive, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { ProgramContentPageBase } from '../program-content-page-base';
import { PlanService, PlanStep } from './plan.service';

/** How long the next step is announced before it opens. */
const ANNOUNCEMENT = 2000;

/** Comes between two steps of a plan: it says which one is next, and opens it. */
@Directive()
export abstract class NextUpPage<Step extends PlanStep> extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  protected abstract readonly plans: PlanService<Step>;

  /** The step to go to next. */
  NextUp: Step | null = null;
  /** The next step is being announced. */
  bResolved = false;

  override onReady(): void {
    super.onReady();
    this.bResolved = false;
    this.NextUp = null;
    this.ProgramService.removeNextStep();
    this.ProgramService.removeBackStep();
    this.plans.Collection = this.content.ConfigData;
    this.ContextService.setBackRoute(this.plans.BackPathRemember);
    const step = this.plans.getDirectorByAlias(this.route.snapshot.paramMap.get('trackAlias') ?? '');
    const next = this.plans.getNextDirector();
    if (step && !step.ActionConfirmed) this.onUnconfirmed(step);
    else if (step || !next) void this.announce(next);
    else this.onBackStep();
  }

  override isContentReady(): boolean {
    return true;
  }

  override onBackStep(): void {
    this.onTransition(false, this.plans.routeOf('summary'));
  }

  getIcon({ Alias, ParentAlias }: Step): string {
    return this.AssetService.getAssetExSVG(`program-director/${Alias}`, `${ParentAlias}.svg`);
  }

  /** The person comes back from a step that isn't done. */
  protected abstract onUnconfirmed(step: Step): void;

  /** Opens a step that was announced. */
  protected abstract onSetNextTrack(step: Step): void;

  /** Nothing is left to do. */
  protected leadOn(): void {
    this.onNextStep();
    this.plans.finish();
  }

  /** Announces a step and opens it; nothing can be tapped meanwhile. Without one the program goes on. */
  private async announce(step: Step | undefined): Promise<void> {
    if (!step) return this.leadOn();
    this.NextUp = step;
    this.bResolved = true;
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = step.MediaBGSecondaryColor;
    this.onAnimationIntro();
    await this.busy(() => this.pause(ANNOUNCEMENT));
    this.onSetNextTrack(step);
  }
}
