import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TimeService } from '../../core/services/time.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { RoutineActivity } from '../models/routine-planner';
import { RoutinePlannerPage } from './routine-planner-page';

/** One activity: what it is good for, whether it is part of the routine, and for how long. */
@Component({
  selector: 'routine-planner-activity',
  templateUrl: './routine-planner-activity.component.html',
  styleUrl: './routine-planner.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerActivityComponent extends RoutinePlannerPage {
  protected readonly TimeService = inject(TimeService);

  Activity: RoutineActivity | null = null;
  /** The minutes in the picker. */
  TimeValue = 0;
  bReadonly = false;

  override onReady(): void {
    super.onReady();
    const parameters = this.route.snapshot.paramMap;
    this.bReadonly = parameters.get('readonly') === 'readonly';
    this.ProgramService.removeNextStep();
    this.offerBack('Back');
    const activity = this.RoutinePlannerService.getActivityByAlias(parameters.get('activityId') ?? '');
    if (!activity) return this.openPage('summary', false);
    this.Activity = activity;
    this.TimeValue = activity.TimeValue;
    this.trackView({ Item: activity.Id, ItemAlias: activity.Alias, ItemTitle: activity.Title });
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return super.isContentReady() && this.Activity !== null;
  }

  getActivityStatus(): string {
    return this.Activity?.Selected ? 'In routine' : 'Add to routine';
  }

  onClickActivity(): void {
    const activity = this.Activity;
    if (!activity || activity.Processing) return;
    activity.TimeValue = Number(this.TimeValue);
    this.RoutinePlannerService.activitySelection(activity);
  }

  onMinuteChange(): void {
    const activity = this.Activity;
    if (!activity?.Selected) return;
    activity.TimeValue = Number(this.TimeValue);
    this.RoutinePlannerService.UpdateTimeForActivity(activity);
  }

  override onNextStep(): void {
    // The way on is back to the routine.
  }

  override onBackStep(): void {
    this.openPage(this.bReadonly ? 'summary' : 'add/activities', false);
  }
}
