import { LanguageOption } from './language-option';
import { flag, from, given, list, model, number, optional, text } from './model';
import { ServerRecord, toModels, toNumber } from './record';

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
interface AuthProvider {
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

const isTrue = (value: unknown): boolean => value === true;

// Entries that change are copies: the record may be an installation that others hold.

const domains = (entries: unknown): EmailWhitelistEntry[] =>
  list<EmailWhitelistEntry>(entries).map((entry) => {
    const domain = entry.EmailDomain;
    return { ...entry, EmailDomain: domain && !domain.startsWith('@') ? `@${domain}` : domain };
  });

const providers = (entries: unknown): AuthProvider[] =>
  list<AuthProvider>(entries).map((provider) => {
    const VID = Number(provider.VID);
    return { ...provider, VID, Title: authProviderTitles[VID] ?? provider.Title };
  });

/** The client through which people reach the app: an employer, a health fund or the public edition. */
export class Installation extends model({
  CID: number,
  Title: text,
  /** Short name of the client, which also names its logo and its legal pages. */
  Alias: text,
  /** Region whose servers and language the client uses. */
  Region: given<string | undefined>(undefined),
  ParentId: number,
  Parent: given<ServerRecord | string>(''),

  Departments: list<WorkOption>,
  Divisions: list<WorkOption>,
  Offices: list<WorkOption>,
  Roles: list<WorkOption>,
  WorkPatterns: list<WorkOption>,
  Prizes: list<ServerRecord>,
  EmailWhitelist: domains,
  AuthProviders: providers,
  OriginOptions: (options, { AskOrigin }): OriginOption[] =>
    isTrue(AskOrigin) ? list<OriginOption>(options).map(({ Id, Value }) => ({ Id, Value })) : [],
  /** Ids of the programs that are open to the client. */
  AvailablePrograms: (programs, { ProgramMappings }): number[] =>
    ProgramMappings ? list(ProgramMappings).map(({ PID }) => Number(PID)) : list(programs),
  /** Pathways of the action plan that are open to the client, such as "mental-health". */
  AvailablePathways: (pathways, { ProgramMappings }): string[] =>
    ProgramMappings ? [...new Set(list(ProgramMappings).flatMap(({ director }) => director ?? []))] : list(pathways),
  Languages: () => toModels(languages, LanguageOption),

  /** A new account must verify its e-mail address. */
  VerificationEnabled: flag,
  /** Above 0, signing in asks for a code after the password. */
  TwoFactorAuth: optional,
  /** Registration asks which of `OriginOptions` holds. */
  AskOrigin: isTrue,
  /** The registration shows the client's logo. */
  LogoPoweredBy: flag,
  PlatformDisclaimerCustomMessage: text,
  /** The client has its own page of terms; the next two likewise. */
  CustomTerms: given(false),
  CustomPrivacyPolicy: given(false),
  CustomPrizeTerms: given(false),
  PrizeDraw: isTrue,
  /** The prize for finishing the assessment; "" for none. */
  PrizeText: text,

  /** 0 stands for the app's own version, 100 for the short variant. */
  QuestionnaireVersion: number,
  /** The assessment is closed. */
  QuestionnaireClosure: flag,
  /** The first and last section of the assessment do not swipe. */
  QuestionnaireOnboardingDisabled: flag,
  DiabetesAvailable: flag,
  SubLocation: flag,
  /** The assessment asks for shift work in detail, not for a work pattern. */
  WorkPatternDetail: flag,
  AskTip: isTrue,
  /** Days from an assessment to the next one. */
  ReassessmentTimeframe: (days) => toNumber(days, 42),
  /** One of `OfferTypes`, or no value. */
  OfferType: optional,

  /** The app is not open yet; people wait. */
  EmbargoPlatform: flag,
  EmbargoPlatformMessage: text,
  DisableSleepReset: flag,
  DisableSleepResetLeaderboard: flag,
  /** 0 makes the sleep reset a group program; anything else, also no value, an individual one. */
  ResetType: optional,
  SleepKit: flag,
  ProgramsOpen: flag,
  /** The client's challenge counts as complete. */
  ChallengeComplete: from('ProgramsOpen', flag),
  AutoEnrolChallenge: flag,
  /** Goals cannot be changed once chosen. */
  GoalLock: flag,
  /** How many family members a person may invite. */
  FamilyInviteLimit: number,
  /** Home never leads into the program's closing conversation. */
  DisableVelnoraClosure: given(false),
  /** The client takes part in the World Sleep Day challenge. */
  IsWSDChallenge: flag,
  WSDStartDate: (start: any, { IsWSDChallenge }): Date | string | undefined =>
    flag(IsWSDChallenge) && start ? new Date(start) : (start ?? undefined),
  Debug: flag,

  // carried along as the server sends them
  RegisterBlocked: flag,
  PlatformDisclaimer: flag,
  QuestionnaireAuth: flag,
  ResultsDisabled: flag,
  DisableLibrary: flag,
  DisableBookAChat: flag,
  DisableSleepApnoea: flag,
  DisableInsomnia: flag,
  DisableGPLetter: flag,
  InsomniaProgram: flag,
  CustomCollectionNotice: given(false),
  MedicationDisclaimer: text,
  SurveyOverall: text,
  SurveyLearning: text,
  AccountCaption: text,
  DirectAuth: flag,
  DirectAuthOrigin: text,
  SleepApnoeaProgram: flag,
  DisableQuestionnaire: flag,
  MicrositeViewEngine: text,
  LookupMember: flag,
  MultipleChildrenEnabled: flag,
  ShowChildClients: given(false),
  LogoOverride: given<any>(undefined),
  ShowLomirInHome: given(false),
}) {
  override Region: string | undefined = '';
  override Languages: LanguageOption[] = [];
  override ReassessmentTimeframe = 0;

  /** Adds e-mail domains to those that may register, or puts them in their place. */
  updateEmailWhitelist(entries: EmailWhitelistEntry[], replace: boolean): void {
    this.EmailWhitelist = replace ? [...entries] : [...this.EmailWhitelist, ...entries];
  }
}
