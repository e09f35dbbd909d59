/**
 * The small sets of codes, slugs and option values that many places share. Each set is also the type of its values:
 * `let status: AccountStatuses = AccountStatuses.VERIFIED`.
 */

/** The platform that the app runs on. */
export const PlatformModes = { WEB_APP: 'WEB_APP', MOBILE_APP: 'MOBILE_APP' } as const;
export type PlatformModes = (typeof PlatformModes)[keyof typeof PlatformModes];

/** Whether the app may be used at present, as the server says at start. */
export const AppAvailability = { Maintenance: 3, Available: 2, UpdateOptional: 1, UpdateRequired: 0 } as const;
export type AppAvailability = (typeof AppAvailability)[keyof typeof AppAvailability];

/** The app's editions. */
export const AppOrigins = { VOSK: 'Vosk', BABY: 'Baby', TWO_POINT_0: '2-0' } as const;
export type AppOrigins = (typeof AppOrigins)[keyof typeof AppOrigins];

/** `Status` of a `User`. */
export const AccountStatuses = { UNVERIFIED: 0, VERIFIED: 1, SUSPENDED: 2 } as const;
export type AccountStatuses = (typeof AccountStatuses)[keyof typeof AccountStatuses];

/** Versions of the user's data; `CURRENT` is not the latest one. */
export const UserVersions = {
  v1: 1,
  v2: 2,
  v3: 3,
  v4: 4,
  v5: 5,
  CURRENT: 3,
} as const;
export type UserVersions = (typeof UserVersions)[keyof typeof UserVersions];

/** `OfferType` of an `Installation`: an employer, an insurance or rehabilitation claim, the public. */
export const OfferTypes = { CORPORATE: 0, ONCLAIM: 1, B2C: 2 } as const;
export type OfferTypes = (typeof OfferTypes)[keyof typeof OfferTypes];

/** What an in-app browser was opened for. */
export const BrowserContexts = { OAUTH: 'OAUTH' } as const;
export type BrowserContexts = (typeof BrowserContexts)[keyof typeof BrowserContexts];

/** Values kept under the key `SCAN_STATUS` while a code is scanned. */
export const ScanStatuses = { ACTIVE: '1', INACTIVE: '0' } as const;
export type ScanStatuses = (typeof ScanStatuses)[keyof typeof ScanStatuses];

/** Poses of the coach on the account screens. */
export const CoachPoses = {
  NOT_SET: 'default',
  WELCOME: 'welcome',
  WELCOME_BACK: 'welcome-back',
  PASSWORD: 'password',
  SEARCHING: 'searching',
  NOT_FOUND: 'not-found',
  SUCCESS: 'success',
} as const;
export type CoachPoses = (typeof CoachPoses)[keyof typeof CoachPoses];

/** Index of the group that a changed result belongs to. */
export const ResultChangeGroups = { IMPROVEMENT: 0, NEED_ATTENTION: 1, NO_CHANGE: 2 } as const;
export type ResultChangeGroups = (typeof ResultChangeGroups)[keyof typeof ResultChangeGroups];

/** Panels of the page that compares results with earlier ones. */
export const ResultChangePanels = {
  OVERVIEW: 'overview',
  IMPROVEMENT: 'improvement',
  NEED_ATTENTION: 'need-attention',
  NO_CHANGE: 'no-change',
} as const;
export type ResultChangePanels = (typeof ResultChangePanels)[keyof typeof ResultChangePanels];

/** The groups into which the results page sorts results. */
export const ResultConcernLevels = { NEED_ATTENTION: 'need-attention', CONCERN: 'concern', STRONG: 'strong' } as const;
export type ResultConcernLevels = (typeof ResultConcernLevels)[keyof typeof ResultConcernLevels];

/** Status of a home panel. */
export const HomeItemStates = { DISABLED: 0, OPEN: 1, LOCKED: 2 } as const;
export type HomeItemStates = (typeof HomeItemStates)[keyof typeof HomeItemStates];

/** Layout of a home panel. */
export const HomePanelTypes = { SPOTLIGHT: 1, BLOCK: 2, BLOCK_LARGE: 3, BLOCK_SMALL: 4 } as const;
export type HomePanelTypes = (typeof HomePanelTypes)[keyof typeof HomePanelTypes];

/** Status of a suggested action. */
export const ActionStatuses = { OPEN: 0, INCOMPLETE: 1, CLOSED: 2, DISMISSED: 3 } as const;
export type ActionStatuses = (typeof ActionStatuses)[keyof typeof ActionStatuses];

/** Routes into the sleep program. */
export const DeepLinks = {
  CHECKIN: 'program/velnora/sleep/check-in/start',
  WIND_DOWN: 'program/velnora/sleep/wind-down/start',
  SLEEP: 'program/velnora/sleep/wind-down/step-1/tool/routine-planner/summary',
  CHECKIN_DAILY: 'program/velnora/sleep/check-in/step-3/program-director-daily/summary',
} as const;
export type DeepLinks = (typeof DeepLinks)[keyof typeof DeepLinks];

