import { Directive } from '@angular/core';
import { ProgramContentPageBase } from '../program-content-page-base';

/** How long the next step is announced before it opens. */
const ANNOUNCEMENT = 2000;

/**
 * Where back leads once the plan is through. A back route into the plan itself is left over from a step that nobody came
 * back from, so the one remembered then still holds.
 */
export function backFromPlan(present: string, remembered: string, plan: string): string {
  return present.startsWith(`${plan}resolve/`) ? remembered : present;
}

/** Comes between two steps of a plan: it says which one is next, and opens it. */
@Directive()
export abstract class NextUpPage<Step extends { Title: string; MediaBGSecondaryColor: string }> extends ProgramContentPageBase {
  /** The step to go to next. */
  NextUp: Step | null = null;
  /** The next step is being announced. */
  bResolved = false;

  override onReady(): void {
    super.onReady();
    this.bResolved = false;
    this.NextUp = null;
    this.ProgramService.removeNextStep();
    this.ProgramService.removeBackStep();
    this.resolve(this.route.snapshot.paramMap.get('trackAlias') ?? '');
  }

  override isContentReady(): boolean {
    return true;
  }

  /** Decides where to go from the step that the person comes back from. */
  protected abstract resolve(alias: string): void;

  /** Opens a step that was announced. */
  protected abstract onSetNextTrack(step: Step): void;

  /** Announces a step and opens it; nothing can be tapped meanwhile. Without one the program goes on. */
  protected async announce(step: Step | undefined): Promise<void> {
    if (!step) return this.onNextStep();
    this.NextUp = step;
    this.bResolved = true;
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = step.MediaBGSecondaryColor;
    this.onAnimationIntro();
    await this.busy(() => this.pause(ANNOUNCEMENT));
    this.onSetNextTrack(step);
  }
}
