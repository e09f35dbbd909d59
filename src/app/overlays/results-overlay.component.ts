import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { ResultsSummary } from '../../home/models/results-summary';
import { ResultsService } from '../../results/results.service';
import { blurPages, PanelOverlayComponent } from './panel-overlay.component';

/** Hands out the report after an assessment. */
@Component({
  selector: 'results-overlay',
  template: `
    @if (resultsSummary; as summary) {
      <panel-overlay label="Your sleep report" (dismiss)="onClickCloseResults()">
        <img class="report-picture panel-item" alt="" [src]="getReportPicture()" />
        <p class="panel-item">
          We’ve created your personal sleep report based on your responses. You’ll also find these results and
          recommendations in your inbox.
        </p>
        @if (summary.LoadingReport) {
          <div role="status"><span class="spinner"></span><span class="unseen">Loading your report</span></div>
        } @else {
          <button
            class="pill solid panel-item"
            type="button"
            [class]="getScoreBand(summary)"
            (click)="onClickReportDownload()"
          >
            View your results and recommendations
          </button>
        }
      </panel-overlay>
    }
  `,
  styles: `
    .report-picture { height: min(180px, 28dvh); border-radius: var(--radius-s); }
    .high { background: var(--high); }
    .borderline { background: var(--borderline); }
    .acceptable { background: var(--acceptable); }
  `,
  imports: [PanelOverlayComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsOverlayComponent {
  private readonly AssetService = inject(AssetService);
  private readonly ContextService = inject(ContextService);
  private readonly ResultsService = inject(ResultsService);

  @ViewChild(PanelOverlayComponent) private panel?: PanelOverlayComponent;

  resultsSummary: ResultsSummary | null = null;

  constructor() {
    this.ContextService.$resultsSummary.subscribe((summary) => this.onResultSummary(summary));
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

  onClickCloseResults(): void {
    this.resultsSummary = null;
    blurPages(false);
  }

  getReportPicture(): string {
    const woman = this.ContextService.user?.UserData?.Gender === 0;
    return this.AssetService.getAssetEx('chat/pdf', `velnora-report-${woman ? 'female' : 'male'}.jpg`);
  }

  getScoreBand(summary: ResultsSummary): string {
    return { 3: 'high', 2: 'borderline' }[summary.SleepScoreResult] ?? 'acceptable';
  }
}
