import { ChangeDetectionStrategy, Component, EventEmitter, Output } from '@angular/core';
import { SharedModule } from '../shared/shared.module';

/** The other way in, below a page's own: an account of the partner's wellbeing platform. */
@Component({
  selector: 'account-partner',
  template: `
    <p class="account-or">OR</p>
    <button class="pill quiet" type="button" (click)="chosen.emit()">
      <vn-icon name="user-halcyra.png" />
      Use my Halcyra account
    </button>
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountPartnerComponent {
  @Output() readonly chosen = new EventEmitter<void>();
}
