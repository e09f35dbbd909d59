import { inject, Injectable } from '@angular/core';
import { ApiResponse } from '../core/api/api-response';
import { LegacyApiPaths } from '../core/constants/api-paths';
import { AppConstants } from '../core/constants/app-constants';
import { ServerRecord } from '../core/models/record';
import { ResultsService } from '../results/results.service';
import { createBody } from './answers';
import { check } from './checks';
import { QuestionnaireErrors } from './models/questionnaire-errors';
import { QuestionnaireSection } from './models/questionnaire-section';
import { QuestionnaireSession } from './models/questionnaire-session';
import { QuestionnaireFigures } from './questionnaire-figures';
import { createAfterBedQuestions, createInBedQuestions } from './questions/night';
import { createAccountQuestions, createCompanyInformationQuestions, createYouQuestions } from './questions/person';
import {
  createBeforeBedQuestions,
  createEnvironmentQuestions,
  createHabitsQuestions,
  createSADQuestions,
  createSleepResetQuestions,
} from './questions/same-for-everybody';

const { Questions } = AppConstants;

/** The groups that a reply sorts its results into. */
const RESULT_GROUPS = ['Sleep', 'Disorders', 'MentalHealth', 'Diet', 'Physical', 'Work', 'Environment', 'Others'];
const RISKS = ['', 'Low risk', 'Medium Risk', 'High Risk'];

/** The sleep assessment in sections, from its first question until the answers are sent. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireService extends QuestionnaireFigures {
  private readonly ResultsService = inject(ResultsService);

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
    this.createSections();
    this.QuestionnaireSteps = this.chooseSteps();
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

  // Sending

  /**
   * Sends the answers once. The reply's `Data` is the id of the result. Without a request, because one is under way or
   * an answer is missing, it is an empty failure.
   */
  async submitRequest(): Promise<ApiResponse> {
    if (this.Model.bResultsRequested || !this.validateModel()) {
      return { Data: null, ErrorCode: 0, ErrorMessage: '', Succeeded: false };
    }
    // All three may be gone when the reply comes.
    const [session, version, { user }] = [this.Model, this.getQuestionnaireVersion(), this.ContextService];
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
    this.updateUser(user, reply.Data?.['UserData']);
    return { ...reply, Data: reply.Data?.['Result']?.['ID'] };
  }

  /** The words for a result's band in analytics. */
  getResultItemProgressClass(result: number): string {
    return RISKS[Math.min(result, RISKS.length - 1)] ?? '';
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

  // The sections of a run

  private createSections(): void {
    const session = this.Model;
    const lite = this.isQuestionnaireLite();
    session.You = createYouQuestions(this);
    if (this.profile.Gender !== undefined) this.calculateMetricsDefaults();
    session.BeforeBed = createBeforeBedQuestions();
    session.InBed = createInBedQuestions(this);
    session.AfterBed = createAfterBedQuestions(this);
    session.Habits = createHabitsQuestions(this.installation.AskTip, lite);
    if (lite) {
      session.Account = createAccountQuestions(this);
    } else {
      session.CompanyInformation = createCompanyInformationQuestions(this);
      session.SAD = createSADQuestions();
      session.Environment = createEnvironmentQuestions();
    }
    if (this.bClosure) session.SleepReset = createSleepResetQuestions();
  }

  /** Somebody who comes back is not asked for their work again; what is known of it is sent all the same. */
  private chooseSteps(): QuestionnaireSection[] {
    const { You, CompanyInformation: work, BeforeBed, InBed, AfterBed, SAD, Environment, Habits } = this.Model;
    const { Account, SleepReset } = this.Model;
    const asked = this.UserFirstTime && work?.TotalQuestions ? work : undefined;
    const steps = [You, asked, BeforeBed, InBed, AfterBed, SAD, Environment, Habits, Account, SleepReset];
    return steps.filter((section) => section !== undefined);
  }

  /** The tracker's figures stand in for those that would follow from the answers. */
  private takeNight(): void {
    const { TimeInBed, TimeAwake, TimeAsleep, SleepEfficiency, SleepGetUpSameDay } = this.profile;
    Object.assign(this.Model, { TimeInBed, TimeAwake, TimeAsleep, SleepEfficiency, SleepGetUpSameDay });
  }
}
