import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';

/** Names the next step of a plan while it opens; without one there is only a spinner. */
@Component({
  selector: 'next-up',
  template: `
    @if (title) {
      <section class="content-body one-thing" role="status">
        <img class="program-image content-body-item" alt="" [src]="icon" />
        <h1 class="content-body-item">Next up: {{ title }}</h1>
        <span class="spinner content-body-item"></span>
      </section>
    } @else {
      <div class="loader" role="status"><span class="spinner"></span><span class="unseen">One moment</span></div>
    }
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class NextUpComponent {
  @Input() title = '';
  /** The address of the picture above it. */
  @Input() icon = '';
}
