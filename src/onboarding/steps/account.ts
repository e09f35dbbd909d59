import { ChatStepIds } from '../../core/constants/chat-steps';
import { ChatInputTypes, CoachPoses } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ChatNext, ChatScript, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { handleSubmit } from './submission';

const VERIFICATION_ERROR = 'Hmm..there was an error sending your verification. Please try again in a few moments.';

/** An account for the answers, and the proof of its e-mail address. */
export const accountSteps: ChatScript<Page> = {
  CREATE_ACCOUNT: {
    says: (page) =>
      `Thanks again ${page.User.FirstName} for answering all of my questions. Now, let's set up your account and ` +
      'send you your sleep report :)',
    input: ChatInputTypes.BUTTONS,
    options: [['Ok', 1]],
    next: openEditor,
  },
  CREATE_ACCOUNT_CANCEL: {
    says: ['No luck creating an account?', 'What would you like to do?'],
    input: ChatInputTypes.BUTTONS,
    options: [['I actually have an account', 1], ['Create account', 0]],
    next: (page, answer) => (answer === 1 ? page.onClickLogin(true) : openEditor(page)),
  },
  ACCOUNT_VERIFY: {
    says: 'Please click the link in the email',
    input: ChatInputTypes.BUTTONS,
    options: [['I have done it!', 1], ["I didn't get an email?", 2]],
    next: (page, answer) => (answer === 1 ? checkVerification(page) : sendVerificationAgain(page)),
  },
};

/** The account exists: completes its profile, and sends the answers of the assessment. */
export function handleAcccountSuccess(page: Page): Following {
  const user = page.ContextService.user!;
  const answer = (key: 'USER_DIVISION' | 'USER_DEPARTMENT' | 'USER_ROLE' | 'USER_OFFICE'): string =>
    page.chat.getResponseValue(ChatStepIds[key]) ?? '';
  page.takeUser();
  page.SigningUp = false;
  const { UserData, FirstName, LastName } = user;
  UserData.Division = answer('USER_DIVISION');
  UserData.Company = answer('USER_DEPARTMENT') || page.getInstallation()?.Title;
  UserData.Role = answer('USER_ROLE');
  UserData.Office = answer('USER_OFFICE');
  const { Company = '', Office, Role, Division } = UserData;
  void page.SettingsService.UpdateProfileSettings(FirstName, LastName, Company, Office, Role, Division);
  page.chat.say(`Thanks ${FirstName}`);
  return handleSubmit(page);
}

/** Sends the verification e-mail, and waits for the person to follow its link. */
export async function handleAccountVerification(page: Page): Promise<ChatNext> {
  const isSent = await requestEmail(page);
  page.chat.say(
    isSent
      ? 'To secure your account, we have sent you an email with a link to verify your identity'
      : VERIFICATION_ERROR,
  );
  return 'ACCOUNT_VERIFY';
}

async function sendVerificationAgain(page: Page): Promise<ChatNext> {
  const { ACCOUNT_VERIFY_RETRY } = TrackEvents;
  page.ContextService.track(ACCOUNT_VERIFY_RETRY, TrackCategories.ACCOUNT, TrackActions.SUBMIT, 1);
  const isSent = await requestEmail(page);
  page.chat.say(isSent ? 'An email has been sent with a link to verify your account!' : VERIFICATION_ERROR);
  return 'ACCOUNT_VERIFY';
}

async function requestEmail(page: Page): Promise<boolean> {
  const reply = await page.chat.waitFor('Give me a moment...', page.ContextService.RequestVerifyEmail());
  return reply.Succeeded;
}

async function checkVerification(page: Page): Promise<ChatNext> {
  const reply = await page.chat.waitFor('Let me take a look...', page.ContextService.AccountVerified());
  if (!reply.Succeeded) {
    page.chat.say("Your account doesn't seem to be confirmed?");
    return 'ACCOUNT_VERIFY';
  }
  page.AccountMobileService.drTuvo(true, CoachPoses.SUCCESS);
  page.AppNavigatorService.setButtons(false, false);
  page.chat.say('Thanks for confirming!');
  return page.handleUserPathway();
}

/** Whoever took an answer back after signing up has an account already. */
function openEditor(page: Page): Following {
  if (page.isUserAuthenticated()) return handleSubmit(page);
  page.onCreateAccountView();
}
