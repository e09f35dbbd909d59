import {
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  OnChanges,
  Output,
  SimpleChanges,
  ViewChild,
} from '@angular/core';
import { ContextMobileService } from '../../core/services/context-mobile.service';
import { ContextService } from '../../core/services/context.service';
import { SharedModule } from '../../shared/shared.module';

/**
 * The one field of a step, with an arrow that goes on and the error text below. The step's question is the element
 * with the id "question".
 */
@Component({
  selector: 'account-entry',
  templateUrl: './account-entry.component.html',
  imports: [SharedModule],
  host: { '[class.error]': "ContextService.ErrorReport !== ''" },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountEntryComponent implements AfterViewInit, OnChanges {
  protected readonly ContextService = inject(ContextService);
  private readonly ContextMobileService = inject(ContextMobileService);

  /** The field's name, which also stands in it while it is empty. */
  @Input({ required: true }) label = '';
  @Input() type: 'text' | 'email' | 'password' = 'text';
  @Input() maxlength = 255;
  /** What the browser may fill in. */
  @Input() autocomplete = 'off';
  @Input() inputmode: string | null = null;
  /** Why the text was refused; "" when it was not. */
  @Input() error = '';
  @Input() value = '';
  @Output() readonly valueChange = new EventEmitter<string>();
  /** The text is complete: the arrow was tapped, the go key pressed, or the changed field left. */
  @Output() readonly commit = new EventEmitter<void>();

  private left?: ReturnType<typeof setTimeout>;
  @ViewChild('field') private readonly field?: ElementRef<HTMLInputElement>;

  ngAfterViewInit(): void {
    this.focus();
  }

  ngOnChanges({ error }: SimpleChanges): void {
    if (error?.currentValue) this.focus();
  }

  protected onSubmit(): void {
    clearTimeout(this.left);
    this.commit.emit();
  }

  /**
   * The changed field was left. That also happens when its step goes or a request hides it, which commits nothing; a
   * moment later the one can be told from the other.
   */
  protected onLeave(): void {
    this.left = setTimeout(() => {
      const isBusy = this.ContextMobileService.Processing || this.ContextService.isPanelMoving();
      if (this.field?.nativeElement.isConnected && !isBusy) this.commit.emit();
    });
  }

  private focus(): void {
    this.field?.nativeElement.focus({ preventScroll: true });
  }
}
