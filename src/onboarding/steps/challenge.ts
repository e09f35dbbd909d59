import { ChatInputTypes } from '../../core/constants/enums';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { OnboardingModes } from '../onboarding-modes';

const OPTED_IN = 'opted_in';

export const CHALLENGE_INTRO =
  'The Velnora World Sleep Day challenge kicks off on the 15th of March, now is a great time to get setup early!';

/** Signing up for the challenge of a workplace before it begins. No account is made. */
export const challengeSteps: ChatScript<Page> = {
  EMAIL: {
    says: "What's your email address?",
    input: ChatInputTypes.EMAIL,
    placeholder: 'Your email',
    next: (page, email) => {
      page.BrazeService.setEmail(email);
      page.BrazeService.setEmailNotificationSubscriptionType(OPTED_IN);
      return 'WSD_NOTIFICATIONS';
    },
  },
  WSD_NOTIFICATIONS: {
    says: 'To get the most out of the challenge, I recommend that you allow in app notifications',
    input: ChatInputTypes.BUTTONS,
    options: [['Allow', 1], ['No thanks', 3]],
    next: (page, answer) => {
      if (answer === 1) {
        page.NotificationsLocalService.requestPermission();
        page.BrazeService.setPushNotificationSubscriptionType(OPTED_IN);
      }
      // The conversation ends here, and a new one can begin.
      page.chat.createMessage(
        'You are all set up ready to go! We will reach out when the challenge kicks off on March 15!',
        true,
        null,
        null,
        true,
      );
    },
  },
};

export function handleWSDPathway(page: Page): ChatNext {
  if (page.Mode === OnboardingModes.CHALLENGE_KNOWN) return 'WSD_NOTIFICATIONS';
  page.Mode = OnboardingModes.CHALLENGE_NEW;
  page.chat.say(CHALLENGE_INTRO);
  return 'NAME';
}
