import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireFrameComponent } from '../questionnaire-frame/questionnaire-frame.component';

/** Says what the sleep test is, before its first question. */
@Component({
  selector: 'questionnaire-intro-page',
  templateUrl: './questionnaire-intro.component.html',
  imports: [SharedModule, QuestionnaireFrameComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireIntroComponent extends PageBase {
  bReady = false;

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) {
      this.RedirectUnauthenticatedUser();
      return;
    }
    this.bReady = true;
    this.ContextService.track(TrackEvents.QUESTIONNAIRE_INTRO, TrackCategories.QUESTIONNAIRE, TrackActions.VIEW, 1);
    this.onAnimationIntro();
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  override onBackButton(): void {
    this.onTransition(false, 'program/velnora-vosk/intro/vosk-setup/start');
  }

  /** Somebody whose tracker is connected already is not offered one. */
  override onNextButton(): void {
    const tracked = (this.ContextService.user?.FTProvider ?? 0) > 0;
    this.onTransition(true, tracked ? 'questionnaire/you/start' : 'questionnaire-onboarding');
  }
}
