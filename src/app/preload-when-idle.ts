import { inject, Injectable, NgZone } from '@angular/core';
import { PreloadingStrategy, Route } from '@angular/router';
import { catchError, concatMap, EMPTY, Observable } from 'rxjs';
import { whenIdle } from '../core/when-idle';

/** Fetches the pages that the first screen does without, each when the browser has nothing better to do. */
@Injectable({ providedIn: 'root' })
export class PreloadWhenIdle implements PreloadingStrategy {
  private readonly zone = inject(NgZone);

  preload(_route: Route, load: () => Observable<unknown>): Observable<unknown> {
    // A page that can't be had now is asked for again when somebody opens it.
    return this.whenIdle().pipe(concatMap(load), catchError(() => EMPTY));
  }

  private whenIdle(): Observable<void> {
    return new Observable((heard) => {
      void this.zone.runOutsideAngular(async () => {
        await whenIdle();
        heard.next();
        heard.complete();
      });
    });
  }
}
