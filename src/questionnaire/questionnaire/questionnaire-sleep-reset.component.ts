/*
 * Shows the closing questionnaire as a single frame that holds the current section and a progress
 * bar, once `bReady` is set. The frame's back and next events go to inherited handlers, and a
 * waiting text covers the time in which results are requested. What this class adds to the base
 * page is its questionnaire type and where a successful submission leads.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireFrameComponent } from '../questionnaire-frame/questionnaire-frame.component';
import { QuestionnairePageBase } from '../questionnaire-page-base';
import { QuestionnaireSectionComponent } from '../questionnaire-section/questionnaire-section.component';

/** The sleep test that closes the sleep reset, with what the person thinks of it. */
@Component({
  selector: 'questionnaire-sleep-reset',
  template: `
    @if (bReady) {
      <questionnaire-frame
        header="Questionnaire"
        [scene]="getState()"
        [slides]="false"
        [next]="getNextLabel()"
        [waiting]="isResultsRequested() ? 'Getting your results' : ''"
        (goBack)="onBackButton()"
        (goOn)="onRequestNextQuestion()"
      >
        <questionnaire-section />
        <div between class="progress" role="progressbar" aria-label="Progress" [attr.aria-valuenow]="getPartDone() | number: '1.0-0'">
          <i [style]="getQuestionnaireProgress()"></i>
        </div>
      </questionnaire-frame>
    }
  `,
  styles: '.progress { flex: 1; }',
  imports: [SharedModule, QuestionnaireFrameComponent, QuestionnaireSectionComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireSleepResetComponent extends QuestionnairePageBase {
  /**
   * Set after the base constructor has run, so code in that constructor can't read this value yet.
   */
  protected override readonly QuestionnaireType = AppConstants.Questionnaires.SleepReset;

  /** Leads to the results that are compared with the first ones. */
  override handleSubmitSuccess(): void {
    // There is no call to `super`, so this replaces the inherited ending entirely.
    this.onTransition(true, 'results-post-intro');
  }
}
