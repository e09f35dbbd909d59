import { ChangeDetectionStrategy, Component, inject, ViewEncapsulation } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { ChatInputTypes } from '../../core/constants/enums';
import { QuestionField } from '../../core/models/question-field';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';
import { BodyMeasureComponent } from '../body-measure/body-measure.component';
import { QuestionnaireService } from '../questionnaire.service';

const { Account, AfterBed, CompanyInformation, Questions, You } = AppConstants;
const { DOB, NUMBER, TIME_DURATION, TIME_PICKER } = ChatInputTypes;

/** Shows the current question and takes its answer. What a question looks like follows from its type. */
@Component({
  selector: 'questionnaire-section',
  templateUrl: './questionnaire-section.component.html',
  styleUrl: './questionnaire-section.component.css',
  encapsulation: ViewEncapsulation.None,
  imports: [SharedModule, FormControls, BodyMeasureComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireSectionComponent {
  protected readonly QuestionnaireService = inject(QuestionnaireService);
  protected readonly TimeService = this.QuestionnaireService.TimeService;
  protected readonly Types = ChatInputTypes;
  /** How much may be typed. */
  protected readonly longest: Record<string, number> = { 'sub-location': 100, 'name': 150, 'email': 70 };

  get SelectedField(): QuestionField | undefined {
    return this.QuestionnaireService.CurrentQuestion;
  }

  /** What the question goes on from, such as "How often do you...". The one for a tip stands alone. */
  getContext({ Alias }: QuestionField): string {
    const { CurrentNestedSection: section } = this.QuestionnaireService;
    return Alias === 'sleep-tip' ? '' : (section?.Context ?? '');
  }

  /** Fills the wording in with what it names. Somebody whose department isn't known works for the company. */
  getText(text: string): string {
    const service = this.QuestionnaireService;
    const work = service.Model.CompanyInformation;
    return text
      .replace('{department}', () => service.getField(CompanyInformation.Department, work)?.FieldValue || '{company}')
      .replace('{company}', () => service.installation.Title)
      .replace('{neck}', () => service.getNeckMeasurementLabel());
  }

  /** The error bar goes by itself; what is wrong with a text stays until it is mended. */
  getError(): string {
    const { Errors, ContextService, QuestionId } = this.QuestionnaireService;
    return QuestionId === Questions.Account ? Errors.Account : ContextService.ErrorReport;
  }

  /** Questions that may be answered already, or take several choices, have a way on of their own. */
  isNextLinkShown({ Alias, Type }: QuestionField): boolean {
    return Alias === You.Age || [DOB, NUMBER, TIME_DURATION, TIME_PICKER].some((type) => type === Type);
  }

  // Answers

  onOptionSelected(value: unknown): void {
    this.SelectedField!.FieldValue = value;
    this.onClickNextQuestion();
  }

  onSelectChange(): void {
    this.onClickNextQuestion();
  }

  /**
   * Whoever leaves the field of their name goes on, unless another question has taken its place by now. The address,
   * which comes last, waits for the button: nobody hands everything in by putting the keyboard away.
   */
  onTextFieldChange(question: QuestionField): void {
    if (question.Alias === Account.Name && question === this.SelectedField) this.onClickNextQuestion();
  }

  /** Goes on when the answer will do. */
  onClickNextQuestion(): void {
    const service = this.QuestionnaireService;
    service.resetErrors();
    if (service.validate(service.QuestionId, false)) service.requestNextQuestionSoon();
  }

  onClickCover(): void {
    this.QuestionnaireService.resetErrors();
    this.QuestionnaireService.requestNextQuestion();
  }

  /** A part of the birthday was chosen: the days follow the month, which begins with the first. */
  onSelectBirthday({ FieldData: date }: QuestionField, part: string): void {
    if (!date.Year || !date.Month) return;
    const days = this.TimeService.createDateOptions(date.Year, date.Month);
    if (part === 'Month') date.Date = 1;
    else if (date.Date > days.length) date.Date = 0;
  }

  /** The average doesn't look right: the person goes through the night again, from going to bed. */
  onClickSleepEdit(): void {
    const section = this.QuestionnaireService.Model.AfterBed;
    section.CurrentStep = AfterBed.GetUpDuration;
    this.QuestionnaireService.requestPrevQuestion();
  }
}
