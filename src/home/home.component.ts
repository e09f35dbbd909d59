import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, ViewChild } from '@angular/core';
import { OfferTypes } from '../core/constants/enums';
import { StorageKeys } from '../core/constants/storage-keys';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { localDay } from '../core/dates';
import { ServerRecord } from '../core/models/record';
import { SelectOption } from '../core/models/select-option';
import { inWeeks } from '../core/ordinal';
import { LocalStorageService } from '../core/services/local-storage.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { StatusBarService } from '../core/services/status-bar.service';
import { WearableService } from '../core/services/wearable.service';
import { ActionCardComponent } from '../director/actions/action-card/action-card.component';
import { ActionPageBase } from '../director/actions/action-page-base';
import { HomeAction } from '../director/actions/home-action';
import { Director } from '../director/models/director';
import { VelnoraDirectorService } from '../director/velnora-director.service';
import { ProgramService } from '../program/program.service';
import { VnIconComponent } from '../shared/icon/vn-icon.component';
import { MobileNavigationComponent } from '../shared/mobile-navigation/mobile-navigation.component';
import { GetAssetPipe } from '../shared/pipes/get-asset.pipe';
import { PlatformBackgroundComponent } from '../shared/platform-background/platform-background.component';
import { TabErrorComponent } from '../shared/tab-error/tab-error.component';
import { UserHeaderComponent } from '../shared/user-header/user-header.component';
import { HomeAccess } from './home-access';
import { HomeInviteComponent } from './home-invite/home-invite.component';
import { HomeChallenge, HomeScreen } from './models/home-screen';

/** How long a joined challenge that has begun is announced, in milliseconds. */
const JOINED_TIME = 4000;

