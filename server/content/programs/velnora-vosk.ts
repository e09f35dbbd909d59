import { complete, cover, icon, lesson, points, welcome } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';

/** The way into the assessment, and the way out of the first month. */
export default program({
  PID: 2,
  Alias: 'velnora-vosk',
  Title: 'Velnora',
  Tags: '',
  Description: '',
  MediaBGColor: '3d3f86',
  separate: true,
  sections: [
    {
      Alias: 'intro',
      Title: 'Hello',
      items: [
        {
          Alias: 'vosk-setup',
          MajorTitle: 'How do you sleep?',
          contents: [
            welcome(
              'Good to have you here',
              `I am your sleep coach. Before I suggest anything, I would like to know how you sleep.`,
              'welcome',
              'Half a minute, with sound',
            ),
            lesson(
              'First, some questions',
              'They take about ten minutes. There are no wrong answers, and nobody at work sees them.',
              points(
                'What you get',
                ['chart-donut-2', 'A sleep score', 'One number, and what it is made of.'],
                ['alert-triangle', 'What to keep an eye on', 'Also when something belongs to a doctor.'],
                ['target', 'One good first step', 'Not a list of thirty.'],
              ),
            ),
            complete('Shall we?', 'Sit down somewhere comfortable.', {
              ButtonLabel: 'To the questions',
              InternalLink: 'questionnaire-intro',
            }),
          ],
        },
        {
          // The app knows this item by its id.
          PSIID: 95,
          Alias: 'vosk-closure',
          MajorTitle: 'Your challenge is over',
          contents: [
            cover('You have done it', 'You have looked after your nights, and everybody at work after theirs.', 'sunrise-hills', { ConfirmLabel: 'Swipe to go on' }),
            lesson(
              'What stays',
              `Habits need about two months until they go by themselves. You have begun, and from here it gets easier.

              Keep the one that you would miss. Let the others go without a bad conscience.`,
              icon('repeat'),
            ),
            complete('Thank you for taking part', 'Velnora stays with you. Sleep well.', { OnboardClosure: 1 }),
          ],
        },
      ],
    },
  ],
});