/** Where the logging of a goal was started. */
export const GoalLogSources = {
  NOTIFICATION: 'Notification',
  NOTIFICATION_ACTION: 'Notification Action',
  USER_HEADER: 'Header',
  HOME_PAGE: 'Home Page',
  GOALS: 'Goals',
  SLEEP_DIARY: 'Sleep diary',
} as const;
export type GoalLogSources = (typeof GoalLogSources)[keyof typeof GoalLogSources];

/** Kinds of program content. */
export const ProgramContentTypes = {
  INTRO: 'INTRO',
  ONBOARD: 'ONBOARD',
  CHECKIN: 'CHECKIN',
  CHECKIN_REPORT: 'CHECKIN_REPORT',
  LEARNING: 'LEARNING',
  QUIZ: 'QUIZ',
  ROUTINE_PLANNER: 'ROUTINE_PLANNER',
  AUDIT: 'AUDIT',
  COMPLETE: 'COMPLETE',
  RELAXATION: 'RELAXATION',
  COMPARISION_REPORT: 'COMPARISION_REPORT',
  COMPARISION_LIST: 'COMPARISION_LIST',
  COACH: 'COACH',
  WORRY_SAFE: 'WORRY_SAFE',
  THOUGHT_DESTROYER: 'THOUGHT_DESTROYER',
  TEAM: 'TEAM',
  GOALS: 'GOALS',
  GP_LETTER: 'GP_LETTER',
  PROGRAM_DIRECTOR: 'PROGRAM_DIRECTOR',
  PROGRAM_DIRECTOR_DAILY: 'PROGRAM_DIRECTOR_DAILY',
  COVER: 'COVER',
  QUIZ_RESULT: 'QUIZ_RESULTS',
} as const;
export type ProgramContentTypes = (typeof ProgramContentTypes)[keyof typeof ProgramContentTypes];

/** How a program is navigated. */
export const ProgramNavigationTypes = { MENU: 'MENU', PROGRESS: 'PROGRESS' } as const;
export type ProgramNavigationTypes = (typeof ProgramNavigationTypes)[keyof typeof ProgramNavigationTypes];

/** How the landing page of a program shows it. */
export const ProgramViewTypes = { RISK: 1, LINEAR: 2, OPEN: 3 } as const;
export type ProgramViewTypes = (typeof ProgramViewTypes)[keyof typeof ProgramViewTypes];

/** Program goals that a check-in can complete by itself. */
export const ProgramGoalIds = {
  SLEEP_EFF: 3,
  SLEEP_7_9: 5,
  WAKE_UP_SAME: 7,
  ROUTINE: 9,
  NO_SCREENS: 11,
  NOT_CONSUME: 13,
} as const;
export type ProgramGoalIds = (typeof ProgramGoalIds)[keyof typeof ProgramGoalIds];

/** What a check-in measures and its report charts. */
export const CheckinMetrics = {
  MOOD: 'MOOD',
  ENERGY: 'ENERGY',
  FOCUS: 'FOCUS',
  SLEEP_QUALITY: 'SLEEP_QUALITY',
  GOAL: 'GOAL',
  WEARABLE: 'WEARABLE',
  SLEEP: 'SLEEP',
} as const;
export type CheckinMetrics = (typeof CheckinMetrics)[keyof typeof CheckinMetrics];

/** Where a quiz step takes its answer from. */
export const QuizDataProviders = { NONE: 0, UR: 1, BED_TIME_AIM: 100, WIND_DOWN_TIME_AIM: 101 } as const;
export type QuizDataProviders = (typeof QuizDataProviders)[keyof typeof QuizDataProviders];

/** When a person wants to be reminded of a goal. */
export const GoalReminderTimes = { MORNING: 1, AFTERNOON: 2, EVENING: 3 } as const;
export type GoalReminderTimes = (typeof GoalReminderTimes)[keyof typeof GoalReminderTimes];

/** How a coach's content is presented. */
export const CoachDisplayModes = { TEXT: 0, AUDIO: 1, TEXT_AUDIO: 2 } as const;
export type CoachDisplayModes = (typeof CoachDisplayModes)[keyof typeof CoachDisplayModes];

/** The animations that a thought can go by. */
export const ThoughtDestroyerModes = { RELEASE: 1, DESTROY: 2, PLAY: 3, VAPORISE: 4, KICKAWAY: 5 } as const;
export type ThoughtDestroyerModes = (typeof ThoughtDestroyerModes)[keyof typeof ThoughtDestroyerModes];

/** Running number of the letters in the thought animations; each letter takes the present one and adds 1. */
export const CharacterIdCounter = { ID: 1 };

/** Category labels of the suggested next steps. */
export const ContentCategories = {
  HIGH_RISK: 'High risk',
  COURSES: 'Courses',
  LIBRARY: 'Library',
  TOOLS: 'Tools',
} as const;
export type ContentCategories = (typeof ContentCategories)[keyof typeof ContentCategories];

