/*
 * Builds four quizzes from shared question builders and turns the answers to two of them back into
 * words. The caffeine and thoughts quizzes are judged throughout, and each is handed to a score,
 * so the quiz has to be declared before its score. The worry and evening quizzes collect what
 * somebody enters; lockedWorry and eveningPlan fetch it later by the alias of the quiz, under keys
 * such as BED_TIME_AIM for the question bed-time-aim. An alias changed on one side only breaks
 * that link. Nothing is kept here between calls.
 */
import type { Call } from '../routing.ts';
import type { Configs } from '../rules/programs/configs.ts';
import {
  ask,
  banner,
  duration,
  helpful,
  judge,
  known,
  line,
  optional,
  options,
  pictures,
  quiz,
  scale,
  score,
  text,
  time,
} from '../rules/programs/quizzes.ts';
import { answersTo } from '../rules/quizzes.ts';

/**
 * The right answer is given to judge by its wording, not by its position, so "About half" has to
 * read the same in the options and below them. The Description counts the questions and points to
 * the third, so adding or moving one can make it untrue. The sleep audit repeats both claims where
 * it suggests this quiz.
 */
export const caffeineQuiz = quiz({
  PQCID: 2,
  Alias: 'caffeine',
  Title: 'How much do you know about caffeine?',
  Description: 'Five questions. The third one surprises most people.',
  Track: 'Caffeine Quiz',
  questions: [
    judge(
      ask('still-there', 'You have a coffee at four. How much of its caffeine is still with you at ten?', options('Nothing', 'A tenth', 'About half', 'Nearly all')),
      'About half',
      'Your body needs five to six hours to clear half of it. At four in the morning, a quarter is left.',
    ),
    judge(
      ask('tiredness', 'What does caffeine do with your tiredness?', options('It hides it', 'It takes it away', 'It turns it into energy')),
      'It hides it',
      'It sits down where your brain listens for tiredness. You are as tired as before, you only stop hearing it. When it leaves, you hear it all at once.',
    ),
    judge(
      ask(
        'strongest',
        'Which of these has the most caffeine?',
        pictures(['bolt', 'A small energy drink'], ['coffee', 'A large takeaway coffee'], ['mug', 'A cup of black tea'], ['bottle', 'A bottle of cola']),
      ),
      'A large takeaway coffee',
      'It has about 200 mg, more than twice as much as the small energy drink. Tea and cola have 30 to 50.',
    ),
    judge(
      ask('after-dinner', '"I can have an espresso after dinner and sleep like a stone. So it does me no harm."', { MinorTitle: 'True or false?' }, options('False', 'True')),
      'False',
      'Some people do fall asleep as always. But the night gets lighter and they wake up more often, mostly without noticing. The next morning they need another coffee.',
    ),
    judge(
      ask('last-call', 'You go to bed at eleven. When is the last call for coffee?', options('At eight', 'At six', 'At three')),
      'At three',
      'Eight hours before bed is a good rule. In one study, a strong dose six hours before bed still cost people an hour of sleep.',
    ),
  ],
});

/**
 * Rows go from the highest threshold down, and the one at 0 takes in everybody who reaches neither
 * of the others. Read as per cent of right answers, five questions move in steps of 20: four right
 * make 80 and get the first text, three make 60 and get the second, one makes 20 and gets the
 * last.
 */
export const caffeineScore = score(
  caffeineQuiz,
  [80, 'You could run a coffee bar', 'And you know when to close it. Your evenings will thank you.'],
  [40, 'You know your coffee', 'Now you also know its night side. One thing is worth keeping: the last cup eight hours before bed.'],
  [0, 'That woke you up, did it not?', 'Most people guess like that. You have just read the answers, so next time you will know them.'],
);

/**
 * The four thoughts follow one night, from three o'clock to twenty to four, so the MinorTitles fit
 * only in this order. The answers come from the shared helpful, which the evening quiz uses too; a
 * change of its wording has to reach each judge that names "Helpful" or "Unhelpful".
 */
export const thoughtsQuiz = quiz({
  PQCID: 3,
  Alias: 'sleep-thoughts',
  Title: 'Which thoughts let you sleep?',
  Track: 'Sleep Thoughts Quiz',
  questions: [
    judge(
      ask('must-sleep', '"If I do not fall asleep now, tomorrow is ruined."', { MinorTitle: 'At three in the morning' }, helpful),
      'Unhelpful',
      'It puts you under pressure, and pressure wakes you up. You have had bad nights before. Most of the days after them were quite all right.',
    ),
    judge(
      ask('resting', '"I am lying here comfortably. That does me good, too."', { MinorTitle: 'At ten past three' }, helpful),
      'Helpful',
      'It is true, and it asks nothing of you. Sleep likes to come to people who do not wait for it.',
    ),
    judge(
      ask('always', '"I always sleep badly."', { MinorTitle: 'At half past three' }, helpful),
      'Unhelpful',
      '"Always" is a word of the night. Look into your diary by day: there are better nights in it than you remember.',
    ),
    judge(
      ask('get-up', '"If I am still awake in a while, I get up and read."', { MinorTitle: 'At twenty to four' }, helpful),
      'Helpful',
      'You have a plan, so you need not lie there and watch yourself. And your bed stays a place for sleep.',
    ),
  ],
});

/**
 * Four questions move in steps of 25, so the thresholds differ from those for caffeine. Only two
 * right answers, 50, land in the middle row, and that is why its text can speak of half. With a
 * fifth question, three right would make 60 and land there as well.
 */
