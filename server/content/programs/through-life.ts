/*
 * Puts together a set of six short reads about how much sleep people need and how that shifts over
 * a lifetime, and exports it as one library category. Unlike a course with sections, the items
 * hang directly on the category, and none of them needs another to have been read first. Each
 * follows the same path: a lesson with a picture explains, a second lesson lists practical points,
 * a tip says when to act differently or ask for help, and `complete` closes. The helpers run once
 * at load, and nothing varies from person to person.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * Several figures depend on each other, so change them together. The nap lasts twenty minutes and
 * coffee is given the same twenty to work, which is why it is drunk first: its effect arrives as
 * the alarm rings. Nine hours in bed less seven asleep give the two for brooding. A teenage clock
 * two hours late makes eleven feel like nine, as the title "Two hours to the west" says. The 28
 * day course also gives seven to nine hours for adults and a twenty-minute nap before three, so an
 * edit to those numbers here would leave the two texts at odds.
 */
export default libraryCategory({
  PID: 33,
  Alias: 'through-life',
  Title: 'How much, and how long',
  Tags: 'Sleep need',
  Description: 'Eight hours, naps, and what changes with the years.',
  MediaBGColor: '2a7f86',
  items: [
    {
      Alias: 'eight-hours',
      MajorTitle: 'Do you need eight hours?',
      Description: 'Perhaps. Your days know it better than any chart.',
      contents: [
        lesson(
          'Eight is a shoe size',
          `It fits many people. Others need seven, and some need nine, and none of them does anything wrong. For grown-ups between seven
          and nine hours are usual; from sixty-five on it is often a little less.

          Very few are really well on less than six. Many more believe that they are.`,
          picture('quiet-night'),
        ),
        lesson(
          'Find your own number',
          `Ask your days, not your nights.`,
          points(
            'You probably get enough if',
            ['alarm', 'You wake up around the time of your alarm', 'And not only because of it.'],
            ['sofa', 'You can sit through a dull hour', 'Without your eyes closing, after lunch as well.'],
            ['calendar', 'You sleep about as long on days off', 'Two hours more mean that something is missing in the week.'],
          ),
        ),
        tip(
          'If it is too little',
          `Go to bed a quarter of an hour earlier for a week. Then another quarter, until your mornings get easier. If you sleep long and
          stay tired all the same, tell your doctor. Then it is not about the hours.`,
          icon('hourglass'),
        ),
        complete('You know your number', 'And you may forget it again. Your mornings will remind you.'),
      ],
    },
    {
      Alias: 'a-good-nap',
      MajorTitle: 'A good nap',
      Description: 'Short, early, and without a bad conscience.',
      contents: [
        lesson(
          'Everybody gets tired at two',
          `It is not the lunch. Your body clock has a dip in the early afternoon, and half of the world lies down for it. A short nap
          makes you clearer and kinder for the next three hours.`,
          picture('afternoon-sofa'),
        ),
        lesson(
          'Three rules',
          `Sleep that you take by day is missing in the evening. So take little.`,
          points(
            'So that it does not cost you the night',
            ['alarm', 'Twenty minutes', 'Any longer, and you wake up from deep sleep, in a fog.'],
            ['clock', 'Before three', 'Later ones push your evening back.'],
            ['coffee', 'Coffee first, if you like', 'It needs twenty minutes to work, and wakes you on time.'],
          ),
        ),
        tip(
          'When not to',
          `If you lie awake at night, leave naps out for two weeks. Save your tiredness for the evening; you need it there. The exception
          is when you have to drive. Then sleep first.`,
          icon('hand-stop'),
        ),
        complete('That was about one nap long', 'If it is before three, you know what to do.'),
      ],
    },
    {
      Alias: 'growing-older',
      MajorTitle: 'Does sleep get worse with age?',
      Description: 'It gets lighter and earlier. Bad is something else.',
      contents: [
        lesson(
          'What changes',
          `From about fifty on, you have less deep sleep, you wake more often, and you get tired earlier. A night may be in pieces and
          still be a good night.

          You don't need much less sleep than before. It only comes more lightly.`,
          picture('garden-evening'),
        ),
        lesson(
          'What you need not accept',
          `Lying awake for hours is not a part of growing older. Often something else is behind it, and much of that can be changed.`,
          points(
            'Look here first',
            ['pill', 'Your medicines', 'Some keep you awake, or drive you to the bathroom. Often another hour of the day is enough. Ask before you change it.'],
            ['armchair', 'The evening chair', 'Half an hour of sleep in front of the television is missing at eleven.'],
            ['bed', 'Too long in bed', 'Nine hours in bed for seven hours of sleep leave two for brooding.'],
            ['walk', 'Quiet days', 'Light, people and a walk make the difference between day and night.'],
          ),
        ),
        tip(
          'Careful with sleeping pills',
          `They make you unsteady at night, and their effect wears off within weeks. If you take some already, don't stop from one day to the
          next. Talk to your doctor about going down slowly.`,
          icon('stethoscope'),
        ),
        complete('Many good nights to you', 'In pieces or not.'),
      ],
    },
    {
      Alias: 'sleeping-for-two',
      MajorTitle: 'Sleeping for two',
      Description: 'Nights in pregnancy: how to lie, what helps, and when to call.',
      contents: [
        lesson(
          'Your body is at work',
          `In the first months you could sleep standing up. In the last ones there is no good way to lie, your bladder has no room,
          and somebody kicks. All of that is normal, and none of it harms your baby.

          From **28 weeks** on, fall asleep **on your side**, left or right, also for a nap. It is the safest way for the baby. If you
          wake up on your back, do not worry. Just turn over again.`,
          picture('calm-bedroom'),
        ),
        lesson(
          'What makes it easier',
          'Most of it is pillows.',
          points(
            'For tonight',
            ['bed', 'One between the knees, one behind your back', 'The second keeps you from rolling over.'],
            ['soup', 'Dinner early, and your head a little higher', 'Both help against heartburn.'],
            ['walk', 'Legs that will not keep still?', 'Very common now. Ask for a test of your iron.'],
            ['pill', 'Nothing for sleep without asking', 'Not from the pharmacy, and not from the herb garden either.'],
          ),
        ),
        tip(
          'Some things cannot wait',
          `Call your midwife or doctor at once, at any hour, if you bleed, if your baby moves less than usual, or if you have a bad
          headache or see flashes. Call the next morning if your palms or soles itch at night, or if you have begun to snore loudly.`,
          icon('phone'),
        ),
        complete('Sleep well, you two', 'One of you is doing it already.'),
      ],
    },
    {
      Alias: 'hot-at-three',
      MajorTitle: 'Hot at three in the morning',
      Description: 'Sleep in the years around the menopause, and why you need not sit it out.',
      contents: [
        lesson(
          'It is not the blanket',
          `You wake up in a wave of heat, throw everything off, and are cold five minutes later. In these years the body's thermostat
          is easily startled. Nearly half of all women sleep worse for a while.

          It can go on for years. So "it will pass" is true, and no reason to wait.`,
          picture('summer-curtain'),
        ),
        lesson(
          'Cool down faster',
          'You cannot stop a wave. You can make it shorter.',
          points(
            'Beside your bed',
            ['shirt', 'Thin layers', 'Two light blankets in place of a thick one, and a dry shirt within reach.'],
            ['wind', 'A fan and a cool cloth', 'And a room that is cooler than the others like it.'],
            ['glass', 'Less wine, less chilli', 'Try it for two weeks. For many women they bring on a wave.'],
          ),
        ),
        tip(
          'Ask what there is',
          `There are hormones, medicines without hormones, and a kind of therapy that makes the waves bother you less. Which one suits you
          is a matter for your doctor. Mention it too if you have begun to snore: it is more common now.`,
          icon('stethoscope'),
        ),
        complete('Keep cool', 'And leave the window open.'),
      ],
    },
    {
      Alias: 'teenagers',
      MajorTitle: 'Why teenagers sleep until noon',
      Description: 'They are not lazy. Their clock is in another time zone.',
      contents: [
        lesson(
          'Two hours to the west',
          `Somewhere around thirteen the body clock begins to run late, by up to two hours. At eleven in the evening a teenager is as awake as you
          are at nine. At seven in the morning it is still night for them.

          And they need more than you do: **eight to ten hours**. Younger school children need nine to twelve.`,
          picture('late-light'),
        ),
        lesson(
          'What you can do',
          'Agree on it together. Nobody ever slept because they were told to.',
          points(
            'Small, and for everybody at home',
            ['device-mobile', 'All phones charge in the kitchen', 'Yours too, or it will not work.'],
            ['sun', 'Light at breakfast', 'Curtains open, or the walk to school. It pulls the clock forward.'],
            ['calendar', 'Let them sleep in, but not until three', 'Two more hours on free days is a fair deal.'],
          ),
        ),
        tip(
          'When it is more than late nights',
          `Talk to a doctor if they fall asleep at school, snore loudly, or have been sad or shut away for weeks. Ask them how they are,
          and listen for longer than you speak.`,
          icon('message-circle'),
        ),
        complete('Let them sleep', 'It is Saturday somewhere.'),
      ],
    },
  ],
});
