/*
 * Puts together three short reads about waking at night and hands them to libraryCategory as one
 * category. Each read is an item of its own, with lessons first, sometimes a tip about when to see
 * a doctor or speak up, and a farewell made by complete at the end. The items do not refer to each
 * other's pages, so one can be changed or moved without touching the rest. Everything is fixed
 * text: no function is passed along, and nothing here depends on who is reading.
 */
import { complete, film, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * The items stand directly under the category, without the sections that program() takes. Within
 * an item the order carries meaning. "Then, in this order" and "From easy to brave" announce their
 * rows as a sequence, so a new row has to go where it fits, not simply at the end. Some numbers
 * belong together as well: the bathroom lesson calls one visit normal, and two from sixty on,
 * while the tip sends people to a doctor from three. Move one limit, and the other has to follow,
 * or a reader would be told both things.
 */
export default libraryCategory({
  PID: 31,
  Alias: 'waking',
  Title: 'Waking in the night',
  Tags: 'Waking up',
  Description: 'Everybody does. Here is what to make of it.',
  MediaBGColor: '27357f',
  items: [
    {
      Alias: 'awake-at-three',
      MajorTitle: 'Why you wake at three',
      Description: 'What your body is doing at that hour, and what you can do next.',
      contents: [
        lesson(
          'Three is a special hour',
          `The deep part of your sleep is over by then. What remains is lighter and full of dreams, and between its waves you come up
          for a moment.

          You do that every night, five times or more. You only remember the times when something kept you up there: a noise, a full
          bladder, or the thought "oh no, not again".`,
          film('a-nights-waves'),
        ),
        lesson(
          'It is not the waking that tires you',
          `It is what comes after. Your mood is at its lowest at three, and so is your good sense. Every problem looks twice as large
          as it did at dinner.

          So make a rule for yourself: **nothing that I think between two and five counts.** You may look at it again at nine.`,
          icon('moon'),
        ),
        lesson(
          'Then, in this order',
          'You can do all of it half asleep.',
          points(
            'When you are awake',
            ['eye-off', 'Keep your eyes closed', 'Turn over. Often that is the end of it.'],
            ['wind', 'Breathe out slowly', 'Longer out than in, ten times.'],
            ['armchair', 'Still awake? Get up', 'A chair, a dim lamp, a dull book. Go back when your eyes get heavy.'],
          ),
        ),
        complete('See you at three', 'Or perhaps not. And if so, you know what to do.'),
      ],
    },
    {
      Alias: 'up-to-the-bathroom',
      MajorTitle: 'Up to the bathroom again',
      Description: 'Once is normal. What helps when it is more.',
      contents: [
        lesson(
          'Which one woke which?',
          `You wake up, and you need to go. It seems clear what came first. But often it is the other way round: something else woke
          you, and then you noticed your bladder.

          Once a night is quite normal, and from sixty on even twice.`,
          picture('night-hallway'),
        ),
        lesson(
          'Move the water into the day',
          `Drink as much as before, only earlier. A large glass at breakfast and one at lunch are better than three at nine.`,
          points(
            'Worth a try for two weeks',
            ['mug', 'A last cup two hours before bed', 'Tea, coffee and alcohol drive more out than they bring in.'],
            ['sofa', 'Put your legs up in the afternoon', 'Water gathers in them over the day, and comes back when you lie down.'],
            ['lamp', 'Leave the big light off', 'A small lamp near the floor lets you find your way, and sleep again.'],
          ),
        ),
        tip(
          'Tell your doctor if it is more',
          `If you get up three times or more, if it is new, or if it burns, have it looked at. Mention it as well if you snore: pauses
          in breathing make the body produce more urine at night, and few people know that.`,
          icon('stethoscope'),
        ),
        complete('Good to know', 'You will find your way back to bed in the dark.'),
      ],
    },
    {
      Alias: 'two-in-a-bed',
      MajorTitle: 'Two in a bed',
      Description: 'For everybody who loves somebody who kicks, snores or steals the blanket.',
      contents: [
        lesson(
          'You sleep worse, and like it better',
          `When couples sleep together, each of them wakes up more often than alone. Ask them in the morning, and most say that they
          slept better. Both are true. Being close makes you feel safe, and that is worth a few kicks.

          It is no longer worth it when one of you dreads the night.`,
          picture('warm-bedroom'),
        ),
        lesson(
          'Small things first',
          'None of these costs you the other one.',
          points(
            'From easy to brave',
            ['bed', 'Two blankets', 'The oldest peace treaty of all. Each takes the one they like.'],
            ['clock', 'Go to bed together, sleep apart in time', 'One of you gets up again once the other is asleep.'],
            ['ear', 'Earplugs for one, the side for the other', 'On their back, people snore most.'],
            ['door', 'Another room for the hard nights', 'It is not the end of anything. Come back for breakfast.'],
          ),
        ),
        tip(
          'Listen once, kindly',
          `If your partner snores loudly and then stops breathing, until a gasp sets in, tell them in the morning. They can't know. It
          may be sleep apnoea, and it can be treated well.`,
          icon('heartbeat'),
        ),
        complete('Good night, you two', 'Talk about it at lunch, never at three.'),
      ],
    },
  ],
});
