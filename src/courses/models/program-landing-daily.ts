import { flag, listOf, model, number } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';
import { ProgramDirectorDailyContentConfig } from '../../program/models/director-daily';

/** A plan with something to do on each day. The check-in stands before its days. */
export class ProgramLandingDaily extends model({
  Days: listOf(ProgramDirectorDailyContentConfig),
  /** The number of today. */
  DailyNo: number,
  Checkin: flag,
}) {
  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    if (!record?.['Days']) return;
    const checkin = new ProgramDirectorDailyContentConfig();
    checkin.CheckinAction = true;
    checkin.DailyNo = this.DailyNo;
    this.Days.unshift(checkin);
    for (const day of this.Days.slice(0, 2)) day.Expanded = true;
  }
}
