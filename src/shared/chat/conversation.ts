import { inject } from '@angular/core';
import { Subject } from 'rxjs';
import { ChatStepAliases, ChatStepIds, ChatStepKey } from '../../core/constants/chat-steps';
import { ChatMediaTypes, ImageDisplayModes } from '../../core/constants/enums';
import { StorageKeys } from '../../core/constants/storage-keys';
import { ChatDisplay, ChatImageData } from '../../core/models/chat/chat-display';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatLink } from '../../core/models/chat/chat-link';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { ContextService } from '../../core/services/context.service';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { TimeService } from '../../core/services/time.service';
import { UtilService } from '../../core/services/util.service';
import { calculateReadTime, describeAnswer, isAnswerValid } from './chat-answer';
import type { ChatPageBase } from './chat-page-base';
import { createQuestion } from './chat-question';
import { ChatStep, findStep, Following, ofPage, progressOf } from './chat-script';
import { ChatTracking } from './chat-tracking';

/**
 * A conversation with the coach. It reveals its messages one after another, asks the questions of its page's script,
 * goes on with what follows an answer, and takes answers back.
 */
export class Conversation {
  private readonly ContextService = inject(ContextService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly TimeService = inject(TimeService);
  private readonly UtilService = inject(UtilService);

  /** The messages, in order. */
  Chat: ChatMessage[] = [];
  /** Every question asked, in order; the fields hold the answers. */
  Responses: ChatField[] = [];
  /** The message that is being revealed or answered. */
  LatestMessage?: ChatMessage;
  AllowUndo = true;
  /** The conversation stands on a dark scene. */
  DarkTheme = true;
  /** Read times count words, not characters. */
  Words = true;
  /** A label stands in place of the answer, because the server is asked. */
  MessageLoading = false;
  MessageLoadingLabel = '';
  /** How many conversations this device has begun. */
  nUniqueUser = 0;
  tracking: ChatTracking;
  /** Tells the screen that there is more to see at the end. */
  readonly grown = new Subject<void>();

  /** What an answer has set off is under way. */
  private isWorking = false;
  private isSilent = false;
  /** While messages are revealed: frees the app's navigation again. */
  private endBusy?: () => void;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly page: ChatPageBase) {
    this.tracking = new ChatTracking(page);
  }

  // Beginning and ending

  /** Forgets everything, so that a new conversation can begin; the device counts them. */
  resetChat(): void {
    this.close();
    this.Responses = [];
    this.isSilent = false;
    this.tracking = new ChatTracking(this.page);
    this.nUniqueUser = Number(this.LocalStorageService.getStorageByKey(StorageKeys.UNIQUE_USER, '0')) + 1;
    this.LocalStorageService.setStorageByKey(StorageKeys.UNIQUE_USER, this.nUniqueUser);
  }

  /** Takes up an earlier conversation where it stood, in place of this one. What is under way goes on there. */
  resume(chat: ChatMessage[], responses: ChatField[]): void {
    this.stop();
    this.Chat.splice(0, Infinity, ...chat);
    this.Responses = responses;
    this.LatestMessage = chat.at(-1);
  }

  /** Ends with the page: nothing follows what is still under way. What the page has sent may need the answers yet. */
  close(): void {
    this.stop();
    this.Chat = [];
    this.LatestMessage = undefined;
    this.MessageLoading = false;
    this.isWorking = false;
  }

  /** Says nothing more while the page slides away. It may also stay, when it is where the person wanted to go. */
  fallSilent(): void {
    this.stop();
    this.isSilent = true;
  }

  // Saying something

  /** Adds a message at the end; `renderMessages` shows it. */
  createMessage(
    text: unknown,
    incoming = true,
    field?: ChatField | null,
    display?: ChatDisplay | null,
    end?: boolean | number | null,
    extraTypeTime?: number | null,
    html = false,
    locked = false,
    links?: ChatLink[] | null,
  ): ChatMessage {
    const message = new ChatMessage();
    message.Message = String(text ?? '');
    message.Incoming = incoming;
    message.Display = display ?? undefined;
    message.End = Boolean(end);
    message.HTMLText = html;
    message.Locked = locked;
    message.Links = links ?? [];
    const readTime = calculateReadTime(text, this.Words);
    message.TypeTime = incoming ? readTime / 7 + (extraTypeTime ?? 0) : 0;
    message.ReadTime = readTime / 4;
    if (field) {
      message.Response = field;
      this.Responses.push(field);
    }
    const last = this.Chat.at(-1);
    if (last) {
      message.PrevMessage = last;
      last.NextMessage = message;
    }
    this.Chat.push(message);
    return message;
  }

