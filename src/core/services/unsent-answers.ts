import { inject, Injectable } from '@angular/core';
import { ApiResponse, NO_REPLY } from '../api/api-response';
import { StorageKeys } from '../constants/storage-keys';
import { ContextService } from './context.service';
import { LocalStorageService } from './local-storage.service';

/** The name of the month's questions among the unsent answers. Check-ins have their day, and changes of the evening their activity. */
export const CLOSURE = 'closure';

/**
 * Answers that the server hasn't got yet. They stay on the device until all of them have arrived, also when the person
 * leaves the conversation or closes the app.
 */
@Injectable({ providedIn: 'root' })
export class UnsentAnswers {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private sender = this.ContextService.user;
  private onTheirWay = new Map<string, Promise<boolean>>();
  private readonly refusals = new Map<string, string>();

  get<T>(name: string): T | undefined {
    return this.read()[name] as T | undefined;
  }

  /** Keeps answers that are sent later. */
  keep(name: string, answers: unknown): void {
    this.write({ ...this.read(), [name]: answers });
  }

  /** Keeps answers until all requests with them have succeeded, and says whether they have. */
  send(name: string, answers: unknown, requests: Promise<ApiResponse>[]): Promise<boolean> {
    this.keep(name, answers);
    const sending = Promise.all(requests).then((replies) => {
      const arrived = replies.every(({ Succeeded }) => Succeeded);
      const refused = replies.find(({ ErrorCode, Succeeded }) => !Succeeded && ErrorCode !== NO_REPLY);
      this.refusals.set(name, refused?.ErrorMessage ?? '');
      // Newer answers may be on their way by now, and stay until they have arrived themselves.
      if (this.sending.get(name) === sending) {
        this.sending.delete(name);
        if (arrived) this.forget(name);
      }
      return arrived;
    });
    this.sending.set(name, sending);
    return sending;
  }

  /** Settles when the answers that are on their way have arrived or failed; nothing when none are. */
  getSending(name: string): Promise<boolean> | undefined {
    return this.sending.get(name);
  }

  /** Why the server didn't take the answers, in its own words; "" when it didn't get them. */
  getRefusal(name: string): string {
    return this.refusals.get(name) ?? '';
  }

  /** Some answers didn't arrive, and nobody has sent them again yet. */
  isWaiting(name: string): boolean {
    return !!this.get(name) && !this.sending.has(name);
  }

  forget(name: string): void {
    const { [name]: _, ...others } = this.read();
    this.write(others);
  }

  /** What the signed-in person is sending. Nobody hears whether it has arrived once they have signed out. */
  private get sending(): Map<string, Promise<boolean>> {
    const { user } = this.ContextService;
    if (user !== this.sender) [this.sender, this.onTheirWay] = [user, new Map()];
    return this.onTheirWay;
  }

  private read(): Record<string, unknown> {
    return this.LocalStorageService.getRecordByKey(StorageKeys.UNSENT_ANSWERS) ?? {};
  }

  private write(answers: Record<string, unknown>): void {
    this.LocalStorageService.setStorageByKey(StorageKeys.UNSENT_ANSWERS, JSON.stringify(answers));
  }
}
