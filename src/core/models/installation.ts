import { LanguageOption } from './language-option';
import { ServerRecord, toFlag, toList, toModels, toNumber, toText } from './record';

/** A choice that the client offers for the details of a person's work. */
export interface WorkOption {
  Title: string;
  TitleAnnotation?: string;
  /** Of a work pattern: 1 when it has shifts, and the hours at which people who work so usually go to bed and get up. */
  ShiftWork?: number;
  DefaultBedTime?: number;
  DefaultWakeupTime?: number;
}

/** An e-mail domain that may register, with "@" in front. */
export interface EmailWhitelistEntry {
  EmailDomain: string;
}

/** An outside service that people may sign in with. */
export interface AuthProvider {
  VID: number;
  Title: string;
}

/** Where a person may say that they heard of the app. */
export interface OriginOption {
  Id: number;
  Value: string;
}

const languages = [
  { ID: 'en', Title: 'English', Symbols: false },
  { ID: 'it', Title: 'Italiano', Symbols: false },
  { ID: 'zh-Hans', Title: '简体中文', Symbols: true },
  { ID: 'ja', Title: '日本語', Symbols: true },
];

const authProviderTitles: Record<number, string> = { 1: 'Outlook', 2: 'Google' };

/** The client through which people reach the app: an employer, a health fund or the public edition. */
export class Installation {
  CID = 0;
  Title = '';
  /** Short name of the client, which also names its logo and its legal pages. */
  Alias = '';
  /** Region whose servers and language the client uses. */
  Region: string | undefined = '';
  ParentId = 0;
  Parent: ServerRecord | string = '';

  Departments: WorkOption[] = [];
  Divisions: WorkOption[] = [];
  Offices: WorkOption[] = [];
  Roles: WorkOption[] = [];
  WorkPatterns: WorkOption[] = [];
  Prizes: ServerRecord[] = [];
  EmailWhitelist: EmailWhitelistEntry[] = [];
  AuthProviders: AuthProvider[] = [];
  OriginOptions: OriginOption[] = [];
  /** Ids of the programs that are open to the client. */
  AvailablePrograms: number[] = [];
  /** Pathways of the action plan that are open to the client, such as "mental-health". */
  AvailablePathways: string[] = [];
  Languages: LanguageOption[] = [];

  /** A new account must verify its e-mail address. */
  VerificationEnabled = false;
  /** Above 0, signing in asks for a code after the password. */
  TwoFactorAuth?: number;
  /** Registration asks which of `OriginOptions` holds. */
  AskOrigin = false;
  /** Screens show the client's logo in place of the app's. */
  LogoPoweredBy = false;
  PlatformDisclaimerCustomMessage = '';
  /** The client has its own page of terms; the next two likewise. */
  CustomTerms = false;
  CustomPrivacyPolicy = false;
  CustomPrizeTerms = false;
  PrizeDraw = false;
  /** The prize for finishing the assessment; "" for none. */
  PrizeText = '';

  /** 0 stands for the app's own version, 100 for the short variant. */
  QuestionnaireVersion = 0;
  /** The assessment is closed. */
  QuestionnaireClosure = false;
  /** The first and last section of the assessment do not swipe. */
  QuestionnaireOnboardingDisabled = false;
  DiabetesAvailable = false;
  SubLocation = false;
  /** The assessment asks for shift work in detail, not for a work pattern. */
  WorkPatternDetail = false;
  AskTip = false;
  /** Days from an assessment to the next one. */
  ReassessmentTimeframe = 0;
  /** One of `OfferTypes`, or no value. */
  OfferType?: number;

  /** The app is not open yet; people wait. */
  EmbargoPlatform = false;
  EmbargoPlatformMessage = '';
  DisableSleepReset = false;
  DisableSleepResetLeaderboard = false;
  /** 0 makes the sleep reset a group program; anything else, also no value, an individual one. */
  ResetType?: number;
  SleepKit = false;
  ProgramsOpen = false;
  /** The client's challenge counts as complete. */
  ChallengeComplete = false;
  AutoEnrolChallenge = false;
  /** Goals cannot be changed once chosen. */
  GoalLock = false;
  /** How many family members a person may invite. */
  FamilyInviteLimit = 0;
  /** Home never leads into the program's closing conversation. */
  DisableVelnoraClosure = false;
  /** The client takes part in the World Sleep Day challenge. */
  IsWSDChallenge = false;
  WSDStartDate: Date | string | undefined;
  Debug = false;

