import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PageBase } from '../../shared/page-base';
import { VelnoraTrackerService } from '../sleep-tracker/velnora-tracker.service';

/** Starts and stops the phone's sleep tracker. */
@Component({
  selector: 'test-lab-alarm',
  template: `
    <main class="core-container content-body">
      <h1>Test Alarm</h1>
      <button class="pill solid" type="button" (click)="onStart()">Start</button>
      <button class="pill quiet" type="button" (click)="onStop()">Stop</button>
    </main>
  `,
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TestLabAlarmComponent extends PageBase {
  private readonly VelnoraTrackerService = inject(VelnoraTrackerService);

  onStart(): void {
    if (this.VelnoraTrackerService.isEnabled()) this.VelnoraTrackerService.start();
  }

  onStop(): void {
    if (this.VelnoraTrackerService.isEnabled()) this.VelnoraTrackerService.stop();
  }
}
