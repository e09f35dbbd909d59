import { inject, Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { UtilService } from './util.service';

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
  private readonly UtilService = inject(UtilService);

  isEnabled(): boolean {
    return !!this.braze;
  }

  changeUser(id: string): void {
    this.tell((braze) => braze.changeUser(id));
  }

  /** Logs an event; "Intro-Done" goes out as "intro_done". */
  logCustomEvent(name: string, properties?: Record<string, unknown>): void {
    this.tell((braze) => braze.logCustomEvent(this.UtilService.snakeCase(name), properties));
  }

  setCustomUserAttribute(key: string, value: unknown): void {
    this.tell((braze) => braze.setCustomUserAttribute(this.UtilService.snakeCase(key), value));
  }

  setFirstName(name: string): void {
    this.tell((braze) => braze.setFirstName(name));
  }

  setLastName(name: string): void {
    this.tell((braze) => braze.setLastName(name));
  }

  setEmail(email: string): void {
    this.tell((braze) => braze.setEmail(email));
  }

  setCountry(country: string): void {
    this.tell((braze) => braze.setCountry(country));
  }

  /** Such as "opted_in". */
  setPushNotificationSubscriptionType(type: string): void {
    this.tell((braze) => braze.setPushNotificationSubscriptionType(type));
  }

  setEmailNotificationSubscriptionType(type: string): void {
    this.tell((braze) => braze.setEmailNotificationSubscriptionType(type));
  }

  private get braze(): BrazePlugin | undefined {
    return plugin('BrazePlugin');
  }

  /** What the engagement service refuses is no concern of the person's. */
  private tell(call: (braze: BrazePlugin) => void): void {
    try {
      if (this.braze) call(this.braze);
    } catch (reason) {
      console.debug(reason);
    }
  }
}
