import { DestroyRef, DOCUMENT, inject, Injectable, NgZone } from '@angular/core';
import { EventManagerPlugin } from '@angular/platform-browser';
import { Gesture, GestureName } from './gesture';
import { GestureRecogniser } from './gesture-recogniser';
import { listen } from './listen';
import { keepSideways } from './sideways';

const NAMES: readonly string[] = ['swipeleft', 'swiperight', 'tap', 'pan'] satisfies GestureName[];

/** Lets templates listen for `(swipeleft)`, `(swiperight)`, `(tap)` and `(pan)`. The innermost listener gets it. */
@Injectable()
export class GesturePlugin extends EventManagerPlugin {
  private readonly page = inject(DOCUMENT);
  private readonly zone = inject(NgZone);
  private recogniser?: GestureRecogniser;

  constructor() {
    super(inject(DOCUMENT));
    inject(DestroyRef).onDestroy(() => this.recogniser?.stop());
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
    if (eventName === 'pan') element.style.touchAction = 'pan-y';
    const ends = [listen(element, eventName, take)];
    // The moves themselves change nothing on the screen, so nothing is redrawn for them.
    this.zone.runOutsideAngular(() => {
      this.recogniser ??= new GestureRecogniser(this.page);
      if (eventName.startsWith('swipe')) ends.push(keepSideways(element));
    });
    return () => ends.forEach((end) => end());
  }
}
