import { inject, Injectable } from '@angular/core';
import { NO_REPLY } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { AppConstants } from '../../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ServerRecord } from '../../core/models/record';
import { ContextService } from '../../core/services/context.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { UnsentAnswers } from '../../core/services/unsent-answers';
import { readTime, writeTime } from '../../core/time-text';
import { RoutineActivity, RoutinePlannerContentConfig, SelectedRoutineActivity } from '../models/routine-planner';

/** A wind-down lasts at least so many minutes. */
const SHORTEST = 60;

/**
 * The minutes that an activity may have in the routine as the server knows it, and those that it has now; null for one that
 * isn't part of it.
 */
interface Change {
  from: (number | null)[];
  to: number | null;
}

/** Keeps the person's way to bed: its activities, when it begins, and the reminder of that. Every change is sent at once. */
@Injectable({ providedIn: 'root' })
export class RoutinePlannerService extends ApiService {
  private readonly ContextService = inject(ContextService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly UnsentAnswers = inject(UnsentAnswers);

  /** The plan on the screen; the planner's pages set it. */
  RoutinePlanner = new RoutinePlannerContentConfig();

  getActivityByAlias(alias: string): RoutineActivity | undefined {
    return this.RoutinePlanner.Activities.find(({ Alias }) => Alias === alias);
  }

  getSelectedActivity(alias: string): SelectedRoutineActivity | undefined {
    return find(this.RoutinePlanner, alias);
  }

  // Changing the routine

  /** Takes an activity into the routine, or out of it. */
  activitySelection(activity: RoutineActivity): void {
    activity.Selected = !activity.Selected;
    if (activity.Selected) this.addActivity(activity);
    else this.removeActivity(activity);
  }

  addActivity(activity: RoutineActivity): void {
    if (this.getSelectedActivity(activity.Alias)) return;
    this.onChange(TrackEvents.ROUTINE_PLANNER_ADD, this.place(activity, true), true);
  }

  removeActivity(activity: RoutineActivity): void {
    if (!this.getSelectedActivity(activity.Alias)) return;
    this.onChange(TrackEvents.ROUTINE_PLANNER_REMOVE, this.place(activity, false), false);
  }

  /** Gives the routine the minutes that the activity has now. */
  UpdateTimeForActivity({ Alias, TimeValue }: RoutineActivity): void {
    const entry = this.getSelectedActivity(Alias);
    if (!entry) return;
    entry.TimeValue = Number(TimeValue);
    this.onChange(TrackEvents.ROUTINE_PLANNER_UPDATE_TIME, entry, true);
  }

  /** Finds when the wind-down has to begin for the person to be in bed in time. */
  calculateTime(): void {
    const plan = this.RoutinePlanner;
    const total = plan.SelectedActivities.reduce((sum, { TimeValue }) => sum + Number(TimeValue), 0);
    plan.WindDownTotal = Math.max(total, SHORTEST);
    const bedTime = readTime(plan.BedTimeFormat);
    if (!Number.isNaN(bedTime)) plan.WindDownTimeFormat = writeTime(bedTime - plan.WindDownTotal);
  }

  /** Sends one entry, unless it is being sent. What has changed until the reply is sent after it. */
  updateActivity(entry: SelectedRoutineActivity, add: boolean): void {
    const { Activity } = entry;
    // An earlier change may have arrived without a reply.
    const earlier = this.UnsentAnswers.get<Change>(nameOf(Activity));
    const from = earlier ? [...new Set([...earlier.from, earlier.to])] : [Activity.Kept];
    const change: Change = { from, to: add ? entry.TimeValue : null };
    this.UnsentAnswers.keep(nameOf(Activity), change);
    if (!Activity.Processing) void this.send(this.RoutinePlanner, entry, add);
  }

  /**
   * Sends again what got no reply, also when the planner was left since. A change that was made before another phone changed
   * the same activity is forgotten.
   */
  sendAgain(): void {
    for (const activity of this.RoutinePlanner.Activities) {
      const change = this.UnsentAnswers.get<Change>(nameOf(activity));
      if (!change || activity.Processing) continue;
      if (!change.from.includes(activity.Kept)) {
        this.UnsentAnswers.forget(nameOf(activity));
        continue;
      }
      const entry = this.place(activity, change.to !== null);
      if (change.to !== null) activity.TimeValue = entry.TimeValue = change.to;
      this.calculateTime();
      this.updateActivity(entry, change.to !== null);
    }
  }

  /** Has an activity be part of the routine, at its end when it wasn't, or not, and gives its entry. */
  private place(activity: RoutineActivity, isPart: boolean): SelectedRoutineActivity {
    const { SelectedActivities } = this.RoutinePlanner;
    const known = this.getSelectedActivity(activity.Alias);
    const entry = known ?? new SelectedRoutineActivity();
    if (!known) entry.populateFromActivity(activity, Math.max(1, ...SelectedActivities.map(({ Weight }) => Weight)));
    if (isPart && !known) SelectedActivities.push(entry);
    if (!isPart && known) SelectedActivities.splice(SelectedActivities.indexOf(known), 1);
    activity.Selected = isPart;
    return entry;
  }

  private onChange(event: string, entry: SelectedRoutineActivity, add: boolean): void {
    const { Id, Alias, Title, TimeValue } = entry.Activity;
    this.track(event, { Item: Id, ItemAlias: Alias, ItemTitle: Title, ItemTime: TimeValue });
    this.calculateTime();
    this.updateActivity(entry, add);
    this.sendAgain();
    this.checkReminder();
  }

  private async send(plan: RoutinePlannerContentConfig, entry: SelectedRoutineActivity, add: boolean): Promise<void> {
    const { Activity, RPAID, TimeValue } = entry;
    const { WindDownTimeFormat, WindDownTotal } = plan;
    const name = nameOf(Activity);
    Activity.Processing = true;
    const request = this.post(LegacyApiPaths.UPDATE_ACTIVITY, {
      CID: this.ContextService.CID,
      RPAID,
      TimeValue,
      AddOperation: add ? 1 : 0,
      WindDownTimeFormat,
      WindDownTotal,
    });
    void this.UnsentAnswers.send(name, this.UnsentAnswers.get(name), [request]);
    const reply = await request;
    this.track(TrackEvents.ROUTINE_PLANNER_UPDATE, {
      TotalItems: plan.SelectedActivities.length,
      WindDownTotal: plan.WindDownTotal,
      WindDownTimeFormat: plan.WindDownTimeFormat,
      BedTimeFormat: plan.BedTimeFormat,
      GetUpTimeFormat: plan.GetUpTimeFormat,
    });
    Activity.Processing = false;
    if (reply.Succeeded) Activity.Kept = add ? TimeValue : null;
    else this.ContextService.ErrorReport = reply.ErrorMessage;
    const now = find(plan, Activity.Alias);
    const isOther = now ? !add || now.TimeValue !== TimeValue : add;
    // A planner that was opened since has sent it itself.
    if (isOther && plan === this.RoutinePlanner) await this.send(plan, now ?? entry, !!now);
    // What the server refuses, it would refuse again.
    else if (!reply.Succeeded && reply.ErrorCode !== NO_REPLY) this.UnsentAnswers.forget(name);
  }

  private track(event: string, properties: ServerRecord): void {
    this.ContextService.track(event, TrackCategories.ROUTINE_PLANNER, TrackActions.SUBMIT, 1, properties);
  }

  // The reminder, which the phone keeps

  isReminding(): boolean {
    return this.RoutinePlanner.Notifications === AppConstants.RoutinePlannerNotification.ON;
  }

  /** Has the phone remind the person every day when the wind-down begins, or not any more. Nothing to do, no reminder. */
  onNotificationsChange(): void {
    const reminders = this.NotificationsLocalService;
    if (!reminders.isEnabled()) return;
    const { SelectedActivities, WindDownTimeFormat } = this.RoutinePlanner;
    const start = readTime(WindDownTimeFormat);
    if (!this.isReminding() || !SelectedActivities.length) reminders.removeRoutinePlanner();
    else if (!Number.isNaN(start)) reminders.scheduleRoutinePlanner(Math.floor(start / 60), start % 60, true);
  }

  /** Has the phone remind of this plan, if it reminds at all. A plan that was just loaded doesn't know yet. */
  checkReminder(): void {
    const plan = this.RoutinePlanner;
    if (this.isReminding()) return this.onNotificationsChange();
    this.NotificationsLocalService.ifRoutinePlanner(() => {
      plan.Notifications = AppConstants.RoutinePlannerNotification.ON;
      this.onNotificationsChange();
    });
  }
}

/** The name of an activity among the unsent answers. */
function nameOf({ Alias }: RoutineActivity): string {
  return `routine/${Alias}`;
}

function find({ SelectedActivities }: RoutinePlannerContentConfig, alias: string): SelectedRoutineActivity | undefined {
  return SelectedActivities.find(({ Activity }) => Activity.Alias === alias);
}
