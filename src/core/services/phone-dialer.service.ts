import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

interface DialerPlugin {
  dial(number: string, success: () => void, failure: () => void): void;
}

/** Starts phone calls. */
@Injectable({ providedIn: 'root' })
export class PhoneDialerService {
  isEnabled(): boolean {
    return this.dialer !== undefined;
  }

  call(number: string): void {
    const ignore = () => undefined;
    if (this.dialer) this.dialer.dial(number, ignore, ignore);
    else location.href = `tel:${number}`;
  }

  private get dialer(): DialerPlugin | undefined {
    return plugin('cordova.plugins.phonedialer');
  }
}
