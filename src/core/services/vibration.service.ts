import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** Lets the device vibrate and beep. */
@Injectable({ providedIn: 'root' })
export class VibrationService {
  /** In milliseconds. */
  readonly DEFAULT_VIBRATION_TIME = 500;

  isEnabled(): boolean {
    return plugin('navigator.vibrate') !== undefined;
  }

  vibrate(milliseconds = this.DEFAULT_VIBRATION_TIME): void {
    navigator.vibrate(milliseconds);
  }

  /** Vibrates and rests in turn, for the given milliseconds. */
  vibrateTimes(pattern: number[]): void {
    navigator.vibrate(pattern);
  }

  beep(times: number): void {
    plugin<{ beep(times: number): void }>('navigator.notification')?.beep(times);
  }
}
