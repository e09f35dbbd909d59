import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import { User } from '../models/user';

/** Who is signed in, for requests and their replies. */
@Injectable({ providedIn: 'root' })
export class SignedIn {
  /** The signed-in person, or null. */
  user: User | null = null;
  /** Tells that the server doesn't know the session any more. */
  readonly ended = new Subject<void>();
}
