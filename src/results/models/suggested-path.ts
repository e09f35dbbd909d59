import { ServerRecord, toColour, toText, toTint } from '../../core/models/record';

/** A course of the learning library, as a recommendation or in a list. */
export class SuggestedPath {
  Title = '';
  Description = '';
  /** The slug that library routes and thumbnail names are built from. */
  Path = '';
  Category = '';
  Reason = '';
  EstimatedDuration = '';
  /** 0 started, 2 completed, anything else not started. */
  Status = 0;
  /** The share id of the lesson on its outside host. */
  PathShare = '';
  Enabled = false;
  MediaPlacement = '';
  MediaBGColor = '';
  MediaBGSecondaryColor = '';

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.Path = toText(record['Path']);
    this.Category = toText(record['Category']);
    this.Reason = toText(record['Reason']);
    this.EstimatedDuration = toText(record['EstimatedDuration']);
    this.Status = record['Status'];
    this.PathShare = toText(record['PathShare']);
    this.Enabled = Boolean(record['Enabled']);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
  }
}
