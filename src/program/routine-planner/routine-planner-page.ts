import { Directive, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { AssetService } from '../../core/services/asset.service';
import { RoutineActivity, RoutinePlannerContentConfig } from '../models/routine-planner';
import { ProgramContentPageBase } from '../program-content-page-base';
import { RoutinePlannerService } from './routine-planner.service';

/** What the pages of the routine planner share: the plan, its pictures, and the way from one to another. */
@Directive()
export abstract class RoutinePlannerPage extends ProgramContentPageBase {
  protected readonly RoutinePlannerService = inject(RoutinePlannerService);
  private readonly AssetService = inject(AssetService);

  RoutinePlanner: RoutinePlannerContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.RoutinePlanner = this.RoutinePlannerService.RoutinePlanner = this.content.ConfigData;
    this.RoutinePlannerService.sendAgain();
  }

  getIcon({ Alias }: RoutineActivity): string {
    return this.AssetService.getAssetExSVG('routine-planner', `${Alias}.svg`);
  }

  /** Slides to another page of the planner. */
  protected openPage(page: string, forward = true): void {
    this.onTransition(forward, `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}tool/routine-planner/${page}`);
  }

  /** Reports that the person looks for activities. */
  protected trackView(properties: object = {}): void {
    const { ROUTINE_PLANNER } = TrackCategories;
    const place = this.ProgramService.getTrackedPlace();
    this.ContextService.track(TrackEvents.ROUTINE_PLANNER_VIEW, ROUTINE_PLANNER, TrackActions.VIEW, 1, { ...properties, ...place });
  }
}
