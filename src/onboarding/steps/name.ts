import { ChatInputTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { formatName } from '../../core/names';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { OnboardingModes } from '../onboarding-modes';
import { setResume } from '../unfinished';

/** What the person is called. */
export const nameSteps: ChatScript<Page> = {
  NAME: {
    says: (page) =>
      page.Mode === OnboardingModes.CHALLENGE_NEW
        ? "What's your full name?"
        : "Firstly, I'd like to get to know you. What's your full name?",
    input: ChatInputTypes.TEXT,
    placeholder: 'Your name',
    next: (page, name) => {
      formatName(name, page.User);
      const { FirstName, LastName } = page.User;
      if (!FirstName) return 'NAME';
      page.chat.say(`Hi ${FirstName}, great to meet you`);
      if (LastName) return takeFullName(page);
      tellFirstName(page);
      return 'LAST_NAME';
    },
  },
  LAST_NAME: {
    says: (page) => `Sorry ${page.User.FirstName}, I didn't catch your last name?`,
    input: ChatInputTypes.TEXT,
    placeholder: 'Your last name',
    next: (page, name) => {
      formatName(`${page.User.FirstName} ${name}`, page.User);
      return takeFullName(page);
    },
  },
};

/** Asks the name of somebody who has no account yet. */
export function handleAccountStart(page: Page): ChatNext {
  return page.isUserAuthenticated() ? 'VOSK_NOTIFICATIONS' : 'NAME';
}

/** The person has told who they are. */
export function meetUser(page: Page): void {
  const { FirstName, LastName } = page.User;
  if (!page.isUserAuthenticated()) page.ContextService.DeviceOwnerService.setOwner(0, `${FirstName} ${LastName}`);
  page.ContextService.track(
    TrackEvents.CHAT_USER_SETUP,
    TrackCategories.CHAT,
    TrackActions.SUBMIT,
    1,
    { ChatTime: page.chat.tracking.calculateChatTime() },
    page.DeviceService.uuid(),
    { $first_name: FirstName, $last_name: LastName, $name: `${FirstName} ${LastName}` },
  );
}

/** Person and organisation are known, so that whoever leaves from here on comes back to this point. */
export function prepareAssessment(page: Page): ChatNext {
  setResume(page);
  return 'VOSK_NOTIFICATIONS';
}

/** James' and Anna's. */
function nameOwn(name: string): string {
  return name.endsWith('s') ? `${name}'` : `${name}'s`;
}

function takeFullName(page: Page): ChatNext {
  meetUser(page);
  tellFirstName(page);
  page.BrazeService.setLastName(page.User.LastName);
  return page.Mode === OnboardingModes.CHALLENGE_NEW ? 'EMAIL' : prepareAssessment(page);
}

function tellFirstName(page: Page): void {
  const { FirstName } = page.User;
  page.BrazeService.setFirstName(FirstName);
  page.BrazeService.setCustomUserAttribute('first_name_possessive', nameOwn(FirstName));
}
