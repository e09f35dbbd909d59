import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ContentChild, EventEmitter, Input, Output, TemplateRef } from '@angular/core';
import { SelectOption } from '../../core/models/select-option';

/**
 * A choice among a few, side by side:
 *
 *     <vn-choices label="Units" [options]="units" [value]="unit" (chosen)="unit = $event.Value" />
 *
 * A template inside it draws what stands above each text.
 */
@Component({
  selector: 'vn-choices',
  template: `
    @for (option of options; track option.Value) {
      <button
        class="choice"
        type="button"
        [attr.aria-pressed]="option.Value === value"
        [disabled]="disabled"
        (click)="chosen.emit(option)"
      >
        <ng-container [ngTemplateOutlet]="picture ?? null" [ngTemplateOutletContext]="{ $implicit: option }" />
        {{ option.Label }}
      </button>
    }
  `,
  host: { class: 'choices', role: 'group', '[attr.aria-label]': 'label || null' },
  imports: [NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VnChoicesComponent<Value extends SelectOption['Value']> {
  @Input() label = '';
  @Input({ required: true }) options: readonly SelectOption<Value>[] = [];
  @Input({ required: true }) value?: SelectOption['Value'] | null;
  @Input() disabled = false;
  @Output() readonly chosen = new EventEmitter<SelectOption<Value>>();

  @ContentChild(TemplateRef) protected picture?: TemplateRef<unknown>;
}
