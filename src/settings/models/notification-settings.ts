import { flag, from, model, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';
import { TimePickerModel } from '../../core/models/time-picker-model';

/** One reminder: when and how it is sent. */
export class NotificationSettings extends model({
  /** One of `NotificationChannels`. */
  NotificationType: number,
  /** Such as "7:30PM". */
  NotificationTimeValue: from('NotificationTime', text),
  Enroled: flag,
}) {
  /** The picker that changes the time. */
  NotificationTime = new TimePickerModel();
  /** The person has changed something. */
  Update = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.NotificationTime.TimeFormat = this.NotificationTimeValue;
  }
}
