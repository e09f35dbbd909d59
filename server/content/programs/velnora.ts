/*
 * Builds one large program as plain data while the module loads: sections hold items, and items
 * hold their contents in reading order. Fixed pages come from the lesson helpers. Pages that
 * depend on the person get a function as their config, such as plannerOf, goalChoice or thought,
 * which is handed over here without being called. Three items show the routine planner and share
 * one list of relaxing exercises, which points back to the planner by its alias. The thought quiz
 * and the function that reads its answers meet through the quiz alias and the question key, so
 * those names have to change together.
 */
import { ThoughtDestroyerModes } from '../../../src/core/constants/enums.ts';
import type { Call } from '../../routing.ts';
import { planOf } from '../../rules/directors.ts';
import type { LetterName } from '../../rules/letters.ts';
import { deliverLetter } from '../../rules/letters.ts';
import { checkIn, checkInWeek, nightCheckIn } from '../../rules/programs/check-ins.ts';
import { goalChoice } from '../../rules/programs/choices.ts';
import type { Configs } from '../../rules/programs/configs.ts';
import { complete, cover, icon, intro, lesson, listen, playlist, points } from '../../rules/programs/lessons.ts';
import type { WrittenContent, WrittenItem } from '../../rules/programs/program.ts';
import { program } from '../../rules/programs/program.ts';
import { ask, quiz, text } from '../../rules/programs/quizzes.ts';
import { activitiesOf } from '../../rules/programs/today.ts';
import { answersTo } from '../../rules/quizzes.ts';
import { plannerOf } from '../../rules/routine.ts';
import { coachSteps } from '../coach.ts';
import { sleepAudit } from '../sleep-audit.ts';
import { sounds, tracks } from '../tracks.ts';
import { worrySafe } from '../worry-safe.ts';

/**
 * Serves both as the Alias of the ROUTINE_PLANNER content and as the root of each entry in
 * relaxing, so the two cannot drift apart. An item that spreads relaxing needs a planner content
 * with this alias beside it, or the root would name nothing in that item; wind-down, evening and
 * tonight all have one. The value does not follow the position: in evening the planner comes
 * second, after the page with the alias hello. In relaxing, Alias and root are written after the
 * spread, so they win over whatever the helper may have set under those names.
 */
const planner = 'step-1';

/** The exercises and sounds that the planner's summary opens beside it. */
const relaxing: WrittenContent[] = [
  ...[tracks.mindfulBreathing, tracks.muscleRelaxation, tracks.autogenicTraining, tracks.visualisation].map((track) => ({
    ...listen(track),
    Alias: track.Alias,
    root: planner,
  })),
  { ...playlist('Soothing Sounds', sounds), Alias: 'soothing-sounds', root: planner },
];

/**
 * The alias and the question key are both read again in thought(): the alias finds the answers,
 * and the key thought-destroyer-item comes back there as THOUGHT_DESTROYER_ITEM, in capitals and
 * with underscores. Rename one of them here alone, and the thought would turn up empty instead of
 * failing. In the thoughts item the quiz has to stay ahead of the two THOUGHT_DESTROYER contents,
 * since they show what was typed into it. That item spreads the quiz into a new object to add
 * AlwaysRefresh, which leaves this constant as it is.
 */
const thoughtQuiz = quiz({
  PQCID: 1,
  Alias: 'thought-destroyer',
  Title: 'Thought destroyer',
  questions: [
    ask('thought-destroyer-item', 'Which thought would you like to let go?', text('I said the wrong thing'), {
      Caption: 'One sentence is enough.',
    }),
  ],
});

/** The thought that was written down last, and how the person got rid of the one before it. */
function thought(call: Call): Configs['THOUGHT_DESTROYER'] {
  // Looks the answers up by the alias of thoughtQuiz, for the person behind this call. Nothing is
  // remembered in the module between calls. Both the destroy page and the list page name this same
  // function as their config, so they work out the thought and the mode by the same rules, and a
  // change here shows on both.
  const answers = answersTo(call, 'thought-destroyer');
  const Thought = String(answers['THOUGHT_DESTROYER_ITEM'] ?? '').trim().replace(/\s+/g, ' ');
  // The mode is kept per account, apart from the quiz answers, and this function only reads it.
  // RELEASE steps in when the store gives null or undefined, as for somebody with no mode kept
  // yet. The ?? matters here: with || a stored mode of 0 would be taken for a missing one and
  // replaced. An empty Thought is returned like any other, so the pages get a complete config even
  // before something has been written down.
  return { Thought, DisplayMode: call.store.get(call.account.uid, 'thought', 'mode') ?? ThoughtDestroyerModes.RELEASE };
}

/**
 * Makes a doctor's letter item for one subject; the program calls it twice, for sleep-apnoea and
 * for insomnia. The name chooses the letter, through deliverLetter, which runs once for each item
 * while the program is being built. The text in about appears on the cover only and does not reach
 * the letter. Both items carry the alias gp-letter, so the alias alone does not tell them apart:
 * it takes the section around them, which is why they must not be moved into the same one.
 */
