/*
 * Describes the organisations that people can belong to, as plain data. An entry in the list gives
 * its identity, its region and the settings in which it departs from the common ones, which stand
 * in a separate object of defaults. The two are not merged here, so an entry read on its own
 * leaves `ReassessmentTimeframe`, for one, undefined unless it sets it. The small constants in
 * between are evaluated while the module loads and have to stay above the objects that use them.
 */
import type { RegionId } from '../store.ts';

/** An organisation as the app receives it, with the codes that lead to it. The alias is always a code too. */
export interface Installation {
  /**
   * Unique in the list, and the value that `ParentId` points to. The Australian entries run from 1
   * to 13, the American ones start at 101.
   */
  CID: number;
  Title: string;
  /**
   * Lower case, with hyphens between words. The sample accounts in people.ts name their
   * organisation by this string, so a new alias has to be carried over there.
   */
  Alias: string;
  /**
   * A sample account repeats the region next to its organisation, and the two have to agree.
   */
  Region: RegionId;
  /** Further codes, in lower case. A code may lead to several organisations: a parent comes before the others. */
  codes?: string[];
  /**
   * The `CID` of the parent, absent for an organisation that has none. The code 'orchard-all'
   * leads to 9, 10 and 11, where 10 and 11 both carry the parent id 9.
   */
  ParentId?: number;
  /**
   * A number used as a flag, 0 or 1, as is the next field. Some other switches, such as
   * `AskOrigin`, are real booleans, so a strict comparison has to suit the field.
   */
  VerificationEnabled?: number;
  TwoFactorAuth?: number;
  /**
   * Domains occur both bare and with a leading @, so a comparison has to cope with either form.
   * The default is an empty list.
   */
  EmailWhitelist?: { EmailDomain: string }[];
  /**
   * Has no default, so it is undefined unless the entry sets it; here it accompanies `AskOrigin:
   * true`.
   */
  OriginOptions?: { Id: number; Value: string }[];
  /**
   * Lets an entry carry settings that are not declared above, such as `EmbargoPlatform`. The price
   * is that a misspelt optional field compiles too, and that an undeclared one is read as unknown
   * and must be narrowed first.
   */
  [field: string]: unknown;
}

/**
 * The parameter is called `Title` so that the shorthand property gets its key from it:
 * `titles('Hobart')` gives one object with the title 'Hobart' and an empty annotation. Each call
 * builds a new array.
 */
const titles = (...names: string[]) => names.map((Title) => ({ Title, TitleAnnotation: '' }));

/**
 * Times are whole hours on the 24-hour clock. A wake-up hour below the bedtime falls on the next
 * day: 22 to 7 is 7 + 24 - 22 = 9 hours, while the night shift's 8 to 15 is 7 hours within one
 * day.
 */
const workPatterns = [
  { Title: 'Monday to Friday, days', DefaultBedTime: 22, DefaultWakeupTime: 7, ShiftWork: 0 },
  { Title: 'Rotating shifts', DefaultBedTime: 23, DefaultWakeupTime: 7, ShiftWork: 1 },
  { Title: 'Night shift', DefaultBedTime: 8, DefaultWakeupTime: 15, ShiftWork: 1 },
];

/** What every organisation sends unless it says otherwise. */
export const installationDefaults = {
  OfferType: 0,
  QuestionnaireVersion: 0,
  ReassessmentTimeframe: 42,
  VerificationEnabled: 0,
  TwoFactorAuth: 0,
  FamilyInviteLimit: 0,
  ProgramsOpen: 0,
  ResetType: 1,
  AskOrigin: false,
  AskTip: false,
  PrizeDraw: false,
  Departments: [],
  Divisions: [],
  Offices: [],
  Roles: [],
  WorkPatterns: workPatterns,
  Prizes: [],
  EmailWhitelist: [],
  AuthProviders: [],
  AvailablePathways: ['mental-health', 'sleep-apnoea', 'insomnia'],
  AvailablePrograms: [1, 2, 3],
};

/**
 * Order matters where entries share a code: the parent has to precede its children.
 */
