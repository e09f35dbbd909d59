import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ScoreRingComponent } from '../../results/score-ring/score-ring.component';
import { SharedModule } from '../../shared/shared.module';
import { QuizResultContentConfig } from '../models/quiz';
import { ProgramContentPageBase } from '../program-content-page-base';

/** Says how a quiz went, and what the score means. */
@Component({
  selector: 'program-quiz-result',
  template: `
    @if (isReady() && ProgramQuizResult; as result) {
      @let detail = result.ResultDetail;
      <section class="content-body one-thing">
        <score-ring
          class="card progress-radial-wrapper content-body-item {{ detail?.ResultClass }}"
          icon="questionnaire-results.svg"
          label="Your score"
          caption="Your Score"
          [score]="result.Score"
          [figure]="result.Correct"
          [unit]="' / ' + result.Total"
        />
        @if (detail) {
          <h1 class="content-body-item">{{ detail.SectionTitle }}</h1>
          <p class="content-body-item">{{ detail.Description }}</p>
        }
      </section>
    }
  `,
  styles: 'score-ring { padding: var(--space-5); }',
  imports: [SharedModule, ScoreRingComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramQuizResultComponent extends ProgramContentPageBase {
  ProgramQuizResult: QuizResultContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramQuizResult = this.content.ConfigData;
    this.offerNext('Next');
    this.onAnimationIntro();
  }
}
