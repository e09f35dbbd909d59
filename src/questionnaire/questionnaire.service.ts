import { EventEmitter, inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { AppConstants } from '../core/constants/app-constants';
import { Installation } from '../core/models/installation';
import { QuestionField } from '../core/models/question-field';
import { ServerRecord } from '../core/models/record';
import { UserData } from '../core/models/user-data';
import { AssessmentResults } from '../core/services/assessment-results';
import { ClincalService } from '../core/services/clincal.service';
import { TimeService } from '../core/services/time.service';
import { twoDigits } from '../core/time-text';
import { ResultsService } from '../results/results.service';
import { createBody } from './answers';
import { check } from './checks';
import { QuestionnaireErrors } from './models/questionnaire-errors';
import { findQuestion, QuestionnaireSection } from './models/questionnaire-section';
import { QuestionnaireSession } from './models/questionnaire-session';
import { QuestionnaireFigures } from './questionnaire-figures';
import { chooseSteps, createSections } from './questions/sections';

const { Questions } = AppConstants;

/** `QuestionnaireVersion` of organisations that have the short questionnaire. */
const LITE = 100;

/** How long an answer stands before the next question comes, in milliseconds. */
const ANSWER_TIME = 150;

/** The sections that a run may have, as the session names them. */
const SECTIONS = [
  ...(['You', 'CompanyInformation', 'BeforeBed', 'InBed', 'AfterBed'] as const),
  ...(['SAD', 'Environment', 'Habits', 'Account', 'SleepReset'] as const),
];

/** The groups that a reply sorts its results into. */
const RESULT_GROUPS = ['Sleep', 'Disorders', 'MentalHealth', 'Diet', 'Physical', 'Work', 'Environment', 'Others'];
const RISKS = ['', 'Low risk', 'Medium Risk', 'High Risk'];

/** The sleep assessment in sections, from its first question until the answers are sent. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireService extends AssessmentResults {
  readonly ClincalService = inject(ClincalService);
  readonly TimeService = inject(TimeService);
  private readonly Figures = inject(QuestionnaireFigures);
  private readonly ResultsService = inject(ResultsService);

  /** Both exist only during a run. */
  Model!: QuestionnaireSession;
  Errors!: QuestionnaireErrors;
  /** Why the last check failed; "" when it did not. */
  ErrorReport = '';

  /** The sections of this run in their order. */
  QuestionnaireSteps: QuestionnaireSection[] = [];
  /** Slug of the section that the person is on. */
  QuestionId: string = Questions.You;
  /** The section and the question that the address names. */
  CurrentNestedSection: QuestionnaireSection | undefined;
  CurrentQuestion: QuestionField | undefined;

  /** This is the person's first questionnaire. */
  UserFirstTime = false;
  /** This is the questionnaire that closes the sleep reset. */
  bClosure = false;

  /** A section asks for the next question, or for the one before. The page listens. */
  readonly $nextQuestion = new EventEmitter<string>();
  readonly $prevQuestion = new EventEmitter<string>();
  private soon?: ReturnType<typeof setTimeout>;

  /** Says which questionnaire the next run is. */
  setClosure(closure: boolean): void {
    this.bClosure = closure;
  }

  /** Starts a run with what is known of the person. */
  init(): void {
    const { FirstTime, FTProvider } = this.ContextService.user!;
    const { Age, MeasurementMetric = 0, WeightMetric = 0, WearableValid } = this.profile;
    this.UserFirstTime = FirstTime;
    this.Errors = new QuestionnaireErrors();
    const { CID } = this.installation;
    this.Model = Object.assign(new QuestionnaireSession(), { CID, FTProvider, Age, MeasurementMetric, WeightMetric });
    if (WearableValid) this.takeNight();
    Object.assign(this.Model, createSections(this));
    if (this.profile.Gender !== undefined) this.calculateMetricsDefaults();
    if (!this.isQuestionnaireLite()) {
      this.calculateAge();
      if (!FirstTime) this.calculateShiftWorker();
    }
    this.QuestionnaireSteps = chooseSteps(this.Model);
    this.QuestionnaireSteps.forEach((section, index) => (section.StepNo = index + 1));
    AppConstants.MaxQuestion = this.QuestionnaireSteps.length;
  }

  /** Ends the run and forgets its answers. */
  destroy(): void {
    this.Model = this.Errors = undefined!;
    this.QuestionnaireSteps = [];
    this.CurrentNestedSection = this.CurrentQuestion = undefined;
    this.QuestionId = Questions.You;
    this.ErrorReport = '';
  }

  // Going on and back

  requestNextQuestion(): void {
    clearTimeout(this.soon);
    this.$nextQuestion.emit(this.QuestionId);
  }

  /** Lets the person see their answer marked. Whoever goes on or back by hand meanwhile stays where that led them. */
  requestNextQuestionSoon(): void {
    const answered = this.CurrentQuestion;
    clearTimeout(this.soon);
    this.soon = setTimeout(() => answered === this.CurrentQuestion && this.requestNextQuestion(), ANSWER_TIME);
  }

  requestPrevQuestion(): void {
    this.$prevQuestion.emit(this.QuestionId);
  }

  // Sections and their questions. Only visible questions are numbered, and only they are stepped to.

  /** The section of a slug, whether it is a step of this run or only sent with it. */
  getNestedQuestion(section: string): QuestionnaireSection | undefined {
    const name = this.nameOf(section);
    return name && this.Model[name];
  }

  getField(alias: string, section: QuestionnaireSection | undefined): QuestionField | undefined {
    return findQuestion(section, alias);
  }

  getNestedFieldByQuestionNumber(section: QuestionnaireSection, number: number): QuestionField | undefined {
    return section.Structure.find(({ Visible, QuestionNumber }) => Visible && QuestionNumber === number);
  }

  getFirstQuestionFromNested(section: QuestionnaireSection): QuestionField | undefined {
    return this.getNestedFieldByQuestionNumber(section, 0);
  }

  getNextNestedQuestion(section: QuestionnaireSection): QuestionField | undefined {
    return this.getNestedFieldByQuestionNumber(section, this.numberIn(section) + 1);
  }

  getPreviousNestedQuestion(section: QuestionnaireSection): QuestionField | undefined {
    return this.getNestedFieldByQuestionNumber(section, Math.max(this.numberIn(section) - 1, 0));
  }

  isFirstNestedQuestion(section: QuestionnaireSection): boolean {
    return this.numberIn(section) === 0;
  }

  isLastNestedQuestion(section: QuestionnaireSection): boolean {
    return this.numberIn(section) === section.TotalQuestions - 1;
  }

  // Checks

  resetErrors(): void {
    this.Errors.reset();
  }

  /** Checks the question that a section is on, or with `all` every question of this run, and shows what is wrong. */
  validate(section: string, all: boolean): boolean {
    this.ErrorReport = '';
    this.ContextService.clearError();
    const steps = this.QuestionnaireSteps.filter(({ Alias }) => all || Alias === section);
    for (const { Alias, CurrentStep, Structure } of steps) {
      for (const question of Structure) {
        const message = (all || question.Alias === CurrentStep) && check(Alias, question, this);
        if (!message) continue;
        this.ErrorReport = message;
        Object.assign(this.Errors, { [this.nameOf(Alias)!]: message });
      }
    }
    if (this.ErrorReport) this.ContextService.setError(this.ErrorReport);
    return !this.ErrorReport;
  }

  /** Checks everything that was asked. */
  validateModel(): boolean {
    this.resetErrors();
    return this.validate('', true);
  }

  // What follows from the answers

  /** Works out the usual night from its times. */
  calculateTimeAsleep(): void {
    this.Figures.calculateTimeAsleep(this.Model);
  }

  calculateBMI(): void {
    this.Figures.calculateBMI(this.Model);
  }

  calculateAge(): void {
    this.Figures.calculateAge(this.Model);
  }

  /** Proposes a height and a weight where none is known. */
  calculateMetricsDefaults(): void {
    this.Figures.calculateMetricsDefaults(this.Model);
  }

  /** Who doesn't work shifts is not asked whether they change. */
  calculateShiftWorker(): void {
    this.Figures.calculateShiftWorker(this.Model);
  }

  /** The neck from which on sleep apnoea is more likely, such as "43 cm/16.9 inches". */
  getNeckMeasurementLabel(): string {
    return this.Figures.getNeckMeasurementLabel(this.Model);
  }

  /** A date as "1985-03-07". */
  formatDOB(year: number, month: number, day: number): string {
    return [year, twoDigits(month), twoDigits(day)].join('-');
  }

  // Sending

  /**
   * Sends the answers once. The reply's `Data` is the id of the result. Without a request, because one is under way or
   * an answer is missing, it is an empty failure.
   */
  async submitRequest(): Promise<ApiResponse> {
    if (this.Model.bResultsRequested || !this.validateModel()) {
      return { Data: null, ErrorCode: 0, ErrorMessage: '', Succeeded: false };
    }
    // The run may be gone when the reply comes.
    const [session, version] = [this.Model, this.getQuestionnaireVersion()];
    this.calculateBMI();
    this.calculateShiftWorker();
    if (!this.isWearableActive()) this.calculateTimeAsleep();
    if (!this.isQuestionnaireLite()) this.calculateAge();
    session.bResultsRequested = true;
    session.TimeEnd = new Date();
    session.TimeToComplete = (session.TimeEnd.getTime() - session.TimeStart.getTime()) / 1000;

    const reply = await this.post(LegacyApiPaths.COMPLETE_QUESTIONNAIRE, createBody(session, this.bClosure, version));
    if (!reply.Succeeded) return reply;
    // Those that are held belong to the assessment before.
    this.ResultsService.Results = null;
    this.reportResults(reply.Data ?? {}, session, version);
    this.updateUser(reply.Data?.['UserData']);
    return { ...reply, Data: reply.Data?.['Result']?.['ID'] };
  }

  /** The words for a result's band in analytics. */
  getResultItemProgressClass(result: number): string {
    return RISKS[Math.min(result, RISKS.length - 1)] ?? '';
  }

  // What the organisation and the person bring along

  /** The person's organisation, which nobody answers questions without. */
  get installation(): Installation {
    return this.ContextService.installation!;
  }

  /** What is known of the person; nothing when they have told nothing. */
  get profile(): Partial<UserData> {
    return this.ContextService.user?.UserData ?? {};
  }

  isQuestionnaireLite(): boolean {
    return this.installation.QuestionnaireVersion === LITE;
  }

  getQuestionnaireVersion(): number {
    return this.installation.QuestionnaireVersion || AppConstants.QuestionnaireVersion;
  }

  isUserFirstTime(): boolean {
    return this.UserFirstTime;
  }

  /** A sleep tracker counts the person's nights, so they are not asked for them. */
  isWearableActive(): boolean {
    return (this.ContextService.user?.FTProvider ?? 0) > 0 && !!this.profile.WearableValid;
  }

  private reportResults(data: ServerRecord, session: QuestionnaireSession, version: number): void {
    const properties: ServerRecord = { TimeToComplete: session.TimeToComplete };
    for (const [name, { Score, Result }] of this.resultsIn(data['Result'] ?? {}, RESULT_GROUPS)) {
      properties[`${name}Score`] = Score;
      properties[`${name}Result`] = Result;
      properties[`${name}ResultLabel`] = this.getResultItemProgressClass(Result);
    }
    this.trackResults(data, { ...properties, QuestionnaireVersion: version }, session);
  }

  /** The tracker's figures stand in for those that would follow from the answers. */
  private takeNight(): void {
    const { TimeInBed, TimeAwake, TimeAsleep, SleepEfficiency, SleepGetUpSameDay } = this.profile;
    Object.assign(this.Model, { TimeInBed, TimeAwake, TimeAsleep, SleepEfficiency, SleepGetUpSameDay });
  }

  private nameOf(section: string): (typeof SECTIONS)[number] | undefined {
    return SECTIONS.find((name) => Questions[name] === section);
  }

  private numberIn(section: QuestionnaireSection): number {
    return this.getField(section.CurrentStep, section)?.QuestionNumber ?? -1;
  }
}
