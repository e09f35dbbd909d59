import { ProgramGoal } from './program-goal';
import { ServerRecord } from './record';

/** A request to log how the person's present goal went. */
export class GoalLog {
  SelectedGoal: ProgramGoal | null = null;
  /** 1 when the goal was achieved; no value when the request leaves it open. */
  Outcome: number | undefined = 0;
  OutcomeSelected = false;
  OutcomeSubmitted = false;
  Processing = false;
  /** Where the request came from, one of `GoalLogSources`. */
  Tracking = '';

  /** Takes the goal from the server's record; none leaves the selected goal as it is. */
  populate(goal: ServerRecord | null | undefined): void {
    if (!goal) return;
    this.SelectedGoal = new ProgramGoal();
    this.SelectedGoal.populate(goal);
  }
}
