/*
 * Holds the concerns that an assessment can raise, the tracks to follow for each of them, and the
 * statuses that can be recorded for a track. A concern names the measures that find it; unless,
 * fund and explainedBy then narrow whom it is for and how serious it counts, and a track can be
 * narrowed further to one organisation. Texts and tracks that several concerns need are constants,
 * spread into the entries with the differing fields after the spread, so that those win. It is all
 * plain data: no person's result is worked out here.
 */
import { HELP_NOW } from '../../src/core/constants/help-now.ts';
import type { MeasureName } from './results.ts';

/** A status that can be recorded for a track. */
interface DirectorOption {
  /**
   * Identifies the option and is not its Value: the two run in opposite directions, so option 1
   * has the value 5 and option 5 the value 1.
   */
  PDTOID: number;
  Title: string;
  TitleStatus: string;
  /** "complete", "partial-complete", "later", or a name of its own. */
  MediaClass: string;
  /**
   * The same as Title for all the options below, since the helper copies it.
   */
  SimpleLabel: string;
  /**
   * What is recorded. It has to stay among the values that the app has words for, so changing one
   * also changes how the app reads it.
   */
  Value: number;
  /**
   * 0 for "Remind me later" alone, whose class is "open"; 1 for the others.
   */
  ConfirmAction: number;
  /**
   * 0 for "Not for me" alone, whose class is "declined"; the other answers leave the track active.
   */
  TrackActive: number;
  DisplayOption: number;
  PrimaryAction: number;
}

/** A way of acting on a concern. */
export interface Track {
  /**
   * Tells tracks apart where the alias can't. The same number under two concerns is one and the
   * same track, as 92 is.
   */
  PDTID: number;
  Title: string;
  /**
   * One short sentence of plain text; the markup belongs in LongDescription.
   */
  Description: string;
  /**
   * Markup, with its own paragraphs and lists.
   */
  LongDescription: string;
  /**
   * Not unique: the doctor's letter is "gp-letter" under both sleep apnoea and insomnia, with a
   * different ActionURL and PDTID for each.
   */
  Alias: string;
  /**
   * A path within the app without a slash at the start, unless External is set.
   */
  ActionURL: string;
  ActionLabel: string;
  /** Leads outside the app. An address that begins with "/" is a page of this server. */
  External?: boolean;
  /**
   * A file name with its extension, or an empty string where the track has no picture.
   */
  MediaName: string;
  MediaBGColor: string;
  /** What happens along the way, as markup. */
  steps?: string[];
  /** The organisation whose people get it; without one it is for everybody. */
  only?: string;
}

/** A concern that an assessment can find. */
export interface DirectorContent {
  /**
   * Unique for each entry, unlike the alias: 3 and 9 are both "mental-health", one for people
   * outside the health fund and one for those in it.
   */
  PDID: number;
  /**
   * Also what another entry's unless refers to, so renaming it here means renaming it there.
   */
  Alias: string;
  Title: string;
  Description: string;
  /**
   * Says in one sentence, addressed to the person, what was found; Description explains the
   * concern itself.
   */
  Summary: string;
  /**
   * Plain text. For mental health it begins with where to find help at once, before the note that
   * this is no diagnosis.
   */
  Disclaimer: string;
  MediaBGColor: string;
  /** What it can be found by, and from which band on each is a concern and a high risk. */
  found: { by: MeasureName; from: number; high: number }[];
  /** Another concern that says it all, once that is found. */
  unless?: string;
  /** Whether it is only for the people of the health fund, or only for everybody else. */
  fund?: boolean;
  /** What explains it, so that it is no high risk while this is at its worst. */
  explainedBy?: MeasureName;
  /**
   * May hold tracks that not everybody gets: those with only set are for that one organisation.
   * Entry 9 offers the same conversation twice, as 15 for "nwh" and as 16 for "nwhstaff".
   */
  tracks: Track[];
}

/**
 * Derives the flags from the class, so that an option states its class and value and the rest
 * follows. "open" asks for no confirmation, and "declined" switches the track off; any other class
 * gets 1 for both.
 */
const option = (PDTOID: number, Title: string, TitleStatus: string, MediaClass: string, Value: number) => ({
  PDTOID,
  Title,
  TitleStatus,
  MediaClass,
  SimpleLabel: Title,
  Value,
  ConfirmAction: MediaClass === 'open' ? 0 : 1,
  TrackActive: MediaClass === 'declined' ? 0 : 1,
  DisplayOption: 1,
  PrimaryAction: 0,
});

/** What can be recorded for every track. The values are those that the app has words for. */
export const options: DirectorOption[] = [
  option(1, "I've done this", 'Done', 'complete', 5),
  { ...option(2, "I'm on it", 'On it', 'partial-complete', 4), PrimaryAction: 1 },
  option(3, "I'm already getting treatment", 'Getting treatment', 'complete', 3),
  option(4, 'Not for me', 'Not for me', 'declined', 2),
  option(5, 'Remind me later', 'Later', 'open', 1),
];

const noDoctor =
  'These results come from your own answers. They are no diagnosis; only a doctor who sees you can make one.';

