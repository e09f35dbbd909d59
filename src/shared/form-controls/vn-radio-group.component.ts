import { ChangeDetectionStrategy, Component, forwardRef, Input, OnInit } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';

/** One choice of a radio group. */
interface RadioItem {
  value: unknown;
  name: string;
}

let groups = 0;

/** A choice of one among a few: `<vn-radio-group [items]="units" [(ngModel)]="unit" />` */
@Component({
  selector: 'vn-radio-group',
  templateUrl: './vn-radio-group.component.html',
  styleUrl: './vn-radio-group.component.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => VnRadioGroupComponent), multi: true }],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnRadioGroupComponent implements ControlValueAccessor, OnInit {
  @Input() items: RadioItem[] = [];
  /** A style class of each choice. */
  @Input() color = 'primary';
  /** "right" of the mark, or "bottom" under it. */
  @Input() textPosition = 'right';
  /** "horizontal" for a row that wraps; anything else puts one choice on a line. */
  @Input() stack = 'horizontal';
  @Input() name = `group-${groups++}`;

  innerValue: unknown;
  labelClass: string[] = [];
  groupClass: string[] = [];
  onChange: (value: unknown) => void = () => undefined;
  onTouched: (value: unknown) => void = () => undefined;

  get value(): unknown {
    return this.innerValue;
  }
  set value(value: unknown) {
    if (value !== this.innerValue) this.change(value);
  }

  ngOnInit(): void {
    this.labelClass = [this.textPosition, this.color];
    this.groupClass = ['radio-group-container', this.stack];
  }

  writeValue(value: unknown): void {
    this.innerValue = value;
  }

  registerOnChange(change: (value: unknown) => void): void {
    this.onChange = change;
  }

  registerOnTouched(touched: (value: unknown) => void): void {
    this.onTouched = touched;
  }

  /** Takes a choice over and tells the form. */
  change(value: unknown): void {
    this.innerValue = value;
    this.onChange(value);
    this.onTouched(value);
  }
}
