import { DIALOG_DATA, DialogRef } from '@angular/cdk/dialog';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SharedBasics } from '../shared-basics';
import { WheelComponent } from './wheel.component';
import { WheelPickerConfig } from './wheel-picker-config';

/** Some wheels side by side, to pick a time or a duration. Closes with the places chosen, or with none. */
@Component({
  selector: 'wheel-picker',
  templateUrl: './wheel-picker.component.html',
  styleUrl: './wheel-picker.css',
  host: { '(keydown.escape)': 'onEscape($event)' },
  imports: [SharedBasics, WheelComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class WheelPickerComponent {
  protected readonly config = inject<WheelPickerConfig>(DIALOG_DATA);
  protected readonly dialog = inject<DialogRef<number[]>>(DialogRef);

  protected readonly indexes = this.config.wheels.map((wheel, place) => {
    return Math.max(wheel.indexOf(this.config.selected?.[place] ?? ''), 0);
  });

  protected label(place: number): string {
    return this.config.labels?.[place] ?? `${this.config.title ?? ''} ${place + 1} of ${this.config.wheels.length}`;
  }

  /** The focus goes back to the button that opened the wheels, which the same key must not press again. */
  protected onEnter(event: Event): void {
    event.preventDefault();
    this.dialog.close(this.indexes);
  }

  /** The key also leads back to the page before, which must not happen here. */
  protected onEscape(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    this.dialog.close();
  }
}
