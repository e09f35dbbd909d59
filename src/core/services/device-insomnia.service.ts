import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

interface InsomniaPlugin {
  keepAwake(): void;
  allowSleepAgain(): void;
}

/** Keeps the screen on while something plays. */
@Injectable({ providedIn: 'root' })
export class DeviceInsomniaService {
  isEnabled(): boolean {
    return this.insomnia !== undefined;
  }

  keepAwake(): void {
    this.insomnia?.keepAwake();
  }

  allowSleepAgain(): void {
    this.insomnia?.allowSleepAgain();
  }

  private get insomnia(): InsomniaPlugin | undefined {
    return plugin('plugins.insomnia');
  }
}
