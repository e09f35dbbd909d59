import { Directive } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ChatDisplay } from '../../core/models/chat/chat-display';
import { ChatField } from '../../core/models/chat/chat-field';
import { ChatLink } from '../../core/models/chat/chat-link';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { PageBase } from '../page-base';
import { calculateReadTime } from './chat-answer';

/** A conversation as a chain of messages: it reveals them one after another, and takes back answers. */
@Directive()
export abstract class ChatConversation extends PageBase {
  /** The page is ready, and its messages are shown. */
  bReady = false;
  StartTime = new Date();
  /** The conversation, in order. */
  Chat: ChatMessage[] = [];
  /** Every question asked, in order; the fields hold the answers. */
  Responses: ChatField[] = [];
  /** The message that is being revealed or answered. */
  LatestMessage?: ChatMessage;
  AllowUndo = true;
  /** Messages are being revealed. */
  RenderActive = false;
  /** Where the conversation ended, for analytics. */
  chatEndedOrigin = '';
  bChatEnded = false;
  /** Read times count words, not characters. */
  Words = true;
  /** A label stands in place of the answer, because the server is asked. */
  MessageLoading = false;
  MessageLoadingLabel = '';

  /** Counts the loops, so that the timers of an abandoned one do nothing. */
  private loop = 0;
  private leaving = false;
  private endBusy: (() => void) | undefined;

  /** Scrolls the conversation to its end. */
  abstract updateScroll(): void;

