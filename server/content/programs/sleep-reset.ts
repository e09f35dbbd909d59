/*
 * Builds the four-week sleep course together with its goal, start and end screens. `day` turns a
 * few strings into a complete item, and `withPractice` can then slip exercises in ahead of that
 * item's ending; the results fill the four week sections. The content is put together once at
 * load, but `lookBack` and the text of the final day are passed on as functions of a person,
 * because their outcome depends on whether that person has answered the closing questions. The
 * constants must stand above the exported call, since that call reads them while the module loads.
 */
import { bedAndSleep, checkInWeek, nightCheckIn } from '../../rules/programs/check-ins.ts';
import { goalChoice, teamChoice } from '../../rules/programs/choices.ts';
import { complete, cover, icon, intro, lesson, listen, points, welcome } from '../../rules/programs/lessons.ts';
import type { WrittenContent, WrittenItem } from '../../rules/programs/program.ts';
import { program } from '../../rules/programs/program.ts';
import { prose } from '../../rules/programs/prose.ts';
import { closingQuestions, hasLookedBack, resetFacts } from '../../rules/programs/sleep-reset.ts';
import type { Person } from '../../store.ts';
import { caffeineQuiz, caffeineScore, thoughtsQuiz, thoughtsScore } from '../quizzes.ts';
import { tracks } from '../tracks.ts';

/**
 * Kept in one place because three spots link to it: `lookBack`, once the closing questions have
 * been answered, and the last step of both start items. The path is written without a leading
 * slash. The other target of `lookBack`, `closingQuestions`, is imported from the rules instead,
 * so a change here moves people who have finished or just joined, but not those who are still sent
 * to the questions.
 */
const dashboard = 'home/sleep-reset';

/**
 * Both start items, the one with a team and the one without, hold this same object, so an edit
 * reaches both and a change made to it at run time would show in both. Its wording mirrors the
 * structure below. The four points carry the titles of the four week sections in the same order,
 * "Twenty-eight" matches the days numbered 1 to 28, and "one thing to read and one to try"
 * describes what `day` produces: a lesson followed by the task for today. Renaming a week or
 * changing the number of days means changing this text as well.
 */
const howItWorks = lesson(
  'Twenty-eight small steps',
  'Each day brings one thing to read and one to try. Most take three minutes, and the trying happens while you do something else.',
  points(
    'Week by week',
    ['moon', 'Your nights', 'A rhythm, and a bedroom that helps.'],
    ['sun', 'Your days', 'Light, movement, coffee and naps.'],
    ['cloud', 'Your head', 'What to do when it will not stop.'],
    ['flag', 'Your own way', 'How to keep what works for you.'],
  ),
);

/**
 * One object serves three items: the separate goal item and both start items. They therefore share
 * the alias `goals/start` and the same choice, and giving one of them a different set of goals
 * needs an object of its own. `as const` keeps the type of `Type` at the literal `'GOALS'`;
 * without it the constant would widen to `string` before it is placed in a list of contents. The
 * assertion makes the properties written here read-only to the compiler, but it does not reach
 * into `goalChoice`, which is only referred to.
 */
const chooseGoal = { Type: 'GOALS', ContentAlias: 'goals/start', config: goalChoice } as const;

/** Leads to the closing questions until they have been answered, and then back to the dashboard. */
const lookBack = (person: Person) =>
  hasLookedBack(person)
    ? { InternalLink: dashboard }
    : { InternalLink: closingQuestions, ButtonLabel: 'See what has changed' };

/** A day of the program, with what there is to try today. */
function day(
  number: number,
  MajorTitle: string,
  Description: string,
  text: string,
  today: string | WrittenContent,
  ...first: WrittenContent[]
): WrittenItem {
  // The rest parameter comes last in the call but first in `contents`, so check-ins are met before
  // the reading. For day 7 the result has the alias `day-7` and four entries: `nightCheckIn`,
  // `checkInWeek`, the lesson, and the task. A plain day has just the last two. A string for
  // `today` is wrapped in `complete` under the heading "Today"; a ready-made entry is used as it
  // is, which day 28 needs because its ending varies by person. Whatever `today` yields must stay
  // last, since `withPractice` relies on that. `number` only forms the labels: it is neither
  // checked for duplicates nor used for sorting.
  return {
    Alias: `day-${number}`,
    MajorTitle,
    MinorTitle: `Day ${number}`,
    Description,
    points: 5,
    contents: [...first, lesson(MajorTitle, text), typeof today === 'string' ? complete('Today', today) : today],
  };
}

