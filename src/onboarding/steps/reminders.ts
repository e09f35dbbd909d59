import { ChatInputTypes } from '../../core/constants/enums';
import { StorageKeys } from '../../core/constants/storage-keys';
import { readTime, writeTimecode } from '../../core/time-text';
import { ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { setResume } from '../unfinished';
import { handleCompanyMetadata } from './company';

const MORNING = '9:00AM';
/** The choices of a time of day: a set time, the time it is now, or one that the person picks. */
const SET_TIMES: Record<number, string> = { 1: '09:00', 2: '13:00', 3: '18:00' };
const PICKED_TIME = 5;

/** Whether and when to remind, and whether the assessment begins now. */
export const reminderSteps: ChatScript<Page> = {
  VOSK_NOTIFICATIONS: {
    says: (page) => [
      `${page.User.FirstName} to get the most out of this program it is strongly recommended you enable ` +
        'notifications, so I can send you tips and reminders',
      "If you want notifications, please press 'Allow' when prompted",
    ],
    input: ChatInputTypes.BUTTONS,
    options: [['Yes please', 0], ['No thanks', 1]],
    next: (page, answer) => {
      page.LocalStorageService.setStorageByKey(StorageKeys.NOTIFICATION_ENABLED, answer === 1 ? 'NO' : 'YES');
      if (answer === 1) {
        page.NotificationsLocalService.clearIncompleteSleepAssessment();
        return handleSleepAssessmentStart(page);
      }
      page.NotificationsLocalService.incompleteSleepAssessment(page.User.FirstName, timecodeNow());
      return 'SELECT_GOAL_NOTIFICATION_CONFIRM';
    },
  },
  SELECT_GOAL_NOTIFICATION_CONFIRM: {
    says: "When's a good time of the day for me to send notifications?",
    input: ChatInputTypes.BUTTONS,
    options: [
      ['Morning', 1],
      ['Afternoon', 2],
      ['Evening', 3],
      ['Same time as now', 4],
      ["I'll give you a time", PICKED_TIME],
    ],
    next: (page, choice) =>
      choice === PICKED_TIME ? 'SELECT_GOAL_NOTIFICATION_CUSTOM' : takeReminderTime(page, choice, ''),
  },
  SELECT_GOAL_NOTIFICATION_CUSTOM: {
    says: 'What time would you like to be receive notifications?',
    input: ChatInputTypes.TIME_PICKER,
    value: MORNING,
    next: (page, time) => takeReminderTime(page, PICKED_TIME, time),
  },
  VOSK_SLEEP_ASSESSMENT_START: {
    says: [
      "Let’s get started! I'm now going to take you through a sleep assessment that goes for about 5 minutes, to " +
        'better understand your sleep habits and how they may be affecting your health',
      'This will help me to provide you with the best possible advice and support',
      'Are you ready to begin?',
    ],
    input: ChatInputTypes.BUTTONS,
    options: [["Let's start now", 0], ["I'm too busy", 1]],
    next: (page, answer) => {
      if (answer === 1) return 'VOSK_SLEP_ASSESSMENT_COME_BACK';
      page.NotificationsLocalService.clearSleepAssessmentReminder();
      return handleCompanyMetadata(page);
    },
  },
  VOSK_SLEP_ASSESSMENT_COME_BACK: {
    says: (page) => [`Completely understand ${page.User.FirstName}`, 'When is a good time to come back?'],
    input: ChatInputTypes.TIME_PICKER,
    value: MORNING,
    next: (page, time) => {
      page.NotificationsLocalService.setSleepAssessementReminder(page.User.FirstName, toTimecode(time));
      setResume(page);
      return 'VOSK_SLEP_ASSESSMENT_START_NOW';
    },
  },
  VOSK_SLEP_ASSESSMENT_START_NOW: {
    says: (page) => [
      `Thank ${page.User.FirstName}, I will give you a nudge then to come back and complete the sleep assessment`,
      "If you are ready in the meantime, just press 'Start now' to begin the assessment",
    ],
    input: ChatInputTypes.BUTTONS,
    options: [['Start now', 1]],
    next: (page) => {
      page.NotificationsLocalService.clearSleepAssessmentReminder();
      page.LocalStorageService.removeStorageByKey(StorageKeys.RESUME_DATA);
      return handleCompanyMetadata(page);
    },
  },
};

/** Keeps the time of day for reminders: one of the choices, or the picked time. */
function setNotificationPreference(page: Page, choice: number, time: string): void {
  const timecode = choice === PICKED_TIME ? toTimecode(time) : (SET_TIMES[choice] ?? timecodeNow());
  page.LocalStorageService.setStorageByKey(StorageKeys.NOTIFICATION_TIME, timecode);
}

export function wasAskedForReminders(page: Page): boolean {
  return page.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_ENABLED, '') !== '';
}

/** The person wants reminders; whoever was never asked does. */
export function areRemindersWanted(page: Page): boolean {
  return page.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_ENABLED, 'YES') === 'YES';
}

/** The time of day for reminders. */
export function getReminderTime(page: Page): string {
  return page.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_TIME, '9:00');
}

function takeReminderTime(page: Page, choice: number, time: string) {
  page.chat.say(`Great thanks ${page.User.FirstName}`);
  setNotificationPreference(page, choice, time);
  page.NotificationsLocalService.incompleteSleepAssessment(page.User.FirstName, getReminderTime(page));
  return handleSleepAssessmentStart(page);
}

function handleSleepAssessmentStart(page: Page) {
  setResume(page);
  return 'VOSK_SLEEP_ASSESSMENT_START' as const;
}

function toTimecode(time: string): string {
  return writeTimecode(readTime(time));
}

function timecodeNow(): string {
  const now = new Date();
  return writeTimecode(now.getHours() * 60 + now.getMinutes());
}