/** A first conversation, which the fund's partner or the person's own organisation offers. */
const talk = {
  Title: 'Talk to somebody',
  Description: 'A first conversation is only that.',
  Alias: 'talk',
  ActionLabel: 'Find somebody',
  MediaName: 'sunrise-hills.jpg',
  MediaBGColor: '5b5596',
};

/** Telling the partner who would like to talk to somebody. The app records it for one of these tracks by its id. */
const partner = {
  ...talk,
  LongDescription:
    '<p>We help you to find a psychologist who has time for you, also by video. You do not have to know what to say; ' +
    '"I sleep badly and I am not myself" is a good beginning.</p>',
  ActionURL: 'program/chatbot/talvio',
  steps: [
    '<p><b>Tell us how to reach you.</b> By email, or by a call at a time that suits you.</p>',
    '<p><b>Hear from a psychologist.</b> Most people do within a few working days.</p>',
    '<p><b>Have a first conversation.</b> If it does not fit, the next one is with somebody else.</p>',
  ],
};

/**
 * Shared by both mental health entries, so a change here reaches people inside and outside the
 * fund. The end of its address, hard-night, is also the key of the page in guides, and the two
 * have to stay the same.
 */
const hardNight: Track = {
  PDTID: 92,
  Title: 'Get through a hard night',
  Description: 'A page to keep open when you lie awake with it.',
  LongDescription:
    '<p>At three in the morning everything weighs more than it does by day. This page holds four small things that ' +
    'help until it gets light. Save it now, so that you have it when you need it.</p>',
  Alias: 'hard-night',
  ActionURL: '/guides/hard-night',
  ActionLabel: 'Open the page',
  External: true,
  MediaName: '',
  MediaBGColor: '5b5596',
};

/**
 * The type leaves out PDID and tracks, so the compiler makes both entries that spread this supply
 * their own. A single measure is enough to find it: Anxiety in band 2 is a concern even with PHQ4
 * below 3, and band 3 makes it a high risk.
 */
const mentalHealth: Omit<DirectorContent, 'PDID' | 'tracks'> = {
  Alias: 'mental-health',
  Title: 'Mental health',
  Description: 'Low spirits and short nights make each other worse. It does not matter which of them you start with.',
  Summary: 'The last few weeks have weighed on you.',
  Disclaimer: `${HELP_NOW}. ${noDoctor}`,
  MediaBGColor: '5b5596',
  found: [
    { by: 'PHQ4', from: 3, high: 4 },
    { by: 'Anxiety', from: 2, high: 3 },
    { by: 'Depression', from: 2, high: 3 },
  ],
};

/**
 * In found, from is the lowest band that raises the concern, and high the band from which it is a
 * high risk: sleep apnoea is a concern in band 2 and a high risk in band 3. Insomnia in band 4 is
 * still a concern, but no high risk, while Children is at its worst. Entry 10 has Infinity for
 * high, so no band makes it a high risk. For people of the fund it catches PHQ4 in band 2, and
 * gives way as soon as "mental-health" is found too, for instance through Anxiety.
 */
