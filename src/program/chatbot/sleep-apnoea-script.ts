import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { SelectOption } from '../../core/models/select-option';
import { ChatNext, ChatScript, ChatStep } from '../../shared/chat/chat-script';
import type { ProgramChatbotSleepApnoeaComponent as Page } from './sleep-apnoea.component';

/** The screening's own page of the action plan. */
export const TRACK_PAGE = 'director/sleep-apnoea/sleep-apnoea-screening-new';

/** Under which the server keeps who wants a sleep study. */
const SIGN_UP = { PQCID: 53, PID: 29 };

const RATINGS = ['SA_EP_1', 'SA_EP_2', 'SA_EP_3', 'SA_EP_4', 'SA_EP_5', 'SA_EP_6', 'SA_EP_7', 'SA_EP_8'] as const;

export const sleepApnoeaScript: ChatScript<Page> = {
  SA_ADDRESS: {
    says: 'For the Corvane sleep study referral, what is your address?',
    input: ChatInputTypes.TEXT,
    placeholder: 'Your address',
    next: (page) => {
      page.chat.say(
        'When we get your results, we can send your report and any recommendations to your doctor for your files',
      );
      return 'SA_GP';
    },
  },
  SA_GP: {
    says: 'Do you have a regular GP?',
    input: ChatInputTypes.BUTTONS,
    options: [['Yes I do', 1], ["No I don't", 0]],
    next: (page, answer) => {
      if (answer !== 0) return 'SA_GP_NAME';
      page.chat.say(
        'No problem',
        "Since you don't have a regular GP you will need to take responsibility for informing your doctor of all results " +
          'and recommendations',
      );
      return 'SA_TELEPHONE_1';
    },
  },
  SA_GP_NAME: {
    says: "What is your GP's name?",
    input: ChatInputTypes.TEXT,
    placeholder: 'Your GP name',
    next: 'SA_GP_ADDRESS',
  },
  SA_GP_ADDRESS: {
    says: (page) => `What is ${page.chat.getResponseValue(ChatStepIds.SA_GP_NAME)}'s clinic address?`,
    input: ChatInputTypes.TEXT,
    placeholder: 'Your GP address',
    next: (page) => {
      page.chat.say(`Thanks ${page.User.FirstName}`);
      return 'SA_TELEPHONE_1';
    },
  },
  SA_TELEPHONE_1: telephone('What telephone number do we reach you on to book your sleep study?', 'SA_TELEPHONE_2'),
  SA_TELEPHONE_2: telephone("What is the next best number to call in case we can't get through to you?", 'SA_QUIZ'),
  SA_QUIZ: {
    says: [
      'To get a better idea of how sleep apnoea might be affecting you, we just need to run through 8 quick situations',
      'For each situation answer how likely are you to doze off or fall asleep, in contrast to feeling just tired?',
      'Even if you have not done some of these things recently, how would the situation have affected you in the past?',
      'Ready to go?',
    ],
    input: ChatInputTypes.BUTTONS,
    options: [["Let's do it", 0]],
    next: 'SA_EP_1',
  },
  SA_EP_1: dozing('Sitting and reading?', 'SA_EP_2'),
  SA_EP_2: dozing('Watching TV?', 'SA_EP_3'),
  SA_EP_3: dozing('Sitting inactive in a public place (eg. theatre or meeting)?', 'SA_EP_4'),
  SA_EP_4: dozing('As a passenger in a car for an hour without a break?', 'SA_EP_5'),
  SA_EP_5: dozing('Lying down in the afternoon when circumstances permit?', 'SA_EP_6'),
  SA_EP_6: dozing('Sitting and talking to someone?', 'SA_EP_7'),
  SA_EP_7: dozing('Sitting quietly after lunch without alcohol?', 'SA_EP_8'),
  SA_EP_8: dozing('In a car, while stopped for a few minutes in traffic?', signUp),
  SA_EP_DONE: {
    says: (page) =>
      page.SignedUp
        ? [
            `Thanks ${page.User.FirstName}, we have what we need!`,
            'We have you signed up to the program. Corvane Healthcare will be in touch in the next 5 business days to book ' +
              'your sleep study',
          ]
        : 'Signing up failed. Please try again.',
    input: ChatInputTypes.BUTTONS,
    options: (page) => (page.SignedUp ? [['Done', 0]] : [['Try again', 1], ['Done', 0]]),
    next: (page, answer) => (answer === 1 ? signUp(page) : page.leave(false, page.getWayBack())),
  },
};

function telephone(says: string, next: ChatStepKey): ChatStep<Page> {
  return { says, input: ChatInputTypes.TEXT, placeholder: 'Your telephone number', next };
}

/** Asks how likely the person is to doze off somewhere. */
function dozing(says: string, next: ChatStep<Page>['next']): ChatStep<Page> {
  return {
    says,
    input: ChatInputTypes.BUTTONS,
    options: [
      ['Would never doze', 0],
      ['Slight chance of dozing', 1],
      ['Moderate chance of dozing', 2],
      ['High chance of dozing', 3],
    ],
    next,
  };
}

/** Sends what the partner needs to know to book the sleep study. */
async function signUp(page: Page): Promise<ChatNext> {
  page.chat.AllowUndo = false;
  const answer = (key: ChatStepKey) => page.chat.getResponseValue(ChatStepIds[key]) ?? '';
  const hasDoctor = Number(answer('SA_GP'));
  const ratings = RATINGS.map((key) => Number(answer(key)));
  const score = ratings.reduce((sum, rating) => sum + rating, 0);
  const contact: [label: string, property: string, value: string | number][] = [
    ['SA_ADDRESS', 'Address', answer('SA_ADDRESS')],
    ['SA_GP', 'GP', hasDoctor],
    ['SA_GP_NAME', 'GPName', hasDoctor ? answer('SA_GP_NAME') : ''],
    ['SA_GP_ADDRESS', 'GPAddress', hasDoctor ? answer('SA_GP_ADDRESS') : ''],
    ['SA_TELEPHONE_1', 'Telephone1', answer('SA_TELEPHONE_1')],
    ['SA_TELEPHONE_2', 'Telephone2', answer('SA_TELEPHONE_2')],
  ];

  page.ContextService.track(TrackEvents.SA_SIGNUP, TrackCategories.PROGRAM, TrackActions.SUBMIT, 1, {
    ...Object.fromEntries(contact.map(([, property, value]) => [property, value])),
    EPScore: score,
    ...Object.fromEntries(ratings.map((rating, index) => [`EP${index + 1}`, rating])),
    ...describePerson(page),
  });
  const reply = await page.chat.waitFor(
    'Signing you up',
    page.ProgramQuizService.SubmitQuizManual(SIGN_UP.PQCID, SIGN_UP.PID, [
      ...contact.map(([label, , value]) => new SelectOption(label, value)),
      ...ratings.map((rating, index) => new SelectOption(RATINGS[index], rating)),
      new SelectOption('SA_EP_SCORE', score),
    ]),
  );
  page.SignedUp = reply.Succeeded;
  return 'SA_EP_DONE';
}

function describePerson({ ClincalService, ContextService }: Page): Record<string, unknown> {
  const { UserData, Email } = ContextService.user ?? {};
  const { Height, Weight, Gender, Age, ShiftWorker, ShiftChanges } = UserData ?? {};
  const BMI = ClincalService.calculateBMI(Number(Height), Number(Weight));
  return { Height, Weight, ...(Number.isFinite(BMI) && { BMI }), Gender, Age, Email, ShiftWorker, ShiftChanges };
}
