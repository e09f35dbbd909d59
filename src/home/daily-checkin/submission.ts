import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { toTimecode } from '../../core/time-text';
import { ChatNext, Following } from '../../shared/chat/chat-script';
import { Checkin } from '../daily-checkin.service';
import { SleepDiaryEntry } from '../models/sleep-diary-entry';
import type { HomeDailyCheckinComponent as Page } from './home-daily-checkin.component';
import { collectNaps } from './naps';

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
  const outcome = answer('VOSK_LOG_GOAL');
  const date = page.getDay();

  const { LogGoal, selectedDailyCheckin, selectedSleepDiary } = page;
  const following = sendCheckin(page, {
    goal: outcome === undefined ? undefined : Object.assign(LogGoal, { Outcome: outcome }),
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

/**
 * Sends again what didn't arrive, or asks for it anew, unless the person has told the day on another phone by now. Whoever
 * takes their choice back when everything has arrived finds nothing left to send.
 */
export async function goOnWithUnsent(page: Page, isWanted: number): Promise<ChatNext> {
  const day = page.getDay();
  const found = page.DailyCheckinService.isOutdated(day);
  const isOutdated = await page.chat.waitFor('One moment...', isWanted ? found : page.patiently(found));
  if (isOutdated) {
    page.UnsentAnswers.forget(day);
    return page.leave(false, 'sleep-diary');
  }
  if (!isWanted) return page.answerAgain();
  const checkin = page.UnsentAnswers.get<Checkin>(day);
  if (!checkin) return recommendAction(page);
  // Without a connection nobody knows whether they would overwrite newer answers.
  return isOutdated === undefined ? 'VOSK_ASSESSMENT_FAILURE' : sendCheckin(page, checkin, true);
}

/** Goes on with the answers from before. They may still be on their way, and would overwrite any that are given now. */
export function followSending(page: Page): Following {
  const sending = page.UnsentAnswers.getSending(page.getDay());
  return sending ? awaitArrival(page, sending) : 'VOSK_ASSESSMENT_FAILURE';
}

/** What is sent again names its goal, as that of a chosen day does: the person may have another one by now. */
function sendCheckin(page: Page, checkin: Checkin, isAgain = false): Promise<ChatNext> {
  return awaitArrival(page, page.DailyCheckinService.send(page.getDay(), isAgain || !!page.selectedDailyCheckin, checkin));
}

/** Comes to the recommendation once everything has arrived. */
async function awaitArrival(page: Page, sending: Promise<boolean>): Promise<ChatNext> {
  page.DailyCheckinService.waiting = page.chat;
  const hasArrived = await page.chat.waitFor('Saving your check-in...', sending);
  return hasArrived ? recommendAction(page) : 'VOSK_ASSESSMENT_FAILURE';
}

function recommendAction(page: Page): ChatNext {
  return page.Actions.length ? 'VOSK_CONTENT_UPSELL' : 'VOSK_LOG_GOAL_COMPLETE';
}
