/** The action ids of the buttons below a reminder. The root component listens to "actionclick", "yes" and "no". */
export type ReminderAction = 'yes' | 'no' | 'start' | 'view' | 'actionclick';

/** When a reminder fires: once at an instant, or at a time of day, every day or only the next time it comes. */
export type ReminderTrigger =
  | { at: Date }
  | { every: { hour: number; minute: number; second: number }; count?: number };

/** One notification as the shell's plugin takes it. */
export interface Reminder {
  id: number | string;
  title: string;
  text?: string;
  trigger: ReminderTrigger;
  actions: { id: ReminderAction; title: string; launch: true }[];
  silent: boolean;
  foreground: boolean;
  sound: boolean;
  vibrate?: boolean;
  launch?: boolean;
  icon?: string;
  badge?: number;
  data?: Record<string, unknown>;
}

/** A notification that the plugin reports back; its instant comes as a number or a date. */
export interface ScheduledReminder {
  id: number;
  trigger?: { at?: number | string | Date };
}

/** The shell's plugin for notifications that the phone itself shows. */
export interface ReminderPlugin {
  schedule(reminder: Reminder): void;
  cancel(id: number): void;
  update(change: { id: number; trigger: { at: Date } }): void;
  getScheduled(found: (reminders: ScheduledReminder[]) => void): void;
  requestPermission(answered: (granted: boolean) => void): void;
  on(event: string, heard: (reminder: { id: number }) => void): void;
  fireQueuedEvents?(): void;
  /** The notification that started the app. */
  launchDetails?: { id: number } | null;
}

/** Reminders fire one second past the minute. */
const SECOND = 1;

export function reminder(
  id: number | string,
  title: string,
  trigger: ReminderTrigger,
  buttons: Partial<Record<ReminderAction, string>>,
  more: Partial<Reminder> = {},
): Reminder {
  const actions = Object.entries(buttons).map(([action, label]) => ({
    id: action as ReminderAction,
    title: label,
    launch: true as const,
  }));
  return { id, title, trigger, actions, silent: false, foreground: true, sound: true, ...more };
}

/** Every day at the time. */
export function daily(hour: number, minute: number): ReminderTrigger {
  return { every: { hour, minute, second: SECOND } };
}

/** The next time that the clock shows the time, and never again. */
export function nextTime(hour: number, minute: number): ReminderTrigger {
  return { ...daily(hour, minute), count: 1 };
}

/** The time of day on the day that lies the given number of days after the given one. */
export function dayAt(day: Date, hour: number, minute: number, daysLater = 0): Date {
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + daysLater, hour, minute, SECOND);
}

/** A time so and so many minutes after another one. */
export function minutesAfter(time: Date, minutes: number): Date {
  return new Date(time.getTime() + minutes * 60_000);
}

/** The same time of day some days later, also when the clocks change in between. */
export function daysAfter(time: Date, days: number): Date {
  const later = new Date(time);
  later.setDate(later.getDate() + days);
  return later;
}
