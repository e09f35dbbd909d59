import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AssetService } from '../../core/services/asset.service';
import { ProgramDirector } from '../models/director';
import { NextUpPage } from './next-up-page';
import { NextUpComponent } from './next-up.component';
import { ProgramDirectorService } from './program-director.service';

/** Leads from a concern that was acted on to the next one. */
@Component({
  selector: 'program-director-resolve-track',
  template: `@if (isReady()) { <next-up [title]="NextUp?.Title ?? ''" [icon]="getIcon()" /> }`,
  imports: [NextUpComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorResolveTrackComponent extends NextUpPage<ProgramDirector> {
  private readonly AssetService = inject(AssetService);
  private readonly ProgramDirectorService = inject(ProgramDirectorService);

  protected override resolve(alias: string): void {
    const plans = this.ProgramDirectorService;
    plans.ProgramDirectorCollection = this.content.ConfigData;
    this.ContextService.setBackRoute(plans.BackPathRemember);
    const director = plans.getDirectorByAlias(alias);
    if (!director) this.onBackStep();
    else if (!director.Track?.ActionConfirmed) this.navigate(`${this.base}track/${encodeURIComponent(alias)}/back`);
    else void this.announce(plans.getNextDirector());
  }

  protected override onSetNextTrack({ Alias }: ProgramDirector): void {
    this.navigate(`${this.base}track/${encodeURIComponent(Alias)}`);
  }

  override onBackStep(): void {
    this.onTransition(false, `${this.base}summary`);
  }

  getIcon(): string {
    const { Alias = '', ParentAlias = '' } = this.NextUp ?? {};
    return this.AssetService.getAssetExSVG(`program-director/${Alias}`, `${ParentAlias}.svg`);
  }

  private get base(): string {
    return `${this.ProgramService.getCurrentProgramSectionItemBaseURL()}program-director/`;
  }
}
