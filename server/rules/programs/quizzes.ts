/**
 * Quizzes as content. One is a list of questions, and what a score means stands after it:
 *
 *     const naps = quiz({
 *       PQCID: 9,
 *       Alias: 'naps',
 *       Title: 'How do you nap?',
 *       questions: [
 *         judge(ask('length', 'How long is a good nap?', options('Twenty minutes', 'An hour')), 'Twenty minutes', 'After that …'),
 *         ask('place', 'Where do you nap?', line('On the sofa')),
 *       ],
 *     });
 *
 *     contents: [naps, score(naps, [50, 'A born napper', '…'], [0, 'Wide awake', '…']), complete(…)]
 *
 * An answer is kept under the question's name in capitals, "LENGTH"; `answersTo` gives it back.
 */
import { ChatInputTypes, MediaTypes, QuizDataProviders } from '../../../src/core/constants/enums.ts';
import { answersTo } from '../quizzes.ts';
import type { Configs, Question } from './configs.ts';
import type { WrittenContent } from './program.ts';

type Quiz = Extract<WrittenContent, { Type: 'QUIZ' }> & { config: Configs['QUIZ'] };

/** A quiz. With a `Description` it has a cover. Its id stays the same for ever. */
export function quiz({
  questions,
  ...written
}: Pick<Configs['QUIZ'], 'PQCID' | 'Alias' | 'Title'> & Partial<Configs['QUIZ']> & { questions: Question[] }): Quiz {
  const config: Configs['QUIZ'] = {
    Description: '',
    CoverType: written.Description ? 1 : 0,
    CoverImage: '',
    Track: '',
    Structure: questions.map((question, index) => ({ ...question, PQFID: written.PQCID * 100 + index })),
    ...written,
  };
  return { Type: 'QUIZ', ContentAlias: `quiz/${config.Alias}`, config };
}

/** A question, and what answers it: `ask('place', 'Where do you nap?', line('On the sofa'))`. */
export function ask(Alias: string, Title: string, ...parts: Partial<Question>[]): Question {
  const Key = Alias.toUpperCase().replaceAll('-', '_');
  return Object.assign({ Alias, Key, Title, Type: ChatInputTypes.READONLY }, ...parts);
}

/** The answer counts as the place of its option, from 0. */
export function options(...titles: string[]): Partial<Question> {
  return { Type: ChatInputTypes.OPTIONS, Options: titles.map((Title, Value) => ({ Title, Value })) };
}

export function pictures(...entries: [picture: string, title: string][]): Partial<Question> {
  const Options = entries.map(([name, Title], Value) => ({ Title, Value, MediaName: `${name}.jpg`, MediaPlacement: '50% 50%' }));
  return { Type: ChatInputTypes.VISUAL_OPTIONS, Options };
}

/** "Helpful" or "Unhelpful". */
export const helpful: Partial<Question> = { Type: ChatInputTypes.TICK };

export function scale(DefaultValue: number, LowScaleLabel: string, HighScaleLabel: string): Partial<Question> {
  const ends = { LowScale: 0, LowScaleLabel, LowScaleClass: 'unhappy', HighScale: 10, HighScaleLabel, HighScaleClass: 'happy' };
  const FieldData = { ...ends, StepValue: 1 };
  return { Type: ChatInputTypes.SLIDER, FieldData, DefaultValue };
}

/** A time of day, such as "6:45AM". */
export function time(DefaultValue: string): Partial<Question> {
  return { Type: ChatInputTypes.TIME_PICKER, FieldConfig: 1, DefaultValue };
}

export function duration(minutes: number): Partial<Question> {
  return { Type: ChatInputTypes.TIME_DURATION, DefaultValue: minutes };
}

export function line(Placeholder: string): Partial<Question> {
  return { Type: ChatInputTypes.TEXT, Placeholder };
}

export function text(Placeholder: string): Partial<Question> {
  return { Type: ChatInputTypes.TEXTAREA, Placeholder };
}

/** Follows from what was answered to "getup-time-aim" and "time-asleep-aim", or to "bed-time-aim". */
export function known(provider: Exclude<keyof typeof QuizDataProviders, 'NONE' | 'UR'>): Partial<Question> {
  return { UserDataProvider: QuizDataProviders[provider] };
}

export function banner(name: string): Partial<Question> {
  return { ImageType: MediaTypes.IMAGE, Image: `${name}.jpg`, MediaPlacement: '50% 50%', MediaBGColor: '1b2360' };
}

export const optional: Partial<Question> = { OptionalField: 1 };

/** Says at once whether the answer was right, and why. */
export function judge(question: Question, right: string, why: string): Question {
  const titles = question.Options?.map(({ Title }) => Title) ?? ['Unhelpful', 'Helpful'];
  const QuizExplaination = why.trim().replace(/\s*\n\s*/g, ' ');
  return { ...question, QuizContent: 1, QuizAnswer: titles.indexOf(right), QuizExplaination };
}

/** What somebody put before their sleep in a quiz whose questions name one thing each, and what after it. */
export function priorities({ config }: Quiz): WrittenContent {
  return {
    Type: 'COMPARISION_LIST',
    ContentAlias: `comparision-list/${config.Alias}`,
    AlwaysRefresh: true,
    config: (call) => {
      const answers = answersTo(call, config.Alias);
      const those = (answer: number) => config.Structure.filter(({ Key }) => answers[Key] === answer);
      const [Cons, Pros] = [0, 1].map((answer) => those(answer).map(({ Title }) => Title).join(','));
      return { Pros, Cons };
    },
  };
}

/** How many answers were right, and what that means: the first band whose percentage was reached. */
export function score({ config }: Quiz, ...bands: [from: number, title: string, text: string][]): WrittenContent {
  const judged = config.Structure.filter(({ QuizContent }) => QuizContent);
  const Total = judged.length;
  return {
    Type: 'QUIZ_RESULTS',
    ContentAlias: `quiz-results/${config.Alias}`,
    AlwaysRefresh: true,
    config: (call) => {
      const answers = answersTo(call, config.Alias);
      const Correct = judged.filter(({ Key }) => answers[Key] === 1).length;
      const Score = Math.round((100 * Correct) / Total);
      const band = bands.findIndex(([from]) => Score >= from);
      const [, SectionTitle, Description] = bands[band];
      const ResultClass = ['acceptable', 'borderline', 'high'][band];
      return { Correct, Total, Score, ResultDetail: { ResultClass, SectionTitle, Description } };
    },
  };
}
