import { Directive, Input } from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';

/** What check boxes share: a tick that a form can hold. */
@Directive()
export abstract class CheckControl implements ControlValueAccessor {
  @Input() text = '';
  /** Names the box, so that its label finds it. */
  @Input() name = '';
  @Input() disabled = false;
  /** A style class of the label. */
  @Input() color = 'primary';

  isChecked = false;
  onChange: (checked: boolean) => void = () => undefined;
  onBlur: () => void = () => undefined;

  writeValue(checked: boolean): void {
    this.isChecked = checked;
  }

  registerOnChange(change: (checked: boolean) => void): void {
    this.onChange = change;
  }

  registerOnTouched(touched: () => void): void {
    this.onBlur = touched;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
  }

  /** The person ticked the box or took the tick away. */
  onChanged(event?: Event): void {
    this.isChecked = !!(event?.target as HTMLInputElement | undefined)?.checked;
    this.onChange(this.isChecked);
  }
}
