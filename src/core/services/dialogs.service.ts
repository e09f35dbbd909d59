import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

interface DialogsPlugin {
  alert(message: string, dismissed: () => void, title: string): void;
}

/** Messages in the phone's own dialogs. */
@Injectable({ providedIn: 'root' })
export class DialogsService {
  isEnabled(): boolean {
    return plugin('navigator.notification.alert') !== undefined;
  }

  /** Resolves once the person has seen the message. */
  alert(message: string, title: string): Promise<true> {
    return new Promise((resolve) => {
      try {
        plugin<DialogsPlugin>('navigator.notification')!.alert(message, () => resolve(true), title);
      } catch {
        resolve(true);
      }
    });
  }
}
