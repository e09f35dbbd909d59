import { from, model, number, text } from '../../core/models/model';
import { ServerRecord, toList, toNumber } from '../../core/models/record';

/** One bar; without a value it has no height. */
interface ComparisionBar {
  Label: string;
  Value: number | null;
}

const bars = (records: unknown): ComparisionBar[] =>
  toList<ServerRecord>(records).map(({ Label, Value }) => ({ Label: text(Label), Value: toNumber(Value) ?? null }));

/** The parts exactly as they stand between the commas. */
const parts = (value: unknown): string[] => (value ? text(value).split(',') : []);

/** A few figures side by side. */
export class ComparisionReportContentConfig extends model({
  Title: text,
  Description: text,
  Alias: text,
  Comparision: bars,
  /** The value at the top of the chart, never below the highest bar. */
  Ceiling: (value, { Comparision }) => Math.max(number(value), ...bars(Comparision).map(({ Value }) => Value ?? 0)),
  CeilingLabel: text,
}) {}

/** What the person puts before their sleep, and what after it. */
export class ComparisionListContentConfig extends model({
  Pros: text,
  Cons: text,
  ProsList: from('Pros', parts),
  ConsList: from('Cons', parts),
}) {}
