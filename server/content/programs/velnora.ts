import { complete, cover, icon, lesson, points } from '../../programs/lessons.ts';
import { program } from '../../programs/program.ts';

/** The app's own program. Its tools are opened one by one, most of them by addresses that the app knows. */
export default program({
  PID: 1,
  Alias: 'velnora',
  Title: 'Velnora',
  Tags: '',
  Description: '',
  NavigationType: 'MENU',
  MediaBGColor: '3d3f86',
  separate: true,
  sections: [
    {
      Alias: 'newbie',
      Title: 'Your first steps',
      items: [
        {
          Alias: 'vosk-setup',
          MajorTitle: 'Your plan is ready',
          contents: [
            cover('Your plan is ready', 'You told us how you sleep. Here is what we do with it.', 'sunrise-hills'),
            lesson(
              'One small thing a day',
              `Home shows you what fits your nights, the most useful thing first. Take one a day. That is enough, and on a
              bad day none is fine too.`,
              points(
                'What you will find',
                ['checklist', 'Actions', 'Short things to read, hear or do.'],
                ['book', 'Courses', 'A few lessons on one subject, at your own pace.'],
                ['headphones', 'Tools', 'Sounds, breathing and a wind-down for the evening.'],
              ),
            ),
            lesson(
              'Tell us each morning',
              `How did you sleep? It takes less than a minute. After a week you will see a pattern, and after a month you will
              see what works for you.

              Do not chase a perfect score. A bad night now and then belongs to a healthy sleeper.`,
              icon('calendar-check'),
            ),
            complete('You are all set', 'Sleep well tonight.', { OnboardClosure: 1 }),
          ],
        },
      ],
    },
  ],
});
