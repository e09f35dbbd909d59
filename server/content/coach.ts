/**
 * What the coach says in a session, step by step, and what he asks after it. He speaks these very words: run
 * `node scripts/media/index.ts coach` after changing them.
 */
export const coachSteps = [
  {
    Alias: 'busy-head-hello',
    Title: 'Hello. You are awake, and your head is busy. That happens to everybody. Let us look at it together.',
    Type: 'SLIDER',
    FieldData: { LowScale: 0, LowScaleLabel: 'Quiet', HighScale: 10, HighScaleLabel: 'Very busy', StepValue: 1 },
    DefaultValue: 5,
  },
  {
    Alias: 'busy-head-name-it',
    Title: 'Give the thought a name. A thought with a name is smaller than one that only circles.',
    Type: 'TEXTAREA',
    Placeholder: 'It is about…',
  },
  {
    Alias: 'busy-head-now',
    Title: 'Ask yourself one thing. Is there anything that you can do about it before the morning?',
    Type: 'OPTIONS',
    FieldData: {
      Options: [
        { Label: 'Yes, something small', Value: 1 },
        { Label: 'No, not tonight', Value: 0 },
      ],
    },
  },
  {
    Alias: 'busy-head-tomorrow',
    Title: 'Then it belongs to tomorrow. Write down the next small step, and when you will take it. Paper remembers, so you need not.',
    Type: 'TEXTAREA',
    Placeholder: 'Tomorrow I will…',
    OptionalField: 1,
  },
  {
    Alias: 'busy-head-breathe',
    Title: 'Now breathe out, slowly. Longer than you breathe in. Once more. And once more, for me.',
    Type: 'SLIDER',
    FieldData: { LowScale: 0, LowScaleLabel: 'Quiet', HighScale: 10, HighScaleLabel: 'Very busy', StepValue: 1 },
    DefaultValue: 4,
  },
  {
    Alias: 'busy-head-good-night',
    Title: 'If you are still awake in twenty minutes, get up and sit somewhere comfortable. If not, good night. You did well.',
    Type: 'OPTIONS',
    FieldData: {
      Options: [
        { Label: 'Good night', Value: 1 },
        { Label: 'I will sit up for a while', Value: 0 },
      ],
    },
  },
];
