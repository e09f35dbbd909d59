/*
 * Passes events on to two analytics libraries, each used only when it is loaded and its key is
 * set. The main path identifies somebody, describes them, sends the event to product analytics and
 * then hands the same properties to web analytics. Two further paths serve just one of the
 * libraries. The libraries are looked up again at each use, so the service holds no state.
 * Property objects given by callers are filled in place, so a caller that reuses one finds the
 * added fields in it.
 */
import { Injectable } from '@angular/core';
import { APP_VERSION } from '../constants/app-version';
import { AppOrigins } from '../constants/enums';
import { Installation } from '../models/installation';
import { User } from '../models/user';
import { plugin } from '../plugin';
import { settings } from '../settings';

type Properties = Record<string, unknown>;

/** The product-analytics library. */
interface ProductAnalytics {
  /**
   * Comes before `people.set` and `track`, which the library files under the current id.
   */
  identify(id: string): void;
  people: { set(properties: Properties): void };
  track(event: string, properties: Properties): void;
}

/** The queue of commands of the web-analytics service. */
type WebAnalytics = (command: 'send', hit: Properties) => void;

/** Sends every event to the product analytics and to the web analytics, as far as they are there. */
@Injectable({ providedIn: 'root' })
export class TrackService {
  getVersionId(): string {
    return APP_VERSION;
  }

  getAppOrigin(): string {
    return AppOrigins.VOSK;
  }

  /** Whether product analytics is loaded and has its key. */
  isTrackingEnabled(): boolean {
    return !!settings.mixpanelToken && !!this.people();
  }

  /** Whether web analytics is there and has its key. */
  isTrackingAnonyomousEnabled(): boolean {
    return !!settings.analyticsPropertyId && !!this.hits();
  }

  /**
   * Identifies the person, describes them and sends the event. Without a user, or with `skipPerson` 1, the track id
   * identifies; without either, only web analytics hears of it.
   */
  track(
    user: User | null | undefined,
    installation: Installation | null | undefined,
    event: string,
    category: string,
    action: string,
    value = 1,
    eventProperties?: Properties | '' | null,
    trackId = '',
    personProperties?: Properties | '' | null,
    skipPerson?: number | boolean,
  ): void {
    // Undefined when product analytics is off, which turns the calls below into nothing while web
    // analytics still gets its hit.
    const people = this.isTrackingEnabled() ? this.people() : undefined;
    // Number() lets both 1 and true skip the person; undefined and null count as 0.
    const known = !!user && Number(skipPerson ?? 0) !== 1;
    if (known) {
      const person = this.describe(user, installation, personProperties || {});
      people?.identify(user.TrackId);
      people?.people.set(person);
    } else if (trackId) {
      people?.identify(trackId);
      if (people && personProperties) {
        // Unlike `describe`, this path adds no Region to the person.
        if (installation) this.addInstallation(personProperties, installation);
        people.people.set(personProperties);
      }
    }

    // These fields win over the caller's own of the same name. EventCategory takes the event's
    // name, while `category` goes to web analytics alone. An installation whose CID is 0 spreads
    // nothing for it, so the field is absent and not 0.
    const properties = Object.assign(eventProperties || {}, {
      AppOrigin: this.getAppOrigin(),
      Version: this.getVersionId(),
      EventCategory: event,
      EventAction: action,
      EventValue: value,
      ...(installation?.CID && { CID: installation.CID }),
      ...(installation && { CIDAlias: installation.Alias, Region: installation.Region }),
    });
    // Without an event name the person is still described, but no product event follows.
    if ((known || trackId) && event) people?.track(event, properties);
    if (this.isTrackingAnonyomousEnabled()) this.trackInteraction(event, category, action, value, properties);
  }

  /** Sends one event to web analytics only. */
  trackInteraction(label: string, category: string, action: string, value = 1, fields?: Properties | null): void {
    // Checked here as well, because this method can also be called directly.
    if (!this.isTrackingAnonyomousEnabled()) return;
    // The hit is a new object: AppOrigin and Version are written into `fields`, the hit's own
    // fields are not. Those come last, so `fields` can't replace them.
    this.hits()?.('send', {
      ...Object.assign(fields ?? {}, { AppOrigin: this.getAppOrigin(), Version: this.getVersionId() }),
      hitType: 'event',
      eventCategory: category,
      eventAction: action,
      eventLabel: label,
      eventValue: value,
    });
  }

  /** Identifies the person and sends the event to product analytics only. */
  trackDirect(
    user: User,
    event: string,
    _category: string,
    action: string,
    value = 1,
    eventProperties?: Properties | null,
    personProperties?: Properties | null,
  ): void {
    if (!this.isTrackingEnabled()) return;
    const people = this.people();
    people?.identify(user.TrackId);
    people?.people.set(personProperties ?? {});
    const own = { EventCategory: event, EventAction: action, EventValue: value };
    // Adds only these three fields; AppOrigin, Version and the installation are left to the
    // caller.
    people?.track(event, Object.assign(eventProperties ?? {}, own));
  }

  identify(id: string): void {
    if (id && this.isTrackingEnabled()) this.people()?.identify(id);
  }

  private people(): ProductAnalytics | undefined {
    return plugin('mixpanel');
  }

  private hits(): WebAnalytics | undefined {
    return plugin('ga');
  }

  private describe(
    user: User,
    installation: Installation | null | undefined,
    person: Properties,
  ): Properties {
    // Overwrites fields of the same name that the caller put into `person`.
    Object.assign(person, {
      $name: `${user.FirstName} ${user.LastName}`,
      $first_name: user.FirstName,
      $last_name: user.LastName,
      $email: user.Email,
      Username: user.Username,
      OptOutEmail: user.OptOutEmail,
      Questionnaire: user.Questionnaire,
      Verified: user.Verified,
      Onboarded: user.Onboarded,
      FTProvider: user.FTProvider,
      CompleteUser: user.CompleteUser,
      CoachingUser: user.CoachingUser,
      LunessaConsent: user.LunessaConsent,
    });
    if (installation) {
      this.addInstallation(person, installation);
      person['Region'] = installation.Region;
    }
    return Object.assign(person, { UID: user.UID, CUID: user.CUID });
  }

  private addInstallation(person: Properties, installation: Installation): void {
    // A person's CID is the alias, an event's CID is the number. For number 5 with the alias
    // "acme", the person gets CID "acme" and CIDValue 5, the event CID 5 and CIDAlias "acme".
    person['CID'] = installation.Alias;
    if (installation.CID) person['CIDValue'] = installation.CID;
  }
}
