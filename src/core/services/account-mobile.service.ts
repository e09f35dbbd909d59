import { EventEmitter, inject, Injectable } from '@angular/core';
import { CoachPoses } from '../constants/enums';
import { StorageKeys } from '../constants/storage-keys';
import { PreflightForm } from '../models/preflight-form';
import { LocalStorageService } from './local-storage.service';

/**
 * What account pages and conversations share: the person they are about, who is remembered on this device, the coach's
 * pose, and the hour of the night scene behind them.
 */
@Injectable({ providedIn: 'root' })
export class AccountMobileService {
  private readonly LocalStorageService = inject(LocalStorageService);

  User = new PreflightForm();
  DrTuvo = '';
  DrTuvoShown = false;
  /** Tells when the coach appears or goes. */
  readonly $drTuvo = new EventEmitter<boolean>();
  /** The class of the night scene: night-start, night-begin, evening, night-middle or night-shine. */
  DisplayClass = '';

  constructor() {
    if (!this.LocalStorageService.isEnabled()) return;
    const read = (key: string) => this.LocalStorageService.getStorageByKey(key, '');
    this.User.EmailAddress = read(StorageKeys.USER_EMAIL);
    this.User.ReturningUser = this.User.EmailAddress !== '';
    this.User.FirstName = read(StorageKeys.USER_NAME);
    this.User.CID = Number(read(StorageKeys.USER_CID)) || 0;
    this.User.UID = Number(read(StorageKeys.USER_ID)) || 0;
  }

  /** Greets this person as a returning one from now on, and forgets the password. */
  rememberUser(): void {
    this.store(this.User);
    this.User.Password = '';
    this.User.ReturningUser = true;
  }

  resetUser(): void {
    this.User = new PreflightForm();
    this.store(this.User);
  }

  isReturningUser(): boolean {
    return this.User.ReturningUser;
  }

  /** Shows or hides the coach, in a pose. */
  drTuvo(shown: boolean, pose: CoachPoses): void {
    this.DrTuvo = pose;
    if (shown === this.DrTuvoShown) return;
    this.DrTuvoShown = shown;
    this.$drTuvo.emit(shown);
  }

  isDRTuvoVisible(): boolean {
    return this.DrTuvoShown && this.DrTuvo !== '';
  }

  getDRTuvo(): string {
    return this.DrTuvo;
  }

  private store({ EmailAddress, FirstName, CID, UID }: PreflightForm): void {
    if (!this.LocalStorageService.isEnabled()) return;
    this.LocalStorageService.setStorageByKey(StorageKeys.USER_EMAIL, EmailAddress);
    this.LocalStorageService.setStorageByKey(StorageKeys.USER_NAME, FirstName);
    this.LocalStorageService.setStorageByKey(StorageKeys.USER_CID, CID);
    this.LocalStorageService.setStorageByKey(StorageKeys.USER_ID, UID);
  }
}
