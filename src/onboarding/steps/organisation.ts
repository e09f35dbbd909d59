import { NO_REPLY } from '../../core/api/api-response';
import { ChatInputTypes, ChatLinkTypes } from '../../core/constants/enums';
import { ServerRecord, toList } from '../../core/models/record';
import { settings } from '../../core/settings';
import { ChatNext, ChatScript, Following } from '../../shared/chat/chat-script';
import { PartnerSignOn } from '../../account/partner-sign-on.service';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { OnboardingModes } from '../onboarding-modes';
import { getKeptAnswers, startAssessment } from '../unfinished';
import { handleWSDPathway } from './challenge';
import { handleCompanyMetadata } from './company';
import { handleNWHConsent, isFund } from './fund';
import { handleAccountStart } from './name';
import { wasAskedForReminders } from './reminders';

/** The first question, and the ways to an organisation: a code, or an account with the partner's platform. */
export const organisationSteps: ChatScript<Page> = {
  VOSK_INTRO: {
    says: 'Do you already have an account with us?',
    input: ChatInputTypes.BUTTONS,
    options: (page) => [
      ['Yes I do', 1],
      ["No, I'm new", 2],
      ...(isUS(page) ? ([['Use my Halcyra account', 3]] as const) : []),
    ],
    next: (page, answer) => {
      if (answer === 1) return page.onClickLogin();
      if (answer === 3) return handleHY(page);
      return isUS(page) ? 'ASK_HY_CUSTOMER' : 'ACTIVATION_CODE_CHOICE';
    },
  },
  ASK_HY_CUSTOMER: {
    says: 'Do you have a Halcyra Account?',
    input: ChatInputTypes.BUTTONS,
    options: [['Yes I do', 1], ['No, I do not', 2]],
    next: (page, answer) => (answer === 1 ? handleHY(page) : 'ACTIVATION_CODE_CHOICE'),
  },
  ACTIVATION_CODE_CHOICE: {
    says: 'Have you been given an activation code?',
    input: ChatInputTypes.BUTTONS,
    options: [['Yes I have one', 1], ["I don't have one", 0]],
    next: (_, answer) => (answer === 1 ? 'ACTIVATION_CODE_SUBMIT' : 'ACTIVATION_NO_CODE'),
  },
  ACTIVATION_NO_CODE: {
    says: [
      'To access the Velnora program you need an activation code provided to you',
      "If you're here as an individual, we don't currently offer our screening and behaviour change programs on an " +
        'individual basis',
      'If you are an employer or insurer, you can book a demo with us to see how we can help you',
    ],
    input: ChatInputTypes.BUTTONS,
    options: [['Visit our website', 1], ['Thanks anyway', 0]],
    next: (page, answer) => {
      if (answer === 1) page.InAppBrowserService.open(settings.website);
      return 'VOSK_INTRO';
    },
  },
  ACTIVATION_CODE_SUBMIT: {
    says: 'Please enter your activation code',
    input: ChatInputTypes.TEXT,
    next: (page, _, code) => {
      if (isCode(code, settings.fund.retiredStaffCode)) {
        page.chat.say(
          'Unfortunately, that activation code is no longer active. For any further questions please contact ' +
            `${settings.fund.email}.`,
        );
        return 'ACTIVATION_CODE_SUBMIT';
      }
      if (isCode(code, settings.partnerMembersCode)) page.ContextService.setServer('US');
      return lookupCompany(page, code);
    },
  },
  ACTIVATION_CODE_SUBMIT_MATCHES: {
    says: 'Choose the matching code',
    input: ChatInputTypes.BUTTONS,
    options: (page) => page.Companies.map(({ Title, CID }) => [Title, CID] as const),
    next: (page, cid) => {
      page.ContextMobileService.initInstallation(null, page.Companies.find(({ CID }) => CID === cid));
      return handleActivtionCodeComplete(page);
    },
  },
};

