import { Injectable } from '@angular/core';

/** The calls of the engagement service's plugin that the app makes. */
interface BrazePlugin {
  changeUser(id: string): void;
  logCustomEvent(name: string, properties?: Record<string, unknown>): void;
  setCustomUserAttribute(key: string, value: unknown): void;
  setFirstName(name: string): void;
  setLastName(name: string): void;
  setEmail(email: string): void;
  setCountry(country: string): void;
  setPushNotificationSubscriptionType(type: string): void;
  setEmailNotificationSubscriptionType(type: string): void;
}

/** Tells the customer-engagement service who the person is and what they do. Without its plugin nothing happens. */
@Injectable({ providedIn: 'root' })
export class BrazeService {
  isEnabled(): boolean {
    return !!this.plugin();
  }

  changeUser(id: string): void {
    this.tell((plugin) => plugin.changeUser(id));
  }

  /** Logs an event; "Intro-Done" goes out as "intro_done". */
  logCustomEvent(name: string, properties?: Record<string, unknown>): void {
    this.tell((plugin) => plugin.logCustomEvent(this.snakeCase(name), properties));
  }

  setCustomUserAttribute(key: string, value: unknown): void {
    this.tell((plugin) => plugin.setCustomUserAttribute(this.snakeCase(key), value));
  }

  setFirstName(name: string): void {
    this.tell((plugin) => plugin.setFirstName(name));
  }

  setLastName(name: string): void {
    this.tell((plugin) => plugin.setLastName(name));
  }

  setEmail(email: string): void {
    this.tell((plugin) => plugin.setEmail(email));
  }

  setCountry(country: string): void {
    this.tell((plugin) => plugin.setCountry(country));
  }

  /** Such as "opted_in". */
  setPushNotificationSubscriptionType(type: string): void {
    this.tell((plugin) => plugin.setPushNotificationSubscriptionType(type));
  }

  setEmailNotificationSubscriptionType(type: string): void {
    this.tell((plugin) => plugin.setEmailNotificationSubscriptionType(type));
  }

  private plugin(): BrazePlugin | undefined {
    return (globalThis as { BrazePlugin?: BrazePlugin }).BrazePlugin;
  }

  /** What the engagement service refuses is no concern of the person's. */
  private tell(call: (plugin: BrazePlugin) => void): void {
    const plugin = this.plugin();
    if (!plugin) return;
    try {
      call(plugin);
    } catch (reason) {
      console.debug(reason);
    }
  }

  private snakeCase(text: string): string {
    return text.toLowerCase().replaceAll('-', '_');
  }
}
