import { keepText } from '../core/keep-text';
import { toList } from '../core/models/record';
import { notice } from './notice';

/** A notification as the plugin takes it. */
interface Reminder {
  id: number;
  title?: string;
  text?: string;
  trigger?: Trigger;
  /** The group of its buttons. */
  actions?: string;
  data?: unknown;
}

interface Trigger {
  at?: number | string | Date;
  every?: { hour?: number; minute?: number; second?: number };
  /** A daily one begins after this instant. */
  after?: number;
}

interface Button {
  id: string;
  title: string;
}

/** A scheduled notification, and when it fires next. */
interface Scheduled extends Reminder {
  due: number;
}

type Heard = (reminder: Partial<Reminder>, event: { event: string }) => void;

const STORE = 'velnora-shell-reminders';
const BUTTONS = 'velnora-shell-buttons';
const LAUNCH = 'velnora-shell-launch';

/** Timers reach no further than some 24 days; the clock is looked at again before. */
const LONGEST_WAIT = 12 * 60 * 60 * 1000;

/** How long a card stays. */
const READING_TIME = 20_000;

/** The plugin for reminders. They are kept in local storage and fire for as long as the page is open. */
export function createReminders() {
  const listeners = new Map<string, Heard[]>();
  const cards = new Map<number, () => void>();
  let timer = 0;

  const read = () => toList<Scheduled>(stored(STORE, [])).filter((reminder) => Number.isFinite(reminder?.due));
  const buttons = (): Record<string, Button[]> => stored(BUTTONS, {});

  const write = (reminders: Scheduled[]) => {
    keepText(STORE, JSON.stringify(reminders));
    wait();
  };

  /** Waits for the next reminder that is due, and lets it fire. */
  const wait = () => {
    window.clearTimeout(timer);
    const due = Math.min(...read().map((reminder) => reminder.due));
    if (due === Infinity) return;
    timer = window.setTimeout(fireDue, Math.min(Math.max(due - Date.now(), 0), LONGEST_WAIT));
  };

  const fireDue = () => {
    const now = Date.now();
    const all = read();
    const due = all.filter((reminder) => reminder.due <= now).sort((a, b) => a.due - b.due);
    const kept = all.filter((reminder) => reminder.due > now || reminder.trigger?.every);
    write(kept.map((reminder) => ({ ...reminder, due: nextDue(reminder.trigger, now) })));
    due.filter((reminder) => !isOutdated(reminder, due)).forEach((reminder) => show(reminder));
  };

  const removeCards = () => {
    for (const remove of cards.values()) remove();
  };

  const show = (reminder: Reminder) => {
    // Whoever follows one reminder finds no older ones over the page that it opens.
    const press = (event: string) => () => {
      removeCards();
      tell(event, reminder);
    };
    cards.get(reminder.id)?.();
    const remove = notice({
      title: reminder.title ?? '',
      text: reminder.text,
      tap: press('click'),
      buttons: (buttons()[reminder.actions ?? ''] ?? []).map(({ id, title }) => ({ title, press: press(id) })),
    });
    cards.set(reminder.id, remove);
    onceSeen(remove);
    showOutside(reminder, () => {
      remove();
      tell('click', reminder);
    });
    tell('trigger', reminder);
  };

  const tell = (event: string, reminder: Partial<Reminder>) => {
    for (const heard of listeners.get(event) ?? []) heard(reminder, { event });
  };

  document.addEventListener('deviceready', wait, { once: true });

  return {
    /** The notification that started the app; it can be set for the next start in local storage. */
    launchDetails: takeLaunch(),

    schedule(given: Reminder | Reminder[]): void {
      const now = Date.now();
      const added = [given].flat().map((reminder) => ({
        ...reminder,
        id: Number(reminder.id),
        due: nextDue(reminder.trigger, now),
      }));
      const ids = added.map(({ id }) => id);
      write([...read().filter(({ id }) => !ids.includes(id)), ...added]);
    },

    addActions(group: string, actions: Button[]): void {
      keepText(BUTTONS, JSON.stringify({ ...buttons(), [group]: actions }));
    },

    cancel(given: number | number[]): void {
      const ids = [given].flat().map(Number);
      write(read().filter(({ id }) => !ids.includes(id)));
      for (const id of ids) cards.get(id)?.();
    },

    cancelAll(): void {
      write([]);
      removeCards();
    },

    /** Lists what is scheduled, each with `due`, the instant at which it fires next. */
    getScheduled(found: (reminders: Scheduled[]) => void): void {
      const reminders = read();
      queueMicrotask(() => found(reminders));
    },

    requestPermission(answered?: (granted: boolean) => void): void {
      // A card on the page needs no permission; the browser's answer, which it gives after a tap only, adds to it.
      if ('Notification' in window && navigator.userActivation?.isActive) void Notification.requestPermission();
      answered?.(true);
    },

    on(event: string, heard: Heard): void {
      listeners.set(event, [...(listeners.get(event) ?? []), heard]);
    },

    un(event: string, heard: Heard): void {
      listeners.set(event, (listeners.get(event) ?? []).filter((other) => other !== heard));
    },

    fireQueuedEvents(): void {},

    /** Plays an event, such as a tap ("click") on the reminder with the id, whether it is scheduled or not. */
    fire(event: string, id: number): void {
      const reminder = read().find((scheduled) => scheduled.id === id) ?? { id };
      if (event === 'trigger') show(reminder);
      else tell(event, reminder);
    },
  };
}

function stored<T>(key: string, missing: T): T {
  try {
    return JSON.parse(localStorage.getItem(key) ?? '') ?? missing;
  } catch {
    return missing;
  }
}

/** The instant itself, or the next one at the time of day; at once without either. */
function nextDue(trigger: Trigger | undefined, now: number): number {
  if (trigger?.at !== undefined) return new Date(trigger.at).getTime();
  if (!trigger?.every) return now;
  const { hour = 0, minute = 0, second = 0 } = trigger.every;
  const from = new Date(Math.max(now, trigger.after ?? 0));
  const [today, tomorrow] = [0, 1].map((days) =>
    new Date(from.getFullYear(), from.getMonth(), from.getDate() + days, hour, minute, second).getTime(),
  );
  return today > from.getTime() ? today : tomorrow;
}

/** Runs the work when somebody has had the time to read a card, which nobody does in a window at the back. */
function onceSeen(work: () => void): void {
  if (document.hidden) document.addEventListener('visibilitychange', () => onceSeen(work), { once: true });
  else window.setTimeout(work, READING_TIME);
}

/** Whether another one of its kind came on a later day: after some days away, the last day's say enough. */
function isOutdated({ actions, due }: Scheduled, all: Scheduled[]): boolean {
  const end = new Date(due).setHours(24, 0, 0, 0);
  return actions !== undefined && all.some((other) => other.actions === actions && other.due >= end);
}

/** Shows the reminder outside the page as well, while the person looks elsewhere and has allowed it. */
function showOutside(reminder: Reminder, tapped: () => void): void {
  if (!document.hidden || !('Notification' in window) || Notification.permission !== 'granted') return;
  try {
    const shown = new Notification(reminder.title ?? '', { body: reminder.text, tag: `velnora-${reminder.id}` });
    shown.onclick = () => {
      window.focus();
      tapped();
    };
  } catch {
    // Phone browsers allow it only to background workers.
  }
}

function takeLaunch(): { id: number } | null {
  const id = localStorage.getItem(LAUNCH);
  localStorage.removeItem(LAUNCH);
  return id ? { id: Number(id) } : null;
}
