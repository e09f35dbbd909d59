import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ContextService } from '../../core/services/context.service';
import { SharedModule } from '../../shared/shared.module';
import { VelnoraTrackerService } from './velnora-tracker.service';

/** One button for each thing that the phone's sleep tracker can do. */
@Component({
  selector: 'sleep-tracker',
  template: `
    <div class="stepContainer light">
      <platform-background />
      <div class="stepContainerInner">
        <main class="core-container content-body">
          <h1>Sleep Tracker</h1>
          @for (button of buttons; track button[0]) {
            <button class="pill quiet" type="button" (click)="tracker[button[1]]()">{{ button[0] }}</button>
          }
        </main>
      </div>
    </div>
    <div class="actionBar"><button class="step-back" type="button" (click)="onBackStep()">Back</button></div>
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class SleepTrackerComponent {
  private readonly ContextService = inject(ContextService);
  private readonly router = inject(Router);
  protected readonly tracker = inject(VelnoraTrackerService);

  protected readonly buttons = [
    ['Connect App', 'connectApp'],
    ['Start', 'start'],
    ['Stop', 'stop'],
    ['Get Sleep Data', 'getSleepData'],
    ['Save Sleep Data to Fitness', 'saveSleepDataToFitness'],
    ['Get Sleep Data from Fitness', 'getSleepDataFromFitness'],
    ['Velnora Data', 'velnoraData'],
  ] as const;

  protected onBackStep(): void {
    void this.router.navigateByUrl(this.ContextService.getBackRoute('settings'));
  }
}
