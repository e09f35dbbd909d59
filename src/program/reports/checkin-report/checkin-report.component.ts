import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramContentTypes } from '../../../core/constants/enums';
import { LocalNotificationIds } from '../../../core/constants/notification-ids';
import { TrackActions, TrackCategories, TrackEvents } from '../../../core/constants/track-names';
import { NotificationsLocalService } from '../../../core/services/notifications-local.service';
import { SharedModule } from '../../../shared/shared.module';
import { CheckinReportContentConfig } from '../../models/check-in-report';
import { ProgramContentPageBase } from '../../program-content-page-base';
import { BarChartComponent } from '../bar-chart/bar-chart.component';

/** The last check-ins in five small charts. */
@Component({
  selector: 'checkin-report',
  templateUrl: './checkin-report.component.html',
  styleUrl: './checkin-report.component.css',
  imports: [SharedModule, BarChartComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinReportComponent extends ProgramContentPageBase {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);

  CheckinReport: CheckinReportContentConfig | null = null;

  override onReady(): void {
    super.onReady();
    this.CheckinReport = this.content.ConfigData;
    this.removeCheckin();
    this.NotificationsLocalService.clearNotification(LocalNotificationIds.PROGRAM_INCOMPLETE);
    if (this.isLastContent()) this.ProgramService.removeNextStep();
    else this.offerNext('Next');
    this.ContextService.track(TrackEvents.CHECKIN_REPORT, TrackCategories.GOALS, TrackActions.VIEW, 1);
    this.onAnimationIntro();
  }

  override onNextStep(): void {
    if (!this.isLastContent()) super.onNextStep();
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  /** What is done today isn't offered again: it leaves the very list that back and next go by. */
  private removeCheckin(): void {
    const contents = this.ProgramService.ProgramSectionItem!.SectionItemsContentData;
    const done: string[] = [ProgramContentTypes.CHECKIN, ProgramContentTypes.PROGRAM_DIRECTOR_DAILY];
    if (done.includes(contents[0]?.Type)) contents.shift();
  }

  private isLastContent(): boolean {
    return this.ProgramService.getNumberOfContentSteps() === 1;
  }
}
