import { ChangeDetectionStrategy, Component, OnDestroy } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ProgramCoachPage } from './program-coach-page';

/** Asks after the fifth question whether the person wants the others, too. Next and back are away until they say so. */
@Component({
  selector: 'program-coach-full-questions-continue',
  template: `
    @if (isReady()) {
      <section class="content-body one-thing">
        <vn-icon class="program-image content-body-item" name="pain-somewhat.svg" />
        <h1 class="content-body-item">How are you going so far?</h1>
        <button class="pill quiet content-body-item" type="button" (click)="onClickContinue(false)">I'm done for now</button>
        <button class="pill primary content-body-item" type="button" (click)="onClickContinue(true)">Ask me some more</button>
      </section>
    }
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramCoachFullQuestionsContinueComponent extends ProgramCoachPage implements OnDestroy {
  override onReady(): void {
    super.onReady();
    this.ProgramService.removeBackStep();
    this.ProgramService.removeNextStep();
    this.ContextService.disableNavigation(true);
    this.onAnimationIntro();
  }

  /** A notification or a link may take the person away without an answer. */
  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ContextService.disableNavigation(false);
  }

  onClickContinue(isFull: boolean): void {
    this.ContextService.disableNavigation(false);
    if (!isFull) return this.navigate(this.getRoute('session/end'));
    this.ProgramCoach!.FullCoach = true;
    const next = this.ProgramCoachService.getNextStep();
    // A session that was loaded anew begins again.
    if (next) this.navigate(this.getRoute(next.Alias));
    else this.openFirstStep();
  }
}
