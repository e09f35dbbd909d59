import { ChangeDetectionStrategy, Component, inject, OnDestroy } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { ResultsService } from '../results.service';

/** Frames the pages below "results", and forgets the results when the last of them is left. */
@Component({
  selector: 'results-parent',
  template: '<router-outlet />',
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsParentComponent implements OnDestroy {
  private readonly ResultsService = inject(ResultsService);

  ngOnDestroy(): void {
    this.ResultsService.Results = null;
  }
}
