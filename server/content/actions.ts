/*
 * Lists the short activities that people can be offered, as plain data with no logic of its own.
 * Weight and suits bear on the offer: the first on how soon an action comes, the second on whom it
 * is for. Closure and quiz bear on the end: an action is finished by being opened, by its quiz, or
 * by something that happens after opening. The remaining fields are what a card shows and where
 * its button leads.
 */
import type { MeasureName } from './results.ts';

/** Something short to read, hear or do. */
export interface Action {
  /**
   * Unique in the list. The numbers run from 1 to 13 in the order of the entries, so a new action
   * takes the next one.
   */
  AID: number;
  /** 1 text, 2 quiz, 3 audio, 4 workbook. */
  Type: number;
  Title: string;
  /**
   * One or two short sentences of plain text, without markup.
   */
  Description: string;
  /**
   * A path within the app, without a slash at the start. It may lead to a single lesson, as
   * library/lesson/morning-light does, or to a whole section, like library or sleep-diary.
   */
  ActionURL: string;
  /** 1 when opening it is all there is to do. */
  Closure: number;
  /**
   * Fits what the button opens: "Listen" for audio, "Take the quiz" for a quiz.
   */
  ButtonLabel: string;
  /**
   * A bare name, with neither folder nor file extension.
   */
  MediaName: string;
  /**
   * Six hexadecimal digits without the leading "#".
   */
  MediaBGColor: string;
  /** The lower, the sooner it is offered. */
  Weight: number;
  /** The quiz that finishes it. */
  quiz?: string;
  /** Offered only to people for whom this isn't at its best. */
  suits?: MeasureName;
}

/**
 * The order of the entries is not the order of offering: numbers 11 and 12 have weight 1 but stand
 * after three entries of weight 2. Four actions have weight 0, and one of them, number 4, is still
 * held back by suits from people whose Insomnia measure is at its best. Closure is 0 for numbers
 * 3, 5, 7 and 13, so opening those doesn't finish them; of these, number 5 alone names a quiz,
 * "caffeine", that does.
 */
export const actions: Action[] = [
  {
    AID: 1,
    Type: 3,
    Title: 'A calmer last hour',
    Description: 'Dim the lights, put the phone away and let a quiet voice take over.',
    ActionURL: 'program/velnora/tools/meditations/start',
    Closure: 1,
    ButtonLabel: 'Listen',
    MediaName: 'moon-stars',
    MediaBGColor: '5b5596',
    Weight: 0,
  },
  {
    AID: 2,
    Type: 1,
    Title: 'Morning light, better nights',
    Description: 'Ten minutes outside before nine set your body clock for the evening.',
    ActionURL: 'library/lesson/morning-light',
    Closure: 1,
    ButtonLabel: 'Read',
    MediaName: 'morning-light',
    MediaBGColor: 'd98f7f',
    Weight: 0,
  },
  {
    AID: 3,
    Type: 4,
    Title: 'Plan your wind-down',
    Description: 'Pick three things for the last hour of the day.',
    ActionURL: 'program/velnora/sleep/evening/start',
    Closure: 0,
    ButtonLabel: 'Start',
    MediaName: 'wind-down',
    MediaBGColor: '3d3f86',
    Weight: 0,
  },
  {
    AID: 4,
    Type: 1,
    Title: 'Why you wake at three',
    Description: 'Everybody wakes several times a night. What matters is what you do next.',
    ActionURL: 'library/lesson/awake-at-three',
    Closure: 1,
    ButtonLabel: 'Read',
    MediaName: 'awake-at-three',
    MediaBGColor: '27357f',
    Weight: 0,
    suits: 'Insomnia',
  },
  {
    AID: 5,
    Type: 2,
    Title: 'How much do you know about caffeine?',
    Description: 'Five questions. The third one surprises most people.',
    ActionURL: 'program/daily-habit-hacks/by-day/caffeine-quiz/start',
    Closure: 0,
    quiz: 'caffeine',
    ButtonLabel: 'Take the quiz',
    MediaName: 'coffee',
    MediaBGColor: '9c6b4f',
    Weight: 1,
    suits: 'Habits',
  },
  {
    AID: 6,
    Type: 3,
    Title: 'Rain on a tin roof',
    Description: 'Half an hour of rain, for light sleepers.',
    ActionURL: 'program/velnora/tools/soothing-sounds/start',
    Closure: 1,
    ButtonLabel: 'Listen',
    MediaName: 'cloud-rain',
    MediaBGColor: '4a6f8f',
    Weight: 1,
  },
  {
    AID: 7,
    Type: 4,
    Title: 'Make your bedroom darker',
    Description: 'Walk through the room tonight and find every light that stays on.',
    ActionURL: 'courses/detail/bedroom-makeover',
    Closure: 0,
    ButtonLabel: 'Start',
    MediaName: 'lamp-off',
    MediaBGColor: '20245a',
    Weight: 1,
    suits: 'Environment',
  },
  {
    AID: 8,
    Type: 1,
    Title: 'Write down how you slept',
    Description: 'A minute each morning. After a week you will see a pattern.',
    ActionURL: 'sleep-diary',
    Closure: 1,
    ButtonLabel: 'Open the diary',
    MediaName: 'sleep-diary',
    MediaBGColor: '7a6aa6',
    Weight: 2,
  },
  {
    AID: 9,
    Type: 0,
    Title: 'Let your watch do the counting',
    Description: 'Connect your sleep tracker, and your diary fills in by itself.',
    ActionURL: 'manage-wearables',
    Closure: 1,
    ButtonLabel: 'Connect',
    MediaName: 'device-watch',
    MediaBGColor: '157a80',
    Weight: 2,
  },
  {
    AID: 10,
    Type: 4,
    Title: 'Let go of a thought',
    Description: 'Write it down, and watch it fall to pieces.',
    ActionURL: 'program/velnora/sleep/thoughts/start',
    Closure: 1,
    ButtonLabel: 'Begin',
    MediaName: 'balloon',
    MediaBGColor: '5b5596',
    Weight: 2,
    suits: 'Anxiety',
  },
  {
    AID: 11,
    Type: 1,
    Title: 'Is it only snoring?',
    Description: 'Five signs that tell, and what to do about them.',
    ActionURL: 'courses/detail/more-than-snoring',
    Closure: 1,
    ButtonLabel: 'Read',
    MediaName: 'breathing',
    MediaBGColor: '27357f',
    Weight: 1,
    suits: 'SleepApnoea',
  },
  {
    AID: 12,
    Type: 1,
    Title: 'Sleeping at noon',
    Description: 'How people who work nights get their sleep by day.',
    ActionURL: 'courses/detail/working-nights',
    Closure: 1,
    ButtonLabel: 'See the course',
    MediaName: 'sun-high',
    MediaBGColor: '27357f',
    Weight: 1,
    suits: 'ShiftWork',
  },
  {
    AID: 13,
    Type: 1,
    Title: 'Look it up in the library',
    Description: 'Twelve short lessons, from naps to jet lag. Search for what is on your mind.',
    ActionURL: 'library',
    Closure: 0,
    ButtonLabel: 'Browse',
    MediaName: 'evening-books',
    MediaBGColor: '3d3f86',
    Weight: 2,
  },
];
