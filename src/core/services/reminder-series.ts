import { LocalNotificationIds, OnboardingReminderSteps } from '../constants/notification-ids';
import { AppNotification } from '../models/app-notification';

/** The notifications of the baby program; `Value` is the day, counted from today. */
export function babyProgram(parent: string, child: string): AppNotification[] {
  const rows: [day: number, title: string, message: string, button: string, asset: string][] = [
    [0, 'Day 1 of 7', `Hi ${parent}, check out our tracking tool under the + button`, 'Checkin', 'program-day-1'],
    [1, 'Day 2 of 7', `Hi ${parent}, how was your and ${child}'s night? We'd love to know`, 'Checkin', 'program-day-2'],
    [2, 'Day 3 of 7', `How was ${child}'s night? Have you tried our white noise player?`, 'Checkin', 'program-day-3'],
    [3, 'Day 4 of 7', "Day 4 of 7 today! Great job! How did you go last night? We're here to help", 'Checkin', 'program-day-4'],
    [4, 'Day 5 of 7', `How was ${child}'s night? Have you tried our bedtime routine?`, 'Checkin', 'program-day-5'],
    [5, 'Day 6 of 7', `Day 6 of 7! How are you doing ${parent}? We're here to help`, 'Checkin', 'program-day-6'],
    [6, 'Day 7 of 7', `Day 7 of 7! How are you and ${child} doing? We'd love to know`, 'Checkin', 'program-day-7'],
    [7, 'Program complete!', `Hi ${parent}, we'd love to hear how ${child} is sleeping?`, 'Complete', 'program-complete'],
    [9, 'Program complete!', `Hi ${parent}, how is ${child} sleeping? We'd love to know`, 'Complete', 'program-complete'],
    [12, 'Program complete!', `We hope you and ${child} are doing great, we'd love to hear from you`, 'Complete', 'program-complete'],
  ];
  return rows.map(([Value, Title, Message, ButtonLabel, Asset]) => {
    const NSID = LocalNotificationIds.BABY_PROGRAM + Value + 1;
    return Object.assign(new AppNotification(), { NSID, ID: String(NSID), Value, Title, Message, ButtonLabel, Asset });
  });
}

/** What the reminders say, one after another, to a person who stopped at a step. */
export function onboardingTitles(name: string, step: OnboardingReminderSteps): string[] {
  switch (step) {
    case OnboardingReminderSteps.CREATE_ACCOUNT:
      return [`${name}, did you still want to create an account?`];
    case OnboardingReminderSteps.QUESTIONNAIRE:
      return [`${name}, the sleep test still needs to be finished.`, `${name}, the sleep test is incomplete.`];
    case OnboardingReminderSteps.VERIFY:
      return [`${name}, you need to confirm your results.`, `${name}, you still haven't confirmed your results.`];
    case OnboardingReminderSteps.NEXT_STEPS:
      return Array(3).fill(`${name}, you have next steps waiting for you.`);
  }
}
