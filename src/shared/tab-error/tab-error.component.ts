import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { settings } from '../../core/settings';
import { GetAssetPipe } from '../pipes/get-asset.pipe';

/** Stands in a tab whose content could not be had: `<tab-error screen="goals" (retry)="onClickRetry()" />` */
@Component({
  selector: 'tab-error',
  template: `
    <section class="state card" role="alert">
      <img alt="" [src]="'quiz-answer-incorrect.svg' | getAsset: 'icons'" />
      <h2>Oh dear!</h2>
      <p>There was an error getting your {{ screen }} screen...</p>
      <p>Please try again in a few moments <br />or <a [href]="supportAddress">contact support</a>.</p>
      <button class="pill solid small-pill" type="button" (click)="retry.emit()">Retry</button>
    </section>
  `,
  styles: '.state > img { width: 64px; height: 64px; }',
  imports: [GetAssetPipe],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TabErrorComponent {
  /** What the screen is called: "home", "goals", "profile". */
  @Input({ required: true }) screen = '';
  @Output() readonly retry = new EventEmitter<void>();

  protected readonly supportAddress = `mailto:${settings.supportEmail}`;
}