  /** Forgets the conversation, so that a new one can begin. */
  protected resetChat(): void {
    this.stopRendering();
    this.leaving = false;
    this.StartTime = new Date();
    this.Chat = [];
    this.Responses = [];
    this.LatestMessage = undefined;
    this.chatEndedOrigin = '';
    this.bChatEnded = false;
    this.MessageLoading = false;
  }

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
    translationData?: Record<string, unknown> | null,
  ): ChatMessage {
    const message = new ChatMessage();
    message.Message = String(text ?? '');
    message.Incoming = incoming;
    message.Display = display ?? undefined;
    message.End = Boolean(end);
    message.HTMLText = html;
    message.Locked = locked;
    message.Links = links ?? [];
    message.TranslationData = translationData ?? {};
    const readTime = this.calculateReadTime(text);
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

  /** Says a text with markup. */
  sayHTML(html: string, question?: ChatField): void {
    this.createMessage(html, true, question, null, null, null, true);
  }

  createLink(label: string, link: string, type: string): ChatLink {
    return Object.assign(new ChatLink(), { Label: label, Link: link, Type: type });
  }

  /** How long a text takes to read, in milliseconds. */
  calculateReadTime(text: unknown): number {
    return calculateReadTime(text, this.Words);
  }

  /** Reveals the messages that wait, one after another, unless that is under way already. */
  renderMessages(): void {
    if (this.RenderActive || this.isLeaving() || !this.Chat.length) return;
    this.RenderActive = true;
    this.renderNext(++this.loop);
  }

  /** Leaves for another page, whatever the conversation is doing; nothing more is said then. */
  protected leaveChat(forward: boolean, route: string): void {
    this.stopRendering();
    this.onTransition(forward, route);
    this.leaving = true;
  }

  /** Leaves the conversation; as what follows an answer it says that nothing more is said here. */
  leave(forward: boolean, route: string): false {
    this.leaveChat(forward, route);
    return false;
  }

  /** Ends the conversation, and leaves it. */
  endChat(route: string): false {
    this.handleEndChat();
    return this.leave(true, route);
  }

  /** Shows a label in place of the answers until a reply is there. Without the conversation nothing follows it. */
  waitFor<T>(label: string, reply: Promise<T>): Promise<T> {
    const chat = this.Chat;
    this.setResponseLoading(label);
    return new Promise((resolve) => {
      void this.whileOpen(reply).then((value) => {
        if (chat !== this.Chat) return;
        this.clearResponseLoading();
        resolve(value);
      });
    });
  }

  /** Shows a label in place of the answer until `clearResponseLoading`, or until the next question. */
  setResponseLoading(label: string): void {
    if (this.LatestMessage) this.setLoading(true, label);
  }

  clearResponseLoading(): void {
    if (this.LatestMessage) this.setLoading(false, '');
  }

  /** Takes back an answer: everything after the message before it goes, and that one is said again. */
  onClickUndoMessage(message: ChatMessage): void {
    const question = message.PrevMessage;
    if (this.ContextService.isDisableNavigation() || this.MessageLoading || !question) return;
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

  /** Shows or hides the undo button of an answer. */
  onClickUndoReveal(message: ChatMessage): void {
    if (!message.Incoming) message.Undo = !message.Undo;
  }

  onClickProgress(message: ChatMessage): void {
    if (!message.Locked) this.onClickUndoReveal(message);
  }

  isUndo(): boolean {
    return this.AllowUndo;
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

  /** Seconds since the conversation began. */
  calculateChatTime(): number {
    return (Date.now() - this.StartTime.getTime()) / 1000;
  }

  /** Tells analytics that the conversation begins. */
  trackStart(event: string = TrackEvents.CHAT_START): void {
    this.trackChat(event, TrackActions.VIEW, { ChatTime: this.calculateChatTime() });
  }

  handleEndChat(): void {
    this.trackChat(this.getTrackChatEnded(), TrackActions.VIEW, {
      ChatTime: this.calculateChatTime(),
      Origin: this.chatEndedOrigin,
    });
    this.bChatEnded = true;
  }

  isChatEnded(): boolean {
    return this.bChatEnded;
  }

  /** Tells analytics that a question is offered. */
  trackQuestion(): void {
    this.trackChat(this.getTrackQuestion(), TrackActions.VIEW, {
      ...this.questionProperties(),
      ChatTime: this.calculateChatTime(),
    });
  }

  /** Tells analytics an answer, unless it is private. */
  trackResponse(value: unknown): void {
    this.trackChat(this.getTrackQuestionResponse(), TrackActions.VIEW, {
      ...this.questionProperties(),
      Response: this.LatestMessage?.Response?.Private ? '' : value,
      ChatTime: this.calculateChatTime(),
    });
  }

  getTrackQuestion(): string {
    return TrackEvents.CHAT_QUESTION;
  }

  getTrackQuestionResponse(): string {
    return TrackEvents.CHAT_QUESTION_RESPONSE;
  }

  getTrackChatEnded(): string {
    return TrackEvents.CHAT_ENDED;
  }

  /** An answer is offered; pages may react. */
  onInputActive(): void {}

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.stopRendering();
  }

  protected trackChat(event: string, action: string, properties: Record<string, unknown> = {}): void {
    this.ContextService.track(event, TrackCategories.CHAT, action, 1, properties);
  }

  private renderNext(loop: number): void {
    this.endBusy ??= this.ContextService.keepBusy();
    const latest = this.LatestMessage ?? this.Chat[0];
    const message = latest.Active && latest.NextMessage ? latest.NextMessage : latest;
    this.LatestMessage = message;
    const after = (time: number, work: () => void) =>
      this.later(time, () => {
        if (loop === this.loop) work();
      });

    after(1, () => {
      message.Typing = true;
      message.Active = true;
      this.updateScroll();
      after(message.TypeTime, () => {
        message.Typing = false;
        this.updateScroll();
        after(message.ReadTime, () => this.finishMessage(message, loop));
      });
    });
  }

  private finishMessage(message: ChatMessage, loop: number): void {
    if (message.Response) {
      this.MessageLoading = false;
      message.ShowInput = true;
      this.onInputActive();
      this.trackQuestion();
      this.updateScroll();
    }
    if (message.NextMessage) {
      this.LatestMessage = message.NextMessage;
      this.renderNext(loop);
      return;
    }
    this.stopRendering();
    if (message.End) this.handleEndChat();
  }

  /** Whether the page slides away. It may also stay, when it is where the person wanted to go. */
  private isLeaving(): boolean {
    return this.leaving && this.ContextService.isPanelMoving();
  }

  private stopRendering(): void {
    this.loop++;
    if (!this.RenderActive) return;
    this.RenderActive = false;
    this.endBusy?.();
    this.endBusy = undefined;
  }

  private setLoading(loading: boolean, label: string): void {
    this.MessageLoading = loading;
    this.MessageLoadingLabel = label;
    this.updateScroll();
  }

  private questionProperties(): Record<string, unknown> {
    const field = this.LatestMessage?.Response;
    return { Question: field?.Alias, QuestionId: field?.PQFID };
  }
}
