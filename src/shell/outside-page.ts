import { notice } from './notice';

type PageEvent = 'loadstart' | 'loadstop' | 'exit';
type Heard = (event: { type: PageEvent; url?: string }) => void;

/** The browser's own function: the app puts ours in its place. */
const openWindow = window.open.bind(window);

/** How often the window is looked at, in milliseconds. */
const LOOK = 250;

/**
 * Opens an outside page in a window. It reports when it closes and, as far as its pages come from the app's own
 * origin, which addresses it shows. With the target "_system" the address just goes to whatever opens it.
 */
export function openOutside(url: string, target = '_self', _options = '') {
  const address = new URL(url, location.href);
  const isPage = address.protocol === 'https:' || address.protocol === 'http:';
  const page = new OutsidePage(address.href);
  if (!isPage) {
    if (address.protocol !== 'javascript:') location.assign(address.href);
  } else if (target === '_system') {
    openWindow(address.href, '_blank', 'noopener');
  } else {
    page.show();
  }
  return page;
}

class OutsidePage {
  private readonly listeners: [PageEvent, Heard][] = [];
  private view: Window | null = null;
  private timer = 0;
  private shown = '';
  private loaded = false;
  private removeNotice?: () => void;

  constructor(private readonly address: string) {}

  addEventListener(event: PageEvent, heard: Heard): void {
    this.listeners.push([event, heard]);
  }

  removeEventListener(event: PageEvent, heard: Heard): void {
    const index = this.listeners.findIndex(([name, listener]) => name === event && listener === heard);
    if (index >= 0) this.listeners.splice(index, 1);
  }

  /** Opens the window. A browser that holds it back lets it through after a tap. */
  show(): void {
    this.view = openWindow('', '_blank', 'popup,width=430,height=860');
    if (!this.view) {
      notice({
        title: 'Velnora wants to open another page.',
        buttons: [{ title: 'Open', press: () => this.show() }],
        dismissed: () => this.tell('exit'),
      });
      return;
    }
    // The outside page gets no hold of the app's own window.
    this.view.opener = null;
    this.view.location.href = this.address;
    this.timer = window.setInterval(() => this.look(), LOOK);
    // Whoever comes back to the app without closing the window needs no search for it.
    const close = () => this.close();
    this.removeNotice = notice({
      title: 'A page is open in another window.',
      buttons: [{ title: 'Back to app', press: close }],
      dismissed: close,
    });
  }

  close(): void {
    this.view?.close();
    this.look();
  }

  private look(): void {
    if (!this.timer) return;
    if (!this.view || this.view.closed) {
      window.clearInterval(this.timer);
      this.timer = 0;
      this.removeNotice?.();
      this.tell('exit');
      return;
    }
    const { url, complete } = this.read(this.view);
    if (url !== this.shown) {
      this.shown = url;
      this.loaded = false;
      if (url) this.tell('loadstart', url);
    }
    // Whoever hears of a start may have closed the window.
    if (this.timer && this.shown && complete && !this.loaded) {
      this.loaded = true;
      this.tell('loadstop', url);
    }
  }

  /** What the window shows; nothing while it is empty or on a page of somebody else's. */
  private read(view: Window): { url: string; complete: boolean } {
    try {
      const url = view.location.href;
      return { url: url === 'about:blank' ? '' : url, complete: view.document.readyState === 'complete' };
    } catch {
      return { url: '', complete: false };
    }
  }

  private tell(type: PageEvent, url?: string): void {
    for (const [name, heard] of [...this.listeners]) if (name === type) heard({ type, url });
  }
}
