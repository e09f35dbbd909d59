import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { SharedModule } from '../shared/shared.module';

/** Stands in place of a page of the action plan that could not be loaded. */
@Component({
  selector: 'plan-failure',
  template: `
    <section class="state card" role="alert">
      <img alt="" [src]="'error.svg' | getAsset: 'icons'" />
      <h2>Oh dear!</h2>
      <p>{{ reason }}</p>
      <button class="pill solid small-pill" type="button" (click)="retry.emit()">Try again</button>
    </section>
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlanFailureComponent {
  /** What the server said. */
  @Input({ required: true }) reason = '';
  @Output() readonly retry = new EventEmitter<void>();
}
