/*
 * Holds the wording for each result of the assessment: what was measured, what a score means, and
 * where to go from there. It is plain data, built once when the module loads; choosing the band
 * for a score is left to whoever reads it. The link constants come first, because the measures put
 * them into their lists while they are being built. The gravest bands of PHQ4, Anxiety and
 * Depression also carry HELP_NOW, so a change to that constant shows in all three.
 */
import { HELP_NOW } from '../../src/core/constants/help-now.ts';

/**
 * What an assessment measures, and what each outcome means to the person. Bands go from the best to the worst; each
 * says up to where it reaches. For a measure of which more is better, they count down.
 */
export interface Measure {
  /**
   * What the person reads, and not always the key: SAD is shown as "Stress", Preseentism as "Work
   * impact" and Environment as "Bedroom". A title can be reworded freely, while a changed key also
   * changes MeasureName and whatever looks the measure up.
   */
  title: string;
  /** What somebody at its best does well. */
  good: string;
  /** The best score. */
  from: number;
  /**
   * The highest number on the scale, which is not always the worst. Where less is better, from is
   * 0 and total is the worst score, equal to the reach of the last band. For SleepEfficiency both
   * from and total are 100, and the worst is 0. Compare the two before taking total for the bad
   * end.
   */
  total: number;
  /**
   * Says what the number counts, which the title alone can hide. Sleep counts the hours that are
   * missing, not the hours slept: a usual night of five and a half hours is a score of 2.5 and
   * belongs to the second band, "an hour or two short".
   */
  about: string;
  /**
   * The order carries the meaning, because a band names only its far end and begins where the one
   * before it stops. An Insomnia score of 12 is past 10 and within 14, so it gets the third text.
   * SleepEfficiency runs the other way: 85 does not reach 90 but does reach 80, so it gets the
   * second. The last band has to end at the worst possible score, or the gravest results would
   * find no text. Limits may be fractions, as 4.5 and 6.5 are for Sleep.
   */
  bands: { to: number; means: string }[];
  /** What helps, offered from the second band on. */
  links?: { title: string; text: string; opens: string; track: string }[];
}

/**
 * One object shared by SleepEfficiency and Environment, so a change of wording shows under both.
 * The track name is shared as well and does not tell from which of the two somebody came. The
 * sleep audit opens the same route from its matter about noise, with its own words.
 */
const sounds = {
  title: 'Soothing sounds',
  text: 'Rain, waves or wind: a steady sound covers the small noises that keep a light sleeper listening.',
  opens: 'program/velnora/tools/soothing-sounds/start',
  track: 'Results Soothing Sounds',
};
/**
 * Shared by Insomnia, PHQ4, Anxiety and SAD. Where a measure also has next steps, those stand
 * first in its list and this comes second; for SAD it is the only link. Depression leaves it out
 * and offers the next steps alone.
 */
const meditations = {
  title: 'Meditations',
  text: 'Ten quiet minutes with a calm voice. Nothing to achieve, and no harm done if you fall asleep.',
  opens: 'program/velnora/tools/meditations/start',
  track: 'Results Meditations',
};
/**
 * Offered for Sleep and SleepEfficiency, in both cases as the first link. The text speaks to
 * somebody whose evenings can change, so it has to fit short nights as well as long hours awake in
 * bed.
 */
const windDown = {
  title: 'Plan a wind-down',
  text: 'Choose what the last hour of your day looks like, and let the app remind you when it begins.',
  opens: 'program/velnora/sleep/evening/start',
  track: 'Results Wind-down',
};
/**
 * A function, because only the destination differs: nextSteps('insomnia') opens director/insomnia.
 * PHQ4, Anxiety and Depression all pass "mental-health" and so lead to the same place. The track
 * name is the same for every alias, which leaves the route as the only thing that tells these
 * links apart. Each call makes a new object. As a const it cannot be called before this line has
 * run, so it has to stay above measures.
 */
const nextSteps = (alias: string) => ({
  title: 'See your next steps',
  text: 'What people with results like yours do about it, from a first conversation to a full course.',
  opens: `director/${alias}`,
  track: 'Results Next Steps',
});