  createLink(label: string, link: string, type: string): ChatLink {
    return Object.assign(new ChatLink(), { Label: label, Link: link, Type: type });
  }

  say(...texts: string[]): void {
    for (const text of texts) this.createMessage(text);
  }

  /** Says a text with markup. */
  sayHTML(html: string, question?: ChatField): void {
    this.createMessage(html, true, question, null, null, null, true);
  }

  /** Says hello, below the coach's portrait. */
  greet(text: string): void {
    const portrait = new ChatImageData();
    portrait.MediaName = 'marlo-intro.jpg';
    portrait.MediaPath = 'chat/marlo';
    portrait.DisplayType = ImageDisplayModes.STANDALONE;
    this.createMessage(text, true, null, new ChatDisplay(ChatMediaTypes.IMAGE, portrait));
  }

  /** Messages are being revealed. */
  get RenderActive(): boolean {
    return !!this.endBusy;
  }

  /** Reveals the messages that wait, one after another, unless that is under way already. */
  renderMessages(): void {
    if (this.RenderActive || !this.Chat.length || (this.isSilent && this.ContextService.isPanelMoving())) return;
    this.endBusy = this.ContextService.keepBusy();
    void this.reveal();
  }

  private async reveal(): Promise<void> {
    const latest = this.LatestMessage ?? this.Chat[0];
    let message: ChatMessage | undefined = latest.Active ? (latest.NextMessage ?? latest) : latest;
    for (; message; message = message.NextMessage) {
      this.LatestMessage = message;
      await this.pause(1);
      message.Typing = message.Active = true;
      this.updateScroll();
      await this.pause(message.TypeTime);
      message.Typing = false;
      this.updateScroll();
      await this.pause(message.ReadTime);
      if (message.Response) this.offerAnswer(message);
    }
    this.stop();
    if (this.LatestMessage?.End) this.tracking.handleEndChat();
  }

  isDarkTheme(): boolean {
    return this.DarkTheme;
  }

  /** Has the screen show the end. */
  updateScroll(): void {
    this.grown.next();
  }

  /** Lets some time pass; nothing follows it once the coach was stopped. */
  private pause(time: number): Promise<void> {
    return new Promise((resolve) => (this.timer = setTimeout(resolve, time)));
  }

  /** Stops the coach, even in the middle of a text. */
  private stop(): void {
    clearTimeout(this.timer);
    this.endBusy?.();
    this.endBusy = undefined;
  }

  // Asking

  /** Says what a step of the script says, and asks its question. */
  ask(key: ChatStepKey): void {
    const texts = [ofPage(this.step(key).says, this.page)].flat();
    this.say(...texts.slice(0, -1));
    this.createMessage(texts.at(-1) ?? '', true, this.createQuestion(key));
  }

  /** The question of a step, for a message that needs more than a text. */
  createQuestion(key: ChatStepKey): ChatField {
    return createQuestion(key, this.step(key), this.page, this.TimeService);
  }

  /** Notes the answer to a step that is not asked. */
  record(key: ChatStepKey, answer: unknown): void {
    const field = new ChatField();
    field.PQFID = ChatStepIds[key];
    field.Alias = ChatStepAliases[key];
    field.FieldValue = answer;
    this.Responses.push(field);
  }

  /** The first message that asked a step. */
  getChatMessage(id: number): ChatMessage | undefined {
    return this.Chat.find((message) => message.Response?.PQFID === id);
  }

  /** The first question of a step. */
  getResponse(id: number): ChatField | undefined {
    return this.Responses.find((field) => field.PQFID === id);
  }

  /** The answer to the first question of a step. */
  getResponseValue(id: number): any {
    return this.getResponse(id)?.FieldValue;
  }

  /** How far the conversation has come, 0 to 1. */
  getProgress(): number {
    return progressOf(this.page.Script, this.Responses);
  }

  private step(key: ChatStepKey): ChatStep<any> {
    const step = this.page.Script[key];
    if (!step) throw new Error(`The script of this conversation has no step ${key}.`);
    return step;
  }

  private offerAnswer(message: ChatMessage): void {
    message.ShowInput = true;
    this.MessageLoading = false;
    this.page.onInputActive();
    this.updateScroll();
    this.tracking.trackQuestion();
  }

