import { EventEmitter, inject, Injectable, NgZone } from '@angular/core';
import { filter, firstValueFrom, fromEvent, interval, merge } from 'rxjs';
import { plugin } from '../plugin';
import { DeviceService } from './device.service';
import { PhoneDialerService } from './phone-dialer.service';

type BrowserEvent = 'loadstart' | 'loadstop' | 'exit';
type Heard = (event: { url?: string }) => void;

/** An outside page that lies over the app. */
interface BrowserRef {
  addEventListener(event: BrowserEvent, heard: Heard): void;
  removeEventListener(event: BrowserEvent, heard: Heard): void;
  close(): void;
}

interface BrowserPlugin {
  open(url: string, target: string, options?: string): BrowserRef;
}

/** How the browser looks and behaves: a toolbar above on an iPhone, a footer elsewhere. */
const IOS_OPTIONS =
  'location=no,enableViewportScale=yes,hidenavigationbuttons=no,toolbar=yes,toolbarposition=top,' +
  'closebuttoncaption=Back to app,toolbarcolor=#ffffff,closebuttoncolor=#2aa2a8,' +
  'mediaPlaybackRequiresUserAction=yes,allowInlineMediaPlayback=yes';
const OTHER_OPTIONS =
  'location=no,hideurlbar=yes,useWideViewPort=yes,zoom=no,closebuttoncaption=Back to app,footer=yes';

/** Opens outside pages over the app and tells when they are closed, and where they ended. */
@Injectable({ providedIn: 'root' })
export class InAppBrowserService {
  protected readonly DeviceService = inject(DeviceService);
  protected readonly PhoneDialerService = inject(PhoneDialerService);
  private readonly NgZone = inject(NgZone);

  bOpen = false;
  /** Whether the caller of the last `open` wants to hear of the close. */
  bTrackClose = false;
  /** The browser closes itself at an address that holds this pattern. */
  CloseMatch = '';
  closeMatched = false;
  /** The address loaded last; "" while a newly opened browser has loaded none. */
  ClosedURL = '';
  /** What the browser was opened for, for the callers' own use. */
  context = '';
  /** False when a tracked browser opens, true when it closes. */
  readonly $closed = new EventEmitter<boolean>();
  Ref: BrowserRef | null = null;

  constructor() {
    const browser = this.browser();
    // Windows that the app opens by itself go through the plugin too: to the store, say.
    if (browser) window.open = browser.open.bind(browser) as unknown as typeof window.open;
  }

  isEnabled(): boolean {
    return !!this.browser();
  }

  isOpen(): boolean {
    return this.bOpen;
  }

  /**
   * Opens the address, or hands it to mail or telephone. `closeMatch`, once given, stays until another one is. A plain
   * browser opens a window of its own, of which nothing is heard any more.
   */
  open(url: string, trackClose = false, closeMatch = ''): void {
    this.closeMatched = false;
    this.CloseMatch = closeMatch || this.CloseMatch;
    const browser = this.browser();
    if (url.startsWith('mailto:')) {
      window.open(url, '_system');
    } else if (url.startsWith('tel:')) {
      this.PhoneDialerService.call(url.slice('tel:'.length));
    } else if (browser) {
      // A sign-on must never end on the address of an earlier one.
      this.ClosedURL = '';
      this.Ref = browser.open(url, '_blank', this.options());
      this.bOpen = true;
      this.bTrackClose = trackClose;
      if (trackClose) this.$closed.emit(false);
      this.follow(this.Ref);
    } else {
      window.open(url, '_blank', 'noopener');
    }
  }

  /**
   * Shows an outside page until it is closed: by the person, at an address that holds `closeMatch`, or by `leaving`.
   * Gives the address it ended on, which only the in-app browser tells; a window of its own takes that one's place.
   */
  async visit(url: string, closeMatch: string, leaving: AbortSignal): Promise<string> {
    const left = fromEvent(leaving, 'abort');
    if (!this.isEnabled()) {
      const view = window.open(url, '_blank');
      if (view) view.opener = null;
      await firstValueFrom(merge(interval(1000).pipe(filter(() => !view || view.closed)), left));
      view?.close();
      return '';
    }
    const closed = firstValueFrom(merge(this.$closed.pipe(filter(Boolean)), left));
    this.open(url, true, closeMatch);
    await closed;
    if (leaving.aborted) this.close();
    const end = leaving.aborted ? '' : this.ClosedURL;
    this.ClosedURL = '';
    return end;
  }

  /** Closes the browser that was opened last. */
  close(): void {
    this.Ref?.close();
  }

  /** Notes the addresses that the browser loads, and its end. Plugins call from outside Angular's zone. */
  private follow(ref: BrowserRef): void {
    const loads: Heard = ({ url = '' }) => {
      this.ClosedURL = url;
    };
    const starts: Heard = ({ url = '' }) => {
      this.ClosedURL = url;
      if (!this.CloseMatch || !url || !new RegExp(this.CloseMatch).test(url)) return;
      stopLoads();
      this.closeMatched = true;
      ref.close();
    };
    const exits: Heard = () => {
      stopLoads();
      ref.removeEventListener('exit', exits);
      this.NgZone.run(() => {
        this.bOpen = false;
        if (this.bTrackClose) this.$closed.emit(true);
      });
    };
    const stopLoads = () => {
      ref.removeEventListener('loadstart', starts);
      ref.removeEventListener('loadstop', loads);
    };
    ref.addEventListener('loadstart', starts);
    ref.addEventListener('loadstop', loads);
    ref.addEventListener('exit', exits);
  }

  private options(): string {
    if (!this.DeviceService.isIOS()) return OTHER_OPTIONS;
    return plugin('webkit.messageHandlers') ? `usewkwebview=yes,${IOS_OPTIONS}` : IOS_OPTIONS;
  }

  private browser(): BrowserPlugin | undefined {
    return plugin('cordova.InAppBrowser');
  }
}
