import { ChangeDetectionStrategy, Component, inject, OnDestroy, OnInit } from '@angular/core';
import { NavigationEnd } from '@angular/router';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';
import { AudioHappening, AudioPlayer } from '../../shared/audio/audio-player';
import { SharedModule } from '../../shared/shared.module';
import { CoachStep } from '../models/coach';
import { StepAnswerComponent } from '../step-answer/step-answer.component';
import { ProgramCoachPage } from './program-coach-page';

/** How long an answer stands before it is taken in, in milliseconds. */
const ANSWER_TIME = 150;
/** After this question a short session may end. */
const LAST_SHORT_QUESTION = 5;

/** One step of a session after another: an advice to read or to hear, and then a question. */
@Component({
  selector: 'program-coach-landing',
  templateUrl: './program-coach-landing.component.html',
  styleUrl: './program-coach-landing.component.css',
  imports: [SharedModule, StepAnswerComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramCoachLandingComponent extends ProgramCoachPage implements OnInit, OnDestroy {
  private readonly AssetService = inject(AssetService);
  private readonly DialogsService = inject(DialogsService);

  readonly player = new AudioPlayer({
    onHappening: (happening) => this.onAudioHappening(happening),
    onProgress: (percent) => (this.ProgramCoachAdvice!.PlaybackValue = percent),
  });

  /** The step on the screen; none in a session without steps. */
  ProgramCoachAdvice: CoachStep | null = null;
  /** Shows the question by itself, or takes the answer in. */
  private nextTimer: ReturnType<typeof setTimeout> | undefined;

  override ngOnInit(): void {
    // One page shows all the steps; only the address changes.
    this.untilLeft(this.router.events.subscribe((event) => event instanceof NavigationEnd && this.checkCoachStep()));
    super.ngOnInit();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.clearAudio();
  }

  override onReady(): void {
    super.onReady();
    this.checkCoachStep();
  }

  /** Shows the step that the address names, or the first one. */
  checkCoachStep(): void {
    if (!this.ProgramCoach || !this.isReady()) return;
    this.onTransitionReset();
    this.clearAudio();
    const service = this.ProgramCoachService;
    const step = service.getStep(this.route.snapshot.paramMap.get('coachAdviceId') ?? '') ?? this.ProgramCoach.Structure[0];
    this.ProgramCoachAdvice = step ?? null;
    if (!step) return;
    this.ProgramCoach.CurrentStep = step.Alias;
    this.offerNext(service.isFinalStep() ? 'Finish' : 'Next');
    this.offerBack('Back');
    if (service.isAudioEnabled()) this.player.open(this.AssetService.getMediaAssetEx('coach/audio', `${step.Alias}.mp3`));
    this.cancelLater(this.nextTimer);
    if (!step.FieldDisplay) this.nextTimer = this.later(step.DisplayTime * 1000, () => this.onNextStep());
    this.onAnimationIntro();
  }

  // Next and back

  /** Shows the question first, and then takes its answer in. */
  override onNextStep(): void {
    this.cancelLater(this.nextTimer);
    const step = this.ProgramCoachAdvice;
    if (!step) return super.onNextStep();
    if (step.FieldDisplay) this.nextTimer = this.later(ANSWER_TIME, () => this.goOn(step));
    else step.FieldDisplay = true;
  }

  override onBackStep(): void {
    this.cancelLater(this.nextTimer);
    this.clearAudio();
    const previous = this.ProgramCoachService.getPrevStep();
    if (previous) this.onTransition(false, this.getRoute(previous.Alias));
    else super.onBackStep();
  }

  validate(): boolean {
    return this.ProgramCoachService.validateField(this.ProgramCoachAdvice!);
  }

  private goOn(step: CoachStep): void {
    if (!this.validate()) return;
    this.clearAudio();
    this.onTransition(true, this.getRoute(this.getNextPage(step)));
  }

  private getNextPage({ QuestionNumber }: CoachStep): string {
    const next = this.ProgramCoachService.getNextStep();
    if (!next) return 'session/end';
    return QuestionNumber === LAST_SHORT_QUESTION && !this.ProgramCoach!.FullCoach ? 'full-questions/continue' : next.Alias;
  }

  // The coach's voice

  clearAudio(): void {
    this.player.release();
    if (this.ProgramCoachAdvice) Object.assign(this.ProgramCoachAdvice, { isPlaying: false, PlaybackValue: 0 });
  }

  /** The coach speaks as soon as he can. */
  private onAudioHappening(happening: AudioHappening): void {
    const step = this.ProgramCoachAdvice!;
    step.isPlaying = this.player.AudioPlaying;
    if (happening === 'error') void this.DialogsService.alert('There was an error getting this meditation.');
    if (happening !== 'loaded') return;
    step.CanPlay = true;
    this.player.onClickPlayAudio();
  }

  // Looks

  getClassForDisplayMode(): string {
    if (this.ProgramCoachService.isTextAudioEnabled()) return 'text-audio-enabled';
    return this.ProgramCoachService.isAudioEnabled() ? 'audio-enabled' : 'text-enabled';
  }

  /** Whether the question is answered here. */
  isField(step: CoachStep): boolean {
    const service = this.ProgramCoachService;
    return service.isFieldTypeTextArea(step) || service.isFieldTypeOptions(step) || service.isFieldTypeSlider(step);
  }

  getCover({ Alias, MediaPlacement, MediaPlaceholderBGColor }: CoachStep): Record<string, string> {
    const picture = this.AssetService.getAssetEx('coach/images', `${Alias}.jpg`);
    return pictureStyle(picture, { MediaBGColor: MediaPlaceholderBGColor, MediaPlacement });
  }
}
