import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { DatePickerModel } from '../../core/models/chat/date-picker-model';
import { SelectOption } from '../../core/models/select-option';
import { TimeService } from '../../core/services/time.service';
import { ValueControl } from './value-control';
import { VnSelectComponent } from './vn-select.component';

type Part = 'Year' | 'Month' | 'Date';

/**
 * A date of birth, as a `DatePickerModel`. The page builds the list of days when it hears of a change:
 *
 *     <vn-birth-date label="Date of birth" [rows]="true" [(ngModel)]="picker" (partChange)="onSelect($event)" />
 */
@Component({
  selector: 'vn-birth-date',
  templateUrl: './vn-birth-date.component.html',
  styleUrl: './vn-birth-date.component.css',
  host: { role: 'group', '[attr.aria-label]': 'label', '[class.rows]': 'rows' },
  imports: [VnSelectComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnBirthDateComponent extends ValueControl<DatePickerModel> {
  private readonly TimeService = inject(TimeService);

  /** A row a part with its heading, open once the part before it is chosen; otherwise all stand side by side. */
  @Input() rows = false;
  /** Says which part was chosen, after the model has it. */
  @Output() readonly partChange = new EventEmitter<Part>();

  readonly parts: Part[] = ['Year', 'Month', 'Date'];

  /** The lists of the model, or those of the whole app where it has none. */
  getOptions(part: Part): (ChatFieldOption | SelectOption)[] {
    const { Years = [], Months = [], Days = [], Year, Month } = this.value ?? {};
    if (part === 'Year') return Years.length ? Years : this.TimeService.YearOptions;
    if (part === 'Month') return Months.length ? Months : this.TimeService.MonthOptions;
    return Days.length || !Year || !Month ? Days : this.TimeService.getDateOptions();
  }

  isOpen(part: Part): boolean {
    return part === 'Date' ? this.getOptions(part).length > 0 : part === 'Year' || !this.rows || !!this.value?.Year;
  }

  /** What stands above a row. */
  getHeading(part: Part): string {
    const chosen = this.getOptions(part).find((option) => option.Value === this.value?.[part]);
    return chosen ? ('Label' in chosen ? chosen.Label : chosen.Title) : `Select ${part}`;
  }

  onSelect(part: Part, chosen: number): void {
    if (!this.value) return;
    this.value[part] = chosen;
    this.choose(this.value);
    this.partChange.emit(part);
  }
}
