import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { SharedBasics } from '../../shared/shared-basics';

/** A text field that searches when the person has finished typing: `<search-field label="Search library" [(text)]="text" (search)="onClickSearch()" />` */
@Component({
  selector: 'search-field',
  template: `
    <input
      class="input"
      type="search"
      autocomplete="off"
      enterkeyhint="search"
      [placeholder]="label"
      [attr.aria-label]="label"
      [ngModel]="text"
      (ngModelChange)="textChange.emit($event)"
      (focus)="pressed = null"
      (change)="onTyped()"
    />
    <button class="icon-button" type="button" aria-label="Search" (click)="search.emit()">
      <vn-icon name="search.svg" />
    </button>
  `,
  styles: `
    :host { position: relative; display: block; }
    .input { padding-right: 52px; }
    .input::-webkit-search-cancel-button { display: none; }
    .icon-button { position: absolute; right: 4px; top: 4px; }
  `,
  imports: [SharedBasics],
  host: { '(document:pointerdown)': 'pressed = $event.target' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SearchFieldComponent {
  /** Says what is searched, in the field while it is empty. */
  @Input({ required: true }) label = '';
  @Input() text = '';
  @Output() readonly textChange = new EventEmitter<string>();
  @Output() readonly search = new EventEmitter<void>();

  /** What was pressed since the field was entered. */
  protected pressed: EventTarget | null = null;

  /** Whoever leaves the field for a button wants what that button does. */
  protected onTyped(): void {
    if (!(this.pressed as Element | null)?.closest('button, a')) this.search.emit();
  }
}
