import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ResultItem } from '../../results/models/result-item';
import { SharedModule } from '../../shared/shared.module';
import { AuditPage } from './audit-page';

/** The report of an audit: what could be better. */
@Component({
  selector: 'audit-section',
  templateUrl: './audit-section.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AuditSectionComponent extends AuditPage {
  override onReady(): void {
    super.onReady();
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  getImagePathStyle(result: ResultItem): Record<string, string> {
    return this.getPictureStyle('thumbs', result);
  }

  onClickResult({ Alias }: ResultItem): void {
    this.onTransition(true, this.getRoute(Alias));
  }
}
