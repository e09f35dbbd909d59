import { ServerRecord, toColour, toNumber, toText, toTint } from './record';

/** A sleep goal of a program: a habit that a person picks and logs day by day. */
export class ProgramGoal {
  PGID = 0;
  Title = '';
  Caption = '';
  /** HTML. */
  Description = '';
  /** The question about the day's goal that check-ins and reminders ask. */
  GoalPrompt = '';
  Confirmation = '';
  /** Names the goal's icon and its page. */
  Alias = '';
  MediaBGColor = '';
  /** A background position. */
  MediaPlacement = '';
  MediaBGSecondaryColor = '';
  MediaBGPrimaryColor = '';
  AutoCompute = false;
  AutoComputeExplaination = '';
  PromoteWearable = false;
  Notification = 0;
  NotificationTime = '';

  populate(record: ServerRecord): void {
    this.PGID = toNumber(record['Id'], 0) || toNumber(record['PGID'], 0);
    this.Title = toText(record['Title']);
    this.Caption = toText(record['Caption']);
    this.Description = toText(record['Description']);
    this.GoalPrompt = toText(record['Prompt']) || toText(record['GoalPrompt']);
    this.Confirmation = toText(record['Confirmation']);
    this.Alias = toText(record['Alias']);
    this.MediaBGColor = toColour(record['MediaBGColor']);
    this.MediaPlacement = toText(record['MediaPlacement']);
    this.MediaBGSecondaryColor = toTint(this.MediaBGColor, 0.3);
    this.MediaBGPrimaryColor = toTint(this.MediaBGColor, 0.5);
    this.AutoCompute = Boolean(toNumber(record['AutoCompute']));
    this.AutoComputeExplaination = toText(record['AutoComputeExplaination']);
    this.PromoteWearable = Boolean(toNumber(record['PromoteWearable']));
    this.Notification = toNumber(record['Notification'], 0);
    this.NotificationTime = toText(record['NotificationTime']);
  }
}
