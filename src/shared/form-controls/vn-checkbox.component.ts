import { ChangeDetectionStrategy, Component, forwardRef } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CheckControl } from './check-control';

/** A check box with its text: `<vn-checkbox name="terms" text="I agree" [(ngModel)]="agreed" />` */
@Component({
  selector: 'vn-checkbox',
  templateUrl: './vn-checkbox.component.html',
  styleUrl: './check.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => VnCheckboxComponent), multi: true }],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnCheckboxComponent extends CheckControl {}
