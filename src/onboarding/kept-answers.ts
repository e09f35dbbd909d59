import { inject, Injectable } from '@angular/core';
import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { StorageKeys } from '../core/constants/storage-keys';
import { ChatField } from '../core/models/chat/chat-field';
import { DeviceOwnerService } from '../core/services/device-owner.service';
import { LocalStorageService } from '../core/services/local-storage.service';

/** The person who gave the answers. */
export interface KeptPerson {
  firstName: string;
  lastName: string;
  /** The code of their organisation. */
  code: string;
  /** 0 before they have an account. */
  uid: number;
  reassessment: boolean;
}

/** Answers by the steps that asked them. */
export type StepAnswers = Partial<Record<ChatStepKey, any>>;

interface Kept extends Omit<KeptPerson, 'uid'> {
  answers: StepAnswers;
  /** How long the assessment has taken so far, in milliseconds. */
  spent: number;
  /** When the last answer was given. */
  at: number;
}

const WEEK = 7 * 24 * 60 * 60 * 1000;

/**
 * The answers of an unfinished assessment, so that nobody loses them by closing the app or signing out. They stay on the
 * device until they are sent, a week has passed, or the device is somebody else's.
 */
@Injectable({ providedIn: 'root' })
export class KeptAnswers {
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly DeviceOwnerService = inject(DeviceOwnerService);

  /** Keeps the answers to some steps out of everything that was asked. */
  keep({ uid: _, ...person }: KeptPerson, steps: readonly ChatStepKey[], asked: ChatField[], spent: number): void {
    const answers: StepAnswers = {};
    for (const key of steps) {
      const field = asked.find(({ PQFID }) => PQFID === ChatStepIds[key]);
      if (field) answers[key] = field.FieldValue;
    }
    const kept: Kept = { ...person, answers, spent, at: Date.now() };
    this.LocalStorageService.setStorageByKey(StorageKeys.ONBOARDING_ANSWERS, JSON.stringify(kept));
  }

  /** The person who has begun and has no account yet. */
  getVisitor(): Pick<KeptPerson, 'firstName' | 'lastName' | 'code'> | null {
    return this.DeviceOwnerService.isOwner(0) ? this.read() : null;
  }

  /** The answers that this person gave so far, also when they have signed in since. */
  getAnswers(person: KeptPerson): StepAnswers {
    return this.find(person)?.answers ?? {};
  }

  /** How long this person has taken for them, in milliseconds. */
  getTimeSpent(person: KeptPerson): number {
    return this.find(person)?.spent ?? 0;
  }

  clear(): void {
    this.LocalStorageService.removeStorageByKey(StorageKeys.ONBOARDING_ANSWERS);
  }

  private find({ firstName, lastName, code, uid, reassessment }: KeptPerson): Kept | null {
    const kept = this.read();
    if (!kept || !this.DeviceOwnerService.isOwner(uid)) return null;
    const isNamed = uid !== 0 || (kept.firstName === firstName && kept.lastName === lastName);
    return isNamed && kept.code === code && kept.reassessment === reassessment ? kept : null;
  }

  private read(): Kept | null {
    const kept = this.LocalStorageService.getRecordByKey<Kept>(StorageKeys.ONBOARDING_ANSWERS);
    if (!kept || Date.now() - kept.at < WEEK) return kept;
    this.clear();
    return null;
  }
}
