import { inject, Injectable } from '@angular/core';
import { LocalNotificationIds } from '../core/constants/notification-ids';
import { StorageKeys } from '../core/constants/storage-keys';
import { ContextService } from '../core/services/context.service';
import { LocalStorageService } from '../core/services/local-storage.service';
import { ActionReminder, NotificationsLocalService } from '../core/services/notifications-local.service';
import { HomeAction } from '../director/actions/home-action';
import { HomeScreen } from './models/home-screen';

const { ACTION_PROMPT, ACTION_PROMPT_MAX } = LocalNotificationIds;

/** An action to remind of, as it is kept: `nid` is the id of its reminder, `id` that of the action. */
export interface StoredActionReminder extends ActionReminder {
  id: number;
  url: string;
}

/**
 * Reminds the person of one open action a day. The list of reminders is made once, from the first home screen, and
 * gets shorter as actions are completed. A tap on a reminder finds its entry in the list by `nid`.
 */
@Injectable({ providedIn: 'root' })
export class ActionRemindersService {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  /** Brings the reminders in line with what the home screen says. */
  update(home: HomeScreen): void {
    if (this.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_ENABLED, 'YES') !== 'YES') return;
    const list = this.read();
    if (!list) return this.schedule(toReminders(home.Actions));

    const completed = new Set(home.ActionsComplete.map((action) => action.ActionId));
    const done = list.filter((reminder) => completed.has(reminder.id));
    if (!done.length) return;
    for (const reminder of done) this.NotificationsLocalService.clearNotification(reminder.nid);
    this.schedule(list.filter((reminder) => !completed.has(reminder.id)));
  }

  /** The stored list, or null when there is none yet or it can't be read. */
  private read(): StoredActionReminder[] | null {
    try {
      const list = JSON.parse(this.LocalStorageService.getStorageByKey(this.key, 'null'));
      return Array.isArray(list) ? list : null;
    } catch {
      return null;
    }
  }

  private schedule(list: StoredActionReminder[]): void {
    this.LocalStorageService.setStorageByKey(this.key, JSON.stringify(list));
    const time = this.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_TIME, '9:00');
    this.NotificationsLocalService.setActionList(time, list);
  }

  private get key(): string {
    return `${StorageKeys.ACTION_LIST}_${this.ContextService.user?.UID}`;
  }
}

/** As many reminders as there are ids for them. */
function toReminders(actions: HomeAction[]): StoredActionReminder[] {
  return actions.slice(0, ACTION_PROMPT_MAX - ACTION_PROMPT + 1).map((action, index) => ({
    nid: ACTION_PROMPT + index,
    id: action.ActionId,
    url: action.ActionURL,
    title: action.Title,
  }));
}
