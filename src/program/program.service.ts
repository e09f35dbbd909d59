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
    return this.Call(RestApiPaths.GET_CURRENT_GOAL, ApiMethod.Get, null, undefined, true);
  }

  /** Logs whether today's goal was met. The times are texts of the caller's, or empty. */
  createDailyLog(goalResponse: boolean, bedTime: string, wakeTime: string): Promise<ApiResponse> {
    return this.Call(
      RestApiPaths.CREATE_DAILY_LOG,
      ApiMethod.Post,
      { goalResponse, bedTime, wakeTime },
      undefined,
      true,
    );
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
    return this.Call(
      RestApiPaths.UPDATE_DAILY_LOG,
      ApiMethod.Post,
      { goalId, date, goalResponse, bedTime, wakeTime },
      undefined,
      true,
    );
  }

  /** Asks for the challenges of the workplace that the person can join. */
  getChallenges(): Promise<ApiResponse> {
    return this.Call(RestApiPaths.GET_CHALLENGES, ApiMethod.Get, null, undefined, true);
  }

  async joinChallenge(id: number, title: string): Promise<ApiResponse> {
    const reply = await this.Call(RestApiPaths.JOIN_CHALLENGE, ApiMethod.Post, { id }, undefined, true);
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
    return this.Call(RestApiPaths.DELETE_CHALLENGE, ApiMethod.Delete, {}, undefined, true);
  }

  /** Fetches the overview of a program; on success `Data` is a `ProgramSummary`. */
  async GetProgramSummary(program: string): Promise<ApiResponse> {
    const reply = await this.Call(LegacyApiPaths.GET_PROGRAM_SUMMARY, ApiMethod.Post, {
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
