import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';
import { RatingControlComponent } from '../rating-control/rating-control.component';

/** Asks how the day feels. Without a question about a goal the check-in is complete with that. */
@Component({
  selector: 'checkin-secondary-info',
  templateUrl: './checkin-secondary-info.component.html',
  imports: [SharedModule, RatingControlComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinSecondaryInfoComponent extends CheckinPageBase {
  override onReady(): void {
    super.onReady();
    this.show(AppConstants.REQUEST_INFO.CheckinSleepRating);
  }

  protected override onAnswered(): void {
    if (this.isNightMissing() || this.isLoading()) return;
    if (this.isGoalAsked()) this.openPage(true, 'checkin/goal');
    else void this.submitCheckin();
  }

  override onBackStep(): void {
    this.openPage(false, 'checkin/sleep-info');
  }
}
