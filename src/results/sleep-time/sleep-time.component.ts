/*
 * Puts the two parts of the sleep time into a sentence and leaves out the minutes when there are
 * none, so 420 minutes read "7 hours".
 */
import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { ResultSummaryData } from '../models/result-summary-data';

/** How long the person sleeps in a usual night, in a sentence. */
@Component({
  selector: 'sleep-time',
  template: `
    <p>
      On average you sleep for<br /><b>{{ results.TimeAsleepHours }}&nbsp;hours</b
      >@if (results.TimeAsleepMinutes > 0) {<ng-container> and</ng-container><b>&nbsp;{{ results.TimeAsleepMinutes }}&nbsp;minutes</b>}.
    </p>
  `,
  styles: 'p { font-size: var(--text-l); line-height: 1.35; text-align: center; } b { font-weight: 800; }',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SleepTimeComponent {
  /**
   * The template reads its fields without a null check, so the page has to hold results before it
   * shows this.
   */
  @Input({ required: true }) results!: ResultSummaryData;
}
