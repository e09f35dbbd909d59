import { AfterViewInit, ChangeDetectionStrategy, Component, ElementRef, inject, Input } from '@angular/core';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatField } from '../../core/models/chat/chat-field';
import { DeviceService } from '../../core/services/device.service';
import { TimeService } from '../../core/services/time.service';
import { VnBirthDateComponent } from '../form-controls/vn-birth-date.component';
import { VnDurationComponent } from '../form-controls/vn-duration.component';
import { VnSelectComponent } from '../form-controls/vn-select.component';
import { VnSliderComponent } from '../form-controls/vn-slider.component';
import { VnTimeComponent } from '../form-controls/vn-time.component';
import { SharedBasics } from '../shared-basics';
import { findOption, isChosen, isSameValue, joinParts } from './chat-answer';
import type { Conversation } from './conversation';

/** Where the person answers the current question. What they enter is kept in the question's field. */
@Component({
  selector: 'chat-answer',
  templateUrl: './chat-answer.component.html',
  host: {
    class: 'chat-answer',
    role: 'group',
    'aria-label': 'Your answer',
    tabindex: '-1',
    '[class.no-submit]': '!isSubmitButtonShown()',
  },
  imports: [SharedBasics, VnBirthDateComponent, VnDurationComponent, VnSelectComponent, VnSliderComponent, VnTimeComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatAnswerComponent implements AfterViewInit {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly DeviceService = inject(DeviceService);
  private readonly TimeService = inject(TimeService);

  @Input({ required: true }) chat!: Conversation;
  @Input() times: 'wheels' | 'lists' = 'wheels';

  readonly types = ChatInputTypes;
  readonly isChosen = isChosen;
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

  /** Options that answer with a tap need no button to send them. */
  isSubmitButtonShown(): boolean {
    return this.field.Type !== ChatInputTypes.BUTTONS && this.field.Type !== ChatInputTypes.VISUAL_OPTIONS;
  }

  /** Whether there is something to show as the answer; here 0 counts as nothing. */
  isValueDefined(): boolean {
    return !!this.field.FieldValue;
  }

  /** The title of the chosen option, or what stands there without one. */
  getLabel(): string {
    const { FieldData, FieldValue, Placeholder } = this.field;
    return findOption(FieldData?.Options, FieldValue)?.Title ?? (Placeholder || 'Select an answer');
  }

  joinParts(): void {
    joinParts(this.field, this.TimeService);
  }

  /** Chooses one of several options, or no longer. */
  toggle(option: number): void {
    if (this.chat.isAnswered()) return;
    const { FieldValue } = this.field;
    this.field.FieldValue = Number(FieldValue ?? 0) + (isChosen(option, FieldValue) ? -option : option);
  }

  /** Sends what stands there, when the control that the tap came from has written it. */
  onSubmitMessageDirect(): void {
    setTimeout(() => this.chat.onSubmitMessage(), 10);
  }

  onEnterText(): void {
    if (this.DeviceService.isIOS()) this.chat.grown.next();
  }
}
