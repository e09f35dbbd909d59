import { HttpInterceptorFn } from '@angular/common/http';
import { switchMap, timer } from 'rxjs';

/** Sends a request in a task of its own: a page that asks for its content while it is being built is drawn first. */
export const drawFirst: HttpInterceptorFn = (request, send) => timer(0).pipe(switchMap(() => send(request)));
