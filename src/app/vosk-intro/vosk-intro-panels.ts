/** One slide of the intro: the file name of its cover in the asset bucket, and its words. */
export interface IntroPanel {
  cover: string;
  text: string;
}

export const IntroPanels: IntroPanel[] = [
  {
    cover: 'intro-3',
    text: 'Sleep is essential for your health and wellbeing. It refreshes your mind and repairs your body',
  },
  {
    cover: 'intro-4',
    text:
      'Sleep problems can occur for lots of reasons. Sometimes caused by behaviour, environment or by not ' +
      'having a sleep condition that is not being treated',
  },
  {
    cover: 'intro-1',
    text: 'The Velnora program will help you understand your sleep, how to improve it and reduce barriers to treatment',
  },
  {
    cover: 'intro-01',
    text:
      'First, we are going to ask you some quick questions to understand your sleep and any potential issues. ' +
      'This assessment will take around 5 minutes',
  },
  {
    cover: 'intro-02',
    text: 'Secondly, we’ll share your personalised sleep report & plan to help to improve your sleep',
  },
  {
    cover: 'intro-03',
    text:
      'Finally, you’ll get access to your Velnora program which includes a range of tips and ideas to keep you ' +
      'on track',
  },
  {
    cover: 'intro-04',
    text: 'You’ll also be able to access a range of tried and tested sleep tools to help you improve your sleep',
  },
];
