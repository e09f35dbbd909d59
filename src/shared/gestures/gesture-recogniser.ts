import { Gesture, GestureName } from './gesture';
import { listen } from './listen';

/** A swipe is at least this long, in pixels, and this fast, in pixels per millisecond. */
const SWIPE = { distance: 20, velocity: 0.4 };
/** A tap moves at most this far, in pixels, and takes at most this long, in milliseconds. A pan moves further. */
const TAP = { distance: 9, time: 250 };

/** What has a use of its own for a finger that moves over it. */
export const FIELDS = 'input, textarea, select';

/**
 * Turns the moves of one finger, or of the mouse, into gesture events on the element where they began.
 * A gesture counts as taken when a listener prevents its default: then a pan is no swipe, and a swipe no click.
 * A control that follows the pointer by itself prevents the default of "pointerdown" and is left alone.
 */
export class GestureRecogniser {
  private start: PointerEvent | null = null;
  private panned = false;
  private readonly ends: (() => void)[];

  constructor(private readonly page: Document) {
    this.ends = [
      listen<PointerEvent>(page, 'pointerdown', (event) => this.down(event)),
      listen<PointerEvent>(page, 'pointermove', (event) => this.move(event)),
      listen<PointerEvent>(page, 'pointerup', (event) => this.up(event)),
      listen(page, 'pointercancel', () => (this.start = null)),
    ];
  }

  stop(): void {
    this.ends.forEach((end) => end());
  }

  private down(event: PointerEvent): void {
    // A second finger ends what the first one began: a pinch is no gesture here.
    const single = event.isPrimary && event.button === 0 && !event.defaultPrevented;
    this.start = single ? event : null;
    this.panned = false;
  }

  private move(event: PointerEvent): void {
    if (!this.start || !event.isPrimary) return;
    if (this.panned || this.distance(event) > TAP.distance) this.panned = this.tell('pan', event) || this.panned;
  }

  private up(event: PointerEvent): void {
    if (!this.start || !event.isPrimary) return;
    const time = event.timeStamp - this.start.timeStamp;
    const x = event.clientX - this.start.clientX;
    const y = event.clientY - this.start.clientY;
    const sideways = Math.abs(x) > Math.abs(y) && !(this.start.target as Element).closest?.(FIELDS);
    if (!this.panned && this.distance(event) <= TAP.distance) {
      if (time <= TAP.time) this.tell('tap', event);
    } else if (!this.panned && sideways && Math.abs(x) >= SWIPE.distance && Math.abs(x) / time >= SWIPE.velocity) {
      if (this.tell(x < 0 ? 'swipeleft' : 'swiperight', event)) this.swallowClick();
    }
    this.start = null;
  }

  /** Sends the gesture to where it began, and says whether somebody took it. */
  private tell(type: GestureName, { clientX: x, clientY: y }: PointerEvent): boolean {
    const { target, clientX, clientY } = this.start!;
    return !target!.dispatchEvent(new Gesture(type, { x, y }, x - clientX, y - clientY));
  }

  private distance(event: PointerEvent): number {
    return Math.hypot(event.clientX - this.start!.clientX, event.clientY - this.start!.clientY);
  }

  /** A mouse that was dragged still clicks what it is released on. */
  private swallowClick(): void {
    const swallow = (event: Event) => {
      event.preventDefault();
      event.stopPropagation();
    };
    const end = listen(this.page, 'click', swallow, { capture: true });
    setTimeout(end);
  }
}
