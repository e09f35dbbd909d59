import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { ContextService } from '../../core/services/context.service';
import { VnIconComponent } from '../icon/vn-icon.component';

/**
 * The bar at the foot of a page with its ways back and on; they are away while a page slides:
 * `<step-bar back="Back" next="Next" (backward)="onBackButton()" (forward)="onNextButton()" />`
 */
@Component({
  selector: 'step-bar',
  template: `
    <div class="actionBar {{ scene }}">
      @if (back) {
        <button class="step-back" type="button" [disabled]="isNavigationDisabled()" (click)="backward.emit()">
          {{ back }}
        </button>
      }
      @if (next) {
        <button class="step-next" type="button" [disabled]="isNavigationDisabled()" (click)="forward.emit()">
          {{ next }}<vn-icon name="arrow_forward.svg" />
        </button>
      }
    </div>
  `,
  imports: [VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class StepBarComponent {
  private readonly ContextService = inject(ContextService);

  /** The labels; without one there is no such button. */
  @Input() back = '';
  @Input() next = '';
  /** The class of the night scene that it stands on. */
  @Input() scene = '';
  @Output() readonly backward = new EventEmitter<void>();
  @Output() readonly forward = new EventEmitter<void>();

  protected isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }
}