  // carried along as the server sends them
  RegisterBlocked = false;
  PlatformDisclaimer = false;
  QuestionnaireAuth = false;
  ResultsDisabled = false;
  DisableLibrary = false;
  DisableBookAChat = false;
  DisableSleepApnoea = false;
  DisableInsomnia = false;
  DisableGPLetter = false;
  InsomniaProgram = false;
  CustomCollectionNotice = false;
  MedicationDisclaimer = '';
  SurveyOverall = '';
  SurveyLearning = '';
  AccountCaption = '';
  DirectAuth = false;
  DirectAuthOrigin = '';
  SleepApnoeaProgram = false;
  DisableQuestionnaire = false;
  MicrositeViewEngine = '';
  LookupMember = false;
  MultipleChildrenEnabled = false;
  ShowChildClients = false;
  LogoOverride: any = undefined;
  ShowLomirInHome = false;

  /** Takes everything from the server's record or from another installation, which stays as it is. */
  populate(record: ServerRecord): void {
    this.populateIdentity(record);
    this.populateSwitches(record);
    this.populateCarried(record);
    this.populateLists(record);
  }

  /** Adds e-mail domains to those that may register, or puts them in their place. */
  updateEmailWhitelist(entries: EmailWhitelistEntry[], replace: boolean): void {
    this.EmailWhitelist = replace ? [...entries] : [...this.EmailWhitelist, ...entries];
  }

  private populateIdentity(record: ServerRecord): void {
    this.CID = toNumber(record['CID'], 0);
    this.Title = toText(record['Title']);
    this.Alias = toText(record['Alias']);
    this.Region = record['Region'] ?? undefined;
    this.ParentId = toNumber(record['ParentId'], 0);
    this.Parent = record['Parent'] ?? '';
  }

  private populateSwitches(record: ServerRecord): void {
    this.VerificationEnabled = toFlag(record['VerificationEnabled']);
    this.TwoFactorAuth = toNumber(record['TwoFactorAuth']);
    this.AskOrigin = record['AskOrigin'] === true;
    this.LogoPoweredBy = toFlag(record['LogoPoweredBy']);
    this.PlatformDisclaimerCustomMessage = toText(record['PlatformDisclaimerCustomMessage']);
    this.CustomTerms = record['CustomTerms'] ?? false;
    this.CustomPrivacyPolicy = record['CustomPrivacyPolicy'] ?? false;
    this.CustomPrizeTerms = record['CustomPrizeTerms'] ?? false;
    this.PrizeDraw = record['PrizeDraw'] === true;
    this.PrizeText = toText(record['PrizeText']);

    this.QuestionnaireVersion = toNumber(record['QuestionnaireVersion'], 0);
    this.QuestionnaireClosure = toFlag(record['QuestionnaireClosure']);
    this.QuestionnaireOnboardingDisabled = toFlag(record['QuestionnaireOnboardingDisabled']);
    this.DiabetesAvailable = toFlag(record['DiabetesAvailable']);
    this.SubLocation = toFlag(record['SubLocation']);
    this.WorkPatternDetail = toFlag(record['WorkPatternDetail']);
    this.AskTip = record['AskTip'] === true;
    this.ReassessmentTimeframe = toNumber(record['ReassessmentTimeframe'], 42);
    this.OfferType = toNumber(record['OfferType']);

    this.EmbargoPlatform = toFlag(record['EmbargoPlatform']);
    this.EmbargoPlatformMessage = toText(record['EmbargoPlatformMessage']);
    this.DisableSleepReset = toFlag(record['DisableSleepReset']);
    this.DisableSleepResetLeaderboard = toFlag(record['DisableSleepResetLeaderboard']);
    this.ResetType = toNumber(record['ResetType']);
    this.SleepKit = toFlag(record['SleepKit']);
    this.ProgramsOpen = toFlag(record['ProgramsOpen']);
    this.ChallengeComplete = this.ProgramsOpen;
    this.AutoEnrolChallenge = toFlag(record['AutoEnrolChallenge']);
    this.GoalLock = toFlag(record['GoalLock']);
    this.FamilyInviteLimit = toNumber(record['FamilyInviteLimit'], 0);
    this.DisableVelnoraClosure = record['DisableVelnoraClosure'] ?? false;
    this.IsWSDChallenge = toFlag(record['IsWSDChallenge']);
    const start = record['WSDStartDate'] ?? undefined;
    this.WSDStartDate = this.IsWSDChallenge && start ? new Date(start) : start;
    this.Debug = toFlag(record['Debug']);
  }

