import { ChangeDetectionStrategy, Component, forwardRef, Input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { SharedBasics } from '../shared-basics';
import { CheckControl } from './check-control';

/** A tile with a picture that can be ticked. */
@Component({
  selector: 'vn-icon-checkbox',
  templateUrl: './vn-icon-checkbox.component.html',
  styleUrl: './check.css',
  imports: [SharedBasics],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => VnIconCheckboxComponent), multi: true }],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnIconCheckboxComponent extends CheckControl {
  /** A picture's file name in the packaged folder "baby". */
  @Input() icon = '';
}
