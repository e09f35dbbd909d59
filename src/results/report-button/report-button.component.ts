import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';

/** Opens the person's report, in the colour of a result; a spinner while the report's address is fetched. */
@Component({
  selector: 'report-button',
  template: `
    @if (loading) {
      <div class="waiting" role="status"><span class="spinner"></span><span class="unseen">Loading your report</span></div>
    } @else {
      <button class="pill {{ band }}" type="button" (click)="opened.emit()"><ng-content /></button>
    }
  `,
  styles: `
    .waiting { display: grid; place-items: center; min-height: 52px; color: var(--accent); }
    .pill { width: 100%; color: var(--on-ink); background: var(--ink); }
    .acceptable { background: var(--acceptable); }
    .borderline { color: var(--on-white); background: #f0b45f; }
    .high { background: var(--high); }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ReportButtonComponent {
  @Input() loading = false;
  /** The style class of a result's band. */
  @Input() band = '';
  @Output() readonly opened = new EventEmitter<void>();
}
