import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes, ChatMediaTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { toISODate } from '../../core/dates';
import { ChatDisplay, ChatListData, ChatListItem } from '../../core/models/chat/chat-display';
import { settings } from '../../core/settings';
import { ChatNext, ChatScript } from '../../shared/chat/chat-script';
import type { ProgramChatbotTalvioComponent as Page } from './talvio.component';

const CALL = 'Call';
const ACTION_TAKEN = 5;
const STAFF = 'nwhstaff';
const LOW_RISK = 'mental-health-low-risk';

export const talvioScript: ChatScript<Page> = {
  TALVIO_DOB: {
    says: 'What is your date of birth?',
    input: ChatInputTypes.DOB,
    next: (page, answer) => {
      page.nwhMemberDetails = { firstName: page.User.FirstName, dob: toISODate(answer), membershipId: null };
      return 'TALVIO_PREFERRED_CONTACT';
    },
  },
  TALVIO_PREFERRED_CONTACT: {
    says: 'What is the preferred way to be contacted?',
    input: ChatInputTypes.OPTIONS,
    options: [['Email', 'Email'], [CALL, CALL]],
    placeholder: 'Select an answer',
    next: (page, answer) => (answer === CALL ? 'TALVIO_MOBILE_NUMBER' : askConsent(page)),
  },
  TALVIO_MOBILE_NUMBER: {
    says: 'Provide us with the preferred mobile number?',
    input: ChatInputTypes.TEXT,
    placeholder: 'Enter mobile number',
    value: '',
    next: 'TALVIO_PREFERRED_TIME',
  },
  TALVIO_PREFERRED_TIME: {
    says: 'What is the preferred time to call?',
    input: ChatInputTypes.TIME_PICKER,
    placeholder: 'Enter preferred time',
    value: '10:00PM',
    next: askConsent,
  },
  TALVIO_CONSENT: {
    says: '',
    input: ChatInputTypes.BUTTONS,
    options: [['I consent', 1], ["I don't consent", 0]],
    next: (page, answer) => {
      page.chat.AllowUndo = false;
      return answer === 1 ? refer(page) : 'TALVIO_OK';
    },
  },
  TALVIO_OK: {
    says: (page) => {
      if (!isAgreed(page)) return 'We cannot sign you up without your consent';
      if (hasFailed(page)) return 'Signing up failed. Please try again.';
      return [`Thanks ${page.User.FirstName}, we have what we need!`, 'We have you signed up to the program.'];
    },
    input: ChatInputTypes.BUTTONS,
    options: (page) => (hasFailed(page) ? [['Try again', 2], ['Ok', 1]] : [['Ok', 1]]),
    next: (page, answer) => (answer === 2 ? refer(page) : page.leave(false, page.ContextService.getBackRoute())),
  },
};

/** Shows what would be shared, and asks whether it may be. */
function askConsent(page: Page): void {
  const { firstName, dob, membershipId } = page.nwhMemberDetails!;
  const contact = answerTo(page, 'TALVIO_PREFERRED_CONTACT');
  const lines = [
    `First Name: ${firstName}`,
    `Date of Birth: ${dob}`,
    membershipId && `Membership number: ${membershipId}`,
    `Preferred way to be contacted: ${contact}`,
    ...(contact === CALL
      ? [
          `Mobile number: ${answerTo(page, 'TALVIO_MOBILE_NUMBER')}`,
          `Preferred time to call: ${answerTo(page, 'TALVIO_PREFERRED_TIME')}`,
        ]
      : [`Email: ${page.ContextService.user?.Email ?? ''}`]),
    !membershipId && `Code: ${settings.fund.staffCode}`,
  ];
  const summary = new ChatListData();
  summary.Title = 'I provide consent for Velnora to share my below details with TALVIO:';
  summary.List = lines.filter((line) => typeof line === 'string').map((line) => new ChatListItem(line));
  const question = page.chat.createQuestion('TALVIO_CONSENT');
  page.chat.createMessage('', true, question, new ChatDisplay(ChatMediaTypes.LIST, summary), null, 500);
}

/** Has the partner get in touch. The action plan then knows it, also when the person has left meanwhile. */
async function refer(page: Page): Promise<ChatNext> {
  const { firstName, dob, membershipId } = page.nwhMemberDetails!;
  const email = page.ContextService.user?.Email ?? '';
  const preferredContact = answerTo(page, 'TALVIO_PREFERRED_CONTACT');
  const mobileNumber = answerTo(page, 'TALVIO_MOBILE_NUMBER');
  const preferredTime = answerTo(page, 'TALVIO_PREFERRED_TIME');
  page.ContextService.track(TrackEvents.TALVIO_SUBMISSION, TrackCategories.PROGRAM, TrackActions.SUBMIT, 1, {
    FirstName: firstName,
    DOB: dob,
    MembershipNumber: membershipId,
    PreferredContact: preferredContact,
    email,
    mobileNumber,
    PreferredTime: preferredTime,
  });

  const { track, director } = findTrack(page);
  const referral = page.ProgramQuizService.sendTalvioEmail({
    firstName,
    dob,
    membershipId: membershipId ?? '',
    preferredContact,
    mobileNumber: mobileNumber ?? '',
    email,
    preferredTime: preferredTime ?? '',
  });
  void referral.then(({ Succeeded }) => {
    if (Succeeded) void page.ProgramDirectorService.SubmitStatus(ACTION_TAKEN, track, director, 1, 0);
  });
  page.SignedUp = (await page.chat.waitFor('Signing you up', referral)).Succeeded;
  return 'TALVIO_OK';
}

/** Where the action plan holds the referral for this person, who comes from a page of the concern. */
function findTrack({ ContextService }: Page): { track: number; director: number } {
  if (ContextService.getBackRoute().includes(LOW_RISK)) return { track: 18, director: 10 };
  return { track: ContextService.installation?.Alias === STAFF ? 16 : 15, director: 9 };
}

function isAgreed(page: Page): boolean {
  return page.chat.getResponseValue(ChatStepIds.TALVIO_CONSENT) === 1;
}

function hasFailed(page: Page): boolean {
  return isAgreed(page) && !page.SignedUp;
}

function answerTo(page: Page, key: ChatStepKey): string | undefined {
  return page.chat.getResponseValue(ChatStepIds[key]);
}
