/** Keeps texts as local storage does, until the page is closed. */
class PassingStorage {
  [key: string]: unknown;

  getItem(key: string): unknown {
    return Object.hasOwn(this, key) ? this[key] : null;
  }

  setItem(key: string, value: string): void {
    this[key] = String(value);
  }

  removeItem(key: string): void {
    delete this[key];
  }
}

/** A browser that may keep nothing for the page forbids the very sight of its local storage. The app works without. */
export function provideStorage(): void {
  try {
    void window.localStorage;
  } catch {
    Object.defineProperty(window, 'localStorage', { value: new PassingStorage() });
  }
}
