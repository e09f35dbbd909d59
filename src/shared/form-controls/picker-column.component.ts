import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';
import { PickerModel } from '../../core/models/picker-model';
import { SelectOption } from '../../core/models/select-option';
import { VnSelectComponent } from './vn-select.component';

/** The hours or the minutes of a picker: the chosen number, large, between those before and after it. */
@Component({
  selector: 'picker-column',
  templateUrl: './picker-column.component.html',
  styleUrl: './picker-column.component.css',
  encapsulation: ViewEncapsulation.None,
  imports: [VnSelectComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PickerColumnComponent {
  @Input({ required: true }) part!: 'Hour' | 'Minute';
  @Input({ required: true }) picker?: PickerModel | null;
  @Input({ required: true }) options: SelectOption[] = [];
  @Input() disabled = false;
  @Output() readonly chosen = new EventEmitter<number>();

  get value(): number | undefined {
    return this.picker?.[`${this.part}s`];
  }

  /** The options, and among them a value that is none of them: 32 minutes where every fifth is offered. */
  getOptions(): SelectOption[] {
    const value = this.value ?? NaN;
    if (Number.isNaN(value) || this.options.some((option) => option.Value === value)) return this.options;
    const text = String(value).padStart(this.options[0]?.Label.length, '0');
    const options = [...this.options, new SelectOption(text, value)];
    return options.sort((one, other) => Number(one.Value) - Number(other.Value));
  }

  /** The text before or after the chosen one. The model keeps its texts when it has none for a value. */
  getNeighbour(side: 'Prev' | 'Next'): string {
    const chosen = this.getOptions().find((option) => option.Value === this.value);
    const { picker, part } = this;
    return picker && picker[`${part}Label`] === chosen?.Label ? picker[`${part}${side}Label`] : '';
  }
}
