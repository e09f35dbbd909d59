import { ChangeDetectionStrategy, Component, OnDestroy } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { SelectOption } from '../../../core/models/select-option';
import { FormControls } from '../../../shared/form-controls/form-controls';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';
import { NightRingComponent } from '../night-ring/night-ring.component';
import { RatingControlComponent } from '../rating-control/rating-control.component';

const { CheckinDayType } = AppConstants;

/** Sums the night up, and asks how good it was and which kind of day follows. */
@Component({
  selector: 'checkin-sleep-info',
  templateUrl: './checkin-sleep-info.component.html',
  imports: [SharedModule, FormControls, NightRingComponent, RatingControlComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinSleepInfoComponent extends CheckinPageBase implements OnDestroy {
  protected readonly DayTypes = [new SelectOption('WORK DAY', CheckinDayType.Work), new SelectOption('DAY OFF', CheckinDayType.Off)];

  override onReady(): void {
    super.onReady();
    if (!this.Checkin!.Sleep.TimeInBed) this.CheckinService.generateSleep();
    this.show(AppConstants.REQUEST_INFO.CheckinSleepInfo);
    // The page before may have left good news here.
    this.later(3000, () => (this.ContextService.SuccessReport = ''));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ContextService.SuccessReport = '';
  }

  protected override onAnswered(): void {
    this.openPage(true, 'checkin/secondary-info');
  }

  override onBackStep(): void {
    this.openPage(false, 'checkin/sleep-detail');
  }
}
