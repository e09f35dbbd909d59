import { ChatStepIds } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { inWeeks } from '../../core/ordinal';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { findGoal, getGoalAreas, getGoals, goalAreas } from '../goal-options';
import { OnboardingModes } from '../onboarding-modes';
import { areRemindersWanted, getReminderTime } from './reminders';

/** The first sleep goal, and the end of the conversation. */
export const goalSteps: ChatScript<Page> = {
  VOSK_SLEEP_GOAL_INTRO: {
    says: [
      'Now, let’s turn to improving your sleep by focusing on the small steps we can take to get you there',
      'Would you like to set a sleep goal?',
    ],
    input: ChatInputTypes.BUTTONS,
    options: [['Yes please', 1], ['No thanks', 0]],
    next: (page, answer) => (answer === 0 ? handleGoalDefer(page) : 'VOSK_SELECT_GOAL_CATEGORY'),
  },
  VOSK_SELECT_GOAL_CATEGORY: {
    says: 'Where would you like to focus?',
    input: ChatInputTypes.BUTTONS,
    options: (page) => getGoalAreas(isShiftWorker(page)).map(({ title, id }) => [title, id] as const),
    next: 'SELECT_GOAL',
  },
  SELECT_GOAL: {
    says: (page) =>
      "OK, we can help you with that. Now let’s choose a daily action to help you " + getGoalCategory(chosenArea(page)),
    input: ChatInputTypes.BUTTONS,
    options: (page) => getGoals(chosenArea(page), isShiftWorker(page)).map(({ title, id }) => [title, id] as const),
    next: handleGoalSubmission,
  },
  VOSK_START_PROGRAM: {
    says: 'We are all done setting you up now. Let’s take you to your home screen!',
    input: ChatInputTypes.BUTTONS,
    options: [["Let's do it", 1]],
    next: (page) => page.endChat(page.Mode === OnboardingModes.MANAGE_GOALS ? 'challenges' : 'platform'),
  },
};

/**
 * Begins with the goals; after a reassessment there are some already. Who comes from home to choose another goal has
 * nothing left to finish, and is reminded of nothing.
 */
export function handleGoals(page: Page): ChatNext {
  if (page.isAgain()) return 'VOSK_REASSESSMENT_CLOSEOUT';
  if (areRemindersWanted(page) && !page.ContextService.user?.Onboarded) {
    page.NotificationsLocalService.incompleteSleepGoal(page.User.FirstName, getReminderTime(page));
  }
  page.ContextService.ForceHighRisk = false;
  void page.ContextService.BeginOnboarding();
  page.ContextService.track(TrackEvents.NEXT_STEPS, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1);
  page.ContextService.user!.NextSteps = true;
  return 'VOSK_SLEEP_GOAL_INTRO';
}

/** The time between two assessments, in words. */
export function getReassessmentTimeframe(page: Page): string {
  return inWeeks(page.ContextService.installation?.ReassessmentTimeframe ?? 42);
}

function getGoalCategory(area: number): string {
  const title = goalAreas.find(({ id }) => id === area)?.title ?? '';
  return title.charAt(0).toLowerCase() + title.slice(1);
}

function handleGoalDefer(page: Page): ChatNext {
  page.chat.say(
    `Thanks ${page.User.FirstName}. Know that if you ever want to set up a sleep goal you are able to do so by ` +
      'simply going to the goals screen and manage your goal',
  );
  return handleOnboarded(page);
}

/** Has the server keep the goal, and reminds of it every morning. */
async function handleGoalSubmission(page: Page, goalId: number): Promise<ChatNext> {
  const isReminded = areRemindersWanted(page);
  const submission = page.ProgramGoalsService.SubmitGoalsSelection(goalId, isReminded ? 1 : 0, '');
  const reply = await page.chat.waitFor('One moment...', submission);
  if (reply.Succeeded) {
    remind(page, goalId, isReminded);
    page.chat.say(
      "Great, let's make that your sleep goal",
      'We can log this goal daily to help you track your progress',
    );
  } else {
    page.chat.say(reply.ErrorMessage);
  }
  return handleOnboarded(page);
}

function remind(page: Page, goalId: number, isReminded: boolean): void {
  const track = (event: string, properties: Record<string, unknown>) =>
    page.ContextService.track(event, TrackCategories.GOALS, TrackActions.CLICK, 1, properties);
  const properties = { Goal: goalId, NotificationPreference: isReminded ? 1 : 0 };
  track(TrackEvents.GOAL_SELECTED, properties);
  if (!isReminded) return page.NotificationsLocalService.removeLogGoal();
  const time = new Date();
  time.setHours(8, 30, 0, 0);
  const title = `${page.User.FirstName}, ${findGoal(goalId)?.question.toLowerCase()}`;
  track(TrackEvents.GOAL_SELECTED_NOTIFICATION, {
    ...properties,
    NotificationTiming: time,
    NotificationMessage: title,
  });
  page.NotificationsLocalService.setLogGoal(time, title);
}

function handleOnboarded(page: Page): ChatNext {
  page.NotificationsLocalService.clearIncompleteSleepGoal();
  page.ContextService.track(TrackEvents.ONBOARDED, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1);
  page.ContextService.user!.Onboarded = true;
  void page.ContextService.Onboard();
  return 'VOSK_START_PROGRAM';
}

function chosenArea(page: Page): number {
  return page.chat.getResponseValue(ChatStepIds.VOSK_SELECT_GOAL_CATEGORY);
}

function isShiftWorker(page: Page): boolean {
  return page.ContextService.user?.UserData.ShiftWorker === 1;
}
