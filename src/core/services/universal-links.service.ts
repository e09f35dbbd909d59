import { Injectable } from '@angular/core';

/** The shell's plugin for web links that the phone hands to the app. */
export interface UniversalLinksPlugin {
  subscribe(event: string, heard: (link: { path: string }) => void): void;
}

function plugin(): UniversalLinksPlugin | undefined {
  return (globalThis as { universalLinks?: UniversalLinksPlugin }).universalLinks;
}

/** Gives access to the web links that open the app; its event "applink" carries the link's `path`. */
@Injectable({ providedIn: 'root' })
export class UniversalLinksService {
  isEnabled(): boolean {
    return !!plugin();
  }

  /** The plugin itself; ask `isEnabled` first. */
  getUniversalLinks(): UniversalLinksPlugin {
    return plugin()!;
  }
}
