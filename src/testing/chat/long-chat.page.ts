import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChatInputTypes } from '../../core/constants/enums';
import { ChatPageBase } from '../../shared/chat/chat-page-base';
import { ChatScript } from '../../shared/chat/chat-script';
import { ChatScreenComponent } from '../../shared/chat/chat-screen.component';
import { SharedModule } from '../../shared/shared.module';

const script: ChatScript<LongChatPage> = {
  SLEEP_DISTURBED: {
    says: 'That sounds tiring. Do you wake up feeling refreshed?',
    input: ChatInputTypes.BUTTONS,
    options: [['Yes, usually', 1], ['Now and then', 2], ['Hardly ever', 3]],
    next: 'SLEEP_DISTURBED',
  },
};

/** A conversation that is `messages` long when it opens, and never ends. */
@Component({
  selector: 'long-chat',
  template: '<chat-screen [page]="this" />',
  imports: [SharedModule, ChatScreenComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class LongChatPage extends ChatPageBase {
  readonly Script = script;

  override ngOnInit(): void {
    super.ngOnInit();
    this.startChat();
  }

  startChat(): void {
    this.chat.resetChat();
    const length = Number(this.route.snapshot.paramMap.get('messages'));
    while (this.chat.Chat.length < length) {
      this.chat.ask('SLEEP_DISTURBED');
      this.chat.createMessage('Now and then', false);
    }
    for (const message of this.chat.Chat) message.Active = true;
    this.chat.LatestMessage = this.chat.Chat.at(-1);
    this.chat.ask('SLEEP_DISTURBED');
    this.onReady();
  }
}
