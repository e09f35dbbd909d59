/*
 * Collects four topics on light and the body clock into one library category: mornings, dark
 * winters, jet lag and melatonin. Each topic runs through the same four steps, so they can be read
 * and edited alike: a lesson with a picture says why, a lesson with a `points` list says how, a
 * tip with an icon gives one thing to do, and `complete` says goodbye. The topics don't refer to
 * each other in code, and each can be moved as a whole. What they share is the reasoning that
 * early light moves the clock forward.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * Some numbers here lean on others. "About thirty times" is the lamp's 10,000 lux over the 300 lux
 * that daily-habit-hacks.ts gives a kitchen, roughly 33. The jet lag rules split by direction and
 * distance, and the cases must not overlap: three zones east means morning light from eight, six
 * means dark glasses until noon, then eleven the next day and ten after that, and from nine zones
 * on the start is two. At six zones, eight in the morning is two at night for the body, hence the
 * glasses. The Alias `morning-light` is also used in that other program; the two are separate
 * strings.
 */
export default libraryCategory({
  PID: 30,
  Alias: 'light',
  Title: 'Light and your body clock',
  Tags: 'Light',
  Description: 'When the light comes decides when you get tired.',
  MediaBGColor: 'd98f7f',
  items: [
    {
      Alias: 'morning-light',
      MajorTitle: 'Morning light, better nights',
      Description: 'Ten minutes outside soon after you get up, and what they do for you at bedtime.',
      contents: [
        lesson(
          'You have two alarms',
          `One of them stands beside your bed. The other is the sky.

          The first one gets you up. Only the second one tells your body that the day has begun. If it never goes off, your body
          begins the day later and later, and so does its evening. You lie there at eleven and wonder why you are wide awake.`,
          picture('morning-light'),
        ),
        lesson(
          'How to set it',
          'You need more light than any room has, and you need it early. That is all.',
          points(
            'Three ways to get it',
            ['door', 'Drink your tea on the step', 'Ten minutes. A coat over the pyjamas will do.'],
            ['walk', 'Get off a stop earlier', 'Twice as good: you have moved as well.'],
            ['window', 'Sit at the window', 'Weaker, but far better than the back of the room. Open it if you can.'],
          ),
        ),
        tip(
          'Tomorrow, before anything else',
          `Put your shoes where you cannot miss them. Go out before you read anything on your phone. After a week of this, watch
          when you start to yawn in the evening.`,
          icon('shoe'),
        ),
        complete('Good morning', 'The evening will come to you by itself now, a little earlier each day.'),
      ],
    },
    {
      Alias: 'dark-breakfast',
      MajorTitle: 'When breakfast is dark',
      Description: 'Getting up in winter, with a lamp or without.',
      contents: [
        lesson(
          'You are not lazy in winter',
          `In winter the alarm rings while your body still has an hour of night to go. It is warm under the blanket for a good
          reason: inside you, it is four in the morning.

          Most people manage. If you sleep much more in winter, eat more and enjoy less, and it comes back every year, tell your
          doctor. That has a name, and it can be treated.`,
          picture('winter-window'),
        ),
        lesson(
          'Bring the light inside',
          `There are lamps that are made for this. They have **10,000 lux**, about thirty times as much as your kitchen. Half an
          hour beside one, soon after you get up, replaces the sunrise that you don't get.`,
          points(
            'Using one well',
            ['ruler-measure', 'An arm away, a little to the side', 'You read or eat. You never look into it.'],
            ['sunrise', 'Only in the morning', 'In the evening it would keep you up.'],
            ['stethoscope', 'Ask first', 'If you have an eye disease or bipolar disorder, or take medicine that makes you sensitive to light.'],
          ),
        ),
        tip(
          'And at noon, go outside',
          `Even under heavy clouds there is ten times more light outside than in. Take your lunch break there. It is the best hour
          that a winter day has.`,
          icon('cloud'),
        ),
        complete('The days are getting longer', 'Or they soon will. Until then, you know where the light is.'),
      ],
    },
    {
      Alias: 'jet-lag',
      MajorTitle: 'Across the time zones',
      Description: 'Jet lag is worse on the way east. Where to look for the sun, and when.',
      contents: [
        lesson(
          'Your body travels by ship',
          `The plane takes a day. Your inner clock follows at about an hour a day, and it dislikes going east, where the day gets
          shorter. Most people find it easier to stay up late than to fall asleep early.

          For a trip of two or three days, don't follow at all. Eat and sleep at your own hours as far as you can.`,
          picture('evening-flight'),
        ),
        lesson(
          'Steer with light',
          'Light pulls your clock along. At the wrong hour it pushes it back.',
          points(
            'After you land',
            ['plane', 'Flown west?', 'Stay outside in the late afternoon, and up until ten.'],
            ['sunrise', 'Flown east, up to three time zones?', 'Go out in the morning, from eight on.'],
            ['sunglasses', 'Flown east, and further?', 'Wear dark glasses until noon on the first day: for your body it is still night. Then go out, and an hour earlier each day. From nine zones on, begin at two.'],
          ),
        ),
        tip(
          'Arrive tired, but not finished',
          `Drink water, leave the wine, and sleep on the plane when it is night where you are going. If you must nap after landing,
          set an alarm: half an hour, and not after three.`,
          icon('alarm'),
        ),
        complete('Have a good trip', 'And if you are up at four all the same: it is the best hour to see a city without people.'),
      ],
    },
    {
      Alias: 'melatonin',
      MajorTitle: 'What melatonin can and cannot do',
      Description: 'It tells the time. It does not knock you out.',
      contents: [
        lesson(
          'A sign, not a sleeping pill',
          `When it gets dark, your brain releases melatonin. It does not put you to sleep. It tells your body that the night has
          begun.

          A tablet says the same. That helps when your clock is wrong, as after a long flight east. When it is your head that
          keeps you awake, it does little: in studies, people fell asleep some minutes sooner.`,
          picture('dusk-garden'),
        ),
        lesson(
          'Before you take any',
          'It is a hormone, even where it stands beside the vitamins.',
          points(
            'Good to know',
            ['stethoscope', 'Ask a doctor or a pharmacist', 'Above all if you are pregnant, have epilepsy, or take other medicine.'],
            ['clock', 'The hour counts more than the dose', 'At the wrong time it moves your night the wrong way.'],
            ['baby-carriage', 'For a child, ask first', 'Whether, how much and how long is for a doctor to say.'],
            ['car', 'No driving after it', 'Some people are drowsy until the morning.'],
          ),
        ),
        tip(
          'Make your own',
          `Dim the lamps an hour before bed, and get some daylight in the morning. Your brain then releases it in time, every night,
          and at no charge.`,
          icon('lamp'),
        ),
        complete('Now you know the time', 'And who tells it to your body.'),
      ],
    },
  ],
});
