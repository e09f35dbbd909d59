import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { SelectOption } from '../../core/models/select-option';
import { withUnit } from '../../core/ordinal';
import { ValueControl } from './value-control';

/**
 * A drop-down list. It gives the value of the chosen option as it is, a number where the option holds one:
 *
 *     <vn-select label="Height" after=" cm" [options]="heights" [(ngModel)]="height" (picked)="onClickNext()" />
 */
@Component({
  selector: 'vn-select',
  templateUrl: './vn-select.component.html',
  styles: ':host { display: block; min-width: 0; }',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnSelectComponent extends ValueControl<any> {
  @Input({ required: true }) options: (SelectOption | ChatFieldOption)[] = [];
  /** Stands in the list while nothing is chosen; the label when it is left out. */
  @Input() placeholder = '';
  /** What the options count: "year" shows them as "1 year", "2 years". */
  @Input() unit = '';
  /** A text behind every option. */
  @Input() after = '';
  /** The person has picked an option, and not only typed their way to it: "1" is the beginning of "175". */
  @Output() readonly picked = new EventEmitter<void>();
  protected isTyping = false;

  isChosen(option: SelectOption | ChatFieldOption): boolean {
    return this.isEntered() && String(option.Value) === String(this.value);
  }

  isAnyChosen(): boolean {
    return this.options.some((option) => this.isChosen(option));
  }

  isEntered(): boolean {
    return this.value !== undefined && this.value !== null;
  }

  getText(option: SelectOption | ChatFieldOption): string {
    const text = 'Label' in option ? option.Label : option.Title;
    return (this.unit ? withUnit(text, this.unit) : text) + this.after;
  }

  /** Takes an entry of the list; the first one is the placeholder. */
  onSelect(entry: number): void {
    this.choose(this.options[entry - 1].Value);
    if (!this.isTyping) this.picked.emit();
    this.isTyping = false;
  }

  /** Keys that open the list, or pick what it shows, are no typing. */
  onKey(key: string): void {
    this.isTyping = !['Enter', ' ', 'Tab'].includes(key);
  }
}
