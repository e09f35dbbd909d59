/*
 * Gathers four short reads for people who lie awake over sleep itself into one library category,
 * built from fixed text when the module loads. Each item goes the same way: a lesson with a
 * picture describes the situation, a second lesson says what to do, a tip adds one more thought,
 * and complete says goodbye. The items stand on their own, so their order can change without
 * breaking a text. No answers are collected here, and nothing is worked out for the single reader.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * The texts rely on a little markup: an empty line parts paragraphs, double asterisks stress a
 * phrase, and lines with a dash form a list. The lesson with that list passes no picture or icon,
 * so the third argument may be left out. The sum in sunday-night has to stay right: bed at one
 * instead of eleven is two hours late, hence two time zones, and hence a body that says nine at
 * eleven. The advice on driving while tired, with the window, the music and the twenty minutes,
 * also stands in the way-home item of working-nights, so change both together.
 */
export default libraryCategory({
  PID: 32,
  Alias: 'worries',
  Title: 'When sleep becomes a worry',
  Tags: 'Worries',
  Description: 'For nights in which you mostly think about the night.',
  MediaBGColor: '5b5596',
  items: [
    {
      Alias: 'clock-to-the-wall',
      MajorTitle: 'Turn the clock to the wall',
      Description: 'The sum that nobody can fall asleep over.',
      contents: [
        lesson(
          '"If I fall asleep now"',
          `Then I will get five hours. Twenty minutes later: four and a half. You know this sum. It has never made anybody sleepy.

          To work it out you have to be awake. And the result is always bad news.`,
          picture('night-clock'),
        ),
        lesson(
          'Have a night without time',
          `Your alarm will ring whether or not you watch it. So set it, and then put the time out of reach for a week:

          - Turn the clock to the wall.
          - Lay the phone face down, on the far side of the room.
          - Take your watch off.

          When you wake up, you don't need to know the hour. It is dark, so it is night. That is enough.`,
        ),
        tip(
          'The first night is odd',
          `You will want to look. Notice it, and leave it at that. By the third night most people have stopped asking.`,
          icon('clock-off'),
        ),
        complete('What time is it?', 'It does not matter. The alarm will tell you.'),
      ],
    },
    {
      Alias: 'after-a-bad-night',
      MajorTitle: 'The day after a bad night',
      Description: 'How to keep one bad night from becoming two.',
      contents: [
        lesson(
          'You have been here before',
          `You feel like a wet towel, and the day is full. Still, it will go better than you expect at seven in the morning. People
          who slept badly do most things nearly as well. They only find them harder.

          And tonight you will be more tired than usual. That is the good part. Don't spend it.`,
          picture('grey-morning'),
        ),
        lesson(
          'What to do today',
          'Everything as usual, with less on the plate.',
          points(
            'So that tonight is better',
            ['alarm', 'Get up at your usual time', 'Sleeping in moves the next night back.'],
            ['walk', 'Go outside twice', 'Light and a few steps do more than a third coffee.'],
            ['list-check', 'Do the one thing that matters, at ten', 'That is when you are at your best. Postpone what you can.'],
            ['bed', 'Go to bed when you always do', 'Two hours earlier, you would only lie there.'],
          ),
        ),
        tip(
          'One thing is off the list',
          `Don't drive if your eyes want to close. Neither an open window nor music helps. Take the bus, or lie down for twenty minutes
          first.`,
          icon('car'),
        ),
        complete('That was the worst of it', 'One bad night is only that. Your body makes up for it by itself.'),
      ],
    },
    {
      Alias: 'sunday-night',
      MajorTitle: 'Sunday night',
      Description: 'Why the week begins with the worst sleep, and how to change that.',
      contents: [
        lesson(
          'A flight that nobody booked',
          `You went to bed at one on Friday and Saturday, and slept until ten. That is like flying two time zones west for the weekend.
          On Sunday evening you land, and at eleven your body says: it is only nine.

          Then Monday comes to mind, and finds you awake.`,
          picture('sunday-evening'),
        ),
        lesson(
          'Two small changes',
          `**Get up at most one hour later than on weekdays.** If you are tired, take a nap after lunch. It costs your clock nothing.

          **Finish Friday on Friday.** Before you leave work, write down the first thing that you will do on Monday, in a single line.
          Your head can let go of what is on paper.`,
          icon('notes'),
        ),
        tip(
          'Give Sunday evening something of its own',
          `A soup, a bath, a film that you know by heart. Always the same, and nothing useful. After a while you will look forward to it,
          and that leaves less room for Monday.`,
          icon('mug'),
        ),
        complete('Have a good week', 'It begins a little later than you think: tomorrow.'),
      ],
    },
    {
      Alias: 'the-watch-says',
      MajorTitle: 'When your watch says that you slept badly',
      Description: 'What a sleep tracker knows, and what it only guesses.',
      contents: [
        lesson(
          'You felt fine until you looked',
          `You wake up, stretch, and check your score. 61. And suddenly you are tired.

          A number can do that. In one study people were told at random how they had slept. Those who heard "badly" did worse in the
          tests that followed, however they had slept.`,
          picture('morning-wrist'),
        ),
        lesson(
          'What it can see',
          'It feels your pulse and your movements. It does not see your brain.',
          points(
            'How far to trust it',
            ['clock', 'When you slept: quite well', 'Over a week or two, it shows your rhythm.'],
            ['eye', 'How long you lay awake: so-so', 'Lying still looks like sleep from the wrist.'],
            ['moon', 'How deeply: hardly', 'Two watches on one arm often tell two stories.'],
          ),
        ),
        tip(
          'First you, then the watch',
          `Ask yourself how you feel, and only then look. Once a week is enough. If the score begins to worry you, let the watch sleep in a
          drawer for two weeks.`,
          icon('device-watch'),
        ),
        complete('How did you sleep?', 'You are the one who knows.'),
      ],
    },
  ],
});
