import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { ChatFieldOption } from '../../core/models/chat/chat-field-option';
import { ChatInputTypes } from '../../core/constants/enums';
import { QuestionField } from '../../core/models/question-field';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { ContextService } from '../../core/services/context.service';
import { TimeService } from '../../core/services/time.service';
import { FormControls } from '../../shared/form-controls/form-controls';
import { SharedModule } from '../../shared/shared.module';

/** What a question needs to have to be answered here. */
type Step = Pick<QuestionField, 'Title' | 'Type' | 'FieldData' | 'FieldValue' | 'Placeholder'> & Partial<QuestionField>;

/** Answers a question of a quiz or a coaching session with the control of its type: `<step-answer [step]="step" (answered)="onNextStep()" />` */
@Component({
  selector: 'step-answer',
  templateUrl: './step-answer.component.html',
  styleUrl: './step-answer.component.css',
  imports: [SharedModule, FormControls],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class StepAnswerComponent {
  protected readonly TimeService = inject(TimeService);
  private readonly AssetService = inject(AssetService);
  private readonly ContextService = inject(ContextService);
  protected readonly Types = ChatInputTypes;
  protected readonly ticks = [
    { value: 1, label: 'Helpful', icon: 'thumbs-up.svg' },
    { value: 0, label: 'Unhelpful', icon: 'thumbs-down.svg' },
  ];

  @Input({ required: true }) step!: Step;
  /** One of several answers was chosen, and there is nothing more to do. */
  @Output() readonly answered = new EventEmitter<void>();

  /** A second tap, while the first one is being taken in, chooses nothing else. */
  protected choose(value: unknown): void {
    if (this.ContextService.isPanelMoving()) return;
    this.step.FieldValue = value;
    this.answered.emit();
  }

  protected getPicture(option: ChatFieldOption): Record<string, string> {
    return pictureStyle(this.AssetService.getAssetEx('quiz/visual-options', option.MediaName), option);
  }
}
