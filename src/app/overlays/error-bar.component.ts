import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { fromEvent, merge, Subscription, switchMap, timer } from 'rxjs';
import { ContextService } from '../../core/services/context.service';
import { elements, Motion } from '../../shared/motion';

/** How long an error stays on screen, in milliseconds: as long as its characters take to read, but never less. */
const [READING_TIME, ERROR_TIME] = [60, 2500];

/** How long it takes to notice an error. What people do before is no answer to it. */
const SEEN_TIME = 500;

/** The ways to go on. */
const STEPS = ['click', 'swipeleft', 'swiperight', 'keydown', 'backbutton'];

/**
 * The app's error text, above all else until it has been read. It speaks of what its reader did last, so it goes with
 * the next thing that they do; pages don't have to take it back.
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
      const bars = elements('error-bar');
      await this.motion.play(bars, { bottom: `${placeAbove(bars[0])}px`, opacity: 1 }, { duration: 300 });
      this.$errorTimer = setTimeout(() => this.timeOutError(), Math.max(ERROR_TIME, READING_TIME * text.length));
    }, 1);
    const steps = merge(...STEPS.map((step) => fromEvent(document, step, { capture: true })));
    this.nextStep = timer(SEEN_TIME).pipe(switchMap(() => steps)).subscribe(() => this.ContextService.clearError());
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  private async timeOutError(): Promise<void> {
    await this.motion.play(elements('error-bar'), { bottom: '0px', opacity: 0 }, { duration: 300 });
    this.ContextService.clearError();
  }

  private stop(): void {
    clearTimeout(this.$errorTimer);
    this.nextStep?.unsubscribe();
    this.motion.cancel();
  }
}

/**
 * How far above the bottom of the screen an error stands: 60 px, above the page's lower bar, above the answers, or at
 * the top, whichever first covers nothing that people read or tap. On a full screen the one that covers least is taken.
 */
function placeAbove(bar?: HTMLElement): number {
  if (!bar) return 60;
  const { marginTop, marginBottom } = getComputedStyle(bar);
  const bottom = innerHeight - (parseFloat(marginBottom) || 0);
  const highest = bottom - bar.offsetHeight - (parseFloat(marginTop) || 0);
  const low = [...document.querySelectorAll('.actionBar, mobile-navigation nav, .answer')];
  const above = low.map((each) => bottom - each.getBoundingClientRect().top + 8).sort((a, b) => a - b);
  // A sheet may still be rising.
  const sheet = document.querySelector<HTMLElement>('.sheet');
  const places = [...(sheet ? [sheet.offsetHeight + 8] : [60, ...above]), highest].filter((place) => place >= 60 && place <= highest);
  const covered = places.map((place) => countCovered(bar, bottom - place - bar.offsetHeight));
  return places[covered.indexOf(Math.min(...covered))] ?? 60;
}

/** How much there is to read or to tap where the bar would be; what lies under a veil can't be needed. */
function countCovered(bar: HTMLElement, top: number): number {
  const { left, width, height } = bar.getBoundingClientRect();
  let count = 0;
  for (let y = top + 2; y < top + height; y += 8) {
    for (const part of [0.1, 0.3, 0.5, 0.7, 0.9]) {
      const pile = document.elementsFromPoint(left + width * part, y);
      const veil = pile.findIndex((each) => each.matches('.panel-veil'));
      if (pile.slice(0, veil < 0 ? undefined : veil).some(isNeeded)) count++;
    }
  }
  return count;
}

function isNeeded(element: Element): boolean {
  if (element.closest('error-bar')) return false;
  const hasText = [...element.childNodes].some((each) => each.nodeType === Node.TEXT_NODE && each.textContent?.trim());
  return hasText || element.matches('button, a, input, select, textarea');
}
