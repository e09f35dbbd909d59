/**
 * The tables of the questionnaire, its answers and results, and some slugs that other screens share. Answers travel to
 * the server with these values and results come back with them.
 */
export class AppConstants {
  /** The questionnaire's version where an installation names none. */
  static readonly QuestionnaireVersion = 5;
  static readonly QuestionnaireDelayTime = 200;
  /** Days of goal reminders, one notification id a day. */
  static readonly GOAL_PERIOD = 7;
  /** Number of steps of the questionnaire on screen; each start of a questionnaire sets it. */
  static MaxQuestion = 30;
  /** Distance between two steps of the questionnaire, in percent of its height. */
  static readonly QuestionOffset = 100;

  /** Route roots of the two questionnaires. */
  static readonly Questionnaires = { Initial: 'questionnaire', SleepReset: 'questionnaire-sleep-reset' } as const;
  /** How the questionnaire was reached. */
  static readonly Origins = { Public: 'Public', CompanyLink: 'CompanyLink' } as const;
  /** Ids of the ordered step routes: the first is the questionnaire. */
  static readonly RouteInstances = {
    Step1: 'step1',
    Step2: 'step2',
    Step3: 'step3',
    Step4: 'step4',
    Step5: 'step5',
    Results: 'results',
  } as const;
  /** Slugs of the questionnaire's sections and questions. "mediciation" is how the server knows it. */
  static readonly Questions = {
    Hero: 'start',
    Account: 'account',
    Name: 'name',
    You: 'you',
    CompanyInformation: 'company-information',
    BeforeBed: 'before-bed',
    InBed: 'in-bed',
    AfterBed: 'after-bed',
    Pain: 'pain',
    Medication: 'mediciation',
    LightsOut: 'lights-out',
    FallAsleep: 'fall-asleep',
    WakeUpTimes: 'wake-up-times',
    WakeUpDuration: 'wake-up-duration',
    WakeUp: 'wake-up',
    GetUp: 'get-up',
    TimeAsleep: 'time-asleep',
    SleepDisturbed: 'sleep-disturbed',
    WakeUpEarly: 'wake-up-early',
    WakeUpSound: 'wake-up-sound',
    FeelNotSlept: 'feel-not-slept',
    ThinkOfSleep: 'think-of-sleep',
    AfraidOfDisturbedSleep: 'afraid-of-disturbed-sleep',
    FitDuringDay: 'fit-during-day',
    SleepingPills: 'sleeping-pills',
    WorkLife: 'work-life',
    SAD: 'sad',
    Anxiety: 'anxiety',
    BotheredAnxiety: 'bothered-anxiety',
    BotheredWorry: 'bothered-worry',
    BotheredInterest: 'bothered-interest',
    BotheredDepressed: 'bothered-depressed',
    SnoreLoudly: 'snore-loudly',
    Fatigue: 'fatigue',
    StopBreathing: 'stop-breathing',
    Habits: 'habits',
    Environment: 'environment',
    RLS: 'rls',
    Mobile: 'mobile',
    Prize: 'prize',
    EmailAddress: 'email-address',
    RateProgramBefore: 'rate-program-before',
    RateProgramAfter: 'rate-program-after',
    RateProgramUX: 'rate-program-ux',
    ProgramRecommend: 'program-recommend',
    ChangeSleep: 'change-sleep',
    SleepImprovementProgram: 'sleep-improvement-program',
    Finish: 'finish',
    SleepReset: 'sleep-reset',
  } as const;
  /** Question slugs of the section on the person. */
  static readonly You = {
    DOB: 'DOB',
    Year: 'year',
    Month: 'month',
    Date: 'date',
    Age: 'age',
    Gender: 'gender',
    Weight: 'weight',
    Height: 'height',
    Neck: 'neck',
    BloodPressure: 'blood-pressure',
    Diabetes: 'diabetes',
  } as const;
  /** Question slugs of the section on the person's work. */
  static readonly CompanyInformation = {
    Division: 'division',
    Department: 'department',
    Office: 'office',
    SubLocation: 'sub-location',
    Role: 'role',
    ShiftWorker: 'shift-worker',
    ShiftChanges: 'shift-changes',
    WorkPattern: 'work-pattern',
  } as const;
  /** Question slugs of the account section. */
  static readonly Account = {
    Name: 'name',
    Email: 'email',
    Industry: 'industry',
    ShiftWorker: 'shift-worker',
  } as const;
  /** Question slugs of the section on the time before bed. */
  static readonly BeforeBed = {
    ThinkOfSleep: 'think-of-sleep',
    AfraidOfDisturbedSleep: 'afraid-of-disturbed-sleep',
    SleepingPills: 'sleeping-pills',
    Medication: 'medication',
  } as const;
  /** Question slugs of the section on the night. */
  static readonly InBed = {
    BedTime: 'bed-time',
    FallAsleep: 'fall-asleep',
    RLS: 'rls',
    Pain: 'pain',
    BathroomBreaks: 'bathroom-breaks',
    SleepDisturbed: 'sleep-disturbed',
    SnoreLoudly: 'snore-loudly',
    StopBreathing: 'stop-breathing',
    WakeUpSound: 'wake-up-sound',
    WakeUpDuration: 'wake-up-duration',
  } as const;
  /** Question slugs of the section on getting up. */
  static readonly AfterBed = {
    GetUp: 'get-up',
    GetUpDuration: 'get-up-duration',
    WakeUpEarly: 'wake-up-early',
    FeelNotSlept: 'feel-not-slept',
    Fatigue: 'fatigue',
    FitDuringDay: 'fit-during-day',
    TimeAsleep: 'time-asleep',
  } as const;
  /** Display style of a question. */
  static readonly DisplayClass = {
    Class1: 'class1',
    Class2: 'class2',
    Class3: 'class3',
    Class4: 'class4',
    Class5: 'class5',
    Class6: 'class6',
    Class7: 'class7',
    Class8: 'class8',
    Class9: 'class9',
    Class10: 'class10',
    Class11: 'class11',
    Class12: 'class12',
  } as const;

