import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { ProgramGoal } from '../../core/models/program-goal';
import { AssetService } from '../../core/services/asset.service';
import { SharedModule } from '../../shared/shared.module';
import { GoalsContentConfig } from '../models/goals';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramGoalsService } from './program-goals.service';

/** Tells of one goal. Whoever selects it goes on to the page with all of them, which sends the choice. */
@Component({
  selector: 'program-goals-select',
  templateUrl: './program-goals-select.component.html',
  // The icon is drawn for cards by day.
  styles: '.program-image { --icon-filter: brightness(0) invert(1); }',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramGoalsSelectComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  private readonly ProgramGoalsService = inject(ProgramGoalsService);

  ProgramGoalsSelection: GoalsContentConfig | null = null;
  /** The goal that the address names. */
  ProgramGoals: ProgramGoal | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramGoalsSelection = this.ProgramGoalsService.ProgramGoalsSelection = this.content.ConfigData;
    const goal = this.ProgramGoalsService.getGoals(this.route.snapshot.paramMap.get('goalsId') ?? '');
    this.ProgramGoals = goal;
    if (!goal) return this.navigate(this.getChoiceRoute());
    this.content.MediaBGSecondaryColor = goal.MediaBGSecondaryColor;
    if (goal.PromoteWearable) {
      this.ProgramService.Program!.SettingsURL = `settings/${AppConstants.SettingsMenu.WEARABLES}`;
    }
    this.offerNext('Select');
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.ProgramGoals !== null;
  }

  isWearableConnected(): boolean {
    return !!this.ContextService.user?.FTProvider;
  }

  getIcon({ Alias }: ProgramGoal): string {
    return this.AssetService.getAssetExSVG('goals/icons', `${Alias}.svg`);
  }

  onClickConnect(): void {
    if (this.ContextService.isDisableNavigation()) return;
    this.setBackRoute();
    this.navigate(this.ProgramService.Program!.SettingsURL);
  }

  override onNextStep(): void {
    const goal = this.ProgramGoals;
    if (!goal || this.ContextService.isDisableNavigation()) return;
    Object.assign(this.ProgramGoalsSelection!, { SelectedGoals: goal, Selection: goal.PGID });
    this.onBackStep();
  }

  override onBackStep(): void {
    this.onTransition(false, this.getChoiceRoute());
  }

  private getChoiceRoute(): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}goals/start`;
  }
}
