import { Directive, inject } from '@angular/core';
import { NavigationEnd } from '@angular/router';
import { AppConstants } from '../core/constants/app-constants';
import { ChatInputTypes } from '../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { elements } from '../shared/motion';
import { PageBase } from '../shared/page-base';
import { samePlace } from '../shared/page-life';
import { takesKey } from '../shared/keys';
import { check } from './checks';
import { QuestionnaireSection } from './models/questionnaire-section';
import { QuestionnaireService } from './questionnaire.service';

const { CompanyInformation, Options, Questionnaires, Questions } = AppConstants;

/** Words of an address that stand for a section's first question. */
const FIRST = ['start', 'cover'];

/** The hour of the night in which a section is asked. */
const SCENES: Record<string, string> = {
  [Questions.InBed]: 'night-peak',
  [Questions.Habits]: 'night-middle',
  [Questions.Environment]: 'night-middle',
};

/** After these the section is over for somebody who doesn't work shifts. */
const SHIFT_QUESTIONS: string[] = [CompanyInformation.ShiftWorker, CompanyInformation.WorkPattern];

/**
 * Runs a questionnaire. It is one page for all questions: the address names the current one, and going on means going
 * to the next address.
 */
@Directive({ host: { '(document:keydown)': 'onKeyPress($event)' } })
export abstract class QuestionnairePageBase extends PageBase {
  readonly QuestionnaireService = inject(QuestionnaireService);
  /** How the questionnaire's addresses begin, one of `Questionnaires` of `AppConstants`. */
  protected abstract readonly QuestionnaireType: string;

