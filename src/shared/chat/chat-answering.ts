import { Directive, inject } from '@angular/core';
import { ChatStepAliases, ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { OptionListModel } from '../../core/models/chat/option-list-model';
import { createScale } from '../../core/models/chat/scale-model';
import { UtilService } from '../../core/services/util.service';
import { describeAnswer, findOption, isAbsent, isAnswerValid, isChosen } from './chat-answer';
import { ChatPickers } from './chat-pickers';
import { ChatNext, ChatScript, createField, createOptions, findStep, ofPage } from './chat-script';

/** A conversation that asks questions, takes the answers, and goes on as its script says. */
@Directive()
export abstract class ChatAnswering extends ChatPickers {
  readonly UtilService = inject(UtilService);

  /** What an answer has set off and the conversation waits for. */
  private pendingWork?: Promise<ChatNext>;

  /** The questions and what follows them. A page without a script replaces `handleSubmission`. */
  protected readonly Script: ChatScript<any> = {};

  /** Says what a step of the script says, and asks its question. */
  ask(key: ChatStepKey): void {
    const texts = [ofPage(this.step(key).says, this)].flat();
    this.say(...texts.slice(0, -1));
    this.createMessage(texts.at(-1) ?? '', true, this.createQuestion(key));
  }

  /** Has the coach say some texts. */
  say(...texts: string[]): void {
    for (const text of texts) this.createMessage(text);
  }

  /** The question of a step, for a message that needs more than a text. */
  createQuestion(key: ChatStepKey): ChatField {
    const step = this.step(key);
    const field = createField(key, step, this);
    switch (step.input) {
      case ChatInputTypes.TIME_PICKER:
        field.FieldData = this.getSleepTimePicker(field.FieldValue);
        if (!isAbsent(field.FieldValue)) field.FieldValue = field.FieldData.TimeFormat;
        break;
      case ChatInputTypes.TIME_DURATION:
        field.FieldData = this.getSleepTimeDuration(field.FieldValue);
        break;
      case ChatInputTypes.DOB:
        field.FieldData = this.createDatePicker();
        break;
      case ChatInputTypes.SLIDER:
        field.FieldData = createScale(step.scale);
        break;
      default:
        if (step.options) field.FieldData = createOptions(ofPage(step.options, this));
    }
    return field;
  }

  /** Notes the answer to a step that is not asked. */
  record(key: ChatStepKey, answer: unknown): void {
    const field = new ChatField();
    field.PQFID = ChatStepIds[key];
    field.Alias = ChatStepAliases[key];
    field.FieldValue = answer;
    this.Responses.push(field);
  }

  /** Takes back an answer, but not one that is being worked on. */
  override onClickUndoMessage(message: ChatMessage): void {
    if (!this.pendingWork) super.onClickUndoMessage(message);
  }

  protected override resetChat(): void {
    super.resetChat();
    this.pendingWork = undefined;
  }

  /** Sends the answer, when it is valid and the question has none yet. */
  onSubmitMessage(): void {
    const field = this.LatestMessage?.Response;
    if (!field || !this.isAnswerable() || !this.isResponseValid()) return;
    const answer = describeAnswer(field, (hours, minutes) => this.TimeService.formatDuration(hours, minutes));
    this.createMessage(answer.display ? '' : answer.echo, false, null, answer.display);
    this.trackResponse(answer.tracked);
    this.handleSubmission(String(answer.echo), true);
  }

  onSubmitMessageDirect(): void {
    this.later(10, () => this.onSubmitMessage());
  }

  /** Answers with an option. */
  onClickChatResponseButton(value: unknown): void {
    if (!this.LatestMessage?.Response || !this.isAnswerable()) return;
    this.LatestMessage.Response.FieldValue = value;
    this.onSubmitMessage();
  }

  /** Chooses one of several options, or no longer. */
  onClickChatMultiResponseButton(value: number): void {
    const field = this.LatestMessage?.Response;
    if (!field || !this.isAnswerable()) return;
    field.FieldValue = Number(field.FieldValue ?? 0) + (this.isMultiActive(value) ? -value : value);
  }

  isMultiActive(value: number): boolean {
    return isChosen(value, this.LatestMessage?.Response?.FieldValue);
  }

  isResponseValid(): boolean {
    const field = this.LatestMessage?.Response;
    return !!field && isAnswerValid(field, (text) => this.UtilService.validateEmail(text));
  }

  /** Whether there is something to show as the answer; here 0 counts as nothing. */
  isValueDefined(): boolean {
    const value = this.LatestMessage?.Response?.FieldValue;
    return !isAbsent(value) && value !== '' && value !== 0 && value !== false;
  }

  /** What follows an answer. Pages that replace it call it last. */
  handleSubmission(echo: string, render: boolean): void {
    const field = this.LatestMessage?.Response;
    const next = field && findStep(this.Script, field)?.next;
    const result = typeof next === 'function' ? next(this, field?.FieldValue, echo) : next;
    if (typeof result !== 'object') return this.follow(result, render);
    void this.followLater(result);
    if (render) this.renderMessages();
  }

  // What the screen asks about the current question

  isInputAvailable(): boolean {
    return !!this.LatestMessage?.ShowInput && !this.LatestMessage.End;
  }

  isEnded(): boolean {
    return !!this.LatestMessage?.End;
  }

  isSubmitButtonShown(): boolean {
    return !this.isTypeButtons() && !this.isTypeVisualOptions();
  }

  getPlaceholder(field: ChatField): string {
    return field.Placeholder || 'Select an answer';
  }

  /** The title of an option, or the other text when there is no such option. */
  getResponseOptionsLabel(value: unknown, data: OptionListModel | undefined, missing: string): string {
    return findOption(data?.Options, value)?.Title ?? missing;
  }

  isTypeText(): boolean { return this.isType(ChatInputTypes.TEXT); }
  isTypePassword(): boolean { return this.isType(ChatInputTypes.PASSWORD); }
  isTypeEmail(): boolean { return this.isType(ChatInputTypes.EMAIL); }
  isTypePhoneNumber(): boolean { return this.isType(ChatInputTypes.PHONE_NUMBER); }
  isTypeTextarea(): boolean { return this.isType(ChatInputTypes.TEXTAREA); }
  isTypeOptions(): boolean { return this.isType(ChatInputTypes.OPTIONS); }
  isTypeButtons(): boolean { return this.isType(ChatInputTypes.BUTTONS); }
  isTypeMultiButtons(): boolean { return this.isType(ChatInputTypes.MULTI_BUTTONS); }
  isTypeVisualOptions(): boolean { return this.isType(ChatInputTypes.VISUAL_OPTIONS); }
  isTypeNumber(): boolean { return this.isType(ChatInputTypes.NUMBER); }
  isTypeDOB(): boolean { return this.isType(ChatInputTypes.DOB); }
  isTypeAge(): boolean { return this.isType(ChatInputTypes.AGE); }
  isTypeTimePicker(): boolean { return this.isType(ChatInputTypes.TIME_PICKER); }
  isTypeTimeDuration(): boolean { return this.isType(ChatInputTypes.TIME_DURATION); }
  isTypeTick(): boolean { return this.isType(ChatInputTypes.TICK); }
  isTypeSlider(): boolean { return this.isType(ChatInputTypes.SLIDER); }

  private isType(type: string): boolean {
    return this.LatestMessage?.Response?.Type === type;
  }

  /** An answer that was sent has its message after the question, so that a second tap finds nothing to answer. */
  private isAnswerable(): boolean {
    return !this.LatestMessage?.NextMessage;
  }

  private step(key: ChatStepKey) {
    const step = this.Script[key];
    if (!step) throw new Error(`The script of this conversation has no step ${key}.`);
    return step;
  }

  private follow(next: ChatNext, render: boolean): void {
    if (next) this.ask(next);
    if (render && next !== false) this.renderMessages();
  }

  private async followLater(work: Promise<ChatNext>): Promise<void> {
    const chat = this.Chat;
    this.pendingWork = work;
    const next = await this.whileOpen(work);
    if (chat !== this.Chat) return;
    this.pendingWork = undefined;
    this.follow(next, true);
  }
}
