import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { WorrySafePage } from './worry-safe-page';

/** Gives a worry back that was locked away. */
@Component({
  selector: 'worry-safe-open',
  template: `
    @if (isReady() && WorrySafe; as safe) {
      <section class="content-body one-thing">
        <button class="safe content-body-item" type="button" aria-label="Open the safe" (click)="onOpen()">
          <img alt="" [src]="getPicture() | getAsset: 'icons'" />
        </button>
        <div class="content-body-item" role="status">
          @if (!isWorrySafeOpen()) {
            <h1>Tap the safe to open!</h1>
          } @else if (!isWorrySafeDisplay()) {
            <h1>Opening safe...</h1>
          } @else {
            <h1 class="slip rising">{{ safe.Worry }}</h1>
          }
        </div>
      </section>
    }
  `,
  styleUrl: './worry-safe.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class WorrySafeOpenComponent extends WorrySafePage {
  onOpen(): void {
    const safe = this.WorrySafe;
    if (!safe || safe.Open) return;
    safe.Open = true;
    this.later(1500, () => {
      safe.WorryDisplayed = true;
      this.offerNext('Next');
    });
  }
}