  // Answering

  isInputAvailable(): boolean {
    return !!this.LatestMessage?.ShowInput && !this.LatestMessage.End;
  }

  isCurrentMessage(message: ChatMessage): boolean {
    return message === this.LatestMessage;
  }

  isEnded(): boolean {
    return !!this.LatestMessage?.End;
  }

  /** The person has answered something already. */
  hasAnswers(): boolean {
    return this.Chat.some(({ Incoming }) => !Incoming);
  }

  isResponseValid(): boolean {
    const field = this.LatestMessage?.Response;
    return !!field && isAnswerValid(field, (text) => this.UtilService.validateEmail(text));
  }

  /** The latest question's answer was sent, so that a second tap finds nothing to answer. */
  isAnswered(): boolean {
    return !!this.LatestMessage?.NextMessage;
  }

  /** Answers with an option. */
  onClickChatResponseButton(value: unknown): void {
    if (!this.LatestMessage?.Response || this.isAnswered()) return;
    this.LatestMessage.Response.FieldValue = value;
    this.onSubmitMessage();
  }

  /** Sends the answer that stands there, when it is valid. */
  onSubmitMessage(): void {
    const field = this.LatestMessage?.Response;
    if (!field || this.isAnswered() || !this.isResponseValid()) return;
    const answer = describeAnswer(field, (hours, minutes) => this.TimeService.formatDuration(hours, minutes));
    this.createMessage(answer.display ? '' : answer.echo, false, null, answer.display);
    this.tracking.trackResponse(answer.tracked);
    this.page.handleSubmission(String(answer.echo), true);
  }

  /** What the script has follow the latest answer. */
  getFollowing(echo: string): Following {
    const field = this.LatestMessage!.Response!;
    const next = findStep(this.page.Script, field)?.next;
    return typeof next === 'function' ? next(this.page, field.FieldValue, echo) : next;
  }

  /** Goes on with what follows: at once, or when it is known. What is said then may wait for a later `renderMessages`. */
  goOn(following: Following, render = true): void {
    if (typeof following === 'object') {
      this.isWorking = true;
      void this.whileOpen(following).then((next) => {
        this.isWorking = false;
        this.goOn(next);
      });
    } else if (following) this.ask(following);
    if (render && following !== false) this.renderMessages();
  }

  /** Shows a label in place of the answers until a reply is there. */
  async waitFor<T>(label: string, reply: Promise<T>): Promise<T> {
    this.setResponseLoading(label);
    const value = await this.whileOpen(reply);
    this.clearResponseLoading();
    return value;
  }

  /** Shows a label in place of the answers until `clearResponseLoading`, or until the next question. */
  setResponseLoading(label: string): void {
    if (!this.LatestMessage) return;
    this.MessageLoading = true;
    this.MessageLoadingLabel = label;
    this.updateScroll();
  }

  clearResponseLoading(): void {
    this.MessageLoading = false;
    this.updateScroll();
  }

  /** Waits for something; nothing follows it once the conversation was closed or began anew. */
  private whileOpen<T>(work: Promise<T>): Promise<T> {
    const { Chat } = this;
    return new Promise((resolve, reject) => {
      work.then((value) => Chat === this.Chat && resolve(value), reject);
    });
  }

  // Taking back

  /**
   * Takes back an answer: everything after its question goes, and that is asked again. The answer stays while the coach
   * speaks or the page moves, and while what it has set off is under way.
   */
  onClickUndoMessage({ PrevMessage: question }: ChatMessage): void {
    if (!question || this.isWorking || this.MessageLoading || this.ContextService.isDisableNavigation()) return;
    const position = this.Chat.indexOf(question);
    if (position < 0) return;
    this.LatestMessage = question;
    question.ShowInput = false;
    question.Undo = false;
    question.NextMessage = undefined;
    this.Chat.splice(position + 1);
    const asked = question.Response ? this.Responses.indexOf(question.Response) : -1;
    if (asked >= 0) this.Responses.splice(asked + 1);
    this.renderMessages();
  }

  /** Shows or hides the way to take an answer back. */
  onClickUndoReveal(message: ChatMessage): void {
    if (!message.Incoming) message.Undo = !message.Undo;
  }

  onClickProgress(message: ChatMessage): void {
    if (!message.Locked) this.onClickUndoReveal(message);
  }

  isUndo(): boolean {
    return this.AllowUndo;
  }
}
