import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { GoalLogEntry } from '../models/goal-log-entry';

/** As many days as the sky has room for. */
const MONTH = 31;

/** The last month of a goal as a sky: a full moon for every day on which it was achieved. The rows below say it in words. */
@Component({
  selector: 'goal-nights',
  template: `
    @for (day of days; track day.Count) {
      <i
        [class.achieved]="day.OutcomeLogged && day.Outcome === 1"
        [class.missed]="day.OutcomeLogged && day.Outcome !== 1"
        [class.today]="day.Today"
        [style.--delay]="$index * 25 + 'ms'"
      ></i>
    }
  `,
  styleUrl: './goal-nights.component.css',
  host: { 'aria-hidden': 'true' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class GoalNightsComponent {
  protected days: GoalLogEntry[] = [];

  /** The latest day first, as the page lists them. */
  @Input({ required: true }) set goals(goals: GoalLogEntry[]) {
    this.days = goals.slice(0, MONTH).reverse();
  }
}
