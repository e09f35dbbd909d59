import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { User } from '../models/user';

/** Who is signed in, for requests and their replies. */
@Injectable({ providedIn: 'root' })
export class Session {
  /** The signed-in person, or null. */
  user: User | null = null;
  /** Tells that the server knows the session no longer. */
  readonly ended = new Subject<void>();
}
