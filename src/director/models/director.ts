import { background, flag, listOf, model, number, text } from '../../core/models/model';
import { DirectorId } from './director-ids';
import { DirectorTrack } from './director-track';
import { DirectorTrackOption } from './director-track-option';

/** One concern that the person's assessment found, with the ways of acting on it. */
export class Director extends model({
  PDID: (id): DirectorId => number(id),
  Title: text,
  Description: text,
  Summary: text,
  Alias: text,
  Disclaimer: text,
  /** The risk in words; "Low risk" is shown without a mark. */
  RiskLevel: text,
  HighRisk: number,
  UserGenerated: flag,
  Tracks: listOf(DirectorTrack),
  Options: listOf(DirectorTrackOption),
  MediaName: text,
  MediaType: number,
  MediaPlacement: text,
  ...background,
}) {
  /** What came of the tracks so far: 0 nothing, 1 something, 2 done. */
  Status = 0;
  Value = 0;
  ValueLabel = '';

  /** The style class of its risk: only a high one is red. */
  get riskClass(): string {
    return { 'Low risk': 'acceptable', 'High risk': 'high' }[this.RiskLevel] ?? 'borderline';
  }
}