export const installations: Installation[] = [
  {
    CID: 1,
    Title: 'Harbour & Pine',
    Alias: 'harbour',
    Region: 'AU',
    FamilyInviteLimit: 3,
    ResetType: 0,
    VerificationEnabled: 1,
    AskTip: true,
    Departments: titles('Workshop', 'Design', 'Sales', 'People and Culture'),
    Offices: titles('Hobart', 'Melbourne', 'Working from home'),
    Roles: titles('Team member', 'Team leader', 'Manager'),
  },
  {
    CID: 2,
    Title: 'Kestrel Rail',
    Alias: 'kestrel',
    Region: 'AU',
    AskOrigin: true,
    OriginOptions: [
      { Id: 1, Value: 'A poster at work' },
      { Id: 2, Value: 'My manager or a colleague' },
      { Id: 3, Value: 'An email' },
      { Id: 4, Value: 'Somewhere else' },
    ],
    WorkPatternDetail: 1,
    DiabetesAvailable: 1,
    SubLocation: 1,
    Divisions: titles('Passenger', 'Freight', 'Track and signals'),
    Roles: titles('Driver', 'Conductor', 'Controller', 'Maintenance', 'Office'),
  },
  {
    CID: 3,
    Title: 'Steadfast Recovery',
    Alias: 'steadfast',
    Region: 'AU',
    OfferType: 1,
    FamilyInviteLimit: 2,
    ReassessmentTimeframe: 28,
    PlatformDisclaimerCustomMessage:
      'Velnora is part of your recovery plan. It does not replace the advice of your treating practitioners.',
  },
  {
    CID: 4,
    Title: 'Northern Wattle Health',
    Alias: 'nwh',
    Region: 'AU',
    LogoPoweredBy: 1,
    CustomPrivacyPolicy: 1,
  },
  { CID: 5, Title: 'Northern Wattle Health staff', Alias: 'nwhstaff', Region: 'AU', LogoPoweredBy: 1 },
  {
    CID: 6,
    Title: 'Brightwater Council',
    Alias: 'brightwater',
    Region: 'AU',
    codes: ['wsd'],
    IsWSDChallenge: 1,
    WSDStartDate: '2030-03-15',
  },
  {
    CID: 7,
    Title: 'Copperfield Bank',
    Alias: 'copperfield',
    Region: 'AU',
    TwoFactorAuth: 1,
    EmailWhitelist: [{ EmailDomain: 'copperfield.example' }],
    Departments: titles('Branches', 'Cards', 'Lending', 'Technology'),
  },
  {
    CID: 8,
    Title: 'Daybreak Airlines',
    Alias: 'daybreak',
    Region: 'AU',
    EmbargoPlatform: 1,
    EmbargoPlatformMessage: 'Daybreak Airlines takes off with Velnora soon. We will email you on the day the doors open.',
  },
  {
    CID: 9,
    Title: 'Orchard Group',
    Alias: 'orchard',
    Region: 'AU',
    codes: ['orchard-all'],
    PrizeDraw: true,
    PrizeText: 'a weekend away for two',
    EmailWhitelist: [{ EmailDomain: '@orchard.example' }],
  },
  {
    CID: 10,
    Title: 'Orchard Foods',
    Alias: 'orchard-foods',
    Region: 'AU',
    codes: ['orchard-all'],
    ParentId: 9,
  },
  {
    CID: 11,
    Title: 'Orchard Transport',
    Alias: 'orchard-transport',
    Region: 'AU',
    codes: ['orchard-all'],
    ParentId: 9,
  },
  { CID: 12, Title: 'Lantern Studios', Alias: 'lantern', Region: 'AU' },
  {
    CID: 13,
    Title: 'Saltmarsh Swimmers',
    Alias: 'saltmarsh',
    Region: 'AU',
    QuestionnaireVersion: 100,
    ReassessmentTimeframe: 7,
    Departments: titles('Health and care', 'Building and trades', 'Schools', 'Shops and hospitality', 'Office work', 'Something else'),
  },
  {
    CID: 101,
    Title: 'Juniper Labs',
    Alias: 'juniper',
    Region: 'US',
    Departments: titles('Research', 'Manufacturing', 'Operations'),
    Offices: titles('Portland', 'Austin', 'Remote'),
  },
  { CID: 102, Title: 'Halcyra members', Alias: 'halcyra', Region: 'US' },
];
