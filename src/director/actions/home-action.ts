import { ActionStatuses } from '../../core/constants/enums';
import { background, flag, from, model, number, text } from '../../core/models/model';

/** A suggested action: something short to read, hear or do. */
export class HomeAction extends model({
  /** 0 marks an action that the server keeps no status of. */
  ActionId: from('AID', number),
  /** The kind of content: 0 none, 1 text, 2 quiz, 3 audio, 4 workbook. */
  Type: number,
  Title: text,
  Description: text,
  /** A route of the app, or an outside address when `ExternalURL` is set. */
  ActionURL: text,
  ExternalURL: flag,
  MediaName: text,
  MediaType: number,
  MediaPlacement: text,
  ...background,
  ActionStatus: (status) => number(status) as ActionStatuses,
  /** Following the action closes it. */
  Closure: flag,
  ButtonLabel: text,
  /** The lower, the sooner the action is offered. */
  Weight: number,
}) {}
