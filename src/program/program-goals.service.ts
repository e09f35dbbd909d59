import { Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { ApiService } from '../core/api/api.service';
import { RestApiPaths } from '../core/constants/api-paths';

/** Keeps the goal that the person works on. */
@Injectable({ providedIn: 'root' })
export class ProgramGoalsService extends ApiService {
  /** Chooses a goal. The time of the reminder is a text such as "9:00AM", or "" without one. */
  SubmitGoalsSelection(goalId: number, notification: number, notificationTime: string): Promise<ApiResponse> {
    return this.rest(RestApiPaths.SELECT_GOAL, { goalId, notification, notificationTime });
  }
}
