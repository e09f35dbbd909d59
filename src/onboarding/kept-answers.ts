import { ChatStepIds, ChatStepKey } from '../core/constants/chat-steps';
import { StorageKeys } from '../core/constants/storage-keys';
import { ChatField } from '../core/models/chat/chat-field';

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

interface Kept extends KeptPerson {
  answers: StepAnswers;
}

/** Answers by the steps that asked them. */
export type StepAnswers = Partial<Record<ChatStepKey, any>>;

/**
 * The answers of an unfinished assessment, so that a reload loses none of them. They are about somebody's health, so
 * they last no longer than the app's window.
 */
export class KeptAnswers {
  private kept = read();

  /** Keeps the answers to some steps out of everything that was asked. */
  keep(person: KeptPerson, steps: readonly ChatStepKey[], asked: ChatField[]): void {
    const answers: StepAnswers = {};
    for (const key of steps) {
      const field = asked.find(({ PQFID }) => PQFID === ChatStepIds[key]);
      if (field) answers[key] = field.FieldValue;
    }
    this.kept = { ...person, answers };
    sessionStorage.setItem(StorageKeys.ONBOARDING_ANSWERS, JSON.stringify(this.kept));
  }

  /** The person who has begun and has no account yet. */
  getVisitor(): KeptPerson | null {
    return this.kept?.uid === 0 ? this.kept : null;
  }

  /** The answers that this person gave so far, also when they have signed in since. */
  getAnswers({ firstName, lastName, code, uid, reassessment }: KeptPerson): StepAnswers {
    const { kept } = this;
    if (!kept || kept.reassessment !== reassessment) return {};
    const isSame = kept.uid
      ? kept.uid === uid
      : kept.firstName === firstName && kept.lastName === lastName && kept.code === code;
    return isSame ? kept.answers : {};
  }

  clear(): void {
    this.kept = null;
    sessionStorage.removeItem(StorageKeys.ONBOARDING_ANSWERS);
  }
}

function read(): Kept | null {
  try {
    return JSON.parse(sessionStorage.getItem(StorageKeys.ONBOARDING_ANSWERS) ?? 'null');
  } catch {
    return null;
  }
}
