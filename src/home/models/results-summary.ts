import { model, number } from '../../core/models/model';

/** The sleep score and its band, shown over the page after an assessment. */
export class ResultsSummary extends model({
  SleepScore: number,
  /** The band, a value of `ResultTypes`. */
  SleepScoreResult: number,
}) {
  /** Set by whoever shows the summary while the address of the report is fetched. */
  LoadingReport = false;
  ReportUrl = '';
}
