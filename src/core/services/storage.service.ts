import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { library, loadLibrary } from '../libraries';
import { whenIdle } from '../when-idle';
import { DeviceService } from './device.service';

/** The name under which localforage knows the store of the phone's SQLite plugin, where a shell brings its driver. */
const SQLITE = 'cordovaSQLiteDriver';

/** A key-value store that is read and written in the background. Wait for `$isInitialized` before using it. */
@Injectable({ providedIn: 'root' })
export class StorageService {
  readonly DeviceService = inject(DeviceService);

  /** True once the store is ready, from then on for every new subscriber too. */
  readonly $isInitialized = new BehaviorSubject(false);

  /** Whether the values lie in the phone's own database. */
  sqlLiteEnabled = false;

  /** There once `$isInitialized` is true. */
  storage!: LocalForage;

  constructor() {
    this.open().catch((reason) => console.error(reason));
  }

  /** Opens the store on the first back end that works here. */
  createInstance(): LocalForage {
    const { localforage } = library('storage')!;
    return localforage.createInstance({
      name: 'lunessa',
      storeName: 'setup',
      version: 1,
      size: 50 * 1024 * 1024,
      driver: [SQLITE, localforage.INDEXEDDB, localforage.WEBSQL, localforage.LOCALSTORAGE],
    });
  }

  isStorageEnabled(): boolean {
    return !this.DeviceService.isEnabled() || this.sqlLiteEnabled;
  }

  /** The stored value. A missing entry and an empty text both give `missing`. */
  async getStorageByKey<T>(key: string, missing: T): Promise<T> {
    const value = await this.storage.getItem<T>(key);
    return value === null || value === '' ? missing : value;
  }

  getStringStorageByKey(key: string, missing: string): Promise<string> {
    return this.getStorageByKey(key, missing);
  }

  async setStorageByKey(key: string, value: unknown): Promise<void> {
    await this.storage.setItem(key, value);
  }

  removeStorageByKey(key: string): void {
    this.storage.removeItem(key).catch((reason) => console.error(reason));
  }

  private async open(): Promise<void> {
    await whenIdle(); // the first screen comes first
    await loadLibrary('storage');
    this.storage = this.createInstance();
    await this.storage.ready();
    this.sqlLiteEnabled = this.storage.driver() === SQLITE;
    this.$isInitialized.next(true);
  }
}
