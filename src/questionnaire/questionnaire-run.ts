import { EventEmitter, inject, Injectable } from '@angular/core';
import { AppConstants } from '../core/constants/app-constants';
import { Installation } from '../core/models/installation';
import { QuestionField } from '../core/models/question-field';
import { UserData } from '../core/models/user-data';
import { AssessmentResults } from '../core/services/assessment-results';
import { ClincalService } from '../core/services/clincal.service';
import { TimeService } from '../core/services/time.service';
import { QuestionnaireErrors } from './models/questionnaire-errors';
import { QuestionnaireSection } from './models/questionnaire-section';
import { QuestionnaireSession } from './models/questionnaire-session';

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

/** The run that is on the screen: its steps and questions, where the person is, and what the organisation wants. */
@Injectable()
export abstract class QuestionnaireRun extends AssessmentResults {
  readonly ClincalService = inject(ClincalService);
  readonly TimeService = inject(TimeService);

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

  // Steps and sections

  /** The section of a slug, whether it is a step of this run or only sent with it. */
  getNestedQuestion(section: string): QuestionnaireSection | undefined {
    const name = this.nameOf(section);
    return name && this.Model[name];
  }

  protected nameOf(section: string): (typeof SECTIONS)[number] | undefined {
    return SECTIONS.find((name) => Questions[name] === section);
  }

  // The questions of a section. Only visible ones are numbered, and only they are stepped to.

  getField(alias: string, section: QuestionnaireSection | undefined): QuestionField | undefined {
    return section?.Structure.find(({ Alias }) => Alias === alias);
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

  private numberIn(section: QuestionnaireSection): number {
    return this.getField(section.CurrentStep, section)!.QuestionNumber;
  }
}