export const thoughtsScore = score(
  thoughtsQuiz,
  [75, 'You can tell them apart', 'At night it is harder than now. Then one question is enough: does this thought let me rest?'],
  [50, 'Half of them had you', 'They are good at that. You need not fight them. It is enough to know them by their first words.'],
  [0, 'They sound so reasonable', 'That is why they keep people awake. Read this lesson again by day, when they are quiet.'],
);

/** What goes into the safe, and until when. */
export const worryQuiz = quiz({
  PQCID: 5,
  Alias: 'worry-safe',
  Title: 'Worry safe',
  questions: [
    ask('worry', 'What is on your mind?', { Caption: 'As it comes. It need not be a whole sentence.' }, text('What if they say no?')),
    ask(
      'worry-return',
      'When will you have time for it?',
      { QuestionPrompt: 'Choose an hour by day, in which you can do something about it.' },
      time('5:00PM'),
    ),
  ],
});

/** The worry that was locked away last. */
export function lockedWorry(call: Call): Configs['WORRY_SAFE'] {
  // The first argument carries whose answers are meant, the second has to equal the Alias of
  // worryQuiz.
  const { WORRY, WORRY_RETURN } = answersTo(call, 'worry-safe');
  // Each value falls back by itself, and only when it is null or undefined; an empty worry would
  // stay empty. The hour falls back to the same 5:00PM that the question is built with, so the two
  // should change together.
  return { Worry: String(WORRY ?? 'Nothing. You have not locked a worry away yet.'), WorryReturn: String(WORRY_RETURN ?? '5:00PM') };
}

/** Plans the last hour of the day; the page after it reads the plan back. */
export const eveningQuiz = quiz({
  PQCID: 4,
  Alias: 'evening-plan',
  Title: 'An evening that suits you',
  Description: 'We begin with the morning and count back. It takes two minutes.',
  CoverType: 2,
  CoverImage: 'calm-evening.jpg',
  questions: [
    ask('getup-time-aim', 'When would you like to get up?', { QuestionPrompt: 'Choose a time that works on Sundays, too.' }, time('6:45AM')),
    ask('time-asleep-aim', 'How long would you like to sleep?', { Caption: 'Most adults need between seven and nine hours.' }, duration(8 * 60)),
    ask('bed-time-aim', 'Then this is your time for bed', { QuestionPrompt: 'You can move it a little.' }, time('10:45PM'), known('BED_TIME_AIM')),
    ask('wind-down-time-aim', 'And this is when your evening begins', { Caption: 'An hour without anything that has to be finished.' }, known('WIND_DOWN_TIME_AIM')),
    ask(
      'first-thing',
      'What do you begin it with?',
      pictures(['bath', 'A warm shower'], ['book', 'A book'], ['music', 'Quiet music'], ['stretching', 'Some stretching']),
    ),
    ask('phone', 'Where does your phone spend the night?', banner('evening-hall'), options('In the kitchen', 'In the hall', 'By my bed, on silent')),
    judge(
      ask('one-more', '"Just one more episode."', { MinorTitle: 'And what do you say to this?' }, helpful),
      'Unhelpful',
      'It is never the episode. It is the twenty minutes after it, when you look for the next one. Stop in the middle of one: that is easier.',
    ),
    ask('confidence', 'How sure are you that you will do it, five evenings out of seven?', scale(7, 'Not at all', 'Quite sure')),
    ask('obstacle', 'What could get in the way?', line('My sister calls at ten')),
    ask('answer', 'And what will you do then?', { Caption: 'You can leave this open.' }, text('I will call her back at lunch'), optional),
  ],
});

/** What somebody has planned for their evenings, in words. */
export function eveningPlan(call: Call): string {
  const plan = answersTo(call, 'evening-plan');
  // The bed time stands for the whole plan: without it, nothing else is looked at, and the person
  // reads this sentence instead of a plan with gaps.
  if (!plan['BED_TIME_AIM']) return 'It stands here as soon as you have answered the questions.';
  // The answer is a position counted from 0, so 2 gives "quiet music". This list repeats the
  // pictures of the question first-thing in the same order, reworded to fit into a sentence;
  // moving an entry in one list only would tell people something they did not choose.
  const first = ['a warm shower', 'a book', 'quiet music', 'some stretching'][Number(plan['FIRST_THING'])];
  // Bound to the options of the question phone in the same way, but spoken to the person: "By my
  // bed" becomes "by your bed".
  const phone = ['in the kitchen', 'in the hall', 'by your bed, on silent'][Number(plan['PHONE'])];
  // This question is the optional one, so a missing or empty answer gets a sentence of its own,
  // which still follows on from the obstacle.
  const answer = plan['ANSWER'] ? `Then remember what you told us: "${plan['ANSWER']}".` : 'Then begin where you are, even if only ten minutes are left.';
  // Told in the order of the evening, while the quiz asks from the morning backwards. The times go
  // in as they were answered. How long somebody wants to sleep, how sure they are and the judged
  // thought are not part of the plan.
  return `
    **${plan['WIND_DOWN_TIME_AIM']}** Your evening begins, with ${first}.

    **${plan['BED_TIME_AIM']}** Lights out. Your phone is ${phone}.

    **${plan['GETUP_TIME_AIM']}** Good morning.

    Something may get in the way: "${plan['OBSTACLE']}". ${answer}`;
}
