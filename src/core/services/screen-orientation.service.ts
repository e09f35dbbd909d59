import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** Turns the screen for videos, where the device allows it. */
@Injectable({ providedIn: 'root' })
export class ScreenOrientationService {
  isEnabled(): boolean {
    return plugin('screen.orientation.lock') !== undefined;
  }

  landscape(): void {
    void this.lock('landscape');
  }

  portrait(): void {
    void this.lock('portrait');
  }

  /** A plugin refuses at once, a browser later; neither matters. */
  private async lock(orientation: string): Promise<void> {
    try {
      await plugin<{ lock(orientation: string): unknown }>('screen.orientation')?.lock(orientation);
    } catch {
      // The screen stays as it is.
    }
  }
}
