import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { bandLabel, toneClass } from '../bands';
import { ResultCategory } from '../models/result-category';

/** Where a result lies between the best and the worst, and where it lay at the previous assessment. */
@Component({
  selector: 'result-gauge',
  templateUrl: './result-gauge.component.html',
  styleUrl: './result-gauge.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultGaugeComponent {
  @Input({ required: true }) category!: ResultCategory;

  /** The style class of each band, the best first. */
  protected get bands(): string[] {
    const { Tiers, Type } = this.category;
    return Tiers.map((_tier, index) => toneClass(Type, index + 1));
  }

  protected get band(): string {
    return toneClass(this.category.Type, this.category.Result);
  }

  protected get words(): string {
    const { Title, PercentageOld, Result, Tiers } = this.category;
    const before = PercentageOld === undefined ? '' : `Before: ${bandLabel(this.category, true)}. `;
    return `${Title}. ${before}Now: ${bandLabel(this.category)}, step ${Result} of ${Tiers.length}, where 1 is the best.`;
  }

  /** Where the gauge stood before; its present place where there is no earlier one. */
  protected get before(): number {
    return this.category.PercentageOld ?? this.category.Percentage ?? 0;
  }
}
