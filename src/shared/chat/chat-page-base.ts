import { Directive, ElementRef, inject, NgZone } from '@angular/core';
import { ChatLinkTypes, ChatMediaTypes, CoachPoses, ImageDisplayModes } from '../../core/constants/enums';
import { StorageKeys } from '../../core/constants/storage-keys';
import { TrackActions, TrackEvents } from '../../core/constants/track-names';
import { ChatDisplay, ChatImageData, ChatPdfData, ChatProgressData } from '../../core/models/chat/chat-display';
import { ChatLink } from '../../core/models/chat/chat-link';
import { ChatMessage } from '../../core/models/chat/chat-message';
import { AccountMobileService } from '../../core/services/account-mobile.service';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { KeyboardService } from '../../core/services/keyboard.service';
import { LocalStorageService } from '../../core/services/local-storage.service';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { ChatAnswering } from './chat-answering';
import { Following, progressOf } from './chat-script';
import { ScrollToEnd } from './scroll-to-end';

/**
 * The base of every page that is a conversation. The page brings the script and `startChat`; its template is
 *
 *     <chat-screen [chat]="this" />
 */
@Directive()
export abstract class ChatPageBase extends ChatAnswering {
  readonly AccountMobileService = inject(AccountMobileService);
  readonly InAppBrowserService = inject(InAppBrowserService);
  readonly KeyboardService = inject(KeyboardService);
  readonly LocalStorageService = inject(LocalStorageService);
  readonly VelnoraAssessmentService = inject(VelnoraAssessmentService);

  /** The conversation stands on a dark scene. */
  DarkTheme = true;
  /** The person that the conversation is with. */
  User = this.AccountMobileService.User;
  /** How many conversations this device has begun. */
  nUniqueUser = 0;
  /** The height of the bar with the answers, in pixels; the screen keeps it up to date. */
  ActionBarHeight = 0;
  /** The height of the phone's keyboard where it covers the page, in pixels. */
  KeyboardHeight = 0;

  private readonly scroll = new ScrollToEnd(inject(ElementRef).nativeElement, inject(NgZone));

  /** Begins the conversation, or begins it again. */
  abstract startChat(): void;

  override ngOnInit(): void {
    super.ngOnInit();
    // The account pages' coach and buttons have no place in a conversation.
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.AppNavigatorService.setButtons(false, false);
    if (this.KeyboardService.isEnabled()) {
      this.KeyboardService.disableScrollingInShrinkView(false);
      this.KeyboardService.hideFormAccessoryBar(false);
      if (this.isIOS()) this.KeyboardService.setResizeMode('body');
    }
    const signal = this.leftSignal;
    window.addEventListener('keyboardWillShow', (event) => this.keyboardWillShow(event as KeyboardShown), { signal });
    window.addEventListener('keyboardDidShow', () => this.keyboardDidShow(), { signal });
    window.addEventListener('keyboardWillHide', () => this.keyboardWillHide(), { signal });
  }

  /** Shows the conversation and begins to say it. */
  override onReady(): void {
    super.onReady();
    this.bReady = true;
    this.renderMessages();
  }

  isReady(): boolean {
    return this.bReady;
  }

  /** Goes on with what follows when nobody has just answered a question. */
  async goOn(following: Following): Promise<void> {
    const chat = this.Chat;
    const next = await this.whileOpen(Promise.resolve(following));
    if (chat !== this.Chat) return;
    if (next) this.ask(next);
    if (!this.isReady()) this.onReady();
    else if (next !== false) this.renderMessages();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.scroll.stop();
    this.VelnoraAssessmentService.resetAssessment();
  }

  /** Says hello, below the coach's portrait. */
  greet(text: string): void {
    const portrait = new ChatImageData();
    portrait.MediaName = 'marlo-intro.jpg';
    portrait.MediaPath = 'chat/marlo';
    portrait.DisplayType = ImageDisplayModes.STANDALONE;
    this.createMessage(text, true, null, new ChatDisplay(ChatMediaTypes.IMAGE, portrait));
  }

  protected override resetChat(): void {
    super.resetChat();
    this.nUniqueUser = Number(this.LocalStorageService.getStorageByKey(StorageKeys.UNIQUE_USER, '0')) + 1;
    this.LocalStorageService.setStorageByKey(StorageKeys.UNIQUE_USER, this.nUniqueUser);
  }

  /** Leaves the conversation or steps back in it; pages replace it, most with `goBack`. */
  override onBackButton(): void {
    // A conversation stays open by default.
  }

  /** Goes back to another page, unless the coach is speaking. */
  protected goBack(route: string): void {
    if (!this.ContextService.isDisableNavigation()) this.leaveChat(false, route);
  }

  onSwipeLeft(): void {
    // Nothing lies on that side.
  }

  onSwipeRight(): void {
    this.onClickClose();
  }

  /** Goes back, unless the coach is speaking. */
  onClickClose(): void {
    if (this.isBackButtonVisible() && !this.ContextService.isDisableNavigation()) this.onBackButton();
  }

  /** Whether there is a way back, by the close control or a swipe; pages may take it away. */
  isBackButtonVisible(): boolean {
    return true;
  }

  /** What the way back says; pages whose way back does more say so. */
  getCloseLabel(): string {
    return 'Back';
  }

  // Links and cards

