import { ChangeDetectionStrategy, Component, inject, Input } from '@angular/core';
import { ChatLinkTypes, ChatMediaTypes, ImageDisplayModes } from '../../core/constants/enums';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { ChatImageData, ChatProgressData } from '../../core/models/chat/chat-display';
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

  /** The picture of a message that is being typed. */
  getPreloader(): string {
    return this.AssetService.getAsset('chat', this.page.chat.isDarkTheme() ? 'preloader-white.gif' : 'preloader.gif');
  }

  // What is attached

  isDisplayAvailable(): boolean {
    return !!this.message.Display;
  }

  isDisplayLoader(): boolean { return this.isDisplay(ChatMediaTypes.LOADER); }
  isDisplayProgress(): boolean { return this.isDisplay(ChatMediaTypes.PROGRESS); }
  isDisplayRadial(): boolean { return this.isDisplay(ChatMediaTypes.RADIAL); }
  isDisplayPDF(): boolean { return this.isDisplay(ChatMediaTypes.PDF); }
  isDisplayImage(): boolean { return this.isDisplay(ChatMediaTypes.IMAGE) && this.hasData(); }
  isDisplayInfoCard(): boolean { return this.isDisplay(ChatMediaTypes.INFO_CARD) && this.hasData(); }
  isDisplayAnimation(): boolean { return this.isDisplay(ChatMediaTypes.ANIMATION) && this.hasData(); }
  isDisplayList(): boolean { return this.isDisplay(ChatMediaTypes.LIST) && this.hasData(); }

  isDisplayImageModeStandalone(image: ChatImageData): boolean {
    return image.DisplayType === ImageDisplayModes.STANDALONE;
  }

  isDisplayImageModeFocus(image: ChatImageData): boolean {
    return image.DisplayType === ImageDisplayModes.FOCUS;
  }

  getPicture({ MediaPath, MediaName }: ChatImageData): string {
    return this.AssetService.getAssetEx(MediaPath, MediaName);
  }

  getChatDisplayImageStyle(image: ChatImageData): Record<string, string> {
    return pictureStyle(this.getPicture(image));
  }

  getDisplayProgress(progress: ChatProgressData): Record<string, string> {
    return { width: `${progress.Percent}%` };
  }

  onOpenInfoCard(): void {
    this.page.chat.tracking.track(TrackEvents.CHAT_OPEN_INELLIGIBLE_REPORT, TrackActions.CLICK);
  }

  // Links

  onClickChatLink({ Link, Label, Type }: ChatLink): void {
    this.page.chat.tracking.track(TrackEvents.CHATBOT_LINK_CLICK, TrackActions.CLICK, { Link, Label, Type });
    if (Type === ChatLinkTypes.URL) this.onClickLink(Link);
    if (Type === ChatLinkTypes.PHONE) this.onClickPhone(Link);
  }

  onClickLink(url: string): void {
    this.page.chat.tracking.track(TrackEvents.CHATBOT_CLICK_LINK, TrackActions.CLICK, { URL: url });
    this.InAppBrowserService.open(url);
  }

  onClickPhone(url: string): void {
    this.page.chat.tracking.track(TrackEvents.CHATBOT_CLICK_PHONE, TrackActions.CLICK, { Phone: url });
    window.open(url, '_system');
  }

  private isDisplay(type: ChatMediaTypes): boolean {
    return this.message.Display?.Type === type;
  }

  private hasData(): boolean {
    return !!this.message.Display?.Data;
  }
}
