import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ReportButtonComponent } from '../report-button/report-button.component';
import { ResultsPageBase } from '../results-page-base';
import { ResultsUnavailableComponent } from '../results-unavailable/results-unavailable.component';
import { ScoreRingComponent } from '../score-ring/score-ring.component';
import { SleepTimeComponent } from '../sleep-time/sleep-time.component';

/** What the person does well, and finds hard, in short texts. */
interface ResultSummary {
  Good: string[];
  Bad: string[];
}

/** The assessment on one page: the score, what goes well, what doesn't, and the way to the full report. */
@Component({
  selector: 'results-report',
  templateUrl: './results-report.component.html',
  styleUrl: './results-report.component.css',
  imports: [SharedModule, ReportButtonComponent, ResultsUnavailableComponent, ScoreRingComponent, SleepTimeComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsReportComponent extends ResultsPageBase {
  loadingSummary = true;
  summary: ResultSummary | null = null;
  override loadingReport = true;

  override RedirectUnauthenticatedUser(): void {
    this.navigate('platform');
  }

  override getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  override onBackButton(): void {
    this.onTransition(false, 'results/first-time');
  }

  protected override enter(): void {
    super.enter();
    void this.loadSummary();
    void this.loadReport();
  }

  private async loadSummary(): Promise<void> {
    const reply = await this.whileOpen(this.ResultsService.getResultSummary());
    this.loadingSummary = false;
    if (reply.Succeeded) this.summary = reply.Data;
    else this.ContextService.ErrorReport = 'An error occurred while fetching your result summary';
  }
}
