import { Injectable } from '@angular/core';

/** Small texts that stay on the device, read and written at once. */
@Injectable({ providedIn: 'root' })
export class LocalStorageService {
  /** Whether the page has a local storage. A browser that forbids it throws instead of having none. */
  isEnabled(): boolean {
    try {
      return !!window.localStorage;
    } catch {
      return false;
    }
  }

  /** The stored text. A missing entry and an empty one both give `missing`. */
  getStorageByKey(key: string, missing: string): string {
    return localStorage.getItem(key) || missing;
  }

  /** What was stored as JSON, or null when there is nothing that can be read. */
  getRecordByKey<T>(key: string): T | null {
    try {
      return JSON.parse(this.getStorageByKey(key, 'null'));
    } catch {
      return null;
    }
  }

  setStorageByKey(key: string, value: string | number): void {
    localStorage.setItem(key, String(value));
  }

  removeStorageByKey(key: string): void {
    localStorage.removeItem(key);
  }

  /** The value of the last cookie of that name. */
  getCookie(name: string, missing: string): string {
    const start = `${name}=`;
    const entries = decodeURIComponent(document.cookie).split(';').map((entry) => entry.trimStart());
    return entries.filter((entry) => entry.startsWith(start)).at(-1)?.slice(start.length) ?? missing;
  }

  /** Without a domain the cookie is the page's own. */
  setCookie(name: string, value: string, expiry: Date, domain = ''): void {
    document.cookie = `${name}=${value}; expires=${expiry.toUTCString()}; path=/;${domain && ` domain=${domain};`}`;
  }

  removeCookie(name: string): void {
    document.cookie = `${name}=; expires=Thu, 01 Jan 1970 00:00:00 UTC; path=/;`;
  }
}
