import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { SharedModule } from '../../shared/shared.module';
import { Director } from '../models/director';
import { VelnoraDirectorService } from '../velnora-director.service';

const STATUS_ICONS: Record<string, string> = {
  'no-action': 'actions.svg',
  'partial-complete': 'clock.svg',
  'complete': 'answer-tick.svg',
};

/** How high the risk of a director is, and what the person has done about it. */
@Component({
  selector: 'director-risk',
  templateUrl: './director-risk.component.html',
  styles: `
    :host { display: grid; gap: var(--space-3); }
    p { display: flex; flex-wrap: wrap; align-items: center; gap: var(--space-2); }
    /* It only tells, so it must not look like a button. */
    .status { padding: 0; font-size: inherit; color: inherit; background: none; }
  `,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class DirectorRiskComponent {
  @Input({ required: true }) director!: Director;

  private readonly VelnoraDirectorService = inject(VelnoraDirectorService);

  isLowRisk(): boolean {
    return this.director.RiskLevel === 'Low risk';
  }

  /** A low risk asks for nothing, so that its status counts only once something was done. */
  isStatusShown(): boolean {
    return !this.isLowRisk() || this.getStatusClass() === 'complete';
  }

  getStatusClass(): string {
    return this.VelnoraDirectorService.getDirectorStatusClass(this.director);
  }

  getStatusIcon(): string {
    return STATUS_ICONS[this.getStatusClass()];
  }
}
