import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { today } from '../core/dates';
import { GoalLog } from '../core/models/goal-log';
import { ContextService } from '../core/services/context.service';
import { ProgramService } from '../program/program.service';

/** Asks after the goal that the person works on, and logs how it went. */
@Injectable({ providedIn: 'root' })
export class DailyGoalService {
  private readonly ContextService = inject(ContextService);
  private readonly ProgramService = inject(ProgramService);

  /** Puts the current goal into the log; without one it stays as it is. */
  async load(log: GoalLog): Promise<void> {
    const reply = await this.ProgramService.getCurrentGoal();
    if (!reply.Succeeded || !reply.Data) return;
    log.populate(reply.Data);
    this.ContextService.track(
      TrackEvents.GOAL_LOG_START,
      TrackCategories.GOALS,
      TrackActions.VIEW,
      1,
      propertiesOf(log),
    );
  }

  /** Keeps how the goal went: on a day, written YYYY-MM-DD, that the person chose, or else today. */
  async submit(log: GoalLog, chosenDay?: string): Promise<ApiResponse> {
    const { ContextService, ProgramService } = this;
    const { user } = ContextService;
    const isToday = !chosenDay || chosenDay === today();
    ContextService.track(TrackEvents.GOAL_LOG_COMPLETE, TrackCategories.GOALS, TrackActions.CLICK, 1, {
      ...propertiesOf(log),
      LogGoalResponse: log.Outcome,
    });
    const isMet = log.Outcome === 1;
    const reply = await (chosenDay
      ? ProgramService.updateDailyLog(log.SelectedGoal!.PGID, chosenDay, isMet, '', '')
      : ProgramService.createDailyLog(isMet, '', ''));
    if (!reply.Succeeded) return reply;
    ContextService.loggedGoal(log);
    if (user && isToday) user.DailyLogComplete = true;
    log.OutcomeSubmitted = true;
    log.Processing = false;
    return reply;
  }
}

function propertiesOf({ SelectedGoal, Tracking }: GoalLog): Record<string, unknown> {
  return { LogGoal: SelectedGoal?.PGID, LogGoalAlias: SelectedGoal?.Alias, LogGoalOrigin: Tracking };
}
