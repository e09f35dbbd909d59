import { QuestionField } from '../../core/models/question-field';

/** One part of the questionnaire, and where the person is in it. */
export class QuestionnaireSection {
  /** The questions in their order, hidden ones included. */
  Structure: QuestionField[] = [];
  /** `Alias` and `QuestionNumber` of the question that the section is on. */
  CurrentStep = '';
  CurrentQuestionNumber = 0;
  /** The section's slug, also in addresses. */
  Alias = '';
  /** The section has been left forwards. */
  Completed = false;
  /** How many questions are visible. */
  TotalQuestions = 0;
  /** The heading above the questions. */
  Context = '';
  Icon = '';
  /** Its place among the steps of this run, from 1; 0 when it is none. */
  StepNo = 0;
}

/** A section that stands at its first question. Hidden questions are neither numbered nor counted. */
export function createSection(
  Alias: string,
  Context: string,
  Icon: string,
  Structure: QuestionField[],
): QuestionnaireSection {
  const visible = Structure.filter((question) => question.Visible);
  visible.forEach((question, number) => (question.QuestionNumber = number));
  const CurrentStep = Structure[0].Alias;
  return Object.assign(new QuestionnaireSection(), {
    ...{ Alias, Context, Icon, Structure, CurrentStep, TotalQuestions: visible.length },
  });
}

/** The question of a section with that alias, hidden or not. */
export function findQuestion(section: QuestionnaireSection | undefined, alias: string): QuestionField | undefined {
  return section?.Structure.find(({ Alias }) => Alias === alias);
}
