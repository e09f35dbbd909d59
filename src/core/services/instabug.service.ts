/*
 * Wraps the Cordova plugin through which people report problems, and does nothing where that
 * plugin can't be had. Both modules are looked up once, when the service is created, and stay
 * undefined without a token or without Cordova's require. Starting needs both of them; opening the
 * report and identifying the user need just the main one, and without it their calls fall away
 * silently.
 */
import { Injectable } from '@angular/core';
import { plugin } from '../plugin';
import { settings } from '../settings';

type Answered = (reason?: unknown) => void;

/** The main module of the problem-reporting plugin. */
interface InstabugModule {
  welcomeMessageMode: { disabled: string };
  start(token: string, invocation: string[], done: Answered, failed: Answered): void;
  setWelcomeMessageMode(mode: string, done: Answered, failed: Answered): void;
  setColorTheme(theme: string, done: Answered, failed: Answered): void;
  setSessionProfilerEnabled(enabled: boolean, done: Answered, failed: Answered): void;
  identifyUserWithEmail(email: string, name: string, done: Answered, failed: Answered): void;
  show(done: Answered, failed: Answered): void;
}

/** Its module for the reports themselves. */
interface BugReportingModule {
  invocationEvents: { shake: string };
}

const ignore: Answered = () => undefined;

/** Lets people report a problem from within the app. Nothing of it is loaded without a key. */
@Injectable({ providedIn: 'root' })
export class InstabugService {
  private readonly Instabug = this.load<InstabugModule>('Instabug');
  private readonly BugReporting = this.load<BugReportingModule>('BugReporting');

  isEnabled(): boolean {
    return !!this.Instabug && !!this.BugReporting;
  }

  /** Starts the service; shaking the phone opens the report. */
  activate(theme = ''): void {
    if (!this.Instabug || !this.BugReporting) return;
    this.Instabug.start(
      settings.instabugToken,
      [this.BugReporting.invocationEvents.shake],
      () => console.debug('Instabug initialized'),
      (reason) => console.debug('Instabug could not be initialized - ' + reason),
    );
    // These calls don't wait for the answer to start, which comes through its callbacks, and their
    // own outcome is ignored.
    this.Instabug.setWelcomeMessageMode(this.Instabug.welcomeMessageMode.disabled, ignore, ignore);
    // An empty theme gives "light" too, whether it was passed or left out.
    this.Instabug.setColorTheme(theme || 'light', ignore, ignore);
    this.Instabug.setSessionProfilerEnabled(true, ignore, ignore);
  }

  /** Opens the report. */
  show(): void {
    this.Instabug?.show(ignore, ignore);
  }

  identifyUser(email: string, name: string): void {
    this.Instabug?.identifyUserWithEmail(email, name, ignore, ignore);
  }

  private load<T>(module: string): T | undefined {
    const require = plugin<(name: string) => T>('cordova.require');
    if (!settings.instabugToken || !require) return undefined;
    // Cordova's require throws for a module that isn't installed. That becomes undefined, which
    // isEnabled and the other methods test for.
    try {
      return require(`instabug-cordova.${module}`);
    } catch {
      return undefined;
    }
  }
}
