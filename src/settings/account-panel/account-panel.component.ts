/*
 * Lets the person edit a copy of their account and sends it on request. Each change marks the
 * copy, an unmarked copy isn't sent, and the signed-in user takes over the values only once the
 * server has accepted them. Errors go to the context service, good news to the page through
 * `saved`.
 */
import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { ContextService } from '../../core/services/context.service';
import { StatusBarService } from '../../core/services/status-bar.service';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { AccountSettings } from '../models/account-settings';
import { UserSettings } from '../models/user-settings';
import { SettingsService } from '../settings.service';

/** Where mail goes and whether any does, and the ways to take one's data along and to delete everything. */
@Component({
  selector: 'account-panel',
  templateUrl: './account-panel.component.html',
  styleUrl: '../panel.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class AccountPanelComponent {
  private readonly ContextService = inject(ContextService);
  /**
   * The panel doesn't provide this itself, so something above it has to.
   */
  private readonly page = inject(PageBase);
  private readonly SettingsService = inject(SettingsService);
  private readonly StatusBarService = inject(StatusBarService);

  @Input({ required: true }) Settings!: UserSettings;
  /** Good news for the page to show. */
  @Output() readonly saved = new EventEmitter<string>();
  @Output() readonly deletion = new EventEmitter<void>();
  @Output() readonly export = new EventEmitter<void>();

  get account(): AccountSettings {
    // Null until `populateUser` has run with a user, so the panel must not be shown before that.
    return this.Settings.Account!;
  }

  onAccountUpdate(): void {
    this.account.Update = true;
  }

  onClickOptOut(): void {
    this.account.OptOutEmail = !this.account.OptOutEmail;
    this.onAccountUpdate();
  }

  async onClickUpdateAccount(): Promise<void> {
    // Taken out before the wait, so the user gets exactly what was sent, even if the form is
    // edited meanwhile.
    const { Email, OptOutEmail, StatusBarDisplayed, Update } = this.account;
    if (!Update) return;
    if (!this.ContextService.validateEmail(Email)) return this.ContextService.setError('Please enter a valid email address.');
    const reply = await this.page.process(() =>
      this.SettingsService.UpdateAccountSettings(Email, OptOutEmail, StatusBarDisplayed),
    );
    if (!reply) return;
    if (!reply.Succeeded) return this.ContextService.setError('Failed to update account.');
    // With nobody signed in the values land in a throwaway object instead of raising an error.
    Object.assign(this.ContextService.user ?? {}, { Email, OptOutEmail, StatusBarDisplayed });
    this.StatusBarService.setShown(this.ContextService.isStatusBarDisplayed());
    this.saved.emit('Your account have been updated.');
  }
}
