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
import { DeviceService } from '../../core/services/device.service';
import { KeyboardService } from '../../core/services/keyboard.service';
import { PlatformBackgroundComponent } from '../platform-background/platform-background.component';
import { SharedBasics } from '../shared-basics';
import { ChatAnswerComponent } from './chat-answer.component';
import { BLOCK_LENGTH, ChatBlockComponent } from './chat-block.component';
import type { ChatPageBase } from './chat-page-base';
import { ScrollToEnd } from './scroll-to-end';

/** The screen of a conversation: its messages, with their end kept in view, and below them the answers. */
@Component({
  selector: 'chat-screen',
  templateUrl: './chat-screen.component.html',
  styleUrl: './chat.css',
  encapsulation: ViewEncapsulation.None,
  host: {
    '(window:keyboardWillShow)': 'keyboardWillShow($any($event))',
    '(window:keyboardDidShow)': 'keyboardDidShow()',
    '(window:keyboardWillHide)': 'keyboardWillHide()',
  },
  imports: [SharedBasics, PlatformBackgroundComponent, ChatAnswerComponent, ChatBlockComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatScreenComponent implements OnInit, OnDestroy {
  private readonly DeviceService = inject(DeviceService);
  private readonly KeyboardService = inject(KeyboardService);
  private readonly zone = inject(NgZone);
  private readonly scroll = new ScrollToEnd(inject(ElementRef).nativeElement, this.zone);
  private readonly resizes = new ResizeObserver(() => this.zone.run(() => this.measureActionBar()));

  @Input({ required: true }) page!: ChatPageBase;
  /** Messages that are keys of the language's table show its text. */
  @Input() translated = true;
  /** How a time is chosen: with wheels that open, or with lists. */
  @Input() times: 'wheels' | 'lists' = 'wheels';

  @ViewChild('actionBar', { static: true }) private readonly actionBar!: ElementRef<HTMLElement>;

  /** The height of the bar with the answers, in pixels. */
  barHeight = 0;
  /** The height of the phone's keyboard where it covers the page, in pixels. */
  keyboardHeight = 0;

  ngOnInit(): void {
    this.resizes.observe(this.actionBar.nativeElement);
    this.page.chat.grown.subscribe(() => this.scroll.start());
    if (!this.KeyboardService.isEnabled()) return;
    this.KeyboardService.disableScrollingInShrinkView(false);
    this.KeyboardService.hideFormAccessoryBar(false);
    if (this.DeviceService.isIOS()) this.KeyboardService.setResizeMode('body');
  }

  ngOnDestroy(): void {
    this.resizes.disconnect();
    this.scroll.stop();
    // An account page that follows would begin at sunrise, and then grow dark.
    this.page.AccountMobileService.DisplayClass = '';
  }

  getDisplayClass(): string {
    return this.page.AccountMobileService.DisplayClass;
  }

  /** Where each block of messages begins. */
  getBlocks(): number[] {
    const length = Math.ceil(this.page.chat.Chat.length / BLOCK_LENGTH);
    return Array.from({ length }, (_, block) => block * BLOCK_LENGTH);
  }

  /** The space below the messages, so that the answers don't cover the last one. */
  getResponsePadding(): number {
    return Math.max(this.barHeight - 40, 20);
  }

  keyboardWillShow({ keyboardHeight }: { keyboardHeight: number }): void {
    this.makeRoom(keyboardHeight);
  }

  keyboardDidShow(): void {
    setTimeout(() => this.scroll.start(), 200);
  }

  keyboardWillHide(): void {
    this.makeRoom(0);
  }

  /** An iPhone's keyboard covers the page, so the answers and the end of the conversation move above it. */
  private makeRoom(height: number): void {
    if (this.DeviceService.isIOS()) this.keyboardHeight = height;
    this.scroll.start();
    setTimeout(() => this.scroll.start(), 200);
  }

  /** Answers that take more room must not cover what they answer. */
  private measureActionBar(): void {
    this.barHeight = this.actionBar.nativeElement.offsetHeight;
    this.scroll.start();
  }
}
