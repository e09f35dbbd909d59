import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { TimeService } from '../../../core/services/time.service';
import { FormControls } from '../../../shared/form-controls/form-controls';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinPageBase } from '../checkin-page-base';

const { REQUEST_INFO, SettingsMenu } = AppConstants;

const advice = 'Please go back and check your data to make sure it is correct.';

/** Asks when the person slept, or has their tracker tell it. */
@Component({
  selector: 'checkin-sleep-detail',
  templateUrl: './checkin-sleep-detail.component.html',
  styleUrl: './checkin-sleep-detail.component.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinSleepDetailComponent extends CheckinPageBase {
  protected readonly TimeService = inject(TimeService);

  override onReady(): void {
    super.onReady();
    this.generateSleep();
    if (!this.isReadOnly()) this.show(REQUEST_INFO.CheckinSleepDetail);
    else if (this.isWearableValid()) this.show();
    else this.show(REQUEST_INFO.Wearable, `settings/${SettingsMenu.WEARABLES}`);
  }

  /** The night is known. */
  override isReadOnly(): boolean {
    return super.isReadOnly() || this.isWearableValid();
  }

  isWearableAuto(): boolean {
    return this.CheckinService.isWearableAuto();
  }

  isWearableValid(): boolean {
    return this.CheckinService.isWearableValid();
  }

  /** The time awake was changed: from now on the night is the person's own account. */
  calculateTime(): void {
    const checkin = this.Checkin!;
    this.TimeService.calculateTimeDuration(checkin.TimeAwakeDuration);
    checkin.MinutesAwake = checkin.TimeAwakeDuration.MinutesAsleep;
    checkin.SleepDataSource = 0;
    this.generateSleep();
  }

  generateSleep(): void {
    this.CheckinService.generateSleep();
  }

  protected override onAnswered(): void {
    if (!this.isNightMissing() && this.validateSleepData()) this.openPage(true, 'checkin/sleep-info');
  }

  /** Whether the times make a night; an error says why not. */
  validateSleepData(): boolean {
    const { TimeAsleep, TimeInBed } = this.Checkin!.Sleep;
    if (TimeAsleep > 0 && TimeAsleep <= TimeInBed) return true;
    const reason = TimeAsleep > 0 ? 'you are asleep longer than you are in bed' : 'you are never asleep';
    this.ContextService.setError(`Hmmm something is wrong here, based on your data ${reason}. ${advice}`);
    return false;
  }

  async onClickSyncWearable(): Promise<void> {
    const checkin = this.Checkin;
    if (!checkin || checkin.Loading) return;
    checkin.Loading = true;
    const { Succeeded } = await this.busy(() => this.CheckinService.SyncWearable());
    checkin.Loading = false;
    if (Succeeded) this.generateSleep();
    if (!this.isOpen) return;
    if (Succeeded) {
      this.ContextService.SuccessReport = 'Sleep data has been synced!';
      this.openPage(false, 'checkin/sleep-info');
    } else {
      this.ContextService.setError('Failed to sync your data. Please try again or manually enter your sleep data in.');
      this.onAnimationIntro();
    }
  }

  onClickManualEntry(): void {
    this.calculateTime();
    this.show(REQUEST_INFO.CheckinSleepDetail);
  }
}