function letterItem(name: LetterName, about: string): WrittenItem {
  // Without "as const" TypeScript would widen Type from 4 to number and the labels to string, and
  // a parameter that asks for the exact value would refuse them. The object is handed to cover as
  // its last argument, so these labels belong to the first page of the item. The closing page,
  // "Another time, then", is worded for somebody who chose "Not now"; if the meaning of that label
  // changes, the closing text has to change with it.
  const choice = { Type: 4, ConfirmLabel: 'Write my letter', RejectLabel: 'Not now' } as const;
  return {
    Alias: 'gp-letter',
    MajorTitle: 'A letter for your doctor',
    points: 0,
    contents: [
      cover('A letter for your doctor', about, 'morning-light', choice),
      { Type: 'GP_LETTER', ContentAlias: 'gp-letter', config: deliverLetter(name), AlwaysRefresh: true },
      complete('Another time, then', 'You will find the letter in your action plan.'),
    ],
  };
}

/** The app's own program. Its tools are opened one by one, most of them by addresses that the app knows. */
export default program({
  PID: 1,
  Alias: 'velnora',
  Title: 'Velnora',
  Tags: '',
  Description: '',
  NavigationType: 'MENU',
  MediaBGColor: '3d3f86',
  separate: true,
  sections: [
    {
      Alias: 'newbie',
      Title: 'Your first steps',
      items: [
        {
          Alias: 'vosk-setup',
          MajorTitle: 'Your plan is ready',
          contents: [
            cover('Your plan is ready', 'You told us how you sleep. Here is what we do with it.', 'sunrise-hills'),
            lesson(
              'One small thing a day',
              `Home shows you what fits your nights, the most useful thing first. Take one a day. That is enough, and on a bad day
              none is fine too.`,
              points(
                'What you will find',
                ['checklist', 'Actions', 'Short things to read, hear or do.'],
                ['book', 'Courses', 'A few lessons on one subject, at your own pace.'],
                ['headphones', 'Tools', 'Sounds, breathing and a wind-down for the evening.'],
              ),
            ),
            lesson(
              'Tell us each morning',
              `How did you sleep? It takes less than a minute. After a week you will see a pattern, and after a month you will see
              what works for you.

              Do not chase a perfect score. A bad night now and then belongs to a healthy sleeper.`,
              icon('calendar-check'),
            ),
            complete('You are all set', 'Sleep well tonight.', { OnboardClosure: 1 }),
          ],
        },
      ],
    },
    {
      Alias: 'sleep',
      Title: 'Your sleep',
      items: [
        {
          Alias: 'check-in',
          MajorTitle: 'How was your night?',
          contents: [
            nightCheckIn,
            checkInWeek,
            {
              Type: 'PROGRAM_DIRECTOR_DAILY',
              ContentAlias: 'program-director-daily/summary',
              config: activitiesOf,
              AlwaysRefresh: true,
            },
          ],
        },
        {
          Alias: 'wind-down',
          MajorTitle: 'Wind down',
          contents: [
            { Type: 'ROUTINE_PLANNER', Alias: planner, ContentAlias: 'tool/routine-planner/summary', config: plannerOf },
            ...relaxing,
          ],
        },
        {
          Alias: 'evening',
          MajorTitle: 'Plan your evening',
          contents: [
            {
              ...intro(
                'Your last hour',
                'Choose a few calm things for the end of your day. Then see how the evening goes, and let us remind you when it begins.',
                'My evening',
              ),
              Alias: 'hello',
            },
            { Type: 'ROUTINE_PLANNER', Alias: planner, ContentAlias: 'tool/routine-planner/review', config: plannerOf },
            complete('Your evening is planned', 'Don’t be strict with it. If you manage one thing, that was a good evening.'),
            ...relaxing,
          ],
        },
        {
          Alias: 'tonight',
          MajorTitle: 'Tonight',
          points: 0,
          contents: [
            { Type: 'ROUTINE_PLANNER', Alias: planner, ContentAlias: 'tool/routine-planner/review/readonly', config: plannerOf },
            complete('Have a calm evening', 'Begin with the first thing. The others follow by themselves.'),
            ...relaxing,
          ],
        },
        {
          Alias: 'thoughts',
          MajorTitle: 'Thought destroyer',
          contents: [
            cover('Thought destroyer', 'Some thoughts need no answer. They only need to go.', 'rain-thoughts'),
            lesson(
              'Catch one',
              `Which sentence has been going round in your head? Not the whole story, only the sentence. "I said the wrong thing" is
              one.`,
              icon('message-circle'),
            ),
            lesson(
              'And let it go',
              `You will write it down, and then watch it fall to pieces. It is a game. But a thought that you have seen burst is hard
              to take quite as seriously again.

              If you think of harming yourself, do not stay alone with it. Tell somebody now, or call your local emergency number.`,
              icon('wind'),
            ),
            // Empty at each visit: whoever comes back has another thought.
            { ...thoughtQuiz, AlwaysRefresh: true },
            { Type: 'THOUGHT_DESTROYER', ContentAlias: 'tool/thought-destroyer/destroy', config: thought, AlwaysRefresh: true },
            { Type: 'THOUGHT_DESTROYER', ContentAlias: 'tool/thought-destroyer/list', config: thought, AlwaysRefresh: true },
          ],
        },
        {
          Alias: 'goals',
          MajorTitle: 'Your goal',
          contents: [
            { Type: 'GOALS', ContentAlias: 'goals/start', config: goalChoice },
            { Type: 'GOALS', ContentAlias: 'goals/confirm', config: goalChoice, AlwaysRefresh: true },
            complete('It is your goal now', 'Keep it small enough for your most tired evening. We ask you once a day how it went.'),
          ],
        },
        {
          Alias: 'goal-log',
          MajorTitle: 'How did it go?',
          contents: [{ Type: 'CHECKIN', ContentAlias: 'checkin', config: checkIn }],
        },
      ],
    },
    {
      Alias: 'tools',
      Title: 'Tools for the night',
      items: [
        { Alias: 'meditations', MajorTitle: 'Meditations', contents: [playlist('Meditations', Object.values(tracks))] },
        { Alias: 'soothing-sounds', MajorTitle: 'Soothing sounds', contents: [playlist('Soothing Sounds', sounds)] },
        {
          Alias: 'worry-safe',
          MajorTitle: 'Worry safe',
          points: 0,
          contents: [
            cover('Worry safe', 'Not now, but not never. Lock it away until you have time for it.', 'rain-thoughts'),
            ...worrySafe,
            complete('It is safe there', 'You need not keep it in mind any more. We remind you when the time has come.'),
          ],
        },
        {
          Alias: 'sleep-audit',
          MajorTitle: 'Your sleep audit',
          contents: [...sleepAudit, complete('One thing at a time', 'Change one thing tonight, and keep it for a week. Then take the next.')],
        },
        {
          Alias: 'coach',
          MajorTitle: 'A busy head at night',
          contents: [
            {
              Type: 'COACH',
              ContentAlias: 'coach/busy-head/start',
              config: { PCID: 1, Alias: 'busy-head', DisplayMode: 2, Context: 'A busy head at night', Structure: coachSteps },
            },
            complete('Good night', 'Come back whenever you need me.'),
          ],
        },
      ],
    },
    {
      Alias: 'plan',
      Title: 'Your action plan',
      items: [
        {
          Alias: 'action-plan',
          MajorTitle: 'Your action plan',
          contents: [
            {
              Type: 'PROGRAM_DIRECTOR',
              ContentAlias: 'program-director/summary',
              config: planOf,
              AlwaysRefresh: true,
            },
            complete('Your plan is in hand', 'You have decided what to do about everything that your results point to.'),
          ],
        },
      ],
    },
    {
      Alias: 'sleep-apnoea',
      Title: 'Sleep apnoea',
      items: [letterItem('sleep-apnoea', 'It tells what your answers say about your breathing at night.')],
    },
    {
      Alias: 'insomnia',
      Title: 'Insomnia',
      items: [letterItem('insomnia', 'It tells how you sleep, in the words that doctors use.')],
    },
    {
      Alias: 'mental-health',
      Title: 'Mental health',
      items: [
        {
          Alias: 'referral',
          MajorTitle: 'Somebody to talk to',
          contents: [
            intro('Somebody to talk to', 'You need not be sure that you need it. A first conversation is only that.'),
            lesson(
              'How it goes',
              `You write to us that you would like to talk to somebody. We pass it on to the counsellors of your organisation, and
              they propose a time. It costs you nothing, and nobody else there hears of it.

              If you are in danger, or think of ending your life, do not wait for them. Call your local emergency number now.`,
              icon('heart-handshake'),
            ),
            complete('Shall we begin?', 'One sentence is enough.', {
              ButtonLabel: 'Write to us',
              ExternalLink: 'mailto:counselling@velnora.example?subject=I%20would%20like%20to%20talk%20to%20somebody',
            }),
          ],
        },
      ],
    },
    {
      Alias: 'closing',
      Title: 'The end of the day',
      items: [
        {
          Alias: 'good-night',
          MajorTitle: 'Good night',
          contents: [
            lesson(
              'The day is done',
              `Whatever you did not finish today may wait. It will not get any worse overnight, and you will be better at it in
              the morning.

              Turn off the light. Think of one thing that was good today. A small one is enough: a laugh, a warm cup, a seat on
              the train.`,
              icon('moon-stars'),
            ),
            listen(tracks.bodyScan),
            complete('Good night', 'The phone can go to sleep now, too.'),
          ],
        },
      ],
    },
  ],
});
