import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { ApiService } from '../../core/api/api.service';
import { LegacyApiPaths } from '../../core/constants/api-paths';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { today } from '../../core/dates';
import { ServerRecord, toList } from '../../core/models/record';
import { ContextService } from '../../core/services/context.service';
import { SleepService } from '../../core/services/sleep.service';
import { TimeService } from '../../core/services/time.service';
import { CheckinContentConfig } from '../models/check-in';
import { setCheckinPickers } from '../pickers';
import { ProgramService } from '../program.service';

/** Fills a check-in with the night that a tracker saw, and sends it. */
@Injectable({ providedIn: 'root' })
export class CheckinService extends ApiService {
  private readonly ContextService = inject(ContextService);
  private readonly ProgramService = inject(ProgramService);
  private readonly SleepService = inject(SleepService);
  private readonly TimeService = inject(TimeService);

  /** The check-in on show, or the last one. */
  Checkin = new CheckinContentConfig();

  /** It has been sent. */
  isReadOnly(): boolean {
    return this.Checkin.UserSet;
  }

  /** The night is to come from a tracker. */
  isWearableAuto(): boolean {
    return this.Checkin.SleepDataSource !== 0;
  }

  isWearableValid(): boolean {
    return this.Checkin.WearableValid;
  }

  /** Works the night's figures out of the pickers. */
  generateSleep(): void {
    const { BedTimePicker, WakeTimePicker, TimeAwakeDuration } = this.Checkin;
    this.Checkin.Sleep = this.SleepService.generateSleep(BedTimePicker, WakeTimePicker, TimeAwakeDuration.MinutesAsleep);
  }

  /** Has the server ask the tracker, and takes over last night. Without it the call counts as failed. */
  async SyncWearable(): Promise<ApiResponse> {
    const { Checkin, ContextService, TimeService } = this;
    const day = today();
    const body = { CID: ContextService.CID, DateTo: day, DateFrom: day };
    const reply = await this.post(LegacyApiPaths.SYNC_WEARABLE, body);
    if (!reply.Succeeded) return reply;
    const night = toList<ServerRecord>(reply.Data?.SleepDates).find(({ dateOfSleep }) => dateOfSleep === day);
    if (!night) return { ...reply, Succeeded: false };
    Checkin.MinutesAwake = Number(night['timeAwake']);
    Checkin.BedTime = night['bedTime'];
    Checkin.WakeTime = night['getUpTime'];
    setCheckinPickers(Checkin, TimeService);
    Checkin.WearableValid = true;
    return reply;
  }

  async SubmitCheckin(): Promise<ApiResponse> {
    const { Checkin, ContextService } = this;
    // Whoever came in on a later page hasn't seen the night's figures yet.
    if (!Checkin.Sleep.TimeInBed) this.generateSleep();
    Checkin.TimeEnd = new Date();
    Checkin.TimeToComplete = (Checkin.TimeEnd.getTime() - Checkin.TimeStart.getTime()) / 1000;
    const { Sleep } = Checkin;
    const body = {
      PID: this.ProgramService.Program?.PID,
      CID: ContextService.CID,
      MinutesInBed: Sleep.TimeInBed,
      MinutesAwake: Sleep.TimeAwake,
      MinutesAsleep: Sleep.TimeAsleep,
      SleepEfficiency: Sleep.SleepEfficiency,
      BedTime: Sleep.BedTime,
      WakeTime: Sleep.GetUpTime,
      SleepDataSource: Checkin.SleepDataSource,
      SleepQuality: Checkin.SleepQuality,
      Mood: Checkin.Mood,
      Energy: Checkin.Energy,
      Focus: Checkin.Focus,
      Goal: Checkin.Goal,
      GoalOutcome: Checkin.GoalOutcome,
      TimeToComplete: Checkin.TimeToComplete,
    };
    const reply = await this.post(LegacyApiPaths.SUBMIT_CHECKIN, body);
    if (!reply.Succeeded) return reply;
    Checkin.UserSet = true;
    const { GoalOutcome = Checkin.GoalOutcome, DailyLogComplete } = reply.Data ?? {};
    // Some goals follow from the night, and only the server knows how.
    if (Checkin.GoalSeletion?.AutoCompute) Checkin.GoalOutcome = GoalOutcome;
    if (DailyLogComplete && ContextService.user) ContextService.user.DailyLogComplete = true;
    ContextService.track(TrackEvents.CHECKIN_COMPLETE, TrackCategories.GOALS, TrackActions.VIEW, 1, body);
    return reply;
  }
}
