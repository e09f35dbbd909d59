/*
 * Builds a set of short reads about sleep and exports the result of libraryCategory(). Unlike a
 * course made with program(), the object has no sections: its items sit directly under it and
 * carry no day or step label. Each item is complete in itself, opening with a lesson that has a
 * picture, going on to practical advice, and ending with complete() rather than a pointer to the
 * next item. That independence is what lets an item be added, moved or dropped without rewriting
 * its neighbours.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * Numbers in the prose have to agree with each other: a trip of an hour and a half, taken four or
 * five times, makes a night of 6 to 7.5 hours, which fits the title of the first item. The curly
 * apostrophe in 'The step that isn’t there' matters, because a straight one would end the
 * single-quoted string; inside backticks a straight one is fine. In the nightmare item, the
 * numbered steps are followed by the advice to start with a milder dream and by the page on real
 * memories, which sends those readers to a doctor, so both limits should stay with the exercise.
 */
export default libraryCategory({
  PID: 34,
  Alias: 'night-school',
  Title: 'What happens while you sleep',
  Tags: 'Sleep',
  Description: 'You miss a third of your life. Here is what goes on in it.',
  MediaBGColor: '3d3f86',
  items: [
    {
      Alias: 'five-trips',
      MajorTitle: 'Five trips a night',
      Description: 'Why the first hours feel so deep and the last ones so full of dreams.',
      contents: [
        lesson(
          'You go down and come up again',
          `Sleep is not one long, even darkness. You sink, rest at the bottom, rise into a dream, and nearly wake. Then it begins
          anew. One trip takes about an hour and a half, and a night has four or five of them.

          The deep parts come early. The long dreams come towards morning. That is why an alarm so often ends one.`,
          picture('night-waves'),
        ),
        lesson(
          'What it means for you',
          'You can stop worrying about two things, and mind one.',
          points(
            'Good to know',
            ['eye', 'Waking between two trips is normal', 'Everybody does it. Most people have forgotten by breakfast.'],
            ['hourglass', 'A short night keeps its best part', 'Deep sleep comes first, so you lose less of it than you fear.'],
            ['sunrise', 'Early alarms cost dreams', 'If you cut the same two hours every day, you miss the same thing every day.'],
          ),
        ),
        complete('Have a good journey', 'Five times, ideally. Nobody is counting.'),
      ],
    },
    {
      Alias: 'tired-or-sleepy',
      MajorTitle: 'Tired is not sleepy',
      Description: 'Two feelings with one name. Only one of them belongs in bed.',
      contents: [
        lesson(
          'Which one is it?',
          `After a long day at a desk you are **tired**: heavy, irritable, done with people. You could still lie awake for two
          hours.

          When you are **sleepy**, your eyes close by themselves. You read the same line three times. Your head nods.

          Tiredness wants a rest. Only sleepiness lets you fall asleep.`,
          picture('evening-chair'),
        ),
        tip(
          'Wait for the third yawn',
          `Tonight, don't go to bed because the clock says so or because the day was hard. Sit somewhere comfortable with a
          dull book. When you have read a line three times, go. The time until you are asleep will be shorter than usual.`,
          icon('book'),
        ),
        complete('Now you can tell them apart', 'And if it is only tiredness, the sofa is a fine place for it.'),
      ],
    },
    {
      Alias: 'the-jolt',
      MajorTitle: 'The step that isn’t there',
      Description: 'You are almost asleep, and then you fall. Why that happens, and why it is harmless.',
      contents: [
        lesson(
          'Everybody falls',
          `You drift off, miss a step, and your leg kicks. Your heart races, and you are awake.

          It happens to most people. As you fall asleep, your muscles let go one after another, and sometimes a part of the
          brain takes that for a fall. It does what it would do on a real stair: it catches you.`,
          picture('falling-star'),
        ),
        lesson(
          'When it comes often',
          'It does no harm. But it visits people who come to bed wound up.',
          points(
            'What makes it rarer',
            ['coffee', 'No coffee late in your day', 'It keeps the muscles on guard.'],
            ['walk', 'Sport a little earlier', 'Leave an hour or two between the last sprint and the pillow.'],
            ['wind', 'Breathe out slowly', 'Twice as long as in. It tells your body that nobody has to catch anybody.'],
          ),
        ),
        complete('Mind the step', 'And if it kicks again tonight: that was all. Turn over.'),
      ],
    },
    {
      Alias: 'the-night-shift',
      MajorTitle: 'Your head works the night shift',
      Description: 'What you learn by day is put away at night.',
      contents: [
        lesson(
          'Somebody has to tidy up',
          `All day long you drop things on the floor: names, faces, a new way to tie a knot. At night your brain goes round
          and picks them up. It repeats what matters, ties it to what you know already, and throws out the rest.

          That is why a piece of music that refused to work on Monday may simply go on Tuesday. You practised in your sleep.`,
          picture('night-library'),
        ),
        tip(
          'Sleep on it, and mean it',
          `If there is something that you want to remember, go through it once in the evening, for ten minutes. Then stop, and
          leave the rest to the night shift. An hour of learning in place of an hour of sleep is a bad trade.`,
          icon('school'),
        ),
        complete('Class dismissed', 'You will remember this better tomorrow.'),
      ],
    },
    {
      Alias: 'bad-dreams',
      MajorTitle: 'A new end for a bad dream',
      Description: 'A nightmare that keeps coming back can be rewritten. By day, with a pencil.',
      contents: [
        lesson(
          'The same film again',
          `Bad dreams are part of sleeping. Most people have one now and then, more of them in hard times. They pass.

          Some come back, though, always the same, until you are afraid of falling asleep. You don't have to wait for those to
          stop.`,
          picture('stormy-night'),
        ),
        lesson(
          'You are the one who writes it',
          `It sounds too simple, and it has been tested many times:

          1. By day, write the dream down in a few lines.
          2. Change it. Anywhere, and in any way you like. The stairs lead to a garden. The stranger asks for directions.
          3. Close your eyes and walk through the **new** dream for five minutes. Do that every day for two weeks.

          Begin with a dream that isn't the worst one.`,
          icon('pencil'),
        ),
        tip(
          'When a dream is a memory',
          `If your nights bring back something that really happened, you don't have to do this alone. Tell your doctor. There
          are people who have learned to help with exactly that.`,
          icon('stethoscope'),
        ),
        complete('The end', 'It is yours to choose.'),
      ],
    },
  ],
});
