import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';
import { NightRingComponent } from '../night-ring/night-ring.component';
import { RatingControlComponent } from '../rating-control/rating-control.component';

/** Sums the check-in up. */
@Component({
  selector: 'checkin-read-only',
  templateUrl: './checkin-read-only.component.html',
  styleUrl: './checkin-read-only.component.css',
  imports: [SharedModule, NightRingComponent, RatingControlComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinReadOnlyComponent extends CheckinPageBase {
  protected readonly CheckinDayType = AppConstants.CheckinDayType;

  override onReady(): void {
    super.onReady();
    this.CheckinService.generateSleep();
    this.show();
  }
}
