/** The curve of page slides, overlays and the bars' first slide-in: quartic in and out. */
export const QUARTIC = 'cubic-bezier(0.77, 0, 0.175, 1)';

export interface MotionOptions {
  /** In milliseconds. */
  duration: number;
  delay?: number;
  /** How much later each further element starts. */
  stagger?: number;
  easing?: string;
}

/** The end state of some style properties, or `[start, end]` of each. */
export type MotionStyles = Record<string, string | number | [string | number, string | number]>;

/**
 * Moves elements to an end state, which they keep, and tells when all of them have arrived.
 * It is a few lines over the browser's own animations, which run smoothly beside the app's work and can be cancelled.
 * People who ask for reduced motion see the end state at once.
 */
export class Motion {
  private readonly running = new Set<Animation>();
  private cancels = 0;

  /** Starts a movement; several may run at once. Resolves when it has ended, and never after a `cancel`. */
  play(targets: Iterable<Element>, styles: MotionStyles, options: MotionOptions): Promise<void> {
    const { duration, delay = 0, stagger = 0, easing = QUARTIC } = options;
    const still = isStill();
    const ends = [...targets].map(async (target, index) => {
      const element = target as HTMLElement;
      const now = getComputedStyle(element);
      const frames: PropertyIndexedKeyframes = {};
      for (const [name, value] of Object.entries(styles)) {
        const [start, end] = Array.isArray(value) ? value : [now.getPropertyValue(hyphens(name)), value];
        frames[name] = [String(start), String(end)];
      }
      for (const [name, values] of Object.entries(frames)) {
        element.style.setProperty(hyphens(name), (values as string[])[1]);
      }
      if ('opacity' in frames) frames['pointerEvents'] = tapsOf(element, frames['opacity'] as string[]);
      if (still || typeof element.animate !== 'function') return;
      const animation = element.animate(frames, { duration, delay: delay + index * stagger, easing, fill: 'backwards' });
      this.running.add(animation);
      await animation.finished;
      // The browser tells of it while it draws, and what follows may take its time.
      await new Promise((resolve) => setTimeout(resolve));
      this.running.delete(animation);
    });
    const cancels = this.cancels;
    // A cancelled movement, or one whose element went away, leads nowhere.
    return new Promise((resolve) => {
      Promise.all(ends).then(
        () => cancels === this.cancels && resolve(),
        () => undefined,
      );
    });
  }

  /** Ends everything at once; nothing that waits for it goes on. */
  cancel(): void {
    this.cancels++;
    this.running.forEach((animation) => animation.cancel());
    this.running.clear();
  }
}

/** The person has asked for reduced motion. */
export function isStill(): boolean {
  return typeof matchMedia === 'function' && matchMedia('(prefers-reduced-motion: reduce)').matches;
}

/** Takes a page softly to its beginning. */
export function scrollToTop(page: Element | null | undefined): void {
  page?.scrollTo?.({ top: 0, behavior: isStill() ? 'auto' : 'smooth' });
}

/** Every element on the screen that has one of the style classes. */
export function elements(...classNames: string[]): HTMLElement[] {
  return classNames.flatMap((name) => [...document.querySelectorAll<HTMLElement>('.' + name)]);
}

function hyphens(name: string): string {
  return name.replace(/[A-Z]/g, (letter) => '-' + letter.toLowerCase());
}

/** What can't be seen takes no taps; it does from the middle of its fade on, and until the middle of the next one. */
function tapsOf({ style }: HTMLElement, opacities: string[]): string[] {
  style.pointerEvents = Number(opacities[1]) ? '' : 'none';
  return opacities.map((opacity) => (Number(opacity) ? 'auto' : 'none'));
}
