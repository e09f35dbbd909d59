import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ReportButtonComponent } from '../report-button/report-button.component';
import { ResultsPageBase } from '../results-page-base';
import { ResultsUnavailableComponent } from '../results-unavailable/results-unavailable.component';
import { ScoreRingComponent } from '../score-ring/score-ring.component';
import { SleepTimeComponent } from '../sleep-time/sleep-time.component';
import { SwipeHintComponent } from '../swipe-hint/swipe-hint.component';

/** The results of the closing questionnaire, on the way to what has changed. */
@Component({
  selector: 'results-post',
  templateUrl: './results-post.component.html',
  styleUrl: '../results-report/results-report.component.css',
  imports: [
    SharedModule,
    ReportButtonComponent,
    ResultsUnavailableComponent,
    ScoreRingComponent,
    SleepTimeComponent,
    SwipeHintComponent,
  ],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsPostComponent extends ResultsPageBase {
  override isReadOnly(): boolean {
    return true;
  }

  /** The page stands alone between two steps, so that only they lead on. */
  override isResultsFirstTime(): boolean {
    return true;
  }

  override onNextSteps(): void {
    this.onClickRetakeQuestionnaire();
  }

  override onClickRetakeQuestionnaire(): void {
    if (!this.isNavigationDisabled()) this.onTransition(true, 'results-change/overview');
  }

  override onSwipeRight(): void {
    if (!this.isNavigationDisabled()) this.onTransition(false, this.ContextService.getBackRoute('results-post-intro'));
  }
}
