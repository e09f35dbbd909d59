import { ChangeDetectorRef, Directive, inject, OnDestroy, OnInit } from '@angular/core';
import { ActivatedRoute, NavigationBehaviorOptions, Router } from '@angular/router';
import { Subscription } from 'rxjs';
import { ApiResponse } from '../core/api/api-response';
import { AppConstants } from '../core/constants/app-constants';
import { StatusLevels } from '../core/constants/enums';
import { AppNavigatorService } from '../core/services/app-navigator.service';
import { AssetService } from '../core/services/asset.service';
import { ContextService } from '../core/services/context.service';
import { elements, Motion, MotionOptions, MotionStyles } from './motion';

/** Colour and picture of each points level; the two highest have no picture of their own and show the one below. */
const LEVEL_BADGES: Record<number, [colour: string, image: string]> = {
  [StatusLevels.BRONZE]: ['ca9677', 'bronze'],
  [StatusLevels.SILVER]: ['ece9e6', 'silver'],
  [StatusLevels.GOLD]: ['f9c403', 'gold'],
  [StatusLevels.PLATNIUM]: ['cfe9fd', 'platinum'],
  [StatusLevels.DIAMOND]: ['e2ddf8', 'diamond'],
  [StatusLevels.GRAND_MASTER]: ['ca9677', 'diamond'],
  [StatusLevels.GURU]: ['ca9677', 'diamond'],
};

