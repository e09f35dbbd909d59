import { ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { HELP_NOW } from '../../core/constants/help-now';
import { CLOSURE } from '../../core/services/unsent-answers';
import { QuizResponse } from '../../core/services/velnora-assessment.service';
import { ChatNext, ChatScript, ChatStep, Following } from '../../shared/chat/chat-script';
import type { HomeClosureComponent as Page } from './home-closure.component';

/** Every answer that is sent, under its name there. */
const ANSWERS: [alias: string, step: ChatStepKey][] = [
  ['vosk-last-week', 'VOSK_NEW_SLEEP_LAST_WEEK'],
  ['vosk-new-velnora', 'VOSK_NEW_VELNORA'],
  ['vosk-new-habits', 'VOSK_NEW_HABITS'],
  ['vosk-log-goal-progress', 'VOSK_LOG_GOAL_PROGRESS'],
  ['sleep-awareness', 'VOSK_NEW_RATE_SLEEP_AWARENESS'],
  ['anxious', 'ANXIOUS'],
  ['worry', 'WORRY'],
  ['disinterest', 'DISINTEREST'],
  ['depressed', 'DEPRESSED'],
  ['likely-recommend-to-friend', 'LIKELY_RECOMMEND_TO_FRIEND'],
];

/** The questions on anxiety and on low spirits, and the points from which on their answers are a risk. */
const ANXIETY = ['anxious', 'worry'];
const DEPRESSION = ['disinterest', 'depressed'];
const LOW_MOOD = 3;
/** The points from which on the results call either of them, or both together, severe. */
const SEVERE = 5;
const SEVERE_TOGETHER = 9;

const feelings = { LowScaleClass: 'unhappy', HighScaleClass: 'happy', HighScale: 10 };

/** The questions at the end of the first month. */
export const closureScript: ChatScript<Page> = {
  VOSK_CLOSURE_START: {
    says:
      "It's almost a month since you started using Velnora, so I'm going to ask a couple of extra questions today. " +
      "Don't worry, it won't take more than a minute. Is that OK?",
    input: ChatInputTypes.BUTTONS,
    options: [['Yes', 1]],
    next: 'VOSK_NEW_SLEEP_LAST_WEEK',
  },
  VOSK_NEW_SLEEP_LAST_WEEK: {
    says: [
      "OK, let's go",
      'Think about the quality of your sleep overall. Things like how many hours you slept, how easily you fell asleep, ' +
        'how often you were disturbed, how often you woke up earlier than you planned to and how refreshing your sleep was',
      'During the last week, how would you rate your sleep quality overall?',
    ],
    input: ChatInputTypes.SLIDER,
    scale: { ...feelings, LowScaleLabel: 'Terrible', HighScaleLabel: 'Excellent' },
    value: 5,
    next: 'VOSK_NEW_VELNORA',
  },
  VOSK_NEW_VELNORA: {
    says: 'Do you think that your sleep has improved since you started using Velnora?',
    input: ChatInputTypes.BUTTONS,
    options: [
      ['Definitely', 0],
      ['Yes, most of the time', 1],
      ['Maybe a little bit', 2],
      ["No, I don't think so", 3],
      ['Not at all, sometimes it seems worse', 4],
    ],
    next: 'VOSK_NEW_HABITS',
  },
  VOSK_NEW_HABITS: {
    says: 'Have you changed your daily habits and pre-sleep routine at all since using Velnora?',
    input: ChatInputTypes.BUTTONS,
    options: [
      ["Yes, I'm like a new person!", 0],
      ["Yes, I've changed a few things", 1],
      ["I plan to, but haven't yet", 2],
      ["No, I haven't changed my habits", 3],
    ],
    next: (page) => (page.LogGoal.SelectedGoal ? 'VOSK_LOG_GOAL_PROGRESS' : 'VOSK_NEW_RATE_SLEEP_AWARENESS'),
  },
  VOSK_LOG_GOAL_PROGRESS: {
    says: (page) => ['Great, thanks for that', `And how are you going with your goal${nameGoal(page)}?`],
    input: ChatInputTypes.BUTTONS,
    options: [
      ['Amazing! I hit it most days', 0],
      ['Pretty good', 1],
      ["OK, I'm trying", 2],
      ["Not great, but I haven't given up", 3],
      ["It's not working out for me", 4],
    ],
    next: 'VOSK_NEW_RATE_SLEEP_AWARENESS',
  },
  VOSK_NEW_RATE_SLEEP_AWARENESS: {
    says: 'How would you rate your understanding of sleep, sleep conditions and what you can do to improve your sleep?',
    input: ChatInputTypes.SLIDER,
    scale: { ...feelings, LowScaleLabel: "I don't know a thing", HighScaleLabel: "I'm an expert" },
    value: 5,
    next: 'ANXIOUS',
  },
  ANXIOUS: botheredBy(
    [
      'Thinking about the last two weeks, how often have you been bothered by…..',
      'Feeling nervous, anxious or on edge?',
    ],
    'WORRY',
  ),
  WORRY: botheredBy('Not being able to stop or control worrying?', 'DISINTEREST'),
  DISINTEREST: botheredBy('Having little interest or pleasure in doing things?', 'DEPRESSED'),
  DEPRESSED: botheredBy('Feeling down, depressed or hopeless?', 'LIKELY_RECOMMEND_TO_FRIEND'),
  LIKELY_RECOMMEND_TO_FRIEND: {
    says: 'How likely are you to recommend Velnora to a friend or colleague?',
    input: ChatInputTypes.SLIDER,
    scale: {
      LowScaleLabel: 'Very unlikely',
      LowScaleClass: 'thumbsdown',
      MidScaleLabel: 'Somewhat likely',
      HighScaleLabel: 'Very likely',
      HighScaleClass: 'thumbsup',
      HighScale: 10,
    },
    value: 10,
    next: complete,
  },
  VOSK_ASSESSMENT_FAILURE: {
    says: "Your answers haven't arrived yet. Would you like to send them again?",
    input: ChatInputTypes.BUTTONS,
    options: [['Yes, send them again', 1], ["No, I'd rather answer again", 0]],
    next: (page, answer) => (answer === 1 ? sendAgain(page) : page.answerAgain()),
  },
  VOSK_CLOSURE_COMPLETE: {
    says: "Let's chat again tomorrow",
    input: ChatInputTypes.BUTTONS,
    options: [['Ok!', 1]],
    next: (page) => page.leave(false, 'home'),
  },
};

/** Asks how often something was on the person's mind. */
function botheredBy(says: string | string[], next: ChatStepKey): ChatStep<Page> {
  return {
    says,
    input: ChatInputTypes.BUTTONS,
    options: [['Nearly Every Day', 3], ['More than half the days', 2], ['Several Days', 1], ['Not At All', 0]],
    next,
  };
}

function nameGoal(page: Page): string {
  const title = page.LogGoal.SelectedGoal?.Title;
  return title ? ` to ${title.toLowerCase()}` : '';
}

function complete(page: Page): Promise<ChatNext> {
  return send(page, ANSWERS.map(([Alias, step]) => ({ Alias, Value: page.chat.getResponseValue(ChatStepIds[step]) ?? 0 })));
}

/** Whoever takes this back when the answers have arrived finds nothing left to send. */
function sendAgain(page: Page): Following {
  const answers = page.UnsentAnswers.get<QuizResponse[]>(CLOSURE);
  return answers ? send(page, answers) : 'VOSK_CLOSURE_COMPLETE';
}

/** Ends the first month, and says thanks once the answers have arrived. */
async function send(page: Page, answers: QuizResponse[]): Promise<ChatNext> {
  const { chat, ContextService, VelnoraAssessmentService } = page;
  ContextService.user!.CompleteUser = true;
  const sending = page.UnsentAnswers.send(CLOSURE, answers, [
    ContextService.Complete(),
    VelnoraAssessmentService.SubmitQuiz('vosk-closure-new', answers),
  ]);
  if (!(await chat.waitFor('One moment...', sending))) return 'VOSK_ASSESSMENT_FAILURE';
  const [anxiety, depression] = [ANXIETY, DEPRESSION].map((names) => sum(answers, names));
  const mood = anxiety + depression;
  if (anxiety >= SEVERE || depression >= SEVERE || mood >= SEVERE_TOGETHER) chat.say(HELP_NOW);
  // The assessment takes the same answers for a risk.
  const praise = mood >= LOW_MOOD ? 'Thanks' : "That's great, thanks";
  chat.say(
    `${praise} for your feedback. If you have an extra minute or two, take a look at some of the tips and tools ` +
      'recommended for you',
  );
  return 'VOSK_CLOSURE_COMPLETE';
}

function sum(answers: QuizResponse[], names: string[]): number {
  return answers.reduce((total, { Alias, Value }) => total + (names.includes(Alias) ? Number(Value) : 0), 0);
}
