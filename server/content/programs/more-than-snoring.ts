/*
 * Defines a short course with a single section and a single item, and exports what program()
 * returns for it. Its five lesson-style pages go from explaining apnoea to the signs, then to
 * seeing a doctor, and only after that to remedies for plain snoring, so that a reader with
 * warning signs meets the medical advice before the home measures. The closing page comes from
 * complete(), since no further item follows.
 */
import { complete, film, icon, lesson, points } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';

/**
 * The item's Description promises five signs, so adding or removing an entry in that points() list
 * means changing the Description as well. The text sets the threshold at two or more: a headache
 * alone may mean little, but a headache plus sleepiness by day is a reason to have it looked at.
 * Each entry is a triple of icon name, heading and explanation, in that order. The warning about
 * driving when sleepy belongs to the doctor page because it applies until the test is done.
 */
export default program({
  PID: 18,
  Alias: 'more-than-snoring',
  Title: 'More than snoring',
  Tags: 'Breathing',
  Description: prose('How to tell harmless snoring from sleep apnoea, and what to do about either.'),
  ViewEngine: 1,
  MediaBGColor: '4a6f8f',
  category: 'For your life',
  sections: [
    {
      Alias: 'breathing',
      Title: 'Breathing at night',
      items: [
        {
          Alias: 'signs',
          MajorTitle: 'When to have it looked at',
          MinorTitle: 'Signs',
          Description: 'Five signs, and the next step.',
          contents: [
            lesson(
              'When the breath stops',
              `Snoring is air that squeezes past something soft. Mostly it only bothers the others.

              With sleep apnoea, the throat closes for ten seconds or longer, many times an hour. Each time the body has to wake up
              to breathe. You remember none of it.`,
              film('breathing-pauses'),
            ),
            lesson(
              'Do you know these?',
              'One of them may mean little. Two or more are a reason to have it looked at.',
              points(
                'The signs',
                ['ear', 'You snore loudly', 'Through a closed door, on most nights.'],
                ['player-pause', 'Somebody has heard you stop', 'Then a gasp, or a snort. This one counts most.'],
                ['zzz', 'You are sleepy by day', 'In meetings, in front of the TV, at the wheel.'],
                ['mood-sick', 'You wake with a headache', 'Or with a dry mouth.'],
                ['heartbeat', 'Your blood pressure is high', 'And the pills do not bring it down.'],
              ),
            ),
            lesson(
              'What to do now',
              `**See your doctor, and bring what others have heard.** A test is simple: one night in your own bed, with a sensor. If it
              is apnoea, there are good treatments, and many people feel the difference soon.

              Until then, do not drive when you are sleepy.`,
              icon('stethoscope'),
            ),
            lesson(
              'If it is only snoring',
              'These help many people, and do no harm:',
              points(
                'Try one for two weeks',
                ['bed', 'Sleep on your side', 'A pillow behind your back keeps you there.'],
                ['glass-off', 'No alcohol in the evening', 'It loosens the throat. So do sleeping pills.'],
                ['scale', 'A little less weight', 'If you have some to spare, a few kilos already count.'],
                ['wind', 'Treat a blocked nose', 'Ask at the pharmacy what suits you.'],
              ),
            ),
            complete('Now you know what to listen for', 'Whoever sleeps beside you may want to read this too.'),
          ],
        },
      ],
    },
  ],
});
