import { Injectable } from '@angular/core';
import { keepText } from '../keep-text';

/** Where a cookie stands that the browser does not keep. */
const KEPT_COOKIE = 'cookie:';

/** Small texts that stay on the device, read and written at once. */
@Injectable({ providedIn: 'root' })
export class LocalStorageService {
  /** What the device has no room for. It lasts until the app is closed. */
  private readonly unkept = new Map<string, string>();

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
    return (this.unkept.get(key) ?? localStorage.getItem(key)) || missing;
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
    if (keepText(key, String(value))) this.unkept.delete(key);
    else this.unkept.set(key, String(value));
  }

  removeStorageByKey(key: string): void {
    this.unkept.delete(key);
    localStorage.removeItem(key);
  }

  /** The keys of everything that is stored. */
  getKeys(): string[] {
    return [...Object.keys(localStorage), ...this.unkept.keys()];
  }

  /** The value of the last cookie of that name. */
  getCookie(name: string, missing: string): string {
    const kept = this.getRecordByKey<{ value: string; expiry: number }>(KEPT_COOKIE + name);
    if (kept && kept.expiry > Date.now()) return kept.value;
    const start = `${name}=`;
    const entries = document.cookie.split(';').map((entry) => decode(entry.trimStart()));
    return entries.filter((entry) => entry.startsWith(start)).at(-1)?.slice(start.length) ?? missing;
  }

  /**
   * Without a domain the cookie is the page's own. On a phone the page has a host of its own, from which the browser takes
   * no cookie for the maker's domain: there it is kept for the app alone.
   */
  setCookie(name: string, value: string, expiry: Date, domain = ''): void {
    this.removeCookie(name);
    document.cookie = `${name}=${value}; expires=${expiry.toUTCString()}; path=/;${domain && ` domain=${domain};`}`;
    if (this.getCookie(name, '') === value) return;
    this.setStorageByKey(KEPT_COOKIE + name, JSON.stringify({ value, expiry: expiry.getTime() }));
  }

  removeCookie(name: string, domain = ''): void {
    document.cookie = `${name}=; expires=Thu, 01 Jan 1970 00:00:00 UTC; path=/;${domain && ` domain=${domain};`}`;
    this.removeStorageByKey(KEPT_COOKIE + name);
  }

  /** Removes every cookie, the page's own and those of the domain. */
  removeAllCookies(domain: string): void {
    const kept = this.getKeys().filter((key) => key.startsWith(KEPT_COOKIE));
    const cookies = document.cookie.split(/; */).map((cookie) => cookie.split('=')[0]);
    for (const name of [...cookies, ...kept.map((key) => key.slice(KEPT_COOKIE.length))]) {
      this.removeCookie(name);
      if (domain) this.removeCookie(name, domain);
    }
  }
}

/** Other pages of the domain leave cookies too, and some hold a "%" that escapes nothing. Such a text stays as it is. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
