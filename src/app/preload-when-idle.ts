import { inject, Injectable, NgZone } from '@angular/core';
import { PreloadingStrategy, Route } from '@angular/router';
import { catchError, concatMap, EMPTY, Observable } from 'rxjs';

/** Fetches the pages that the first screen does without, each when the browser has nothing better to do. */
@Injectable({ providedIn: 'root' })
export class PreloadWhenIdle implements PreloadingStrategy {
  private readonly zone = inject(NgZone);

  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    // A page that can't be had now is asked for again when somebody opens it.
    return this.whenIdle().pipe(concatMap(load), catchError(() => EMPTY));
  }

  private whenIdle(): Observable<void> {
    return new Observable((heard) =>
      this.zone.runOutsideAngular(() => {
        const go = () => {
          heard.next();
          heard.complete();
        };
        // Web views of iPhones don't tell when they are idle.
        if ('requestIdleCallback' in globalThis) requestIdleCallback(go);
        else setTimeout(go, 1000);
      }),
    );
  }
}
