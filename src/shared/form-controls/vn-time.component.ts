import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { TimePickerModel } from '../../core/models/time-picker-model';
import { twoDigits } from '../../core/time-text';
import { PickerColumnComponent } from './picker-column.component';
import { PickerControl } from './picker-control';
import { VnChoicesComponent } from './vn-choices.component';
import { VnSelectComponent } from './vn-select.component';

/**
 * A time of day, as a `TimePickerModel`:
 *
 *     <vn-time label="Bed time" [minutes]="TimeService.MinutesOptions" [(ngModel)]="picker" (ngModelChange)="save(picker.TimeFormat)" />
 */
@Component({
  selector: 'vn-time',
  templateUrl: './vn-time.component.html',
  styleUrl: './picker.css',
  host: { role: 'group', '[attr.aria-label]': "face === 'wheels' ? null : label", '[class]': 'face' },
  imports: [PickerColumnComponent, VnChoicesComponent, VnSelectComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnTimeComponent extends PickerControl<TimePickerModel> {
  @Input() override hours = this.TimeService.HourTimeOptions;
  @Input() override minutes = this.TimeService.MinutesFullOptions;
  /** "lists" are three plain drop-downs. */
  @Input() override face: 'columns' | 'lists' | 'wheels' = 'columns';

  readonly periods = this.TimeService.PeriodOptions;

  /** Lets the person turn the wheels to a time. */
  onClickTimePickerSelector(): void {
    if (!this.value) return;
    const { Hours, Minutes, Period } = this.value;
    this.SelectorService.showTimePicker({
      title: 'Select time:',
      selected: [String(Hours || 12), twoDigits(Minutes), Period ? 'pm' : 'am'],
      callback: (_, [hours, minutes, period]) =>
        this.turn({ Hours: Number(hours) % 12, Minutes: Number(minutes), Period: period === 'pm' ? 1 : 0 }),
    });
  }

  protected override calculate(picker: TimePickerModel): void {
    this.TimeService.calculateTimePicker(picker);
  }
}
