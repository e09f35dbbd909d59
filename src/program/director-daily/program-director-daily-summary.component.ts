import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramContentTypes } from '../../core/constants/enums';
import { SharedModule } from '../../shared/shared.module';
import { Decision, PlanSummaryPage } from '../director/plan-summary-page';
import { DailyDirector, ProgramDirectorDailyContentConfig } from '../models/director-daily';
import { ProgramDirectorDailyService } from './program-director-daily.service';

/** What there is to do today, with a reminder as long as it isn't done. */
@Component({
  selector: 'program-director-daily-summary',
  templateUrl: '../director/plan-summary-page.html',
  styleUrl: '../director/plan-summary-page.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorDailySummaryComponent extends PlanSummaryPage<DailyDirector> {
  protected readonly plans = inject(ProgramDirectorDailyService);
  protected readonly heading = "Today's activities";
  protected readonly action = 'Start now';
  protected readonly nextLabel = 'Next Step';

  override ngOnInit(): void {
    super.ngOnInit();
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && void this.renew()));
  }

  override onReady(): void {
    // The check-in that led here is done; back must not ask it again.
    const contents = this.ProgramService.ProgramSectionItem!.SectionItemsContentData;
    if (contents[0]?.Type === ProgramContentTypes.CHECKIN) contents.shift();

    const day: ProgramDirectorDailyContentConfig = this.content.ConfigData;
    if (day.Directors.length) this.plans.remind(day);
    super.onReady();
  }

  /** Shows the activities of the day that has begun over night. */
  private async renew(): Promise<void> {
    if (!this.isReady()) return;
    const reply = await this.whileOpen(this.ProgramService.GetProgramSectionItemContent(this.content.Alias));
    if (reply.Succeeded) this.onReady();
  }

  /** Leads to an activity, from which back leads on in the list. */
  onClickDirector(director: DailyDirector): void {
    if (this.ContextService.isPanelMoving()) return;
    this.plans.leadBack(director);
    this.leaveProgram(director.ActionURL, true);
  }

  protected textOf({ Description }: DailyDirector): string {
    return Description;
  }

  protected decisionOf(): Decision {
    return { TitleStatus: 'Complete', MediaClass: 'complete' };
  }
}
