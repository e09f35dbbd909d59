import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { UserData } from '../../core/models/user-data';
import { DialogsService } from '../../shared/alert-dialog/dialogs.service';
import { InAppBrowserService } from '../../core/services/in-app-browser.service';
import { StatusBarService } from '../../core/services/status-bar.service';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';
import { QuestionnaireFrameComponent } from '../questionnaire-frame/questionnaire-frame.component';

/** How long the good news stands before the questions begin, in milliseconds. */
const CONNECTED_TIME = 500;

/** Offers to connect a sleep tracker, which then answers what it knows. */
@Component({
  selector: 'questionnaire-onboarding',
  templateUrl: './questionnaire-onboarding.component.html',
  imports: [SharedModule, QuestionnaireFrameComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class QuestionnaireOnboardingComponent extends PageBase {
  private readonly DialogsService = inject(DialogsService);
  private readonly InAppBrowserService = inject(InAppBrowserService);
  private readonly StatusBarService = inject(StatusBarService);

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) {
      this.RedirectUnauthenticatedUser();
      return;
    }
    this.ContextService.ConnectingWearable = false;
    this.track(TrackEvents.QUESTIONNAIRE_WEARABLE, TrackActions.VIEW);
    this.onAnimationIntro();
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.ContextService.ConnectingWearable = false;
  }

  isConnectingWearable(): boolean {
    return this.ContextService.ConnectingWearable;
  }

  isWearableConnected(): boolean {
    return !!this.ContextService.user?.FTProvider;
  }

  override onBackButton(): void {
    this.onTransition(false, 'questionnaire-intro');
  }

  override onNextButton(): void {
    this.onTransition(true, 'questionnaire/you/start');
  }

  async onClickSyncFitBit(): Promise<void> {
    if (this.isConnectingWearable()) return;
    this.ContextService.ConnectingWearable = true;
    const connected = await this.busy(() => this.connect());
    if (connected) this.onNextButton();
  }

  /** Has the person allow access on the tracker's own page, and says whether they did. */
  private async connect(): Promise<boolean> {
    const reply = await this.whileOpen(this.ContextService.ConnectWearable());
    if (reply.Succeeded) {
      this.track(TrackEvents.WEARABLE_START, TrackActions.CLICK);
      await this.whileOpen(this.visit(reply.Data));
    } else {
      void this.DialogsService.alert('Failed to connect wearable');
    }
    const connected = reply.Succeeded && (await this.checkWearable());
    this.ContextService.ConnectingWearable = false;
    this.onAnimationIntro();
    if (connected) await this.pause(CONNECTED_TIME);
    return connected;
  }

  private async visit(address: string): Promise<void> {
    const closed = this.InAppBrowserService.visit(address, '', this.leftSignal);
    this.StatusBarService.hide();
    await closed;
    this.StatusBarService.setShown(this.ContextService.isStatusBarDisplayed());
  }

  /** Asks whether there is a tracker now, and takes over what it knows. */
  private async checkWearable(): Promise<boolean> {
    const { Succeeded, Data } = await this.whileOpen(this.ContextService.CheckWearable());
    const { user } = this.ContextService;
    const connected = Succeeded && !!Data;
    if (user) user.FTProvider = connected ? 1 : 0;
    if (!connected || !user) return false;
    user.UserData = new UserData();
    user.UserData.populate(Data);
    this.track(TrackEvents.WEARABLE_CONNECTED, TrackActions.SUBMIT);
    return true;
  }

  private track(event: string, action: string): void {
    this.ContextService.track(event, TrackCategories.QUESTIONNAIRE, action, 1);
  }
}
