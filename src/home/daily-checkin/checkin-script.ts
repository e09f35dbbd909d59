import { ChatInputTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ChatNext, ChatScript, Following } from '../../shared/chat/chat-script';
import { SLEEP_QUALITIES } from '../models/daily-checkin-entry';
import type { HomeDailyCheckinComponent as Page } from './home-daily-checkin.component';
import { askForNap, findNextNapStep, getAnswers, isNapPossible } from './naps';
import { goOnWithUnsent, submitCheckin } from './submission';

/** What the coach asks every day, in this order. The answers of a day that is corrected stand there already. */
export const checkinScript: ChatScript<Page> = {
  VOSK_NEW_SLEEP_LAST_24: {
    says: (page) =>
      `Firstly, how would you rate the quality of your sleep in ${page.isToday() ? 'the' : 'those'} last 24 hours?`,
    input: ChatInputTypes.BUTTONS,
    options: SLEEP_QUALITIES,
    value: (page) => page.selectedDailyCheckin?.sleepQuality || undefined,
    next: 'VOSK_ZONE_HOW_FEEL',
  },
  VOSK_ZONE_HOW_FEEL: {
    says: (page) => (page.isToday() ? 'And how do you feel today?' : 'And how did you feel the next day?'),
    input: ChatInputTypes.BUTTONS,
    options: [
      ['Terrific I have lots of energy', 0],
      ['Pretty good but I am a little tired', 1],
      ['Pretty average I feel quite tired', 2],
      ['Not great I am exhausted', 3],
    ],
    // 0 stands for a day without an answer, too.
    value: (page) => page.selectedDailyCheckin?.feel || undefined,
    next: askForNight,
  },
  VOSK_SLEEP_DIARY_BEDTIME: {
    says: 'What time did you go to bed?',
    input: ChatInputTypes.TIME_PICKER,
    value: (page) => page.selectedSleepDiary?.bedTime || '10:00PM',
    next: 'VOSK_SLEEP_DIARY_FALL_ASLEEP',
  },
  VOSK_SLEEP_DIARY_FALL_ASLEEP: {
    says: 'and about how long did it take you to fall asleep?',
    input: ChatInputTypes.TIME_DURATION,
    value: (page) => Number(page.selectedSleepDiary?.timeToSleep) || 0,
    next: 'VOSK_SLEEP_DIARY_LOSE_AWAKENING',
  },
  VOSK_SLEEP_DIARY_LOSE_AWAKENING: {
    says: 'Roughly how much sleep did you lose from disturbances after falling asleep?',
    input: ChatInputTypes.TIME_DURATION,
    value: (page) => Number(page.selectedSleepDiary?.timeDisturbances) || 0,
    next: 'VOSK_SLEEP_DIARY_WAKEUPTIME',
  },
  VOSK_SLEEP_DIARY_WAKEUPTIME: {
    says: 'What time did you wake up?',
    input: ChatInputTypes.TIME_PICKER,
    value: (page) => page.selectedSleepDiary?.wakeTime || '7:00AM',
    next: 'VOSK_SLEEP_DIARY_NAPS',
  },
  VOSK_SLEEP_DIARY_NAPS: {
    says: askForNap,
    input: ChatInputTypes.BUTTONS,
    options: [['Yes', 1], ['No', 0]],
    next: (page) => findNextNapStep(page) ?? askForGoal(page),
  },
  VOSK_SLEEP_DIARY_NAP_START: {
    says: 'Roughly at what time did you start your nap?',
    input: ChatInputTypes.TIME_PICKER,
    value: (page) => getAnswers(page, 'VOSK_SLEEP_DIARY_NAP_START').at(-1) ?? '1:00PM',
    next: 'VOSK_SLEEP_DIARY_NAP_END',
  },
  VOSK_SLEEP_DIARY_NAP_END: {
    says: 'At what time did you wake up from your nap?',
    input: ChatInputTypes.TIME_PICKER,
    value: '2:00PM',
    next: (page) => {
      if (isNapPossible(page)) return askForGoal(page);
      page.chat.say('Start time cannot be more than end time');
      return 'VOSK_SLEEP_DIARY_NAP_START';
    },
  },
  VOSK_LOG_GOAL: {
    says: (page) => page.LogGoal.SelectedGoal!.GoalPrompt,
    input: ChatInputTypes.BUTTONS,
    options: [['Yes', 1], ['No, not this time', 0]],
    next: logGoal,
  },
  VOSK_ASSESSMENT_FAILURE: {
    says: (page) => {
      const day = page.isToday() ? '' : ` for the ${page.nameDay()}`;
      const refusal = page.UnsentAnswers.getRefusal(page.getDay());
      const question = `Your check-in${day} hasn't arrived yet. Would you like to send it again?`;
      return refusal ? [refusal, question] : question;
    },
    input: ChatInputTypes.BUTTONS,
    options: [['Yes, send it again', 1], ["No, I'd rather answer again", 0]],
    next: goOnWithUnsent,
  },
  VOSK_CONTENT_UPSELL: {
    says: (page) => `I recommend you take a look at "${page.Actions[0].Title}", would you like to go to it?`,
    input: ChatInputTypes.BUTTONS,
    options: [['Yes please', 1], ['No thanks', 0]],
    next: (page, answer) => (answer === 1 ? followAction(page) : 'VOSK_LOG_GOAL_COMPLETE'),
  },
  VOSK_LOG_GOAL_COMPLETE: {
    says: (page) => `Thanks for checking in${page.isToday() ? ", let's do it again tomorrow" : ''}`,
    input: ChatInputTypes.BUTTONS,
    options: [['Ok', 1]],
    next: (page) => {
      page.forgetSelection();
      page.ContextService.setBackRoute('home');
      return page.leave(false, 'sleep-diary');
    },
  },
};

/** Asks for the night once it is clear what is known of it. */
async function askForNight(page: Page): Promise<ChatNext> {
  await page.chat.waitFor('One moment...', page.patiently(page.findNight()));
  return 'VOSK_SLEEP_DIARY_BEDTIME';
}

/** Asks after the goal when its question has arrived by now. */
function askForGoal(page: Page): Following {
  return page.LogGoal.SelectedGoal?.GoalPrompt ? 'VOSK_LOG_GOAL' : submitCheckin(page);
}

function logGoal(page: Page, outcome: number): Following {
  const praise = `Bravo! Congratulations on achieving your goal${page.isToday() ? ' today' : ''}`;
  page.chat.say(outcome === 1 ? praise : 'That’s alright! Tomorrow is a new day!');
  return submitCheckin(page);
}

/** Opens what was recommended; what lies outside the app opens beside it. */
function followAction(page: Page): Following {
  const [{ Title, ActionURL, MediaName, ExternalURL }] = page.Actions;
  page.ContextService.track(TrackEvents.FOLLOW_ACTION, TrackCategories.LANDING, TrackActions.CLICK, 1, {
    Title,
    URL: ActionURL,
    Alias: MediaName,
    Origin: 'checkin',
  });
  if (!ExternalURL) return page.leave(true, ActionURL);
  window.open(ActionURL, '_blank');
  return 'VOSK_LOG_GOAL_COMPLETE';
}
