import dayjs from 'dayjs';
import { today, toInstant } from '../../core/dates';
import { ServerRecord, toNumber, toText } from '../../core/models/record';

/** One day in the history of the person's goals. */
export class GoalLogEntry {
  /** 1 when the goal was achieved; anything else is not. */
  Outcome = 0;
  /** The day's place in the history, 1 for the oldest. */
  Count = 0;
  Title = '';
  /** Names the icon of the goal that applied that day. */
  Alias = '';
  DateLogged: Date | null = null;
  /** An outcome is kept for the day. */
  OutcomeLogged = false;
  DateLabel = '';
  MonthLabel = '';
  Today = false;

  populate(record: ServerRecord): void {
    this.Outcome = toNumber(record['goal_response'], 0);
    this.Title = toText(record['title']);
    this.Alias = toText(record['alias']);
    this.DateLogged = toInstant(record['date_key']);
    this.OutcomeLogged = true;
    this.formatDate();
  }

  formatDate(): void {
    if (!this.DateLogged) return;
    const day = dayjs(this.DateLogged);
    this.DateLabel = String(day.date());
    this.MonthLabel = day.format('MMM');
    this.Today = day.isSame(today(), 'day');
  }
}
