import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { DurationPickerModel } from '../../core/models/duration-picker-model';
import { PickerColumnComponent } from './picker-column.component';
import { PickerControl } from './picker-control';

/**
 * Hours and minutes, as a `DurationPickerModel`:
 *
 *     <vn-duration label="Time awake in bed" [(ngModel)]="picker" (ngModelChange)="save(picker.MinutesAsleep)" />
 */
@Component({
  selector: 'vn-duration',
  templateUrl: './vn-duration.component.html',
  styleUrl: './picker.css',
  host: { role: 'group', '[attr.aria-label]': "face === 'wheels' ? null : label", '[class]': 'face' },
  imports: [PickerColumnComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnDurationComponent extends PickerControl<DurationPickerModel> {
  @Input() override hours = this.TimeService.HourLimitedOptions;
  @Input() override minutes = this.TimeService.MinutesOptions;
  @Input() override face: 'columns' | 'wheels' = 'columns';

  getSleepDurationFormat(): string {
    return this.value ? this.TimeService.formatDuration(this.value.Hours, this.value.Minutes) : '';
  }

  /** Lets the person turn the wheels to a duration. */
  onClickTimeDurationSelector(): void {
    if (!this.value) return;
    const lists = [this.hours, this.minutes];
    const chosen = [this.value.Hours, this.value.Minutes];
    this.SelectorService.show({
      title: 'Duration',
      wheels: lists.map((list) => list.map((option) => option.Label)),
      selected: lists.map((list, wheel) => list.find((option) => option.Value === chosen[wheel])?.Label),
      labels: ['Hours', 'Minutes'],
      callback: ([hour, minute]) =>
        this.turn({ Hours: Number(this.hours[hour].Value), Minutes: Number(this.minutes[minute].Value) }),
    });
  }

  protected override calculate(picker: DurationPickerModel): void {
    this.TimeService.calculateTimeDuration(picker);
  }
}
