import type { Account, Store } from './store.ts';

/** A reminder that the server has a device show at a time of its own. */
export interface ServerNotification {
  message: string;
  button: string;
  /** The route that a tap opens. */
  route: string;
  /** Local time, "YYYY-MM-DD HH:MM". */
  at: string;
  /** 0 until the device has said what became of it. */
  status: number;
}

/** Plans a notification; the next context reply hands it to the device. The same id replaces it. */
export function planNotification(
  store: Store,
  uid: number,
  id: number,
  notification: Omit<ServerNotification, 'status'>,
): void {
  store.put(uid, 'notification', id, { ...notification, status: 0 });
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
