import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { QuestionField } from '../../core/models/question-field';
import { SelectOption } from '../../core/models/select-option';
import { ClincalService } from '../../core/services/clincal.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireService } from '../questionnaire.service';

const { MeasurementMetric, WeightMetric } = AppConstants;

/** The two measures: where the session keeps the unit, which units there are, and what `ClincalService` knows of them. */
const MEASURES = {
  height: {
    metric: 'MeasurementMetric',
    metrics: [new SelectOption('CM', MeasurementMetric.CM), new SelectOption('FEET', MeasurementMetric.FOOT)],
    ...({ options: 'getHeightOptions', unit: 'getUnitOfMeasureHeight', nearest: 'parseHeight' } as const),
  },
  weight: {
    metric: 'WeightMetric',
    metrics: [new SelectOption('KG', WeightMetric.KG), new SelectOption('LB', WeightMetric.POUND)],
    ...({ options: 'getWeightOptions', unit: 'getUnitOfMeasureWeight', nearest: 'parseWeight' } as const),
  },
} as const;

/** The person's height or weight, in the unit that they choose. */
@Component({
  selector: 'body-measure',
  template: `
    <vn-select
      [label]="question.Title"
      [placeholder]="'- ' + unit"
      [after]="' ' + unit"
      [options]="options"
      [(value)]="question.FieldValue"
      (picked)="answered.emit()"
    />
    <vn-choices label="Unit" [options]="measure.metrics" [value]="metric" (chosen)="onMetricChange($event)" />
  `,
  styles: ':host { display: grid; gap: var(--space-3); }',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class BodyMeasureComponent {
  private readonly QuestionnaireService = inject(QuestionnaireService);
  private readonly ClincalService = inject(ClincalService);

  @Input({ required: true }) question!: QuestionField;
  /** The person has picked from the list. */
  @Output() readonly answered = new EventEmitter<void>();

  protected get measure() {
    return MEASURES[this.question.Alias as keyof typeof MEASURES];
  }

  protected get metric(): number {
    return this.QuestionnaireService.Model[this.measure.metric];
  }

  protected get options(): SelectOption[] {
    return this.ClincalService[this.measure.options](this.metric);
  }

  protected get unit(): string {
    return this.ClincalService[this.measure.unit](this.metric);
  }

  /** Shows the answer in the other unit, as near as that one's list comes to it. */
  onMetricChange({ Value }: SelectOption): void {
    this.QuestionnaireService.Model[this.measure.metric] = Number(Value);
    const { question } = this;
    if (question.FieldValue) question.FieldValue = this.ClincalService[this.measure.nearest](question.FieldValue, this.metric);
  }
}
