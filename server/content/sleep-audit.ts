/*
 * Asks eight questions about bedroom and evenings, and turns the answers into findings with
 * suggestions. A single list, matters, feeds both halves: the quiz takes the question and its
 * answers from it, and findings takes the texts and the limit between fine and not. The two halves
 * meet by position, so the list must keep one order for both. The quiz and the audit page are
 * exported together; the page gets findings as a function, which works out the result from the
 * call it is given.
 */
import type { Call } from '../routing.ts';
import type { Configs } from '../rules/programs/configs.ts';
import type { WrittenContent } from '../rules/programs/program.ts';
import { ask, options, quiz } from '../rules/programs/quizzes.ts';
import { answersTo } from '../rules/quizzes.ts';

/** One thing that the audit looks at. */
interface Matter {
  /**
   * Used twice: as the alias of the question in the quiz and as the alias of the finding. The key
   * of the answer is not derived from it here, but read from the finished quiz.
   */
  Alias: string;
  /**
   * Everybody gets the same question, on shifts or not; shifts can replace only the title, the
   * description and the suggestions.
   */
  question: string;
  /** From good to bad; so many of them, from the first, need no change. */
  answers: string[];
  /**
   * A count that also serves as the first position in need of change, as positions begin at 0.
   * With 2, as for noise, answers 0 and 1 are fine and 2 is not. It has to be at least 1 and less
   * than the number of answers; otherwise one of the two outcomes could never be chosen.
   */
  good: number;
  /** What is wrong, and why it matters. */
  Title: string;
  /**
   * Goes out with the title even when the answer was fine, so only Result tells whether it applies
   * to this person.
   */
  Description: string;
  /** Names its pictures. */
  picture: string;
  /** A title that also fits a button, what to do, and perhaps where in the app. */
  suggestions: [title: string, text: string, route?: string][];
  /** What is so for people who work shifts instead. */
  shifts?: Pick<Matter, 'Title' | 'Description' | 'suggestions'>;
}

/**
 * An answer is kept as a position, so reordering the answers of a matter changes what a given
 * answer means, and good has to move with them. The quiz description says there are eight
 * questions; a matter added or removed here makes that untrue. Pictures are named without their
 * ending, which is added later: "lamp-off" becomes "lamp-off.jpg".
 */
const matters: Matter[] = [
  {
    Alias: 'light',
    question: 'The lamp is off. What do you still see in your bedroom?',
    answers: ['Nothing', 'A few small lights', 'Most of the room'],
    good: 1,
    Title: 'It is too bright',
    Description: 'Your eyelids let light through. Even a little of it makes sleep lighter, and in summer it wakes you long before the alarm.',
    picture: 'lamp-off',
    suggestions: [
      ['Cover what shines', 'The charger, the router, the television. A piece of black tape is enough.'],
      ['Close the gap at the window', 'Clips or a towel along the rail will do. If not, a soft sleep mask does the same for less.'],
      ['Walk through your bedroom', 'Five stops and ten minutes. Most of what helps costs nothing.', 'program/bedroom-makeover/bedroom/makeover/start'],
    ],
  },
  {
    Alias: 'noise',
    question: 'What do you hear when you lie there?',
    answers: ['Hardly anything', 'Something even, like a fan', 'Traffic, neighbours or snoring'],
    good: 2,
    Title: 'The noise reaches you',
    Description: 'It is not the loud things that wake you, but the sudden ones: a door, a dog, a lorry. In the morning you have forgotten them, and are tired all the same.',
    picture: 'volume',
    suggestions: [
      ['Lay some rain over it', 'An even sound hides the small ones. Keep it low.', 'program/velnora/tools/soothing-sounds/start'],
      ['Try soft earplugs', 'Roll them thin, and hold them until they fill your ear. Leave one out if you have to hear a child.'],
      ['Look into the snoring', 'Yours or that of the person beside you: if it stops and starts again, it is worth a look.', 'program/more-than-snoring/breathing/signs/start'],
    ],
  },
  {
    Alias: 'warmth',
    question: 'How warm is your bedroom at night?',
    answers: ['Cool enough for a blanket', 'Like the living room', 'So warm that the blanket goes'],
    good: 1,
    Title: 'It is too warm',
    Description: 'To fall asleep, your body has to lose some warmth. In a warm room it cannot, so you turn over until it can.',
    picture: 'temperature',
    suggestions: [
      ['Turn the heating down before bed', 'Around 18 °C (65 °F) suits most people, and older people like it a little warmer. A baby must not get too warm: 16 to 20 °C (61 to 68 °F) is right.'],
      ['Air the room before bed', 'Ten minutes with the window wide open do more than a night with it ajar.'],
      ['Warm your feet', 'It sounds odd, but socks or a warm shower an hour before bed help the rest of you to cool down.'],
    ],
  },
  {
    Alias: 'bed',
    question: 'What else do you do in bed?',
    answers: ['Nothing, apart from being close', 'I read for a while', 'I work, eat or watch something'],
    good: 2,
    Title: 'Your bed has too many jobs',
    Description: 'Your brain learns by place. Where you answer email, it gets ready to answer email, also at midnight.',
    picture: 'bed',
    suggestions: [
      ['Find a chair for the rest', 'A comfortable one, with a blanket and a lamp. The last episode is as good there.'],
      ['Get up when you lie awake', 'The one rule that teaches your body again what a bed is for.', 'program/mental-master/bed-is-for-sleep/get-up/start'],
    ],
  },
  {
    Alias: 'phone',
    question: 'Where is your phone when you fall asleep?',
    answers: ['In another room', 'In the bedroom, but out of reach', 'In my hand or by my pillow'],
    good: 2,
    Title: 'Your phone sleeps with you',
    Description: 'The light is the smaller problem. The larger one is that there is always one more thing in it, and that it is there again at three.',
    picture: 'device-mobile',
    suggestions: [
      ['Charge it in the hall', 'Put the cable there today, and the phone will follow. Turn the ring tone up if somebody must be able to reach you.'],
      ['Buy a plain alarm clock', 'Then your phone has no reason left to be in the bedroom. Turn the clock to the wall.'],
    ],
  },
  {
    Alias: 'mornings',
    question: 'How much does the time at which you get up change over a week?',
    answers: ['Less than an hour', 'By one or two hours', 'By more than that'],
    good: 1,
    Title: 'Your mornings wander',
    Description: 'Your body clock is set in the morning. When you sleep in on Sunday, it is not tired on Sunday evening, and Monday begins too early.',
    picture: 'alarm',
    suggestions: [
      ['Stay within one hour', 'On free days, too. If you are tired, take a short nap after lunch. It costs your clock nothing.'],
      ['Read about Sunday night', 'Why the week begins with the worst sleep, and how to change that.', 'program/worries/worries/sunday-night/start'],
      ['Get some morning light', 'Ten minutes outside tell your clock that the day has begun.', 'program/light/light/morning-light/start'],
    ],
    shifts: {
      Title: 'Your roster moves your nights',
      Description: 'Your body clock follows the light, not the roster, so it is always a little behind. You cannot change that, but you can make it easier.',
      suggestions: [
        ['Guard your sleep after a night shift', 'A dark room, a silent phone, and a note on the fridge that says when you sleep.'],
        ['Take the course for shift workers', 'Before the shift, during it, on the way home, and in bed at noon.', 'program/working-nights'],
      ],
    },
  },
  {
    Alias: 'caffeine',
    question: 'How long before bed do you have your last coffee, tea or cola?',
    answers: ['Eight hours or more, or never', 'Four to eight hours', 'Less than four hours'],
    good: 1,
    Title: 'Your coffee stays up late',
    Description: 'Six hours after a cup, half of its caffeine is still with you. You may fall asleep all the same, but you sleep less deeply.',
    picture: 'coffee',
    suggestions: [
      ['Have the last cup earlier', 'Eight hours before bed: for most people just after lunch, on a night shift in its first half. Keep the later break, and drink something else in it.'],
      ['Test what you know', 'Five questions about caffeine. The third one surprises most people.', 'program/daily-habit-hacks/by-day/caffeine-quiz/start'],
    ],
  },
  {
    Alias: 'last-hour',
    question: 'What is the last hour of your day like?',
    answers: ['Quiet, and mostly the same', 'Different every day', 'Full, until the light goes out'],
    good: 1,
    Title: 'You brake too late',
    Description: 'Nobody goes from full speed to sleep. Without a quiet hour before bed, you spend that hour in it, awake.',
    picture: 'sunset-2',
    suggestions: [
      ['Plan your wind-down', 'Choose a few calm things, and let us remind you when it is time.', 'program/velnora/sleep/wind-down/start'],
      ['Write tomorrow down', 'Three lines, an hour or two before bed: what has to be done, what can wait, and what you look forward to.'],
      ['Lock a worry away', 'For the one that does not care what time it is.', 'program/velnora/tools/worry-safe/start'],
    ],
  },
];

