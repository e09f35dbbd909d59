import { User } from '../../core/models/user';

/** What a person can change about their account. */
export class AccountSettings {
  /** The name that they sign in with. */
  Username = '';
  /** Where mail goes. */
  Email = '';
  OptOutEmail = false;
  StatusBarDisplayed = false;
  /** The person has changed something. */
  Update = false;

  populate({ Username, Email, OptOutEmail, StatusBarDisplayed }: User): void {
    Object.assign(this, { Username, Email, OptOutEmail, StatusBarDisplayed });
  }
}
