import { AfterViewInit, Directive, ElementRef, inject, NgZone } from '@angular/core';
import { whenDrawn } from '../../core/when-drawn';

/** The heading of a step without a field: it takes the focus, so that a screen reader goes on from there. */
@Directive({ selector: 'h1[stepHeading]', host: { tabindex: '-1' } })
export class StepHeadingDirective implements AfterViewInit {
  private readonly heading: HTMLElement = inject(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);

  ngAfterViewInit(): void {
    whenDrawn(this.zone, () => this.heading.focus({ preventScroll: true }));
  }
}
