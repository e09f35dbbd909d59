import { ServerRecord, toFlag, toNumber, toText } from './record';
import { UserData } from './user-data';

/** The challenge that a person has joined. */
export interface UserChallenge {
  Id: number;
  Title: string;
  StartDate: string;
}

/** The signed-in person, or the model of a sign-up form. */
export class User {
  // the ids and codes of a new instance have no value
  UID!: number;
  CUID!: number;
  /** Id of the person's installation. */
  CID!: number;
  /** Who the person is to analytics. */
  TrackId = '';
  FirstName = '';
  LastName = '';
  FullName = '';
  Initials = '';
  Username = '';
  Email = '';
  Mobile = '';
  /** One of `AccountStatuses`. */
  Status!: number;
  Role!: number;
  /** Connected wearable; 0 for none. */
  FTProvider!: number;
  /** The first assessment is not finished yet. */
  FirstTime = false;
  /** The assessment is done. */
  Questionnaire = false;
  /** The e-mail address is verified. */
  Verified = false;
  /** Onboarding has begun. */
  NextSteps = false;
  /** Onboarding is complete. */
  Onboarded = false;
  /** The closing step of the program is done. */
  CompleteUser = false;
  /** The session token that came with the record. */
  Token = '';
  OptOutEmail = false;
  StatusBarDisplayed = false;
  MultipleChildrenEnabled = false;
  CoachingUser = false;
  LunessaConsent = false;
  /** Today's sleep diary is filled in. A new instance says so, which keeps reminders quiet until the server speaks. */
  SleepDiaryCheckinCompleted = true;
  VitalUserCreated = false;
  /** Today's goal is logged. */
  DailyLogComplete = false;
  UserData = new UserData();
  /** Version of the person's data, one of `UserVersions`. No value is not an old version. */
  UserVersion: number | undefined = 0;
  ProgramDay: number | undefined = 0;
  Challenge: UserChallenge | null = null;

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

  /** Takes everything but the password, the points and the form's state from the server's record. */
  populate(record: ServerRecord): void {
    this.UID = toNumber(record['UID'], 0);
    this.CUID = toNumber(record['CUID'], 0);
    this.CID = toNumber(record['CID'], 0);
    this.TrackId = toText(record['TrackId']);
    this.FirstName = toText(record['FirstName']);
    this.LastName = toText(record['LastName']);
    this.FullName = `${this.FirstName} ${this.LastName}`;
    this.Initials = this.FullName.split(' ').map((word) => word.charAt(0)).join('.');
    this.Username = toText(record['Username']).toLowerCase();
    this.Email = toText(record['EmailAddress']).toLowerCase();
    this.Mobile = toText(record['Mobile']);
    this.Status = toNumber(record['Status'], 0);
    this.Role = toNumber(record['Role'], 0);
    this.FTProvider = toNumber(record['FTProvider'], 0);
    this.FirstTime = toFlag(record['FirstTimeUser']);
    this.Questionnaire = toFlag(record['Questionnaire']);
    this.Verified = toFlag(record['Verified']);
    this.NextSteps = toFlag(record['NextSteps']);
    this.Onboarded = toFlag(record['Onboarded']);
    this.CompleteUser = toFlag(record['CompleteUser']);
    this.Token = toText(record['Token']);
    this.OptOutEmail = toFlag(record['OptOutEmail']);
    this.StatusBarDisplayed = toFlag(record['StatusBarDisplayed']);
    this.MultipleChildrenEnabled = toFlag(record['MultipleChildrenEnabled']);
    this.CoachingUser = toFlag(record['CoachingUser']);
    this.LunessaConsent = toFlag(record['LunessaConsent']);
    this.SleepDiaryCheckinCompleted = record['SleepDiaryCheckinCompleted'] ?? false;
    this.VitalUserCreated = record['VitalUserCreated'] ?? false;
    this.DailyLogComplete = record['DailyLogComplete'] ?? false;
    this.UserData = new UserData();
    this.UserData.populate(record['UserData']);
    this.UserVersion = toNumber(record['UserVersion']);
    this.ProgramDay = toNumber(record['ProgramDay']);
    this.Challenge = record['Challenge'] ?? null;
  }
}
