import { DestroyRef, DOCUMENT, inject, Injectable, NgZone } from '@angular/core';
import { EventManagerPlugin } from '@angular/platform-browser';
import { Gesture, GestureName } from './gesture';
import { GestureRecogniser } from './gesture-recogniser';
import { keepSideways } from './sideways';

const NAMES: readonly string[] = ['swipeleft', 'swiperight', 'tap', 'pan'] satisfies GestureName[];

/** Lets templates listen for `(swipeleft)`, `(swiperight)`, `(tap)` and `(pan)`. The innermost listener gets it. */
@Injectable()
export class GesturePlugin extends EventManagerPlugin {
  private readonly zone = inject(NgZone);

  constructor() {
    const page = inject(DOCUMENT);
    super(page);
    const end = new AbortController();
    inject(DestroyRef).onDestroy(() => end.abort());
    this.zone.runOutsideAngular(() => new GestureRecogniser(page, end.signal));
  }

  override supports(eventName: string): boolean {
    return NAMES.includes(eventName);
  }

  override addEventListener(element: HTMLElement, eventName: GestureName, handler: (event: Gesture) => void): () => void {
    const take = (event: Gesture) => {
      event.preventDefault();
      event.stopPropagation();
      handler(event);
    };
    const end = new AbortController();
    element.addEventListener(eventName, take, { signal: end.signal });
    if (eventName === 'pan') element.style.touchAction = 'pan-y';
    if (eventName.startsWith('swipe')) this.zone.runOutsideAngular(() => keepSideways(element, end.signal));
    return () => end.abort();
  }
}
