/** A touch gesture, where it is now and how far it has come, in pixels of the page. */
export class Gesture extends Event {
  constructor(
    type: GestureName,
    readonly center: { x: number; y: number },
    readonly deltaX: number,
    readonly deltaY: number,
  ) {
    super(type, { bubbles: true, cancelable: true });
  }
}

/** A swipe comes when the finger is lifted, a pan at every move of it. */
export type GestureName = 'swipeleft' | 'swiperight' | 'tap' | 'pan';

declare global {
  interface HTMLElementEventMap {
    swipeleft: Gesture;
    swiperight: Gesture;
    tap: Gesture;
    pan: Gesture;
  }
}
