import { background, flag, listOf, model, number, text } from '../../core/models/model';

/** One tile of a section. */
export class YouItem extends model({
  MinorTitle: text,
  Title: text,
  Description: text,
  /** Also names the tile's pictures. */
  Alias: text,
  /** A route of the app, or an outside address when `ExternalLink` is set. */
  URL: text,
  /** The layout, one of `HomePanelTypes`. */
  Type: number,
  /** One of `HomeItemStates`. */
  Status: number,
  MediaClass: text,
  MediaPlacement: text,
  ...background,
  MediaName: text,
  ButtonLabel: text,
  Highlight: flag,
  ExternalLink: flag,
  Notification: number,
  /** Why the tile is locked. */
  Explaination: text,
}) {}

/** Tiles that belong together. */
export class HomeSection extends model({ Title: text, Alias: text, Items: listOf(YouItem) }) {}
