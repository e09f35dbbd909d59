import { filled, flag, from, given, model, number, optional, text } from './model';
import { ServerRecord } from './record';
import { UserData } from './user-data';

/** The challenge that a person has joined. */
export interface UserChallenge {
  Id: number;
  Title: string;
  StartDate: string;
}

const lowerCase = (value: unknown): string => text(value).toLowerCase();

/** The signed-in person, or the model of a sign-up form. */
export class User extends model({
  UID: filled(number),
  CUID: filled(number),
  /** Id of the person's installation. */
  CID: filled(number),
  /** Who the person is to analytics. */
  TrackId: text,
  FirstName: text,
  LastName: text,
  Username: filled(lowerCase),
  Email: from('EmailAddress', filled(lowerCase)),
  Mobile: text,
  /** One of `AccountStatuses`. */
  Status: filled(number),
  Role: filled(number),
  /** Connected wearable; 0 for none. */
  FTProvider: filled(number),
  /** The first assessment is not finished yet. */
  FirstTime: from('FirstTimeUser', flag),
  /** The assessment is done. */
  Questionnaire: flag,
  /** The e-mail address is verified. */
  Verified: flag,
  /** Onboarding has begun. */
  NextSteps: flag,
  /** Onboarding is complete. */
  Onboarded: flag,
  /** The closing step of the program is done. */
  CompleteUser: flag,
  /** The session token that came with the record. */
  Token: text,
  OptOutEmail: flag,
  StatusBarDisplayed: flag,
  MultipleChildrenEnabled: flag,
  CoachingUser: flag,
  LunessaConsent: flag,
  /** Today's sleep diary is filled in. */
  SleepDiaryCheckinCompleted: given(false),
  VitalUserCreated: given(false),
  /** Today's goal is logged. */
  DailyLogComplete: given(false),
  /** Version of the person's data, one of `UserVersions`. No value is not an old version. */
  UserVersion: optional,
  ProgramDay: optional,
  Challenge: given<UserChallenge | null>(null),
}) {
  FullName = '';
  Initials = '';
  /** Keeps reminders quiet until the server speaks. */
  override SleepDiaryCheckinCompleted = true;
  override UserVersion: number | undefined = 0;
  override ProgramDay: number | undefined = 0;
  UserData = new UserData();

  /** What was typed into a sign-up form; no record fills it. */
  Password = '';
  /** A sign-up form is being submitted. */
  Processing = false;

  Points = 0;
  /** One of `StatusLevels`. */
  Level = 0;
  /** Title of the level. */
  StatusLevel = '';
  /** The next level and the points that reach it; none at the top. */
  NextStatus: { Points: number } | null = null;
  /** Points were gained and their animation runs. */
  NewPoints = false;

  override populate(record: ServerRecord): void {
    super.populate(record);
    this.FullName = `${this.FirstName} ${this.LastName}`;
    this.Initials = this.FullName.split(' ').map((word) => word.charAt(0)).join('.');
    this.UserData = new UserData();
    this.UserData.populate(record['UserData']);
  }
}
