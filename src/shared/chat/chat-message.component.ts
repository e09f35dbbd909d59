import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { SharedBasics } from '../shared-basics';
import type { ChatPageBase } from './chat-page-base';

/** One message of a conversation, with what is attached to it. */
@Component({
  selector: 'chat-message',
  templateUrl: './chat-message.component.html',
  host: {
    class: 'chat-message',
    '[class.velnora]': 'message.Incoming',
    '[class.user]': '!message.Incoming',
    '[class.locked]': 'message.Locked',
  },
  imports: [SharedBasics],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ChatMessageComponent {
  @Input({ required: true }) chat!: ChatPageBase;
  @Input({ required: true }) message!: ChatMessage;
  @Input() translated = true;
}
