import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import type { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { toTimecode } from '../../core/time-text';
import { ChatNext } from '../../shared/chat/chat-script';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import type { HomeDailyCheckinComponent as Page } from './home-daily-checkin.component';
import { collectNaps } from './naps';

/** A day's check-in as it is sent. */
interface Checkin {
  /** Whether the goal was met, 1 or 0; missing when that was not asked. */
  goal?: number;
  daily: Parameters<VelnoraAssessmentService['SubmitDaily']>;
  diary: Parameters<VelnoraAssessmentService['submitSleepDiaryCheckin']>;
}

/** Sends the day's check-in with its night. */
export function submitCheckin(page: Page): Promise<ChatNext> {
  const answer = (key: ChatStepKey): any => page.chat.getResponseValue(ChatStepIds[key]);
  const rating = answer('VOSK_NEW_SLEEP_LAST_24');
  const feel = answer('VOSK_ZONE_HOW_FEEL');
  const bedTime = answer('VOSK_SLEEP_DIARY_BEDTIME');
  const timeToSleep = answer('VOSK_SLEEP_DIARY_FALL_ASLEEP');
  const timeDisturbances = answer('VOSK_SLEEP_DIARY_LOSE_AWAKENING');
  const wakeTime = answer('VOSK_SLEEP_DIARY_WAKEUPTIME');
  const naps = collectNaps(page);
  const date = page.getDay();

  const { selectedDailyCheckin, selectedSleepDiary } = page;
  const following = sendCheckin(page, {
    goal: answer('VOSK_LOG_GOAL'),
    daily: [0, rating, feel, 0, selectedDailyCheckin?.PQUSID, date],
    diary: [bedTime, timeToSleep, timeDisturbances, wakeTime, '', naps, selectedSleepDiary?.PQUSID, date],
  });

  const night = new SleepDiaryEntry();
  night.populateWithReplica({
    date,
    bedTime: toTimecode(bedTime),
    wakeTime: toTimecode(wakeTime),
    timeToSleep,
    timeDisturbances,
    naps,
  });
  night.calculateHoursSlept();
  page.ContextService.track(TrackEvents.DAILY_CHECKIN, TrackCategories.CHECKIN, TrackActions.SUBMIT, 1, {
    Date: date,
    Last24: rating,
    HowFeel: feel,
    LastSleep: 0,
    PHQ: 0,
    BedTime: bedTime,
    TimeToSleep: timeToSleep,
    TimeLoseAwakening: timeDisturbances,
    WakeTime: wakeTime,
    Reflection: '',
    HadNaps: naps.length ? 1 : 0,
    Nap: naps[0] ?? null,
    TimeAsleep: parseFloat(night.hoursSlept),
  });
  return following;
}

/** Sends again what didn't arrive. */
export function sendAgain(page: Page): Promise<ChatNext> {
  return sendCheckin(page, page.UnsentAnswers.get<Checkin>(page.getDay())!);
}

/** Comes to the recommendation once everything has arrived. Somebody who has left by then is told of a failure. */
async function sendCheckin(page: Page, checkin: Checkin): Promise<ChatNext> {
  const { ContextService, DailyGoalService, LogGoal, VelnoraAssessmentService: service } = page;
  const { goal, daily, diary } = checkin;
  const user = ContextService.user!;
  const { DailyLogComplete, SleepDiaryCheckinCompleted } = user;
  const isToday = page.isToday();
  const isGoalOpen = goal !== undefined && LogGoal.SelectedGoal && !LogGoal.OutcomeSubmitted;
  const sending = page.UnsentAnswers.send(page.getDay(), checkin, [
    ...(isGoalOpen ? [DailyGoalService.submit(LogGoal, goal, page.selectedDailyCheckin?.date)] : []),
    service.SubmitDaily(...daily),
    service.submitSleepDiaryCheckin(...diary),
  ]);
  // Today counts as done while it is on its way, so that nothing asks for it again.
  if (isToday) user.DailyLogComplete = user.SleepDiaryCheckinCompleted = true;
  void sending.then((arrived) => {
    if (arrived) {
      if (isToday) page.NotificationsLocalService.skipCheckinToday();
      return;
    }
    if (isToday) Object.assign(user, { DailyLogComplete, SleepDiaryCheckinCompleted });
    if (!page.isOpen) ContextService.setError("Your check-in didn't arrive. Check in again to send it.");
  });
  if (!(await page.chat.waitFor('Saving your check-in...', sending))) return 'VOSK_ASSESSMENT_FAILURE';
  return page.Actions.length ? 'VOSK_CONTENT_UPSELL' : 'VOSK_LOG_GOAL_COMPLETE';
}
