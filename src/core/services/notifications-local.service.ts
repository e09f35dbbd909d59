import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../api/api-response';
import { LegacyApiPaths } from '../constants/api-paths';
import { AppConstants } from '../constants/app-constants';
import { DAY_BEGIN } from '../constants/day-begin';
import {
  LocalNotificationIds as Ids,
  NotificationChannels,
  NotificationDeliveryStates,
  NotificationVersions,
  OnboardingReminderSteps,
} from '../constants/notification-ids';
import { localDay, today } from '../dates';
import { AppNotification } from '../models/app-notification';
import { SelectOption } from '../models/select-option';
import { readTime } from '../time-text';
import { daily, dayAt, daysAfter, minutesAfter, nextTime, reminder } from './reminder';
import { ReminderScheduler, SET_SIZE } from './reminder-scheduler';
import { babyProgram, onboardingTitles } from './reminder-series';
import { TimeService } from './time.service';

/** The picture beside reminders about a child. */
const CHILD_ICON = 'file://assets/chat/marlo-baby.png';

/** For what may only vibrate. */
const QUIET = {
  sound: '',
  androidChannelId: 'quiet',
  androidChannelName: 'Quiet reminders',
  androidChannelEnableVibration: true,
} as const;

/** An entry of the list of daily actions: the id of its reminder, and its title. */
export interface ActionReminder {
  nid: number;
  title: string;
}

/** Schedules the reminders that the phone shows at a set time, also while the app is closed. */
@Injectable({ providedIn: 'root' })
export class NotificationsLocalService extends ReminderScheduler {
  protected readonly TimeService = inject(TimeService);

  // Notifications from the server

  /** Schedules those that lie ahead, and reports to the server what became of each. */
  handleNotifications(notifications: AppNotification[] | null | undefined): void {
    if (!notifications?.length) return;
    const now = new Date();
    const statuses = notifications.map((notification) => {
      notification.Status = this.deliver(notification, now)
        ? NotificationDeliveryStates.TRIGGERED
        : NotificationDeliveryStates.IGNORE;
      return new SelectOption(String(notification.NSID), notification.Status);
    });
    void this.UpdateNotifications(notifications[0].CID, statuses);
  }

