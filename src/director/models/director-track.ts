import { colour, flag, from, listOf, model, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';
import { DirectorId, TrackId } from './director-ids';
import { DirectorTrackItem } from './director-track-item';
import { DirectorTrackOption } from './director-track-option';
import { DirectorTrackStep } from './director-track-step';

/** One way of acting on a concern: a screening, a visit to a doctor, a course, a partner's service. */
export class DirectorTrack extends model({
  /** Spelled `PDTID` in records and requests. */
  PTDID: from('PDTID', (id): TrackId => number(id)),
  PDID: (id): DirectorId => number(id),
  Title: text,
  Description: text,
  LongDescription: text,
  Alias: text,
  /** The `Value` of the option that the person recorded last. */
  Status: number,
  ActionConfirmed: flag,
  /** A route of the app, or an outside address when `External` is set. */
  ActionURL: text,
  ActionLabel: text,
  MediaName: text,
  MediaType: number,
  MediaPlacement: text,
  MediaBGColor: colour,
  Disclaimer: text,
  TrackViewClass: text,
  External: flag,
  DirectorAlias: from('Director', text),
  Items: listOf(DirectorTrackItem),
  Steps: listOf(DirectorTrackStep),
  Options: listOf(DirectorTrackOption),
}) {
  SelectedOption: DirectorTrackOption | null = null;
  StatusComplete = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.SelectedOption = this.Options.filter((option) => option.Value === this.Status).at(-1) ?? null;
  }
}
