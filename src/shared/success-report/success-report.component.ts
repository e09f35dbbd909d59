import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContextService } from '../../core/services/context.service';

/** The app's good news above the page, as long as there is any. A tap puts it away. */
@Component({
  selector: 'success-report',
  templateUrl: './success-report.component.html',
  styleUrl: './success-report.component.css',
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SuccessReportComponent {
  private readonly ContextService = inject(ContextService);

  isSuccessReport(): boolean {
    return this.ContextService.SuccessReport !== '';
  }

  getSuccessMessage(): string {
    return this.ContextService.SuccessReport;
  }

  onSuccessError(): void {
    this.ContextService.SuccessReport = '';
  }
}