/** Keyed by the names under which the app reads them. */
export const measures = {
  Sleep: {
    title: 'Sleep',
    good: 'Sleeping long enough',
    from: 0,
    total: 8,
    about: 'How much shorter than eight hours your usual night is, in hours.',
    bands: [
      { to: 1, means: 'You sleep about as long as your body asks for. If that is more than ten hours, tell your doctor.' },
      { to: 3, means: 'You are an hour or two short on most nights. It adds up by Friday.' },
      { to: 4.5, means: 'Your nights are too short for a clear head. If you go to bed late, an earlier evening is the quickest win.' },
      { to: 6.5, means: 'You get by on half a night. Please do not drive when you are sleepy, and talk to a doctor if it lasts.' },
      { to: 8, means: 'You hardly sleep at all. Please talk to a doctor this week, and do not drive until you have slept.' },
    ],
    links: [windDown],
  },
  SleepEfficiency: {
    title: 'Sleep efficiency',
    good: 'Sleeping when you are in bed',
    from: 100,
    total: 100,
    about: 'How much of the time in bed you are asleep, in per cent.',
    bands: [
      { to: 90, means: 'When you are in bed, you sleep. That is just how it should be.' },
      { to: 80, means: 'Most of your time in bed is sleep, and a little more could be. Going to bed only when you are sleepy helps.' },
      { to: 0, means: 'You spend a good part of the night awake. If nobody wakes you, going to bed later, when your eyes fall shut, often gives you more sleep.' },
    ],
    links: [windDown, sounds],
  },
  Insomnia: {
    title: 'Insomnia',
    good: 'Falling asleep, and staying asleep',
    from: 0,
    total: 28,
    about: 'How hard it is to fall asleep and stay asleep, and how much that weighs on your days.',
    bands: [
      { to: 7, means: 'No sign of insomnia.' },
      { to: 10, means: 'Some nights are harder than others. Good habits will most likely be enough.' },
      { to: 14, means: 'Sleep is often hard work for you. This may be mild insomnia, and a few weeks of practice make a difference.' },
      { to: 21, means: 'Moderate insomnia. There is a treatment without pills that helps most people.' },
      { to: 28, means: 'Severe insomnia. Please take the next step; you do not have to put up with this.' },
    ],
    links: [nextSteps('insomnia'), meditations],
  },
  SleepApnoea: {
    title: 'Sleep apnoea',
    good: 'Breathing freely at night',
    from: 0,
    total: 8,
    about: 'Signs that your breathing stops for moments while you sleep.',
    bands: [
      { to: 2, means: 'Your answers show little sign of it.' },
      { to: 4, means: 'A few of your answers point to it. If you snore loudly or get sleepy by day, have it looked at.' },
      { to: 8, means: 'A high risk of sleep apnoea. A simple test at home can tell. Until then, do not drive when you are sleepy.' },
    ],
    links: [nextSteps('sleep-apnoea')],
  },
  RLS: {
    title: 'Restless legs syndrome',
    good: 'Keeping your legs at rest',
    from: 0,
    total: 4,
    about: 'An urge to move your legs that comes in the evening and goes when you walk.',
    bands: [
      { to: 1, means: 'Your legs let you sleep.' },
      { to: 2, means: 'Your legs are restless now and then. A short walk and a stretch before bed often help.' },
      { to: 4, means: 'This costs you sleep. Ask your doctor to check your iron; too little of it is a common cause.' },
    ],
  },
  PHQ4: {
    title: 'Mental health',
    good: 'Feeling all right',
    from: 0,
    total: 12,
    about: 'How low or on edge you have felt lately.',
    bands: [
      { to: 2, means: 'You have been feeling all right.' },
      { to: 5, means: 'A little heavier than usual. Sleep and daylight both lift the mood.' },
      { to: 8, means: 'These have been difficult weeks. Talking to somebody helps, and early is easier than late.' },
      { to: 12, means: `You are carrying a lot. Please talk to a doctor or a counsellor this week. ${HELP_NOW}.` },
    ],
    links: [nextSteps('mental-health'), meditations],
  },
  Anxiety: {
    title: 'Anxiety',
    good: 'Letting worries go',
    from: 0,
    total: 6,
    about: 'Worry that comes without being asked, and is hard to stop.',
    bands: [
      { to: 2, means: 'Worries come and go, as they do for everybody.' },
      { to: 4, means: 'Worry takes up more room than it should. It can be made smaller.' },
      { to: 6, means: `Worry hardly leaves you alone. You do not have to carry this by yourself; please talk to somebody. ${HELP_NOW}.` },
    ],
    links: [nextSteps('mental-health'), meditations],
  },
  Depression: {
    title: 'Depression',
    good: 'Keeping your spirits up',
    from: 0,
    total: 6,
    about: 'Low spirits, and little pleasure in things that used to give it.',
    bands: [
      { to: 2, means: 'Your spirits have been fine.' },
      { to: 4, means: 'Your spirits have been low for a while. That is a reason to talk to somebody.' },
      { to: 6, means: `Very little has given you joy lately. Please talk to a doctor or a counsellor soon. ${HELP_NOW}.` },
    ],
    links: [nextSteps('mental-health')],
  },
  SAD: {
    title: 'Stress',
    good: 'Coping with what comes',
    from: 0,
    total: 15,
    about: 'How much worry, low spirits and a racing mind weigh on you.',
    bands: [
      { to: 3, means: 'You cope well with what comes.' },
      { to: 7, means: 'Some strain. Small breaks in daylight do more than they seem to.' },
      { to: 11, means: 'A good deal of strain. Ten quiet minutes a day are a good beginning, and so is telling somebody.' },
      { to: 15, means: 'More than anybody should carry alone. Please talk to a doctor or a counsellor.' },
    ],
    links: [meditations],
  },
  ShiftWork: {
    title: 'Shift work symptoms',
    good: 'Keeping your body clock in time',
    from: 0,
    total: 12,
    about: 'How well your body keeps up with your roster.',
    bands: [
      { to: 3, means: 'Your body clock keeps up.' },
      { to: 7, means: 'Your roster costs you some sleep. Dark glasses on the way home help, unless you drive.' },
      { to: 12, means: 'Your roster and your body clock are at odds. Protect your sleep after nights like an appointment.' },
    ],
  },
  Preseentism: {
    title: 'Work impact',
    good: 'Being awake at work',
    from: 0,
    total: 20,
    about: 'What tiredness does to your working day.',
    bands: [
      { to: 6, means: 'You arrive awake and stay that way.' },
      { to: 12, means: 'Tiredness slows you down on some days.' },
      { to: 20, means: 'You are at work, but too tired for it on most days.' },
    ],
  },
  Habits: {
    title: 'Habits',
    good: 'Evenings that are kind to your nights',
    from: 0,
    total: 24,
    about: 'What you eat, drink and do before you go to bed.',
    bands: [
      { to: 7, means: 'Your evenings are kind to your nights.' },
      { to: 14, means: 'One or two habits get in the way. A late coffee is the usual one.' },
      { to: 24, means: 'Your evenings work against your nights. Change one habit, not all of them.' },
    ],
    links: [
      {
        title: 'Daily habit hacks',
        text: 'A short course of small changes that are hardly any effort.',
        opens: 'courses/detail/daily-habit-hacks',
        track: 'Results Habits Course',
      },
    ],
  },
  Environment: {
    title: 'Bedroom',
    good: 'A bedroom that lets you sleep',
    from: 0,
    total: 16,
    about: 'Light, noise, warmth, and how comfortable your bed is.',
    bands: [
      { to: 2, means: 'Your bedroom is a good place to sleep.' },
      { to: 7, means: 'Something in your bedroom disturbs you. It is often the light.' },
      { to: 16, means: 'Your bedroom keeps you awake. Start with what costs nothing: cooler, and darker.' },
    ],
    links: [
      {
        title: 'Bedroom makeover',
        text: 'Walk through your bedroom with us and find what disturbs you.',
        opens: 'program/bedroom-makeover/bedroom/makeover/start',
        track: 'Results Bedroom Course',
      },
      sounds,
    ],
  },
  Children: {
    title: 'Parents with children',
    good: 'Nights without small visitors',
    from: 0,
    total: 7,
    about: 'How many nights of the week a child wakes you.',
    bands: [
      { to: 1, means: 'No child keeps you awake.' },
      { to: 3, means: 'A child wakes you now and then. An early night afterwards makes up for it.' },
      { to: 7, means: 'Your nights belong to your children for now. Take turns, and take naps.' },
    ],
  },
} satisfies Record<string, Measure>;

/**
 * Follows the keys of measures by itself, so a new measure needs no second entry here. This works
 * because satisfies checks each entry against Measure but keeps the exact keys; a plain annotation
 * as Record<string, Measure> would turn this type into string. The entries keep their exact
 * shapes, too: RLS, ShiftWork, Preseentism and Children have no links, so code that picks an entry
 * by MeasureName has to treat it as a Measure before it reads that field.
 */
export type MeasureName = keyof typeof measures;
