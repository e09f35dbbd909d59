import { inject, Injectable } from '@angular/core';
import { LocalNotificationIds } from '../../core/constants/notification-ids';
import { StorageKeys } from '../../core/constants/storage-keys';
import { ContextService } from '../../core/services/context.service';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { ActionReminder, NotificationsLocalService } from '../../core/services/notifications-local.service';
import { HomeAction } from './home-action';

const { ACTION_PROMPT, ACTION_PROMPT_MAX } = LocalNotificationIds;

/** An action to remind of, as it is kept: `nid` is the id of its reminder, `id` that of the action. */
export interface StoredActionReminder extends ActionReminder {
  id: number;
  url: string;
}

/**
 * Reminds the person of one open action a day. The list of reminders is made once, from the first home screen, and
 * gets shorter as actions are completed or dismissed. A tap on a reminder finds its entry in the list by `nid`.
 */
@Injectable({ providedIn: 'root' })
export class ActionRemindersService {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  /** Brings the reminders in line with what the home screen says. */
  update({ Actions, ActionsComplete }: { Actions: HomeAction[]; ActionsComplete: HomeAction[] }): void {
    if (!this.isEnabled()) return;
    if (this.read()) this.remove(ActionsComplete.map(({ ActionId }) => ActionId));
    else this.schedule(toReminders(Actions));
  }

  /** Takes actions out of the list that need no reminder any more; the others move up. */
  remove(actions: number[]): void {
    const list = this.read() ?? [];
    const needless = list.filter(({ id }) => actions.includes(id));
    if (!needless.length || !this.isEnabled()) return;
    for (const { nid } of needless) this.NotificationsLocalService.clearNotification(nid);
    this.schedule(list.filter((reminder) => !needless.includes(reminder)));
  }

  private isEnabled(): boolean {
    return this.LocalStorageService.getStorageByKey(StorageKeys.NOTIFICATION_ENABLED, 'YES') === 'YES';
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

/** As many reminders as there are ids for them. An action without a number is never done, so its reminder would never end. */
function toReminders(actions: HomeAction[]): StoredActionReminder[] {
  const numbered = actions.filter(({ ActionId }) => ActionId !== 0);
  return numbered.slice(0, ACTION_PROMPT_MAX - ACTION_PROMPT + 1).map((action, index) => ({
    nid: ACTION_PROMPT + index,
    id: action.ActionId,
    url: action.ActionURL,
    title: action.Title,
  }));
}