/** Kinds of learning items. */
export const LearningItemTypes = { TIP: 'TIP', MODULE: 'MODULE' } as const;
export type LearningItemTypes = (typeof LearningItemTypes)[keyof typeof LearningItemTypes];

/** Media of a content item. */
export const MediaTypes = {
  NOT_SET: 0,
  ICON: 1,
  IMAGE: 2,
  IMAGE_COVER: 3,
  VIDEO: 4,
  AUDIO: 5,
  IMAGE_COVER_FULL: 6,
} as const;
export type MediaTypes = (typeof MediaTypes)[keyof typeof MediaTypes];

/** How a question of a conversation, questionnaire or quiz is answered. */
export const ChatInputTypes = {
  TEXT: 'TEXT',
  PASSWORD: 'PASSWORD',
  EMAIL: 'EMAIL',
  PHONE_NUMBER: 'PHONE_NUMBER',
  BUTTONS: 'BUTTONS',
  MULTI_BUTTONS: 'MULTI_BUTTONS',
  OPTIONS: 'OPTIONS',
  TIME_PICKER: 'TIME_PICKER',
  TIME_DURATION: 'TIME_DURATION',
  VISUAL_OPTIONS: 'VISUAL_OPTIONS',
  TEXTAREA: 'TEXTAREA',
  NUMBER: 'NUMBER',
  SLIDER: 'SLIDER',
  COVER: 'COVER',
  READONLY: 'READONLY',
  DOB: 'DOB',
  AGE: 'AGE',
  TICK: 'TICKCROSS',
} as const;
export type ChatInputTypes = (typeof ChatInputTypes)[keyof typeof ChatInputTypes];

/** What is attached to a message of a conversation. */
export const ChatMediaTypes = {
  IMAGE: 'IMAGE',
  PDF: 'PDF',
  VIDEO: 'VIDEO',
  ANIMATION: 'ANIMATION',
  INFO_CARD: 'INFO_CARD',
  LOADER: 'LOADER',
  LIST: 'LIST',
  PROGRESS: 'PROGRESS',
  RADIAL: 'RADIAL',
} as const;
export type ChatMediaTypes = (typeof ChatMediaTypes)[keyof typeof ChatMediaTypes];

/** How a picture in a conversation is shown. */
export const ImageDisplayModes = { STANDALONE: 'STANDALONE', COVER: 'COVER', FOCUS: 'FOCUS' } as const;
export type ImageDisplayModes = (typeof ImageDisplayModes)[keyof typeof ImageDisplayModes];

/** Kinds of links in a message. */
export const ChatLinkTypes = { EMAIL: 'EMAIL', URL: 'URL', PHONE: 'PHONE' } as const;
export type ChatLinkTypes = (typeof ChatLinkTypes)[keyof typeof ChatLinkTypes];

/** Levels of a person's points: `Level` of a `User`. */
export const StatusLevels = {
  BRONZE: 1,
  SILVER: 2,
  GOLD: 3,
  PLATNIUM: 4,
  DIAMOND: 5,
  GRAND_MASTER: 6,
  GURU: 7,
} as const;
export type StatusLevels = (typeof StatusLevels)[keyof typeof StatusLevels];

/** The tabs of the bottom navigation; a tab, its route and its icon share one name. */
export const NavigationTabs = { HOME: 'home', CHALLENGES: 'challenges', COURSES: 'courses', YOU: 'you' } as const;
export type NavigationTabs = (typeof NavigationTabs)[keyof typeof NavigationTabs];

/** The app's tools and their overlays. */
export const AppTools = {
  WINDDOWN: 'wind-down',
  SOUNDS: 'soothing-sounds',
  SOUNDS_BABY: 'sounds',
  MEDITATIONS: 'meditations',
  GUIDE: 'guide',
  TRACK: 'track',
  TOOLS: 'tools',
  ROUTINE_PLANNER: 'routine-planner',
  HELP: 'help',
  TRACK_FEED: 'track-feed',
  TRACK_SLEEP: 'track-sleep',
  TRACK_NAPPY: 'track-nappy',
  TRACK_GROWTH: 'track-growth',
  TRACK_MILESTONE: 'track-milestone',
  TRACK_VACCINATIONS: 'track-vaccinations',
  MANAGE_BABIES: 'manage-babies',
  CUES: 'cues',
  GP_LETTER_POLL: 'gp-letter-poll',
} as const;
export type AppTools = (typeof AppTools)[keyof typeof AppTools];

/** What the server's look at an e-mail address may end in, beside a found account. */
export const PreflightCodes = {
  /** The person has an account, but not with this organisation. */
  OTHER_ORGANISATION: 4,
  /** The address belongs to several organisations, which the reply lists. */
  SEVERAL: 13,
  /** Nobody has an account with this address. */
  UNKNOWN_PERSON: 15,
} as const;

/** Failures of a check-in, or of the log of a day, that the app tells apart. */
export const CheckinCodes = {
  /** Says nothing to the person. */
  SILENT: 4,
  /** The night is known already, so the person goes on. */
  ALREADY_TOLD: 14,
} as const;
