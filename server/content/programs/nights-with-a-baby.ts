/*
 * Defines a three-item course for parents and exports what program() makes of it. The items go
 * from why broken nights are normal, to sharing them, to where the baby sleeps and when to seek
 * help. The first two end with goOn(), which leads the reader onward, and the last with
 * complete(), so a new item at the end would need that pair of endings shifted. The lessons are
 * kept short because the Description promises reading with one hand.
 */
import { complete, goOn, icon, lesson, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';

/**
 * The Description speaks of three short lessons, which counts the items and not the lesson()
 * calls, so it has to change if an item is added. In the sharing item, the handover at two fits
 * the promised five hours: a parent who goes off duty at nine in the evening sleeps until two, and
 * the other one can then sleep until seven. The last item states the rules for the cot before it
 * turns to low mood and emergencies; its bold warning about sofas and armchairs also limits the
 * earlier tip to lie down, which carries an armchair icon but means lying down without the baby.
 */
export default program({
  PID: 17,
  Alias: 'nights-with-a-baby',
  Title: 'Nights with a baby',
  Tags: 'Parents',
  Description: prose(`
    This course is about your sleep, not about training your child. Three short lessons, made for reading with one hand.`),
  ViewEngine: 3,
  MediaBGColor: 'd98f7f',
  category: 'For your life',
  sections: [
    {
      Alias: 'parents',
      Title: 'Your own nights',
      items: [
        {
          Alias: 'in-pieces',
          MajorTitle: 'Sleep in pieces',
          MinorTitle: 'Pieces',
          Description: 'What small children do at night, and why it is normal.',
          contents: [
            lesson(
              'It is supposed to be like this',
              `A newborn has no body clock yet. It grows in the first months. Until then your child sleeps and wakes around the
              clock, and so do you. Waking at night is common well into the second year.

              Nobody is doing it wrong. Not your child, and not you.`,
              picture('moonlit-nursery'),
            ),
            lesson(
              'Day is day, and night is dull',
              'You can help the clock to grow. It also helps yours.',
              points(
                'The whole secret',
                ['sun', 'By day: light, voices, life', 'Naps need no silence and no darkness.'],
                ['moon', 'By night: dim and boring', 'A weak lamp, few words, no play.'],
              ),
            ),
            goOn('That was it', 'Is somebody calling? The next lesson waits.'),
          ],
        },
        {
          Alias: 'share',
          MajorTitle: 'One stretch each',
          MinorTitle: 'Together',
          Description: 'Five hours without listening out can change a week.',
          contents: [
            lesson(
              'Take turns, not halves',
              `If there are two of you, do not both wake up each time. Split the night: one is on duty until two, the other one from
              then on. Whoever is off sleeps in another room, with earplugs.

              If you breastfeed, somebody can still bring the baby, and take it back. If you are alone, ask for one night a week.
              People like to be asked for something that clear.`,
              icon('users'),
            ),
            tip(
              'Lie down, even if you do not sleep',
              `"Sleep when the baby sleeps" is easily said. So make it smaller: once a day, lie down for twenty minutes. The
              washing will still be there.`,
              icon('armchair'),
            ),
            goOn('Agreed?', 'Talk about it by day. At night nobody negotiates well.'),
          ],
        },
        {
          Alias: 'safe',
          MajorTitle: 'Safe, and not alone',
          MinorTitle: 'Safe',
          Description: 'Where your baby sleeps, and when you need help.',
          contents: [
            lesson(
              'The safest place',
              `On the back, on a firm and flat mattress, in a cot of their own, in your room. No pillow, no loose blanket, no toys,
              and no smoke.

              **Never fall asleep with your baby on a sofa or in an armchair.** If you notice that your eyes are closing, put the
              baby down first.`,
              icon('baby-carriage'),
            ),
            lesson(
              'When it is more than tiredness',
              `Many parents cry now and then in the first two weeks. But if you are low on most days, feel nothing for your baby,
              are full of fear, or cannot sleep even when the baby does, tell your doctor or midwife soon. It happens to mothers
              and to fathers. It is nobody's fault, and there is good help.

              If you are afraid of harming yourself or your child, put the baby down in the cot, leave the room, and call your
              local emergency number.`,
              icon('heart-handshake'),
            ),
            complete('That was the last lesson', 'With one hand, and probably in the dark. Well done.'),
          ],
        },
      ],
    },
  ],
});
