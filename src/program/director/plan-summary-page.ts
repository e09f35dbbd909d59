import { Directive } from '@angular/core';
import { ProgramContentPageBase } from '../program-content-page-base';
import { Plan, PlanService, PlanStep } from './plan.service';

const GREEN = { dark: '#17882b', light: '#3def60' };
const ORANGE = { dark: '#f9a400', light: '#ffcf77' };

/** How a decided step looks, by the class of its decision. */
const DECIDED: Record<string, [icon: string, colours: typeof GREEN]> = {
  complete: ['answer-tick', GREEN],
  'partial-complete': ['answer-tick', ORANGE],
  later: ['clock', ORANGE],
};

/** What was decided about a step: its words, and the class that it looks by. */
export interface Decision {
  TitleStatus: string;
  MediaClass: string;
}

/** One row of a plan. */
interface Row {
  title: string;
  /** What it is about, as long as nothing was decided. */
  text: string;
  /** What was decided, and the colour behind it; none while it is still to do. */
  decision?: { label: string; background: string };
  /** A file of the packaged icons, in place of the number. */
  icon: string;
  circle: { background: string; border: string };
  line: { colour: string; dotted: boolean };
  isNext: boolean;
}

/** The steps of a plan one below the other, of which the next one can be opened. Where there is no choice it leads on. */
@Directive()
export abstract class PlanSummaryPage<Step extends PlanStep> extends ProgramContentPageBase {
  protected abstract readonly plans: PlanService<Step>;
  protected abstract readonly heading: string;
  /** What the button of the next step says, and the frame's own one. */
  protected abstract readonly action: string;
  protected abstract readonly nextLabel: string;

  Collection: Plan<Step> | null = null;
  Steps: Row[] = [];

  override onReady(): void {
    super.onReady();
    const plan: Plan<Step> = this.content.ConfigData;
    this.Collection = this.plans.Collection = plan;
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = '';
    this.plans.resetNextSteps();
    this.offerNext(this.nextLabel);

    if (plan.Directors.length === 1) return this.onClickDirector(plan.Directors[0]);
    if (plan.OnboardComplete) return this.leadOn();
    const next = this.plans.getNextDirector();
    if (next) next.NextStepActive = true;
    this.Steps = plan.Directors.map((step) => this.describe(step));
    this.onAnimationIntro();
  }

  /** Opens what is to be done next; when there is nothing left the program goes on. */
  override onNextStep(): void {
    const next = this.plans.getNextDirector();
    if (next) this.onClickDirector(next);
    else super.onNextStep();
  }

  /** Goes on at once. Without any steps it ends the item like any other page. */
  private leadOn(): void {
    const next = this.getNextStep();
    if (this.Collection?.Directors.length) this.navigate(next);
    else super.onNextStep();
    this.plans.finish();
  }

  /** Opens a step. */
  abstract onClickDirector(step: Step): void;

  protected abstract textOf(step: Step): string;

  protected abstract decisionOf(step: Step): Decision | null;

  private describe(step: Step): Row {
    const { MediaBGSecondaryColor: tint } = step;
    const row = { title: step.Title, text: this.textOf(step), isNext: step.NextStepActive };
    if (!step.ActionConfirmed) {
      return { ...row, icon: '', circle: { background: tint, border: '#ffffff' }, line: { colour: '#ffffff', dotted: true } };
    }
    const decision = this.decisionOf(step);
    const [icon, colours] = decision ? (DECIDED[decision.MediaClass] ?? ['', undefined]) : ['', GREEN];
    const background = colours?.dark ?? tint;
    return {
      ...row,
      icon,
      decision: { label: decision?.TitleStatus ?? '', background: colours?.light ?? '' },
      circle: { background, border: background },
      line: { colour: colours?.dark ?? '#ffffff', dotted: false },
    };
  }
}