/** Whether two addresses lead to the same place: the router's begin with "/", the stored ones do not. */
export function samePlace(one: string, other: string): boolean {
  return one.replace(/^\//, '') === other.replace(/^\//, '');
}

/**
 * What routed pages share: the slide from page to page, the fade-in of their items, the back and next buttons, and
 * everything that has to end when the page goes.
 */
@Directive()
export abstract class PageBase implements OnInit, OnDestroy {
  protected readonly route = inject(ActivatedRoute);
  protected readonly router = inject(Router);
  protected readonly cdRef = inject(ChangeDetectorRef);
  readonly ContextService = inject(ContextService);
  readonly AppNavigatorService = inject(AppNavigatorService);
  readonly AssetService = inject(AssetService);
  readonly REQUEST_INFO = AppConstants.REQUEST_INFO;

  /** False once the page has been left. */
  isOpen = true;

  /** Why the page's content could not be had; "" otherwise. */
  LoadError = '';

  private fetching: unknown;
  private readonly left = new AbortController();
  /** Ends what was begun for the page, such as an outside page, when it is left. */
  readonly leftSignal = this.left.signal;
  private successTimer: ReturnType<typeof setTimeout> | undefined;
  private readonly subscriptions = new Subscription();
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private readonly releases = new Set<() => void>();
  private readonly motion = new Motion();

  ngOnInit(): void {
    this.onTransitionReset();
    const navigator = this.AppNavigatorService;
    this.untilLeft(navigator.$backButtonNotify.subscribe(() => this.onBackButton()));
    this.untilLeft(navigator.$nextButtonNotify.subscribe(() => this.onNextButton()));
    this.untilLeft(navigator.$transition.subscribe((route) => this.onTransitionRequested(route)));
  }

  ngOnDestroy(): void {
    this.isOpen = false;
    this.left.abort();
    this.subscriptions.unsubscribe();
    this.timers.forEach((timer) => clearTimeout(timer));
    this.motion.cancel();
    this.releases.forEach((release) => release());
    this.ContextService.clearError();
    this.ContextService.SuccessReport = '';
  }

  // What ends with the page

  /** Runs the work after some milliseconds, unless the page has been left by then. */
  protected later(milliseconds: number, work: () => void): ReturnType<typeof setTimeout> {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      work();
    }, milliseconds);
    this.timers.add(timer);
    return timer;
  }

  /** Takes back a timer of `later`. */
  protected cancelLater(timer: ReturnType<typeof setTimeout> | undefined): void {
    if (timer === undefined) return;
    clearTimeout(timer);
    this.timers.delete(timer);
  }

  /** Keeps a subscription only as long as the page is open. */
  protected untilLeft(subscription: Subscription): void {
    this.subscriptions.add(subscription);
  }

  /** Waits for a reply, and goes on only when the page is still open then. */
  protected whileOpen<T>(reply: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      reply.then(
        (value) => this.isOpen && resolve(value),
        (reason) => this.isOpen && reject(reason),
      );
    });
  }

  /**
   * Waits for the page's content. A failure goes into `LoadError`, and nothing follows it, nor a reply that came too
   * late because the page asks for something else by now.
   */
  protected fetch<T>(request: Promise<ApiResponse<T>>): Promise<T> {
    this.LoadError = '';
    this.fetching = request;
    return new Promise((resolve) => {
      void this.whileOpen(request).then((reply) => {
        if (request !== this.fetching) return;
        if (reply.Succeeded) resolve(reply.Data);
        else this.LoadError = reply.ErrorMessage;
      });
    });
  }

  /** Keeps the app busy while the work runs: taps do nothing, and it ends with the work or with the page. */
  protected async busy<T>(work: () => Promise<T>): Promise<T> {
    const release = this.setBusy();
    try {
      return await work();
    } finally {
      release();
    }
  }

  // Slides and fades

  /** Slides the page away, to the left when it goes forward, and then opens the route. */
  onTransition(forward: boolean, route: string, extras?: NavigationBehaviorOptions): void {
    if (this.ContextService.isPanelMoving() || samePlace(route, this.router.url)) return;
    const release = this.setBusy();
    void this.slideOut(forward).then(() => {
      release();
      this.onTransitionComplete(route, extras);
    });
  }

  onTransitionRequested(route: string): void {
    this.onTransition(true, route);
  }

  onTransitionComplete(route: string, extras?: NavigationBehaviorOptions): void {
    this.ContextService.setPanelMoving(false);
    const here = this.router.url;
    void this.router.navigateByUrl(route, extras).then(() => {
      if (this.isOpen && this.router.url === here) this.comeBack();
    });
  }

  /** Puts the page back in its place, and forgets a back route that leads here. */
  onTransitionReset(): void {
    if (samePlace(this.ContextService.getBackRoute(), this.router.url)) this.ContextService.setBackRoute('');
    for (const element of elements('stepContainerInner', 'core-container')) element.style.removeProperty('translate');
  }

  onReady(): void {
    this.onTransitionReset();
  }

  /** Fades the page's items in, once they are in the page. */
  onAnimationIntro(): void {
    this.later(1, () => this.onAnimationIntroReady());
  }

  onAnimationIntroReady(): void {
    const fade = this.animate('content-body-item', { opacity: [0, 1] }, { duration: 200, stagger: 100 });
    void fade.then(() => this.onAnimationIntroComplete());
  }

  onAnimationIntroComplete(): void {
    this.ContextService.setPanelMoving(false);
  }

  checkElementExists(className: string): boolean {
    return elements(className).length > 0;
  }

  /** Moves the page's content out sideways while its items fade. */
  protected async slideOut(forward: boolean, distance = '100%', options: MotionOptions = { duration: 200 }): Promise<void> {
    await Promise.all([
      this.animate('core-container', { translate: ['0', forward ? `-${distance}` : distance] }, options),
      this.animate('content-body-item', { opacity: 0 }, options),
    ]);
  }

  /** Animates every element of a class; it ends with the page. */
  protected animate(className: string, styles: MotionStyles, options: MotionOptions): Promise<void> {
    return this.motion.play(elements(className), styles, options);
  }

  // Buttons and navigation

  /** Leaves the app; pages that have somewhere to go back to replace it. */
  onBackButton(): void {
    if (this.AppNavigatorService.isEnabled()) this.AppNavigatorService.exitApp();
  }

  onNextButton(): void {
    // Pages with a next step replace it.
  }

  isNavigationDisabled(): boolean {
    return this.ContextService.isDisableNavigation();
  }

  isNavigationScreen(): boolean {
    return this.ContextService.isNavigationScreen();
  }

  /** Remembers this page as the one that the next back action leads to. */
  setBackRoute(): void {
    this.ContextService.setBackRoute(this.getBackRoute());
  }

  getBackRoute(): string {
    return this.router.url;
  }

  RedirectUnauthenticatedUser(): void {
    this.navigate('account/landing');
  }

  /** Opens an address as it stands, query and fragment included. */
  protected navigate(address: string, extras?: NavigationBehaviorOptions): void {
    void this.router.navigateByUrl(address, extras);
  }

  // News, errors and information

  /** Shows good news for three seconds, on pages with a `<success-report />`. */
  protected reportSuccess(message: string): void {
    this.cancelLater(this.successTimer);
    this.ContextService.SuccessReport = message;
    this.successTimer = this.later(3000, () => (this.ContextService.SuccessReport = ''));
  }

  resetErrors(): void {
    this.ContextService.clearError();
  }

  onClickError(): void {
    this.ContextService.clearError();
  }

  isErrorReport(): boolean {
    return this.ContextService.ErrorReport !== '';
  }

  getErrorMessage(): string {
    return this.ContextService.ErrorReport;
  }

  onClickRequestInfo(alias: string): void {
    this.ContextService.requestInfo(alias);
  }

  // The person's points

  getStatusLevelTitle(): string {
    return this.ContextService.user?.StatusLevel ?? '';
  }

  getUserPoints(): number {
    return this.ContextService.getTotalPoints();
  }

  isNextStatusLevel(): boolean {
    return !!this.ContextService.user?.NextStatus;
  }

  /** How many points are missing to the next level. */
  getNextStatusPoints(): number {
    return (this.ContextService.user?.NextStatus?.Points ?? 0) - this.getUserPoints();
  }

  /** How far the person is on the way to the next level, as the width of a bar. */
  getStatusProgress(): { width: string } {
    const next = this.ContextService.user?.NextStatus;
    const percent = next ? (next.Points ? Math.floor((this.getUserPoints() / next.Points) * 100) : 0) : 100;
    return { width: Math.min(Math.max(percent, 0), 100) + '%' };
  }

  /** The badge of the person's level, as a style. */
  getStatusLevelIcon(): Record<string, string> {
    const [colour, image] = LEVEL_BADGES[this.ContextService.user?.Level ?? 0] ?? ['', ''];
    return {
      'background-color': colour && `#${colour}`,
      'background-image': image && `url(${this.AssetService.getAssetEx('status-levels', image + '.png')})`,
      'background-size': 'cover',
      'background-position': '50% 50%',
    };
  }

  isPlatformMobile(): boolean {
    return this.ContextService.isPlatformMobile();
  }

  /** Shows the page again that has made way for an address which leads to itself. */
  private comeBack(): void {
    this.onTransitionReset();
    this.onAnimationIntro();
  }

  /** Marks the app as busy and gives what ends it; leaving the page ends it too. */
  private setBusy(): () => void {
    const release = () => {
      if (this.releases.delete(release)) this.ContextService.setPanelMoving(false);
    };
    this.releases.add(release);
    this.ContextService.setPanelMoving(true);
    return release;
  }
}
