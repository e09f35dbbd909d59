import { ChangeDetectorRef, Directive, inject, OnDestroy } from '@angular/core';
import { ActivatedRoute, NavigationBehaviorOptions, Router } from '@angular/router';
import { Subscription } from 'rxjs';
import { ApiResponse } from '../core/api/api-response';
import { AppConstants } from '../core/constants/app-constants';
import { ContextService } from '../core/services/context.service';
import { focusPage } from './focus-page';
import { elements, Motion, MotionOptions, MotionStyles } from './motion';

/** How long people need to see a page that begins to fade in, in milliseconds. */
const SEEN_TIME = 500;

/** Whether two addresses lead to the same place: the router's begin with "/", the stored ones do not. */
export function samePlace(one: string, other: string): boolean {
  return one.replace(/^\//, '') === other.replace(/^\//, '');
}

/** The scenes that a page has to itself, and takes along when it goes. */
const fullSkies = () => document.querySelectorAll<HTMLElement>('.sky > platform-background');

/**
 * The life of everything that an address opens: what has to end when it goes, the slide to the next address and the
 * fade-in of the items. Pages of the app itself are `PageBase`s, which also answer its back and next buttons.
 */
@Directive()
export abstract class PageLife implements OnDestroy {
  protected readonly route = inject(ActivatedRoute);
  protected readonly router = inject(Router);
  protected readonly cdRef = inject(ChangeDetectorRef);
  readonly ContextService = inject(ContextService);
  readonly REQUEST_INFO = AppConstants.REQUEST_INFO;
  /** How far the page slides when another one follows. */
  protected readonly slideDistance: string = '100%';

  /** False once the page has been left. */
  isOpen = true;

  /** Why the page's content could not be had; "" otherwise. */
  LoadError = '';

  private fetching: unknown;
  private readonly left = new AbortController();
  /** Ends what was begun for the page, such as an outside page, when it is left. */
  readonly leftSignal = this.left.signal;
  private readonly subscriptions = new Subscription();
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private readonly releases = new Set<() => void>();
  protected readonly motion = new Motion();

  ngOnDestroy(): void {
    this.isOpen = false;
    this.left.abort();
    this.subscriptions.unsubscribe();
    this.timers.forEach((timer) => clearTimeout(timer));
    this.motion.cancel();
    this.releases.forEach((release) => release());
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

  /** Lets some time pass; nothing follows it once the page has been left. */
  protected pause(milliseconds: number): Promise<void> {
    return new Promise((resolve) => this.later(milliseconds, resolve));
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

  /**
   * Does one thing at a time, with the app busy meanwhile: no value comes back while another one runs. Services whose
   * requests don't get in each other's way have a flag each.
   */
  async process<T>(work: () => Promise<T>, flag: { Processing: boolean } = this.ContextService): Promise<T | undefined> {
    if (flag.Processing) return undefined;
    flag.Processing = true;
    const end = this.untilGone(() => (flag.Processing = false));
    try {
      return await this.busy(work);
    } finally {
      end();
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

  onTransitionComplete(route: string, extras?: NavigationBehaviorOptions): void {
    this.ContextService.setPanelMoving(false);
    if (this.isBeingLeft()) return;
    const here = this.router.url;
    const end = this.setUnseen();
    void this.router.navigateByUrl(route, extras).then(() => {
      end();
      if (this.isOpen && this.router.url === here) this.comeBack();
    });
  }

  /** Puts the page back in its place, and forgets a back route that leads here. */
  onTransitionReset(): void {
    if (samePlace(this.ContextService.getBackRoute(), this.router.url)) this.ContextService.setBackRoute('');
    for (const element of elements('stepContainerInner', 'core-container')) element.style.removeProperty('translate');
    for (const sky of fullSkies()) sky.style.removeProperty('opacity');
  }

  onReady(): void {
    this.onTransitionReset();
  }

  /** Fades the page's items in, once they are in the page. */
  onAnimationIntro(): void {
    this.letSee();
    this.later(1, () => this.onAnimationIntroReady());
  }

  onAnimationIntroReady(): void {
    // What is seen already stays, such as the tabs above what one of them shows.
    const items = elements('content-body-item').filter(({ style }) => style.opacity !== '1');
    // However many there are, nobody waits for the last one.
    const stagger = Math.min(100, 600 / items.length);
    const fade = this.motion.play(items, { opacity: [0, 1] }, { duration: 200, stagger });
    void fade.then(() => this.onAnimationIntroComplete());
    focusPage();
  }

  onAnimationIntroComplete(): void {
    this.ContextService.setPanelMoving(false);
  }

  checkElementExists(className: string): boolean {
    return elements(className).length > 0;
  }

  /** Moves the page's content out sideways while its items fade. */
  private async slideOut(forward: boolean): Promise<void> {
    const distance = forward ? `-${this.slideDistance}` : this.slideDistance;
    // After a pale page a full sky comes softly. After a night scene that would begin with a white flash.
    document.body.style.setProperty('--sky-comes', document.querySelector('.stepContainer.night') ? '0s' : '0.4s');
    await Promise.all([
      this.animate('content-body-item', { opacity: 0 }, { duration: 200 }),
      this.animate('core-container', { translate: ['0', distance] }, { duration: 200 }),
      this.motion.play(fullSkies(), { opacity: 0 }, { duration: 200 }),
    ]);
  }

  /** Animates every element of a class; it ends with the page. */
  protected animate(className: string, styles: MotionStyles, options: MotionOptions): Promise<void> {
    return this.motion.play(elements(className), styles, options);
  }

  /** Remembers this page as the one that the next back action leads to. */
  setBackRoute(): void {
    this.ContextService.setBackRoute(this.getBackRoute());
  }

  getBackRoute(): string {
    return this.router.url;
  }

  /** Gives people the time to see what has just appeared before it takes their taps. */
  protected letSee(): void {
    this.later(SEEN_TIME, this.setUnseen());
  }

  /** Opens an address as it stands, query and fragment included, unless somebody has gone elsewhere already. */
  protected navigate(address: string, extras?: NavigationBehaviorOptions): void {
    if (!this.isBeingLeft()) void this.router.navigateByUrl(address, extras);
  }

  /** Opens another page and says there why. Said before, it would go with the page that is left. */
  protected async leaveWith(message: string, route: string): Promise<void> {
    await this.router.navigateByUrl(route);
    this.ContextService.ErrorReport = message;
  }

  onClickRequestInfo(alias: string): void {
    this.ContextService.requestInfo(alias);
  }

  isPlatformMobile(): boolean {
    return this.ContextService.isPlatformMobile();
  }

  /** Whether another address is being opened, whose page may still have to load. */
  private isBeingLeft(): boolean {
    const navigation = this.router.currentNavigation();
    if (!navigation) return false;
    return !samePlace(this.router.serializeUrl(navigation.finalUrl ?? navigation.extractedUrl), this.router.url);
  }

  /** Shows the page again that has made way for an address which leads to itself. */
  private comeBack(): void {
    this.onTransitionReset();
    this.onAnimationIntro();
  }

  /** Marks the app as busy and gives what ends it; leaving the page ends it too. */
  private setBusy(): () => void {
    return this.untilGone(this.ContextService.keepBusy());
  }

  /** Keeps taps away, since nobody can answer a page that they have not seen, and gives what ends that. */
  private setUnseen(): () => void {
    return this.untilGone(this.ContextService.keepUnseen());
  }

  /** Has something end with the page, if not before. */
  private untilGone(end: () => void): () => void {
    const release = () => {
      if (this.releases.delete(release)) end();
    };
    this.releases.add(release);
    return release;
  }
}
