import { today } from '../days.ts';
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

/** Has whatever comes after today handed over once more, since the person may have another device now. */
export function resendNotifications(store: Store, uid: number): void {
  for (const [id, planned] of store.all(uid, 'notification')) {
    if (planned.at.slice(0, 10) > today()) planNotification(store, uid, Number(id), planned);
  }
}

/** What the device has not reported yet, as the app reads it. */
export function dueNotifications(store: Store, { uid, cid }: Account): Record<string, unknown>[] {
  return [...store.all(uid, 'notification')]
    .filter(([, { status }]) => status === 0)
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
