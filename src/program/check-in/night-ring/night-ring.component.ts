import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { AppConstants } from '../../../core/constants/app-constants';
import { SleepCalculation } from '../../../core/models/sleep-calculation';
import { bandClass } from '../../../results/bands';
import { SharedModule } from '../../../shared/shared.module';

/** How long somebody slept, in a ring that is as full as their time in bed was with sleep. */
@Component({
  selector: 'night-ring',
  template: `
    <div
      class="ring progress-radial progress-{{ sleep.SleepEfficiencyValue }} {{ getSleepEffClass() }}"
      [style.--part]="sleep.SleepEfficiencyValue"
    >
      <vn-icon name="sleep.svg" />
      <p><b>{{ sleep.TimeAsleepHours }}</b> hrs <b>{{ sleep.TimeAsleepMinutes }}</b> mins</p>
      <p class="efficiency"><b>{{ sleep.SleepEfficiencyValue }}%</b> Efficiency</p>
    </div>
  `,
  styleUrl: './night-ring.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class NightRingComponent {
  @Input({ required: true }) sleep!: SleepCalculation;

  protected getSleepEffClass(): string {
    return bandClass(AppConstants.ResultType.Risk, this.sleep.SleepEfficiencyResult);
  }
}
