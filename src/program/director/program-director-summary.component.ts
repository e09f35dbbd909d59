import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { ProgramDirector } from '../models/director';
import { Decision, PlanSummaryPage } from './plan-summary-page';
import { ProgramDirectorService } from './program-director.service';

/** The person's action plan inside a program: what the assessment found, and what to do about each. */
@Component({
  selector: 'program-director-summary',
  templateUrl: './plan-summary-page.html',
  styleUrl: './plan-summary-page.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ProgramDirectorSummaryComponent extends PlanSummaryPage<ProgramDirector> {
  protected readonly plans = inject(ProgramDirectorService);
  protected readonly heading = 'Your action plan';
  protected readonly action = 'Take action';
  protected readonly nextLabel = 'Take Action';

  onClickDirector({ Alias }: ProgramDirector): void {
    this.onTransition(true, this.plans.routeOf('track/', Alias));
  }

  protected textOf({ Track }: ProgramDirector): string {
    return Track?.Description ?? '';
  }

  protected decisionOf({ Track }: ProgramDirector): Decision | null {
    return Track?.SelectedOption ?? null;
  }
}
