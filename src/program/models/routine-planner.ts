import { flag, from, listOf, model, number, text } from '../../core/models/model';
import { ServerRecord } from '../../core/models/record';

/** Something to wind down with. */
export class RoutineActivity extends model({
  /** 0 for one that was made for this person. */
  Id: from('RPAID', number),
  Title: text,
  Description: text,
  TimeRecommendation: text,
  /** Names the activity's page and its icon. */
  Alias: text,
  /** In minutes, as is the person's own `TimeValue`. */
  DefaultTime: number,
  TimeValue: from('DefaultTime', number),
}) {
  /** It is part of the person's routine. */
  Selected = false;
  /** A change of it is on its way to the server. */
  Processing = false;
  /** The minutes that it has in the routine as far as the server knows; null when it isn't part of that. */
  Kept: number | null = null;

  /** Takes an activity that only the person's routine knows. */
  populateFromCustom(entry: ServerRecord): void {
    this.populate({
      Title: entry['CustomTitle'],
      Description: entry['CustomDescription'],
      Alias: entry['CustomAlias'],
      DefaultTime: entry['DefaultTime'],
      TimeRecommendation: `${entry['TimeValue']}mins`,
    });
  }
}

/** One entry of the person's routine. */
export class SelectedRoutineActivity extends model({ RPAID: number, TimeValue: number, Weight: number }) {
  Activity!: RoutineActivity;

  populateFromActivity(activity: RoutineActivity, weight: number): void {
    this.populate({ RPAID: activity.Id, TimeValue: activity.TimeValue, Weight: weight });
    this.Activity = activity;
  }
}

/** The way from the evening to bed. Times are texts such as "10:30PM", durations are in minutes. */
export class RoutinePlannerContentConfig extends model({
  BedTimeFormat: text,
  GetUpTimeFormat: text,
  GetUpTimePeriod: number,
  WindDownTimeFormat: text,
  CheckinTimeFormat: (time, { GetUpTimeFormat }) => text(time) || text(GetUpTimeFormat),
  SleepTotal: number,
  WindDownTotal: number,
  /** One of `RoutinePlannerNotification`. */
  Notifications: number,
  CheckinNotification: number,
  WindDownNotification: number,
  /** The person keeps a routine. */
  WindDown: flag,
  Activities: listOf(RoutineActivity),
  SelectedActivities: listOf(SelectedRoutineActivity),
}) {
  CheckinTime: Date | null = null;
  WindDownTime: Date | null = null;
  BedTime: Date | null = null;
  /** It is time to wind down, and so many minutes are left until bedtime. */
  WindDownActive = false;
  WindDownTotalLeft = 0;
  /** What the summary shows. */
  SleepState = '';
  SleepStateLabel = '';
  SleepStateBG = '';

  override populate(record: ServerRecord | null | undefined): void {
    if (!record) return;
    super.populate(record);
    // What the server doesn't offer any more is no part of the routine.
    this.SelectedActivities = this.SelectedActivities.filter((entry, index) => {
      const activity = entry.RPAID ? this.select(entry) : this.addCustom(record['SelectedActivities'][index]);
      if (activity) activity.Kept = entry.TimeValue;
      return activity && Object.assign(entry, { Activity: activity });
    });
  }

  private select({ RPAID, TimeValue }: SelectedRoutineActivity): RoutineActivity | undefined {
    const activity = this.Activities.find(({ Id }) => Id === RPAID);
    return activity && Object.assign(activity, { Selected: true, TimeValue });
  }

  private addCustom(entry: ServerRecord): RoutineActivity {
    const activity = new RoutineActivity();
    activity.populateFromCustom(entry);
    activity.Selected = true;
    this.Activities.push(activity);
    return activity;
  }
}
