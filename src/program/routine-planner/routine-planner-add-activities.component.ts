import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { RoutineActivity } from '../models/routine-planner';
import { RoutinePlannerPage } from './routine-planner-page';

/** Every activity on offer, to take into the routine or out of it. */
@Component({
  selector: 'routine-planner-add-activities',
  templateUrl: './routine-planner-add-activities.component.html',
  styleUrl: './routine-planner.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerAddActivitiesComponent extends RoutinePlannerPage {
  override onReady(): void {
    super.onReady();
    this.trackView();
    this.ProgramService.removeNextStep();
    this.offerBack('Back');
    this.onAnimationIntro();
  }

  onClickActivity(activity: RoutineActivity): void {
    if (!activity.Processing) this.RoutinePlannerService.activitySelection(activity);
  }

  onClickActivityInfo(activity: RoutineActivity): void {
    if (!activity.Processing) this.openPage(`activity/${activity.Alias}/add-activities`);
  }

  override onNextStep(): void {
    // The way on is back to the summary.
  }

  override onBackStep(): void {
    this.openPage('summary', false);
  }
}
