import { ServerRecord, toColour, toFlag, toModels, toNumber, toText } from '../../core/models/record';
import { DirectorId, TrackId } from './director-ids';
import { DirectorTrackItem } from './director-track-item';
import { DirectorTrackOption } from './director-track-option';
import { DirectorTrackStep } from './director-track-step';

/** One way of acting on a concern: a screening, a visit to a doctor, a course, a partner's service. */
export class DirectorTrack {
  /** Spelled `PDTID` in records and requests. */
  PTDID: TrackId = 0;
  PDID: DirectorId = 0;
  Title = '';
  Description = '';
  LongDescription = '';
  Alias = '';
  /** The `Value` of the option that the person recorded last. */
  Status = 0;
  ActionConfirmed = false;
  /** A route of the app, or an outside address when `External` is set. */
  ActionURL = '';
  ActionLabel = '';
  MediaName = '';
  MediaType = 0;
  MediaPlacement = '';
  MediaBGColor = '';
  Disclaimer = '';
  TrackViewClass = '';
  External = false;
  DirectorAlias = '';
  Items: DirectorTrackItem[] = [];
  Steps: DirectorTrackStep[] = [];
  Options: DirectorTrackOption[] = [];
  SelectedOption: DirectorTrackOption | null = null;
  StatusComplete = false;

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.PTDID = toNumber(record['PDTID'], 0);
    this.PDID = toNumber(record['PDID'], 0);
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.LongDescription = toText(record['LongDescription']);
    this.Alias = toText(record['Alias']);
    this.Status = toNumber(record['Status'], 0);
    this.ActionConfirmed = toFlag(record['ActionConfirmed']);
    this.ActionURL = toText(record['ActionURL']);
    this.ActionLabel = toText(record['ActionLabel']);
    this.MediaName = toText(record['MediaName']);
    this.MediaType = toNumber(record['MediaType'], 0);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.Disclaimer = toText(record['Disclaimer']);
    this.TrackViewClass = toText(record['TrackViewClass']);
    this.External = toFlag(record['External']);
    this.DirectorAlias = toText(record['Director']);
    this.Items = toModels(record['Items'], DirectorTrackItem);
    this.Steps = toModels(record['Steps'], DirectorTrackStep);
    this.Options = toModels(record['Options'], DirectorTrackOption);
    this.SelectedOption = this.Options.filter((option) => option.Value === this.Status).at(-1) ?? null;
  }
}
