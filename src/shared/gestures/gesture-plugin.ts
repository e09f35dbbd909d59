import { DestroyRef, DOCUMENT, inject, Injectable, NgZone } from '@angular/core';
import { EventManagerPlugin } from '@angular/platform-browser';
import { Gesture, GestureName } from './gesture';
import { GestureRecogniser } from './gesture-recogniser';

/** The direction of a finger's moves that stays the browser's own over an element that listens for a gesture. */
const TOUCH_ACTIONS: Record<GestureName, string> = {
  swipeleft: 'pan-y',
  swiperight: 'pan-y',
  pan: 'pan-y',
  tap: '',
};

/** Lets templates listen for `(swipeleft)`, `(swiperight)`, `(tap)` and `(pan)`. The innermost listener gets it. */
@Injectable()
export class GesturePlugin extends EventManagerPlugin {
  constructor() {
    const page = inject(DOCUMENT);
    super(page);
    const end = new AbortController();
    inject(DestroyRef).onDestroy(() => end.abort());
    inject(NgZone).runOutsideAngular(() => new GestureRecogniser(page, end.signal));
  }

  override supports(eventName: string): boolean {
    return eventName in TOUCH_ACTIONS;
  }

  override addEventListener(element: HTMLElement, eventName: GestureName, handler: (event: Gesture) => void): () => void {
    const take = (event: Gesture) => {
      event.preventDefault();
      event.stopPropagation();
      handler(event);
    };
    if (TOUCH_ACTIONS[eventName]) element.style.touchAction = TOUCH_ACTIONS[eventName];
    element.addEventListener(eventName, take);
    return () => element.removeEventListener(eventName, take);
  }
}
