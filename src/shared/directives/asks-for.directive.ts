import { Directive, ElementRef, inject, Input } from '@angular/core';
import { suggestAddresses } from '../../core/places';
import { UtilService } from '../../core/services/util.service';

/**
 * Gets ready for what a text field asks for, by the validator of its question: "ADDRESS" suggests addresses while one is
 * typed, and "PHONE" loads what `UtilService.valdiatePhoneNumber` checks a number with.
 *
 *     <input class="input" type="text" [asksFor]="field.Validator" [(ngModel)]="field.FieldValue" />
 */
@Directive({ selector: 'input[asksFor]' })
export class AsksForDirective {
  private readonly field: HTMLInputElement = inject(ElementRef).nativeElement;
  private readonly UtilService = inject(UtilService);

  @Input() set asksFor(validator: string) {
    if (validator === 'ADDRESS') void suggestAddresses(this.field);
    if (validator === 'PHONE') void this.UtilService.loadPhoneNumbers();
  }
}