/** The first tab: a greeting, what to do next, and today's actions. */
@Component({
  selector: 'home-page',
  templateUrl: './home.component.html',
  styleUrl: './home.component.css',
  imports: [
    ActionCardComponent,
    GetAssetPipe,
    HomeInviteComponent,
    MobileNavigationComponent,
    NgTemplateOutlet,
    PlatformBackgroundComponent,
    TabErrorComponent,
    UserHeaderComponent,
    VnIconComponent,
  ],
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class HomeComponent extends ActionPageBase {
  private readonly HomeAccess = inject(HomeAccess);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly ProgramService = inject(ProgramService);
  private readonly StatusBarService = inject(StatusBarService);
  private readonly VelnoraDirectorService = inject(VelnoraDirectorService);
  private readonly WearableService = inject(WearableService);

  HomeMenu: HomeScreen | null = null;
  bReady = false;
  bError = false;

  /** The installations whose people may sign up for World Sleep Day, and the row of this one. */
  readonly WSDMatches = [new SelectOption('velnora-test', 'velnora-test')];
  WSDChallenge: SelectOption | undefined;

  readonly ONE_MINUTE = 60000;

  @ViewChild(HomeInviteComponent) private invite!: HomeInviteComponent;
  /** The results lay over the page once; the next day they don't come back. */
  private isSummaryShown = false;
  private minuteTimer: ReturnType<typeof setTimeout> | undefined;

  // Opening and leaving

  override ngOnInit(): void {
    super.ngOnInit();
    this.enter();
    this.untilLeft(this.ContextService.$newContext.subscribe((isNewDay) => isNewDay && this.enter()));
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.HomeMenu = null;
  }

  onClickRetry(): void {
    this.enter();
  }

  /** Every way back leads to the plain home screen, also from its results mode. */
  override getBackRoute(): string {
    return 'home';
  }

  /** Sends on whoever doesn't belong here yet, and loads the screen for everybody else. */
  private enter(): void {
    const { ContextService } = this;
    this.cancelLater(this.minuteTimer);
    this.WSDChallenge = this.WSDMatches.find((match) => match.Value === ContextService.installation?.Alias);
    this.bReady = false;
    this.bError = false;
    ContextService.setNavigationScreen(true);

    const elsewhere = this.HomeAccess.getPlaceBefore();
    // Not by a slide, which an invitation that is still open from the evening would keep from happening.
    if (elsewhere) this.navigate(elsewhere);
    else void this.load();
  }

  private async load(): Promise<void> {
    this.StatusBarService.setShown(this.ContextService.isStatusBarDisplayed());
    void this.WearableService.syncData();
    const reply = await this.whileOpen(this.ContextService.GetUserHomeScreen());
    if (reply.Succeeded) this.show(reply.Data);
    else this.bError = true;
    this.bReady = true;
    this.onAnimationIntro();
    if (reply.Succeeded) this.offerInvite();
  }

  private show(data: ServerRecord): void {
    const home = new HomeScreen();
    home.populate(data, this.ContextService.installation!);
    home.Mode = this.route.snapshot.paramMap.get('id') || null;
    home.Direction = this.VelnoraDirectorService.calculateDirection(home);
    if (home.Goal && Number(home.Goal.Notification) !== 1) this.NotificationsLocalService.removeLogGoal();
    // Whoever is here has taken the sleep test and come to the end of the first conversation, maybe on another phone.
    this.NotificationsLocalService.clearIncompleteSleepAssessment();
    this.NotificationsLocalService.clearIncompleteSleepAssessmentReport();
    this.NotificationsLocalService.clearIncompleteSleepGoal();
    this.NotificationsLocalService.clearSleepAssessmentReminder();
    this.HomeMenu = home;
    if (this.isResultsMode() && home.ResultsSummary && !this.isSummaryShown) {
      this.isSummaryShown = true;
      this.ContextService.resultsSummary(home.ResultsSummary);
    }
    this.setSleepState();
    this.ContextService.track(TrackEvents.MENU_HOME, TrackCategories.MENU, TrackActions.VIEW, 1, {
      Greeting: home.Greeting,
    });
    if (this.isQuestionnaireCompleted()) {
      if (!home.Challenge && this.isChallengeSelectionShown()) void this.loadChallenges(home);
      if (home.HighRisk.length) void this.loadDirectors(home);
    }
    this.ActionRemindersService.update(home);
  }

  private async loadChallenges(home: HomeScreen): Promise<void> {
    home.SuggestedChallengesLoading = true;
    const reply = await this.whileOpen(this.ProgramService.getChallenges());
    if (reply.Succeeded) home.Challenges = reply.Data ?? [];
    home.SuggestedChallengesLoading = false;
  }

  private async loadDirectors(home: HomeScreen): Promise<void> {
    home.SuggestedProgramsLoading = true;
    const reply = await this.whileOpen(this.VelnoraDirectorService.getDirectorsAction());
    if (reply.Succeeded) home.SuggestedPrograms = this.VelnoraDirectorService.DirectorTracks;
    home.SuggestedProgramsLoading = false;
    // They move what stands below them, maybe under a finger.
    this.letSee();
  }

  /** Keeps the greeting and the date current, from one full minute to the next. */
  private setSleepState(): void {
    const now = new Date();
    this.HomeMenu?.setMoment(now);
    this.minuteTimer = this.later(this.ONE_MINUTE - now.getSeconds() * 1000, () => this.setSleepState());
  }

  // Actions

  async onClickActionLink(action: HomeAction): Promise<void> {
    if (this.isNavigationDisabled()) return;
    this.ContextService.track(TrackEvents.FOLLOW_ACTION, TrackCategories.LANDING, TrackActions.CLICK, 1, {
      Title: action.Title,
      URL: action.ActionURL,
      Alias: action.MediaName,
      Origin: 'home',
    });
    if (!(await this.follow(action))) return;
    if (action.ExternalURL) window.open(action.ActionURL, '_blank');
    else this.leaveTabs(action.ActionURL);
  }

  protected removeAction(id: number): void {
    for (const actions of [this.HomeMenu?.Actions ?? [], this.HomeMenu?.ActionsComplete ?? []]) {
      const index = actions.findIndex(({ ActionId }) => ActionId === id);
      if (index >= 0) return void actions.splice(index, 1);
    }
  }

  // The other panels

  onClickDirection(): void {
    const direction = this.HomeMenu?.Direction;
    if (!direction) return;
    this.ContextService.track(TrackEvents.DIRECTION, TrackCategories.MENU, TrackActions.CLICK, 1, {
      Title: direction.Title,
      Category: direction.Category,
      URL: direction.URL,
    });
    this.setBackRoute();
    this.onTransition(true, direction.URL);
  }

  onReassess(): void {
    this.onTransition(true, 'onboard/reassessment');
  }

  onClickLogGoal(): void {
    this.setBackRoute();
    this.onTransition(true, 'sleep-diary');
  }

  onClickQuestionnaire(): void {
    this.ContextService.setNavigationScreen(false);
    this.onTransition(true, 'questionnaire-intro');
  }

  onClickSuggestedProgram(director: Director): void {
    this.leaveTabs(`director/${encodeURIComponent(director.Alias)}`);
  }

  onCompleteChallenge(): void {
    this.setBackRoute();
    this.ContextService.setPanelMoving(false);
    this.onTransition(true, 'program/velnora-vosk/intro/vosk-closure/start');
  }

  /** Signs the person out, and up again for World Sleep Day. */
  async onWSDActivate(): Promise<void> {
    if (this.isNavigationDisabled()) return;
    const { user } = this.ContextService;
    const handOver = {
      [StorageKeys.WSD_PATHWAY]: 'true',
      [StorageKeys.WSD_KEY]: this.WSDChallenge?.Label ?? '',
      [StorageKeys.WSD_FIRST_NAME]: user?.FirstName ?? '',
      [StorageKeys.WSD_LAST_NAME]: user?.LastName ?? '',
      [StorageKeys.WSD_EMAIL]: user?.Email ?? '',
    };
    for (const [key, value] of Object.entries(handOver)) this.LocalStorageService.setStorageByKey(key, value);
    const reply = await this.busy(() => this.ContextService.Logout());
    if (reply.Succeeded) {
      // in place of the conversation that every sign-out leads to
      void this.router.navigateByUrl('onboard/wsd-activate-existing');
      return;
    }
    for (const key of Object.keys(handOver)) this.LocalStorageService.removeStorageByKey(key);
    this.ContextService.setError(reply.ErrorMessage);
  }

  async onClickJoinChallenge(challenge: HomeChallenge): Promise<void> {
    const home = this.HomeMenu;
    const { user } = this.ContextService;
    if (!home || !user || home.SuggestedChallengesLoading) return;
    home.SuggestedChallengesLoading = true;
    const reply = await this.whileOpen(this.ProgramService.joinChallenge(challenge.Id, challenge.Title));
    home.SuggestedChallengesLoading = false;
    if (!reply.Succeeded) return;

    // Open challenges have a "startDate"; the one that a person is in is read by its "StartDate" everywhere.
    const joined = { ...challenge, StartDate: challenge.startDate ?? '' };
    home.ChallengeAdded = challenge.Title;
    home.Challenges = [];
    user.Challenge = joined;
    if (this.ContextService.hasChallengeStarted()) {
      this.later(JOINED_TIME, () => {
        home.ChallengeAdded = '';
        home.Challenge = joined;
      });
      return;
    }
    const start = localDay(joined.StartDate);
    start.setHours(8, 30);
    const title = `Hi ${user.FirstName}, Your challenge has started! Jump onto the Velnora app today to begin.`;
    this.NotificationsLocalService.setChallengeStartNotification(start, title);
    this.ContextService.setPanelMoving(false);
    this.onTransition(true, 'embargo');
  }

  // What the layout asks

  isReady(): boolean {
    return this.bReady;
  }

  isError(): boolean {
    return this.bError;
  }

  isReassessmentAvailable(): boolean {
    const offer = this.ContextService.installation?.OfferType;
    return !!this.HomeMenu?.ReassessmentAvailable && offer === OfferTypes.ONCLAIM;
  }

  isWSDActive(): boolean {
    return this.WSDChallenge !== undefined;
  }

  isChallengeComplete(): boolean {
    return !!this.ContextService.installation?.ChallengeComplete && !this.ContextService.user?.CompleteUser;
  }

  isGoalLoggingNeeded(): boolean {
    const user = this.ContextService.user;
    return !!this.HomeMenu?.Goal && !user?.DailyLogComplete && (user?.ProgramDay ?? 0) > 1;
  }

  isQuestionnaireCompleted(): boolean {
    return !!this.ContextService.user?.Questionnaire;
  }

  isChallengeSelectionShown(): boolean {
    return !this.ContextService.installation?.AutoEnrolChallenge;
  }

  isSecondaryChallengeSelectionShown(): boolean {
    return this.isChallengeSelectionShown() && this.ContextService.hasUserOptedOutChallenge();
  }

  isResultsMode(): boolean {
    return this.HomeMenu?.Mode === 'results';
  }

  isDirectorStatusActionTaken(director: Director): boolean {
    return director.Status === 1 || director.Status === 2;
  }

  getDirectorStatusClass(director: Director): string {
    return this.VelnoraDirectorService.getDirectorStatusClass(director);
  }

  getFirstName(): string {
    return this.ContextService.user?.FirstName ?? '';
  }

  getHeaderTheme(): string {
    return `light-${this.HomeMenu?.HomeActionBG ?? 'home'}`;
  }

  /** How long ago the last assessment was, in whole weeks or, within the first one, in days. */
  getReassessmentTimeframe(): string {
    return inWeeks(this.ContextService.installation?.ReassessmentTimeframe ?? 0);
  }

  /** Offers the invite dialog once on this device, where family may be invited. */
  private offerInvite(): void {
    if (!(Number(this.ContextService.installation?.FamilyInviteLimit) > 0)) return;
    if (this.LocalStorageService.getStorageByKey(StorageKeys.VIEWED_INVITE_DIALOG, '0') !== '0') return;
    this.LocalStorageService.setStorageByKey(StorageKeys.VIEWED_INVITE_DIALOG, '1');
    this.later(1, () => this.invite.open());
  }

  /** Goes to a page without the tabs, whose way back leads here. */
  private leaveTabs(route: string): void {
    this.ContextService.setNavigationScreen(false);
    this.setBackRoute();
    this.onTransition(true, route);
  }
}
