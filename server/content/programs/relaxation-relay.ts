/*
 * Assembles a four-part relaxation course and exports it as one program. Control runs straight
 * down: the imported helpers turn texts, media and recordings into content entries, the entries
 * are grouped into items, and a single section hands the items to `program`. All of this runs
 * once, when the module is loaded, and nothing here depends on who is using the course. Each item
 * pairs a reading with a recording from `tracks`, so the reading prepares the exercise that
 * follows it. The first three items close with `goOn`, while the last one closes the whole course
 * with `complete`.
 */
import { complete, film, fullPicture, goOn, icon, lesson, listen, picture, points, tip } from '../../rules/programs/lessons.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';
import { tracks } from '../tracks.ts';

/**
 * The order of `items` is part of the text: the minor titles count from "First leg" to "Last leg",
 * and the "Pass it on" buttons lead on to a next part. Moving, adding or removing an item
 * therefore means changing those titles and deciding again which item ends with `complete`. The
 * number four is also written into `Description` and the closing words. The comparison near the
 * end names breath, muscles, words and pictures in the order of the items, and reuses the icons
 * `message-circle` and `photo` from the lessons on words and pictures, so a renamed item has to be
 * changed there too.
 */
export default program({
  PID: 9,
  Alias: 'relaxation-relay',
  Title: 'Relaxation relay',
  Tags: 'Relaxing',
  Description: prose(`
    Breath, muscles, words and pictures: four ways to calm down, each handing over to the next. Try them all, and keep the
    one that suits you.`),
  ViewEngine: 3,
  MediaType: 4,
  MediaName: 'intro',
  MediaBGColor: '157a80',
  category: 'A calmer head',
  sections: [
    {
      Alias: 'relay',
      Title: 'The relay',
      items: [
        {
          Alias: 'breath',
          MajorTitle: 'Breath',
          MinorTitle: 'First leg',
          Description: 'The only brake of your body that you can reach by hand.',
          contents: [
            lesson(
              'The brake',
              `You cannot tell your heart to slow down. But it listens to your breath: it gets a little quicker when you breathe
              in, and slower when you breathe out.

              So breathe out longer than in. Watch me for half a minute, and join in when you like.`,
              film('breathing'),
            ),
            listen(tracks.mindfulBreathing),
            goOn('The first baton is yours', 'Three breaths like these are enough at a red light. Nobody will notice.', 'Pass it on'),
          ],
        },
        {
          Alias: 'muscles',
          MajorTitle: 'Muscles',
          MinorTitle: 'Second leg',
          Description: 'To let go, first hold on.',
          contents: [
            lesson(
              'Tight without knowing',
              `Where are your shoulders right now? And your tongue? Most of us hold on to something all day, and forget to let go.

              A muscle that you tighten on purpose relaxes further than before. That is all there is to this exercise. Leave out
              whatever hurts, and do not hold your breath.`,
              picture('warm-sofa'),
            ),
            listen(tracks.muscleRelaxation),
            goOn('Heavy?', 'Then it worked. If not, it often takes a few evenings.', 'Pass it on'),
          ],
        },
        {
          Alias: 'words',
          MajorTitle: 'Words',
          MinorTitle: 'Third leg',
          Description: 'Heavy, warm, calm. Said slowly, they do something.',
          contents: [
            lesson(
              'You need not believe it',
              `"My arm is heavy." You say it without a sound, and wait. You need not make it heavy. After some days the sentence
              does it by itself, as a song brings back a summer.

              If paying attention to your heart makes you uneasy, stay with your arms and legs. They are enough.`,
              icon('message-circle'),
            ),
            listen(tracks.autogenicTraining),
            goOn('Well said', 'The same words, in the same order, every evening. That is the trick.', 'Pass it on'),
          ],
        },
        {
          Alias: 'pictures',
          MajorTitle: 'Pictures',
          MinorTitle: 'Last leg',
          Description: 'A head that looks at a lake cannot read the news.',
          contents: [
            lesson('Look at this for a moment', 'Then close your eyes. You will still see it.', fullPicture('quiet-lake')),
            lesson(
              'Give your head something better',
              `"Think of nothing" has never worked. But your head can only look at one thing at a time. So give it a place that it
              likes, with so many details that there is no room left for anything else.`,
              icon('photo'),
            ),
            listen(tracks.visualisation),
            tip(
              'Practise when you do not need it',
              `Relaxing is a skill. Learn it in the afternoon, when nothing depends on it, and it will be there at night.`,
              icon('calendar'),
            ),
            lesson(
              'Which one was yours?',
              'People differ. There is no best one, only the one that you will do.',
              points(
                'If you cannot decide',
                ['wind', 'Short of time', 'Breath.'],
                ['barbell', 'Tense after a day at the desk', 'Muscles.'],
                ['message-circle', 'Fond of routine', 'Words.'],
                ['photo', 'Full of thoughts', 'Pictures.'],
              ),
            ),
            complete('Across the line', 'All four wait for you under Meditations, whenever you want them.'),
          ],
        },
      ],
    },
  ],
});
