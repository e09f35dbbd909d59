import { ApiResponse } from '../../core/api/api-response';
import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { toTimecode } from '../../core/time-text';
import { ChatNext } from '../../shared/chat/chat-script';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import type { HomeDailyCheckinComponent as Page } from './home-daily-checkin.component';

/** Sends the day's check-in and its night while the conversation goes on, and comes to the recommendation. */
export function submitCheckin(page: Page): ChatNext {
  const answer = (key: ChatStepKey, missing: unknown): any => page.chat.getResponseValue(ChatStepIds[key]) ?? missing;
  const rating = answer('VOSK_NEW_SLEEP_LAST_24', 0);
  const feel = answer('VOSK_ZONE_HOW_FEEL', 0);
  const bedTime = answer('VOSK_SLEEP_DIARY_BEDTIME', '');
  const timeToSleep = answer('VOSK_SLEEP_DIARY_FALL_ASLEEP', '');
  const timeDisturbances = answer('VOSK_SLEEP_DIARY_LOSE_AWAKENING', '');
  const wakeTime = answer('VOSK_SLEEP_DIARY_WAKEUPTIME', '');
  const hadNaps = answer('VOSK_SLEEP_DIARY_NAPS', 0);
  const nap = hadNaps === 1 && {
    startTime: toTimecode(answer('VOSK_SLEEP_DIARY_NAP_START', '')),
    endTime: toTimecode(answer('VOSK_SLEEP_DIARY_NAP_END', '')),
  };
  const naps = nap ? [nap] : [];

  const { selectedDailyCheckin, selectedSleepDiary, VelnoraAssessmentService: service } = page;
  const date = page.getDay();
  const daily = service.SubmitDaily(0, rating, feel, 0, selectedDailyCheckin?.PQUSID, date);
  markDone(page, 'DailyLogComplete', daily);
  const diary = service.submitSleepDiaryCheckin(
    bedTime,
    timeToSleep,
    timeDisturbances,
    wakeTime,
    '',
    naps,
    selectedSleepDiary?.PQUSID,
    date,
  );
  markDone(page, 'SleepDiaryCheckinCompleted', diary);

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
    HadNaps: hadNaps,
    Nap: nap || null,
    TimeAsleep: parseFloat(night.hoursSlept),
  });
  return page.Actions.length ? 'VOSK_CONTENT_UPSELL' : 'VOSK_LOG_GOAL_COMPLETE';
}

/**
 * Today counts as done as soon as it is sent, so that nothing asks for it again. When the server refuses it, the person
 * is told, also on the page where they are by then, and today is open as before.
 */
function markDone(page: Page, flag: 'DailyLogComplete' | 'SleepDiaryCheckinCompleted', sent: Promise<ApiResponse>): void {
  const user = page.ContextService.user!;
  const log = page.LogGoal;
  const earlier = user[flag];
  const isToday = page.isToday();
  if (isToday) user[flag] = true;
  void sent.then(({ Succeeded, ErrorMessage }) => {
    if (Succeeded) return;
    // A logged goal has done the day's log already.
    if (isToday && !(flag === 'DailyLogComplete' && log.OutcomeSubmitted)) user[flag] = earlier;
    page.ContextService.setError(ErrorMessage);
  });
}
