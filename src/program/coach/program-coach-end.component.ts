import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ProgramCoachPage } from './program-coach-page';

/** Ends a session with the concern that it was about. */
@Component({
  selector: 'program-coach-end',
  template: `
    @if (isReady() && ProgramCoach; as coach) {
      <section class="content-body one-thing">
        <vn-icon class="program-image content-body-item" name="bother.svg" />
        <h1 class="content-body-item">Your concern was...</h1>
        <h2 class="content-body-item">{{ coach.Context }}</h2>
      </section>
    }
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramCoachEndComponent extends ProgramCoachPage {
  override onReady(): void {
    super.onReady();
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  override onBackStep(): void {
    this.openFirstStep();
  }
}
