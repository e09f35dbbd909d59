import { ChangeDetectionStrategy, Component, DoCheck, inject, ViewChild } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { ContextService } from '../../core/services/context.service';
import { ResultsSummary } from '../../home/models/results-summary';
import { bandClass } from '../../results/bands';
import { ReportButtonComponent } from '../../results/report-button/report-button.component';
import { ResultsService } from '../../results/results.service';
import { blurPages, PanelOverlayComponent } from './panel-overlay.component';

/** Hands out the report after an assessment. */
@Component({
  selector: 'results-overlay',
  template: `
    @if (resultsSummary; as summary) {
      <panel-overlay label="Your sleep report" (dismiss)="onClickCloseResults()">
        <img class="report-picture panel-item" alt="" [src]="ResultsService.getReportPicture()" />
        <p class="panel-item">
          We’ve created your personal sleep report based on your responses. You’ll also find these results and
          recommendations in your inbox.
        </p>
        <report-button
          class="panel-item"
          [loading]="summary.LoadingReport"
          [band]="getScoreBand(summary)"
          (opened)="onClickReportDownload()"
        >
          View your results and recommendations
        </report-button>
      </panel-overlay>
    }
  `,
  styles: '.report-picture { height: min(180px, 28dvh); border-radius: var(--radius-s); }',
  imports: [PanelOverlayComponent, ReportButtonComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsOverlayComponent implements DoCheck {
  private readonly ContextService = inject(ContextService);
  protected readonly ResultsService = inject(ResultsService);

  @ViewChild(PanelOverlayComponent) private panel?: PanelOverlayComponent;

  resultsSummary: ResultsSummary | null = null;

  constructor() {
    this.ContextService.$resultsSummary.subscribe((summary) => this.onResultSummary(summary));
  }

  /** Whoever signs out takes their report along. */
  ngDoCheck(): void {
    if (!this.ContextService.isUserAuthenticated()) this.resultsSummary = null;
  }

  onResultSummary(summary: ResultsSummary | null | undefined): void {
    if (!summary) return;
    this.resultsSummary = summary;
    this.ContextService.setPanelMoving(true);
    blurPages(true);
    setTimeout(async () => {
      await this.panel?.open();
      this.ContextService.setPanelMoving(false);
    }, 1);
  }

  async onClickReportDownload(): Promise<void> {
    const summary = this.resultsSummary;
    if (summary) await this.ResultsService.openReport(summary, () => this.resultsSummary === summary);
  }

  async onClickCloseResults(): Promise<void> {
    await this.panel?.close();
    this.resultsSummary = null;
    this.ContextService.setPanelMoving(false);
  }

  getScoreBand(summary: ResultsSummary): string {
    return bandClass(AppConstants.ResultType.Risk, summary.SleepScoreResult) || 'acceptable';
  }
}
