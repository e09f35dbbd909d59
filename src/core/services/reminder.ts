/** The action ids of the buttons below a reminder. The root component listens to "actionclick", "yes" and "no". */
type ReminderAction = 'yes' | 'no' | 'start' | 'view' | 'actionclick';

/** When a reminder fires: once at an instant, or every day at a time of day, from an instant on. */
export type ReminderTrigger = { at: Date } | DailyTrigger;

interface DailyTrigger {
  every: { hour: number; minute: number; second: number };
  after?: number;
}

/** A button below a reminder. */
interface ReminderButton {
  id: ReminderAction;
  title: string;
  launch: true;
}

/** One notification, with the names that the shell's plugin has for its settings. */
export interface Reminder {
  id: number | string;
  title: string;
  text?: string;
  trigger: ReminderTrigger;
  actions: ReminderButton[];
  silent: boolean;
  /** "default", or "" for none: no value would be the default again. */
  sound: 'default' | '';
  launch?: boolean;
  badgeNumber?: number;
  data?: unknown;
  /** Otherwise a phone that lies still shows it whenever somebody takes it up. */
  androidAllowWhileIdle: boolean;
  androidLargeIcon?: string;
  /** On Android a channel decides on sound and vibration for all that it shows, once and for all. */
  androidChannelId?: string;
  androidChannelName?: string;
  androidChannelEnableVibration?: boolean;
}

/** A notification as the plugin takes it: its buttons are a group. */
export type PluginReminder = Omit<Partial<Reminder>, 'actions'> & { id: number | string; actions?: string };

/** A notification that the plugin reports back; its data may have become JSON. */
export type ScheduledReminder = Omit<PluginReminder, 'id' | 'trigger'> & {
  id: number;
  trigger?: { at?: number | string | Date } & Partial<DailyTrigger>;
};

/** The shell's plugin for notifications that the phone itself shows. */
export interface ReminderPlugin {
  /** Keeps buttons as a group, which notifications then name. */
  addActions(group: string, actions: ReminderButton[]): void;
  schedule(reminder: PluginReminder, done?: undefined, scope?: undefined, how?: { skipPermission: boolean }): void;
  cancel(id: number): void;
  cancelAll(): void;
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
  return {
    id,
    title,
    trigger,
    actions,
    silent: false,
    sound: 'default',
    androidAllowWhileIdle: true,
    ...more,
  };
}

/** Every day at the time. */
export function daily(hour: number, minute: number): ReminderTrigger {
  return { every: { hour, minute, second: SECOND } };
}

/** The next time that the clock shows the time, and never again. */
export function nextTime(hour: number, minute: number): { at: Date } {
  const now = new Date();
  const today = dayAt(now, hour, minute);
  return { at: today < now ? dayAt(now, hour, minute, 1) : today };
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

/** The instant at which the clock here shows what it shows at another one in that time zone. */
export function sameTimeHere(instant: number | string | Date, timeZone: string): Date {
  // Swedes write "2024-03-15 21:30:00".
  return new Date(new Date(instant).toLocaleString('sv', { timeZone }).replace(' ', 'T'));
}
