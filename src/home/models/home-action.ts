import { ActionStatuses } from '../../core/constants/enums';
import { ServerRecord, toColour, toFlag, toNumber, toText, toTint } from '../../core/models/record';

/** A suggested action: something short to read, hear or do. */
export class HomeAction {
  /** 0 marks an action that the server keeps no status of. */
  ActionId = 0;
  /** The kind of content: 0 none, 1 text, 2 quiz, 3 audio, 4 workbook. */
  Type = 0;
  Title = '';
  Description = '';
  /** A route of the app, or an outside address when `ExternalURL` is set. */
  ActionURL = '';
  ExternalURL = false;
  MediaName = '';
  MediaType = 0;
  MediaPlacement = '';
  MediaBGColor = '';
  MediaBGSecondaryColor = '';
  ActionStatus: ActionStatuses = ActionStatuses.OPEN;
  /** Following the action closes it. */
  Closure = false;
  ButtonLabel = '';
  /** The lower, the sooner the action is offered. */
  Weight = 0;

  populate(record: ServerRecord): void {
    this.ActionId = toNumber(record['AID'], 0);
    this.Type = toNumber(record['Type'], 0);
    this.Title = toText(record['Title']);
    this.Description = toText(record['Description']);
    this.ActionURL = toText(record['ActionURL']);
    this.ExternalURL = toFlag(record['ExternalURL']);
    this.MediaName = toText(record['MediaName']);
    this.MediaType = toNumber(record['MediaType'], 0);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
    this.ActionStatus = (toNumber(record['ActionStatus'], 0)) as ActionStatuses;
    this.Closure = toFlag(record['Closure']);
    this.ButtonLabel = toText(record['ButtonLabel']);
    this.Weight = toNumber(record['Weight'], 0);
  }
}
