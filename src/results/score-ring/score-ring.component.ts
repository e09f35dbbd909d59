import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { SharedModule } from '../../shared/shared.module';
import { bandClass } from '../bands';

const { ResultType, ResultTypes } = AppConstants;

/** What the bands of the sleep score are called beside the ring. */
const WORDS: Record<number, string> = {
  [ResultTypes.Acceptable]: 'Acceptable',
  [ResultTypes.Borderline]: 'Borderline',
  [ResultTypes.High]: 'High risk',
};

/** The sleep score as a moon's path around the night: the further it has come, the better. */
@Component({
  selector: 'score-ring',
  templateUrl: './score-ring.component.html',
  styleUrl: './score-ring.component.css',
  imports: [SharedModule],
  host: { '[class]': 'band' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ScoreRingComponent {
  /** From 0 to 100. */
  @Input({ required: true }) score = 0;
  /** The band of the score, one of `ResultTypes`; 0 names none. */
  @Input() result = 0;
  /** What stands in the ring, where that isn't the score itself. */
  @Input() figure?: number;
  /** Stands after it, such as "%". */
  @Input() unit = '';
  @Input() caption = '';
  /** What is scored, for people who don't see the page around it. */
  @Input() label = 'Sleep score';
  @Input() icon = 'sleep.svg';

  protected get band(): string {
    return bandClass(ResultType.Risk, this.result);
  }

  protected get word(): string {
    return WORDS[this.result] ?? '';
  }

  protected get text(): string {
    const score = this.figure === undefined ? `${this.part} of 100` : this.figure + this.unit;
    return `${this.label}: ${score}${this.word && `, ${this.word}`}`;
  }

  protected get part(): number {
    return Math.min(Math.max(Number(this.score) || 0, 0), 100);
  }
}
