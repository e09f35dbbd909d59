import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { Nap, napLength, readTime, toTimecode, writeTime } from '../../core/time-text';
import type { HomeDailyCheckinComponent as Page } from './home-daily-checkin.component';

/** Asks whether the next known nap stands; after them, or without any, asks for a nap. */
export function askForNap(page: Page): string {
  const naps = getKnownNaps(page);
  const nap = naps[getAnswers(page).length];
  if (nap === undefined) return naps.length ? 'Did you have a nap at another time?' : 'Did you also have a nap?';
  if (typeof nap === 'number') return `Did you also have a nap of ${page.TimeService.formatDuration(0, nap)}?`;
  const [start, end] = [nap.startTime, nap.endTime].map((time) => writeTime(readTime(time)));
  return `Did you also have a nap from ${start} to ${end}?`;
}

/** The question that follows the latest answer on naps, or nothing when they are all told. */
export function findNextNapStep(page: Page): ChatStepKey | undefined {
  const known = getKnownNaps(page).length;
  const answers = getAnswers(page);
  if (answers.length > known) return answers.at(-1) === 1 ? 'VOSK_SLEEP_DIARY_NAP_START' : undefined;
  // Where a known nap was wrong, the right one may be told.
  return answers.length < known || answers.includes(0) ? 'VOSK_SLEEP_DIARY_NAPS' : undefined;
}

/** The known naps that stand, and the one that was told. */
export function collectNaps(page: Page): (Nap | number)[] {
  const known = getKnownNaps(page);
  const answers = getAnswers(page);
  const naps = known.filter((_, index) => answers[index] === 1);
  return answers[known.length] === 1 ? [...naps, getToldNap(page)] : naps;
}

/** The nap that was told ends after it begins. */
export function isNapPossible(page: Page): boolean {
  return napLength(getToldNap(page)) > 0;
}

/** Every answer to a step; those on naps are 1 or 0 for each known one, and then for another one. */
export function getAnswers(page: Page, key: ChatStepKey = 'VOSK_SLEEP_DIARY_NAPS'): any[] {
  return page.chat.Responses.filter(({ PQFID }) => PQFID === ChatStepIds[key]).map(({ FieldValue }) => FieldValue);
}

function getToldNap(page: Page): Nap {
  const time = (key: ChatStepKey) => toTimecode(getAnswers(page, key).at(-1));
  return { startTime: time('VOSK_SLEEP_DIARY_NAP_START'), endTime: time('VOSK_SLEEP_DIARY_NAP_END') };
}

function getKnownNaps(page: Page): (Nap | number)[] {
  return page.selectedSleepDiary?.naps ?? [];
}
