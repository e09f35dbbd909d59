import { inject, Injectable } from '@angular/core';
import { StorageKeys } from '../constants/storage-keys';
import { settings } from '../settings';
import { LocalStorageService } from './local-storage.service';
import { NotificationsLocalService } from './notifications-local.service';

/** Somebody who uses this device. */
interface Owner {
  /** 0 before they have an account. */
  uid: number;
  name: string;
}

/** What one person chose or left unfinished, under keys without the person's id. */
const PERSONAL_KEYS = [
  StorageKeys.RESUME_DATA,
  StorageKeys.ONBOARDING_ANSWERS,
  StorageKeys.UNSENT_ANSWERS,
  StorageKeys.CLOSURE_ASKED,
  StorageKeys.MANAGE_WEARABLES,
  StorageKeys.NOTIFICATION_ENABLED,
  StorageKeys.NOTIFICATION_TIME,
  StorageKeys.CHALLENGE_OPT_OUT,
];

/** What the device keeps of itself, whoever uses it. */
const DEVICE_KEYS: string[] = [
  StorageKeys.REGION_ID,
  StorageKeys.UUID,
  StorageKeys.FIRST_TIME,
  StorageKeys.FIRST_RUN,
  StorageKeys.UNIQUE_USER,
  StorageKeys.LANGUAGE_SET,
];
const OTHER_KEYS = Object.values(StorageKeys).filter((key) => !DEVICE_KEYS.includes(key));

/**
 * Knows whose reminders, unfinished answers and choices this device holds. What somebody leaves behind at sign-out waits
 * for them; as soon as somebody else signs in or begins, it goes.
 */
@Injectable({ providedIn: 'root' })
export class DeviceOwnerService {
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  /**
   * Whoever has begun here is signing in to an account of their own, which may know them by another name. The page on
   * which they do so says it, and takes it back when it is left.
   */
  isVisitorSigningIn = false;

  /** Somebody has signed in, or told their name to begin. */
  setOwner(uid: number, name: string): void {
    const before = this.read();
    if (before && !this.isVisitorSigningIn && !isSame(before, { uid, name })) this.forget(before);
    this.LocalStorageService.setStorageByKey(StorageKeys.DEVICE_OWNER, JSON.stringify({ uid, name }));
  }

  /** Whether what lies here is that person's; without an account they are 0. */
  isOwner(uid: number): boolean {
    return (this.read()?.uid ?? 0) === uid;
  }

  /** Leaves nothing of anybody here: no reminder, and nothing stored but what is the device's own. */
  forgetEverybody(): void {
    this.NotificationsLocalService.clearAll();
    this.LocalStorageService.removeAllCookies(settings.webDomain);
    for (const key of this.LocalStorageService.getKeys()) {
      if (OTHER_KEYS.some((name) => key === name || key.startsWith(`${name}_`))) this.LocalStorageService.removeStorageByKey(key);
    }
  }

  private forget({ uid }: Owner): void {
    this.NotificationsLocalService.clearPrevious();
    for (const key of [...PERSONAL_KEYS, `${StorageKeys.ACTION_LIST}_${uid}`]) {
      this.LocalStorageService.removeStorageByKey(key);
    }
  }

  private read(): Owner | null {
    return this.LocalStorageService.getRecordByKey(StorageKeys.DEVICE_OWNER);
  }
}

/** Two accounts differ by their ids. Somebody who makes an account, or signs in to it, is known by their name. */
function isSame(one: Owner, other: Owner): boolean {
  return one.uid && other.uid ? one.uid === other.uid : one.name === other.name;
}
