import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output, ViewEncapsulation } from '@angular/core';
import { ContextService } from '../../core/services/context.service';
import { SharedModule } from '../../shared/shared.module';

/**
 * What the pages of the sleep test have around them: the night, the header, and a way back and on, with buttons below
 * and by swiping.
 *
 *     <questionnaire-frame next="Start" (goBack)="onBackButton()" (goOn)="onNextButton()">…</questionnaire-frame>
 */
@Component({
  selector: 'questionnaire-frame',
  templateUrl: './questionnaire-frame.component.html',
  styleUrl: './questionnaire-frame.component.css',
  encapsulation: ViewEncapsulation.None,
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireFrameComponent {
  protected readonly ContextService = inject(ContextService);

  /** The page's title; without one there is no header. */
  @Input() header = 'Sleep Test';
  /** The hour of the night, as the scene's style class. */
  @Input() scene = 'night-begin';
  /** What the page waits for, in words; "" shows the page. */
  @Input() waiting = '';
  @Input() back = 'Back';
  @Input() next = 'Next';
  /** False keeps the content in its place when the next page comes; its items still fade. */
  @Input() slides = true;

  @Output() readonly goBack = new EventEmitter<void>();
  @Output() readonly goOn = new EventEmitter<void>();
}
