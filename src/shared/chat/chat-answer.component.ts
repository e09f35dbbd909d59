import { AfterViewInit, ChangeDetectionStrategy, Component, ElementRef, inject, Input, NgZone } from '@angular/core';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatField } from '../../core/models/chat/chat-field';
import { OptionListModel } from '../../core/models/chat/option-list-model';
import { DeviceService } from '../../core/services/device.service';
import { TimeService } from '../../core/services/time.service';
import { whenDrawn } from '../../core/when-drawn';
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
    '[attr.aria-label]': 'isFieldShown() ? null : said',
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
  private readonly zone = inject(NgZone);

  @Input({ required: true }) chat!: Conversation;
  @Input() times: 'wheels' | 'lists' = 'wheels';

  readonly isSameValue = isSameValue;
  /** What the coach has said since the last answer. Moving the focus breaks a screen reader off, so it reads it here. */
  protected said = '';

  /** Lets the person go on from the new question, unless they are busy somewhere else. */
  ngAfterViewInit(): void {
    whenDrawn(this.zone, () => this.takeFocus());
  }

  get field(): ChatField {
    return this.chat.LatestMessage!.Response!;
  }

  // What kind of answer is asked for

  isTypeText(): boolean { return this.field.Type === ChatInputTypes.TEXT; }
  isTypeNumber(): boolean { return this.field.Type === ChatInputTypes.NUMBER; }
  isTypeEmail(): boolean { return this.field.Type === ChatInputTypes.EMAIL; }
  isTypePassword(): boolean { return this.field.Type === ChatInputTypes.PASSWORD; }
  isTypePhoneNumber(): boolean { return this.field.Type === ChatInputTypes.PHONE_NUMBER; }
  isTypeTextarea(): boolean { return this.field.Type === ChatInputTypes.TEXTAREA; }
  isTypeTimeDuration(): boolean { return this.field.Type === ChatInputTypes.TIME_DURATION; }
  isTypeTimePicker(): boolean { return this.field.Type === ChatInputTypes.TIME_PICKER; }
  isTypeDOB(): boolean { return this.field.Type === ChatInputTypes.DOB; }
  isTypeAge(): boolean { return this.field.Type === ChatInputTypes.AGE; }
  isTypeOptions(): boolean { return this.field.Type === ChatInputTypes.OPTIONS; }
  isTypeButtons(): boolean { return this.field.Type === ChatInputTypes.BUTTONS; }
  isTypeMultiButtons(): boolean { return this.field.Type === ChatInputTypes.MULTI_BUTTONS; }
  isTypeVisualOptions(): boolean { return this.field.Type === ChatInputTypes.VISUAL_OPTIONS; }
  isTypeTick(): boolean { return this.field.Type === ChatInputTypes.TICK; }
  isTypeSlider(): boolean { return this.field.Type === ChatInputTypes.SLIDER; }

  /** Options that answer with a tap need no button to send them. */
  isSubmitButtonShown(): boolean {
    return !this.isTypeButtons() && !this.isTypeVisualOptions();
  }

  /** There is one control that takes the focus, and says what is asked. */
  isFieldShown(): boolean {
    return !this.isTypeButtons() && !this.isTypeMultiButtons() && !this.isTypeVisualOptions() && !this.isTypeAge();
  }

  // The answer that stands there

  /** Whether there is something to show as the answer; here 0 counts as nothing. */
  isValueDefined(): boolean {
    return !!this.field.FieldValue;
  }

  getPlaceholder(field: ChatField): string {
    return field.Placeholder || 'Select an answer';
  }

  /** The title of an option, or the other text when there is no such option. */
  getResponseOptionsLabel(value: unknown, data: OptionListModel | undefined, missing: string): string {
    return findOption(data?.Options, value)?.Title ?? missing;
  }

  onDOBChange(): void { this.joinParts(); }
  onAgeChange(): void { this.joinParts(); }
  onSleepTimeChange(): void { this.joinParts(); }
  onSleepDurationChange(): void { this.joinParts(); }

  isMultiActive(option: number): boolean {
    return isChosen(option, this.field.FieldValue);
  }

  /** Chooses one of several options, or no longer. */
  onClickChatMultiResponseButton(option: number): void {
    if (this.chat.isAnswered()) return;
    this.field.FieldValue = Number(this.field.FieldValue ?? 0) + (this.isMultiActive(option) ? -option : option);
  }

  /** Sends what stands there, when the control that the tap came from has written it. */
  onSubmitMessageDirect(): void {
    setTimeout(() => this.chat.onSubmitMessage(), 10);
  }

  onEnterText(): void {
    if (this.DeviceService.isIOS()) this.chat.updateScroll();
  }

  private joinParts(): void {
    joinParts(this.field, this.TimeService);
  }

  private takeFocus(): void {
    this.zone.run(() => (this.said = readLatest()));
    const focused = document.activeElement;
    const page = this.element.closest('chat-screen');
    if (focused && !focused.contains(page) && !page?.contains(focused)) return;
    const control = this.element.querySelector<HTMLElement>('input, textarea, select, [aria-haspopup]');
    (control ?? this.element).focus({ preventScroll: true });
  }
}

function readLatest(): string {
  const messages = [...document.querySelectorAll('.chat-message')];
  const answer = messages.map((message) => message.matches('.user')).lastIndexOf(true);
  const texts = messages.slice(answer + 1).map((message) => message.querySelector('.chat-text')?.textContent?.trim() ?? '');
  // Where a text ends without a full stop, the next one would be read as its sentence.
  return texts.filter(Boolean).map((text) => text.replace(/\w$/, '$&.')).join(' ');
}
