import { inject, Injectable } from '@angular/core';
import dayjs from 'dayjs';
import { ApiResponse, Badge, VelnoraStatus } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { NotifyingApiService } from '../core/api/notifying-api.service';
import { LegacyApiPaths, RestApiPaths } from '../core/constants/api-paths';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { ContextService } from '../core/services/context.service';
import { ProgramSummary } from './models/program-summary';

/** Programs, and the goals and challenges that go with them. */
@Injectable({ providedIn: 'root' })
export class ProgramService extends NotifyingApiService {
  readonly ContextService = inject(ContextService);

  /** The program that is being played, or null. */
  Program: ProgramSummary | null = null;

  /** Forgets the program being played, so that the next program page loads its own afresh. */
  ProgramReset(): void {
    this.Program = null;
  }

  /** Asks for the goal that the person is working on. */
  getCurrentGoal(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.GET_CURRENT_GOAL, null, ApiMethod.Get);
  }

  /** Logs whether today's goal was met. The times are texts of the caller's, or empty. */
  createDailyLog(goalResponse: boolean, bedTime: string, wakeTime: string): Promise<ApiResponse> {
    return this.rest(RestApiPaths.CREATE_DAILY_LOG, { goalResponse, bedTime, wakeTime });
  }

  /** Logs whether the goal was met on a day that has passed; a text is a day as "YYYY-MM-DD". */
  updateDailyLog(
    goalId: number,
    day: Date | string,
    goalResponse: boolean,
    bedTime: string,
    wakeTime: string,
  ): Promise<ApiResponse> {
    const date = dayjs(day).format('YYYY-MM-DD');
    return this.rest(RestApiPaths.UPDATE_DAILY_LOG, { goalId, date, goalResponse, bedTime, wakeTime });
  }

  /** Asks for the challenges of the workplace that the person can join. */
  getChallenges(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.GET_CHALLENGES, null, ApiMethod.Get);
  }

  async joinChallenge(id: number, title: string): Promise<ApiResponse> {
    const reply = await this.rest(RestApiPaths.JOIN_CHALLENGE, { id });
    if (reply.Succeeded) {
      this.ContextService.track(TrackEvents.JOIN_CHALLENGE, TrackCategories.GOALS, TrackActions.SUBMIT, 1, {
        Id: id,
        Title: title,
      });
    }
    return reply;
  }

  /** Takes the person out of their challenge. */
  deleteUserChallenge(): Promise<ApiResponse> {
    return this.rest(RestApiPaths.DELETE_CHALLENGE, {}, ApiMethod.Delete);
  }

  /** Fetches the overview of a program; on success `Data` is a `ProgramSummary`. */
  async GetProgramSummary(program: string): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_PROGRAM_SUMMARY, {
      Program: program,
      CID: this.ContextService.installation?.CID,
    });
    if (!reply.Succeeded) return reply;
    const summary = new ProgramSummary();
    summary.populate(reply.Data);
    return { ...reply, Data: summary };
  }

  override badgesEarnedDetected(badges: Badge[]): void {
    this.ContextService.badgesEarnedDetected(badges);
  }

  override statusChangeDetected(status: VelnoraStatus): void {
    this.ContextService.statusChangeDetected(status);
  }
}
