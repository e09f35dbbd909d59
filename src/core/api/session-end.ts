import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Tells that the server knows the app's session no longer. */
@Injectable({ providedIn: 'root' })
export class SessionEnd extends Subject<void> {}
