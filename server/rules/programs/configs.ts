import type { ChatInputTypes, MediaTypes, QuizDataProviders } from '../../../src/core/constants/enums.ts';
import type { WindDownActivity } from '../../content/wind-down.ts';

/** What the app reads of each type of content. Colours are six hexadecimal digits. */
export interface Configs {
  INTRO: { Title: string; Description: string; ButtonLabel: string };
  ONBOARD: {
    Title: string;
    /** Markup. */
    Content: string;
    /** Names the film and its poster in the program's own folder. */
    VideoId: string;
    NextButtonLabel: string;
    VideoCaption: string;
    MediaPlacement: string;
    MediaBGColor: string;
  };
  LEARNING: Learning;
  COVER: {
    Title: string;
    Description: string;
    MediaName: string;
    MediaPlacement: string;
    MediaBGColor: string;
    ConfirmLabel: string;
    /** Skips the item; "" offers no way to decline. */
    RejectLabel: string;
    /** 1 swipe, 2 buttons, 3 bold buttons, 4 buttons of which the first is suggested. */
    Type: 1 | 2 | 3 | 4;
  };
  COMPLETE: {
    Title: string;
    /** Markup. */
    Description: string;
    ButtonLabel: string;
    /** Next goes on to the next item. */
    NextContentAvailable: boolean;
    ExternalLink: string;
    InternalLink: string;
    AutoComplete: 0 | 1;
    /** Reaching it ends the person's onboarding, or their first month in the item with the id 95. */
    OnboardClosure: 0 | 1;
  };
  /** `Receive`: 1 by e-mail, 2 as a download, 3 both. */
  GP_LETTER: { Receive: 1 | 2 | 3; URL: string; Delivered: 0 | 1 };

  CHECKIN: {
    /** The night was told already. */
    UserSet: 0 | 1;
    /** 1 when a tracker is to tell the night, and whether it has. */
    SleepDataSource: number;
    WearableValid: 0 | 1;
    /** Such as "10:30PM", or null for the app's own proposal. */
    BedTime: string | null;
    WakeTime: string | null;
    MinutesAsleep: number;
    MinutesAwake: number;
    /** Ratings from 0 to 10. */
    SleepQuality: number;
    Mood: number;
    Energy: number;
    Focus: number;
    /** 1 for a day off. */
    DayType: 0 | 1;
    Goal: number;
    GoalOutcome: number;
    GoalSelection: Record<string, unknown> | null;
  };
  /** The series have an entry a night, the latest one last. */
  CHECKIN_REPORT: Record<'Sleep' | 'SleepQuality' | 'Mood' | 'Energy' | 'Focus', { Value: number }[]> &
    Record<'SleepAverage' | 'SleepQualityAverage' | 'MoodAverage' | 'EnergyAverage' | 'FocusAverage', number> & {
      Checkins: number;
      DateStart: string;
      DateEnd: string;
    };
  COMPARISION_REPORT: {
    Title: string;
    Description: string;
    Ceiling: number;
    CeilingLabel: string;
    Comparision: { Label: string; Value?: number }[];
  };
  COMPARISION_LIST: { Pros: string; Cons: string };
  QUIZ: {
    PQCID: number;
    Title: string;
    Description: string;
    Alias: string;
    /** 0 no cover, 1 with the quiz's icon, 2 with `CoverImage`. */
    CoverType: 0 | 1 | 2;
    CoverImage: string;
    /** The analytics event of a quiz that was sent; it tells every answer. "" for none. */
    Track: string;
    Structure: Question[];
  };
  QUIZ_RESULTS: { Correct: number; Total: number; Score: number; ResultDetail?: Record<string, unknown> };
  COACH: {
    PCID: number;
    Alias: string;
    /** 0 text, 1 sound, 2 both. */
    DisplayMode: 0 | 1 | 2;
    Context: string;
    Structure: CoachQuestion[];
  };
  TEAM: { Selection: number; Teams: Record<string, unknown>[] };
  GOALS: { Selection: number; Goals: Record<string, unknown>[] };

  ROUTINE_PLANNER: {
    BedTimeFormat: string;
    GetUpTimeFormat: string;
    WindDownTimeFormat: string;
    WindDownTotal: number;
    WindDown: 0 | 1;
    Notifications: 0 | 1;
    Activities: WindDownActivity[];
    SelectedActivities: { RPAID: number; TimeValue: number; Weight: number }[];
  };
  AUDIT: { Alias: string; Results: Record<string, unknown>[] };
  RELAXATION: { Title: string; Playlist: Track[] };
  /** `WorryReturn` is a time such as "7:30PM". */
  WORRY_SAFE: { Worry: string; WorryReturn: string };
  THOUGHT_DESTROYER: { Thought: string; DisplayMode: number };
  PROGRAM_DIRECTOR: { Directors: Record<string, unknown>[] };
  PROGRAM_DIRECTOR_DAILY: { Directors: Record<string, unknown>[]; CheckinNotification: number };
}

/** What the coach says, and what he asks after it. */
export interface CoachQuestion {
  Title: string;
  /** Names its picture and its sound, too. */
  Alias: string;
  Type: ChatInputTypes;
  FieldData?: Record<string, unknown>;
  DefaultValue?: number | string;
  Placeholder?: string;
  /** 1 when it may be left unanswered. */
  OptionalField?: 0 | 1;
  /** After how many seconds the question follows. */
  DisplayTime: number;
  MediaPlacement: string;
  MediaBGColor: string;
  MediaTextColor: string;
  MediaPlaceholderBGColor: string;
}

export interface Learning {
  Title: string;
  BulletPointHeading: string;
  /** Markup for a module, plain text for a tip. */
  Description: string;
  Type: 'MODULE' | 'TIP';
  MediaName: string;
  MediaType: number;
  MediaClass: string;
  MediaPlacement: string;
  MediaBGColor: string;
  MediaTextColor: string;
  MediaPlaceholderBGColor: string;
  ListItems: { Title: string; Description: string; MediaName: string; MediaBGColor: string }[];
}

/** One question of a quiz; `quizzes.ts` has a function for each kind. */
export interface Question {
  PQFID?: number;
  Alias: string;
  /** The name under which the answer is sent. */
  Key: string;
  Title: string;
  MinorTitle?: string;
  QuestionPrompt?: string;
  Caption?: string;
  Placeholder?: string;
  Type: ChatInputTypes;
  Options?: { Title: string; Value: number; MediaName?: string; MediaPlacement?: string }[];
  FieldData?: Record<string, unknown>;
  DefaultValue?: unknown;
  /** 1 offers every fifth minute only. */
  FieldConfig?: 1;
  OptionalField?: 1;
  UserDataProvider?: QuizDataProviders;
  ImageType?: MediaTypes;
  Image?: string;
  MediaPlacement?: string;
  MediaBGColor?: string;
  /** 1 has the answer judged at once; `QuizAnswer` is the value of the right one. */
  QuizContent?: 1;
  QuizAnswer?: number;
  QuizExplaination?: string;
}

/** Something to listen to; the sound and its pictures are named by `MediaName`. */
export interface Track {
  Title: string;
  Description: string;
  Alias: string;
  MediaName: string;
  MediaPlacement: string;
  MediaBGColor: string;
}
