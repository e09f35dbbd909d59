import { ChatDisplay } from './chat-display';
import { ChatField } from './chat-field';
import { ChatLink } from './chat-link';

/** One message of a conversation: the coach's, or the person's answer. */
export class ChatMessage {
  Message = '';
  /** Said by the coach. */
  Incoming = false;
  /** The question that the message asks. */
  Response?: ChatField;
  Display?: ChatDisplay;
  NextMessage?: ChatMessage;
  PrevMessage?: ChatMessage;
  /** How long the typing indicator shows, in milliseconds. */
  TypeTime = 0;
  Typing = false;
  /** On screen. */
  Active = false;
  /** The question's input is offered. */
  ShowInput = false;
  /** The pause after the text, in milliseconds. */
  ReadTime = 0;
  /** The conversation ends here. */
  End = false;
  /** The undo button is shown. */
  Undo = false;
  /** The text is markup. */
  HTMLText = false;
  /** A tap on the progress bar doesn't show the undo button. */
  Locked = false;
  ID = 0;
  Links: ChatLink[] = [];
  TranslationData: Record<string, unknown> = {};
}
