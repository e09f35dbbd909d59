import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramContentPageBase } from './program-content-page-base';

/** Stands in for a content whose page is still being made. Next leads past it. */
@Component({
  selector: 'program-placeholder-page',
  template: `
    @if (isReady()) {
      <section class="content-body one-thing" data-placeholder>
        <h1 class="content-body-item">This page is still on its way</h1>
        <p class="content-body-item">We're taking the time to get it right. There's nothing you need to do here.</p>
      </section>
    }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlaceholderPage extends ProgramContentPageBase {
  override onReady(): void {
    super.onReady();
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.isReady();
  }
}
