import { ServerRecord, toFlag, toText } from '../../core/models/record';

/** One suggested action under a result: a row that opens, with a button. */
export class ResultLink {
  Title = '';
  /** A route of the app, or an outside address when `ExternalLink` is set. Without one the row has no button. */
  Alias = '';
  Description = '';
  DetailOpen = false;
  Enabled = true;
  ButtonLabel = '';
  ExternalLink = false;
  /** The analytics event that using the action sends. */
  Track = '';

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.Title = toText(record['Title']);
    this.Alias = toText(record['Alias']);
    this.Description = toText(record['Description']);
    this.Enabled = Boolean(record['Enabled']);
    this.ButtonLabel = toText(record['ButtonLabel']) || this.Title;
    this.ExternalLink = toFlag(record['ExternalLink']);
    this.Track = toText(record['Track']);
  }
}
