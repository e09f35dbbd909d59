import { Injectable } from '@angular/core';
import { plugin } from '../plugin';

/** The shell's plugin for web links that the phone hands to the app. */
interface UniversalLinksPlugin {
  subscribe(event: string, heard: (link: { path: string }) => void): void;
}

/** Gives access to the web links that open the app; its event "applink" carries the link's `path`. */
@Injectable({ providedIn: 'root' })
export class UniversalLinksService {
  isEnabled(): boolean {
    return !!plugin('universalLinks');
  }

  /** The plugin itself; ask `isEnabled` first. */
  getUniversalLinks(): UniversalLinksPlugin {
    return plugin<UniversalLinksPlugin>('universalLinks')!;
  }
}
