/**
 * The keys under which the app keeps values in the page's local storage. A value that belongs to one person stands
 * under the key, "_" and the person's id.
 */
export const StorageKeys = {
  REGION_ID: 'REGION_ID',
  USER_EMAIL: 'USER_EMAIL',
  USER_NAME: 'USER_NAME',
  USER_CID: 'USER_CID',
  SESSION: 'SESSION_TOKEN',
  SCAN_STATUS: 'SCAN_STATUS',
  SCANNED_CODE: 'SCANNED_CODE',
  USER_ID: 'USER_ID',
  UNIQUE_USER: 'UNIQUE_USER',
  FIRST_TIME: 'FIRST_TIME',
  PROGRAM_FIRST_TIME: 'PROGRAM_FIRST_TIME',
  CHALLENGE_OPT_OUT: 'CHALLENGE_OPT_OUT',
  TOOLS_FIRST_TIME: 'TOOLS_FIRST_TIME',
  VIEWED_INVITE_DIALOG: 'VIEWED_INVITE_DIALOG',
  USER_KEY: 'USER_KEY',
  USER_CHRONOTYPE: 'USER_CHRONOTYPE',
  CURRENT_BABY: 'CURRENT_BABY',
  NOTIFICATION_ENABLED: 'NOTIFICATION_ENABLED',
  NOTIFICATION_TIME: 'NOTIFICATION_TIME',
  UUID: 'UUID',
  COOKIES_STATUS: 'COOKIES_STATUS',
  LANGUAGE_SET: 'LANGUAGE_SET',
  BABY_INTRO_TEST: 'BABY_INTRO_TEST',
  BABY_INTRO_TWEAK: 'BABY_INTRO_TWEAK',
  HOME_TEST: 'HOME_TEST',
  BABY_PLANNER_DISCLAIMER: 'BABY_PLANNER_DISCLAIMER',
  TRACKER_INTRO: 'TRACKER_INTRO',
  FEED_SIDE: 'FEED_SIDE',
  ACTION_LIST: 'ACTION_LIST',
  RESUME_DATA: 'RESUME_DATA',
  /** The clock that reminders go by: its minutes behind UTC, and its zone, such as "-660 Australia/Sydney". */
  TIME_ZONE: 'TIME_ZONE',
  /** Whose reminders, answers and choices lie on the device. */
  DEVICE_OWNER: 'DEVICE_OWNER',
  /** The answers of an assessment that is not finished. */
  ONBOARDING_ANSWERS: 'ONBOARDING_ANSWERS',
  /** Answers and changes that the server hasn't got yet. */
  UNSENT_ANSWERS: 'UNSENT_ANSWERS',
  /** The latest day on which the questions of the month's end were asked. */
  CLOSURE_ASKED: 'CLOSURE_ASKED',
  MANAGE_WEARABLES: 'MANAGE_WEARABLES',
  IP_ADDRESS: 'IP_ADDRESS',
  COUNTRY: 'COUNTRY',
  FIRST_RUN: 'FIRST_RUN',
  WSD_PATHWAY: 'WSD_PATHWAY',
  WSD_KEY: 'WSD_KEY',
  WSD_FIRST_NAME: 'WSD_FIRST_NAME',
  WSD_LAST_NAME: 'WSD_LAST_NAME',
  WSD_EMAIL: 'WSD_EMAIL',
  WSD_SIGNED: 'WSD_SIGNED',
} as const;
