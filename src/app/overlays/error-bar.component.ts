import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContextService } from '../../core/services/context.service';
import { elements, Motion } from '../../shared/motion';

/** How long an error stays on screen. */
const ERROR_TIME = 2500;

/** The app's error text, above all else until it has been read. */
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

  bError = false;
  $errorTimer: ReturnType<typeof setTimeout> | null = null;

  constructor() {
    this.ContextService.$errorRequest.subscribe((text) => this.onError(text));
  }

  onError(text: string): void {
    if (text === '') {
      this.hideError();
      return;
    }
    // A new text stays, also when the bar was just leaving with the one before.
    this.motion.cancel();
    this.bError = true;
    setTimeout(async () => {
      const bars = elements('error-bar');
      await this.motion.play(bars, { bottom: `${placeAbove(bars[0])}px`, opacity: 1 }, { duration: 300 });
      this.$errorTimer ??= setTimeout(() => this.timeOutError(), ERROR_TIME);
    }, 1);
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  private async timeOutError(): Promise<void> {
    this.$errorTimer = null;
    await this.motion.play(elements('error-bar'), { bottom: '0px', opacity: 0 }, { duration: 300 });
    this.hideError();
  }

  private hideError(): void {
    clearTimeout(this.$errorTimer ?? undefined);
    this.$errorTimer = null;
    this.motion.cancel();
    this.bError = false;
    this.ContextService.clearError();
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
