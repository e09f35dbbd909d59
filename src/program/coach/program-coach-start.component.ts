import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramCoachPage } from './program-coach-page';

/** Leads to the first step of a session. */
@Component({ selector: 'program-coach-start', template: '', changeDetection: ChangeDetectionStrategy.Eager })
export class ProgramCoachStartComponent extends ProgramCoachPage {
  override onReady(): void {
    super.onReady();
    this.offerNext('Next');
    this.onNextStep();
  }

  override onNextStep(): void {
    this.openFirstStep();
  }
}
