import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../../shared/shared.module';
import { ComparisionReportContentConfig } from '../../models/comparisons';
import { ProgramContentPageBase } from '../../program-content-page-base';
import { BarChartComponent } from '../bar-chart/bar-chart.component';

/** A few figures side by side, and what they mean. */
@Component({
  selector: 'program-comparision-report',
  template: `
    @if (isReady() && ProgramComparisionReport; as report) {
      <section class="content-body">
        <bar-chart
          class="content-body-item"
          kind="comparison"
          [label]="report.Title"
          [bars]="report.Comparision"
          [ceiling]="report.Ceiling"
          [line]="report.Ceiling"
          [lineLabel]="report.CeilingLabel"
        />
        <h1 class="content-body-item">{{ report.Title }}</h1>
        <p class="content-body-item">{{ report.Description }}</p>
      </section>
    }
  `,
  styles: 'bar-chart { --height: 260px; margin-top: var(--space-5); }',
  imports: [SharedModule, BarChartComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramComparisionReportComponent extends ProgramContentPageBase {
  ProgramComparisionReport: ComparisionReportContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.ProgramComparisionReport = this.content.ConfigData;
    this.offerNext('Next');
    this.onAnimationIntro();
  }
}
