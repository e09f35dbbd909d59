import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { SharedBasics } from '../shared-basics';

/** Stands in a page until its content is there: `<page-state waiting="Loading your plan" [error]="LoadError" (retry)="load()" />` */
@Component({
  selector: 'page-state',
  template: `
    @if (error) {
      <section class="state card" role="alert">
        <img alt="" [src]="'error.svg' | getAsset: 'icons'" />
        <h2>Oh dear!</h2>
        <p>{{ error }}</p>
        <button class="pill solid small-pill" type="button" (click)="retry.emit()">Try again</button>
      </section>
    } @else {
      <div class="loader" role="status">
        <span class="spinner"></span><span class="unseen">{{ waiting }}</span>
      </div>
    }
  `,
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PageStateComponent {
  /** What is awaited, for people who don't see the spinner. */
  @Input() waiting = 'Loading';
  /** Why the content could not be had; "" while it may still come. */
  @Input() error = '';
  @Output() readonly retry = new EventEmitter<void>();
}
