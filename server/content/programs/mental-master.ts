/*
 * Builds a guided course as one data object and hands it to program(), whose result is the default
 * export. The tree runs from sections to items to contents, and each contents array is an ordered
 * run of pages, mostly made by helpers such as lesson, tip and goOn. Quiz, check-in and worry
 * pages come in ready-made and sit between the lessons; worrySafe is spread because it holds
 * several entries for one flat list. The order of days matters: day 6 gathers the sleep figure,
 * day 7 turns it into a bedtime, and day 14 lengthens the time in bed only if most of it was
 * slept.
 */
import { bedAndSleep, checkInWeek, nightCheckIn } from '../../rules/programs/check-ins.ts';
import { complete, cover, film, goOn, icon, intro, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';
import { lockedWorry, thoughtsQuiz, thoughtsScore } from '../quizzes.ts';
import { worrySafe } from '../worry-safe.ts';

/**
 * The InternalLink near the end repeats the program, section and item aliases, so renaming
 * 'closing' or 'bad-nights' means editing that string too. On day 7 the list of people who must
 * leave the step out comes before the steps, so keep it first. The window is average sleep plus
 * half an hour, with a floor of five and a half hours: 6 hours gives 6.5, so rising at 6:30 means
 * bed at midnight, while 4.5 gives 5 and is raised to 5.5. On day 14, about 332 of those 390
 * minutes asleep reaches 85 percent, and bedtime moves to 23:45.
 */
export default program({
  PID: 8,
  Alias: 'mental-master',
  Title: 'Mental master',
  Tags: 'Busy head',
  Description: prose(`
    For heads that start to work when the light goes out. Two weeks of short lessons, built on what therapists use first
    against insomnia.

    The second week asks something of you. Choose two weeks in which you can take the mornings slowly.`),
  MediaBGColor: '5b5596',
  category: 'A calmer head',
  sections: [
    {
      Alias: 'mental-master',
      Title: 'A place for your worries',
      Description: 'Days 1 to 4. Your head may be busy, only not in bed.',
      items: [
        {
          Alias: 'busy-head',
          MajorTitle: 'Why your head is so busy at night',
          MinorTitle: 'Day 1',
          Description: 'It has been waiting all day for you to have time.',
          contents: [
            cover('A busy head', 'It has been waiting all day for you to have time.', 'rain-thoughts'),
            lesson(
              'The first quiet moment',
              `All day long something else is louder. Then you lie down, it gets still, and everything that you put off
              queues up at your pillow.

              That is no sign that something is wrong with you. It only means that your thoughts have no other appointment.`,
              picture('quiet-rain'),
            ),
            lesson(
              'Trying harder wakes you up',
              `You can decide to lie down. You cannot decide to sleep. The more you try, the more your body believes that
              something important is going on.

              So this course has an unusual aim. You will not learn to sleep. You will learn to **stop trying**, and to let
              the night do its part.`,
            ),
            tip(
              'Tonight, try to stay awake',
              `Lie comfortably in the dark, with your eyes open, and gently try to stay awake. No phone, no effort. When your
              lids get heavy, stay with it a little longer. Many people find out in the morning that it did not work.`,
              icon('eye'),
            ),
            goOn('That was day one', 'Tomorrow your thoughts get an appointment.'),
          ],
        },
        {
          Alias: 'worry-time',
          MajorTitle: 'An appointment for your worries',
          MinorTitle: 'Day 2',
          Description: 'Fifteen minutes, on paper, and well before bed.',
          contents: [
            lesson(
              'Fifteen minutes, every day',
              `Choose a time in the late afternoon, and a chair that is not in your bedroom. Take paper, and draw a line down
              the middle.`,
              points(
                'Then write',
                ['cloud-storm', 'On the left, what worries you', 'As it comes. Nobody will read it.'],
                ['footsteps', 'On the right, the next small step', '"Call the bank at nine" is one. "Sort out my life" is not.'],
                ['hand-stop', 'No step? Write that too', '"Nothing to do today." Some worries are only weather.'],
              ),
            ),
            lesson(
              'When it comes back at night',
              `It will, at first. Then tell it: **"You have your time. Tomorrow at five."** You do not push the thought away.
              You only postpone it.

              This feels silly for some days. After a week or so, most people notice that fewer thoughts turn up.`,
              icon('calendar-time'),
            ),
            goOn('Appointment made', 'Put it into your calendar, like any other.'),
          ],
        },
        {
          Alias: 'sleep-thoughts',
          MajorTitle: 'What you think about sleep',
          MinorTitle: 'Day 3',
          Description: 'Four sentences that keep people awake, and what is true.',
          contents: [
            lesson(
              'Sentences of the night',
              'They sound like facts at three in the morning. By day they look different.',
              points(
                'Have you met them?',
                ['moon', '"I need eight hours."', 'Some need seven, some nine. What counts is how your days are.'],
                ['alert-triangle', '"Tomorrow is ruined."', 'You have had bad nights before. How were those days, honestly?'],
                ['zzz-off', '"I did not sleep at all."', 'Nearly everybody sleeps more than it felt like.'],
                ['lock', '"I must sleep now."', 'Resting is worth something as well. And it is possible.'],
              ),
            ),
            lesson(
              'Nobody sleeps through',
              `Sleep comes in waves of about an hour and a half. Between them everybody surfaces for a moment, and forgets it.

              So when you wake at three, nothing has gone wrong. You are between two waves. Another one is coming.`,
              film('a-nights-waves'),
            ),
            thoughtsQuiz,
            thoughtsScore,
            goOn('Good to know at three', 'You will not need it every night. But now you have it.'),
          ],
        },
        {
          Alias: 'worry-safe',
          MajorTitle: 'Lock it away until tomorrow',
          MinorTitle: 'Day 4',
          Description: 'For the one thought that does not keep its appointment.',
          contents: [
            lesson(
              'One thought, one safe',
              `Sometimes a single worry stays. Telling it to go away does not help, because your brain holds on to what it is afraid
              to forget.

              So give it to somebody who will not forget. Write it down, say when you will come back to it, and lock it away.`,
              icon('lock'),
            ),
            ...worrySafe,
            tip(
              'And take it out again',
              `When the time has come, we remind you. Open the safe then, even when the worry has shrunk. Otherwise your head will not
              trust it the next time.`,
              icon('key'),
            ),
            goOn('Half of the work is done', 'Next comes the part that changes most: your time in bed.'),
          ],
        },
        {
          Alias: 'worry-safe-open',
          MajorTitle: 'Your worry safe',
          aside: true,
          points: 0,
          contents: [
            { Type: 'WORRY_SAFE', ContentAlias: 'tool/worry-safe/open', config: lockedWorry, AlwaysRefresh: true },
            complete(
              'Has it shrunk?',
              `Most worries do over a day. Then let it go.

              If it is still as large, ask for the next small step, and put that into your calendar. "Call the bank at nine" is one.`,
            ),
          ],
        },
      ],
    },
    {
      Alias: 'bed-is-for-sleep',
      Title: 'Give the bed back to sleep',
      Description: 'Days 5 to 14. Less time in bed, more sleep in it.',
      items: [
        {
          Alias: 'get-up',
          MajorTitle: 'Awake? Then up you get',
          MinorTitle: 'Day 5',
          Description: 'Teach your body again what a bed is for.',
          contents: [
            intro('Awake? Then up you get', 'If you keep only one rule of this course for good, let it be this one.'),
            lesson(
              'Your bed has learned the wrong thing',
              `After many nights awake, the bed itself wakes you. You nod off on the sofa, go to bed, and are wide awake.

              That was learned, so it can be unlearned. It takes a week or two, and some cold feet.`,
              icon('bed'),
            ),
            lesson(
              'Four rules',
              'None of them is hard. Keeping them at two in the morning is.',
              points(
                'Every night',
                ['zzz', 'Go to bed when you are sleepy', 'Sleepy is more than tired: your eyes fall shut.'],
                ['armchair', 'Awake for about twenty minutes? Get up', 'Guess, do not look. Sit somewhere in dim light and read something dull.'],
                ['repeat', 'Go back when your eyes get heavy', 'And get up again if need be. As often as it takes.'],
                ['alarm', 'Get up at the same time', 'Also after a bad night, also on Sunday.'],
              ),
            ),
            tip(
              'Make it easy now',
              `Put a blanket on the chair, a lamp with a weak bulb beside it, and a book that you do not mind leaving. If you
              are unsteady on your feet at night, sit up in bed instead.`,
              icon('lamp'),
            ),
            goOn('See you at the chair', 'Keep the four rules from tonight on. They stay when the course is over.'),
          ],
        },
        {
          Alias: 'your-nights',
          MajorTitle: 'How much do you really sleep?',
          MinorTitle: 'Day 6',
          Description: 'Tell us about last night. You will need the figure tomorrow.',
          contents: [
            nightCheckIn,
            checkInWeek,
            bedAndSleep,
            goOn('One figure to remember', 'Come back in the mornings, and it gets more exact with every night.'),
          ],
        },
        {
          Alias: 'sleep-window',
          MajorTitle: 'Your sleep window',
          MinorTitle: 'Day 7',
          Description: 'Spend only those hours in bed in which you sleep.',
          points: 20,
          contents: [
            lesson(
              'Please read this first',
              `This step makes you sleepier for some days. That is how it works, and it is not for everybody.

              **Leave it out, and talk to your doctor,** if one of these is true:

              - You have epilepsy, or bipolar disorder, or have had a psychosis.
              - You sleepwalk, or may have sleep apnoea that is not treated.
              - You are under 18, pregnant, or often fall.
              - You drive for a living, or work with machines or at heights.

              And whoever you are: **do not drive when you are sleepy.** Stop, if you feel it coming.`,
              icon('alert-triangle'),
              { BulletPointHeading: 'Is it safe for you?' },
            ),
            lesson(
              'Find your window',
              `Somebody lies in bed for nine hours and sleeps six of them. The three others are spent practising to be awake.
              So we take them away.

              1. Look at the last week. How long did you sleep a night, on average? If you have noted fewer than five nights, note some more first.
              2. Add half an hour. That is your time in bed. **Never go below five and a half hours,** whatever you slept.
              3. Choose when you get up, and count back from there. That is your new bedtime.`,
            ),
            lesson(
              'An example',
              `Mara sleeps about six hours. She gives herself six and a half, and has to be up at half past six. So she goes to
              bed at midnight. Not at eleven, though she is tired by then.

              The first evenings are long. On the fourth she falls asleep before she has found her pillow.`,
              picture('evening-lamp'),
            ),
            goOn('Your window is set', 'Keep it for a week. If you feel unwell with it, stop, and go back to your old hours.'),
          ],
        },
        {
          Alias: 'more-time',
          MajorTitle: 'A quarter of an hour more',
          MinorTitle: 'Day 14',
          Description: 'When you sleep nearly all of your window, it may grow.',
          contents: [
            lesson(
              'When to add time',
              `Look at your week again. Were you asleep for most of your time in bed, about **85 minutes of every 100**? Then go
              to bed a quarter of an hour earlier, and keep that for a week.

              If it was less, stay where you are. Go on like this until you feel good by day. That is your amount of sleep, and
              no table knows it better.`,
              icon('hourglass'),
            ),
            complete('The hard part is behind you', 'One last page, for the night on which it all comes back.', {
              ButtonLabel: 'Show me',
              InternalLink: 'program/mental-master/closing/bad-nights/start',
            }),
          ],
        },
      ],
    },
    {
      Alias: 'closing',
      Title: 'What you take along',
      items: [
        {
          Alias: 'bad-nights',
          MajorTitle: 'When it comes back',
          MinorTitle: 'Later',
          Description: 'Bad nights will come. They need not stay.',
          contents: [
            lesson(
              'Do nothing special',
              `A quarrel, a fever, a new job: everybody sleeps badly then. What turns some bad nights into insomnia is what we
              do about them. We go to bed earlier, sleep in, nap, and start to try.

              So do the opposite. Get up as always. Go to bed as always. In a few days it is over.`,
              icon('umbrella'),
            ),
            lesson(
              'When to get help',
              `Talk to your doctor if you have slept badly on three nights a week for three months, if you are low or anxious
              most of the time, or if you need something to fall asleep. Ask about **cognitive behavioural therapy for
              insomnia**. It is what you have just begun, with somebody at your side.

              If you think of harming yourself, do not wait for the morning. Call your local emergency number now.`,
              icon('stethoscope'),
            ),
            complete('That was the last lesson', 'That took patience. Be a little proud tonight.'),
          ],
        },
      ],
    },
  ],
});