  /** Reports the statuses of delivered notifications. */
  UpdateNotifications(cid: number, statuses: SelectOption[]): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.UPDATE_USER_NOTIFICATIONS, {
      Notifications: statuses,
      CID: cid,
      Version: NotificationVersions.VERSION1,
    });
  }

  /** Moves every notification of the set to another time of day, such as "10:30PM", each on its own date. */
  updateNotificationTime(timeText: string, base: number): void {
    const time = this.TimeService.getDateFromTimeFormat(timeText);
    this.withScheduled(base, SET_SIZE, (found) => {
      for (const scheduled of found) {
        if (scheduled.trigger?.at === undefined) continue;
        const at = new Date(scheduled.trigger.at);
        at.setHours(time.getHours(), time.getMinutes());
        this.reschedule(scheduled, { at });
      }
    });
  }

  // The way through the assessment

  incompleteSleepAssessment(name: string, timecode: string): void {
    this.resumeDaily(Ids.INCOMPLETE_ASSESSMENT, `${name} you have not completed your sleep assessment`, timecode);
  }

  incompleteSleepAssessmentReport(name: string, timecode: string): void {
    const title = `${name} we still need to go through your sleep assessment results`;
    this.resumeDaily(Ids.INCOMPLETE_REPORT, title, timecode);
  }

  incompleteSleepGoal(name: string, timecode: string): void {
    const title = `${name} you are almost finished setting up your sleep improvement program`;
    this.resumeDaily(Ids.INCOMPLETE_GOAL, title, timecode);
  }

  /** Reminds once, the next time that the clock shows the time. */
  setSleepAssessementReminder(name: string, timecode: string): void {
    const title = `${name} are you now ready to take the sleep assessment?`;
    const trigger = nextTime(...this.timeOf(timecode));
    this.schedule(reminder(Ids.ASSESSMENT_REMINDER, title, trigger, { start: 'Resume' }));
  }

  /** `period` says in words how long ago the last assessment will be. */
  reassessment(at: Date, period: string, name: string): void {
    const text = `${name} it's been ${period} since we last checked in`;
    this.schedule(reminder(Ids.REASSESSMENT, 'Time to check-in', { at }, { yes: 'Check-in now' }, { text }));
  }

  clearIncompleteSleepAssessment(): void {
    this.clearNotification(Ids.INCOMPLETE_ASSESSMENT);
  }

  clearIncompleteSleepAssessmentReport(): void {
    this.clearNotification(Ids.INCOMPLETE_REPORT);
  }

  clearIncompleteSleepGoal(): void {
    this.clearNotification(Ids.INCOMPLETE_GOAL);
  }

  clearSleepAssessmentReminder(): void {
    this.clearNotification(Ids.ASSESSMENT_REMINDER);
  }

  /** Reminds after one, three and six days of the step that is still to do. */
  setOnboardNotification(name: string, step: OnboardingReminderSteps, _alternate?: boolean): void {
    this.clearOnboardNotifications();
    let at = new Date();
    onboardingTitles(name, step).forEach((title, index) => {
      at = daysAfter(at, index + 1);
      const id = Ids.ONBOARD_MIN + index;
      this.schedule(reminder(id, title, { at }, { actionclick: 'Complete' }, { launch: true }));
    });
  }

  clearOnboardNotifications(): void {
    for (let id: number = Ids.ONBOARD_MIN; id <= Ids.ONBOARD_MAX; id++) this.clearNotification(id);
  }

  // Goals, check-ins and the evening

  /** Asks every day at the time of day of `time` how the goal went. */
  setLogGoal(time: Date, title: string): void {
    const trigger = daily(time.getHours(), time.getMinutes());
    this.schedule(reminder(Ids.LOG_GOAL, title, trigger, { actionclick: 'Log goal' }, { launch: true }));
  }

  removeLogGoal(): void {
    this.clearNotification(Ids.LOG_GOAL);
  }

  /** Cancels today's question about the goal, of those that ask once. */
  removeLogGoalToday(): void {
    const date = new Date().toDateString();
    this.withScheduled(Ids.LOG_GOAL, AppConstants.GOAL_PERIOD, (found) => {
      const due = found.find(({ trigger }) => trigger?.at !== undefined && new Date(trigger.at).toDateString() === date);
      this.clearNotification(due?.id);
    });
  }

  /** Today's check-in is made: what would ask for it once more today stays away, and a daily question until tomorrow. */
  skipCheckinToday(): void {
    const tomorrow = dayAt(localDay(today()), DAY_BEGIN, 0, 1).getTime();
    this.withScheduled(Ids.LOG_GOAL, 1, (found) => {
      for (const question of found) {
        const every = question.trigger?.every;
        if (every) this.reschedule(question, { every, after: tomorrow });
      }
    });
    this.withScheduled(Ids.SLEEP_RESET_CONTENT, SET_SIZE, (found) => {
      for (const { id, trigger } of found) {
        if (trigger?.at !== undefined && new Date(trigger.at).getTime() < tomorrow) this.clearNotification(id);
      }
    });
  }

  setCheckin(hour: number, minute: number, title: string, _channel?: number): void {
    const buttons = { yes: 'Yes', no: 'No' };
    this.schedule(reminder(Ids.SLEEP_CHECKIN, title, nextTime(hour, minute), buttons, { launch: true }));
  }

  removeCheckin(): void {
    this.clearNotification(Ids.SLEEP_CHECKIN);
  }

  /** `lead` is what the title begins with: the person's name, or the goal in words. */
  setWinddown(hour: number, minute: number, lead: string, channel: number): void {
    if (!this.reachesPhone(channel)) return this.clearNotification(Ids.SLEEP_WINDDOWN);
    const title = `${lead}, sleep wind-down is now available!`;
    const buttons = { actionclick: 'Start' };
    this.schedule(reminder(Ids.SLEEP_WINDDOWN, title, nextTime(hour, minute), buttons, { launch: true }));
  }

  /** Reminds of the routine at the next time that the clock shows the time, or every day. */
  scheduleRoutinePlanner(hour: number, minute: number, everyDay = false): void {
    this.windDown(Ids.ROUTINE_PLANNER, hour, minute, 'Wind-down', everyDay);
  }

  removeRoutinePlanner(): void {
    this.clearNotification(Ids.ROUTINE_PLANNER);
  }

  /** Does the work if the phone is going to remind of the routine. */
  ifRoutinePlanner(work: () => void): void {
    this.withScheduled(Ids.ROUTINE_PLANNER, 1, (found) => found.length && work());
  }

  scheduleRoutinePlannerItem(id: number, hour: number, minute: number): void {
    this.windDown(id, hour, minute, 'View routine');
  }

  // Programs and challenges

  /** Reminds in two hours of the day's content. */
  programIncompleteNotification(name: string, channel: number): void {
    if (!this.reachesPhone(channel)) return this.clearNotification(Ids.PROGRAM_INCOMPLETE);
    const title = `${name}, you have not finished your daily content.`;
    const trigger = { at: minutesAfter(new Date(), 120) };
    this.schedule(reminder(Ids.PROGRAM_INCOMPLETE, title, trigger, { actionclick: 'Complete' }, { launch: true }));
  }

  worrySafeNotification(at: Date): void {
    const title = 'Your worry safe is now unlocked!';
    this.schedule(reminder(Ids.WORRY_SAFE, title, { at }, { actionclick: 'Unlock' }, { launch: true }));
  }

  setChallengeStartNotification(at: Date, title: string): void {
    this.schedule(reminder(Ids.CHALLENGE_START, title, { at }, {}, { launch: true }));
  }

  /** Reminds of one action a day, from tomorrow on. */
  setActionList(timecode: string, actions: ActionReminder[]): void {
    const now = new Date();
    const [hour, minute] = this.timeOf(timecode);
    actions.forEach(({ nid, title }, index) => {
      const trigger = { at: dayAt(now, hour, minute, index + 1) };
      this.schedule(
        reminder(nid, `Todays action: ${title}`, trigger, { actionclick: 'View' }, { launch: true }),
      );
    });
  }

  setProgramReminder(name: string, program: string, day: Date): void {
    const title = `${name} is now ready for the ${program}`;
    this.schedule(reminder(Ids.NEW_PROGRAM, title, { at: dayAt(day, 9, 0) }, { start: 'Start' }));
  }

  /** Reminds twenty and five minutes before a session. */
  coachingNotification(name: string, label: string, start: Date): void {
    const remind = (id: number, minutes: number, advice: string) => {
      const text = `${name}, your session for ${label} will begin in ${minutes} minutes, ${advice}`;
      const trigger = { at: minutesAfter(start, -minutes) };
      this.schedule(reminder(id, 'Coaching appointment', trigger, { yes: 'View' }, { text }));
    };
    remind(Ids.COACHING_SESSION_REMINDER, 20, 'remember to download Webex!');
    remind(Ids.COACHING_SESSION, 5, 'find a quiet place if you can!');
  }

  // Children

  /** Reminds in half an hour that a tracker is still running. */
  sleepTracking(child: string, tracker: string): void {
    const title = `You are tracking ${child}'s ${tracker === 'baby-feed-tracker' ? 'feed' : 'sleep'}.`;
    const trigger = { at: minutesAfter(new Date(), 30) };
    const more = { launch: true, androidLargeIcon: CHILD_ICON, ...QUIET };
    this.schedule(reminder(Ids.SLEEP_TRACKING, title, trigger, { view: 'View' }, more));
  }

  /** Reminds through the days of the baby program, of the first one only when `skipFirst` is false. */
  babyProgramNotifications(hour: number, minute: number, parent: string, child: string, skipFirst: boolean): void {
    const now = new Date();
    for (const entry of babyProgram(parent, child).slice(skipFirst ? 1 : 0)) {
      const trigger = { at: dayAt(now, hour, minute, entry.Value) };
      const more = { text: entry.Message, androidLargeIcon: CHILD_ICON };
      this.schedule(reminder(entry.NSID, entry.Title, trigger, { yes: entry.ButtonLabel }, more));
    }
  }

  /** Schedules a notification of the server; false when its time is over or cannot be read. */
  private deliver(notification: AppNotification, now: Date): boolean {
    try {
      const text = notification.NotificationDateTime;
      const [year, month, day, hour, minute] = [[0, 4], [5, 7], [8, 10], [11, 13], [14, 16]].map(([from, to]) =>
        Number(text.slice(from, to)),
      );
      const at = new Date(year, month - 1, day, hour, minute, 1);
      if (!(at > now)) return false;
      this.schedule(
        reminder(notification.ID, notification.Message, { at }, { actionclick: notification.ButtonLabel }, {
          launch: true,
          badgeNumber: NotificationVersions.VERSION1,
          data: { contentId: notification.NSID, version: NotificationVersions.VERSION1 },
        }),
      );
      return true;
    } catch (reason) {
      console.error(reason);
      return false;
    }
  }

  private resumeDaily(id: number, title: string, timecode: string): void {
    const [hour, minute] = this.timeOf(timecode);
    this.schedule(reminder(id, title, daily(hour, minute), { start: 'Resume' }));
  }

  private windDown(id: number, hour: number, minute: number, button: string, everyDay = false): void {
    const trigger = everyDay ? daily(hour, minute) : nextTime(hour, minute);
    this.schedule(reminder(id, 'Time to wind down!', trigger, { actionclick: button }, { launch: true }));
  }

  private reachesPhone(channel: number): boolean {
    return channel === NotificationChannels.PUSH || channel === NotificationChannels.BOTH;
  }

  private timeOf(timecode: string): [hour: number, minute: number] {
    const minutes = readTime(timecode);
    return [Math.floor(minutes / 60), minutes % 60];
  }
}
