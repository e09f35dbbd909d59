/*
 * Gathers the editable copies behind the settings panels: reminders from a server record, account
 * and profile from a user.
 */
import { model, one } from '../../core/models/model';
import { User } from '../../core/models/user';
import { AccountSettings } from './account-settings';
import { NotificationSettings } from './notification-settings';
import { ProfileSettings } from './profile-settings';

/** What the settings page works on. Nothing of it counts until it is sent. */
export class UserSettings extends model({
  SleepReset: one(NotificationSettings),
  Checkin: one(NotificationSettings),
  WindDown: one(NotificationSettings),
}) {
  Account: AccountSettings | null = null;
  Profile: ProfileSettings | null = null;

  populateUser(user: User | null): void {
    // Without a user both copies stay as they were, null at first, and the account and profile
    // panels can't work with null.
    if (!user) return;
    this.Account = new AccountSettings();
    this.Account.populate(user);
    this.Profile = new ProfileSettings();
    this.Profile.populate(user);
  }
}
