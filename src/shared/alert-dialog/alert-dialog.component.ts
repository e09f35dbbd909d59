import { DIALOG_DATA, DialogRef } from '@angular/cdk/dialog';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';

/** What an alert says. */
export interface AlertText {
  title: string;
  message: string;
}

/** A message over the page that waits until the person has seen it; `DialogsService.alert` opens it. */
@Component({
  selector: 'alert-dialog',
  template: `
    <section class="dialog">
      @if (text.title) {
        <h2 id="alert-title">{{ text.title }}</h2>
      }
      <p id="alert-message">{{ text.message }}</p>
      <button class="pill solid" type="button" (click)="dialog.close()">OK</button>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AlertDialogComponent {
  protected readonly text = inject<AlertText>(DIALOG_DATA);
  protected readonly dialog = inject(DialogRef);
}
