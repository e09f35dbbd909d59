import { FIELDS } from './gesture-recogniser';
import { listen } from './listen';

/**
 * Tells the browser that a finger's sideways moves over an element are ours, so that it does not scroll with them,
 * until the function that it returns is called.
 * The style `touch-action` would do that too, but not for the lists that scroll inside the element.
 */
export function keepSideways(element: HTMLElement): () => void {
  let start: Touch | undefined;
  const onStart = (event: TouchEvent) => (start = isFree(event.target as Element, element) ? event.touches[0] : undefined);
  const onMove = (event: TouchEvent) => {
    if (!start || !event.cancelable) return;
    const { clientX, clientY } = event.touches[0];
    if (Math.abs(clientX - start.clientX) > Math.abs(clientY - start.clientY)) event.preventDefault();
  };
  const ends = [
    listen(element, 'touchstart', onStart, { passive: true }),
    listen(element, 'touchmove', onMove, { passive: false }),
  ];
  return () => ends.forEach((end) => end());
}

/** Whether nothing between the touched element and ours has a use for sideways moves. */
function isFree(touched: Element, element: Element): boolean {
  if (touched.closest(FIELDS)) return false;
  for (let inner: Element | null = touched; inner && inner !== element; inner = inner.parentElement) {
    if (inner.scrollWidth > inner.clientWidth && /auto|scroll/.test(getComputedStyle(inner).overflowX)) return false;
  }
  return true;
}
