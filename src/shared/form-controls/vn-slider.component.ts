import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { ScaleModel } from '../../core/models/chat/scale-model';
import { DeviceService } from '../../core/services/device.service';
import { Gesture } from '../gestures/gesture';
import { ValueControl } from './value-control';

/**
 * A number on a scale:
 *
 *     <vn-slider label="Mood" [scale]="scale" [(ngModel)]="mood" />
 *
 * with `scale = createScale({ HighScale: 10, LowScaleLabel: 'Terrible', HighScaleLabel: 'Amazing' })`.
 */
@Component({
  selector: 'vn-slider',
  templateUrl: './vn-slider.component.html',
  styleUrl: './vn-slider.component.css',
  imports: [NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnSliderComponent extends ValueControl<number> {
  private readonly DeviceService = inject(DeviceService);

  @Input({ required: true }) scale!: ScaleModel;
  /** The value is written out below the track. */
  @Input() guide = true;
  /** A tap on the icon or text at an end chooses that end. */
  @Input() tapEnds = false;
  /** Nobody is asked any more: it only tells the value. */
  @Input() readonly = false;

  /** On an iPhone the track itself takes no taps: they set the value here. */
  onTapSlider(event: Gesture): void {
    if (!this.DeviceService.isEnabled() || !this.DeviceService.isIOS()) return;
    const slider = event.target as HTMLInputElement;
    const { left, width } = slider.getBoundingClientRect();
    const value = Math.round((this.scale.HighScale / width) * (event.center.x - left));
    this.choose(Math.min(Math.max(value, 0), this.scale.HighScale));
  }

  getProgressFill(): Record<string, string> {
    return { width: `${((this.value ?? 0) / this.scale.HighScale) * 100}%` };
  }

  /** Where a tick mark of a scale of ten stands. */
  getMetricRangeStyle(mark: number): Record<string, string> {
    return { left: `${(mark / 10) * 100}%` };
  }

  getValueText(): string {
    return this.value === undefined || this.value === null ? 'No answer' : `${this.value} out of ${this.scale.HighScale}`;
  }
}
