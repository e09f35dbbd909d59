import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { SharedModule } from '../../../shared/shared.module';

/** One row of a plan. */
export interface PlanStep {
  title: string;
  /** What it is about, as long as nothing was decided. */
  text: string;
  /** What was decided, and how its row looks; none while it is still to do. */
  decision?: { label: string; background: string };
  /** A file of the packaged icons, in place of the number. */
  icon: string;
  circle: { background: string; border: string };
  line: { colour: string; dotted: boolean };
  /** The one to act on now. */
  isNext: boolean;
}

/** The steps of a plan one below the other, of which only the next one can be opened. */
@Component({
  selector: 'plan-steps',
  templateUrl: './plan-steps.component.html',
  styleUrl: './plan-steps.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class PlanStepsComponent {
  @Input({ required: true }) steps: PlanStep[] = [];
  /** What the button of the next step says. */
  @Input({ required: true }) action = '';
  /** The next step was tapped. */
  @Output() readonly opened = new EventEmitter<void>();
}
