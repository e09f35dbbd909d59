import { flag, model, text } from '../../core/models/model';

/** One suggested action under a result: a row that opens, with a button. */
export class ResultLink extends model({
  Title: text,
  /** A route of the app, or an outside address when `ExternalLink` is set. Without one the row has no button. */
  Alias: text,
  Description: text,
  Enabled: Boolean,
  ButtonLabel: (label, { Title }) => text(label) || text(Title),
  ExternalLink: flag,
  /** The analytics event that using the action sends. */
  Track: text,
}) {
  override Enabled = true;
  DetailOpen = false;
}
