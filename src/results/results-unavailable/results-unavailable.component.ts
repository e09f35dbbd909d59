import { ChangeDetectionStrategy, Component, EventEmitter, Output } from '@angular/core';
import { SharedBasics } from '../../shared/shared-basics';

/** Stands in place of results that could not be had. */
@Component({
  selector: 'results-unavailable',
  template: `
    <section class="state card" role="alert">
      <vn-icon name="questionnaire-results.svg" />
      <h2>Results unavailable</h2>
      <p>There was an error getting your results from the questionnaire.</p>
      <button class="pill solid small-pill" type="button" (click)="retry.emit()">Try again</button>
      <a class="link" routerLink="/home">Go to the home screen</a>
    </section>
  `,
  styles: '.link { display: grid; align-items: center; }',
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsUnavailableComponent {
  @Output() readonly retry = new EventEmitter<void>();
}
