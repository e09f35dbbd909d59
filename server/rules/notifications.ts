import { DAY_BEGIN } from '../../src/core/constants/day-begin.ts';
import { dayFromNow } from '../days.ts';
import type { ServerNotification } from '../documents.ts';
import type { Account, Store } from '../store.ts';

/** Plans a notification; the next context reply hands it to the device. The same id replaces it. */
export function planNotification(
  store: Store,
  uid: number,
  id: number,
  notification: Omit<ServerNotification, 'status'>,
): void {
  store.put(uid, 'notification', id, { ...notification, status: 0 });
}

/** What no device has reported yet, as the app reads it. */
export function dueNotifications(store: Store, account: Account): Record<string, unknown>[] {
  return notificationsOf(store, account, ({ status }) => status === 0);
}

/** Whatever comes after today: another device may have reported it, but not the one that the person signs in on. */
export function laterNotifications(store: Store, account: Account): Record<string, unknown>[] {
  const end = `${dayFromNow(1)} 0${DAY_BEGIN}:00`;
  return notificationsOf(store, account, ({ at }) => at >= end);
}

function notificationsOf(
  store: Store,
  { uid, cid }: Account,
  isWanted: (notification: ServerNotification) => boolean,
): Record<string, unknown>[] {
  return [...store.all(uid, 'notification')]
    .filter(([, notification]) => isWanted(notification))
    .map(([id, { message, button, route, at, status }]) => ({
      ID: id,
      NSID: Number(id),
      CID: cid,
      Message: message,
      Type: 1,
      ButtonLabel: button,
      Value: route,
      NotificationDateTime: at,
      Status: status,
    }));
}
