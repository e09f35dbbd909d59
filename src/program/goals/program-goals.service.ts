import { Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { RestApiPaths } from '../../core/constants/api-paths';
import { ProgramGoal } from '../../core/models/program-goal';
import { GoalsContentConfig } from '../models/goals';

/** Keeps the goal that the person works on. */
@Injectable({ providedIn: 'root' })
export class ProgramGoalsService extends ApiService {
  /** The choice that was on the screen last. */
  ProgramGoalsSelection: GoalsContentConfig | null = null;

  getGoals(alias: string): ProgramGoal | null {
    return this.ProgramGoalsSelection?.Goals.find(({ Alias }) => Alias === alias) ?? null;
  }

  getGoalsById(id: number): ProgramGoal | null {
    return this.ProgramGoalsSelection?.Goals.find(({ PGID }) => PGID === id) ?? null;
  }

  /** Chooses a goal. The time of the reminder is a text such as "9:00AM", or "" without one. */
  async SubmitGoalsSelection(goalId: number, notification: number, notificationTime: string): Promise<ApiResponse> {
    const reply = await this.rest(RestApiPaths.SELECT_GOAL, { goalId, notification, notificationTime });
    const selection = this.ProgramGoalsSelection;
    if (reply.Succeeded && selection) selection.SelectedGoals = this.getGoalsById(goalId);
    return reply;
  }
}
