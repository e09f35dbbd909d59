import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { SelectOption } from '../../core/models/select-option';
import { ChatScript, ChatStep, Following } from '../../shared/chat/chat-script';
import type { AccountVoskOnboardingComponent as Page } from '../account-vosk-onboarding.component';
import { getKeptAnswers } from '../unfinished';

const { BUTTONS, MULTI_BUTTONS, OPTIONS, SLIDER } = ChatInputTypes;

const FREQUENCY = [['Always', 4], ['Mostly', 3], ['Sometimes', 2], ['Not much', 1], ['Never', 0]] as const;
const TWO_WEEKS = [
  ['Nearly Every Day', 3],
  ['More than half the days', 2],
  ['Several Days', 1],
  ['Not At All', 0],
] as const;
const YES_NO = [['Yes', 1], ['No', 0]] as const;

const BODY_INTRO =
  'Ok, we\'re nearly there. I’m now going to ask you some questions about your physical characteristics. This will ' +
  'help us to understand any potential risk factors';

/** The sleep assessment. A reassessment leaves out what the profile knows. */
export const assessmentSteps = {
  VOSK_NEW_SHIFT: {
    says: (page) => (hasCompanyLists(page) ? 'And in general, do you…' : 'In general, what best describes your work'),
    input: BUTTONS,
    options: [['Usually work business hours', 0], ['Usually work shifts', 1], ['Not work', 2]],
    next: 'VOSK_NEW_RATE_SLEEP_AWARENESS',
  },
  VOSK_NEW_RATE_SLEEP_AWARENESS: {
    says:
      'Some people are much more aware of sleep than others. How would you rate your understanding of sleep, sleep ' +
      'conditions and what you can do to improve your sleep?',
    input: SLIDER,
    scale: {
      LowScaleLabel: "I don't know a thing",
      LowScaleClass: 'unhappy',
      HighScale: 10,
      HighScaleLabel: "I'm an expert",
      HighScaleClass: 'happy',
    },
    value: 5,
    next: 'VOSK_NEW_ENVIRONMENT',
  },
  VOSK_NEW_ENVIRONMENT: {
    says:
      "Now lets think about what's going on when you're trying to sleep. Do any of these things disturb you regularly?",
    input: MULTI_BUTTONS,
    options: [
      ['Light', 1],
      ['Noise', 2],
      ['Temperature (too hot or too cold)', 4],
      ['Uncomfortable bed', 8],
      ['Children under 3 yrs', 16],
    ],
    value: 0,
    next: 'FALL_ASLEEP',
  },
  FALL_ASLEEP: {
    says: [
      "Now I'm going to ask a few questions about your ability to get to sleep and your quality of sleep. When " +
        "you're answering these questions, answer based on your sleep in the last four weeks",
      'About how long does it take you to fall asleep?',
    ],
    input: BUTTONS,
    options: [['1-20min', 1], ['21-40min', 2], ['41-60min', 3], ['61-90min', 4], ['91min or more', 5]],
    next: 'VOSK_NEW_SLEEP_TIME',
  },
  VOSK_NEW_SLEEP_TIME: {
    says: 'How many hours do you sleep?',
    input: BUTTONS,
    options: [['7 hours or more', 0], ['5-6 hours', 1], ['4 hours', 2], ['2-3 hours', 3], ['0-1 hours', 4]],
    next: 'SLEEP_DISTURBED',
  },
  SLEEP_DISTURBED: {
    says: [
      'How often do the following occurrences happen…..',
      'Your sleep is disturbed? (not because children or partners wake you!!)',
    ],
    input: BUTTONS,
    options: FREQUENCY,
    next: 'WAKE_UP_EARLY',
  },
  WAKE_UP_EARLY: howOften('You wake up too early?', 'WAKE_UP_SOUND'),
  WAKE_UP_SOUND: howOften('The slightest sound wakes you?', 'NOT_SLEPT_ALL_NIGHT'),
  NOT_SLEPT_ALL_NIGHT: howOften('You feel like you have not slept all night?', 'THINK_ABOUT_SLEEP'),
  THINK_ABOUT_SLEEP: howOften('You think a lot about your sleep?', 'DISTURBED_SLEEP'),
  DISTURBED_SLEEP: howOften("You're afraid to go to bed because of your disturbed sleep?", 'VOSK_FEEL_GREAT'),
  VOSK_FEEL_GREAT: howOften('You feel great when you are awake?', 'SLEEPING_PILLS'),
  SLEEPING_PILLS: howOften('You take sleeping pills to get to sleep?', 'VOSK_PAIN'),
  VOSK_PAIN: {
    says: 'Are you currently experiencing significant pain which impacts your ability to sleep?',
    input: BUTTONS,
    options: [["That's me..all the time", 4], ['Quite a lot', 3], ['A fair bit', 2], ['Hardly ever', 1], ['Never', 0]],
    next: 'ANXIOUS',
  },
  ANXIOUS: {
    says: [
      'OK another piece of the puzzle is your mind, as we know your mental health can really affect your sleep and ' +
        "vice versa. So these questions look at that. This time, we're looking at the last two weeks. How often have " +
        'you been bothered by:',
      'Feeling nervous, anxious or on edge?',
    ],
    input: BUTTONS,
    options: TWO_WEEKS,
    next: 'WORRY',
  },
  WORRY: {
    says: 'Not being able to stop or control worrying?',
    input: BUTTONS,
    options: TWO_WEEKS,
    next: 'DISINTEREST',
  },
  DISINTEREST: {
    says: 'Having little interest or pleasure in doing things?',
    input: BUTTONS,
    options: TWO_WEEKS,
    next: 'DEPRESSED',
  },
  DEPRESSED: {
    says: 'Feeling down, depressed or hopeless?',
    input: BUTTONS,
    options: TWO_WEEKS,
    next: 'SNORING',
  },
  SNORING: {
    says: [
      'Thanks for that',
      'Another thing to think about is your breathing. Sometimes the way you breathe and the quality of your sleep ' +
        "can be a sign there's something else going on…",
      'Do you snore loudly (louder than talking or loud enough to be heard through closed doors)?',
    ],
    input: BUTTONS,
    options: YES_NO,
    next: 'STOP_BREATHING',
  },
  STOP_BREATHING: {
    says: 'Has anyone noticed you gasping or stop breathing during your sleep?',
    input: BUTTONS,
    options: YES_NO,
    next: 'FATIGUE',
  },
  FATIGUE: {
    says: 'And what about how you feel when you are awake? Do you often feel tired, fatigued or sleepy?',
    input: BUTTONS,
    options: YES_NO,
    next: (page) => (page.isReassessment() ? 'WAIST' : 'GENDER'),
  },
  GENDER: {
    says: [BODY_INTRO, "What's your gender?"],
    input: BUTTONS,
    options: [['Male', 1], ['Female', 0], ['Non-binary', 3], ['Rather not answer', 2]],
    next: 'WAIST',
  },
  WAIST: {
    says: (page) => [
      ...(page.isReassessment() ? [BODY_INTRO] : []),
      'If you join your thumbs together and your middle fingers together to make a circle around your neck, do your ' +
        'fingers touch?',
    ],
    input: BUTTONS,
    options: [['Yes', 0], ['No', 1]],
    next: 'BLOOD_PRESSURE',
  },
  BLOOD_PRESSURE: {
    says: 'Do you have, or are you being treated for, high blood pressure?',
    input: BUTTONS,
    options: YES_NO,
    next: (page) => (page.isReassessment() && isGrownUp(page) ? 'WEIGHT' : 'HEIGHT'),
  },
  HEIGHT: {
    says: 'And how tall are you?',
    input: OPTIONS,
    options: (page) =>
      withUnit(page.ClincalService.getHeightOptions(getMetricPreference(page)), isUS(page) ? 'ft' : 'cm'),
    value: (page) => {
      const height = page.isReassessment() && page.ContextService.user?.UserData.Height;
      return height ? page.ClincalService.parseHeight(height, getMetricPreference(page)) : undefined;
    },
    next: 'WEIGHT',
  },
  WEIGHT: {
    says: "I know it's personal, but I'll also need to know how much you weigh",
    input: OPTIONS,
    options: (page) =>
      withUnit(page.ClincalService.getWeightOptions(getWeightMetric(page)), isUS(page) ? 'lbs' : 'kg'),
    value: (page) => {
      const weight = page.isReassessment() && page.ContextService.user?.UserData.Weight;
      return weight ? page.ClincalService.parseWeight(weight, getWeightMetric(page)) : undefined;
    },
    next: (page) => {
      if (page.isReassessment()) return 'RLS';
      const birthday: string | undefined = page.chat.getResponseValue(ChatStepIds.NWH_DOB);
      if (!birthday) return 'DOB';
      page.chat.record('DOB', Number(birthday.split('-')[2]));
      return 'RLS';
    },
  },
  DOB: {
    says: 'And what year were you born?',
    input: OPTIONS,
    options: (page) => page.TimeService.YearOptions.map(({ Label, Value }) => [Label, Value] as const),
    next: 'RLS',
  },
  RLS: {
    says: [
      'Finally, and we know this is a strange thing to ask…',
      'Do you get an irresistible urge to move your legs in bed that stops you from falling asleep?',
    ],
    input: BUTTONS,
    options: [["That's me…all the time", 4], ['Quite a lot', 3], ['A fair bit', 2], ['Hardly ever', 1], ['Never', 0]],
    next: (page) => (page.isUserAuthenticated() ? page.submitAssessment() : 'CREATE_ACCOUNT'),
  },
} satisfies ChatScript<Page>;

