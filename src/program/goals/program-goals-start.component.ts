import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { GoalReminderTimes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ProgramGoal } from '../../core/models/program-goal';
import { SelectOption } from '../../core/models/select-option';
import { AssetService } from '../../core/services/asset.service';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { TimeService } from '../../core/services/time.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { GoalsContentConfig } from '../models/goals';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramGoalsService } from './program-goals.service';

const { ON, OFF } = AppConstants.RoutinePlannerNotification;

/** The hour of each part of the day. */
const HOURS: Record<number, number> = {
  [GoalReminderTimes.MORNING]: 9,
  [GoalReminderTimes.AFTERNOON]: 13,
  [GoalReminderTimes.EVENING]: 18,
};

/** Lets the person choose a goal for the week, and when to be reminded of it. */
@Component({
  selector: 'program-goals-start',
  templateUrl: './program-goals-start.component.html',
  // The icons are drawn for cards by day.
  styles: '.option img { --icon-filter: brightness(0) invert(1); }',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramGoalsStartComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly ProgramGoalsService = inject(ProgramGoalsService);
  private readonly TimeService = inject(TimeService);

  readonly NotificationTimes = [
    new SelectOption('Morning', GoalReminderTimes.MORNING),
    new SelectOption('Afternoon', GoalReminderTimes.AFTERNOON),
    new SelectOption('Evening', GoalReminderTimes.EVENING),
  ];
  readonly NotificationSwitch = [new SelectOption('ON', ON), new SelectOption('OFF', OFF)];

  ProgramGoalsSelection: GoalsContentConfig | null = null;
  bSubmiting = false;

  override onReady(): void {
    super.onReady();
    this.ContextService.track(TrackEvents.GOAL_START, TrackCategories.GOALS, TrackActions.VIEW, 1);
    this.bSubmiting = false;
    const selection: GoalsContentConfig = this.content.ConfigData;
    selection.NotificationPreference = GoalReminderTimes.MORNING;
    this.ProgramGoalsSelection = this.ProgramGoalsService.ProgramGoalsSelection = selection;
    // The page of a single goal may have left its own colour.
    this.content.MediaBGSecondaryColor = '';
    this.offerNext('Submit');
    this.onAnimationIntro();
  }

  /** Some organisations choose the goal for their people. */
  isGoalLocked(): boolean {
    return !!this.ContextService.installation?.GoalLock;
  }

  isReminded(): boolean {
    return this.ProgramGoalsSelection?.Notification === ON;
  }

  getIcon({ Alias }: ProgramGoal): string {
    return this.AssetService.getAssetExSVG('goals/icons', `${Alias}.svg`);
  }

  onClickGoals(goal: ProgramGoal): void {
    Object.assign(this.ProgramGoalsSelection!, { SelectedGoals: goal, Selection: goal.PGID });
  }

  /** Has the server keep the choice, and sets or cancels the daily reminder, also when the page has been left meanwhile. */
  override async onNextStep(): Promise<void> {
    const goal = this.ProgramGoalsSelection?.SelectedGoals;
    if (this.ContextService.isDisableNavigation()) return;
    if (!goal) return this.ContextService.setError('Please select a goal');
    this.bSubmiting = true;
    const { Notification, NotificationPreference } = this.ProgramGoalsSelection!;
    const time = new Date();
    time.setHours(HOURS[NotificationPreference], 0);
    const timeText = this.isReminded() ? this.TimeService.getTimeFormatFromDate(time) : '';
    const reply = await this.busy(() => this.ProgramGoalsService.SubmitGoalsSelection(goal.PGID, Notification, timeText));
    if (!reply.Succeeded) {
      this.bSubmiting = false;
      return this.ContextService.setError('There was an error setting your goal');
    }
    this.ContextService.track(TrackEvents.GOAL_SELECTED, TrackCategories.GOALS, TrackActions.CLICK, 1, {
      Goal: goal.PGID,
      Notification,
      NotificationPreference: this.isReminded() ? NotificationPreference : 0,
    });
    const title = `${this.ContextService.user?.FirstName}, ${goal.GoalPrompt.toLowerCase()}`;
    if (timeText) this.NotificationsLocalService.setLogGoal(time, title);
    else this.NotificationsLocalService.removeLogGoal();
    if (!this.isOpen) return;
    // Whoever came back from the confirmation to choose anew still has it before them.
    const isBeforeConfirm = this.content.ContentAlias === 'goals/confirm';
    if (isBeforeConfirm) this.onTransition(true, `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}goals/confirm`);
    else super.onNextStep();
  }
}
