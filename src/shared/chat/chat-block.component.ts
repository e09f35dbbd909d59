import { ChangeDetectionStrategy, ChangeDetectorRef, Component, DoCheck, inject, Input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { merge } from 'rxjs';
import { ChatMediaTypes } from '../../core/constants/enums';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { ChatMessageComponent } from './chat-message.component';
import type { ChatPageBase } from './chat-page-base';

/** How many messages stand in one block. */
export const BLOCK_LENGTH = 16;

/**
 * A few successive messages of a conversation. Once nothing in them can change any more, they are left out of the app's
 * redraws, and the browser skips them when they are out of sight, so that a long conversation stays as quick as a short one.
 */
@Component({
  selector: 'chat-block',
  template: `
    @for (message of messages; track message) {
      <chat-message [page]="page" [message]="message" [translated]="translated" />
    }
  `,
  imports: [ChatMessageComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatBlockComponent implements DoCheck {
  private readonly cdRef = inject(ChangeDetectorRef);

  @Input({ required: true }) page!: ChatPageBase;
  /** The place of the first message in the conversation. */
  @Input({ required: true }) start = 0;
  @Input() translated = true;

  /** The messages that are on screen. */
  messages: ChatMessage[] = [];
  private stale = true;

  constructor() {
    this.cdRef.detach();
    const texts = inject(TranslateService);
    merge(texts.onLangChange, texts.onTranslationChange)
      .pipe(takeUntilDestroyed())
      .subscribe(() => (this.stale = true));
  }

  ngDoCheck(): void {
    const { Chat } = this.page.chat;
    const messages = Chat.slice(this.start, this.start + BLOCK_LENGTH).filter((message) => message.Active);
    const alive = messages.some((message) => this.isAlive(message));
    const changed = messages.length !== this.messages.length || messages[0] !== this.messages[0];
    if (alive || changed || this.stale) {
      this.messages = messages;
      this.cdRef.detectChanges();
    }
    // What was alive until now has changed once more, to how it stays.
    this.stale = alive;
  }

  private isAlive(message: ChatMessage): boolean {
    return message === this.page.chat.LatestMessage || message.Undo || message.Display?.Type === ChatMediaTypes.PDF;
  }
}
