import { ServerRecord, toFlag, toNumber, toText } from '../../core/models/record';

/** A status that a person can record for a track: done, later, not proceeding and the like. */
export class DirectorTrackOption {
  PDTOID = 0;
  Title = '';
  /** The wording once this option is the recorded one. */
  TitleStatus = '';
  /** What the option amounts to: "complete", "partial-complete", "later" or a look of its own. */
  MediaClass = '';
  SimpleLabel = '';
  /** The status that is sent and kept. */
  Value = 0;
  /** Recorded by the primary button of a track that leads outside the app. */
  PrimaryAction = false;
  ConfirmAction = false;
  /** Offered as a button. */
  DisplayOption = false;
  TrackActive = false;

  populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    this.PDTOID = toNumber(record['PDTOID'], 0);
    this.Title = toText(record['Title']);
    this.TitleStatus = toText(record['TitleStatus']);
    this.MediaClass = toText(record['MediaClass']);
    this.SimpleLabel = toText(record['SimpleLabel']);
    this.Value = toNumber(record['Value'], 0);
    this.PrimaryAction = toFlag(record['PrimaryAction']);
    this.ConfirmAction = toFlag(record['ConfirmAction']);
    this.DisplayOption = toFlag(record['DisplayOption']);
    this.TrackActive = toFlag(record['TrackActive']);
  }
}
