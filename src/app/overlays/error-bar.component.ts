import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { fromEvent, merge, Subscription, switchMap, timer } from 'rxjs';
import { ContextService } from '../../core/services/context.service';
import { focusPage } from '../../shared/focus-page';
import { elements, Motion } from '../../shared/motion';

/** How long an error stays on screen at least, and how long each of its characters takes to read, in milliseconds. */
const ERROR_TIME = 2500;
const READING_TIME = 60;

/** How long it takes to notice an error. What people do before is no answer to it. */
const SEEN_TIME = 500;

/** The ways to go on. */
const STEPS = ['click', 'swipeleft', 'swiperight', 'keydown', 'backbutton'];

/**
 * The app's error text, above all else until it has been read. It stands at the top, where no page has anything that is
 * needed for an answer. It speaks of what its reader did last, so it goes with the next thing that they do; pages don't
 * have to take it back.
 */
@Component({
  selector: 'error-bar',
  template: `
    @if (bError) {
      <!-- It takes taps once it has faded in. -->
      <div class="error-bar" role="alert" style="pointer-events: none">
        <button type="button" (click)="onClickError()">
          {{ ContextService.ErrorReport }}
          <span aria-hidden="true">×</span>
        </button>
      </div>
    }
  `,
  styleUrl: './error-bar.component.css',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ErrorBarComponent {
  protected readonly ContextService = inject(ContextService);
  private readonly motion = new Motion();
  private nextStep?: Subscription;

  bError = false;
  $errorTimer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    this.ContextService.$errorRequest.subscribe((text) => this.onError(text));
  }

  onError(text: string): void {
    this.stop();
    this.bError = text !== '';
    if (!this.bError) return;
    this.$errorTimer = setTimeout(async () => {
      // The button that was pressed may have been disabled meanwhile.
      focusPage();
      const bars = elements('error-bar');
      await this.motion.play(bars, { translate: '0 0', opacity: 1 }, { duration: 300 });
      // Where the page has made room for it, nothing moves until the next step: a finger may be on its way.
      if (bars.some((bar) => getComputedStyle(bar).position === 'relative')) return;
      this.$errorTimer = setTimeout(() => this.timeOutError(), Math.max(ERROR_TIME, READING_TIME * text.length));
    }, 1);
    const steps = merge(...STEPS.map((step) => fromEvent(document, step, { capture: true })));
    this.nextStep = timer(SEEN_TIME).pipe(switchMap(() => steps)).subscribe(() => this.ContextService.clearError());
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  private async timeOutError(): Promise<void> {
    await this.motion.play(elements('error-bar'), { translate: '0 -100%', opacity: 0 }, { duration: 300 });
    this.ContextService.clearError();
  }

  private stop(): void {
    clearTimeout(this.$errorTimer);
    this.nextStep?.unsubscribe();
    this.motion.cancel();
  }
}
