import { Dialog } from '@angular/cdk/dialog';
import { inject, Injectable } from '@angular/core';
import { plugin } from '../../core/plugin';
import { AlertDialogComponent, AlertText } from './alert-dialog.component';

interface DialogsPlugin {
  alert(message: string, dismissed: () => void, title: string): void;
}

/** Messages in the phone's own dialogs, or in the app's where the phone has none. */
@Injectable({ providedIn: 'root' })
export class DialogsService {
  private readonly Dialog = inject(Dialog);

  /** Whether the phone's own dialogs are there. */
  isEnabled(): boolean {
    return plugin('navigator.notification.alert') !== undefined;
  }

  /** Shows a message, and resolves once the person has seen it. */
  alert(message: string, title = ''): Promise<true> {
    return new Promise((resolve) => {
      const seen = () => resolve(true);
      try {
        plugin<DialogsPlugin>('navigator.notification')!.alert(message, seen, title);
      } catch {
        this.open({ title, message }).closed.subscribe(seen);
      }
    });
  }

  private open(data: AlertText) {
    return this.Dialog.open(AlertDialogComponent, {
      data,
      role: 'alertdialog',
      ariaLabelledBy: data.title ? 'alert-title' : 'alert-message',
      ariaDescribedBy: data.title ? 'alert-message' : null,
    });
  }
}