  // Answer scales: a key holds the stored value, with "R" the reversed one, with "Label" the text.

  /** Yes and no all over the app, in answers too. */
  static readonly Options = {
    Yes: 1, No: 0,
    YesLabel: 'Yes', NoLabel: 'No',
  } as const;
  static readonly Gender = {
    Male: 0, Female: 1, Other: 3,
    MaleLabel: 'Male', FemaleLabel: 'Female',
  } as const;
  static readonly InsomniaSleep = {
    Never: 0, Seldom: 1, Sometimes: 2, Mostly: 3, Always: 4,
    NeverR: 4, SeldomR: 3, SometimesR: 2, MostlyR: 1, AlwaysR: 0,
    NeverLabel: 'Never', SeldomLabel: 'Seldom', SometimesLabel: 'Sometimes', MostlyLabel: 'Mostly',
    AlwaysLabel: 'Always',
  } as const;
  static readonly InsomniaSleepReverse = {
    Never: 4, Seldom: 3, Sometimes: 2, Mostly: 1, Always: 0,
    NeverLabel: 'Never', SeldomLabel: 'Seldom', SometimesLabel: 'Sometimes', MostlyLabel: 'Mostly',
    AlwaysLabel: 'Always',
  } as const;
  static readonly Bothered = {
    NotAtAll: 0, SeveralDays: 1, MoreDays: 2, NearlyEveryDay: 3,
    NotAtAllLabel: 'Not at all', SeveralDaysLabel: 'Several days', MoreDaysLabel: 'More than half the days',
    NearlyEveryDayLabel: 'Nearly every day',
  } as const;
  static readonly Environment = {
    Never: 0, NotOften: 1, Occasionally: 2, MostNights: 3, EveryNight: 4,
    NeverLabel: 'Never', NotOftenLabel: 'Not often', OccasionallyLabel: 'Occasionally',
    MostNightsLabel: 'Most nights', EveryNightLabel: 'Every night',
  } as const;
  static readonly RestlessLegs = AppConstants.Environment;
  static readonly Habits = {
    ...AppConstants.Environment,
    NeverR: 4, NotOftenR: 3, OccasionallyR: 2, MostNightsR: 1, EveryNightR: 0,
    EveryDayLabel: 'Every day', MostDaysLabel: 'Most days',
  } as const;
  static readonly Anxiety = AppConstants.Environment;
  static readonly Fatigue = {
    No: 0, Occasionally: 1, Often: 2, Always: 3,
    NoLabel: 'No', OccasionallyLabel: 'Occasionally', OftenLabel: 'Often', AlwaysLabel: 'Always',
  } as const;
  static readonly Pain = {
    VeryMuch: 2, Somewhat: 1, No: 0,
    VeryMuchLabel: 'Very Much', SomewhatLabel: 'Somewhat', NoLabel: 'No',
  } as const;
  static readonly Medication = {
    Neither: 0, OTC: 1, Prescription: 2, Both: 3, NaturalTherapy: 4,
    NeitherLabel: 'Neither', OTCLabel: 'Over the counter', PrescriptionLabel: 'Prescription',
    BothLabel: 'All the above', NaturalTherapyLabel: 'Natural Therapy',
  } as const;
  static readonly WorkLife = {
    StronglyDisagree: 1, SomewhatDisagree: 2, Uncertain: 3, SomewhatAgree: 4, StronglyAgree: 5,
    StronglyDisagreeR: 5, SomewhatDisagreeR: 4, UncertainR: 3, SomewhatAgreeR: 2, StronglyAgreeR: 1,
    StronglyDisagreeLabel: 'Strongly disagree', SomewhatDisagreeLabel: 'Somewhat disagree',
    UncertainLabel: 'Uncertain', SomewhatAgreeLabel: 'Somewhat agree', StronglyAgreeLabel: 'Strongly agree',
  } as const;
  /** Centimetres that a picker starts from when no height is known. */
  static readonly HeightAverage = { Male: 175, Female: 160 } as const;
  /** Kilograms that a picker starts from when no weight is known. */
  static readonly WeightAverage = { Male: 85, Female: 70 } as const;
  /** Unit in which heights are shown and picked. */
  static readonly MeasurementMetric = { CM: 0, FOOT: 1 } as const;
  /** Unit in which weights are shown and picked. */
  static readonly WeightMetric = { KG: 0, POUND: 1 } as const;
  /** Half of the day of a 12-hour time. */
  static readonly TimePeriod = { AM: 0, PM: 1 } as const;
  /** Risk band of a result. */
  static readonly ResultTypes = { Acceptable: 1, Borderline: 2, High: 3 } as const;
  /** What a result measures, which decides how its value is read. */
  static readonly ResultType = {
    Risk: 0,
    Distress: 1,
    MentalHealth: 2,
    Scale: 3,
    Sleep: 4,
    Insomnia: 5,
    Children: 6,
  } as const;
  /** Severity bands of insomnia. */
  static readonly InsomniaResults = { Normal: 1, Borderline: 2, Mild: 3, Moderate: 4, Severe: 5 } as const;
  static readonly ChildrenResultTypes = { Good: 1, Bad: 2 } as const;
  /** Groups of results, spelled as the server sends them. */
  static readonly ResultCategories = {
    SleepEfficency: 'sleepEfficiency',
    Clinical: 'clinical',
    Insomnia: 'insomnia',
    Preseentism: 'preseentism',
    SAD: 'sad',
    PHQ4: 'phq4',
    Anxiety: 'anxiety',
    Depression: 'depression',
    Symptoms: 'symptoms',
    Habits: 'habits',
    Environment: 'environment',
    RLS: 'rls',
    SleepApnoea: 'sleepApnoea',
    ShiftWork: 'shiftWork',
    Sleep: 'sleep',
    Children: 'children',
  } as const;
  static readonly Categories = {
    UserInfo: 'userinfo',
    Demographic: 'demographic',
    Clinical: 'clinical',
    SleepEfficency: 'sleepefficency',
    Insomnia: 'insomnia',
    SAD: 'sad',
    Symptoms: 'symptoms',
    Habits: 'habits',
    Environment: 'environment',
    RLS: 'rls',
  } as const;
  static readonly Sleep = {
    InBed: 'bed-time',
    GetUp: 'get-up',
    FallAsleep: 'fall-asleep',
    TimeAsleep: 'time-asleep',
  } as const;
  /** Information texts that a page can ask for. */
  static readonly REQUEST_INFO = {
    CheckinSleep: 'checkin-sleep',
    CheckinSleepQuality: 'checkin-sleep-quality',
    CheckinSleepDay: 'checkin-sleep-day',
    CheckinMood: 'checkin-sleep-mood',
    CheckinEnergy: 'checkin-sleep-energy',
    CheckinFocus: 'checkin-sleep-focus',
    ActivationCode: 'activation-code',
    Password: 'password',
    CheckinAwake: 'checkin-awake',
    CheckinBedTime: 'checkin-bed-time',
    CheckinGetUp: 'checkin-get-up-time',
    Checkin: 'checkin',
    Wearable: 'wearable',
    CheckinSleepInfo: 'checkin-sleep-info',
    CheckinSleepDetail: 'checkin-sleep-detail',
    CheckinSleepRating: 'checkin-sleep-rating',
  } as const;
  /** Kind of day of a program check-in. */
  static readonly CheckinDayType = { Work: 0, Off: 1 } as const;
  /** Reminder switch of the routine planner and of goals. */
  static readonly RoutinePlannerNotification = { OFF: 0, ON: 1 } as const;
  /** Sections of the settings, each at "settings/" and its slug. */
  static readonly SettingsMenu = {
    ACCOUNT: 'account',
    PROFILE: 'profile',
    WEARABLES: 'wearables',
    CHECKIN: 'check-in',
    WINDDOWN: 'wind-down',
    RESET: 'reset',
    LEGAL: 'legal',
    NOTIFICATIONS: 'notifications',
    SUPPORT: 'support',
    TEST: 'test',
  } as const;
  /** Detail panels of an action-plan track. */
  static readonly DirectorTracksDetail = {
    PROGRAM_OVERVIEW: 'program-overview',
    HOW_IT_WORKS: 'how-it-works',
    MORE_INFO: 'more-info',
  } as const;
  /** The two views of the wind-down page. */
  static readonly WindDownOptions = { ROUTINE: 'routine', TOOLS: 'tools' } as const;
  static readonly ConsultationPreference = { VelnoraGP: 'Velnora GP', FamilyGP: 'Family GP' } as const;
}
