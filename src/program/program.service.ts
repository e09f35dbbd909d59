import { inject, Injectable } from '@angular/core';
import dayjs from 'dayjs';
import { ApiResponse, Badge, VelnoraStatus } from '../core/api/api-response';
import { ApiMethod } from '../core/api/api-session';
import { LegacyApiPaths, RestApiPaths } from '../core/constants/api-paths';
import { ProgramContentTypes } from '../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { ServerRecord } from '../core/models/record';
import { TimeService } from '../core/services/time.service';
import { Program, SectionItem } from './models/program';
import { ProgramSummary } from './models/program-summary';
import { setCheckinPickers, setQuizPickers } from './pickers';
import { ProgramState } from './program-state';

/** When a person sleeps, and when the app may speak to them; times are texts such as "10:30PM". */
export interface SleepSchedule {
  CID: number | undefined;
  GetUpTime: string;
  BedTime: string;
  DoNotDisturb: boolean;
  CheckInTime: string;
  WindDownTime: string;
  /** In minutes. */
  SleepTotal: number;
}

/** Plays programs, and keeps the goals and challenges that go with them. */
@Injectable({ providedIn: 'root' })
export class ProgramService extends ProgramState {
  private readonly TimeService = inject(TimeService);

  // Loading. Each call resolves in any case; a reply that nobody waits for any more changes nothing.

  GetProgram(alias: string): Promise<ApiResponse> {
    return this.load('program', LegacyApiPaths.GET_PROGRAM, { Program: alias, CID: this.ContextService.CID }, (record) => {
      this.Program = new Program();
      this.Program.populate(record);
    });
  }

  /** Loads an item of the present section. */
  GetProgramSectionItem(alias: string): Promise<ApiResponse> {
    const body = { ...this.place(), Item: alias };
    return this.load('item', LegacyApiPaths.GET_PROGRAM_SECTION_ITEM, body, (record) => {
      const item = new SectionItem();
      item.populate(record);
      this.BackgroundTint = item.MediaBGSecondaryColor || this.BackgroundTint;
      this.ProgramSectionItem = item;
    });
  }

  /** Loads a content of the present item with its configuration. */
  GetProgramSectionItemContent(alias: string): Promise<ApiResponse> {
    const item = this.ProgramSectionItem;
    const body = { ...this.place(), PSIID: item?.PSIID, Content: alias, ShortComplete: item?.ShortComplete ? 1 : 0 };
    return this.load('content', LegacyApiPaths.GET_PROGRAM_SECTION_ITEM_CONTENT, body, (record) => {
      // Aliases repeat from item to item.
      const content = item === this.ProgramSectionItem && this.getProgramSectionItemContent(alias);
      if (!content) return;
      content.populateConfigData(record);
      if (content.Type === ProgramContentTypes.QUIZ) setQuizPickers(content.ConfigData, this.TimeService);
      if (content.Type === ProgramContentTypes.CHECKIN) setCheckinPickers(content.ConfigData, this.TimeService);
      this.ProgramSectionItemContent = content;
    });
  }

  /** Asks where the person stands in the program; `Data` is the route. */
  GetProgramCurrentContent(): Promise<ApiResponse<string>> {
    return this.post(LegacyApiPaths.GET_PROGRAM_CURRENT_CONTENT, { PID: this.Program?.PID, CID: this.ContextService.CID });
  }

  /** Fetches the overview of a program; on success `Data` is a `ProgramSummary`. */
  async GetProgramSummary(program: string): Promise<ApiResponse> {
    const reply = await this.post(LegacyApiPaths.GET_PROGRAM_SUMMARY, { Program: program, CID: this.ContextService.CID });
    if (!reply.Succeeded) return reply;
    const summary = new ProgramSummary();
    summary.populate(reply.Data);
    return { ...reply, Data: summary };
  }

  // Notifications

  /** Tells that a notification of the program was followed; `Data` is the route that it leads to. */
  ActionNotification(notificationId: string, source: string): Promise<ApiResponse<string>> {
    const body = { PID: this.Program?.PID, CID: this.ContextService.CID, NSID: notificationId, Source: source };
    return this.post(LegacyApiPaths.ACTION_NOTIFICATION, body);
  }

  /** The same for a notification that is the person's own. */
  ActionUserNotification(source: string, contentId: string): Promise<ApiResponse<string>> {
    return this.post(LegacyApiPaths.ACTION_USER_NOTIFICATION, { source, contentId });
  }

  // Goals and the daily log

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

  setSleepSchedule(schedule: SleepSchedule): Promise<ApiResponse> {
    return this.post(LegacyApiPaths.SET_SLEEP_SCHEDULE, schedule);
  }

  // Challenges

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

  override badgesEarnedDetected(badges: Badge[]): void {
    this.ContextService.badgesEarnedDetected(badges);
  }

  override statusChangeDetected(status: VelnoraStatus): void {
    this.ContextService.statusChangeDetected(status);
  }

  /** Reports what became of the present item. */
  trackItem(event: string, action: string, more: ServerRecord = {}, category = this.ProgramSectionItem?.Title ?? ''): void {
    const { Program, ProgramSection, ProgramSectionItem } = this;
    this.ContextService.track(event, category, action, 1, {
      Title: ProgramSectionItem?.Title,
      Alias: ProgramSectionItem?.Alias,
      PSIID: ProgramSectionItem?.PSIID,
      PSID: ProgramSection?.PSID,
      PID: Program?.PID,
      ProgramTitle: Program?.Title,
      ProgramAlias: Program?.Alias,
      ...more,
    });
  }

  /** Where in the programs the person is, for what the tools report. */
  getTrackedPlace(): ServerRecord {
    const { Program, ProgramSection, ProgramSectionItem } = this;
    return {
      Program: Program?.Title,
      ProgramAlias: Program?.Alias,
      PID: Program?.PID,
      ProgramSection: ProgramSection?.Title,
      ProgramSectionAlias: ProgramSection?.Alias,
      PSID: ProgramSection?.PSID,
      ProgramSectionItem: ProgramSectionItem?.Title,
      ProgramSectionItemAlias: ProgramSectionItem?.Alias,
      PSIID: ProgramSectionItem?.PSIID,
    };
  }

  private async load(
    level: 'program' | 'item' | 'content',
    path: string,
    body: ServerRecord,
    take: (record: ServerRecord) => void,
  ): Promise<ApiResponse> {
    const request = this.post(path, body);
    this.awaited[level] = request;
    const reply = await request;
    if (reply.Succeeded && this.awaited[level] === request) take(reply.Data);
    return reply;
  }

  private place(): ServerRecord {
    return { PID: this.Program?.PID, PSID: this.ProgramSection?.PSID, CID: this.ContextService.CID };
  }
}