  bReady = false;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isValidSignIn()) {
      this.RedirectUnauthenticatedUser();
      return;
    }
    const service = this.QuestionnaireService;
    this.ContextService.track(TrackEvents.QUESTIONNAIRE_START, TrackCategories.QUESTIONNAIRE, TrackActions.VIEW, 1);
    service.setClosure(this.isQuestionnaireClosure());
    service.init();
    this.untilLeft(service.$nextQuestion.subscribe(() => this.onNextQuestion()));
    this.untilLeft(service.$prevQuestion.subscribe(() => this.onPreviousQuestion()));
    this.untilLeft(
      this.router.events.subscribe((event) => {
        if (event instanceof NavigationEnd) this.handleQuestionTransition();
      }),
    );
    this.bReady = true;

    // Whatever address led here, a run begins with its first question.
    const first = this.addressOf(Questions.You);
    const isThere = [first, `${Questionnaires.Initial}/you/start`].some((entry) => samePlace(entry, this.router.url));
    if (isThere) this.handleQuestionTransition();
    else this.navigate(first);
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    if (this.bReady) this.QuestionnaireService.destroy();
    this.bReady = false;
  }

  /** Shows the question that the address names. An address that names none changes nothing. */
  handleQuestionTransition(): void {
    const { id, step } = this.route.snapshot.params;
    const service = this.QuestionnaireService;
    const section = service.QuestionnaireSteps.find(({ Alias }) => Alias === id);
    const question = FIRST.includes(step)
      ? section && service.getFirstQuestionFromNested(section)
      : service.getField(step, section);
    if (section && question?.Visible) {
      service.QuestionId = id;
      service.CurrentNestedSection = section;
      service.CurrentQuestion = question;
      for (const step of service.QuestionnaireSteps) {
        // Whoever comes to another section begins with its first question.
        const { Alias, QuestionNumber } = step === section ? question : service.getFirstQuestionFromNested(step)!;
        Object.assign(step, { CurrentStep: Alias, CurrentQuestionNumber: QuestionNumber });
      }
    }
    for (const page of elements('stepContainerInner')) page.scrollTop = 0;
    this.onTransitionReset();
    this.onAnimationIntro();
  }

  // Going on and back

  validateField(): boolean {
    const service = this.QuestionnaireService;
    service.resetErrors();
    return service.validate(service.QuestionId, false);
  }

  onRequestNextQuestion(): void {
    if (this.validateField()) this.QuestionnaireService.requestNextQuestion();
  }

  onNextQuestion(): void {
    if (this.isNavigationDisabled() || !this.validateField()) return;
    const service = this.QuestionnaireService;
    const section = this.getSection();
    const question = service.getNextNestedQuestion(section);
    if (this.isQuestionLast()) {
      this.trackSection(section);
      void this.onSubmitQuestionnaire();
    } else if (question && !this.isWithoutShifts(section)) {
      this.navigateQuestionnaireTransition(true, section.Alias, question.Alias);
    } else {
      section.Completed = true;
      if (!question) this.trackSection(section);
      this.navigateQuestionnaireTransition(true, service.QuestionnaireSteps[section.StepNo].Alias);
    }
  }

  /** From a section's first question it goes back to the first one of the section before. */
  onPreviousQuestion(): void {
    if (this.isNavigationDisabled() || this.isFirstQuestion()) return;
    const service = this.QuestionnaireService;
    const section = this.getSection();
    service.resetErrors();
    if (service.isFirstNestedQuestion(section)) {
      const before = service.QuestionnaireSteps[section.StepNo - 2];
      before.Completed = false;
      this.navigateQuestionnaireTransition(false, before.Alias);
    } else {
      this.navigateQuestionnaireTransition(false, section.Alias, service.getPreviousNestedQuestion(section)?.Alias);
    }
  }

  /** The first question leads out of the questionnaire: to what came before it, or to where the person came from. */
  override onBackButton(): void {
    if (!this.bReady) return;
    if (!this.isFirstQuestion()) {
      this.onPreviousQuestion();
    } else if (this.QuestionnaireService.isUserFirstTime()) {
      const tracked = (this.ContextService.user?.FTProvider ?? 0) > 0;
      this.onTransition(false, tracked ? 'questionnaire-intro' : 'questionnaire-onboarding');
    } else {
      this.onTransition(false, this.ContextService.getBackRoute('home'));
    }
  }

  /** A section that is done leads one step back. */
  onClickNested(section: QuestionnaireSection): void {
    if (section.Completed) this.QuestionnaireService.requestPrevQuestion();
  }

  /** Goes on and back with keys, wherever the focus is; false keeps the key from the browser. */
  onKeyPress(event: KeyboardEvent): boolean {
    const direction = this.bReady ? takesKey(event, this.isTextArea()) : 0;
    const { CurrentQuestion, QuestionId } = this.QuestionnaireService;
    // Without an answer Tab passes on, to "Back" and "Next".
    if (direction > 0 && event.key === 'Tab' && check(QuestionId, CurrentQuestion!, this.QuestionnaireService)) return true;
    if (direction > 0) this.onRequestNextQuestion();
    if (direction < 0) this.onBackButton();
    return direction === 0;
  }

  navigateQuestionnaireTransition(forward: boolean, section: string, question?: string): void {
    this.onTransition(forward, this.addressOf(section, question));
  }

  // Sending

  /** Sends the answers. The person may have left when the reply comes, and even have begun anew. */
  async onSubmitQuestionnaire(): Promise<void> {
    const service = this.QuestionnaireService;
    const session = service.Model;
    if (session.bResultsRequested || !service.validateModel()) return;
    const reply = await this.busy(() => service.submitRequest());
    if (!reply.Succeeded) session.bResultsRequested = false;
    if (!this.isOpen) return;
    if (reply.Succeeded) this.handleSubmitSuccess();
    else this.ContextService.setError(reply.ErrorMessage);
  }

  /** Opens the new results. */
  handleSubmitSuccess(): void {
    this.onTransition(true, 'home/mode/results');
  }

  // What the page shows

  isQuestionnaireClosure(): boolean {
    return this.QuestionnaireType === Questionnaires.SleepReset;
  }

  isResultsRequested(): boolean {
    return this.QuestionnaireService.Model.bResultsRequested;
  }

  getSection(): QuestionnaireSection {
    return this.QuestionnaireService.getNestedQuestion(this.QuestionnaireService.QuestionId)!;
  }

  isFirstQuestion(): boolean {
    const section = this.getSection();
    return section.StepNo === 1 && this.QuestionnaireService.isFirstNestedQuestion(section);
  }

  isQuestionLast(): boolean {
    const section = this.getSection();
    return section.StepNo === AppConstants.MaxQuestion && this.QuestionnaireService.isLastNestedQuestion(section);
  }

  isCover(): boolean {
    return this.QuestionnaireService.CurrentQuestion?.Type === ChatInputTypes.COVER;
  }

  isTextArea(): boolean {
    return this.QuestionnaireService.CurrentQuestion?.Type === ChatInputTypes.TEXTAREA;
  }

  getNextLabel(): string {
    if (this.isFirstQuestion()) return 'Start';
    return this.isQuestionLast() ? 'Get Results' : 'Next';
  }

  getState(): string {
    return SCENES[this.QuestionnaireService.QuestionId] ?? 'night-begin';
  }

  /** How far the person has come, as the width of a bar. */
  getQuestionnaireProgress(): { width: string } {
    return { width: `${this.getPartDone()}%` };
  }

  /** That in percent. The section that they are on counts as done, and its questions after that. */
  protected getPartDone(): number {
    if (this.isFirstQuestion()) return 0;
    const { StepNo, CurrentQuestionNumber, TotalQuestions } = this.getSection();
    return Math.min(((StepNo + CurrentQuestionNumber / (TotalQuestions + 1)) / AppConstants.MaxQuestion) * 100, 100);
  }

  private addressOf(section: string, question?: string): string {
    const service = this.QuestionnaireService;
    const alias = question ?? service.getFirstQuestionFromNested(service.getNestedQuestion(section)!)?.Alias;
    return `${this.QuestionnaireType}/${section}/${alias}`;
  }

  private isWithoutShifts({ Alias, CurrentStep }: QuestionnaireSection): boolean {
    const isAsked = Alias === Questions.CompanyInformation && SHIFT_QUESTIONS.includes(CurrentStep);
    return isAsked && this.QuestionnaireService.Model.ShiftWorker !== Options.Yes;
  }

  private trackSection({ Alias, StepNo }: QuestionnaireSection): void {
    const { QUESTIONNAIRE_SECTION_COMPLETE } = TrackEvents;
    this.ContextService.track(QUESTIONNAIRE_SECTION_COMPLETE, TrackCategories.QUESTIONNAIRE, TrackActions.SUBMIT, 1, {
      Alias,
      StepNo,
    });
  }
}
