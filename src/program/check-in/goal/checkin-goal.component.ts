import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { SelectOption } from '../../../core/models/select-option';
import { AssetService } from '../../../core/services/asset.service';
import { FormControls } from '../../../shared/form-controls/form-controls';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';

const { Options } = AppConstants;

/** Asks whether the person's goal was met, and completes the check-in. */
@Component({
  selector: 'checkin-goal',
  templateUrl: './checkin-goal.component.html',
  styleUrl: './checkin-goal.component.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinGoalComponent extends CheckinPageBase {
  private readonly AssetService = inject(AssetService);
  protected readonly Outcomes = [new SelectOption('YES', Options.Yes), new SelectOption('NO', Options.No)];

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