export const directors: DirectorContent[] = [
  {
    PDID: 1,
    Alias: 'sleep-apnoea',
    Title: 'Sleep apnoea',
    Description:
      'With sleep apnoea, the throat closes for moments during the night, and the body wakes up to breathe. Most people ' +
      'who have it do not know; they only know that they are tired. Until you know more, do not drive when you are sleepy.',
    Summary: 'Your breathing may stop for moments while you sleep.',
    Disclaimer: noDoctor,
    MediaBGColor: '27357f',
    found: [{ by: 'SleepApnoea', from: 2, high: 3 }],
    tracks: [
      {
        PDTID: 11,
        Title: 'Take the screening',
        Description: 'A few questions, and then a test in your own bed.',
        LongDescription:
          '<p>You tell us how to reach you, and how easily you doze off by day. Then our partner calls you to book a test ' +
          'that you wear for one night in your own bed.</p><p>Sleep apnoea is worth finding. Once it is treated, most people ' +
          'feel the difference within weeks: clearer mornings, a better mood, and less strain on the heart.</p>',
        Alias: 'sleep-apnoea-screening-new',
        ActionURL: 'program/chatbot/sleep-apnoea-screening-new',
        ActionLabel: 'Start the screening',
        MediaName: 'night-window.jpg',
        MediaBGColor: '27357f',
        steps: [
          '<p><b>Answer the questions.</b> It takes some minutes, and you can stop at any time.</p>',
          '<p><b>Sleep one night with a sensor.</b> Our partner calls you within a week to arrange it.</p>',
          '<p><b>Talk the result over.</b> A sleep doctor reads it and tells you what would help.</p>',
        ],
      },
      {
        PDTID: 12,
        Title: 'Talk to your doctor',
        Description: 'We write the letter, you take it along.',
        LongDescription:
          '<p>A letter with your results saves you the explaining. Your doctor can refer you to a sleep clinic.</p>' +
          '<p>If somebody shares your bedroom, ask them what they hear at night, and bring the answer along:</p>' +
          '<ul><li>Do you snore, and does it stop now and then?</li><li>Do you gasp or choke?</li>' +
          '<li>Does it get worse on your back?</li></ul>',
        Alias: 'gp-letter',
        ActionURL: 'program/velnora/sleep-apnoea/gp-letter/start',
        ActionLabel: 'Get my letter',
        MediaName: 'morning-light.jpg',
        MediaBGColor: '7a6aa6',
      },
    ],
  },
  {
    PDID: 2,
    Alias: 'insomnia',
    Title: 'Insomnia',
    Description:
      'Insomnia feeds on effort: the harder you try to sleep, the more awake you are. What helps is to give the night back ' +
      'its order, step by step.',
    Summary: 'Falling asleep, or staying asleep, is hard work for you.',
    Disclaimer: noDoctor,
    MediaBGColor: '3d3f86',
    found: [{ by: 'Insomnia', from: 3, high: 4 }],
    explainedBy: 'Children',
    tracks: [
      {
        PDTID: 21,
        Title: 'Mental master',
        Description: 'Two weeks of short lessons for a busy head.',
        LongDescription:
          '<p>The course teaches what therapists use first against insomnia: less time awake in bed, and a kinder way with ' +
          'the thoughts that come at night.</p><p>The second week can feel harder than the first. That is the method working, ' +
          'so choose two weeks in which you can take the mornings slowly. Less time in bed is not for everybody: the lesson ' +
          '"Your sleep window" says who should leave it out.</p>',
        Alias: 'mental-master',
        ActionURL: 'courses/detail/mental-master',
        ActionLabel: 'See the course',
        MediaName: 'quiet-sea.jpg',
        MediaBGColor: '3d3f86',
        steps: [
          '<p><b>Days 1 to 4.</b> Find out what keeps your head busy, and give it a place before bed.</p>',
          '<p><b>Days 5 to 13.</b> Get up when you lie awake, and spend only those hours in bed that you really sleep.</p>',
          '<p><b>From day 14 on.</b> Add time again, a quarter of an hour after each good week.</p>',
        ],
      },
      {
        PDTID: 22,
        Title: 'Talk to your doctor',
        Description: 'Good help exists, and most of it is no pill.',
        LongDescription:
          '<p>Take your results along and ask about therapy for insomnia. It works for most people, and its effect lasts ' +
          'longer than that of sleeping pills.</p>',
        Alias: 'gp-letter',
        ActionURL: 'program/velnora/insomnia/gp-letter/start',
        ActionLabel: 'Get my letter',
        MediaName: 'morning-light.jpg',
        MediaBGColor: '7a6aa6',
      },
    ],
  },
  {
    ...mentalHealth,
    PDID: 3,
    fund: false,
    tracks: [
      {
        ...talk,
        PDTID: 31,
        LongDescription:
          '<p>Your organisation has counsellors for everybody who belongs to it. Talking to them costs you nothing, and ' +
          'nobody else there hears of it.</p><p>You do not have to know what to say; "I sleep badly and I am not myself" ' +
          'is a good beginning.</p>',
        ActionURL: 'program/velnora/mental-health/referral/start',
        steps: [
          '<p><b>Write one sentence.</b> We pass it on to the counsellors of your organisation.</p>',
          '<p><b>Choose a time.</b> They propose one within two working days, by phone, by video or in person.</p>',
          '<p><b>Have a first conversation.</b> If it does not fit, the next one is with somebody else.</p>',
        ],
      },
      hardNight,
    ],
  },
  {
    ...mentalHealth,
    PDID: 9,
    fund: true,
    tracks: [{ ...partner, PDTID: 15, only: 'nwh' }, { ...partner, PDTID: 16, only: 'nwhstaff' }, hardNight],
  },
  {
    PDID: 10,
    Alias: 'mental-health-low-risk',
    Title: 'Your spirits',
    Description: 'You are a little below your best. That is when a conversation is easiest, and when it helps for longest.',
    Summary: 'Some days have been hard lately.',
    Disclaimer: noDoctor,
    MediaBGColor: '7a6aa6',
    found: [{ by: 'PHQ4', from: 2, high: Infinity }],
    unless: 'mental-health',
    fund: true,
    tracks: [{ ...partner, PDTID: 18, Alias: 'talvio-low-risk' }],
  },
];

/** Pages that tracks lead to outside the app: a title, and the text as markup. */
export const guides: Record<string, { title: string; text: string }> = {
  'hard-night': {
    title: 'Through a hard night',
    text: `
      <h2>Breathe out longer than in</h2>
      <p>In for four, out for six, ten times. Your heart follows your breath.</p>
      <h2>Get up</h2>
      <p>After twenty minutes awake, sit somewhere else in dim light. Go back when your eyes grow heavy.</p>
      <h2>Put it on paper</h2>
      <p>Write down what turns in your head, and beside it when you will deal with it tomorrow.</p>
      <h2>Do not stay alone with it</h2>
      <p>Call somebody who would want to be woken. ${HELP_NOW}.</p>`,
  },
};