  onClickChatLink(link: ChatLink): void {
    this.trackChat(TrackEvents.CHATBOT_LINK_CLICK, TrackActions.CLICK, {
      Link: link.Link,
      Label: link.Label,
      Type: link.Type,
    });
    if (link.Type === ChatLinkTypes.URL) this.onClickLink(link.Link);
    if (link.Type === ChatLinkTypes.PHONE) this.onClickPhone(link.Link);
  }

  onClickLink(url: string): void {
    this.trackChat(TrackEvents.CHATBOT_CLICK_LINK, TrackActions.CLICK, { URL: url });
    this.InAppBrowserService.open(url);
  }

  onClickPhone(url: string): void {
    this.trackChat(TrackEvents.CHATBOT_CLICK_PHONE, TrackActions.CLICK, { Phone: url });
    window.open(url, '_system');
  }

  onOpenInfoCard(_data: unknown): void {
    this.trackChat(TrackEvents.CHAT_OPEN_INELLIGIBLE_REPORT, TrackActions.CLICK);
  }

  /** The picture of a report; pages that hand out reports replace it. */
  getPDFIcon(_data: ChatPdfData): string {
    return '';
  }

  /** Fetches and opens a report; pages that hand out reports replace it. */
  onDownloadLetter(_data: ChatPdfData): void {
    // No report here.
  }

  // Keyboard and scrolling

  keyboardWillShow({ keyboardHeight }: KeyboardShown): void {
    this.makeRoom(keyboardHeight);
    this.later(200, () => this.updateScroll());
  }

  keyboardDidShow(): void {
    this.later(200, () => this.updateScroll());
  }

  keyboardWillHide(): void {
    this.makeRoom(0);
    this.later(200, () => this.updateScroll());
  }

  onEnterText(): void {
    if (this.isIOS()) this.updateScroll();
  }

  override updateScroll(): void {
    this.scroll.start();
  }

  // What the screen asks

  isCurrentMessage(message: ChatMessage): boolean {
    return message === this.LatestMessage;
  }

  isDisplayAvailable(message: ChatMessage): boolean {
    return !!message.Display;
  }

  isDisplayLoader(message: ChatMessage): boolean { return isDisplay(message, ChatMediaTypes.LOADER); }
  isDisplayProgress(message: ChatMessage): boolean { return isDisplay(message, ChatMediaTypes.PROGRESS); }
  isDisplayRadial(message: ChatMessage): boolean { return isDisplay(message, ChatMediaTypes.RADIAL); }
  isDisplayPDF(message: ChatMessage): boolean { return isDisplay(message, ChatMediaTypes.PDF); }
  isDisplayImage(message: ChatMessage): boolean { return hasData(message, ChatMediaTypes.IMAGE); }
  isDisplayInfoCard(message: ChatMessage): boolean { return hasData(message, ChatMediaTypes.INFO_CARD); }
  isDisplayAnimation(message: ChatMessage): boolean { return hasData(message, ChatMediaTypes.ANIMATION); }
  isDisplayList(message: ChatMessage): boolean { return hasData(message, ChatMediaTypes.LIST); }

  isDisplayImageModeStandalone(image: ChatImageData): boolean {
    return image.DisplayType === ImageDisplayModes.STANDALONE;
  }

  isDisplayImageModeFocus(image: ChatImageData): boolean {
    return image.DisplayType === ImageDisplayModes.FOCUS;
  }

  getChatDisplayImageStyle(image: ChatImageData): Record<string, string> {
    return { 'background-image': `url("${this.AssetService.getAssetEx(image.MediaPath, image.MediaName)}")` };
  }

  getDisplayProgress(progress: ChatProgressData): Record<string, string> {
    return { width: `${progress.Percent}%` };
  }

  /** The picture of a message that is being typed. */
  getPreloader(_message: ChatMessage): string {
    return this.AssetService.getAsset('chat', this.DarkTheme ? 'preloader-white.gif' : 'preloader.gif');
  }

  isDarkTheme(): boolean {
    return this.DarkTheme;
  }

  /** The logo above the conversation. */
  getCompanyImage(): string {
    return this.AssetService.getAssetEx('companies', 'app.png');
  }

  /** The hour of the night scene. */
  getDisplayClass(): string {
    return this.AccountMobileService.DisplayClass;
  }

  /** How far the conversation has come, 0 to 1; the sky brightens with it. */
  getProgress(): number {
    return progressOf(this.Script, this.Responses);
  }

  /** The space below the messages, so that the answers don't cover the last one. */
  getResponsePadding(): Record<string, string> {
    return { 'padding-bottom': `${Math.max(this.ActionBarHeight - 40, 20)}px` };
  }

  isDevice(): boolean {
    return this.ContextService.DeviceMode === 1;
  }

  isIOS(): boolean {
    return this.DeviceService.isIOS();
  }

  isUserAuthenticated(): boolean {
    return this.ContextService.isUserAuthenticated();
  }

  /** An iPhone's keyboard covers the page, so the answers and the end of the conversation move above it. */
  private makeRoom(height: number): void {
    if (this.isIOS()) this.KeyboardHeight = height;
    this.updateScroll();
  }
}

/** What the phone tells when its keyboard comes up. */
interface KeyboardShown extends Event {
  keyboardHeight: number;
}

function isDisplay(message: ChatMessage, type: string): boolean {
  return message.Display?.Type === type;
}

function hasData(message: ChatMessage, type: string): boolean {
  return isDisplay(message, type) && !!message.Display?.Data;
}
