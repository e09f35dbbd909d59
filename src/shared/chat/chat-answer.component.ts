import { AfterViewInit, ChangeDetectionStrategy, Component, ElementRef, inject, Input } from '@angular/core';
import { ChatField } from '../../core/models/chat/chat-field';
import { VnBirthDateComponent } from '../form-controls/vn-birth-date.component';
import { VnDurationComponent } from '../form-controls/vn-duration.component';
import { VnSelectComponent } from '../form-controls/vn-select.component';
import { VnSliderComponent } from '../form-controls/vn-slider.component';
import { VnTimeComponent } from '../form-controls/vn-time.component';
import { SharedBasics } from '../shared-basics';
import { isSameValue } from './chat-answer';
import type { ChatPageBase } from './chat-page-base';

/** Where the person answers the current question. What they enter is kept in the question's field. */
@Component({
  selector: 'chat-answer',
  templateUrl: './chat-answer.component.html',
  host: {
    class: 'chat-answer',
    role: 'group',
    'aria-label': 'Your answer',
    tabindex: '-1',
    '[class.no-submit]': '!chat.isSubmitButtonShown()',
  },
  imports: [SharedBasics, VnBirthDateComponent, VnDurationComponent, VnSelectComponent, VnSliderComponent, VnTimeComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatAnswerComponent implements AfterViewInit {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;

  @Input({ required: true }) chat!: ChatPageBase;
  @Input() times: 'wheels' | 'lists' = 'wheels';

  readonly isSameValue = isSameValue;

  /** Lets the person go on from the new question, unless they are busy somewhere else. */
  ngAfterViewInit(): void {
    const focused = document.activeElement;
    const page = this.element.closest('chat-screen');
    if (focused && focused !== document.body && !page?.contains(focused)) return;
    const control = this.element.querySelector<HTMLElement>('input, textarea, select, [aria-haspopup]');
    (control ?? this.element).focus({ preventScroll: true });
  }

  get field(): ChatField {
    return this.chat.LatestMessage!.Response!;
  }
}
