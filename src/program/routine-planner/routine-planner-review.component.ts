import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { SelectOption } from '../../core/models/select-option';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { RoutineActivity, RoutinePlannerContentConfig } from '../models/routine-planner';
import { RoutinePlannerPage } from './routine-planner-page';

/** The evening as it is planned, from the wind-down's start to bedtime, and whether the phone reminds of it. */
@Component({
  selector: 'routine-planner-review',
  templateUrl: './routine-planner-review.component.html',
  styleUrls: ['./routine-planner.css', './routine-planner-review.component.css'],
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RoutinePlannerReviewComponent extends RoutinePlannerPage {
  protected readonly Notification = AppConstants.RoutinePlannerNotification;
  protected readonly NotificationSwitch = [
    new SelectOption('ON', this.Notification.ON),
    new SelectOption('OFF', this.Notification.OFF),
  ];

  bReadonly = false;

  override onReady(): void {
    super.onReady();
    const hasRoutine = this.hasRoutine();
    if (hasRoutine) {
      this.RoutinePlannerService.calculateTime();
      this.RoutinePlannerService.checkReminder();
    }
    this.bReadonly = hasRoutine && this.route.snapshot.paramMap.get('readonly') === 'readonly';
    this.offerNext(hasRoutine ? 'Finish' : 'Add');
    this.onAnimationIntro();
  }

  onClickActivityInfo({ Alias }: RoutineActivity): void {
    this.openPage(`activity/${Alias}${this.bReadonly ? '/readonly' : ''}`);
  }

  onClickNotifications(plan: RoutinePlannerContentConfig, setting: number): void {
    plan.Notifications = setting;
    this.onNotificationsChange();
  }

  onNotificationsChange(): void {
    this.RoutinePlannerService.onNotificationsChange();
  }

  onClickAddActivities(): void {
    this.openPage('add/activities');
  }

  onClickAddFirstTime(): void {
    this.openPage('add/activities');
  }

  override onNextStep(): void {
    if (this.hasRoutine()) super.onNextStep();
    else this.onClickAddFirstTime();
  }

  private hasRoutine(): boolean {
    return !!this.RoutinePlanner?.SelectedActivities.length;
  }
}
