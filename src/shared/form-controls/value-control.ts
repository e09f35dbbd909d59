import { Directive, EventEmitter, inject, Input, Output } from '@angular/core';
import { ControlValueAccessor, NgControl } from '@angular/forms';

/** What the controls share that hold one value: it can be bound with `[(ngModel)]` in a form, and with `[(value)]` anywhere. */
@Directive()
export abstract class ValueControl<Value> implements ControlValueAccessor {
  /** Names the control, for people who don't see what stands around it. */
  @Input() label = '';
  @Input() disabled = false;
  /** The form's model brings null until it has a value. */
  @Input() value?: Value | null;
  @Output() readonly valueChange = new EventEmitter<Value>();

  onTouched: () => void = () => undefined;
  private onChange: (value: Value) => void = () => undefined;

  constructor() {
    const form = inject(NgControl, { optional: true, self: true });
    if (form) form.valueAccessor = this;
  }

  writeValue(value: Value | null): void {
    this.value = value;
  }

  registerOnChange(change: (value: Value) => void): void {
    this.onChange = change;
  }

  registerOnTouched(touched: () => void): void {
    this.onTouched = touched;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
  }

  /** Takes over what the person chose, and tells the page. */
  choose(value: Value): void {
    this.value = value;
    this.onChange(value);
    this.valueChange.emit(value);
  }
}
