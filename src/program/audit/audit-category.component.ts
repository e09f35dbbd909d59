import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ResultItem } from '../../results/models/result-item';
import { ResultLink } from '../../results/models/result-link';
import { SharedModule } from '../../shared/shared.module';
import { AuditPage } from './audit-page';

/** One finding of an audit, and what to do about it. */
@Component({
  selector: 'audit-category',
  templateUrl: './audit-category.component.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AuditCategoryComponent extends AuditPage {
  Result: ResultItem | null = null;

  override onReady(): void {
    super.onReady();
    this.Result = this.AuditService.getResultByAlias(this.route.snapshot.paramMap.get('categoryId') ?? '');
    if (!this.Result) return this.onBackStep();
    this.ProgramService.removeNextStep();
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return super.isContentReady() && this.Result !== null;
  }

  getImagePathStyle(result: ResultItem): Record<string, string> {
    return this.getPictureStyle('images', result);
  }

  isAccordionBodyOpen(option: ResultLink): boolean {
    return option.DetailOpen;
  }

  onClickToogleAccordion(option: ResultLink): void {
    option.DetailOpen = !option.DetailOpen;
  }

  /** Opens what the suggestion leads to; back leads here again. */
  onClickResultAction(option: ResultLink): void {
    if (!option.Enabled) return;
    this.setBackRoute();
    this.onTransition(true, option.Alias);
  }

  /** A finding has nothing after it. */
  override onNextStep(): void {}

  override onBackStep(): void {
    this.onTransition(false, this.getRoute());
  }
}
