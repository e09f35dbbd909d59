import { listOf, model, number, text } from '../../core/models/model';
import { ResultItem } from '../../results/models/result-item';

/** What an audit of the person's habits or bedroom found. */
export class AuditContentConfig extends model({
  PQCID: number,
  Title: text,
  /** Names the audit in the addresses of its pages. */
  Alias: text,
  Results: listOf(ResultItem),
}) {
  /** What could be better. */
  get Improvement(): ResultItem[] {
    return this.Results.filter(({ Result }) => Result === 2);
  }
}
