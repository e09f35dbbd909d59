import { flag, model, number, text } from '../../core/models/model';

/** A status that a person can record for a track: done, later, not proceeding and the like. */
export class DirectorTrackOption extends model({
  PDTOID: number,
  Title: text,
  /** The wording once this option is the recorded one. */
  TitleStatus: text,
  /** What the option amounts to: "complete", "partial-complete", "later" or a look of its own. */
  MediaClass: text,
  SimpleLabel: text,
  /** The status that is sent and kept. */
  Value: number,
  /** Recorded by the primary button of a track that leads outside the app. */
  PrimaryAction: flag,
  ConfirmAction: flag,
  /** Offered as a button. */
  DisplayOption: flag,
  TrackActive: flag,
}) {}
