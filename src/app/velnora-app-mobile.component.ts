import { Dialog } from '@angular/cdk/dialog';
import { ChangeDetectionStrategy, Component, DoCheck, inject, NgZone, OnInit, ViewChild } from '@angular/core';
import { NavigationEnd, NavigationError, NavigationStart, Router, RouterOutlet } from '@angular/router';
import { ApiSession } from '../core/api/api-session';
import { LocalNotificationIds } from '../core/constants/notification-ids';
import { StorageKeys } from '../core/constants/storage-keys';
import { TrackActions, TrackCategories, TrackEvents } from '../core/constants/track-names';
import { partOfDay, today } from '../core/dates';
import { pathOfLink } from '../core/link-path';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { BrazeService } from '../core/services/braze.service';
import { ContextService } from '../core/services/context.service';
import { DeviceService } from '../core/services/device.service';
import { InAppBrowserService } from '../core/services/in-app-browser.service';
import { InstabugService } from '../core/services/instabug.service';
import { KeyboardService } from '../core/services/keyboard.service';
import { LocalStorageService } from '../core/services/local-storage.service';
import { NetworkConnectionService } from '../core/services/network-connection.service';
import { NotificationsLocalService } from '../core/services/notifications-local.service';
import { RouteService } from '../core/services/route.service';
import { StatusBarService } from '../core/services/status-bar.service';
import { UniversalLinksService } from '../core/services/universal-links.service';
import { whenDrawn } from '../core/when-drawn';
import { ProgramService } from '../program/program.service';
import { PlatformBackgroundComponent } from '../shared/platform-background/platform-background.component';
import { answerRoute, notificationRoute } from './notification-routes';
import { AppUpdateComponent } from './overlays/app-update.component';
import { EarnedOverlayComponent } from './overlays/earned-overlay.component';
import { ErrorBarComponent } from './overlays/error-bar.component';
import { InfoScreenComponent } from './overlays/info-screen.component';
import { OfflineNoticeComponent } from './overlays/offline-notice.component';
import { ResultsOverlayComponent } from './overlays/results-overlay.component';
import { TouchBlockerComponent } from './touch-blocker.component';

/** How long somebody is away until the app asks what they have done elsewhere meanwhile, in milliseconds. */
const AWAY = 5 * 60_000;

const PAGE_ERROR = 'This page could not be opened. Please check your connection and try again.';

