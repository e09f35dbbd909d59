import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** The bar with the time and the battery, as the phone's shell offers it. */
interface StatusBar {
  visible: boolean;
  /** The text on the bar becomes dark on a light colour. */
  setBackgroundColor(colour: string): void;
}

/** The phone's status bar, which a person can choose to see. */
@Injectable({ providedIn: 'root' })
export class StatusBarService {
  constructor() {
    try {
      this.statusBar?.setBackgroundColor('#ffffff');
    } catch {
      // A phone that can't colour its bar keeps its own colours.
    }
  }

  isEnabled(): boolean {
    return !!this.statusBar;
  }

  /** Shows or hides the bar. */
  setShown(shown: boolean): void {
    if (shown) this.show();
    else this.hide();
  }

  show(): void {
    if (this.statusBar) this.statusBar.visible = true;
  }

  hide(): void {
    if (this.statusBar) this.statusBar.visible = false;
  }

  /** Browsers have a `statusbar` too, which can't be coloured. */
  private get statusBar(): StatusBar | undefined {
    return plugin('statusbar.setBackgroundColor') ? plugin('statusbar') : undefined;
  }
}
