import { background, from, listOf, model, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';

/** One of the day's activities. */
export class DailyDirector extends model({
  PDID: number,
  Title: text,
  Description: text,
  /** Names the activity in addresses, and its icon. */
  Alias: text,
  ParentAlias: from('Alias', text),
  Status: number,
  /** It is done. */
  ActionConfirmed: from('Status', (status) => number(status) >= 1),
  /** A route of the app. */
  ActionURL: text,
  ...background,
}) {
  /** The next one to do. */
  NextStepActive = false;
}

/** What is to be done today. */
export class ProgramDirectorDailyContentConfig extends model({
  Directors: listOf(DailyDirector),
  /** How the person is reminded, one of `NotificationChannels`. */
  CheckinNotification: number,
  DailyNo: number,
  Status: number,
}) {
  /** Everything was done when the list was loaded. */
  OnboardComplete = true;
  /** Set by the plan of daily programs: the day is shown open, and the day is the check-in. */
  Expanded = false;
  CheckinAction = false;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.OnboardComplete = this.Directors.every(({ ActionConfirmed }) => ActionConfirmed);
  }
}
