import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { VnIconComponent } from '../../shared/icon/vn-icon.component';

/** The packaged picture of each result category. */
const PICTURES: Record<string, string> = {
  sleep: 'time-asleep',
  sleepEfficiency: 'in-bed',
  sleepApnoea: 'high-risk-sleep-apnoea',
  insomnia: 'high-risk-insomnia',
  sad: 'bother',
  anxiety: 'worry',
  depression: 'depressed',
  phq4: 'mental-health',
  rls: 'restless-legs',
  shiftWork: 'shift-worker',
  habits: 'coffee',
  environment: 'bedroom',
  preseentism: 'work-life',
  children: 'children',
};

/** The picture of a result category, by its slug. */
@Component({
  selector: 'result-icon',
  template: `<vn-icon [name]="picture" />`,
  styles: `
    :host { display: grid; place-items: center; flex: none; width: 48px; height: 48px; border-radius: 50%; color: var(--accent); background: var(--accent-tint); }
    :host(.big) { width: 88px; height: 88px; }
    :host(.big) .glyph { width: 44px; height: 44px; }
  `,
  imports: [VnIconComponent],
  host: { '[class]': '"checkin-icon-results " + category', 'aria-hidden': 'true' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultIconComponent {
  @Input({ required: true }) category = '';

  protected get picture(): string {
    return `${PICTURES[this.category] ?? 'questionnaire-results'}.svg`;
  }
}
