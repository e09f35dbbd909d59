import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import type { ChatPageBase } from './chat-page-base';

/** What analytics are told of a conversation, from its beginning on. */
export class ChatTracking {
  readonly StartTime = new Date();
  bChatEnded = false;
  /** Where the conversation ended. */
  chatEndedOrigin = '';

  constructor(private readonly page: ChatPageBase) {}

  /** Seconds since the conversation began. */
  calculateChatTime(): number {
    return (Date.now() - this.StartTime.getTime()) / 1000;
  }

  trackStart(event: string = TrackEvents.CHAT_START): void {
    this.track(event, TrackActions.VIEW, { ChatTime: this.calculateChatTime() });
  }

  trackQuestion(): void {
    this.track(this.page.getTrackQuestion(), TrackActions.VIEW, this.describeQuestion());
  }

  /** Tells the answer to the latest question, unless it is private. */
  trackResponse(value: unknown): void {
    const Response = this.page.chat.LatestMessage?.Response?.Private ? '' : value;
    this.track(this.page.getTrackQuestionResponse(), TrackActions.VIEW, { ...this.describeQuestion(), Response });
  }

  handleEndChat(): void {
    const properties = { ChatTime: this.calculateChatTime(), Origin: this.chatEndedOrigin };
    this.track(this.page.getTrackChatEnded(), TrackActions.VIEW, properties);
    this.bChatEnded = true;
  }

  isChatEnded(): boolean {
    return this.bChatEnded;
  }

  track(event: string, action: string, properties: Record<string, unknown> = {}): void {
    this.page.ContextService.track(event, TrackCategories.CHAT, action, 1, properties);
  }

  private describeQuestion(): Record<string, unknown> {
    const field = this.page.chat.LatestMessage?.Response;
    return { Question: field?.Alias, QuestionId: field?.PQFID, ChatTime: this.calculateChatTime() };
  }
}
