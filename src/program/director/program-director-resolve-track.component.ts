import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ProgramDirector } from '../models/director';
import { NextUpPage } from './next-up-page';
import { ProgramDirectorService } from './program-director.service';

/** Leads from a concern that was acted on to the next one. */
@Component({
  selector: 'program-director-resolve-track',
  templateUrl: './next-up-page.html',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorResolveTrackComponent extends NextUpPage<ProgramDirector> {
  protected readonly plans = inject(ProgramDirectorService);

  protected onUnconfirmed({ Alias }: ProgramDirector): void {
    this.navigate(`${this.plans.routeOf('track/', Alias)}/back`);
  }

  protected onSetNextTrack({ Alias }: ProgramDirector): void {
    this.navigate(this.plans.routeOf('track/', Alias));
  }
}
