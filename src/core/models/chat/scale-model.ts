import { ServerRecord, toNumber, toText } from '../record';

/** The scale of a slider question. */
export class ScaleModel {
  LowScale = 0;
  LowScaleLabel = '';
  /** The class of the icon at the low end. */
  LowScaleClass = '';
  HighScale = 0;
  HighScaleLabel = '';
  HighScaleClass = '';
  MidScaleLabel = '';
  StepValue = 0;
  /** The tick marks. */
  MetricRanges: number[] = [];

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.LowScale = toNumber(record['LowScale']) ?? 0;
    this.HighScale = toNumber(record['HighScale']) ?? 0;
    this.StepValue = toNumber(record['StepValue']) ?? 0;
    this.LowScaleLabel = toText(record['LowScaleLabel']);
    this.LowScaleClass = toText(record['LowScaleClass']);
    this.HighScaleLabel = toText(record['HighScaleLabel']);
    this.HighScaleClass = toText(record['HighScaleClass']);
    this.generateMetricRange();
  }

  /** Adds a tick mark for every whole number of the scale but the last. */
  generateMetricRange(): void {
    for (let mark = this.LowScale; mark < this.HighScale; mark++) this.MetricRanges.push(mark);
  }
}

/** A scale from 0 in steps of 1, with a tick mark for every whole number but the last, unless something else is said. */
export function createScale(scale: Partial<ScaleModel> = {}): ScaleModel {
  const model = Object.assign(new ScaleModel(), { StepValue: 1 }, scale);
  if (!model.MetricRanges.length) model.generateMetricRange();
  return model;
}
