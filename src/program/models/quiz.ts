import { ChatInputTypes } from '../../core/constants/enums';
import { listOf, model, number, one, text } from '../../core/models/model';
import { QuestionField } from '../../core/models/question-field';
import { ServerRecord } from '../../core/models/record';
import { ResultItem } from '../../results/models/result-item';

/** A quiz: questions one after another, and perhaps a cover before them. */
export class QuizContentConfig extends model({
  PQCID: number,
  Title: text,
  Description: text,
  Alias: text,
  /** 0 no cover, 1 one with the quiz's icon, 2 one with `CoverImage`. */
  CoverType: number,
  CoverImage: text,
  /** The analytics event of a quiz that was sent; "" for none. */
  Track: text,
  Structure: listOf(QuestionField),
}) {
  /** The alias of the question on the screen. */
  CurrentStep = '';
  readonly TimeStart = new Date();
  TimeEnd: Date | null = null;
  /** In seconds. */
  TimeToComplete: number | null = null;

  override populate(record: ServerRecord | null | undefined): void {
    super.populate(record);
    if (!this.CoverType || !record) return;
    const cover = new QuestionField();
    this.Structure.unshift(Object.assign(cover, { Title: this.Title, Type: ChatInputTypes.COVER, Alias: 'cover' }));
  }
}

/** How a quiz went. */
export class QuizResultContentConfig extends model({
  Correct: number,
  Incorrect: number,
  Total: number,
  /** In percent. */
  Score: number,
  Result: number,
  /** What the score means, in words. */
  ResultDetail: one(ResultItem),
}) {}
