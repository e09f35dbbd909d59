import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { SharedBasics } from '../shared/shared-basics';

/** What something earns, and whether it has been earned: `<points-badge [points]="item.TotalPoints" [complete]="item.StatusComplete" />` */
@Component({
  selector: 'points-badge',
  template: `
    @if (complete) {
      <vn-icon name="answer-tick.svg" /><span class="unseen">Done,</span>
    } @else {
      <img width="20" height="20" alt="" [src]="'point.svg' | getAsset: 'platform'" />
    }
    {{ points }}<span class="unseen"> points</span>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 5px;
      padding: 3px 10px 3px 4px;
      border-radius: var(--radius-pill);
      font-size: var(--text-s);
      font-weight: 800;
      color: var(--ink);
      background: var(--card);
    }
    :host(.complete) { color: var(--acceptable-text); background: var(--acceptable-tint); }
    .glyph { width: 18px; height: 18px; margin-left: 2px; }
  `,
  host: { '[class.complete]': 'complete' },
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PointsBadgeComponent {
  @Input({ required: true }) points = 0;
  @Input() complete = false;
}
