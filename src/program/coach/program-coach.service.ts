import { inject, Injectable } from '@angular/core';
import { ChatInputTypes, CoachDisplayModes } from '../../core/constants/enums';
import { ContextService } from '../../core/services/context.service';
import { CoachContentConfig, CoachStep } from '../models/coach';
import { StepPlayer } from '../step-player';

/** Plays a coaching session, and checks its answers. They stay with the person. */
@Injectable({ providedIn: 'root' })
export class ProgramCoachService extends StepPlayer<CoachStep> {
  private readonly ContextService = inject(ContextService);

  /** The session that is played; its pages set it. */
  ProgramCoach = new CoachContentConfig();

  protected get played(): CoachContentConfig {
    return this.ProgramCoach;
  }

  /** Whether an answer will do. The app says why when it won't. */
  validateField({ FieldValue, OptionalField, Type }: CoachStep): boolean {
    if (OptionalField === 1) return true;
    const answer = FieldValue ?? null;
    const isMissing =
      (Type === ChatInputTypes.OPTIONS && answer === null) ||
      (Type === ChatInputTypes.TEXTAREA && !String(answer ?? '').trim());
    if (isMissing) this.ContextService.setError('Please answer the question');
    return !isMissing;
  }

  isTextEnabled(): boolean {
    return this.ProgramCoach.DisplayMode === CoachDisplayModes.TEXT || this.isTextAudioEnabled();
  }

  isAudioEnabled(): boolean {
    return this.ProgramCoach.DisplayMode === CoachDisplayModes.AUDIO || this.isTextAudioEnabled();
  }

  isTextAudioEnabled(): boolean {
    return this.ProgramCoach.DisplayMode === CoachDisplayModes.TEXT_AUDIO;
  }

  isFieldTypeTextArea({ Type }: CoachStep): boolean {
    return Type === ChatInputTypes.TEXTAREA;
  }

  isFieldTypeSlider({ Type }: CoachStep): boolean {
    return Type === ChatInputTypes.SLIDER;
  }

  isFieldTypeOptions({ Type }: CoachStep): boolean {
    return Type === ChatInputTypes.OPTIONS;
  }
}
