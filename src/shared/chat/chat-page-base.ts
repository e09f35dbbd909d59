import { Directive, inject } from '@angular/core';
import { CoachPoses } from '../../core/constants/enums';
import { TrackEvents } from '../../core/constants/track-names';
import { ChatPdfData } from '../../core/models/chat/chat-display';
import { AccountMobileService } from '../../core/services/account-mobile.service';
import { TimeService } from '../../core/services/time.service';
import { VelnoraAssessmentService } from '../../core/services/velnora-assessment.service';
import { PageBase } from '../page-base';
import { ChatScript } from './chat-script';
import { Conversation } from './conversation';

/** In seconds. */
const HOUR = 60 * 60;

/**
 * The base of every page that is a conversation. The page brings the script and `startChat`, which says hello, asks the
 * first step, and is `onReady`; its template is
 *
 *     <chat-screen [page]="this" />
 */
@Directive()
export abstract class ChatPageBase extends PageBase {
  readonly AccountMobileService = inject(AccountMobileService);
  readonly TimeService = inject(TimeService);
  readonly VelnoraAssessmentService = inject(VelnoraAssessmentService);

  /** What is said, asked and answered. */
  readonly chat: Conversation = new Conversation(this);
  /** The questions, and what follows them. */
  abstract readonly Script: ChatScript<any>;

  /** Begins the conversation, or begins it again. */
  abstract startChat(): void;

  override ngOnInit(): void {
    super.ngOnInit();
    // The account pages' coach and buttons have no place in a conversation.
    this.AccountMobileService.drTuvo(false, CoachPoses.NOT_SET);
    this.AppNavigatorService.setButtons(false, false);
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.chat.close();
    this.VelnoraAssessmentService.resetAssessment();
  }

  /**
   * Has a conversation that was left open over night begin anew, or one during which the phone's date was put right. One
   * that somebody has just begun goes on.
   */
  protected beginDaily(begin: () => void): void {
    this.untilLeft(
      this.ContextService.$newDay.subscribe(() => {
        if (Math.abs(this.chat.tracking.calculateChatTime()) > HOUR) begin();
      }),
    );
  }

  /** Shows the conversation and begins to say it. */
  override onReady(): void {
    super.onReady();
    this.chat.renderMessages();
  }

  /** There is something to show. */
  get bReady(): boolean {
    return this.chat.Chat.length > 0;
  }

  isReady(): boolean {
    return this.bReady;
  }

  isUserAuthenticated(): boolean {
    return this.ContextService.isUserAuthenticated();
  }

  /** The app runs on a phone. */
  isDevice(): boolean {
    return this.ContextService.DeviceMode === 1;
  }

  // Leaving

  /** Leaves the conversation; as what follows an answer it says that nothing more is said here. */
  leave(...transition: Parameters<PageBase['onTransition']>): false {
    this.chat.fallSilent();
    this.onTransition(...transition);
    return false;
  }

  /** Ends the conversation, and leaves it. */
  endChat(route: string): false {
    this.chat.tracking.handleEndChat();
    return this.leave(true, route);
  }

  /** Goes back to another page, unless the coach is speaking. */
  protected goBack(route: string): void {
    if (!this.ContextService.isDisableNavigation()) this.leave(false, route);
  }

  /** Leaves the conversation or steps back in it; pages replace it, most with `goBack`. */
  override onBackButton(): void {
    // A conversation stays open by default.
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

  // What the conversation leaves to its page

  /** Goes on after an answer, and shows what follows unless that is left to later. Pages that replace it call it last. */
  handleSubmission(echo: string, render: boolean): void {
    this.chat.goOn(this.chat.getFollowing(echo), render);
  }

  /** An answer is offered; pages may react. */
  onInputActive(): void {}

  /** The logo above the conversation. */
  getCompanyImage(): string {
    return this.AssetService.getAssetEx('companies', 'app.png');
  }

  /** The picture of a report, as the ground of its card; pages that hand out reports replace it. */
  getPDFIcon(_data: ChatPdfData): Record<string, string> {
    return {};
  }

  /** Fetches and opens a report; pages that hand out reports replace it. */
  onDownloadLetter(_data: ChatPdfData): void {}

  getTrackQuestion(): string {
    return TrackEvents.CHAT_QUESTION;
  }

  getTrackQuestionResponse(): string {
    return TrackEvents.CHAT_QUESTION_RESPONSE;
  }

  getTrackChatEnded(): string {
    return TrackEvents.CHAT_ENDED;
  }
}
