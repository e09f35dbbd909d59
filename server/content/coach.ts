/*
 * Builds the coach's session for a busy head as a fixed list of questions. Every entry goes
 * through step, which adds the alias, the timing and the colours to the spoken text, while the
 * kind of answer comes from busy, from options or from an object written in place. The list is
 * made once, when the module loads, and its order is the order of the session.
 */
import { ChatInputTypes } from '../../src/core/constants/enums.ts';
import type { CoachQuestion } from '../rules/programs/configs.ts';

/**
 * Asked at the start and again after the breathing, on one shared scale from 0 to 10, so that the
 * two answers can be compared.
 */
const busy = {
  Type: ChatInputTypes.SLIDER,
  FieldData: { LowScale: 0, LowScaleLabel: 'Quiet', HighScale: 10, HighScaleLabel: 'Very busy', StepValue: 1 },
  DefaultValue: 5,
};

/**
 * Picked by the length of a step's name: "hello" has five letters, and 5 % 4 = 1 gives the second
 * colour. Renaming a step can therefore change its colour as well as its alias.
 */
const colours = ['f4b49a', 'c6b3f0', '9ec5f4', '7ccfc4'];

/**
 * What the coach says in a session, step by step, and what he asks after it. He speaks these very words: run
 * `node scripts/art/media/index.ts coach` after changing them. After the fifth question people may end it or go on.
 */
export const coachSteps: CoachQuestion[] = [
  step('hello', 'Hello. You are awake, and your head is busy. That happens to everybody. How busy is it right now?', busy),
  step('name-it', 'Pick the loudest thought, and give it a name. A thought with a name is smaller than one that only circles.', {
    Type: ChatInputTypes.TEXTAREA,
    Placeholder: 'It is about…',
  }),
  step(
    'now',
    'Ask yourself one thing. Is there anything that you can do about it before the morning?',
    options('Yes, something small', 'No, not tonight'),
  ),
  step(
    'tomorrow',
    'If it takes two minutes, do it and come back. If not, it belongs to tomorrow. Write down the next small step. Paper remembers, so you need not.',
    { Type: ChatInputTypes.TEXTAREA, Placeholder: 'Tomorrow I will…', OptionalField: 1 },
  ),
  step('breathe', 'Now breathe out, slowly. Longer than you breathe in. Once more. And once more, for me. How busy is your head now?', busy),
  step(
    'body',
    'Your body has carried this day, too. Where do you feel it most? Tighten that place while you count to five. And let it go.',
    options('In my shoulders', 'In my jaw', 'In my belly', 'In my legs'),
  ),
  step('place', 'Think of a place where you were once completely at ease. You are there now. What do you hear?', {
    Type: ChatInputTypes.TEXTAREA,
    Placeholder: 'I hear…',
    OptionalField: 1,
  }),
  step(
    'good-night',
    'If you are still awake in twenty minutes, get up and sit somewhere comfortable. If not, good night. You did well.',
    options('Good night', 'I will sit up for a while'),
  ),
];

/** The question comes when the coach has nearly finished speaking. */
function step(name: string, Title: string, question: Pick<CoachQuestion, 'Type'> & Partial<CoachQuestion>): CoachQuestion {
  // The question is spread last, so its fields win over the defaults here. DisplayTime grows with
  // the text: the 93 characters of the step "place" give 93 / 13, rounded to 7.
  return {
    Alias: `busy-head-${name}`,
    Title,
    DisplayTime: Math.round(Title.length / 13),
    MediaPlacement: '50% 50%',
    MediaBGColor: colours[name.length % colours.length],
    MediaTextColor: '171f4b',
    MediaPlaceholderBGColor: '1b2360',
    ...question,
  };
}

function options(...titles: string[]): Pick<CoachQuestion, 'Type' | 'FieldData'> {
  // The value of an answer is its position, counted from 0: "Yes, something small" is 0 and "No,
  // not tonight" is 1. Putting the titles in another order changes what a recorded value means.
  return { Type: ChatInputTypes.OPTIONS, FieldData: { Options: titles.map((Title, Value) => ({ Title, Value })) } };
}
