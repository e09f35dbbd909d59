import { ChatInputTypes } from '../../core/constants/enums';
import { ChatStepAliases, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { ScaleModel } from '../../core/models/chat/scale-model';

/** A value, or how the page works it out when the question is asked. */
type OfPage<Page, T> = T | ((page: Page) => T);

/** The choices of a question in display order, each as its title and value. */
export type ChatChoices = readonly (readonly [title: string, value: string | number] | ChatFieldOption)[];

/** What follows an answer: a step to ask, `false` to show nothing yet, or nothing when the work said it all. */
export type ChatNext = ChatStepKey | false | void;

/** What comes next, at once or when the server has replied. */
export type Following = ChatNext | Promise<ChatNext>;

/** One question of a conversation. */
export interface ChatStep<Page> {
  /** What the coach says; the last text asks the question. */
  says: OfPage<Page, string | readonly string[]>;
  input: ChatInputTypes;
  options?: OfPage<Page, ChatChoices>;
  /** The scale of a slider. */
  scale?: Partial<ScaleModel>;
  /** The answer that stands there at first: an option's value, a time as "9:00PM" or "21:00", a duration in minutes. */
  value?: string | number | ((page: Page) => unknown);
  /** "Choose an answer" when it is left out. */
  placeholder?: string;
  /** A text of several lines may be left out. */
  optional?: boolean;
  /** The answer is kept from analytics. */
  private?: boolean;
  /**
   * The step that follows, or the work that an answer sets off. Work that waits for the server gives a promise: the
   * answer shows meanwhile, and what the work says is shown when it is done.
   */
  next?: ChatStepKey | ((page: Page, answer: any, echo: string) => ChatNext | Promise<ChatNext>);
}

/**
 * A conversation as a table of its questions:
 *
 *     const script: ChatScript<NapsPage> = {
 *       VOSK_SLEEP_DIARY_NAPS: {
 *         says: 'Did you also have a nap?',
 *         input: ChatInputTypes.BUTTONS,
 *         options: [['Yes', 1], ['No', 0]],
 *         next: (page, answer) => (answer ? 'VOSK_SLEEP_DIARY_NAP_START' : page.handleGoal()),
 *       },
 *       VOSK_SLEEP_DIARY_NAP_START: { … },
 *     };
 *
 * The page holds it as its `Script`.
 */
export type ChatScript<Page> = Partial<Record<ChatStepKey, ChatStep<Page>>>;

/** The step that a question belongs to. Some steps share an id, but none an alias. */
export function findStep(script: ChatScript<any>, field: ChatField): ChatStep<any> | undefined {
  return Object.entries(script).find(([key]) => ChatStepAliases[key as ChatStepKey] === field.Alias)?.[1];
}

/** How far a conversation has come, 0 to 1, by the questions asked and those that its script may still ask. */
export function progressOf(script: ChatScript<any>, asked: ChatField[]): number {
  const steps = Object.keys(script);
  const latest = steps.findIndex((key) => ChatStepAliases[key as ChatStepKey] === asked.at(-1)?.Alias);
  const answered = Math.max(0, asked.length - 1);
  return answered / Math.max(1, answered + steps.length - 1 - latest);
}

/** Works out what a step leaves to the page. */
export function ofPage<Page, T>(value: T | ((page: Page) => T), page: Page): T {
  return typeof value === 'function' ? (value as (page: Page) => T)(page) : value;
}
