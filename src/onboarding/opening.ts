import { StorageKeys } from '../core/constants/storage-keys';
import { TrackEvents } from '../core/constants/track-names';
import { Following } from '../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from './account-vosk-onboarding.component';
import { KeptPerson } from './kept-answers';
import { OnboardingModes } from './onboarding-modes';
import { handleReassessment } from './steps/assessment';
import { CHALLENGE_INTRO } from './steps/challenge';
import { handleGoals } from './steps/goals';
import { lookupCompany } from './steps/organisation';
import { startAssessment } from './unfinished';

type Visitor = Pick<KeptPerson, 'firstName' | 'lastName' | 'code'>;

/** Greets a signed-in person, and gives what comes next for them. */
export function welcomeUser(page: Page): Following {
  page.takeUser();
  const { FirstName } = page.User;
  if (page.isReassessment()) {
    startAssessment(page);
    page.chat.greet(`Welcome back ${FirstName}`);
    return handleReassessment(page);
  }
  if (!page.isHighRiskMode()) page.chat.greet(`Welcome ${FirstName}`);
  page.ContextMobileService.installation = page.ContextService.installation;
  const comesFromWearables = take(page, StorageKeys.MANAGE_WEARABLES) === 'YES' && !page.isHighRiskMode();
  const { MANAGE_GOALS, REASSESSED } = OnboardingModes;
  const isGoalsDue = page.Mode === MANAGE_GOALS || page.Mode === REASSESSED || comesFromWearables;
  return isGoalsDue ? handleGoals(page) : page.handleUserPathway();
}

/** Greets somebody without an account, or goes on where they were interrupted. */
export function createIntro(page: Page): Following {
  page.AccountMobileService.DisplayClass = 'night-shine';
  const joinsChallenge = take(page, StorageKeys.WSD_PATHWAY) === 'true';
  if (joinsChallenge || page.Mode === OnboardingModes.CHALLENGE_KNOWN) return joinChallenge(page);

  const visitor = readResumeData(page) ?? page.KeptAnswers.getVisitor();
  if (visitor?.firstName && page.Mode !== OnboardingModes.FIRST_RUN) return resume(page, visitor);

  // The other modes go on with an account, or with a sign-up that was interrupted.
  if (page.Mode !== OnboardingModes.FIRST_RUN) page.Mode = OnboardingModes.NONE;
  page.chat.tracking.trackStart();
  page.chat.greet(
    'Hi I’m Ravella, your virtual sleep coach. Welcome to the Velnora program, I’m excited to get your on your way ' +
      'towards better sleep',
  );
  if (page.Mode === OnboardingModes.FIRST_RUN) {
    page.chat.say(
      'Today, I’m going to spend some time getting to know you. Then I’ll be able to guide you through your ' +
        'personalised Velnora program',
    );
  }
  return 'VOSK_INTRO';
}

function resume(page: Page, { firstName, lastName, code }: Visitor): Following {
  page.Mode = OnboardingModes.ASSESSMENT_RESUME;
  page.chat.tracking.trackStart(TrackEvents.CHAT_RESUME);
  Object.assign(page.User, { FirstName: firstName, LastName: lastName, FullName: `${firstName} ${lastName}` });
  page.chat.greet(`Welcome back ${firstName}, let's kick off where we left off`);
  return lookupCompany(page, code);
}

/** Somebody has left their account to join the challenge of their workplace. */
function joinChallenge(page: Page): Following {
  page.Mode = OnboardingModes.CHALLENGE_KNOWN;
  const read = (key: string) => page.LocalStorageService.getStorageByKey(key, '');
  const { User, BrazeService } = page;
  User.FirstName = read(StorageKeys.WSD_FIRST_NAME);
  User.LastName = read(StorageKeys.WSD_LAST_NAME);
  User.EmailAddress = read(StorageKeys.WSD_EMAIL);
  BrazeService.setFirstName(User.FirstName);
  BrazeService.setLastName(User.LastName);
  BrazeService.setEmail(User.EmailAddress);
  page.chat.say(CHALLENGE_INTRO);
  return lookupCompany(page, read(StorageKeys.WSD_KEY));
}

/** Reads a stored value that works once. */
function take({ LocalStorageService }: Page, key: string): string {
  const value = LocalStorageService.getStorageByKey(key, '');
  LocalStorageService.removeStorageByKey(key);
  return value;
}

/** The person whose sign-up was interrupted on this device, or null. What cannot be read is nobody's. */
function readResumeData({ ContextService, LocalStorageService }: Page): Visitor | null {
  // Whoever has made an account since signs in.
  if (!ContextService.DeviceOwnerService.isOwner(0)) return null;
  type ResumeData = { set: unknown; firstname: string; lastname: string; code: string };
  const data = LocalStorageService.getRecordByKey<ResumeData>(StorageKeys.RESUME_DATA);
  if (Number(data?.set) !== 1) return null;
  const { firstname: firstName, lastname: lastName, code } = data!;
  return { firstName, lastName, code };
}
