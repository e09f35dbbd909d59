import { inject, Injectable } from '@angular/core';
import { today } from '../core/dates';
import { GoalLog } from '../core/models/goal-log';
import { ServerRecord } from '../core/models/record';
import { ContextService } from '../core/services/context.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { UnsentAnswers } from '../core/services/unsent-answers';
import { VelnoraAssessmentService } from '../core/services/velnora-assessment.service';
import { toTimecode } from '../core/time-text';
import { DailyGoalService } from './daily-goal.service';

/**
 * What a person told of a day, as it is sent. It may wait on the device while the app is updated, and `isOutdated`
 * reads it by place, so a further parameter of these calls goes to their end.
 */
export interface Checkin {
  /** How their goal went; missing when that was not asked. */
  goal?: GoalLog;
  daily: Parameters<VelnoraAssessmentService['SubmitDaily']>;
  diary: Parameters<VelnoraAssessmentService['submitSleepDiaryCheckin']>;
}

export const CHECKIN_ERROR = "Your check-in didn't arrive. Check in again to send it.";

/** Sends what the coach and the sleep diary were told of a day. */
@Injectable({ providedIn: 'root' })
export class DailyCheckinService {
  private readonly ContextService = inject(ContextService);
  private readonly DailyGoalService = inject(DailyGoalService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly UnsentAnswers = inject(UnsentAnswers);
  private readonly VelnoraAssessmentService = inject(VelnoraAssessmentService);

  /** The conversation that waits for a check-in. There the coach says when it doesn't arrive, elsewhere the error bar. */
  waiting?: { MessageLoading: boolean };

  /** Says whether all of it has arrived; until then it stays on the device. The person may have chosen the day, YYYY-MM-DD. */
  async send(day: string, isChosen: boolean, checkin: Checkin): Promise<boolean> {
    const user = this.ContextService.user!;
    const { DailyLogComplete, SleepDiaryCheckinCompleted } = user;
    const { goal, daily, diary } = checkin;
    const isToday = () => day === today();
    const sending = this.UnsentAnswers.send(day, checkin, [
      ...(goal ? [this.DailyGoalService.submit(goal, isChosen || !isToday() ? day : undefined)] : []),
      this.VelnoraAssessmentService.SubmitDaily(...daily),
      this.VelnoraAssessmentService.submitSleepDiaryCheckin(...diary),
    ]);
    // The day counts as done while it is on its way, so that nothing asks for it again.
    const done = { DailyLogComplete: true, SleepDiaryCheckinCompleted: true };
    if (isToday()) Object.assign(user, done);
    const arrived = await sending;
    if (!arrived && !this.waiting?.MessageLoading) this.ContextService.setError(CHECKIN_ERROR);
    if (!isToday()) return arrived;
    // Once more, since the morning's context may have come meanwhile and not know of it yet.
    Object.assign(user, arrived ? done : { DailyLogComplete, SleepDiaryCheckinCompleted });
    if (arrived) this.NotificationsLocalService.skipCheckinToday();
    return arrived;
  }

  /** What the server knows of a day, as it stands there, and whether the person has told all of it. */
  async fetch(day: string): Promise<{ checkin?: ServerRecord; night?: ServerRecord; isTold: boolean; Succeeded: boolean }> {
    const replies = await Promise.all([
      this.VelnoraAssessmentService.getDailyCheckins(day, day),
      this.VelnoraAssessmentService.getSleepDiaryCheckins(day, day),
    ]);
    const [checkin, night] = replies.map(({ Data }) => Data?.[day]);
    const isTold = !!checkin?.PQUSID && !!night?.PQUSID;
    return { checkin, night, isTold, Succeeded: replies.every(({ Succeeded }) => Succeeded) };
  }

  /**
   * Whether the person has told a day on another phone since they told it here, where it lies unsent; nothing when that can't
   * be found out. Whoever was correcting a day decides for themselves.
   */
  async isOutdated(day: string): Promise<boolean | undefined> {
    const unsent = this.UnsentAnswers.get<Checkin>(day);
    if (!unsent) return false;
    const { daily, diary } = unsent;
    const [, quality, feel, , checkinId] = daily;
    const [bedTime, , , wakeTime, , , nightId] = diary;
    if (checkinId || nightId) return false;
    const { checkin, night, isTold, Succeeded } = await this.fetch(day);
    if (!Succeeded) return undefined;
    if (!isTold) return false;
    // These very answers, of which a part may be missing yet.
    const here = [quality, feel, toTimecode(bedTime), toTimecode(wakeTime)];
    const there = [checkin?.['RateSleepLast24'], checkin?.['HowDoYouFeelToday'], night?.['SdBedTime'], night?.['SdWakeTime']];
    return here.join() !== there.join();
  }
}
