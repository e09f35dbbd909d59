/** The sections that ask everybody the same. */
import { AppConstants } from '../../core/constants/app-constants';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { ScaleModel } from '../../core/models/chat/scale-model';
import { QuestionField } from '../../core/models/question-field';
import { createSection, QuestionnaireSection } from '../models/questionnaire-section';
import { choice, question } from './question';
import { DAILY, DAILY_GOOD, DAYS, FREQUENCY, NIGHTLY, YES_NO } from './scales';

const { Questions } = AppConstants;
const { COVER, SLIDER, TEXTAREA } = ChatInputTypes;

export const LAST_MONTH = 'Over the last 30 days…';
const TYPE_HERE = { Placeholder: 'Type here...' };

export function createBeforeBedQuestions(): QuestionnaireSection {
  const questions = ['think-of-sleep', 'afraid-of-disturbed-sleep', 'sleeping-pills'];
  return createSection(Questions.BeforeBed, LAST_MONTH, 'before-bed', choices(Questions.BeforeBed, FREQUENCY, questions));
}

/** Stress, anxiety and depression. */
export function createSADQuestions(): QuestionnaireSection {
  const questions = ['nervous', 'worry', 'disinterest', 'depressed', 'mind-racing'];
  return createSection(Questions.SAD, LAST_MONTH, 'mental-health', choices(Questions.SAD, DAYS, questions));
}

export function createEnvironmentQuestions(): QuestionnaireSection {
  const questions = ['light', 'noise', 'temperature', 'uncomfortable', 'children'];
  const structure = choices(Questions.Environment, NIGHTLY, questions);
  return createSection(Questions.Environment, 'My sleep is disrupted by...', 'bedroom', structure);
}

/** The short questionnaire has no section on the bedroom, so it asks about children here. */
export function createHabitsQuestions(withTip: boolean, withChildren: boolean): QuestionnaireSection {
  const section = Questions.Habits;
  return createSection(section, 'How often do you...', 'habits', [
    choice(section, 'coffee', NIGHTLY),
    choice(section, 'exercise', DAILY_GOOD),
    choice(section, 'nap', DAILY),
    choice(section, 'alcohol', NIGHTLY),
    choice(section, 'device', NIGHTLY),
    choice(section, 'regular-bed-wake', DAILY_GOOD),
    choice(section, 'heavy-meal', NIGHTLY),
    choice(section, 'balanced-diet', DAILY_GOOD),
    choice(section, 'healthy-balance', DAILY_GOOD),
    choice(section, 'work-bedroom', NIGHTLY),
    choice(section, 'habit-smoking', NIGHTLY),
    choice(section, 'sunshine-wake-up', DAILY_GOOD),
    ...(withTip ? [question(section, 'sleep-tip', TEXTAREA, TYPE_HERE)] : []),
    ...(withChildren ? [choice(section, 'children', NIGHTLY)] : []),
  ]);
}

/** How tiredness affects work. No questionnaire asks for it at present. */
export function createWorkLifeQuestions(): QuestionnaireSection {
  const questions = [
    ...['mistakes-at-work', 'time-off-work', 'accident'],
    ...['nod-off-work', 'tired-to-concentrate', 'tired-enjoy-work'],
  ];
  return createSection(Questions.WorkLife, LAST_MONTH, 'work-life', choices(Questions.WorkLife, YES_NO, questions));
}

/** What the person thinks of the program that ends with this questionnaire. */
export function createSleepResetQuestions(): QuestionnaireSection {
  const section = Questions.SleepReset;
  return createSection(section, 'Over the program...', 'sleep-reset', [
    question(section, 'cover', COVER),
    question(section, 'sleep-reset-recommend', SLIDER, rating('Very unlikely', 'Very likely')),
    question(section, 'sleep-reset-rate-sleep', SLIDER, rating('Much worse', 'Much better')),
    question(section, 'sleep-reset-feedback', TEXTAREA, TYPE_HERE),
  ]);
}

function choices(section: string, answers: ChatFieldOption[], aliases: string[]): QuestionField[] {
  return aliases.map((alias) => choice(section, alias, answers));
}

/** From 0 to 10, and 5 until the person moves it. */
function rating(LowScaleLabel: string, HighScaleLabel: string): Partial<QuestionField> {
  const FieldData = new ScaleModel();
  FieldData.populate({
    ...{ LowScale: 0, LowScaleLabel, LowScaleClass: 'thumbs-down' },
    ...{ HighScale: 10, HighScaleLabel, HighScaleClass: 'thumbs-up', StepValue: 1 },
  });
  return { FieldData, FieldValue: 5 };
}
