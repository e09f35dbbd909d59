import { EventEmitter, Injectable } from '@angular/core';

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

const IOS_OPTIONS =
  'location=no,enableViewportScale=yes,hidenavigationbuttons=no,toolbar=yes,toolbarposition=top,' +
  'closebuttoncaption=Back to app,toolbarcolor=#ffffff,closebuttoncolor=#2aa2a8,' +
  'mediaPlaybackRequiresUserAction=yes,allowInlineMediaPlayback=yes';
const OTHER_OPTIONS =
  'location=no,hideurlbar=yes,useWideViewPort=yes,zoom=no,closebuttoncaption=Back to app,footer=yes';

/** Opens outside pages over the app and tells when they are closed, and where they ended. */
@Injectable({ providedIn: 'root' })
export class InAppBrowserService {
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
    const plugin = this.plugin();
    // Windows that the app opens by itself go through the plugin too: to the store, say.
    if (plugin) globalThis.open = plugin.open.bind(plugin) as unknown as typeof globalThis.open;
  }

  isEnabled(): boolean {
    return !!this.plugin();
  }

  isOpen(): boolean {
    return this.bOpen;
  }

  /** Opens the address; `closeMatch`, once given, stays in force until another one is. */
  open(url: string, trackClose = false, closeMatch = ''): void {
    this.closeMatched = false;
    this.CloseMatch = closeMatch || this.CloseMatch;
    const plugin = this.plugin();
    if (url.startsWith('mailto:')) {
      plugin?.open(url, '_system');
      return;
    }
    if (url.startsWith('tel:')) {
      globalThis.location.href = url;
      return;
    }
    if (!plugin) return;
    // A sign-on must never end on the address of an earlier one.
    this.ClosedURL = '';
    this.bOpen = true;
    this.bTrackClose = trackClose;
    this.Ref = plugin.open(url, '_blank', this.options());
    if (trackClose) this.$closed.emit(false);
    this.follow(this.Ref);
  }

  /** Closes the browser that was opened last. */
  close(): void {
    this.Ref?.close();
  }

  private follow(browser: BrowserRef): void {
    const stopLoads = () => {
      browser.removeEventListener('loadstart', onLoadStart);
      browser.removeEventListener('loadstop', onLoadStop);
    };
    const onLoadStart: Heard = ({ url = '' }) => {
      this.ClosedURL = url;
      if (!this.CloseMatch || !url || !new RegExp(this.CloseMatch).test(url)) return;
      stopLoads();
      this.closeMatched = true;
      browser.close();
    };
    const onLoadStop: Heard = ({ url = '' }) => {
      this.ClosedURL = url;
    };
    const onExit: Heard = () => {
      stopLoads();
      browser.removeEventListener('exit', onExit);
      this.bOpen = false;
      if (this.bTrackClose) this.$closed.emit(true);
    };
    browser.addEventListener('loadstart', onLoadStart);
    browser.addEventListener('loadstop', onLoadStop);
    browser.addEventListener('exit', onExit);
  }

  private options(): string {
    return OTHER_OPTIONS || IOS_OPTIONS;
  }

  private plugin(): BrowserPlugin | undefined {
    return (globalThis as { cordova?: { InAppBrowser?: BrowserPlugin } }).cordova?.InAppBrowser;
  }
}