/** Signs on with the partner's wellbeing platform. */
async function handleHY(page: Page): Promise<ChatNext> {
  const { FirstName, LastName } = page.User;
  const outcome = await page.PartnerSignOnService.signOn(FirstName, LastName, page.leftSignal);
  switch (outcome) {
    case PartnerSignOn.SIGNED_IN:
      page.ContextMobileService.installation = page.ContextService.installation;
      page.takeUser();
      return page.handleUserPathway();
    case PartnerSignOn.NO_CONNECTION:
      page.chat.say('There was an error connecting to Halcyra, please try again later');
      break;
    case PartnerSignOn.NO_USER:
    case PartnerSignOn.NO_ACCOUNT:
      page.chat.say('There was an issue getting your account, please try again later');
      break;
  }
  return 'VOSK_INTRO';
}

/** Looks up an organisation's code. Where it leads to several, the person chooses. */
export async function lookupCompany(page: Page, code: string): Promise<ChatNext> {
  const account = page.ContextMobileService;
  const reply = await page.chat.waitFor('One moment...', account.LookupCompany(code));
  if (reply.ErrorCode === NO_REPLY) return offerCode(page, code);
  if (!reply.Succeeded) {
    page.chat.sayHTML(
      '<p>Sorry, I had no luck finding that one. If you don’t know what your activation code is please contact your ' +
        'employer.</p>',
    );
    return 'ACTIVATION_CODE_SUBMIT';
  }
  const companies = toList<ServerRecord>(reply.Data['Companies']);
  if (companies.length > 1) {
    const match = companies.find(({ Alias }) => isCode(code, Alias));
    page.Companies = companies as Page['Companies'];
    if (!match) return 'ACTIVATION_CODE_SUBMIT_MATCHES';
    account.initInstallation(null, match);
  }
  return handleActivtionCodeComplete(page);
}

/** The code may be right, so that it only needs to be sent again. */
function offerCode(page: Page, code: string): void {
  const question = page.chat.createQuestion('ACTIVATION_CODE_SUBMIT');
  question.FieldValue = code;
  page.chat.createMessage(
    "Sorry, I can't look up your activation code at the moment. Please check your connection, and send it again",
    true,
    question,
  );
}

/** The person belongs to an organisation now. */
function handleActivtionCodeComplete(page: Page): Following {
  if (page.getInstallation()?.IsWSDChallenge) return handleWSDPathway(page);
  if (page.Mode !== OnboardingModes.ASSESSMENT_RESUME) page.chat.say('Ok great, thank you!');
  return processActivationCode(page);
}

/** Leads to the assessment, with what has to be said about privacy first. */
export function processActivationCode(page: Page): Following {
  startAssessment(page);
  const hasBegun = Object.keys(getKeptAnswers(page)).length > 0;
  if (page.Mode === OnboardingModes.ASSESSMENT_RESUME || hasBegun) {
    page.NotificationsLocalService.clearSleepAssessmentReminder();
    return hasBegun || wasAskedForReminders(page) ? handleCompanyMetadata(page) : 'VOSK_NOTIFICATIONS';
  }
  if (isFund(page)) return handleNWHConsent(page);
  if (page.isInstallationOnclaim()) {
    const { label, address } = settings.claimsPrivacy;
    page.chat.createMessage(
      'Now, before we get you up and running, I want you to know that your privacy is really important to us. ' +
        'Meaning your responses and information are only for you and those stakeholders supporting your claim that ' +
        'you have provided your consent.',
      true,
      null,
      null,
      null,
      null,
      false,
      false,
      [page.chat.createLink(label, address, ChatLinkTypes.URL)],
    );
  } else {
    page.chat.say(
      'Before we get you up and running, I want you to know that your privacy is really important to us, so this is ' +
        'just for you',
    );
  }
  page.chat.say('We will always keep your data safe, secure and confidential');
  return handleAccountStart(page);
}

function isUS(page: Page): boolean {
  return page.ContextService.getServerRegion() === 'US';
}

/** A deployment may have left a code empty; nobody types that one. */
function isCode(typed: string, code: string): boolean {
  return code !== '' && typed.trim().toUpperCase() === code.toUpperCase();
}
