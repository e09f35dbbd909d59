/**
 * The ids under which the phone shows reminders. A set is the block of 100 ids that begins at a base, such as
 * `SLEEP_RESET_CONTENT`. Where a tap leads is said in `app/notification-routes.ts`, or else to the first screen.
 */
export const LocalNotificationIds = {
  SLEEP_RESET: 1,
  INSOMNIA: 2,
  LIBRARY: 3,
  SLEEP_APNOEA: 4,
  QUESTIONNAIRE: 5,
  ACTIONS: 6,
  TOOLS: 7,
  ROUTINE_PLANNER: 10,
  WORRY_SAFE: 11,
  PROGRAM_INCOMPLETE: 12,
  SLEEP_TRACKING: 15,
  NEW_PROGRAM: 16,
  COACHING_SESSION: 18,
  COACHING_SESSION_REMINDER: 19,
  ONBOARD_MIN: 20,
  ONBOARD_MAX: 29,
  LOG_GOAL: 30,
  REASSESSMENT: 31,
  SLEEP_RESET_CONTENT: 100,
  SLEEP_ROUTINE: 200,
  BABY_PROGRAM: 300,
  BABY_PROGRAM_MAX: 320,
  SLEEP_CHECKIN: 500,
  SLEEP_WINDDOWN: 501,
  INCOMPLETE_ASSESSMENT: 502,
  INCOMPLETE_REPORT: 503,
  INCOMPLETE_GOAL: 504,
  ASSESSMENT_REMINDER: 505,
  ACTION_PROMPT: 600,
  ACTION_PROMPT_MAX: 699,
  CHALLENGE_START: 1000,
} as const;

/** How a person chose to be reminded; the phone itself reminds only for `PUSH` and `BOTH`. */
export const NotificationChannels = { PUSH: 1, EMAIL: 2, BOTH: 3, NONE: 4 } as const;
export type NotificationChannels = (typeof NotificationChannels)[keyof typeof NotificationChannels];

/** What became of a notification that the server sent; the phone reports only `TRIGGERED` and `IGNORE`. */
export const NotificationDeliveryStates = { SCHEDULED: 0, QUEUED: 1, TRIGGERED: 2, ACTIONED: 3, IGNORE: 4 } as const;
export type NotificationDeliveryStates = (typeof NotificationDeliveryStates)[keyof typeof NotificationDeliveryStates];

/** The version of the notifications that the phone reports on. */
export const NotificationVersions = { NOT_SPECIFIED: 0, VERSION1: 1 } as const;
export type NotificationVersions = (typeof NotificationVersions)[keyof typeof NotificationVersions];

/** The step that an onboarding reminder asks to go on with. */
export const OnboardingReminderSteps = { CREATE_ACCOUNT: 1, QUESTIONNAIRE: 2, VERIFY: 3, NEXT_STEPS: 4 } as const;
export type OnboardingReminderSteps = (typeof OnboardingReminderSteps)[keyof typeof OnboardingReminderSteps];