/** Begins the assessment of somebody new. */
export function handleShift(page: Page): Following {
  return goOn(page, 'VOSK_NEW_SHIFT');
}

/** Begins a reassessment. */
export function handleReassessment(page: Page): Following {
  return goOn(page, 'VOSK_NEW_RATE_SLEEP_AWARENESS');
}

/** The person is asked for feet and pounds: 1, or 0. */
export function getMetricPreference(page: Page): number {
  return isUS(page) ? 1 : 0;
}

export function getWeightMetric(page: Page): number {
  return isUS(page) ? 1 : 0;
}

/** The answers to a step, or 0 when it was not asked. */
export function prepareAssessmentSubmission(page: Page, key: ChatStepKey): any {
  return page.chat.getResponseValue(ChatStepIds[key]) ?? 0;
}

export function isGrownUp(page: Page): boolean {
  return (page.ContextService.user?.UserData.Age ?? 0) > 18;
}

/** Takes over the answers that were given before a reload, and gives what follows them. */
function goOn(page: Page, first: keyof typeof assessmentSteps): Following {
  const script: ChatScript<Page> = assessmentSteps;
  const kept = getKeptAnswers(page);
  let next: Following = first;
  while (typeof next === 'string' && kept[next] !== undefined) {
    const answer: unknown = kept[next];
    page.chat.record(next, answer);
    const following: ChatStep<Page>['next'] = script[next]?.next;
    next = typeof following === 'function' ? following(page, answer, '') : following;
  }
  return next;
}

function howOften(says: string, next: ChatStepKey): ChatStep<Page> {
  return { says, input: ChatInputTypes.BUTTONS, options: FREQUENCY, next };
}

function withUnit(options: SelectOption[], unit: string) {
  return options.map(({ Label, Value }) => [Label + unit, Value] as const);
}

function hasCompanyLists(page: Page): boolean {
  const installation = page.getInstallation();
  if (!installation) return false;
  const { Divisions, Departments, Offices, Roles } = installation;
  return [Divisions, Departments, Offices, Roles].some((list) => list.length > 0);
}

function isUS(page: Page): boolean {
  return page.getInstallation()?.Region === 'US';
}
