import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { ChatLinkTypes, ChatMediaTypes, ImageDisplayModes } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { ChatImageData } from '../../core/models/chat/chat-display';
import { ChatLink } from '../../core/models/chat/chat-link';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { pictureStyle } from '../../core/picture-style';
import { AssetService } from '../../core/services/asset.service';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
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
  private readonly AssetService = inject(AssetService);
  private readonly InAppBrowserService = inject(InAppBrowserService);

  @Input({ required: true }) page!: ChatPageBase;
  @Input({ required: true }) message!: ChatMessage;
  @Input() translated = true;

  protected readonly pictureStyle = pictureStyle;
  readonly kinds = ChatMediaTypes;
  readonly modes = ImageDisplayModes;

  getPicture({ MediaPath, MediaName }: ChatImageData): string {
    return this.AssetService.getAssetEx(MediaPath, MediaName);
  }

  onClickChatLink({ Link, Label, Type }: ChatLink): void {
    const { chat } = this.page;
    chat.track(TrackEvents.CHATBOT_LINK_CLICK, TrackActions.CLICK, { Link, Label, Type });
    if (Type === ChatLinkTypes.URL) {
      chat.track(TrackEvents.CHATBOT_CLICK_LINK, TrackActions.CLICK, { URL: Link });
      this.InAppBrowserService.open(Link);
    } else if (Type === ChatLinkTypes.PHONE) {
      chat.track(TrackEvents.CHATBOT_CLICK_PHONE, TrackActions.CLICK, { Phone: Link });
      window.open(Link, '_system');
    }
  }

  onOpenInfoCard(): void {
    this.page.chat.track(TrackEvents.CHAT_OPEN_INELLIGIBLE_REPORT, TrackActions.CLICK);
  }
}
