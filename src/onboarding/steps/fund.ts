import { ChatStepIds } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { toISODate } from '../../core/dates';
import { formatName } from '../../core/names';
import { settings } from '../../core/settings';
import { ChatNext, ChatScript, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { handleAccountStart, meetUser, prepareAssessment } from './name';

/** What proves a membership, in the order in which it is asked. */
const membershipSteps = ['NWH_MEMBERSHIP_ID', 'NWH_FIRSTNAME', 'NWH_DOB'] as const;

/** The partner health fund: consent, and for its members the check of their membership. */
export const fundSteps: ChatScript<Page> = {
  NWH_CONSENT: {
    says: '',
    input: ChatInputTypes.BUTTONS,
    options: [['Great, I consent', 1]],
    next: (page) => (isFundStaff(page) ? handleAccountStart(page) : handleNWHValidation(page)),
  },
  NWH_MEMBERSHIP_ID: {
    says: 'What is your NWH membership number?',
    input: ChatInputTypes.TEXT,
    placeholder: 'Your NWH membership number',
    private: true,
    next: handleNWHValidation,
  },
  NWH_FIRSTNAME: {
    says: 'What is your full name as shown on your NWH membership?',
    input: ChatInputTypes.TEXT,
    placeholder: 'Your full name as per NWH membership',
    next: (page, name) => takeName(page, name),
  },
  NWH_LASTNAME: {
    says: 'What is your last name as shown on your NWH membership?',
    input: ChatInputTypes.TEXT,
    placeholder: 'Your last name as per NWH membership',
    next: (page, name) => takeName(page, `${page.User.FirstName} ${name}`),
  },
  NWH_DOB: {
    says: 'What is your date of birth as shown on your NWH membership?',
    input: ChatInputTypes.DOB,
    placeholder: '',
    private: true,
    next: handleNWHValidation,
  },
  NWH_RETRY: {
    says: 'Would you like to re-enter the details for validation?',
    input: ChatInputTypes.BUTTONS,
    options: [['Try again', 1], ['Exit', 2]],
    next: (page, answer) => {
      // Until here the details stand, so that a mistyped one can be taken back and corrected.
      forgetMembership(page);
      return answer === 1 ? handleNWHValidation(page) : 'ACTIVATION_CODE_SUBMIT';
    },
  },
};

export function isFund(page: Page): boolean {
  return page.getInstallation()?.Alias === 'nwh' || isFundStaff(page);
}

export function handleNWHConsent(page: Page): void {
  page.chat.say(
    'Before we begin, I just want you to know that your privacy is really important to us.',
    'We will not share any of your personal information (including clinical information) with NWH. However, we will ' +
      'share aggregated and de-identified information with NWH regarding your use of the service for evaluation ' +
      'purposes.',
  );
  page.chat.sayHTML(
    `To view NWH’s privacy policy, click <a href="${settings.fund.privacyPage}" target="_blank">here</a>`,
    page.chat.createQuestion('NWH_CONSENT'),
  );
}

/** Asks the next detail of the membership, or has the fund check them all. */
function handleNWHValidation(page: Page): Following {
  return membershipSteps.find((key) => !page.chat.getResponse(ChatStepIds[key])) ?? checkMembership(page);
}

async function checkMembership(page: Page): Promise<ChatNext> {
  const member = {
    membershipId: page.chat.getResponseValue(ChatStepIds.NWH_MEMBERSHIP_ID),
    firstName: page.User.FirstName,
    dateOfBirth: toISODate(page.chat.getResponseValue(ChatStepIds.NWH_DOB)),
  };
  const reply = await page.chat.waitFor('One moment...', page.ContextMobileService.LookupNWHMember(member));
  if (reply.Succeeded && reply.Data['success'] === true) {
    linkMembership(page);
    return prepareAssessment(page);
  }
  const message = reply.Succeeded && reply.Data['errorMessage'];
  if (message) page.chat.say(message);
  else {
    page.chat.sayHTML(
      'Our system was not able to contact NWH at the moment. Please try again. If this issue continues please ' +
        'contact us.',
    );
  }
  page.chat.sayHTML(
    'If you think that the details provided are correct, we advise you to contact NWH Call Centre ' +
      settings.fund.callCentre,
  );
  return 'NWH_RETRY';
}

/** Tells the fund's records whom the checked membership belongs to, once they have an account. */
export function linkMembership(page: Page): void {
  const membershipId = page.chat.getResponseValue(ChatStepIds.NWH_MEMBERSHIP_ID);
  const birthday = page.chat.getResponseValue(ChatStepIds.NWH_DOB);
  const user = page.ContextService.user;
  if (!membershipId || !birthday || !page.chat.getResponseValue(ChatStepIds.NWH_FIRSTNAME) || !user) return;
  const { FirstName } = page.User;
  page.ContextMobileService.LinkNWHMembership(membershipId, toISODate(birthday), FirstName, user.UID);
}

function forgetMembership(page: Page): void {
  const ids: number[] = membershipSteps.map((key) => ChatStepIds[key]);
  page.chat.Responses = page.chat.Responses.filter((field) => !ids.includes(field.PQFID));
}

function takeName(page: Page, name: string): Following {
  formatName(name, page.User);
  if (!page.User.LastName) return 'NWH_LASTNAME';
  meetUser(page);
  return handleNWHValidation(page);
}

function isFundStaff(page: Page): boolean {
  return page.getInstallation()?.Alias === 'nwhstaff';
}
