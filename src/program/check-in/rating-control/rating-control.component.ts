import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { createScale } from '../../../core/models/chat/scale-model';
import { ValueControl } from '../../../shared/form-controls/value-control';
import { VnSliderComponent } from '../../../shared/form-controls/vn-slider.component';

/** A rating from 0 to 10 on a card of its own: `<rating-control label="Mood" [(value)]="checkin.Mood" />` */
@Component({
  selector: 'rating-control',
  template: `
    <h2>{{ label }}</h2>
    <vn-slider
      [label]="label"
      [scale]="scale"
      [tapEnds]="true"
      [readonly]="readonly"
      [disabled]="disabled"
      [value]="value"
      (valueChange)="choose($event)"
    />
  `,
  styles: 'h2 { text-align: center; }',
  host: { class: 'card' },
  imports: [VnSliderComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class RatingControlComponent extends ValueControl<number> {
  @Input() readonly = false;

  protected readonly scale = createScale({
    HighScale: 10,
    LowScaleLabel: 'Terrible',
    LowScaleClass: 'unhappy',
    HighScaleLabel: 'Amazing',
    HighScaleClass: 'happy',
    MetricRanges: Array.from({ length: 11 }, (_, mark) => mark),
  });
}
