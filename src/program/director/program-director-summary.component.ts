import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ProgramDirector, ProgramDirectorContentConfig } from '../models/director';
import { ProgramContentPageBase } from '../program-content-page-base';
import { PlanStep, PlanStepsComponent } from './plan-steps/plan-steps.component';
import { ProgramDirectorService } from './program-director.service';

const GREEN = { dark: '#17882b', light: '#3def60' };
const ORANGE = { dark: '#f9a400', light: '#ffcf77' };

/** How a decided step looks, by the class of its decision; without one it counts as complete. */
const DECIDED: Record<string, [icon: string, colours: typeof GREEN]> = {
  '': ['', GREEN],
  complete: ['answer-tick', GREEN],
  'partial-complete': ['answer-tick', ORANGE],
  later: ['clock', ORANGE],
};

/** The person's action plan inside a program: what the assessment found, and what to do about each. */
@Component({
  selector: 'program-director-summary',
  template: `
    @if (isReady() && Collection; as plan) {
      <section class="content-body one-thing">
        <img class="program-image content-body-item" alt="" [src]="'account-new-onboard-3.png' | getAsset: 'icons'" />
        <h1 class="content-body-item">Your action plan</h1>
        <plan-steps action="Take action" [steps]="Steps" (opened)="onNextStep()" />
      </section>
    }
  `,
  imports: [SharedModule, PlanStepsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorSummaryComponent extends ProgramContentPageBase {
  private readonly ProgramDirectorService = inject(ProgramDirectorService);

  Collection: ProgramDirectorContentConfig | null = null;
  Steps: PlanStep[] = [];

  override onReady(): void {
    super.onReady();
    const plan: ProgramDirectorContentConfig = this.content.ConfigData;
    this.Collection = this.ProgramDirectorService.ProgramDirectorCollection = plan;
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = '';
    this.ProgramDirectorService.resetNextSteps();
    this.offerNext('Take Action');

    if (plan.Directors.length === 0) return super.onNextStep();
    if (plan.Directors.length === 1) return this.openTrack(plan.Directors[0]);
    if (plan.OnboardComplete) return this.navigate(this.getNextStep());
    const next = this.ProgramDirectorService.getNextDirector();
    if (next?.Track) next.Track.NextStepActive = true;
    this.Steps = plan.Directors.map((director) => describe(director));
    this.onAnimationIntro();
  }

  /** Opens what nothing was decided about; when there is nothing left the program goes on. */
  override onNextStep(): void {
    const next = this.ProgramDirectorService.getNextDirector();
    if (next) this.openTrack(next);
    else super.onNextStep();
  }

  private openTrack({ Alias }: ProgramDirector): void {
    const base = this.ProgramService.getCurrentProgramSectionItemBaseURL();
    this.onTransition(true, `${base}program-director/track/${encodeURIComponent(Alias)}`);
  }
}

function describe({ Title, Track, MediaBGSecondaryColor }: ProgramDirector): PlanStep {
  const step = { title: Title, text: Track?.Description ?? '', isNext: Track?.NextStepActive ?? false };
  if (!Track?.ActionConfirmed) {
    const circle = { background: MediaBGSecondaryColor, border: '#ffffff' };
    return { ...step, icon: '', circle, line: { colour: '#ffffff', dotted: true } };
  }
  const { MediaClass = '', TitleStatus = '' } = Track.SelectedOption ?? {};
  const [icon, colours] = DECIDED[MediaClass] ?? ['', undefined];
  const background = colours?.dark ?? MediaBGSecondaryColor;
  return {
    ...step,
    icon,
    decision: { label: TitleStatus, background: colours?.light ?? '' },
    circle: { background, border: background },
    line: { colour: colours?.dark ?? '#ffffff', dotted: false },
  };
}
