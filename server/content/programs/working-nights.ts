/*
 * Builds a course of five lessons for night workers that follows a shift from the day before it to
 * the days off after it. The first four items end with goOn, which points ahead, and the last ends
 * with complete, which closes the course. One item also holds a quiz, and the same quiz object is
 * then given to priorities for the page after it. Apart from that quiz the content is fixed text,
 * and all of it is put together once, when the module loads.
 */
import { complete, cover, film, goOn, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';
import { ask, options, priorities, quiz } from '../../rules/programs/quizzes.ts';

/**
 * One pair of answers for all six questions of the noon quiz, so the wording and the order are the
 * same each time: sleep first, the other thing second. "This" in the second label means whatever
 * the question names, such as the parcel at the door, so a question has to name one thing that
 * could get somebody out of bed. A change to the labels here reaches all six questions at once.
 */
const sleepOrThis = options('Sleep comes first', 'This comes first');

/**
 * Kept in a constant because it is used twice in the by-day item: first as the quiz itself, then
 * as the argument of priorities, so both work from the same questions. The quiz has to stay ahead
 * of that second page, which is built on it. Its times fit the lessons around it: asleep since
 * nine and woken at two makes five hours, the lower end of the "five or six hours by day" in the
 * lesson before, and the lesson after it speaks of two in the afternoon again. Each question needs
 * a key of its own within the quiz.
 */
const noonQuiz = quiz({
  PQCID: 21,
  Alias: 'noon',
  Title: 'Two in the afternoon',
  Description: 'You worked all night, and have been asleep since nine. What do you get up for? Be honest, nobody is looking.',
  questions: [
    ask('parcel', 'A parcel at the door', sleepOrThis),
    ask('phone', 'A message from a friend', sleepOrThis),
    ask('house', 'The washing and the dishes', sleepOrThis),
    ask('school', 'A concert at the children’s school', sleepOrThis),
    ask('sport', 'An hour of sport', sleepOrThis),
    ask('work', 'A question from work', sleepOrThis),
  ],
});

/**
 * The order of the items is written into their texts: during ends by announcing the way home, and
 * by-day ends with "One lesson is left". Whoever adds, moves or removes an item has to adjust
 * these lines, and keep complete for the last one. The hours should agree too. Somebody who goes
 * to bed at nine, as in the quiz, has the last coffee at three, by the rule of six hours.
 * Description goes through prose() because it is a template string, which keeps its line breaks
 * and indentation.
 */
export default program({
  PID: 16,
  Alias: 'working-nights',
  Title: 'Working nights',
  Tags: 'Shift work',
  Description: prose(`
    For those who are up while others sleep. Your body will never quite like it, but you can make it a good deal easier:
    before the shift, during it, on the way home, and in bed at noon.`),
  MediaBGColor: '27357f',
  category: 'For your life',
  sections: [
    {
      Alias: 'shift',
      Title: 'Around the shift',
      items: [
        {
          Alias: 'before',
          MajorTitle: 'Before the first night',
          MinorTitle: 'Before',
          Description: 'Arrive with some sleep in the bank.',
          contents: [
            cover('Working nights', 'You are up while others sleep. Here is how to be kind to yourself.', 'city-night'),
            lesson(
              'Why it is so hard',
              `Your body clock follows the light, not the roster. Between three and five in the morning it turns everything down:
              warmth, attention, mood. At noon, when you want to sleep, it turns everything up.

              So it is not you who is doing it wrong. You are swimming against a current. These lessons look for the calmer
              places.`,
              film('body-clock'),
            ),
            lesson(
              'Sleep ahead',
              `Sleep in on the morning before your first night, and lie down again in the afternoon. **An hour and a half** is good,
              since that is one whole wave of sleep. Twenty minutes is better than nothing.`,
              icon('bed'),
            ),
            goOn('Ready for the night', 'Have your main meal before you leave.'),
          ],
        },
        {
          Alias: 'during',
          MajorTitle: 'Through the small hours',
          MinorTitle: 'During',
          Description: 'Light, food, coffee and a nap, each at its time.',
          contents: [
            lesson(
              'Half early, half late',
              'What helps you at midnight stands in your way at five. So split the night.',
              points(
                'In the first half',
                ['bulb', 'Bright light', 'As much as your work allows.'],
                ['coffee', 'Coffee, in small cups', 'Often and little keeps you more awake than one big mug.'],
                ['walk', 'Difficult things first', 'Leave the dull ones for later, but not the dangerous ones.'],
              ),
            ),
            lesson(
              'In the second half',
              `No more coffee in the last **six hours before you want to sleep**. Eat little: soup, yoghurt, fruit. Your stomach is
              asleep, even if you are not.

              If a nap is allowed, take one of twenty minutes, and give yourself ten more to wake up before you do anything that
              matters.`,
              picture('night-kitchen'),
            ),
            goOn('Nearly morning', 'Now comes the most dangerous part of the shift. It is the way home.'),
          ],
        },
        {
          Alias: 'way-home',
          MajorTitle: 'The way home',
          MinorTitle: 'Home',
          Description: 'Ten minutes that matter more than all the others.',
          contents: [
            lesson(
              'Do not drive when you are sleepy',
              `Somebody who has been awake for seventeen hours reacts about as slowly as after two glasses of wine. And you cannot
              feel how tired you are; that part of you is tired too.`,
              icon('car'),
              points(
                'Better than willpower',
                ['bus', 'Take the bus, or share a ride', 'Agree on it before the shift.'],
                ['armchair', 'Nap before you drive', 'Twenty minutes in the break room. Then wait until you are clear.'],
                ['parking', 'Heavy lids? Stop', 'An open window and loud music do not help. Sleep does.'],
              ),
            ),
            tip(
              'Sunglasses, once you need not drive',
              `Morning light tells your body that the day begins. If you sit on the bus or walk, wear dark glasses. At the wheel,
              leave them off: there the light keeps you awake.`,
              icon('sunglasses'),
            ),
            goOn('Home safe', 'That was the most important lesson of this course.'),
          ],
        },
        {
          Alias: 'by-day',
          MajorTitle: 'Sleeping at noon',
          MinorTitle: 'Asleep',
          Description: 'Make a night out of the day.',
          contents: [
            lesson(
              'Go to bed soon',
              `Every hour that you stay up makes the current stronger. Eat something small, wind down for half an hour, and go.

              Most people get five or six hours by day, and lack the rest. Plan a second sleep before the next shift. Two pieces
              count as well.`,
              picture('dark-bedroom'),
            ),
            noonQuiz,
            priorities(noonQuiz),
            lesson(
              'Guard it',
              'Nobody would call you at two in the morning. At two in the afternoon they do.',
              points(
                'So let them know',
                ['calendar', 'Put your roster on the fridge', 'With your sleep on it, not only your work.'],
                ['bell-off', 'Silence the bell and the phone', 'Let one number through, for emergencies.'],
                ['window', 'Make it dark, really dark', 'A mask and earplugs are worth their price now.'],
              ),
            ),
            goOn('Good night, at noon', 'One lesson is left: what to do with your days off.'),
          ],
        },
        {
          Alias: 'days-off',
          MajorTitle: 'Back to the others',
          MinorTitle: 'After',
          Description: 'How to turn around without losing two days.',
          contents: [
            lesson(
              'After the last night',
              `Sleep short: three or four hours, until noon. Go outside while it is light. Then go to bed at your usual evening
              time. You will feel worn that day, so do not drive. The day after, you are yourself again.`,
              icon('refresh'),
            ),
            lesson(
              'If you can have a say',
              `Shifts that move forwards, from early to late to night, are easier than those that move back. Few nights in a row are
              easier than many. And eleven hours between two shifts is the least that you need. Ask for it. It is good for the
              work as well.

              If you sleep badly even on holiday, or fall asleep when you must not, talk to your doctor about it.`,
              icon('calendar-repeat'),
            ),
            complete('That was the last lesson', 'Thank you for being up when we need you. Sleep well, whenever that is.'),
          ],
        },
      ],
    },
  ],
});
