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
 * How far above the bottom of the screen an error stands: 60 px, or as much more as it takes to leave free what people
 * go on with, which is the page's lower bar, the answers above it, or the panel that lies over the page.
 */
function placeAbove(bar?: HTMLElement): number {
  const height = bar?.offsetHeight ?? 0;
  const panel = document.querySelector('panel-overlay .panel')?.getBoundingClientRect();
  if (panel) return panel.bottom + height < innerHeight - 60 ? 60 : innerHeight - height - 8;
  const low = document.querySelectorAll('.actionBar, mobile-navigation nav, .answer');
  const tops = [...low].map((each) => each.getBoundingClientRect().top);
  return Math.max(60, ...tops.filter((top) => top > height + 8).map((top) => innerHeight - top + 8));
}
