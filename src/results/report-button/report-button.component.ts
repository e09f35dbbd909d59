import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';

/** Opens the person's report, in the colour of a result; a spinner while the report's address is fetched. */
@Component({
  selector: 'report-button',
  template: `
    <!-- It stays while it waits, and keeps the focus. -->
    <button class="pill {{ band }}" type="button" [attr.aria-disabled]="loading" (click)="loading || opened.emit()">
      <ng-content />
    </button>
    @if (loading) {
      <div class="waiting" role="status"><span class="spinner"></span><span class="unseen">Loading your report</span></div>
    }
  `,
  styles: `
    :host { display: grid; }
    :host > * { grid-area: 1 / 1; }
    .waiting { place-self: center; color: var(--accent); }
    .pill { color: var(--on-ink); background: var(--ink); }
    .pill[aria-disabled='true'] { opacity: 0; }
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
