import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramContentTypes } from '../../core/constants/enums';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { SharedModule } from '../../shared/shared.module';
import { backFromPlan } from '../director/next-up-page';
import { PlanStep, PlanStepsComponent } from '../director/plan-steps/plan-steps.component';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../models/director-daily';
import { ProgramContentPageBase } from '../program-content-page-base';
import { ProgramDirectorDailyService } from './program-director-daily.service';

/** What there is to do today, with a reminder as long as it isn't done. */
@Component({
  selector: 'program-director-daily-summary',
  template: `
    @if (isReady() && Collection) {
      <section class="content-body one-thing">
        <img class="program-image content-body-item" alt="" [src]="'account-new-onboard-3.png' | getAsset: 'icons'" />
        <h1 class="content-body-item">Today's activities</h1>
        <plan-steps action="Start now" [steps]="Steps" (opened)="onNextStep()" />
      </section>
    }
  `,
  imports: [SharedModule, PlanStepsComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorDailySummaryComponent extends ProgramContentPageBase {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly ProgramDirectorDailyService = inject(ProgramDirectorDailyService);

  Collection: ProgramDirectorDailyContentConfig | null = null;
  Steps: PlanStep[] = [];

  override onReady(): void {
    super.onReady();
    const day: ProgramDirectorDailyContentConfig = this.content.ConfigData;
    this.Collection = this.ProgramDirectorDailyService.ProgramDirectorDailyCollection = day;
    this.content.MediaBGSecondaryColor = this.ProgramService.BackgroundTint = '';
    this.ProgramDirectorDailyService.resetNextSteps();
    this.offerNext('Next Step');

    // The check-in that led here is done; back must not ask it again.
    const contents = this.ProgramService.ProgramSectionItem!.SectionItemsContentData;
    if (contents[0]?.Type === ProgramContentTypes.CHECKIN) contents.shift();

    if (day.Directors.length === 0) return super.onNextStep();
    const name = this.ContextService.user?.FirstName ?? '';
    this.NotificationsLocalService.programIncompleteNotification(name, day.CheckinNotification);
    if (day.Directors.length === 1) return this.onClickDirector(day.Directors[0]);
    if (day.OnboardComplete) return this.navigate(this.getNextStep());
    const next = this.ProgramDirectorDailyService.getNextDirector();
    if (next) next.NextStepActive = true;
    this.Steps = day.Directors.map((director) => describe(director));
    this.onAnimationIntro();
  }

  override onNextStep(): void {
    const next = this.ProgramDirectorDailyService.getNextDirector();
    if (next) this.onClickDirector(next);
    else super.onNextStep();
  }

  /** Leads to an activity, from which back leads on in the list. */
  onClickDirector({ Alias, ActionURL }: DailyDirector): void {
    if (this.ContextService.isPanelMoving()) return;
    const base = `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}program-director-daily/`;
    const days = this.ProgramDirectorDailyService;
    days.BackPathRemember = backFromPlan(this.ContextService.getBackRoute(), days.BackPathRemember, base);
    this.ContextService.setBackRoute(`${base}resolve/day/${encodeURIComponent(Alias)}`);
    this.leaveProgram(ActionURL, true);
  }
}

function describe(director: DailyDirector): PlanStep {
  const { ActionConfirmed, MediaBGSecondaryColor } = director;
  const colour = '#17882b';
  return {
    title: director.Title,
    text: director.Description,
    isNext: director.NextStepActive,
    ...(ActionConfirmed
      ? {
          icon: 'answer-tick',
          decision: { label: 'Complete', background: '#3def60' },
          circle: { background: colour, border: colour },
          line: { colour, dotted: false },
        }
      : {
          icon: '',
          circle: { background: MediaBGSecondaryColor, border: '#ffffff' },
          line: { colour: '#ffffff', dotted: true },
        }),
  };
}
