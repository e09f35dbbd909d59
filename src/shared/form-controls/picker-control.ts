import { Directive, inject, Input } from '@angular/core';
import { PickerModel } from '../../core/models/picker-model';
import { SelectOption } from '../../core/models/select-option';
import { SelectorService } from '../wheel-picker/selector.service';
import { TimeService } from '../../core/services/time.service';
import { ValueControl } from './value-control';

/** What the controls of a time and a duration share. Both change their model, whose texts and sums are right when the page hears of it. */
@Directive()
export abstract class PickerControl<Picker extends PickerModel> extends ValueControl<Picker> {
  protected readonly SelectorService = inject(SelectorService);
  protected readonly TimeService = inject(TimeService);

  /** What is on offer. A value that is not among it is offered too. */
  @Input() abstract hours: SelectOption[];
  @Input() abstract minutes: SelectOption[];
  /** Columns with the numbers in them, or a button that opens wheels. */
  @Input() face = 'columns';
  /** Stands on the button while there is no answer, whatever the model holds. */
  @Input() placeholder = '';

  /** Changes some of the picker's fields. */
  turn(fields: Partial<Picker>): void {
    if (!this.value) return;
    Object.assign(this.value, fields);
    this.calculate(this.value);
    this.choose(this.value);
  }

  /** Brings the rest of the model in line with what was chosen. */
  protected abstract calculate(picker: Picker): void;
}
