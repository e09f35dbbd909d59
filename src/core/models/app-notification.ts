import { ServerRecord } from './record';

/** A notification that the server sent, or that the app builds on the device. */
export class AppNotification {
  NSID = 0;
  CID = 0;
  ID = '';
  Title = '';
  Asset = '';
  Message = '';
  Type = 0;
  ButtonLabel = '';
  Value: any = null;
  /** Local date and time, YYYY-MM-DD HH:MM. */
  NotificationDateTime = '';
  Status = 0;

  populate(record: ServerRecord): void {
    this.ID = record['ID'];
    this.CID = Number(record['CID']);
    this.NSID = Number(record['NSID']);
    this.Type = Number(record['Type']);
    this.Status = Number(record['Status']);
    this.Message = record['Message'];
    this.Value = record['Value'];
    this.ButtonLabel = record['ButtonLabel'];
    this.NotificationDateTime = record['NotificationDateTime'];
  }
}
