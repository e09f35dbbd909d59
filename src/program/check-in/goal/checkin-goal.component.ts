import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { AssetService } from '../../../core/services/asset.service';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';

/** Asks whether the person's goal was met, and completes the check-in. */
@Component({
  selector: 'checkin-goal',
  templateUrl: './checkin-goal.component.html',
  styleUrl: './checkin-goal.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinGoalComponent extends CheckinPageBase {
  private readonly AssetService = inject(AssetService);
  protected readonly Options = AppConstants.Options;

  override onReady(): void {
    super.onReady();
    if (this.isGoalAsked()) this.show(AppConstants.REQUEST_INFO.CheckinSleepInfo);
    else this.navigate(`${this.ProgramService.getCurrentProgramSectionItemBaseURL()}checkin/read-only`);
  }

  protected override onAnswered(): void {
    void this.submitCheckin();
  }

  override onBackStep(): void {
    this.openPage(false, 'checkin/secondary-info');
  }

  getIconPath(): string {
    return this.AssetService.getAssetExSVG('goals/icons', `${this.Checkin?.GoalSeletion?.Alias}.svg`);
  }
}
