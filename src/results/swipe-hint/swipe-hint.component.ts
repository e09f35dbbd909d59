import { ChangeDetectionStrategy, Component } from '@angular/core';
import { VnIconComponent } from '../../shared/icon/vn-icon.component';

/** Says that a swipe leads on. A tap does so too, for people who can't swipe: `<swipe-hint (click)="…">Swipe next</swipe-hint>` */
@Component({
  selector: 'swipe-hint',
  template: `
    <button type="button">
      <vn-icon name="swipe.svg" />
      <b><ng-content /></b>
    </button>
  `,
  styles: `
    :host { display: grid; justify-items: center; }
    button { display: inline-flex; align-items: center; gap: var(--space-2); min-height: 52px; padding: 0 var(--space-4); border-radius: var(--radius-pill); }
    .glyph { animation: beckon 2.4s 1.5s ease-in-out 3; }
    @keyframes beckon { 40% { translate: -10px 0; } 70% { translate: 0; } }
  `,
  imports: [VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SwipeHintComponent {}
