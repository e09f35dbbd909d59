import { EventEmitter, Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** The shell's application object, which closes the app. */
interface ShellApp {
  exitApp(): void;
}

/** Relays presses of the back and next buttons, and requests for a transition, to whichever page is showing. */
@Injectable({ providedIn: 'root' })
export class AppNavigatorService {
  /** How many back presses were relayed so far; each one is announced with its number. */
  BackButtonId = 0;
  NextButtonId = 0;
  /** Whether the page offers a back button on the screen, and below a next button. */
  BackButton = false;
  NextButton = false;
  BackButtonLabel = 'Back';
  NextButtonLabel = 'Next';

  readonly $backButtonNotify = new EventEmitter<number>();
  readonly $nextButtonNotify = new EventEmitter<number>();
  /** The route that a bar over the pages wants to move to. */
  readonly $transition = new EventEmitter<string>();

  /** Whether the shell can close the app. */
  isEnabled(): boolean {
    return !!this.shellApp()?.exitApp;
  }

  /** Tells the page that back was pressed, on the phone or on the screen. */
  onBackButton(): void {
    this.$backButtonNotify.emit(++this.BackButtonId);
  }

  /** Tells the page that its next button was pressed. */
  onNextButton(): void {
    this.$nextButtonNotify.emit(++this.NextButtonId);
  }

  exitApp(): void {
    this.shellApp()?.exitApp();
  }

  /** Offers or withdraws the buttons on the screen; a label that is missing or empty becomes the usual one. */
  setButtons(next: boolean, back: boolean, nextLabel = '', backLabel = ''): void {
    this.NextButton = next;
    this.BackButton = back;
    this.NextButtonLabel = nextLabel || 'Next';
    this.BackButtonLabel = backLabel || 'Back';
  }

  /** Asks the showing page to move to the route with its animation. */
  requestTransition(route: string, _option?: unknown): void {
    this.$transition.emit(route);
  }

  private shellApp(): ShellApp | undefined {
    return plugin('navigator.app');
  }
}
