import { inject, Injectable } from '@angular/core';
import { OfferTypes } from '../core/constants/enums';
import { StorageKeys } from '../core/constants/storage-keys';
import { today } from '../core/dates';
import { Installation } from '../core/models/installation';
import { User } from '../core/models/user';
import { ContextService } from '../core/services/context.service';
import { LocalStorageService } from '../core/services/local-storage.service';
import { CLOSURE, UnsentAnswers } from '../core/services/unsent-answers';

/** The day of the program from which on the person is led to its closing conversation. */
const CLOSURE_DAY = 21;

/** Knows what comes before the home screen. */
@Injectable({ providedIn: 'root' })
export class HomeAccess {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly UnsentAnswers = inject(UnsentAnswers);

  /** Where somebody goes who doesn't belong on the home screen yet; "" for everybody else. */
  getPlaceBefore(): string {
    const { ForceHighRisk, installation, ReassessActive, user } = this.ContextService;
    if (!installation || !user) return 'account/landing';
    if (ForceHighRisk) return ReassessActive ? 'onboard/high-risk-mode-reassessment' : 'onboard/high-risk-mode';
    if (!user.Onboarded || !user.Questionnaire) return 'platform';
    return this.isClosureDue(installation, user) ? 'closure' : '';
  }

  /** The closing conversation is asked for once a day, until its answers have arrived. */
  private isClosureDue(installation: Installation, user: User): boolean {
    if (installation.DisableVelnoraClosure) return false;
    if (user.CompleteUser && !this.UnsentAnswers.get(CLOSURE)) return false;
    if (this.LocalStorageService.getStorageByKey(StorageKeys.CLOSURE_ASKED, '') === today()) return false;
    const offers: number[] = [OfferTypes.CORPORATE, OfferTypes.B2C];
    return (user.ProgramDay ?? 0) >= CLOSURE_DAY && offers.includes(installation.OfferType ?? -1);
  }
}
