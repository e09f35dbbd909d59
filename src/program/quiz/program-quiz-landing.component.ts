import { ChangeDetectionStrategy, Component, HostListener, inject } from '@angular/core';
import { NavigationEnd } from '@angular/router';
import { ChatInputTypes, MediaTypes } from '../../core/constants/enums';
import { QuestionField } from '../../core/models/question-field';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { takesKey } from '../../shared/keys';
import { SharedModule } from '../../shared/shared.module';
import { QuizContentConfig } from '../models/quiz';
import { ProgramContentPageBase } from '../program-content-page-base';
import { StepAnswerComponent } from '../step-answer/step-answer.component';
import { getAnswerLabel, isToBeJudged, judge } from './judge';
import { ProgramQuizService } from './program-quiz.service';

/** How long an answer stands before it is taken in, in milliseconds. */
const ANSWER_TIME = 150;
/** How long it takes until the explanation of a judged answer is there, and until the person may go on from it. */
const EXPLANATION_TIME = 400;
const READING_TIME = 600;

/** Asks a quiz, a question at a time. */
@Component({
  selector: 'program-quiz-landing',
  templateUrl: './program-quiz-landing.component.html',
  styleUrl: './program-quiz-landing.component.css',
  imports: [SharedModule, StepAnswerComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramQuizLandingComponent extends ProgramContentPageBase {
  private readonly AssetService = inject(AssetService);
  private readonly ProgramQuizService = inject(ProgramQuizService);
  protected readonly Types = ChatInputTypes;
  protected readonly MediaTypes = MediaTypes;
  protected readonly getAnswerLabel = getAnswerLabel;

  ProgramQuiz: QuizContentConfig | null = null;
  /** The question on the screen; none in a quiz without questions. */
  SelectedField: QuestionField | null = null;
  /** An answer has just been judged, and the person may go on once they have read why. */
  bQuizActive = false;
  bSubmitting = false;

  override ngOnInit(): void {
    // One page shows all the questions; only the address changes.
    this.untilLeft(this.router.events.subscribe((event) => event instanceof NavigationEnd && this.checkQuizStep()));
    super.ngOnInit();
  }

  override onReady(): void {
    super.onReady();
    this.bSubmitting = false;
    this.ProgramQuiz = this.ProgramQuizService.ProgramQuiz = this.content.ConfigData;
    this.checkQuizStep();
  }

  /** Shows the question that the address names, or the first one. */
  checkQuizStep(): void {
    const quiz = this.ProgramQuiz;
    if (!quiz || !this.isReady()) return;
    this.onTransitionReset();
    this.bQuizActive = false;
    const service = this.ProgramQuizService;
    const step = service.getStep(this.route.snapshot.paramMap.get('stepId') ?? '') ?? quiz.Structure[0];
    quiz.CurrentStep = step?.Alias ?? '';
    if (step) service.provideAnswer(step);
    this.SelectedField = step ?? null;
    this.offerNext(service.isFirstQuestion() && !service.isFinalStep() ? 'Start' : 'Next');
    this.onAnimationIntro();
  }

  // Next and back

  /** Takes the answer in. One with a right answer is explained before the person goes on. */
  override onNextStep(): void {
    const step = this.SelectedField;
    if (!step) return super.onNextStep();
    if (this.ContextService.isPanelMoving() || this.bSubmitting) return;
    void this.busy(() => this.takeAnswer(step)).then((isDone) => isDone && this.onQuizNextQuestion());
  }

  override onBackStep(): void {
    const previous = this.ProgramQuizService.getPrevStep();
    if (previous) this.onTransition(false, this.getRoute(previous));
    else super.onBackStep();
  }

  onQuizNextQuestion(): void {
    if (this.ContextService.isPanelMoving()) return;
    this.bQuizActive = false;
    const next = this.ProgramQuizService.getNextStep();
    if (next) this.onTransition(true, this.getRoute(next));
    else void this.submit();
  }

  /** Enter goes on, except where it presses the button that has the focus, or begins a line. */
  @HostListener('document:keydown.enter', ['$event'])
  onKeyPress(event: Event): void {
    const step = this.SelectedField;
    if (!step || this.ContextService.isDisableNavigation()) return;
    if (takesKey(event as KeyboardEvent, step.Type === ChatInputTypes.TEXTAREA) !== 1) return;
    event.preventDefault();
    event.stopPropagation();
    this.later(1, () => this.ContextService.Processing || this.onNextStep());
  }

  /** Says whether the person may go on. */
  private async takeAnswer(step: QuestionField): Promise<boolean> {
    await this.pause(ANSWER_TIME);
    if (!this.ProgramQuizService.validateField(step)) return false;
    if (!isToBeJudged(step)) return true;
    judge(step);
    await this.pause(EXPLANATION_TIME);
    step.FieldClass = step.QuizExplainationClass;
    await this.pause(READING_TIME);
    this.bQuizActive = true;
    return false;
  }

  private async submit(): Promise<void> {
    const service = this.ProgramQuizService;
    if (!service.validateForm()) return;
    this.bSubmitting = true;
    const reply = await this.busy(() => this.whileOpen(service.SubmitQuiz()));
    if (reply.Succeeded) return super.onNextStep();
    this.bSubmitting = false;
    this.ContextService.setError('There was an error submitting.');
  }

  private getRoute({ Alias }: QuestionField): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}quiz/${this.ProgramQuiz!.Alias}/${Alias}`;
  }

  // Pictures

  getCoverIcon({ Alias }: QuizContentConfig): string {
    return this.AssetService.getAssetExSVG('quiz/cover-icons', `${Alias}.svg`);
  }

  getCoverImage({ CoverImage }: QuizContentConfig): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('quiz/cover-images', CoverImage));
  }

  getStepIcon({ Image }: QuestionField): string {
    return this.AssetService.getAssetExSVG('quiz/icons', Image);
  }

  /** A banner, or a larger picture. */
  getStepImage(step: QuestionField): Record<string, string> {
    const folder = step.ImageType === MediaTypes.IMAGE ? 'quiz/banner' : 'quiz/cover';
    return pictureStyle(this.AssetService.getAssetEx(folder, step.Image), step);
  }
}
