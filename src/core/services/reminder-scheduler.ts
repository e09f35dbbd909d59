import { inject, Injectable } from '@angular/core';
import { ApiService } from '../api/api.service';
import { StorageKeys } from '../constants/storage-keys';
import { plugin } from '../plugin';
import { LocalStorageService } from './local-storage.service';
import { PluginReminder, Reminder, ReminderPlugin, ReminderTrigger, sameTimeHere, ScheduledReminder } from './reminder';

/** How many ids a set of notifications takes up, from its base on. */
export const SET_SIZE = 100;

/** How long ago something may be that has just happened, in milliseconds. */
const MOMENT = 1000;

/** What the phone's own scheduler can do; without its plugin nothing is scheduled or cancelled. */
@Injectable()
export abstract class ReminderScheduler extends ApiService {
  private readonly LocalStorageService = inject(LocalStorageService);

  /** What is to be scheduled as soon as the person has allowed notifications, by id. */
  private readonly waiting = new Map<number, PluginReminder>();
  private asking = false;
  /** When each reminder was given its time last, by id. One that is taken along on a journey stays as old as it was. */
  private readonly times = new Map<number, number>();

  isEnabled(): boolean {
    return !!this.getPluggin();
  }

  /** The shell's plugin, to listen to its events. It tells them from outside Angular's zone. */
  getPluggin(): ReminderPlugin | undefined {
    return plugin('cordova.plugins.notification.local');
  }

  /**
   * Asks the person to allow notifications, and hands over the waiting ones. A phone refuses whoever asks again while
   * the person is still thinking, so everybody waits for the one answer.
   */
  requestPermission(): void {
    const plugin = this.getPluggin();
    if (!plugin || this.asking) return;
    this.asking = true;
    plugin.requestPermission((granted) => {
      this.asking = false;
      const reminders = granted ? [...this.waiting.values()] : [];
      this.waiting.clear();
      for (const reminder of reminders) plugin.schedule(reminder, undefined, undefined, { skipPermission: true });
    });
  }

  /** The notification that started the app, if one did. */
  launchDetails(): { id: number } | null {
    return this.getPluggin()?.launchDetails ?? null;
  }

  /** Asks for the events that came while the app was starting. */
  fireQueuedEvents(): void {
    this.getPluggin()?.fireQueuedEvents?.();
  }

  clearNotification(id?: number | string | null): void {
    if (id === undefined || id === null || id === '' || Number.isNaN(Number(id))) return;
    this.waiting.delete(Number(id));
    this.getPluggin()?.cancel(Number(id));
  }

  /**
   * Cancels the notifications of the person before. Those of the new one stay: the reply that signs them in may have
   * brought some, and more may be scheduled before the phone has listed the old ones.
   */
  clearPrevious(): void {
    const since = Date.now() - MOMENT;
    this.getPluggin()?.getScheduled((all) => {
      const ids = [...all.map(({ id }) => Number(id)), ...this.waiting.keys()];
      for (const id of ids) if ((this.times.get(id) ?? 0) < since) this.clearNotification(id);
    });
  }

  /** Cancels whatever is scheduled, and takes back what the phone shows already. */
  clearAll(): void {
    this.waiting.clear();
    this.getPluggin()?.cancelAll();
  }

  /** Cancels every notification of the set that begins at the base. */
  removeNotificationSet(base: number): void {
    this.withScheduled(base, SET_SIZE, (found) => found.forEach(({ id }) => this.clearNotification(id)));
  }

  /** Where the person has travelled, everything comes at the same time of day as before. */
  followTimeZone(): void {
    // Only that is known at once; the zone's name takes a moment when it is asked for first.
    const offset = String(new Date().getTimezoneOffset());
    const [offsetBefore, zoneBefore] = this.LocalStorageService.getStorageByKey(StorageKeys.TIME_ZONE, '').split(' ');
    if (offset === offsetBefore) return;
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    this.LocalStorageService.setStorageByKey(StorageKeys.TIME_ZONE, `${offset} ${timeZone}`);
    if (!zoneBefore || timeZone === zoneBefore) return;
    const now = Date.now();
    this.withScheduled(0, Infinity, (found) => {
      for (const reminder of found.filter(({ id }) => (this.times.get(Number(id)) ?? 0) < now)) {
        const { at, every, after } = reminder.trigger ?? {};
        if (every) this.move(reminder, { every, after: after && sameTimeHere(after, zoneBefore).getTime() });
        else if (at !== undefined) this.move(reminder, { at: sameTimeHere(at, zoneBefore) });
      }
    });
  }

  /** Schedules a reminder in place of the one with its id, if the person allows it. */
  protected schedule({ actions, ...reminder }: Reminder): void {
    const group = actions.map(({ id, title }) => `${id}=${title}`).join();
    if (group) this.getPluggin()?.addActions(group, actions);
    this.handOver(group ? { ...reminder, actions: group } : reminder);
    this.times.set(Number(reminder.id), Date.now());
  }

  /** Gives a scheduled reminder another time. */
  protected reschedule(reminder: ScheduledReminder, trigger: ReminderTrigger): void {
    this.move(reminder, trigger);
    this.times.set(Number(reminder.id), Date.now());
  }

  /** Hands over the scheduled reminders with an id from `first` on, as soon as the plugin has listed them. */
  protected withScheduled(first: number, count: number, work: (found: ScheduledReminder[]) => void): void {
    this.getPluggin()?.getScheduled((all) =>
      work(all.filter(({ id }) => Number(id) >= first && Number(id) < first + count)),
    );
  }

  /** The plugin's own `update` leaves the alarm where it was. */
  private move(reminder: ScheduledReminder, trigger: ReminderTrigger): void {
    const { data } = reminder;
    this.handOver({ ...reminder, trigger, data: typeof data === 'string' ? JSON.parse(data) : data });
  }

  private handOver(reminder: PluginReminder): void {
    this.followTimeZone();
    this.waiting.set(Number(reminder.id), reminder);
    this.requestPermission();
  }
}
