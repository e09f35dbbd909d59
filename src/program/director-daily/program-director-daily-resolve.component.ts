import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { NextUpPage } from '../director/next-up-page';
import { NextUpComponent } from '../director/next-up.component';
import { DailyDirector } from '../models/director-daily';
import { ProgramDirectorDailyService } from './program-director-daily.service';

/** Leads from an activity that is done to the day's next one. */
@Component({
  selector: 'program-director-daily-resolve',
  template: `@if (isReady()) { <next-up [title]="NextUp?.Title ?? ''" [icon]="getIcon()" /> }`,
  imports: [NextUpComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorDailyResolveComponent extends NextUpPage<DailyDirector> {
  private readonly AssetService = inject(AssetService);
  private readonly ProgramDirectorDailyService = inject(ProgramDirectorDailyService);

  protected override resolve(alias: string): void {
    const days = this.ProgramDirectorDailyService;
    days.ProgramDirectorDailyCollection = this.content.ConfigData;
    this.ContextService.setBackRoute(days.BackPathRemember);
    const director = days.getDirectorByAlias(alias);
    if (!director) this.onBackStep();
    else if (director.ActionConfirmed) void this.announce(days.getNextDirector());
    // The list would open its only activity again.
    else if (this.content.ConfigData.Directors.length === 1) {
      this.leaveProgram(this.ContextService.getBackRoute('home'));
    } else this.navigate(`${this.base}summary`);
  }

  protected override onSetNextTrack({ Alias, ActionURL }: DailyDirector): void {
    this.ContextService.setBackRoute(`${this.base}resolve/day/${encodeURIComponent(Alias)}`);
    this.leaveProgram(ActionURL, true);
  }

  override onBackStep(): void {
    this.onTransition(false, `${this.base}summary`);
  }

  getIcon(): string {
    const { Alias = '', ParentAlias = '' } = this.NextUp ?? {};
    return this.AssetService.getAssetExSVG(`program-director/${ParentAlias}`, `${Alias}.svg`);
  }

  private get base(): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}program-director-daily/`;
  }
}
