import { AfterViewInit, Directive, ElementRef, inject } from '@angular/core';

/** The heading of a step without a field: it takes the focus, so that a screen reader goes on from there. */
@Directive({ selector: 'h1[stepHeading]', host: { tabindex: '-1' } })
export class StepHeadingDirective implements AfterViewInit {
  private readonly heading: HTMLElement = inject(ElementRef).nativeElement;

  ngAfterViewInit(): void {
    this.heading.focus({ preventScroll: true });
  }
}