/** Has the person try what the day is about before it ends. */
function withPractice({ contents, ...item }: WrittenItem, ...practice: WrittenContent[]): WrittenItem {
  // Everything but the last entry comes first, then the practice, then the last entry, so the task
  // for today still ends the day. Day 9 starts as lesson and task and becomes lesson,
  // `caffeineQuiz`, `caffeineScore`, task. The practice keeps the order of the arguments, which is
  // why a quiz must be passed before its score. Taking `contents` out of the item and spreading
  // the rest builds a new item and a new array, leaving the one passed in unchanged. With a single
  // entry the practice lands before it; with none, the result holds the practice alone.
  return { ...item, contents: [...contents.slice(0, -1), ...practice, ...contents.slice(-1)] };
}

/**
 * Days appear in the order written, so the position in `items` and the number given to `day` must
 * be kept in step by hand, seven to a week. Check-ins sit on days 7, 14, 21 and 28, with
 * `bedAndSleep` added on day 14; the badge keys match three of those days, and 21 has none. On day
 * 28 both the text and the link ask `hasLookedBack`, so they agree: before the answers, an
 * invitation and a button to the questions; afterwards, a good night and the dashboard. Both end
 * items use the same `lookBack`, so the questions remain within reach there.
 */
export default program({
  PID: 3,
  Alias: 'sleep-reset',
  Title: '28 Day Reset',
  Tags: 'A few minutes a day',
  Description: prose('Four weeks that give your nights their order back, a few minutes a day.'),
  MediaBGColor: '3d3f86',
  category: 'Four weeks',
  separate: true,
  badges: { 7: 'first-quarter', 14: 'half-moon', 28: 'full-moon' },
  facts: resetFacts,
  sections: [
    {
      Alias: 'week-1',
      Title: 'Your nights',
      Theme: 'week-1',
      Description: 'Your body loves nothing more than a rhythm. This week you give it one.',
      items: [
        day(1, 'One time to get up', 'The anchor of everything else.', `
          If you change only one thing in these four weeks, change this: get up at the same time every day. Your body clock starts
          its count when you get up. Some sixteen hours later it makes you sleepy.

          Choose a time that also works on Sundays. If you work nights, keep it on your free days, and take the course "Working
          nights" as well: some of what you read here about light and times is the other way round for you.`,
          'Set your alarm to that time, for all seven days of the week.'),
        day(2, 'Light before coffee', 'Ten minutes that your clock understands.', `
          Nothing sets your clock as firmly as light in the morning. A window is not enough. Outside, even a grey sky is ten times
          as bright as your kitchen.`,
          'Go out for ten minutes within an hour of getting up. Take the coffee along.'),
        day(3, 'The last hour', 'You cannot brake from full speed to zero.', `
          Sleep comes when you slow down, and slowing down takes time. Give the last hour of the day to things that have no result:
          a shower, a book, folding laundry, music.

          Do them in the same order. After two weeks the first of them will make you yawn.`,
          'Choose three quiet things for tonight, and put the phone out of reach before the first.'),
        day(4, 'Sleepy or only tired?', 'Two feelings that want different things.', `
          Tired is when you want to stop. Sleepy is when your eyes fall shut. You can be very tired and wide awake, and bed does not
          help with that.

          Go to bed when you are sleepy. Until then, rest somewhere else.`,
          'Watch for the first real sign tonight: heavy lids, a nodding head, the same line read twice.'),
        day(5, 'Dark, quiet, cool', 'A cave with better sheets.', `
          Even a little light makes sleep lighter. Changing noises do too, and so does a warm room. Around 18 °C (65 °F) suits most
          people.`,
          'Lie down in the dark for a minute and look for what still shines. Cover one of those lights.'),
        day(6, 'The trap of the weekend', 'Why Monday begins on Saturday.', `
          Two more hours in bed feel like a gift. For your clock they are a flight two time zones west, and on Monday you fly
          back. That is why Sunday nights are so often bad.`,
          'Get up at your time, or an hour later at the most. If you lack sleep, lie down for twenty minutes after lunch.'),
        day(7, 'Look back for a minute', 'What was easy, and what was not?', `
          A week is short. You may not sleep better yet, and that is fine: rhythms take two or three weeks. What counts is that you
          have begun.`,
          'Ask yourself which of the six days did you good. Keep that one, whatever comes next.', nightCheckIn, checkInWeek),
      ],
    },
    {
      Alias: 'week-2',
      Title: 'Your days',
      Theme: 'week-2',
      Description: 'Sleep is made while you are awake.',
      items: [
        day(8, 'Collect some tiredness', 'Every waking hour counts.', `
          From the moment you get up, your body gathers the wish to sleep. Long days awake, with movement in them, gather much. Naps in
          the evening spend it before the night.`,
          'No nodding off on the sofa tonight. If your eyes close, stand up, or go to bed.'),
        withPractice(day(9, 'Your last coffee', 'Half of it is still there after five or six hours.', `
          Coffee does not take your tiredness away. It hides it, and it hides it at night as well. You may fall asleep as always and
          still sleep less deeply.`,
          'Count back eight hours from your bedtime. Have your last coffee, tea or cola before that.'), caffeineQuiz, caffeineScore),
        day(10, 'Half an hour on your feet', 'It need not be sport.', `
          People who move fall asleep sooner and sleep more deeply. A brisk walk is enough. Only hard training just before bed can keep
          you awake.`,
          'Get off one stop early, take the stairs, or walk while you are on the phone.'),
        day(11, 'The glass in the evening', 'It helps you in, and throws you out.', `
          Alcohol makes you drowsy, and then it wakes you up. The second half of the night gets light and restless. If you snore, you
          snore more.`,
          'Have an evening without. Or have your glass with dinner, three hours before bed.'),
        day(12, 'A good nap', 'Short, early, and on purpose.', `
          Twenty minutes, before three in the afternoon, with an alarm. That clears the head and leaves the night alone. If you have
          trouble falling asleep at night, skip naps for these weeks.`,
          'If you need one today, set the alarm before you lie down.'),
        day(13, 'Dinner and the night', 'Neither full nor hungry.', `
          A heavy meal keeps your stomach at work when it should rest. An empty one wakes you up. Two or three hours between dinner and
          bed are about right.`,
          'Eat a little earlier today. If you get hungry later, have something small.'),
        day(14, 'Halfway', 'What has changed?', `
          Compare last week with the one before. Not night by night, since single nights jump about. Do you fall asleep sooner? Are the
          mornings easier? Do you get up at your time?`,
          'Tell somebody what you have noticed. It sticks better when it has been said.', nightCheckIn, checkInWeek, bedAndSleep),
      ],
    },
    {
      Alias: 'week-3',
      Title: 'Your head',
      Theme: 'week-3',
      Description: 'You cannot switch it off. You can give it better hours.',
      items: [
        day(15, 'An appointment for worries', 'At five, not at midnight.', `
          Worries come at night because they had no time by day. So give them some: fifteen minutes in the late afternoon, on paper. On
          the left what worries you, on the right the next small step.`,
          'Put it into your calendar, today and for the next six days.'),
        day(16, 'Awake? Get up', 'Teach your bed what it is for.', `
          If you lie awake for about twenty minutes, get up. Sit somewhere in dim light and do something dull. Go back when your eyes
          get heavy. Your body learns that bed means sleep.

          If you are unsteady on your feet at night, sit up in bed instead.`,
          'Prepare the place now: a chair, a blanket, a weak lamp, a book.'),
        withPractice(day(17, 'Breathe out longer', 'The brake that you have with you.', `
          Your heart slows down when you breathe out. In for four, out for six, ten times. Do not force it. If you get dizzy, breathe as
          you like.`,
          'Try it three times today: at a red light, in the queue, and in bed.'), listen(tracks.mindfulBreathing)),
        day(18, 'Turn the clock around', 'It has never helped anybody.', `
          "Only four hours left." Whoever looks at the time begins to count, and counting keeps you awake. The alarm will ring, whether
          you know the time or not.`,
          'Turn every clock in the bedroom to the wall, and leave the phone outside.'),
        withPractice(day(19, 'Three o’clock thoughts', 'They are not lying. They exaggerate.', `
          At night the part of your brain that weighs things up is half asleep. So everything looks bigger. Nothing that you think at
          three needs an answer at three.`,
          'Make up a sentence for the night, such as: "That is a three o’clock thought. I will see it by day."'), thoughtsQuiz, thoughtsScore),
        day(20, 'Try to stay awake', 'An odd trick that works.', `
          Trying to sleep keeps you awake. So turn it around. Lie in the dark with your eyes open, and gently try to stay awake. You take
          the pressure away, and sleep comes in through the open door.`,
          'Do it tonight, just out of curiosity.'),
        day(21, 'Something pleasant', 'A head likes to have something to do.', `
          "Think of nothing" does not work. A place that you know well does: walk through a house of your childhood, room by room, and
          look at everything.`,
          'Choose your place now, so that you need not search for it in bed.', nightCheckIn, checkInWeek),
      ],
    },
    {
      Alias: 'week-4',
      Title: 'Your own way',
      Theme: 'week-4',
      Description: 'What you keep now, you keep for years.',
      items: [
        day(22, 'How much do you need?', 'Eight is an average, not a rule.', `
          Most adults need between seven and nine hours. You have found yours when you wake up without much trouble and are not sleepy by
          day. Your neighbour's number does not matter.`,
          'Look at your last week. On which days did you feel well, and how long had you slept?'),
        day(23, 'Two in one bed', 'Love does not need the same blanket.', `
          Somebody who snores, turns, or gets up early costs you sleep. Two blankets help, and so do earplugs. So do two rooms, on some
          nights. It says nothing about the two of you.`,
          'Talk about it by day, with coffee. Not at two in the morning.'),
        day(24, 'When a night goes wrong', 'Do nothing special.', `
          It will happen. Then get up as always, go out into the light, and go to bed as always. No sleeping in, no early night. One bad
          night mends itself, if you let it.`,
          'Write this down for later: "Get up. Go out. Carry on."'),
        day(25, 'On the road', 'Other beds, other clocks.', `
          The first night in a strange bed is light for everybody; half of you keeps watch. Bring something that smells of home. After a
          long flight, live by the new time at once, and go outside: late in the day if you flew west, from noon on if you flew east.`,
          'Put earplugs and a mask into your travel bag today.'),
        day(26, 'When to ask a doctor', 'Some things are not a matter of habit.', `
          Go if somebody hears your breath stop at night. If your legs will not keep still in the evening. If you fall asleep when you must
          not. If you have felt low on most days for two weeks. Or if you have slept badly three nights a week for three months,
          whatever you did.`,
          'Does one of these sound familiar? Then make the call today.'),
        day(27, 'Three things that stay', 'Not twenty-eight.', `
          Nobody keeps twenty-eight habits. Three are plenty. Take the one that helped most, the one that was easiest, and the time at which
          you get up.`,
          'Write your three on a slip of paper, and put it into your bedside drawer.'),
        day(28, 'The last day', 'And the first without us.', `
          Four weeks ago you began with an alarm clock. Since then you have changed your mornings, your evenings, and what you do when you lie
          awake. Your nights will not all be good. But you know what to do.`,
          complete('Today', (person) => (hasLookedBack(person) ? 'Sleep well tonight. You have learned how.' : `
            You answered some questions about your nights before all this. Answer them once more, and see what four weeks have
            changed.`), lookBack), nightCheckIn, checkInWeek),
      ],
    },
    {
      Alias: 'goals',
      Title: 'Your goal',
      items: [
        {
          Alias: 'goal-setting',
          MajorTitle: 'Choose a goal',
          aside: true,
          contents: [
            intro('One goal', 'Choose one habit for the next weeks. We will ask you each day how it went.', 'Choose'),
            chooseGoal,
            complete('Your goal is set', 'Keep it small enough for your most tired evening.'),
          ],
        },
      ],
    },
    {
      Alias: 'sleep-reset-onboard',
      Title: 'Before you begin',
      items: [
        {
          Alias: 'program-start',
          MajorTitle: 'Join the reset',
          aside: true,
          contents: [
            welcome('28 days, together', 'You go your own way, and your team counts your steps.', 'welcome'),
            howItWorks,
            { Type: 'TEAM', ContentAlias: 'team/start', config: teamChoice },
            chooseGoal,
            complete('You are in', 'We all begin on Monday.', { InternalLink: dashboard, ButtonLabel: 'Show me' }),
          ],
        },
        {
          Alias: 'program-individual-start',
          MajorTitle: 'Start your reset',
          aside: true,
          contents: [
            welcome('28 days for your nights', 'A few minutes a day, at the time that suits you.', 'welcome'),
            howItWorks,
            chooseGoal,
            complete('You are in', 'Day one is tomorrow.', { InternalLink: dashboard, ButtonLabel: 'Show me' }),
          ],
        },
      ],
    },
    {
      Alias: 'sleep-reset-complete',
      Title: 'After 28 days',
      items: [
        {
          Alias: 'program-end',
          MajorTitle: 'Your team has made it',
          aside: true,
          contents: [
            cover('28 days', 'They are over, for you and for your team.', 'sunrise-hills'),
            lesson('Stay in touch', 'You know by now who else gets up early. A message now and then keeps both of you at it.', icon('users')),
            complete('Well done, all of you', 'Everything you read stays open to you.', lookBack),
          ],
        },
        {
          Alias: 'program-individual-end',
          MajorTitle: 'You have made it',
          aside: true,
          contents: [
            cover('28 days', 'They are over, and your nights go on.', 'sunrise-hills'),
            lesson('Keep your three', 'Three habits are plenty. If they lie in your bedside drawer, you need nothing else. If not, write them down tonight.', icon('notes')),
            complete('Well done', 'Everything you read stays open to you.', lookBack),
          ],
        },
      ],
    },
  ],
});
