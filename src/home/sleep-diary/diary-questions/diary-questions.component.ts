import { A11yModule } from '@angular/cdk/a11y';
import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { SharedBasics } from '../../../shared/shared-basics';
import { FEELINGS, SLEEP_QUALITIES } from '../../models/daily-checkin-entry';

/** What the panel was told; `goal` is 1 or 0, and missing when there was no question about it. */
export interface DiaryAnswers {
  sleepQuality: number;
  feel: number;
  goal?: number;
}

interface DiaryQuestion {
  alias: keyof DiaryAnswers;
  question: string;
  /** Texts, or pictures with their meaning. */
  type: 'options' | 'icon-options';
  options: readonly { label: string; value: number; icon?: string }[];
}

const QUESTIONS: DiaryQuestion[] = [
  {
    alias: 'sleepQuality',
    question: 'Rate your sleep?',
    type: 'options',
    options: SLEEP_QUALITIES.map(([label, value]) => ({ label, value })),
  },
  {
    alias: 'feel',
    question: 'How do you feel?',
    type: 'icon-options',
    options: FEELINGS.map((label, value) => ({ label, value, icon: `emoji-${value}.svg` })),
  },
];

/** Asks what a tracker can't know of a night, one question at a time, in a panel over the diary. */
@Component({
  selector: 'diary-questions',
  templateUrl: './diary-questions.component.html',
  styleUrl: './diary-questions.component.css',
  imports: [SharedBasics, A11yModule],
  host: { class: 'sheet-veil' },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class DiaryQuestionsComponent {
  /** The question about the person's goal; "" while there is none. */
  @Input() goalPrompt = '';
  @Input({ required: true }) answers!: Partial<DiaryAnswers>;
  @Output() readonly closed = new EventEmitter<void>();
  @Output() readonly answered = new EventEmitter<DiaryAnswers>();

  protected index = 0;

  protected get questions(): DiaryQuestion[] {
    const options = [{ label: 'Yes', value: 1 }, { label: 'No', value: 0 }];
    if (!this.goalPrompt) return QUESTIONS;
    return [...QUESTIONS, { alias: 'goal', question: this.goalPrompt, type: 'options', options }];
  }

  protected isLast(): boolean {
    return this.index === this.questions.length - 1;
  }

  protected next(): void {
    if (!this.isLast()) this.index++;
    else this.answered.emit(this.answers as DiaryAnswers);
  }
}
