import { from, model, number, text } from './model';
import { ServerRecord } from './record';

/** A child of the signed-in person. */
export class Baby extends model({
  BID: from('Id', number),
  FirstName: text,
  LastName: text,
  FullName: (_name, { FirstName, LastName }) => `${text(FirstName)} ${text(LastName)}`,
  /** Date of birth; the first ten characters are YYYY-MM-DD. */
  DOB: from('DateOfBirth', text),
  Gender: number,
  /** Weeks that the child was born early. */
  PrematureWeeks: from('Premature', number),
  Premature: (weeks) => number(weeks) > 0,
  Status: number,
  /** Colour scheme of the child's header. */
  ColorMode: (mode, { Gender }) => number(mode) || number(Gender),
}) {
  override FullName = '';
  DOBYear = 0;
  DOBMonth = 0;
  DOBDate = 0;
  DOBDateValue = new Date();
  Age = 0;

  /** The parts of the date that was formatted last. */
  DateLabel = '';
  MonthLabel = '';
  DayLabel = '';
  YearLabel = '';

  History: ServerRecord[] = [];
  Planner: ServerRecord[] = [];
  CheckIns: ServerRecord[] = [];
  Guide: ServerRecord | null = null;
  HomeMenu: ServerRecord | null = null;
  TrackingActive = false;
  DataPlanner = false;
  DataTracking = false;
  DataGuide = false;
  TrackSleep = false;
  TrackFeed = false;
  DataTrackingRequested = false;
  DataPlannerRequested = false;
  DataGuideRequested = false;

  override populate(record: ServerRecord): void {
    super.populate(record);
    this.setDOBDate();
  }

  /** Reads year, month, day and the local date from `DOB`; without one they stay. */
  setDOBDate(): void {
    if (!this.DOB) return;
    this.DOBYear = Number(this.DOB.slice(0, 4));
    this.DOBMonth = Number(this.DOB.slice(5, 7));
    this.DOBDate = Number(this.DOB.slice(8, 10));
    // all three at once: set one after the other, the 31st would push a shorter month into the next
    const date = new Date();
    date.setFullYear(this.DOBYear, this.DOBMonth - 1, this.DOBDate);
    this.DOBDateValue = date;
  }

  /** The date as in "Mar 5, 2024", with its parts left in the labels; "" without a date. */
  formatDate(date: Date | null | undefined): string {
    if (!date) return '';
    this.DateLabel = String(date.getDate());
    this.DayLabel = date.toLocaleDateString('en-US', { weekday: 'long' });
    this.MonthLabel = date.toLocaleDateString('en-US', { month: 'short' });
    this.YearLabel = String(date.getFullYear());
    return `${this.MonthLabel} ${this.DateLabel}, ${this.YearLabel}`;
  }
}
