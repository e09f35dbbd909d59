import { ServerRecord, toColour, toNumber, toText, toTint } from '../../core/models/record';

/** A program that a track offers. */
export class DirectorTrackItem {
  PID = 0;
  Title = '';
  Description = '';
  Caption = '';
  /** The slug of the program. */
  Alias = '';
  MediaPlacement = '';
  MediaBGColor = '';
  MediaBGSecondaryColor = '';

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.PID = toNumber(record['PID'], 0);
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.Caption = toText(record['Caption']);
    this.Alias = toText(record['Alias']);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
  }
}
