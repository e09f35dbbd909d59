/*
 * Builds one guided walk through a bedroom and exports it as a program with a single section and a
 * single item. The helper calls in `contents` run from the inside out, so `picture`, `points` and
 * `icon` have their results ready before `lesson` or `tip` takes them. The array order is the
 * order of the walk: a cover, four lessons, a tip and a closing page. All of it runs once, when
 * the module is first imported, and importers share that one result.
 */
import { complete, cover, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';

/**
 * The item's Description promises five stops: darkness, noise, warmth, the bed and the clock. Four
 * are lessons and the fifth is the tip, so adding or dropping one makes that sentence untrue.
 * `points: 30` is a plain number on the item and has nothing to do with the imported `points()`,
 * which turns a heading and triples of icon name, title and text into a list. The 18 °C (65 °F)
 * here also stands in body-at-night.ts; change both together.
 */
export default program({
  PID: 7,
  Alias: 'bedroom-makeover',
  Title: 'Bedroom makeover',
  Tags: 'Bedroom',
  Description: prose(`
    Dark, quiet, cool, and only for sleep. Walk through your bedroom with us, once, this evening. Most of what helps costs
    nothing.`),
  ViewEngine: 3,
  MediaBGColor: '20245a',
  category: 'Good habits',
  sections: [
    {
      Alias: 'bedroom',
      Title: 'Your bedroom',
      items: [
        {
          Alias: 'makeover',
          MajorTitle: 'A walk through your bedroom',
          MinorTitle: 'Bedroom',
          Description: 'Five stops, ten minutes.',
          points: 30,
          contents: [
            cover('A walk through your bedroom', 'Take your phone and go there. It works best on the spot.', 'dark-bedroom'),
            lesson(
              'Turn off the light and wait',
              `Stand in the dark for a minute. What still shines? Chargers, a clock, the gap beside the curtain, the street
              lamp.

              Your eyelids let light through, and even a little of it makes sleep lighter.`,
              picture('night-window'),
              points(
                'Make it darker',
                ['bulb-off', 'Cover the small lights', 'A bit of black tape does it.'],
                ['window', 'Close the gap', 'Clips, a towel along the rail, or a blackout blind.'],
                ['eye-off', 'Wear a mask', 'The cheapest dark room there is. Take a soft one.'],
              ),
            ),
            lesson(
              'Now listen',
              `An even sound is no trouble. Changes are: a door, a dog, a lorry. You may not wake up from them, but your sleep
              does.

              Soft earplugs take the edge off. Or lay an even sound over it, like rain or a fan. Keep it low, and let in
              what you need to hear: a child, an alarm.`,
              icon('ear'),
            ),
            lesson(
              'Is it cool enough?',
              `To fall asleep, your body has to lose some warmth. **Around 18 °C (65 °F)** suits most people, and a little more
              is fine for older people. A baby must not get too warm: 16 to 20 °C (61 to 68 °F) is right.

              If your feet are cold, wear socks. It sounds odd, but warm feet help the rest of you to cool down.`,
              icon('temperature'),
            ),
            lesson(
              'What else happens in your bed?',
              `Email, dinner, quarrels, tax returns? Your brain learns by place. If the bed is where you work, it wakes you up
              when you lie down.

              Keep the bed for sleep and for closeness. For everything else there is a chair.`,
              icon('bed'),
            ),
            tip(
              'Turn the clock around',
              `Nobody has ever fallen asleep because they knew that it was ten past three. Set the alarm, turn the clock to
              the wall, and leave the phone out of reach.`,
              icon('clock-off'),
            ),
            complete('Your bedroom thanks you', 'Change one thing tonight. The next one can wait until the weekend.'),
          ],
        },
      ],
    },
  ],
});
