import { AppConstants } from '../core/constants/app-constants';
import { ResultCategory } from './models/result-category';

const { ResultType: Scale } = AppConstants;

/** The style class of each band of a scale, from the best band to the worst. */
const CLASSES: Record<number, string[]> = {
  [Scale.Risk]: ['acceptable', 'borderline', 'high'],
  [Scale.Scale]: ['acceptable', 'borderline', 'high'],
  [Scale.Insomnia]: ['acceptable', 'borderline', 'high', 'high', 'high'],
  [Scale.Sleep]: ['acceptable', 'borderline', 'moderate', 'high', 'very-high'],
  // The scoring knows a third band here, which is as bad as the second.
  [Scale.MentalHealth]: ['acceptable', 'high', 'high'],
  [Scale.Distress]: ['acceptable', 'borderline', 'moderate', 'high'],
};

/** What each band of a scale is called. A value that the scale doesn't know reads as the best band. */
const LABELS: Record<number, string[]> = {
  [Scale.Risk]: ['Acceptable', 'Borderline', 'High risk'],
  [Scale.Insomnia]: ['Normal', 'Borderline', 'Mild', 'Moderate', 'Severe'],
  [Scale.Sleep]: ['More than 7 hours', '5-7 hours', '3.5-5 hours', '1.5-3.5 hours', 'Less than 1.5 hours'],
  [Scale.MentalHealth]: ['Normal', 'At risk', 'At risk'],
  [Scale.Distress]: ['Normal', 'Mild', 'Moderate', 'Severe'],
  [Scale.Children]: ['Little Disruption', 'High Disruption', 'High Disruption'],
};

/** The style class of a band, or "" where the scale has none for it. */
export function bandClass(scale: number, value: number | undefined): string {
  return CLASSES[scale]?.[(value ?? 0) - 1] ?? '';
}

/** The class of a band with "mild" for the first of insomnia's three high ones, which isn't as red as the severe one. */
export function toneClass(scale: number, value: number | undefined): string {
  return bandClass(scale, value) + (scale === Scale.Insomnia && value === 3 ? ' mild' : '');
}

/** The band of a category in words: the present one, or the one of the previous assessment. */
export function bandLabel({ Type, Result, ResultOld }: ResultCategory, old = false): string {
  const labels = LABELS[Type] ?? [''];
  return labels[((old ? ResultOld : Result) ?? 1) - 1] ?? labels[0];
}
