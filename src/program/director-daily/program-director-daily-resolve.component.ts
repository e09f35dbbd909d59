import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { NextUpPage } from '../director/next-up-page';
import { DailyDirector } from '../models/director-daily';
import { ProgramDirectorDailyService } from './program-director-daily.service';

/** Leads from an activity that is done to the day's next one. */
@Component({
  selector: 'program-director-daily-resolve',
  templateUrl: '../director/next-up-page.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorDailyResolveComponent extends NextUpPage<DailyDirector> {
  protected readonly plans = inject(ProgramDirectorDailyService);

  protected onUnconfirmed(): void {
    // The list would open its only activity again.
    if (this.content.ConfigData.Directors.length === 1) this.leaveProgram(this.ContextService.getBackRoute('home'));
    else this.navigate(this.plans.routeOf('summary'));
  }

  protected override leadOn(): void {
    this.plans.remind(this.content.ConfigData);
    super.leadOn();
  }

  protected onSetNextTrack(director: DailyDirector): void {
    this.plans.leadBack(director);
    this.leaveProgram(director.ActionURL, true);
  }
}
