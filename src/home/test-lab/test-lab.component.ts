import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router, RouterOutlet } from '@angular/router';
import { ContextService } from '../../core/services/context.service';
import { SharedModule } from '../../shared/shared.module';

/** The frame of the pages on which developers try things out, with their way back. */
@Component({
  selector: 'test-lab',
  template: `
    <div class="stepContainer light">
      <platform-background />
      <div class="stepContainerInner" (swiperight)="onBackStep()"><router-outlet /></div>
    </div>
    <div class="actionBar"><button class="step-back" type="button" (click)="onBackStep()">Back</button></div>
  `,
  imports: [SharedModule, RouterOutlet],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class TestLabComponent {
  private readonly ContextService = inject(ContextService);
  private readonly router = inject(Router);

  onBackStep(): void {
    void this.router.navigateByUrl(this.ContextService.getBackRoute('settings'));
  }
}
