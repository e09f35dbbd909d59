import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LocalNotificationIds, NotificationChannels } from '../../core/constants/notification-ids';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ProgramGoal } from '../../core/models/program-goal';
import { ServerRecord } from '../../core/models/record';
import { SelectOption } from '../../core/models/select-option';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { readTime } from '../../core/time-text';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { GoalsContentConfig } from '../models/goals';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramGoalsService } from './program-goals.service';

/** When to ask about the goal: the hour, and the time as the server reads it. Somebody may not want to be asked. */
const CHECK_IN_TIMES: Record<string, { hour: number; text: string } | null> = {
  Morning: { hour: 9, text: '9:00AM' },
  Afternoon: { hour: 13, text: '01:00PM' },
  Evening: { hour: 18, text: '6:00PM' },
  'Do not disturb': null,
};

/** Asks when the person sleeps and when to be asked about their goal, and sets both reminders. */
@Component({
  selector: 'program-goals-confirm',
  templateUrl: './program-goals-confirm.component.html',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramGoalsConfirmComponent extends ProgramContentPageBase {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly ProgramGoalsService = inject(ProgramGoalsService);

  readonly options = Object.keys(CHECK_IN_TIMES).map((label) => new SelectOption(label, label));

  ProgramGoalsSelection: GoalsContentConfig | null = null;
  ProgramGoals: ProgramGoal | null = null;

  // As the dial stands at first.
  startTime = '10:30PM';
  endTime = '07:00AM';
  /** The hours between them. */
  diff: number | string = 8.5;
  /** "0" until one of the options is chosen. */
  logPreference = '0';

  override onReady(): void {
    super.onReady();
    const selection: GoalsContentConfig = this.content.ConfigData;
    this.ProgramGoalsSelection = this.ProgramGoalsService.ProgramGoalsSelection = selection;
    this.ProgramGoals = selection.SelectedGoals;
    if (!this.ProgramGoals) return this.navigate(this.getChoiceRoute());
    this.track(TrackEvents.GOAL_SLEEP_TIME, TrackActions.VIEW);
    this.offerNext('Next');
    this.onAnimationIntro();
  }

  override isContentReady(): boolean {
    return this.ProgramGoals !== null;
  }

  /** Has the server keep the schedule, and sets the reminders, also when the page has been left meanwhile. */
  override async onNextStep(): Promise<void> {
    if (!this.isContentReady() || this.ContextService.isDisableNavigation()) return;
    const bedTime = readTime(this.startTime);
    if (this.logPreference === '0') {
      this.ContextService.ErrorReport = 'Please pick a time to log you daily goals.';
      return;
    }
    if (Number.isNaN(bedTime)) {
      this.ContextService.ErrorReport = 'There was an error setting your sleep time.';
      return;
    }
    const checkIn = CHECK_IN_TIMES[this.logPreference];
    const schedule = {
      GetUpTime: this.endTime,
      BedTime: this.startTime,
      DoNotDisturb: !checkIn,
      CheckInTime: checkIn?.text ?? '',
      WindDownTime: hoursBefore(bedTime, 1).join(':'),
      SleepTotal: 60 * Number(this.diff),
    };
    const CID = this.ContextService.CID;
    const reply = await this.busy(() => this.ProgramService.setSleepSchedule({ CID, ...schedule }));
    if (!reply.Succeeded) {
      this.ContextService.ErrorReport = reply.ErrorMessage;
      return;
    }
    this.track(TrackEvents.GOAL_SLEEP_TIME_SET, TrackActions.CLICK, schedule);
    this.remind(checkIn?.hour, hoursBefore(bedTime, 2));
    if (this.isOpen) super.onNextStep();
  }

  override onBackStep(): void {
    this.onTransition(false, this.getChoiceRoute());
  }

  /** Where the goal is chosen: the content before this one, or else a page of this one. */
  private getChoiceRoute(): string {
    const before = this.ProgramService.backStep();
    const own = `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}goals/start`;
    return before.endsWith('/goals/start') ? before : own;
  }

  private remind(checkIn: number | undefined, [hour, minute]: [number, number]): void {
    const reminders = this.NotificationsLocalService;
    if (checkIn === undefined) {
      reminders.removeCheckin();
      reminders.clearNotification(LocalNotificationIds.SLEEP_WINDDOWN);
      return;
    }
    reminders.setCheckin(checkIn, 0, this.ProgramGoals!.GoalPrompt);
    reminders.setWinddown(hour, minute, this.ContextService.user?.FirstName ?? '', NotificationChannels.PUSH);
  }

  private track(event: string, action: string, more: ServerRecord = {}): void {
    const properties = { Goal: this.ProgramGoals?.PGID, ...more };
    this.ContextService.track(event, TrackCategories.GOALS, action, 1, properties);
  }
}

/** Hour and minute of the time so many hours before another one, which is in minutes since midnight. */
function hoursBefore(time: number, hours: number): [hour: number, minute: number] {
  const earlier = (time + (24 - hours) * 60) % (24 * 60);
  return [Math.floor(earlier / 60), earlier % 60];
}
