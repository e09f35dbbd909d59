import { Directive, ElementRef, inject, Input, OnDestroy, Renderer2 } from '@angular/core';

/** The width of the mark that stands after an element with a tooltip. */
const MARK = 17;

/**
 * Explains its element while the pointer is over it:
 * `<span ng-tooltip="Time in bed" placement="bottom" delay="200" containerId="figures">…</span>`
 */
@Directive({
  selector: '[ng-tooltip]',
  host: { '(pointerenter)': 'onEnter()', '(pointerleave)': 'onLeave()' },
})
export class NgTooltipDirective implements OnDestroy {
  @Input('ng-tooltip') tooltipTitle = '';
  /** "bottom" or "right" of the element. */
  @Input() placement = '';
  /** How long it takes to fade, in milliseconds. */
  @Input() delay = '0';
  /** Closes it by itself after so many milliseconds; 0 leaves it until the pointer goes. */
  @Input() autoClose = 0;
  /** The element of the page that holds the tooltip. */
  @Input() containerId = '';

  tooltip: HTMLElement | null = null;
  readonly offset = 10;

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly renderer = inject(Renderer2);
  private closing?: ReturnType<typeof setTimeout>;
  private removing?: ReturnType<typeof setTimeout>;

  ngOnDestroy(): void {
    clearTimeout(this.closing);
    clearTimeout(this.removing);
    this.tooltip?.remove();
  }

  protected onEnter(): void {
    const container = document.getElementById(this.containerId);
    if (this.tooltip || !container) return;
    const tooltip = (this.tooltip = this.renderer.createElement('span') as HTMLElement);
    tooltip.textContent = this.tooltipTitle;
    tooltip.role = 'tooltip';
    tooltip.classList.add('ng-tooltip', `ng-tooltip-${this.placement}`);
    tooltip.style.transition = `opacity ${this.delay}ms`;
    this.renderer.appendChild(container, tooltip);
    this.place(tooltip, container);
    tooltip.classList.add('ng-tooltip-show');
    if (this.autoClose > 0) {
      const leave = () => this.host.dispatchEvent(new PointerEvent('pointerleave', { bubbles: true }));
      this.closing = setTimeout(leave, this.autoClose);
    }
  }

  protected onLeave(): void {
    if (!this.tooltip) return;
    clearTimeout(this.closing);
    clearTimeout(this.removing);
    this.tooltip.classList.remove('ng-tooltip-show');
    this.removing = setTimeout(() => {
      this.tooltip?.remove();
      this.tooltip = null;
    }, Number(this.delay));
  }

  private place(tooltip: HTMLElement, container: HTMLElement): void {
    if (this.placement === 'bottom') {
      tooltip.style.width = `${container.offsetWidth}px`;
      tooltip.style.top = `${this.host.offsetHeight + this.offset}px`;
      tooltip.style.left = '0px';
    } else if (this.placement === 'right') {
      tooltip.style.top = `${(this.host.offsetHeight - tooltip.offsetHeight) / 2}px`;
      tooltip.style.left = `${this.host.offsetWidth + this.offset + MARK}px`;
    }
  }
}
