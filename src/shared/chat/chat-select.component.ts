import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { SelectOption } from '../../core/models/select-option';
import { withUnit } from '../../core/ordinal';
import { isSameValue } from './chat-answer';

/** A drop-down list that gives the value of the chosen option as it is, not as text. */
@Component({
  selector: 'chat-select',
  templateUrl: './chat-select.component.html',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatSelectComponent {
  /** Names the list, and stands in it while nothing is chosen. */
  @Input({ required: true }) label = '';
  @Input({ required: true }) options: (SelectOption | ChatFieldOption)[] = [];
  @Input() value: any;
  /** What the options count: "year" shows them as "1 year", "2 years". */
  @Input() unit = '';
  @Input() disabled = false;
  @Output() readonly valueChange = new EventEmitter<any>();

  isChosen(option: SelectOption | ChatFieldOption): boolean {
    return isSameValue(option.Value, this.value);
  }

  isAnyChosen(): boolean {
    return this.options.some((option) => this.isChosen(option));
  }

  getText(option: SelectOption | ChatFieldOption): string {
    const text = 'Label' in option ? option.Label : option.Title;
    return this.unit ? withUnit(text, this.unit) : text;
  }

  /** Takes an entry of the list; the first one is the label. */
  choose(entry: number): void {
    this.valueChange.emit(this.options[entry - 1].Value);
  }
}
