/** A tappable link under a message. */
export class ChatLink {
  /** A value of `ChatLinkTypes`. */
  Type = '';
  Label = '';
  Link = '';
}
