import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  Input,
  NgZone,
  OnDestroy,
  OnInit,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { PlatformBackgroundComponent } from '../platform-background/platform-background.component';
import { SharedBasics } from '../shared-basics';
import { ChatAnswerComponent } from './chat-answer.component';
import { BLOCK_LENGTH, ChatBlockComponent } from './chat-block.component';
import type { ChatPageBase } from './chat-page-base';

/** The screen of a conversation: the messages, and below them what the person can answer. */
@Component({
  selector: 'chat-screen',
  templateUrl: './chat-screen.component.html',
  styleUrl: './chat.css',
  encapsulation: ViewEncapsulation.None,
  imports: [SharedBasics, PlatformBackgroundComponent, ChatAnswerComponent, ChatBlockComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatScreenComponent implements OnInit, OnDestroy {
  private readonly zone = inject(NgZone);
  private readonly resizes = new ResizeObserver(() => this.zone.run(() => this.measureActionBar()));

  @Input({ required: true }) chat!: ChatPageBase;
  /** Messages that are keys of the language's table show its text. */
  @Input() translated = true;
  /** How a time is chosen: with wheels that open, or with lists. */
  @Input() times: 'wheels' | 'lists' = 'wheels';

  @ViewChild('actionBar', { static: true }) private readonly actionBar!: ElementRef<HTMLElement>;

  ngOnInit(): void {
    this.resizes.observe(this.actionBar.nativeElement);
  }

  ngOnDestroy(): void {
    this.resizes.disconnect();
  }

  getScene(): string {
    return this.chat.getDisplayClass() || 'night';
  }

  /** Where each block of messages begins. */
  getBlocks(): number[] {
    const length = Math.ceil(this.chat.Chat.length / BLOCK_LENGTH);
    return Array.from({ length }, (_, block) => block * BLOCK_LENGTH);
  }

  /** Answers that take more room must not cover what they answer. */
  private measureActionBar(): void {
    this.chat.ActionBarHeight = this.actionBar.nativeElement.offsetHeight;
    this.chat.updateScroll();
  }
}
