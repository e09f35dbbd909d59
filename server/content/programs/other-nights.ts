/*
 * Builds a collection of reads about unusual nights, from hotel beds to clock changes, and exports
 * the result of libraryCategory(). Items hang directly from the top object, with no sections and
 * no day labels, so each can be read when its occasion arises. They share one pattern: a lesson
 * with a picture explains why sleep suffers, the next page or two say what to do, and complete()
 * closes the item. None of them relies on a page from another item.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * The clock-change figures hang together: a quarter of an hour a day from Wednesday to Saturday
 * makes four steps and a full hour. Someone who rises at 7:00 gets up at 6:45, 6:30, 6:15 and
 * 6:00, and 6:00 on the old clock is 7:00 on Sunday's new one. Changing the step or the starting
 * day breaks the "four small steps" in the Description and the "four days" in the tip. The
 * strange-bed item names Soothing sounds as a place in the app, so that text must follow if the
 * place is renamed. Single-quoted strings use curly apostrophes, as a straight one would end them.
 */
export default libraryCategory({
  PID: 36,
  Alias: 'other-nights',
  Title: 'Nights that are different',
  Tags: 'Out of the ordinary',
  Description: 'A strange bed, a big day, a party. Your sleep can take it.',
  MediaBGColor: '7a6aa6',
  items: [
    {
      Alias: 'a-strange-bed',
      MajorTitle: 'The first night in a strange bed',
      Description: 'Half of you stays on guard. You can tell it to stand down.',
      contents: [
        lesson(
          'One half keeps watch',
          `In the first night away from home nearly everybody sleeps badly, even in the best hotel. It isn't the mattress.

          Ducks sleep with one half of the brain while the other looks out for foxes. We do something like it: in an unknown
          place, one side of the head sleeps more lightly and listens. By the second night it trusts the place.`,
          picture('lake-at-night'),
        ),
        lesson(
          'Bring something that it knows',
          'The guard goes by what is familiar.',
          points(
            'In your bag',
            ['bed', 'Your own pillow', 'Or only its cover. It smells of home.'],
            ['ear', 'Earplugs or a steady sound', 'There are some in the app, under Soothing sounds.'],
            ['repeat', 'The same last half hour', 'Tea, book, light out. In that order, as always.'],
          ),
        ),
        complete('No foxes here', 'If you can, arrive a day before you have to be at your best.'),
      ],
    },
    {
      Alias: 'before-a-big-day',
      MajorTitle: 'The night before',
      Description: 'An exam, a flight, a wedding. Why it hardly matters how you sleep.',
      contents: [
        lesson(
          'Tomorrow will carry you',
          `Before a big day most people sleep little. And then the day comes, and they are wide awake for it. Excitement does
          that, and it is on your side.

          What counts are the nights **before** the last one. Look after those, and you can let this one be as it is.`,
          picture('before-sunrise'),
        ),
        lesson(
          'Let nothing be left to think of',
          'A head that has everything ready has less to go through at two.',
          points(
            'Before dinner',
            ['shirt', 'Put out your clothes', 'Down to the socks.'],
            ['list-check', 'Write down the morning', 'When you get up, when you leave, what comes along.'],
            ['alarm', 'Set two alarms', 'Then you needn’t wake up to see whether the first one will ring.'],
          ),
        ),
        tip(
          'If you lie awake',
          `Tell yourself: "I am resting. That is enough for tomorrow." It is true. And it makes you fall asleep more often
          than trying to.`,
          icon('moon'),
        ),
        complete('You are ready', 'Good luck. You will be awake for it.'),
      ],
    },
    {
      Alias: 'home-at-two',
      MajorTitle: 'Home at two',
      Description: 'How to pay for a late night only once.',
      contents: [
        lesson(
          'It was worth it',
          `A good party is good for you, and one late night does no harm. What hurts is the bill that people write themselves
          the next day: they sleep until noon, can't fall asleep in the evening, and begin the week like travellers from
          another time zone.`,
          picture('city-lights'),
        ),
        lesson(
          'Pay on Sunday, and be done',
          'Let the evening move. Leave the morning nearly where it is.',
          points(
            'The day after',
            ['sunrise', 'Get up an hour later, or two', 'Not four.'],
            ['sun', 'Go outside before lunch', 'Your body clock needs to hear that it is day.'],
            ['zzz', 'Lie down for twenty minutes', 'Before three o’clock, and with an alarm.'],
            ['bed', 'Go to bed a little earlier', 'You will be sleepy. Nothing was wasted.'],
          ),
        ),
        tip(
          'If you have been drinking',
          `A glass of water for each glass of wine makes for a better morning. And leave the car for the day. After a late
          evening there may still be alcohol in your blood at breakfast, and after a long one at lunch.`,
          icon('glass'),
        ),
        complete('Sleep well, night owl', 'Who was the last on the dance floor?'),
      ],
    },
    {
      Alias: 'clocks-change',
      MajorTitle: 'When the clocks change',
      Description: 'One hour, and a whole country yawns. Four small steps get you through.',
      contents: [
        lesson(
          'Why one hour hurts',
          `In spring the night loses an hour, and for some days everybody gets up in what their body takes for the middle of
          the night. There are more accidents on that Monday.

          In autumn you are given the hour back. Most people then simply wake too early for a week.`,
          picture('spring-morning'),
        ),
        lesson(
          'Fifteen minutes at a time',
          `Begin on the Wednesday before. In spring, go to bed and get up **a quarter of an hour earlier** each day. On Sunday
          you are there before the clock is.

          In autumn do the same the other way round, or do nothing and enjoy the quiet mornings.`,
          icon('clock'),
        ),
        tip(
          'Light does the rest',
          `In the week after, go outside early. Children and dogs need the four days even more than you do. They have nobody
          to explain it to them.`,
          icon('sun'),
        ),
        complete('It is later than you think', 'Or earlier. On Sunday you will know.'),
      ],
    },
    {
      Alias: 'noise',
      MajorTitle: 'Noise that you can’t turn off',
      Description: 'Neighbours, traffic, a dog with opinions.',
      contents: [
        lesson(
          'You wake from the change',
          `People sleep beside railways and wake up when a train is late. It isn't how loud it is that wakes you. It is that
          something **changes**.

          So you needn't make the street quiet. It is enough to make the difference smaller.`,
          picture('rain-on-the-roof'),
        ),
        lesson(
          'Fill the gaps',
          'From the cheapest to the most work:',
          points(
            'What takes the edge off',
            ['ear', 'Soft earplugs', 'Roll them thin, pull the ear up, hold until they have grown. You will still hear an alarm beside you.'],
            ['wind', 'A fan, or rain from the app', 'Low and steady. It covers what comes and goes.'],
            ['bed', 'Move the bed', 'Away from the wall that talks. A bookshelf there swallows a lot.'],
          ),
        ),
        tip(
          'Anger is louder than music',
          `At midnight you mostly lie awake over how unfair it is. Decide now that you will speak to them on Saturday, with a
          cake. Then there is nothing left to think through tonight.`,
          icon('cake'),
        ),
        complete('Hear that?', 'It is only the rain.'),
      ],
    },
  ],
});
