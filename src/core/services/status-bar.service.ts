import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** The shell's plugin for the bar with the time and the battery. */
interface StatusBarPlugin {
  show(): void;
  hide(): void;
  styleDefault(): void;
  backgroundColorByHexString(colour: string): void;
}

/** The phone's status bar, which a person can choose to see. */
@Injectable({ providedIn: 'root' })
export class StatusBarService {
  constructor() {
    try {
      this.statusBar?.styleDefault();
      this.statusBar?.backgroundColorByHexString('#ffffff');
    } catch {
      // A phone that can't colour its bar keeps its own colours.
    }
  }

  isEnabled(): boolean {
    return !!this.statusBar;
  }

  show(): void {
    this.statusBar?.show();
  }

  hide(): void {
    this.statusBar?.hide();
  }

  private get statusBar(): StatusBarPlugin | undefined {
    return plugin('StatusBar');
  }
}
