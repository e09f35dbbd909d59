/*
 * Gathers five short topics about a body that won't settle, and hands them to `libraryCategory` as
 * one flat list of items, with no sections between. The topics share a shape: the first lesson
 * explains the cause beside a picture, the second turns it into a `points` list of things to do,
 * and `complete` closes. Some put another lesson or a tip before the close, and that is where much
 * of the advice on getting medical help sits. Nothing is computed later; the helpers build plain
 * content once, on import.
 */
import { complete, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { libraryCategory } from '../../rules/programs/program.ts';

/**
 * Take care when shortening a topic, because its warnings live in ordinary text. The emergency
 * signs of a heat wave are in the third lesson of `hot-nights`, those for fever and breathing in
 * the tip of `a-cold`, those for numbness in the tip of `a-sore-back`. Drop that one entry and the
 * advice is gone, while the code still compiles. In `restless-legs` the closing page itself sends
 * the reader to a doctor. Texts in backticks keep their line breaks, so the blank lines between
 * paragraphs and the two dashes under "The night begins at noon" are part of the string.
 */
export default libraryCategory({
  PID: 35,
  Alias: 'body-at-night',
  Title: 'When your body keeps you up',
  Tags: 'Body',
  Description: 'Cold feet, a blocked nose, a night without a breath of air.',
  MediaBGColor: '4a6f8f',
  items: [
    {
      Alias: 'warm-feet',
      MajorTitle: 'Warm feet, cool head',
      Description: 'The oldest sleeping aid is a pair of socks.',
      contents: [
        lesson(
          'You fall asleep as you cool down',
          `In the evening your body lets go of its warmth, by about one degree. It does so through the hands and the feet.
          When they are warm, the heat gets out, and sleep comes.

          With cold feet the door is shut. The warmth stays inside, and so do you.`,
          picture('warm-evening'),
        ),
        lesson(
          'Open the door',
          'Warm outside, so that it can get cool inside.',
          points(
            'One of these tonight',
            ['sock', 'Socks in bed', 'Loose ones. Kick them off when you wake up.'],
            ['bath', 'A warm bath or shower', 'One or two hours before bed. Ten minutes is enough.'],
            ['temperature', 'A cool room', 'About 18 °C (65 °F) under a good blanket is what most people sleep best in.'],
          ),
        ),
        complete('Good night, feet', 'The rest of you will follow.'),
      ],
    },
    {
      Alias: 'hot-nights',
      MajorTitle: 'Too hot to sleep',
      Description: 'What helps on the nights when even the sheet is too much.',
      contents: [
        lesson(
          'The night begins at noon',
          `A bedroom that has been in the sun all day gives the heat back until three in the morning. So the work is done
          before you go to bed.

          - **By day:** blinds down, windows shut.
          - **As soon as it is cooler outside than inside:** everything open, on two sides if you can.`,
          picture('summer-night'),
        ),
        lesson(
          'And in bed',
          'You cannot cool the room any more. You can cool yourself.',
          points(
            'What people in hot places do',
            ['droplet', 'A lukewarm shower', 'Not a cold one. That makes your body heat up again.'],
            ['wind', 'A fan and a damp cloth', 'On the wrists or the neck, in the moving air.'],
            ['glass', 'Water beside the bed', 'A few sips. You lose more than you notice.'],
          ),
        ),
        lesson(
          'It will be a shorter night',
          `That is all right. People sleep less in a heat wave, and catch up when it breaks. Be kind to yourself tomorrow, and
          look in on somebody older who lives alone.

          **Call your local emergency number at once** if somebody gets confused, faints, or is very hot and no longer sweats.
          Cool them with water and moving air until help comes.`,
          icon('users'),
        ),
        complete('It cools down towards four', 'Leave the window open for that.'),
      ],
    },
    {
      Alias: 'a-cold',
      MajorTitle: 'Asleep with a cold',
      Description: 'A nose that shuts as soon as you lie down, and how to open it.',
      contents: [
        lesson(
          'Why it is worse in bed',
          `You got through the day quite well. Then you lie down, and your nose closes like a door.

          When you lie flat, more blood gathers in your head, and everything in there swells. The cough has a reason too: what
          ran down your throat by day now stays there.`,
          picture('rainy-window'),
        ),
        lesson(
          'Higher, warmer, wetter',
          'None of this heals a cold. All of it lets you sleep beside one.',
          points(
            'For tonight',
            ['bed', 'A second pillow', 'Under the shoulders as well, so that your neck stays straight.'],
            ['mug', 'Something warm to drink', 'With honey, if you like. Never give honey to a baby, though.'],
            ['droplet', 'Salt water for the nose', 'Sprays that open it at once are for a few nights only. After that they keep it shut.'],
          ),
        ),
        tip(
          'Sleep is the medicine',
          `People who sleep little catch more colds. So cancel something tomorrow, and go to bed early without a bad
          conscience. See a doctor if the fever lasts longer than three days. If you find it hard to breathe, call for help at once.`,
          icon('calendar'),
        ),
        complete('Get well', 'In a week this is over. With good nights it may be six days.'),
      ],
    },
    {
      Alias: 'restless-legs',
      MajorTitle: 'Legs that want to leave',
      Description: 'It pulls and tingles until you get up and walk. There is a name for it, and help.',
      contents: [
        lesson(
          'Do you know this?',
          `You sit down in the evening, and it begins: a pulling, a tingling, something under the skin. It stops when you
          move. As soon as you lie still, it is back.

          These are **restless legs**. Many people have them, and some have never told anybody, because it sounds so odd.`,
          picture('night-walk'),
        ),
        lesson(
          'What you can do',
          'First, have your iron checked. Too little of it is a common cause, even when your blood is fine otherwise. Take iron only if the test says so.',
          points(
            'And in the evening',
            ['walk', 'Move before they ask you to', 'A short walk, then stretch your calves.'],
            ['bath', 'Warm or cold', 'A bath, or a cold cloth. Try which of the two your legs prefer.'],
            ['coffee', 'Leave out coffee and wine', 'For two weeks. In many people both make it worse.'],
            ['pill', 'Read the leaflets', 'Some pills for colds, allergies and low spirits bring it on. Ask before you stop one.'],
          ),
        ),
        complete('Tell your doctor', '"My legs will not keep still at night." That sentence is enough.'),
      ],
    },
    {
      Alias: 'a-sore-back',
      MajorTitle: 'Lying well with a sore back',
      Description: 'One pillow more, in the right place.',
      contents: [
        lesson(
          'Pain and sleep take turns',
          `A sore back makes for a short night, and after a short night the same back hurts more. You can begin at either end.
          The night is often the easier one.

          The bed needn't be hard. Medium is best for most people.`,
          picture('quiet-bedroom'),
        ),
        lesson(
          'Where the pillow goes',
          'It fills the gap that your back would have to hold.',
          points(
            'How do you lie?',
            ['arrow-right', 'On your side', 'A pillow between the knees. Draw them up a little.'],
            ['arrow-up', 'On your back', 'A pillow under the knees.'],
            ['arrow-down', 'On your front', 'A flat one under the belly, and hardly any under the head.'],
          ),
        ),
        tip(
          'Get up like a plank',
          `In the morning, roll onto your side first. Let your legs slide out of the bed, and push yourself up with your arms.
          If the pain runs down a leg, or the leg goes numb or weak, have it looked at soon. Go at once if you are numb between the
          legs, or cannot pass water or hold it.`,
          icon('stairs-up'),
        ),
        complete('Lie well', 'And move tomorrow, even if only a little. Backs like that best.'),
      ],
    },
  ],
});