/**
 * One question for each matter, in the same order, which is what lets findings look up the key for
 * a matter by its index. Sorting or filtering here alone would pair answers with the wrong
 * matters.
 */
const questions = quiz({
  PQCID: 6,
  Alias: 'sleep-audit',
  Title: 'Your sleep audit',
  Description: 'Eight questions about your bedroom and your evenings. Then we show you what is worth a change, and leave the rest in peace.',
  questions: matters.map(({ Alias, question, answers }) => ask(Alias, question, options(...answers))),
});

/** Judges the latest answers: 1 is fine, 2 could be better. */
function findings(call: Call): Configs['AUDIT'] {
  // The name has to equal the Alias of the quiz above. The answers are fetched anew on each run,
  // so none of them are carried over from one person to the next.
  const answers = answersTo(call, 'sleep-audit');
  // For shift workers, the fields in shifts are laid over the usual ones. Spreading an undefined
  // shifts adds nothing, so at present only the matter about mornings changes: its title becomes
  // "Your roster moves your nights", with two suggestions instead of three. The copies leave the
  // shared list untouched, and keep its order and each limit. Only the number 1 counts as a yes;
  // the text "1" would not.
  const theirs = call.account.profile['ShiftWorker'] === 1 ? matters.map((matter) => ({ ...matter, ...matter.shifts })) : matters;
  // Every matter is returned, the fine ones too, marked by Result. For light, where good is 1,
  // answer 0 is below it and gives 1, while answer 1 gives 2. A question without an answer takes
  // good itself as its value, which is not below good, so it counts as one that could be better.
  // Colour and placement are the same for all of them, and each suggestion is enabled.
  return {
    Alias: 'sleep',
    Results: theirs.map(({ Alias, Title, Description, picture, good, suggestions }, index) => ({
      Alias,
      Title,
      Description,
      Image: `${picture}.jpg`,
      MediaBGColor: '3d3f86',
      MediaPlacement: '50% 50%',
      Result: Number(answers[questions.config.Structure[index].Key] ?? good) < good ? 1 : 2,
      Options: suggestions.map(([title, text, route = '']) => ({ Title: title, Description: text, Alias: route, Enabled: 1 })),
    })),
  };
}

/** Asks how somebody sleeps, and tells what to do about it. */
export const sleepAudit: WrittenContent[] = [
  questions,
  { Type: 'AUDIT', ContentAlias: 'tool/audit/sleep', config: findings, AlwaysRefresh: true },
];
