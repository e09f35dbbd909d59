import { ChatInputTypes } from '../../core/constants/enums';
import { QuestionField } from '../../core/models/question-field';

/** Whether a question has a right answer that it is still to be held against. */
export function isToBeJudged({ QuizContent, QuizAnswered }: QuestionField): boolean {
  return QuizContent === 1 && !QuizAnswered;
}

/** Holds an answer against the right one. From then on the question holds how it went: 1 right, 0 wrong. */
export function judge(step: QuestionField): void {
  const isGiven = String(step.FieldValue ?? '').trim() !== '';
  step.QuizCorrect = isGiven && Number(step.FieldValue) === step.QuizAnswer;
  step.QuizAnswered = true;
  step.FieldValue = step.QuizCorrect ? 1 : 0;
}

/** The right answer in words, of questions that offer some. */
export function getAnswerLabel({ FieldData, QuizAnswer, Type }: QuestionField): string {
  if (Type === ChatInputTypes.TICK) return QuizAnswer === 1 ? 'Helpful' : 'Unhelpful';
  if (Type !== ChatInputTypes.OPTIONS && Type !== ChatInputTypes.VISUAL_OPTIONS) return '';
  return FieldData.Options.find(({ Value }: { Value: unknown }) => Number(Value) === QuizAnswer)?.Title ?? '';
}
