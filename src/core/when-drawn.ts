import { NgZone } from '@angular/core';

/** Does what needs the page laid out, such as moving the focus, when the browser has done that anyway. */
export function whenDrawn(zone: NgZone, work: () => void): void {
  zone.runOutsideAngular(() => requestAnimationFrame(() => setTimeout(work)));
}
