import { ServerRecord, toNumber } from '../../core/models/record';
import { ResultItem } from './result-item';

/** One band of a category's gauge. */
class ResultTier {
  /** The number of whole scores in the band. */
  readonly Range: number;

  constructor(
    readonly Result: number,
    readonly LowRange: number,
    readonly HighRange: number,
    readonly Segement: number,
  ) {
    this.Range = HighRange - LowRange + 1;
  }
}

/** One category of an assessment: its score, its band, and where both lie on the gauge. The right end is the worse. */
export class ResultCategory {
  Tiers: ResultTier[] = [];
  ShowDetailedReport = false;
  Detail: ResultItem | null = null;
  Score?: number;
  Result?: number;
  ScoreOld?: number;
  ResultOld?: number;
  Total?: number;
  /** The width of one band, in percent of the gauge. */
  Segment?: number;
  Percentage?: number;
  PercentageOld?: number;
  /** How far the gauge fell since the previous assessment; above 0 is an improvement. */
  ChangeRate?: number;
  /** 3 improved, 2 unchanged, 1 worse. */
  ChangeResult?: number;

  constructor(
    readonly Id: string,
    readonly Type: number,
    readonly Title: string,
  ) {}

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Score = toNumber(record['Score']);
    this.Result = toNumber(record['Result']);
    this.ScoreOld = toNumber(record['ScoreOld']);
    if (this.ScoreOld !== undefined) this.ResultOld = toNumber(record['ResultOld']);
    this.Total = toNumber(record['Total']);
    if (record['Detail']) {
      this.Detail = new ResultItem();
      this.Detail.populate(record['Detail']);
      this.Detail.Score = this.Score;
    }
    if (record['Tiers']) this.populateGauge(record['Tiers']);
  }

  /** Where a score in a band lies on the gauge, from 0 to 100. Band k takes the k-th span, whatever the order of the tiers. */
  calculatePercentage(score: number | undefined, band: number | undefined): number {
    const tier = this.Tiers.find((each) => Number(each.Result) === band);
    if (!tier || score === undefined || band === undefined) return 0;
    const segment = this.Segment ?? 0;
    const position = segment * (band - 1) + (segment * (score - tier.LowRange + 1)) / tier.Range;
    return Math.max(0, Math.min(position, segment * band, 100));
  }

  private populateGauge(tiers: ServerRecord[]): void {
    const segment = tiers.length ? 100 / tiers.length : 0;
    this.Segment = segment;
    this.Tiers = tiers.map(
      (tier) => new ResultTier(tier['Result'], Number(tier['LowRange']), Number(tier['HighRange']), segment),
    );
    this.Percentage = this.calculatePercentage(this.Score, this.Result);
    if (this.ScoreOld === undefined) return;
    this.PercentageOld = this.calculatePercentage(this.ScoreOld, this.ResultOld);
    this.ChangeRate = Math.round(this.PercentageOld - this.Percentage);
    this.ChangeResult = 2 + Math.sign(this.ChangeRate);
  }
}
