import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { ApiResponse } from '../../core/api/api-response';
import { AppConstants } from '../../core/constants/app-constants';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { ServerRecord } from '../../core/models/record';
import { settings } from '../../core/settings';
import { bandClass } from '../../results/bands';
import { ReportButtonComponent } from '../../results/report-button/report-button.component';
import { ResultsService } from '../../results/results.service';
import { SharedModule } from '../../shared/shared.module';
import { TabErrorComponent } from '../../shared/tab-error/tab-error.component';
import { HomeYou } from '../models/home-you';
import { TabPageBase } from '../tab-page-base';
import { YouInviteComponent } from './you-invite.component';

/** The last tab: the person's profile and report, invitations, help, and the way to the settings. */
@Component({
  selector: 'home-you',
  templateUrl: './home-you.component.html',
  styleUrl: './home-you.component.css',
  imports: [SharedModule, ReportButtonComponent, TabErrorComponent, YouInviteComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeYouComponent extends TabPageBase {
  private readonly ResultsService = inject(ResultsService);

  readonly supportAddress = settings.supportEmail;
  HomeYou: HomeYou | null = null;
  /** How many people the person may invite. */
  familyInviteLimit = 0;
  /** The invitation section and its panel are there. */
  inviteContentReady = false;
  /** The home screen leads here with this fragment, to open the panel once. */
  private isInviteDue = this.route.snapshot.fragment === 'invite-view';

  @ViewChild(YouInviteComponent) private invite?: YouInviteComponent;

  // What the page shows

  /** The look of a band of the sleep score. */
  getResultItemProgressClass(result: number): string {
    return bandClass(AppConstants.ResultType.Risk, result) || 'acceptable';
  }

  getReportIcon(): string {
    return this.ResultsService.getReportPicture();
  }

  getFullName(): string {
    return this.ContextService.user?.FullName ?? '';
  }

  // Taps

  async onClickReportDownload(): Promise<void> {
    if (this.HomeYou) await this.ResultsService.openReport(this.HomeYou, () => this.isOpen);
  }

  openInviteView(): void {
    this.invite?.openInviteView();
  }

  onClickSettings(): void {
    this.setBackRoute();
    this.onTransition(true, 'settings');
  }

  async onClickLogout(): Promise<void> {
    this.ContextService.setNavigationScreen(false);
    await this.signOut();
    // It was refused: the page is still there.
    this.ContextService.setNavigationScreen(true);
  }

  /** The invitation panel closes first. */
  override onBackButton(): void {
    if (!this.invite?.bOpen) super.onBackButton();
  }

  /** Thanks the person for an invitation that has been sent. */
  onInvited(firstName: string): void {
    this.reportSuccess(`Your invite has been sent to ${firstName}!`);
  }

  protected request(): Promise<ApiResponse> {
    return this.ContextService.GetUserYouScreen();
  }

  protected show(data: ServerRecord): void {
    this.ContextService.track(TrackEvents.MENU_YOU, TrackCategories.MENU, TrackActions.VIEW, 1);
    this.HomeYou = new HomeYou();
    this.HomeYou.populate(data);
    this.familyInviteLimit = Number(this.ContextService.installation?.FamilyInviteLimit ?? 0);
    this.inviteContentReady = this.familyInviteLimit > 0;
    if (this.inviteContentReady && this.isInviteDue) this.later(1, () => this.openInviteView());
    this.isInviteDue = false;
  }
}
