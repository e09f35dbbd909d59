import { ServerRecord, toColour, toFlag, toModels, toNumber, toText, toTint } from '../../core/models/record';
import { DirectorId } from './director-ids';
import { DirectorTrack } from './director-track';
import { DirectorTrackOption } from './director-track-option';

/** One concern that the person's assessment found, with the ways of acting on it. */
export class Director {
  PDID: DirectorId = 0;
  Title = '';
  Description = '';
  Summary = '';
  Alias = '';
  Disclaimer = '';
  /** The risk in words; "Low risk" is shown without a mark. */
  RiskLevel = '';
  HighRisk = 0;
  UserGenerated = false;
  Tracks: DirectorTrack[] = [];
  Options: DirectorTrackOption[] = [];
  MediaName = '';
  MediaType = 0;
  MediaPlacement = '';
  MediaBGColor = '';
  MediaBGSecondaryColor = '';
  /** What came of the tracks so far: 0 nothing, 1 something, 2 done. */
  Status = 0;
  Value = 0;
  ValueLabel = '';

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.PDID = toNumber(record['PDID'], 0);
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.Summary = toText(record['Summary']);
    this.Alias = toText(record['Alias']);
    this.Disclaimer = toText(record['Disclaimer']);
    this.RiskLevel = toText(record['RiskLevel']);
    this.HighRisk = toNumber(record['HighRisk'], 0);
    this.UserGenerated = toFlag(record['UserGenerated']);
    this.Tracks = toModels(record['Tracks'], DirectorTrack);
    this.Options = toModels(record['Options'], DirectorTrackOption);
    this.MediaName = toText(record['MediaName']);
    this.MediaType = toNumber(record['MediaType'], 0);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
    this.Status = 0;
  }
}
