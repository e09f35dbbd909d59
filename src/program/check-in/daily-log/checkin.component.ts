import { ChangeDetectionStrategy, Component, ViewChild } from '@angular/core';
import { CheckinCodes } from '../../../core/constants/enums';
import { TrackActions, TrackCategories, TrackEvents } from '../../../core/constants/track-names';
import { readTime } from '../../../core/time-text';
import { RoundUiComponent } from '../../../shared/circular-time-slider/round-ui.component';
import { SharedModule } from '../../../shared/shared.module';
import { ProgramContentPageBase } from '../../program-content-page-base';

/** Logs last night, and whether the goal that the person works on was met. */
@Component({
  selector: 'program-checkin',
  templateUrl: './checkin.component.html',
  styleUrl: './checkin.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class CheckinComponent extends ProgramContentPageBase {
  /** The night as the dial reported it last. */
  startTime = '10:30PM';
  endTime = '07:00AM';
  /** The hours between them. */
  diff: number | string = 8.5;

  goal: { Id: number; Prompt: string } | null = null;
  /** The goal is fetched, or the log is being sent. */
  processing = true;

  @ViewChild(RoundUiComponent) private readonly slider?: RoundUiComponent;

  override ngOnInit(): void {
    super.ngOnInit();
    // Whoever was told to come back tomorrow may have left the page open.
    this.untilLeft(this.ContextService.$newDay.subscribe(() => this.isReady() && void this.loadGoal()));
  }

  override onReady(): void {
    super.onReady();
    if (!this.ContextService.isUserAuthenticated()) this.navigate('platform');
    else if (this.isDailyLogComplete()) this.show();
    else void this.loadGoal();
  }

  private async loadGoal(): Promise<void> {
    this.processing = true;
    const { Succeeded, Data, ErrorMessage } = await this.whileOpen(this.ProgramService.getCurrentGoal());
    if (!Succeeded) this.ContextService.ErrorReport = ErrorMessage;
    else this.goal = Data ?? null;
    if (this.goal) this.track(TrackEvents.GOAL_LOG_START, TrackActions.VIEW);
    this.show();
  }

  /** Shows the page, and on the dial the night as it is held here. */
  private show(): void {
    this.processing = false;
    this.onAnimationIntro();
    this.later(1, () => {
      const hours = [this.startTime, this.endTime].map((time) => (readTime(time) / 60).toFixed(2));
      this.slider?.setValue(hours.join(', '));
    });
  }

  isDailyLogComplete(): boolean {
    return !!this.ContextService.user?.DailyLogComplete;
  }

  isGoalSet(): boolean {
    return this.goal !== null;
  }

  /** Such as "8hrs 30mins". */
  getSleepTime(): string {
    const minutes = Number(this.diff) * 60;
    return `${Math.floor(minutes / 60)}hrs ${Math.floor(minutes % 60)}mins`;
  }

  async onClickGoalResponse(isMet: boolean): Promise<void> {
    if (this.processing) return;
    this.processing = true;
    const { startTime, endTime } = this;
    const reply = await this.ProgramService.createDailyLog(isMet, startTime, endTime);
    if (reply.Succeeded) {
      this.track(TrackEvents.GOAL_LOG_COMPLETE, TrackActions.CLICK, {
        LogGoalResponse: isMet,
        LogGoalBedTime: startTime,
        LogGoalGetupTime: endTime,
      });
      this.ContextService.user!.DailyLogComplete = reply.Data;
    } else if (reply.ErrorCode !== CheckinCodes.SILENT) {
      this.ContextService.ErrorReport = reply.ErrorMessage;
    }
    if (!this.isOpen) return;
    if (!reply.Succeeded) return this.show();
    this.processing = false;
    this.onBackStep();
  }

  override onNextStep(): void {
    // An answer leads on.
  }

  override onBackStep(): void {
    this.onTransition(false, 'home');
  }

  private track(event: string, action: string, more: Record<string, unknown> = {}): void {
    this.ContextService.track(event, TrackCategories.GOALS, action, 1, { LogGoal: this.goal?.Id, ...more });
  }
}
