import { elements, Motion, QUARTIC } from './motion';

/** What stands around a page that sometimes needs the screen for itself: it fades, and nobody can tap it meanwhile. */
export class Surroundings {
  private readonly motion = new Motion();

  /** By their style classes. */
  constructor(
    private readonly names: string[],
    private readonly easing = QUARTIC,
  ) {}

  show(isShown: boolean): void {
    const look = { opacity: isShown ? 1 : 0, visibility: isShown ? 'visible' : 'hidden' };
    void this.motion.play(elements(...this.names), look, { duration: 500, easing: this.easing });
  }

  /** Puts everything back at once, when the page goes. */
  release(): void {
    this.motion.cancel();
    for (const { style } of elements(...this.names)) {
      for (const property of ['opacity', 'visibility', 'pointer-events']) style.removeProperty(property);
    }
  }
}
