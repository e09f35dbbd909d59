/*
 * Lays out a course in three sections, by day, by night and closing, that leads from single habits
 * to an evening plan and then to one habit to keep. Most content is built in place by the lesson
 * helpers, while the quizzes, the score and the plan come ready-made from quizzes.ts and are
 * slotted in where they belong. A quiz stands before the entry that follows from it:
 * `caffeineQuiz` before `caffeineScore`, `eveningQuiz` before the page that takes `eveningPlan`.
 * `goOn` ends the lessons along the way, and `complete` ends the aside, the evening plan and the
 * closing lesson.
 */
import { goalChoice } from '../../rules/programs/choices.ts';
import { comparison, complete, cover, film, goOn, icon, intro, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';
import { caffeineQuiz, caffeineScore, eveningPlan, eveningQuiz } from '../quizzes.ts';

/**
 * "Seven short lessons" leaves out `caffeine-quiz`, the eighth item, which is marked `aside`. It
 * holds the same two quiz objects as `caffeine`, so an edit in quizzes.ts shows in both. Its order
 * matters: the offer, choosing a goal, confirming it, then the close that calls it yours. The
 * InternalLink in `your-evening` is a handwritten path of program, section and item Alias, so
 * renaming `closing` or `your-plan` breaks it without a compile error. In `comparison`, Kitchen
 * must stay ahead of Rain, Clouds and Sun, since the text calls it the first bar; its 300 and the
 * 5,000 for clouds repeat the lesson above.
 */
export default program({
  PID: 6,
  Alias: 'daily-habit-hacks',
  Title: 'Daily habit hacks',
  Tags: 'Habits',
  Description: prose(`
    Good nights are made during the day. Seven short lessons on light, coffee, movement, wine and screens: what each of
    them does to your sleep, and the smallest change that is worth making.

    Take one a day, or all of them on a slow Sunday.`),
  MediaBGColor: 'd98f7f',
  category: 'Start here',
  sections: [
    {
      Alias: 'by-day',
      Title: 'By day',
      Description: 'What you do before dinner decides when you get sleepy.',
      items: [
        {
          Alias: 'morning-light',
          MajorTitle: 'Ten minutes of morning',
          MinorTitle: 'Light',
          Description: 'Why the evening begins at breakfast.',
          contents: [
            cover('Ten minutes of morning', 'The evening begins at breakfast. Here is why.', 'morning-light'),
            lesson(
              'You have a clock in your head',
              `Behind your eyes sits a cluster of cells that keeps time for the whole body. It tells you when to be warm,
              hungry, awake and sleepy.

              Left alone, it runs a little late in most of us. **Light in the morning sets it right.** Some fourteen to
              sixteen hours after that, you begin to get tired.`,
              film('body-clock'),
            ),
            lesson(
              'Outside beats the brightest lamp',
              `A well-lit kitchen has about 300 lux. A grey morning outside has 5,000, and the sun brings far more. Your
              clock only takes notice of the big numbers.`,
              points(
                'So, tomorrow',
                ['sun', 'Go out within an hour of getting up', 'Ten minutes when it is bright, half an hour when it is grey.'],
                ['coffee', 'Take something along', 'Coffee on the step counts. So does the walk to the bus.'],
                ['eyeglass', 'Leave the sunglasses off', 'But never look into the sun itself.'],
              ),
            ),
            comparison(
              'Your lamp does not even show',
              `This is how bright it is on a clear morning, an hour after sunrise, and on a grey one. The first bar is your
              kitchen. Now you know why your clock overlooks it.`,
              ['A clear morning, 10,000 lux', 10_000],
              ['Kitchen', 300],
              ['Rain', 2_000],
              ['Clouds', 5_000],
              ['Sun', 10_000],
            ),
            goOn('That is the first one', 'If you keep only one habit of this course, keep this one.'),
          ],
        },
        {
          Alias: 'caffeine',
          MajorTitle: 'The long life of a coffee',
          MinorTitle: 'Caffeine',
          Description: 'Half of it is still there at bedtime.',
          contents: [
            lesson(
              'Tiredness adds up, and coffee hides it',
              `From the moment you wake, a substance called adenosine gathers in your brain. The more of it there is, the
              sleepier you feel. Sleep clears it away.

              Caffeine sits down in its place. You are no less tired. You only stop hearing it.`,
              film('sleep-pressure'),
            ),
            lesson(
              'Do the sum',
              `Your body needs about **five to six hours** to clear half of the caffeine. Of a big cup at four in the
              afternoon, half is still with you at ten. Some people are quicker, others take twice as long.

              You may fall asleep all the same. But the night gets lighter, and you would not know why.`,
              points(
                'Worth counting',
                ['coffee', 'Coffee', 'A cup has 80 to 120 mg, a large takeaway twice that.'],
                ['mug', 'Tea and cola', '30 to 50 mg. Green tea has some too.'],
                ['bolt', 'Energy drinks', '80 mg in a small can, and up to 200 in a large one.'],
                ['baby-carriage', 'If you are pregnant', 'All of it together should stay below 200 mg a day.'],
              ),
            ),
            tip(
              'Find your last call',
              `Take your bedtime and count back eight hours. That is the time of your last coffee, for one week. If you
              drink a lot, go down by a cup every few days, and you will be spared the headache.`,
              icon('clock'),
            ),
            caffeineQuiz,
            caffeineScore,
            goOn('Last call found', 'Put it where you will see it: on the machine, or as a note on the tin.'),
          ],
        },
        {
          Alias: 'caffeine-quiz',
          MajorTitle: 'How much do you know about caffeine?',
          MediaBGColor: '9c6b4f',
          aside: true,
          contents: [
            caffeineQuiz,
            caffeineScore,
            cover('Try it for a week?', 'No caffeine for at least six hours before bed, or better eight. We ask you once a day how it went.', 'evening-tea', {
              Type: 4,
              ConfirmLabel: 'Tell me more',
              RejectLabel: 'Not now',
            }),
            { Type: 'GOALS', ContentAlias: 'goals/select/caffeine', config: goalChoice },
            { Type: 'GOALS', ContentAlias: 'goals/confirm', config: goalChoice, AlwaysRefresh: true },
            complete('It is your goal now', 'Nobody manages it every day. What you do on most days is what your nights notice.'),
          ],
        },
        {
          Alias: 'movement',
          MajorTitle: 'Tired legs, quiet nights',
          MinorTitle: 'Movement',
          Description: 'How much is enough, and how late is too late.',
          contents: [
            lesson(
              'You do not need a gym',
              `People who move sleep more deeply and fall asleep sooner. A brisk walk of half an hour is enough to notice,
              and it helps the same night.

              It also works backwards: after a bad night you will feel less like moving. Go anyway, only shorter.`,
              picture('forest-walk'),
            ),
            lesson(
              'Is the evening too late?',
              `For most people it is fine. Stretching, yoga or a stroll after dinner even help. Only hard training in the
              last hour before bed keeps the heart busy, and the body warm, when both should slow down.

              If the evening is your only time, train, cool down slowly, and take a warm shower. You will lose heat
              afterwards, and that makes you sleepy.`,
            ),
            goOn('Halfway', 'You have done the day. The evening is next.'),
          ],
        },
      ],
    },
    {
      Alias: 'by-night',
      Title: 'By night',
      Description: 'The last three hours, without rules that nobody keeps.',
      items: [
        {
          Alias: 'alcohol-and-food',
          MajorTitle: 'The glass that wakes you at three',
          MinorTitle: 'Dinner',
          Description: 'Alcohol, late meals, and what to do about both.',
          contents: [
            intro('The glass that wakes you at three', 'This lesson takes nothing away from you. It only tells you the price.'),
            lesson(
              'Sedated is not asleep',
              `A drink makes you drowsy, so it seems to help. Then your body breaks it down, and in the second half of the
              night the bill comes: you wake more often, dream less, and get up for a glass of water.

              It also loosens the throat. If you snore, you snore more. If your breathing stops at night, it stops for
              longer.`,
              picture('evening-glass'),
            ),
            lesson(
              'If you have one, have it early',
              'You know best what an evening needs. These make it easier on the night:',
              points(
                'Three kinder ways',
                ['tools-kitchen-2', 'With dinner', 'Leave three hours between the last drink and bed.'],
                ['droplet', 'Water alongside', 'One glass for each drink.'],
                ['calendar', 'Some evenings without', 'Notice how you feel on the mornings after those.'],
              ),
            ),
            lesson(
              'Neither full nor hungry',
              `A large meal just before bed keeps your stomach at work and may bring heartburn. Hunger keeps you awake as
              well. Eat two to three hours before you lie down. If you get hungry later, something small is fine: a
              banana, yoghurt, a slice of toast.

              If you find that you need alcohol to fall asleep, or more of it than before, tell your doctor. It is a
              common problem, and there is good help.`,
            ),
            goOn('No lecture, only a price list', 'What you do with it is up to you.'),
          ],
        },
        {
          Alias: 'screens',
          MajorTitle: 'What the phone really does',
          MinorTitle: 'Screens',
          Description: 'It is less the blue light than what shines in it.',
          contents: [
            lesson(
              'It is not only the light',
              `You have heard about blue light. It plays a part, but a small one if you have had plenty of daylight.

              The larger part is what you look at. News, email and one more episode tell your brain that something is going
              on. And each of them moves your bedtime by another twenty minutes.`,
              picture('evening-sofa'),
            ),
            lesson(
              'Make it easy to stop',
              'Willpower is at its lowest in the evening. So decide earlier, and let things do the work.',
              points(
                'Pick one',
                ['plug', 'Charge it elsewhere', 'The kitchen is far enough. An alarm clock costs little.'],
                ['bell-off', 'Let it go quiet by itself', 'Set "do not disturb" an hour before bed, every day.'],
                ['book', 'Put something in its place', 'A book, a puzzle, a podcast with the screen off.'],
              ),
            ),
            goOn('That was the last habit', 'Next you put your evening together, from what you know now.', 'My evening'),
          ],
        },
        {
          Alias: 'your-evening',
          MajorTitle: 'An evening that suits you',
          MinorTitle: 'Evening',
          Description: 'Ten short questions make a plan.',
          contents: [
            eveningQuiz,
            complete('Your evening', eveningPlan, {
              ButtonLabel: 'One last page',
              InternalLink: 'program/daily-habit-hacks/closing/your-plan/start',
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
          Alias: 'your-plan',
          MajorTitle: 'One habit, two weeks',
          MinorTitle: 'Plan',
          Description: 'Choose one. The others can wait.',
          contents: [
            lesson(
              'Choose the easiest',
              `Five changes at once last until Thursday. One lasts. Take the habit that would cost you least, and tie it to
              something that you do anyway:

              - After I have put the kettle on, I step outside.
              - When I lock the office, I have had my last coffee.
              - When I brush my teeth, the phone goes to the kitchen.

              Give it two weeks. If you miss a day, go on the next one. A missed day changes nothing; a missed week does.`,
              icon('target'),
            ),
            complete(
              'That was the last lesson',
              'Well done. If you like, make your habit a goal, and we will ask you each day how it went.',
            ),
          ],
        },
      ],
    },
  ],
});
