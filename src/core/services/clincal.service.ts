import { Injectable } from '@angular/core';
import { AppConstants } from '../constants/app-constants';
import { SelectOption } from '../models/select-option';

const { MeasurementMetric, WeightMetric } = AppConstants;

/** Heights and weights to choose from. Their values are centimetres and kilograms, whatever the labels show. */
@Injectable({ providedIn: 'root' })
export class ClincalService {
  readonly HeightOptions = options(90, 275, (height) => new SelectOption(String(height), height));
  /** From 2'11" to 9'0". */
  readonly HeightFootOptions = options(35, 108, (inches) => {
    const label = `${Math.floor(inches / 12)}'${inches % 12}"`;
    return new SelectOption(label, Math.round(inches * 254) / 100);
  });
  readonly WeightOptions = options(30, 449, (weight) => new SelectOption(String(weight), weight));
  readonly WeightPoundOptions = options(65, 989, (pounds) => new SelectOption(String(pounds), pounds * 0.453592));

  /** The body-mass index. */
  calculateBMI(height: number, weight: number): number {
    return Number(weight) / (Number(height) / 100) ** 2;
  }

  getHeightOptions(metric: number): SelectOption[] {
    return metric === MeasurementMetric.FOOT ? this.HeightFootOptions : this.HeightOptions;
  }

  getWeightOptions(metric: number): SelectOption[] {
    return metric === WeightMetric.POUND ? this.WeightPoundOptions : this.WeightOptions;
  }

  getUnitOfMeasureHeight(metric: number): string {
    return metric === MeasurementMetric.FOOT ? 'ft' : 'cm';
  }

  getUnitOfMeasureWeight(metric: number): string {
    return metric === WeightMetric.POUND ? 'lb' : 'kg';
  }

  /** The height on offer that is nearest to a given one. */
  parseHeight(height: number, metric: number): number {
    return nearest(this.getHeightOptions(metric), Number(height));
  }

  /** The weight on offer that is nearest to a given one. */
  parseWeight(weight: number, metric: number): number {
    return nearest(this.getWeightOptions(metric), Number(weight));
  }
}

function options(from: number, to: number, make: (value: number) => SelectOption): SelectOption[] {
  return Array.from({ length: to - from + 1 }, (_, index) => make(from + index));
}

/** Of two that are equally near the first; the very first for what is no number. */
function nearest(list: SelectOption[], measure: number): number {
  const values = list.map((option) => Number(option.Value));
  return values.reduce((best, value) => (Math.abs(value - measure) < Math.abs(best - measure) ? value : best));
}
