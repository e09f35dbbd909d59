import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LocalNotificationIds } from '../../core/constants/notification-ids';
import { TrackActions, TrackCategories, TrackEvents } from '../../core/constants/track-names';
import { localDay } from '../../core/dates';
import { UserChallenge } from '../../core/models/user';
import { NotificationsLocalService } from '../../core/services/notifications-local.service';
import { ProgramService } from '../../program/program.service';
import { PageBase } from '../../shared/page-base';
import { SharedModule } from '../../shared/shared.module';

/** Keeps people company until the app, or the challenge that they have joined, opens. */
@Component({
  selector: 'home-embargo',
  templateUrl: './home-embargo.component.html',
  styleUrl: './home-embargo.component.css',
  imports: [SharedModule],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeEmbargoComponent extends PageBase {
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly ProgramService = inject(ProgramService);

  bReady = false;
  challenge: UserChallenge | null = null;

  override ngOnInit(): void {
    super.ngOnInit();
    if (!this.ContextService.isUserAuthenticated()) this.RedirectUnauthenticatedUser();
    else if (!this.isEmbargoForChallenge() || !this.ContextService.hasChallengeStarted()) this.onReady();
    else this.navigate('platform');
    // What they wait for may have begun over night.
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && this.navigate('platform')));
  }

  override onReady(): void {
    this.challenge = this.ContextService.user?.Challenge ?? null;
    this.onTransitionReset();
    this.bReady = true;
    this.ContextService.track(TrackEvents.EMBARGO, TrackCategories.ACCOUNT, TrackActions.VIEW, 1);
    this.onAnimationIntro();
  }

  // What the page shows

  isReady(): boolean {
    return this.bReady;
  }

  isEmbargoForChallenge(): boolean {
    const { installation } = this.ContextService;
    return !installation?.EmbargoPlatform && !installation?.QuestionnaireClosure;
  }

  getInstallationTitle(): string {
    return this.ContextService.installation?.Title ?? '';
  }

  getEmbargoMessage(): string {
    return this.ContextService.installation?.EmbargoPlatformMessage || 'We will be online in a few sleeps!';
  }

  getChallengeStartDate(): Date | null {
    return this.challenge && localDay(this.challenge.StartDate);
  }

  // Taps

  /** Leaves the challenge. Its reminder goes with it, but not before. */
  async onClickWrongChallenge(): Promise<void> {
    this.bReady = false;
    const reply = await this.busy(() => this.whileOpen(this.ProgramService.deleteUserChallenge()));
    if (!reply.Succeeded) {
      this.bReady = true;
      this.onAnimationIntro();
      this.ContextService.setError(reply.ErrorMessage);
      return;
    }
    this.NotificationsLocalService.clearNotification(LocalNotificationIds.CHALLENGE_START);
    this.ContextService.user!.Challenge = null;
    this.onTransition(true, 'home');
  }

  override onBackButton(): void {
    void this.signOut();
  }

  onSwipeRight(): void {
    this.onBackButton();
  }
}
