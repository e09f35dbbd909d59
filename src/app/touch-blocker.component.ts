import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContextService } from '../core/services/context.service';

/**
 * Keeps taps from the pages while something moves, and until a new page can be seen. It is drawn after the page, which
 * may become busy as it opens.
 */
@Component({
  selector: 'touch-blocker',
  template: `
    @if (ContextService.isPanelMoving() || ContextService.isPageUnseen()) {
      <div class="touch-blocker"></div>
    }
  `,
  styles: `
    .touch-blocker { position: fixed; inset: 0; z-index: 45; }
    :host-context(.debug) .touch-blocker { background: rgb(255 0 0 / 0.2); }
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TouchBlockerComponent {
  protected readonly ContextService = inject(ContextService);
}
