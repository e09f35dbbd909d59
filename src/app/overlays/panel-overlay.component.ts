import { CdkTrapFocus } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, ElementRef, EventEmitter, inject, Input, OnDestroy, Output } from '@angular/core';
import { focusPage } from '../../shared/focus-page';
import { VnIconComponent } from '../../shared/icon/vn-icon.component';
import { elements, Motion, MotionStyles } from '../../shared/motion';

/**
 * A panel that rises over a veil: badges, the offline notice and the results summary are shown on it.
 * Elements of the class "panel-icon" grow in it, those of the class "panel-item" appear one after another.
 */
@Component({
  selector: 'panel-overlay',
  template: `
    <div class="panel-veil"></div>
    <div class="panel" role="dialog" aria-modal="true" [attr.aria-label]="label" cdkTrapFocus cdkTrapFocusAutoCapture>
      <div class="panel-content">
        @if (dismiss.observed) {
          <button class="icon-button close" type="button" aria-label="Close" (click)="dismiss.emit()">
            <vn-icon name="close.svg" />
          </button>
        }
        <ng-content />
      </div>
    </div>
  `,
  styleUrl: './panel-overlay.component.css',
  imports: [CdkTrapFocus, VnIconComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PanelOverlayComponent implements OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly motion = new Motion();

  /** What the panel is, for people who hear it. */
  @Input() label = '';
  /** The person has seen enough; a panel that nobody hears of it can't be closed. */
  @Output() readonly dismiss = new EventEmitter<void>();

  /** The focus goes back to what had it, or to the beginning of the page when that is gone. */
  ngOnDestroy(): void {
    this.motion.cancel();
    setTimeout(focusPage);
  }

  /** Raises the panel and shows what is on it; resolves when all is shown, and never when a `close` comes first. */
  async open(): Promise<void> {
    this.motion.cancel();
    // Its place is there from the start, so that the panel keeps its height.
    const icon = innerHeight > 600 ? 160 : 100;
    for (const { style } of this.element.querySelectorAll<HTMLElement>('.panel-icon')) style.width = style.height = `${icon}px`;
    this.hide('.panel-icon, .panel-item');
    // A panel that had just sunk may rise again.
    void this.play('.panel-veil, .panel-content', { opacity: 1 }, 0);
    await this.play('.panel', { top: ['40%', '10%'], opacity: [0, 1] }, 1000);
    await this.play('.panel-icon', { scale: [30 / icon, 1], opacity: [0, 1] }, 500);
    await this.play('.panel-item', { opacity: [0, 1] }, 200, 100);
  }

  /** Sinks the panel, with the page behind it in focus again; an opening that still runs ends there. */
  async close(): Promise<void> {
    this.motion.cancel();
    blurPages(false);
    await Promise.all([
      this.play('.panel-veil, .panel-content', { opacity: 0 }, 500),
      this.play('.panel', { top: '40%', opacity: 0 }, 500),
    ]);
  }

  private hide(selector: string): void {
    for (const { style } of this.element.querySelectorAll<HTMLElement>(selector)) {
      Object.assign(style, { opacity: '0', pointerEvents: 'none' });
    }
  }

  private play(selector: string, styles: MotionStyles, duration: number, stagger = 0): Promise<void> {
    return this.motion.play(this.element.querySelectorAll(selector), styles, { duration, stagger });
  }
}

/** Blurs what lies behind a panel, or ends that. */
export function blurPages(blur: boolean): void {
  for (const page of elements('stepContainer')) page.classList.toggle('blur', blur);
}
