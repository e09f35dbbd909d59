import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { createScale } from '../../core/models/chat/scale-model';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { SelectOption } from '../../core/models/select-option';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { TimeService } from '../../core/services/time.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';

/** The controls of forms as pages use them. */
@Component({
  template: `
    <div class="stepContainer light">
      <platform-background />
      <div class="stepContainerInner">
        <div class="core-container content-body">
          <section class="card">
            <h2>I went to bed at</h2>
            <vn-time label="Bed time" [minutes]="TimeService.MinutesOptions" [(ngModel)]="bedTime" />
            <p class="centred">{{ bedTime.TimeFormat }}</p>
          </section>
          <section class="card">
            <h2>Time awake in bed</h2>
            <vn-duration label="Time awake in bed" [(ngModel)]="awake" />
            <p class="centred">{{ awake.MinutesAsleep }} minutes</p>
          </section>
          <section class="card">
            <h2>Mood</h2>
            <vn-slider label="Mood" [tapEnds]="true" [scale]="scale" [(ngModel)]="mood" />
          </section>
          <section class="card">
            <h2>Date of birth</h2>
            <vn-birth-date label="Date of birth" [rows]="true" [(ngModel)]="birth" (partChange)="listDays()" />
          </section>
          <section class="card">
            <h2>Height</h2>
            <vn-select label="Height" placeholder="- cm" after=" cm" [options]="heights" [(ngModel)]="height" />
          </section>
        </div>
      </div>
    </div>
  `,
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ControlsPage {
  readonly TimeService = inject(TimeService);

  bedTime = Object.assign(new TimePickerModel(), { TimeFormat: '10:32PM' });
  awake = Object.assign(new DurationPickerModel(), { Hours: 0, Minutes: 40, HoursSource: 'LIMITED' });
  scale = createScale({
    HighScale: 10,
    LowScaleLabel: 'Terrible',
    LowScaleClass: 'unhappy',
    HighScaleLabel: 'Amazing',
    HighScaleClass: 'happy',
  });
  mood = 5;
  birth = new DatePickerModel();
  height?: number;
  heights = Array.from({ length: 186 }, (_, index) => new SelectOption(String(index + 90), index + 90));

  constructor() {
    this.TimeService.calculateTimePickerFormat(this.bedTime);
    this.TimeService.calculateTimeDuration(this.awake);
  }

  listDays(): void {
    if (this.birth.Year && this.birth.Month) this.TimeService.createDateOptions(this.birth.Year, this.birth.Month);
  }
}
