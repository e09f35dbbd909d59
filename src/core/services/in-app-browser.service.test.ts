import { TestBed } from '@angular/core/testing';
import { InAppBrowserService } from './in-app-browser.service';

describe('InAppBrowserService', () => {
  const opened: FakeBrowser[] = [];

  class FakeBrowser extends EventTarget {
    close = vi.fn(() => this.play('exit'));
    play(event: string, url?: string): void {
      this.dispatchEvent(Object.assign(new Event(event), { url }));
    }
  }

  const open = vi.fn((_url: string, _target: string, _options?: string) => {
    opened.unshift(new FakeBrowser());
    return opened[0];
  });

  it('closes itself at the awaited address, says so, and forgets the address of an earlier sign-on', () => {
    vi.stubGlobal('open', open);
    vi.stubGlobal('cordova', { InAppBrowser: { open } });
    const service = TestBed.inject(InAppBrowserService);
    const heard: boolean[] = [];
    service.$closed.subscribe((closed) => heard.push(closed));

    service.open('https://partner.example/', true, '/oauth/success/');
    opened[0].play('loadstart', 'https://partner.example/');
    expect([service.isOpen(), heard]).toEqual([true, [false]]);
    opened[0].play('loadstart', 'https://velnora.example/oauth/success/?token=1');
    opened[0].play('loadstop', 'https://velnora.example/later');
    expect(service.ClosedURL).toBe('https://velnora.example/oauth/success/?token=1');
    expect([service.isOpen(), service.closeMatched, heard]).toEqual([false, true, [false, true]]);

    service.open('https://help.example/');
    expect([service.ClosedURL, service.closeMatched]).toEqual(['', false]);
    opened[0].play('exit');
    service.open('mailto:ann@velnora.example', true);
    expect(open).toHaveBeenLastCalledWith('mailto:ann@velnora.example', '_system');
    expect(heard).toEqual([false, true]);
    vi.unstubAllGlobals();
  });

  it('opens a window where the shell brings no browser', () => {
    vi.stubGlobal('open', open);
    const service = TestBed.inject(InAppBrowserService);
    service.open('https://help.example/', true);
    expect(open).toHaveBeenLastCalledWith('https://help.example/', '_blank', 'noopener');
    expect(service.isOpen()).toBe(false);
    vi.unstubAllGlobals();
  });
});
