/*
 * Binds the page for the first questionnaire to its own template and styles. The behaviour comes
 * from the base page; this class just tells it which type of questionnaire it is running.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AppConstants } from '../../core/constants/app-constants';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireFrameComponent } from '../questionnaire-frame/questionnaire-frame.component';
import { QuestionnairePageBase } from '../questionnaire-page-base';
import { QuestionnaireSectionComponent } from '../questionnaire-section/questionnaire-section.component';

/** The sleep test: a marker for every section above, one question below. */
@Component({
  selector: 'questionnaire',
  templateUrl: './questionnaire.component.html',
  styleUrl: './questionnaire.component.css',
  imports: [SharedModule, QuestionnaireFrameComponent, QuestionnaireSectionComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireComponent extends QuestionnairePageBase {
  /**
   * This value is what sets the page apart from the one for the sleep reset. Like other field
   * initialisers of a subclass, it takes effect after the base constructor.
   */
  protected override readonly QuestionnaireType = AppConstants.Questionnaires.Initial;
}
