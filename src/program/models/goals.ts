import { AppConstants } from '../../core/constants/app-constants';
import { listOf, model, number } from '../../core/models/model';
import { ProgramGoal } from '../../core/models/program-goal';
import { ServerRecord } from '../../core/models/record';

/** The goals that a person may work on, and the one they chose. */
export class GoalsContentConfig extends model({ Goals: listOf(ProgramGoal), Selection: number }) {
  SelectedGoals: ProgramGoal | null = null;
  /** Whether the person wants to be reminded, one of `RoutinePlannerNotification`. */
  Notification: number = AppConstants.RoutinePlannerNotification.ON;
  /** When, one of `GoalReminderTimes`. */
  NotificationPreference = 0;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    this.SelectedGoals = this.Goals.filter(({ PGID }) => PGID === this.Selection).at(-1) ?? null;
  }
}