  private populateCarried(record: ServerRecord): void {
    this.RegisterBlocked = toFlag(record['RegisterBlocked']);
    this.PlatformDisclaimer = toFlag(record['PlatformDisclaimer']);
    this.QuestionnaireAuth = toFlag(record['QuestionnaireAuth']);
    this.ResultsDisabled = toFlag(record['ResultsDisabled']);
    this.DisableLibrary = toFlag(record['DisableLibrary']);
    this.DisableBookAChat = toFlag(record['DisableBookAChat']);
    this.DisableSleepApnoea = toFlag(record['DisableSleepApnoea']);
    this.DisableInsomnia = toFlag(record['DisableInsomnia']);
    this.DisableGPLetter = toFlag(record['DisableGPLetter']);
    this.InsomniaProgram = toFlag(record['InsomniaProgram']);
    this.CustomCollectionNotice = record['CustomCollectionNotice'] ?? false;
    this.MedicationDisclaimer = toText(record['MedicationDisclaimer']);
    this.SurveyOverall = toText(record['SurveyOverall']);
    this.SurveyLearning = toText(record['SurveyLearning']);
    this.AccountCaption = toText(record['AccountCaption']);
    this.DirectAuth = toFlag(record['DirectAuth']);
    this.DirectAuthOrigin = toText(record['DirectAuthOrigin']);
    this.SleepApnoeaProgram = toFlag(record['SleepApnoeaProgram']);
    this.DisableQuestionnaire = toFlag(record['DisableQuestionnaire']);
    this.MicrositeViewEngine = toText(record['MicrositeViewEngine']);
    this.LookupMember = toFlag(record['LookupMember']);
    this.MultipleChildrenEnabled = toFlag(record['MultipleChildrenEnabled']);
    this.ShowChildClients = record['ShowChildClients'] ?? false;
    this.LogoOverride = record['LogoOverride'] ?? undefined;
    this.ShowLomirInHome = record['ShowLomirInHome'] ?? false;
  }

  private populateLists(record: ServerRecord): void {
    this.Departments = toList(record['Departments']);
    this.Divisions = toList(record['Divisions']);
    this.Offices = toList(record['Offices']);
    this.Roles = toList(record['Roles']);
    this.WorkPatterns = toList(record['WorkPatterns']);
    this.Prizes = toList(record['Prizes']);
    this.Languages = toModels(languages, LanguageOption);

    // entries that change are copies, since the record may be an installation that others hold
    this.AuthProviders = toList<AuthProvider>(record['AuthProviders']).map((provider) => {
      const VID = Number(provider.VID);
      return { ...provider, VID, Title: authProviderTitles[VID] ?? provider.Title };
    });
    this.EmailWhitelist = toList<EmailWhitelistEntry>(record['EmailWhitelist']).map((entry) => {
      const domain = entry.EmailDomain;
      return { ...entry, EmailDomain: domain && !domain.startsWith('@') ? `@${domain}` : domain };
    });
    this.OriginOptions = this.AskOrigin
      ? toList<OriginOption>(record['OriginOptions']).map(({ Id, Value }) => ({ Id, Value }))
      : [];

    if (record['ProgramMappings']) {
      const mappings = toList<{ PID: unknown; director?: string | null }>(record['ProgramMappings']);
      this.AvailablePrograms = mappings.map(({ PID }) => Number(PID));
      this.AvailablePathways = [...new Set(mappings.flatMap(({ director }) => director ?? []))];
    } else {
      this.AvailablePrograms = toList(record['AvailablePrograms']);
      this.AvailablePathways = toList(record['AvailablePathways']);
    }
  }
}
