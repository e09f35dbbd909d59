import type { MeasureName } from './results.ts';

/** A letter to somebody's doctor: what it is about, and which results it tells. */
export interface Letter {
  subject: string;
  about: string;
  asks: string;
  measures: MeasureName[];
}

export const letters = {
  'sleep-apnoea': {
    subject: 'Possible sleep apnoea',
    about: 'The answers point to pauses in breathing during sleep. They do not replace an examination.',
    asks: 'Would you please consider whether a sleep study is called for?',
    measures: ['SleepApnoea', 'Sleep', 'Preseentism'],
  },
  insomnia: {
    subject: 'Trouble falling or staying asleep',
    about: 'The answers point to insomnia. They do not replace an examination.',
    asks:
      'Would you please look for causes that can be treated, and consider a referral for cognitive behavioural therapy for ' +
      'insomnia?',
    measures: ['Insomnia', 'SleepEfficiency', 'Sleep', 'Anxiety', 'Depression'],
  },
} satisfies Record<string, Letter>;

/** The published scales behind the results, as doctors know them. */
export const scaleNames: Partial<Record<MeasureName, string>> = {
  SleepApnoea: 'STOP-Bang',
  Insomnia: 'Regensburg Insomnia Scale, converted to 28 points',
  Anxiety: 'GAD-2',
  Depression: 'PHQ-2',
};