/** The root of the app: the current page, everything that may lie over it, and the phone's own events. */
@Component({
  selector: 'velnora-app',
  templateUrl: './velnora-app-mobile.component.html',
  styleUrl: './velnora-app-mobile.component.css',
  imports: [
    RouterOutlet,
    AppUpdateComponent,
    EarnedOverlayComponent,
    ErrorBarComponent,
    InfoScreenComponent,
    OfflineNoticeComponent,
    PlatformBackgroundComponent,
    ResultsOverlayComponent,
    TouchBlockerComponent,
  ],
  host: {
    class: 'body dark installationMode vosk-app',
    '[class.debug]': 'ContextService.isDebug()',
    '[class.iOSX]': 'DeviceService.isIOSX()',
    '[class.isIE]': 'DeviceService.isIE()',
    '[class.statusBarDisplayed]': 'ContextService.isStatusBarDisplayed()',
    // Navigation leaves the address bar alone, so the address stands here for whoever looks from outside.
    '[attr.data-route]': 'router.url',
  },
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class VelnoraAppMobileComponent implements OnInit, DoCheck {
  readonly ContextService = inject(ContextService);
  protected readonly DeviceService = inject(DeviceService);
  protected readonly router = inject(Router);
  protected readonly PAGE_ERROR = PAGE_ERROR;
  private readonly zone = inject(NgZone);
  private readonly dialogs = inject(Dialog);
  private readonly NetworkConnectionService = inject(NetworkConnectionService);
  private readonly RouteService = inject(RouteService);
  private readonly StatusBarService = inject(StatusBarService);
  private readonly KeyboardService = inject(KeyboardService);
  private readonly AppNavigatorService = inject(AppNavigatorService);
  private readonly NotificationsLocalService = inject(NotificationsLocalService);
  private readonly UniversalLinksService = inject(UniversalLinksService);
  private readonly ProgramService = inject(ProgramService);
  private readonly InstabugService = inject(InstabugService);
  private readonly LocalStorageService = inject(LocalStorageService);
  private readonly BrazeService = inject(BrazeService);

  @ViewChild(EarnedOverlayComponent, { static: true }) readonly earned!: EarnedOverlayComponent;
  @ViewChild(InfoScreenComponent, { static: true }) readonly info!: InfoScreenComponent;
  @ViewChild(OfflineNoticeComponent, { static: true }) readonly offline!: OfflineNoticeComponent;
  @ViewChild(ResultsOverlayComponent, { static: true }) readonly results!: ResultsOverlayComponent;

  /** The page that could not be opened, where there is none to stay on; "" otherwise. */
  failedPage = '';

  constructor() {
    // From now on every outside page opens in the app's own browser.
    inject(InAppBrowserService);
    this.setStatusBar();
    this.BrazeService.changeUser(ApiSession.UUID);
    if (this.KeyboardService.isEnabled()) {
      this.KeyboardService.disableScrollingInShrinkView(true);
      this.KeyboardService.hideFormAccessoryBar(false);
      if (this.DeviceService.isIOS()) this.KeyboardService.setResizeMode('native');
    }
  }

  ngOnInit(): void {
    if (this.InstabugService.isEnabled()) this.InstabugService.activate('dark');
    if (this.ContextService.isUserAuthenticated()) this.trackView(TrackEvents.USER_RETURN, TrackCategories.ACCOUNT);
    else this.trackView(TrackEvents.VIEW, TrackCategories.LANDING);
    // Going back is the app's own business, so navigations leave no trace in the web view's history.
    history.pushState = () => undefined;
    this.listenToApp();
    this.listenToDays();
    this.listenToDevice();
    this.listenToLinks();
    this.listenToNotifications();
  }

  /** At night the light pages, and what lies over any page, are dark. */
  ngDoCheck(): void {
    document.documentElement.classList.toggle('late', partOfDay(new Date()) === 'night');
  }

  /** Gives a new page the focus of the one that went, so that keyboards and screen readers go on there. */
  onPageOpened(pages: HTMLElement): void {
    whenDrawn(this.zone, () => {
      if (document.activeElement === document.body) pages.focus({ preventScroll: true });
    });
  }

  onRouteChange(event: unknown): void {
    if (event instanceof NavigationStart) {
      whenDrawn(this.zone, () => scrollTo(0, 0));
      // A picker belongs to the page that goes now, and so does what its question mark explains.
      this.dialogs.closeAll();
      if (this.info.CurrentInfo) this.info.onCloseInfo();
      this.failedPage = '';
    }
    if (event instanceof NavigationError) {
      console.error(event.error);
      if (this.router.url === '/') this.failedPage = event.url;
      else this.ContextService.setError(PAGE_ERROR);
    }
    if (event instanceof NavigationEnd) {
      const step = this.RouteService.getRouteByPath(event.url) ?? this.RouteService.routes[0];
      this.RouteService.setCurrentRoute(step);
    }
  }

  /** Opens the route of a link from outside; the pages reached check for themselves who may see them. */
  handleURLDeepLink(path: string): void {
    const route = path.replace(/^\//, '');
    if (route.includes('program/')) {
      this.open('');
      this.ProgramService.ProgramReset();
    }
    this.openSoon(route);
  }

  /** Opens home and then the route of the notification that was tapped. */
  handleLaunchDetails(details: { id: number } | null | undefined): void {
    if (!details) return;
    const user = this.ContextService.user;
    if (user) {
      this.trackView(TrackEvents.NOTIFICATION_PUSH, TrackCategories.COMMS, { NotificationId: details.id });
    }
    this.open('home');
    const actions = user ? this.LocalStorageService.getStorageByKey(`${StorageKeys.ACTION_LIST}_${user.UID}`, '-') : '-';
    const id = Number(details.id);
    const route = notificationRoute(id, actions);
    // The question about the goal comes every day at its hour, even when the day's check-in was made before.
    const isAnswered = id === LocalNotificationIds.LOG_GOAL && user?.DailyLogComplete && user.SleepDiaryCheckinCompleted;
    if (route !== null) this.openSoon(isAnswered ? 'sleep-diary' : route);
  }

  onClickTryAgain(): void {
    this.open(this.failedPage);
  }

  handleLogGoal(): void {
    this.open('daily-checkin');
  }

  private listenToApp(): void {
    this.router.events.subscribe((event) => this.onRouteChange(event));
    this.ContextService.$requestLogGoal.subscribe(() => this.handleLogGoal());
  }

  /**
   * Begins the new day in an app that was open over night: in the morning, when somebody comes back to it, or after a
   * minute without a touch, so that nobody loses what they are just telling. The server is asked until it answers, and
   * also when somebody comes back after a while, who may have used another phone. Whoever has travelled may even be back
   * in the day before, and takes their reminders along.
   */
  private listenToDays(): void {
    let day = today();
    let [isContextOld, isNewDay] = [false, false];
    let leftAt = 0;
    const look = this.redrawn(async () => {
      this.NotificationsLocalService.followTimeZone();
      if (document.hidden) {
        leftAt ||= Date.now();
        return;
      }
      const isSignedIn = this.ContextService.isUserAuthenticated();
      if (leftAt && Date.now() - leftAt > AWAY) isContextOld = isSignedIn;
      leftAt = 0;
      if (day !== today()) {
        day = today();
        // Whoever signs in later brings the new day along.
        isContextOld = isNewDay = isSignedIn;
        this.ContextService.beginDay();
      }
      if (!isContextOld || !isSignedIn) return;
      isContextOld = false;
      isContextOld = !(await this.ContextService.renewContext(isNewDay));
      isNewDay &&= isContextOld;
    });
    for (const event of ['visibilitychange', 'online']) document.addEventListener(event, look);
    let isUsed = false;
    this.zone.runOutsideAngular(() => {
      for (const touch of ['pointerdown', 'keydown']) document.addEventListener(touch, () => (isUsed = true));
      setInterval(() => {
        if (!isUsed) look(undefined);
        isUsed = false;
      }, 60_000);
    });
  }

  private listenToDevice(): void {
    if (this.AppNavigatorService.isEnabled()) {
      document.addEventListener('backbutton', (event) => this.onDeviceBack(event));
    }
    if (this.NetworkConnectionService.isEnabled()) {
      document.addEventListener('offline', () => this.offline.determineNetworkStatus());
      document.addEventListener('online', () => this.offline.determineNetworkStatus());
    }
  }

  /**
   * Closes what lies over the page, and else hands the press to the page. The information screen keeps the app busy
   * as long as it is open, so it comes before the test for that. The notice of a lost connection stays.
   */
  private onDeviceBack(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    const dialog = this.dialogs.openDialogs.at(-1);
    if (dialog) dialog.close();
    else if (this.info.isShown) this.info.onCloseInfo();
    else if (this.ContextService.isDisableNavigation() || this.offline.bNetworkOffline) return;
    else if (this.results.resultsSummary) this.results.onClickCloseResults();
    else if (this.earned.badge) this.earned.onClickCloseBadges();
    else this.AppNavigatorService.onBackButton();
  }

  private listenToLinks(): void {
    if (this.UniversalLinksService.isEnabled()) {
      const links = this.UniversalLinksService.getUniversalLinks();
      links.subscribe('applink', this.redrawn(({ path }) => this.handleURLDeepLink(path)));
    }
    const page = globalThis as { handleOpenURL?: (link: string) => void };
    page.handleOpenURL = this.redrawn((link) => this.handleURLDeepLink(pathOfLink(link)));
    if (this.ContextService.InitURL !== '') {
      this.handleURLDeepLink(this.ContextService.InitURL);
      this.ContextService.InitURL = '';
    }
  }

  private listenToNotifications(): void {
    const plugin = this.NotificationsLocalService.getPluggin();
    if (!plugin) return;
    this.handleLaunchDetails(this.NotificationsLocalService.launchDetails());
    const onTap = this.redrawn((notification: { id: number }) => {
      setTimeout(() => this.handleLaunchDetails(notification), 1);
    });
    plugin.on('click', onTap);
    plugin.on('actionclick', onTap);
    const onAnswer = this.redrawn(({ id }: { id: number }) => this.openSoon(answerRoute(id)));
    plugin.on('yes', onAnswer);
    plugin.on('no', onAnswer);
  }

  /** The phone's plugins call from outside the framework's sight; a handler made with this has the screen follow. */
  private redrawn<T>(handler: (event: T) => void): (event: T) => void {
    return (event) => this.zone.run(() => handler(event));
  }

  private setStatusBar(): void {
    if (this.DeviceService.isIOS()) this.StatusBarService.setShown(this.ContextService.isStatusBarDisplayed());
  }

  private trackView(event: string, category: string, properties?: Record<string, unknown>): void {
    this.ContextService.track(event, category, TrackActions.VIEW, 1, properties);
  }

  private open(route: string): void {
    void this.router.navigateByUrl(route);
  }

  /** After the navigation that is on its way, which this one then replaces. */
  private openSoon(route: string): void {
    setTimeout(() => this.open(route), 1);
  }
}
