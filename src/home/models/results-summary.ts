import { ServerRecord, toNumber } from '../../core/models/record';

/** The sleep score and its band, shown over the page after an assessment. */
export class ResultsSummary {
  /** Set by whoever shows the summary while the address of the report is fetched. */
  LoadingReport = false;
  SleepScore = 0;
  /** The band, a value of `ResultTypes`. */
  SleepScoreResult = 0;
  ReportUrl = '';

  populate(record: ServerRecord): void {
    this.SleepScore = toNumber(record['SleepScore'], 0);
    this.SleepScoreResult = toNumber(record['SleepScoreResult'], 0);
  }
}
